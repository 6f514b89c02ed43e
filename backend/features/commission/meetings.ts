/*
 * Keeps the meeting with the families: the invitation on the place, the companion's data, the
 * video room and the record of who was in it. invite must have run for a place before the other
 * parts find a meeting there. An online visit is opened by the POST, which returns a presence with
 * its id, and closed by the PUT with that id.
 */
import { environment } from '../../../src/environments/environment.ts';
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { TEXT, WHOLE } from '../../http/shapes.ts';
import { type Day, day, dayText, daysUntil } from '../../world/days.ts';
import type { Place } from '../../world/state.ts';
import { type Table, add, nextId, where } from '../../world/table.ts';
import { CLASS_TRIP } from './accounts.ts';

declare module '../../world/state.ts' {
  interface State {
    /**
     * One row per visit; saida is missing until the visit is closed.
     */
    presences: Table<{ id: number; agendaId: number; participanteId: number; entrada: string; saida?: string }>;
  }
  interface Place {
    reuniao?: Meeting;
  }
}

interface Meeting {
  agendaId: number;
  codigoQr: string;
  dia: Day;
  hora: string;
  local: string;
  /** Whether it can be entered by video now. */
  virtual: boolean;
  /** Asked for until it is known. */
  companion?: { nome: string; telefone: string };
}

const ROOM = `<!doctype html><html lang="pt-BR"><meta charset="utf-8"><title>Reunião</title>
<body style="margin:0;height:100vh;display:grid;place-content:center;text-align:center;background:#10242b;color:#fff;font-family:system-ui">
<main style="padding:24px"><h1>Reunião com as famílias</h1><p>A transmissão começa em instantes.</p></main></html>`;

/**
 * Everyone gets the same agenda and date; the code is the place's own, so place 12 has 4112. Video
 * is offered for the class trip alone.
 */
export function invite(place: Place): void {
  place.reuniao = {
    agendaId: 31,
    codigoQr: `41${place.id}`,
    dia: day(12),
    hora: '19h30',
    local: 'Auditório do Colégio Monte Verde',
    virtual: place.viagemId === CLASS_TRIP,
  };
}

/** The meeting as the home's menu tells it. */
export function meetingInfo(call: Call, { id, reuniao }: Place) {
  // A place without an invitation yields no meeting data at all.
  if (!reuniao) return undefined;
  // atualizar stays true until a companion is stored, and dias stops at 0 once the day has passed.
  const { agendaId, codigoQr, companion, dia, hora, local, virtual } = reuniao;
  return {
    agendaId,
    participanteId: id,
    codigoQr,
    atualizar: !companion,
    data: `${dayText(dia)} às ${hora}`,
    local,
    dias: Math.max(0, daysUntil(dia)),
    reuniaoVirtural: {
      it_status: virtual ? 1 : 0,
      vc_url_digital: virtual ? call.url(`${environment.Tormi}/reuniao/sala?agenda=${agendaId}`) : null,
    },
  };
}

export function meetingRoutes({ Tormi, Quendo }: Services): void {
  // The mask needs the spaces and the hyphen; the last two digits may be absent.
  const companion = { nomeResponsavel: TEXT, telefoneResponsavel: /^\(\d\d\) \d \d{4}-\d\d(\d\d)?$/ };
  Quendo.put('/drive/comissao/participantes/:id', { auth: 'service', body: companion }, (call) => {
    // Here the id in the path is the meeting's codigoQr, whereas the DELETE on the same path in
    // group.ts looks among the places.
    const meeting = where(call.state.places, ({ reuniao }) => reuniao?.codigoQr === call.text('id'))[0]?.reuniao;
    if (!meeting) throw new Refusal(404, { mensagem: 'Participante não encontrado.' });
    meeting.companion = { nome: call.text('nomeResponsavel'), telefone: call.text('telefoneResponsavel') };
    return { status: 1 };
  });

  Tormi.file('/reuniao/sala', () => ({ type: 'text/html; charset=utf-8', bytes: Buffer.from(ROOM) }));

  const entry = { agendaId: WHOLE, participanteId: WHOLE, usuarioId: WHOLE };
  Tormi.post('/usuario/presenca/virtual', { auth: 'service', body: entry }, (call) => {
    const { presences, places } = call.state;
    const { id: participanteId, reuniao } = call.find(places, 'participanteId');
    // A place without a meeting gives undefined, which differs from the number asked for, so it
    // gets the 404 as well.
    if (reuniao?.agendaId !== call.number('agendaId')) throw new Refusal(404, { mensagem: 'Reunião não encontrada.' });
    const entrada = new Date().toISOString();
    // Entering again adds a new row and leaves earlier visits untouched.
    return add(presences, { id: nextId(presences), agendaId: reuniao.agendaId, participanteId, entrada });
  });

  Tormi.put('/usuario/presenca/virtual', { auth: 'service', body: { id: WHOLE, entrada: TEXT } }, (call) => {
    const presence = call.find(call.state.presences);
    // Closing twice keeps the first time of leaving.
    presence.saida ??= new Date().toISOString();
    return presence;
  });
}
