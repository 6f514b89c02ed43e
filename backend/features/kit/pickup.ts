/*
 * Records who collects a passenger on the return, and shows the present choice with its history.
 * Reading and saving use the same checks of access and lock, so what is reported as editable is
 * what saving accepts. A save builds a record, turns it into a line of text and stores both under
 * the place's id in the shared state. The option list serves the menu's parameters as well as the
 * check of the transport.
 */
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { DIGITS, WHOLE } from '../../http/shapes.ts';
import { day, dayText, daysUntil } from '../../world/days.ts';
import { tripOf } from '../../world/places.ts';
import { PASSENGER, type Place } from '../../world/state.ts';
import type { Table } from '../../world/table.ts';

declare module '../../world/state.ts' {
  interface State {
    /** By the id of the place. */
    pickups: Table<Pickup>;
  }
}

/**
 * One entry for each place: the record is the authorisation in force, replaced on saving, while
 * historico gains a line.
 */
interface Pickup {
  record: { id: number; tipo: string; nomeTerceiro?: string; tipoTransporte?: string };
  /** Newest first. */
  historico: { texto: string; dataAtualizacao: string }[];
}

/**
 * The letters count within their own list: T means another person in the first and a taxi in the
 * second.
 */
export const PICKUP_OPTIONS = {
  tipoTerceiros: [
    { tipo: 'R', titulo: 'Eu mesmo vou buscar' },
    { tipo: 'T', titulo: 'Outra pessoa' },
    { tipo: 'E', titulo: 'Transporte' },
  ],
  tipoTransporte: [
    { tipo: 'A', titulo: 'Aplicativo' },
    { tipo: 'T', titulo: 'Táxi' },
  ],
};

/** Who picks the passenger up on the return. */
export function pickupRoutes({ Tormi }: Services): void {
  Tormi.get('/retirada-passageiro', { auth: 'user', query: { idCheckin: DIGITS, idUsuario: DIGITS } }, (call) => {
    const place = placeAskedFor(call, 'idUsuario');
    const saved = call.state.pickups[place.id];
    // One value decides two fields: if there is a message, edicaoLiberada is false.
    const mensagem = whyLocked(call, place);
    return {
      mensagem,
      data: saved ? [saved.record] : [],
      historico: saved?.historico ?? [],
      edicaoLiberada: !mensagem,
    };
  });

  // The shape covers just the two ids. The other fields depend on the kind of pickup, so describe
  // judges them.
  const body = { idCheckin: WHOLE, idUsuarioResponsavel: WHOLE };
  Tormi.post('/retirada-passageiro', { auth: 'user', body }, (call) => {
    const place = placeAskedFor(call, 'idUsuarioResponsavel');
    const locked = whyLocked(call, place);
    if (locked) return { mensagem: locked };
    // A name of nothing but spaces is trimmed and becomes undefined, so it counts as missing and
    // an authorisation of kind T is not saved.
    const record = {
      id: place.id,
      tipo: call.text('tipo'),
      nomeTerceiro: call.text('nomeTerceiro').trim() || undefined,
      tipoTransporte: call.text('tipoTransporte') || undefined,
    };
    const texto = describe(record);
    if (!texto) return { mensagem: 'Informe quem vai buscar o passageiro.' };
    const earlier = call.state.pickups[place.id]?.historico ?? [];
    // The whole entry is replaced, so a name from an earlier record does not linger beside a new
    // transport. The new line goes in front of the earlier ones.
    call.state.pickups[place.id] = { record, historico: [{ texto, dataAtualizacao: dayText(day()) }, ...earlier] };
    return { mensagem: 'Autorização registrada com sucesso!' };
  });
}

function placeAskedFor(call: Call, userField: string): Place {
  const place = call.find(call.state.places, 'idCheckin');
  // The id in the request must be the caller's own, and the caller must also be allowed to act for
  // the passenger of the place. Failing either gives the same 403.
  if (call.number(userField) !== call.user.id || !call.mayActFor(call.state.users[place.usuarioId]!)) {
    throw new Refusal(403, { mensagem: 'Acesso negado.' });
  }
  return place;
}

function whyLocked(call: Call, place: Place): string | undefined {
  // This comes before the date, so a passenger is pointed to the responsible even after the
  // deadline.
  if (call.user.tipo === PASSENGER) return 'Só o seu responsável pode alterar a autorização.';
  // The day of departure itself counts as 0 and is still open; the lock begins the day after, at
  // -1.
  return daysUntil(tripOf(call.state, place).embarque) < 0 ? 'O prazo para alterar a autorização terminou.' : undefined;
}

/** The line of the history; none for an authorisation that is incomplete. */
function describe({ tipo, nomeTerceiro, tipoTransporte }: Pickup['record']): string | undefined {
  if (tipo === 'R') return 'Retirada pelo responsável';
  // Without a name the && passes undefined on, and the caller takes that as incomplete.
  if (tipo === 'T') return nomeTerceiro && `Retirada autorizada para ${nomeTerceiro}`;
  // The transport must be one from the list: kind E with A gives 'Retorno autorizado por
  // transporte: Aplicativo', while an unknown letter gives no line.
  const transport = PICKUP_OPTIONS.tipoTransporte.find((each) => each.tipo === tipoTransporte);
  return tipo === 'E' && transport ? `Retorno autorizado por transporte: ${transport.titulo}` : undefined;
}
