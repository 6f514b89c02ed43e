/*
 * Finds, creates and changes passengers. The shapes at the top do double work: the routes check
 * the body with them, and sent copies just the fields they name, so a field added to NEEDED or
 * FURTHER is both accepted and stored. Changing touches the passenger alone, while registering
 * also ties him to a user and dates that user's places.
 */
import type { Call, Services } from '../../http/service.ts';
import { CPF, DAY, DIGITS, TEXT } from '../../http/shapes.ts';
import { day } from '../../world/days.ts';
import { placesOf } from '../../world/places.ts';
import { type Passenger, RESPONSIBLE } from '../../world/state.ts';
import { add, lookUp, nextId, where } from '../../world/table.ts';
import { optional, sent } from './fields.ts';

/** Some records came with the country code. */
const PHONE = /^(55)?\d{10,11}$/;
const NEEDED = {
  nome: TEXT,
  sobrenome: TEXT,
  sexo: /^[12]$/,
  email: /@/,
  celular: PHONE,
  cep: /^\d{8}$/,
  logradouro: TEXT,
  numero: TEXT,
  bairro: TEXT,
  estado: /^[A-Z]{2}$/,
  cidade: TEXT,
};
const FURTHER = { sobrenomeCompleto: TEXT, nascimentoData: DAY, rg: TEXT, cpf: CPF, fone: PHONE, complemento: TEXT };
/**
 * For a new passenger the needed fields must come, and the further ones may be absent or empty.
 */
const WHOLE = { ...NEEDED, ...optional(FURTHER) };
/** What a registration needs can be changed, but not emptied. */
const CHANGES = {
  ...Object.fromEntries(Object.entries(NEEDED).map(([name, shape]) => [`${name}?`, shape])),
  ...optional(FURTHER),
};

export function passengerRoutes({ Tormi, Vasku }: Services): void {
  // Days are compared as text, which works because they run from year to day. Both ends count, so
  // the same day twice finds exactly that birthday.
  Tormi.get('/pax', { auth: 'service', query: { rg: TEXT, nascimentoDataDe: DAY, nascimentoDataAte: DAY } }, (call) =>
    where(
      call.state.passengers,
      ({ rg, nascimentoData }) =>
        rg.toUpperCase() === call.text('rg').toUpperCase() &&
        nascimentoData >= call.text('nascimentoDataDe') &&
        nascimentoData <= call.text('nascimentoDataAte'),
    ),
  );

  Tormi.post('/pax', { auth: 'service', body: { ...WHOLE, 'paxId?': DIGITS, 'usuarioId?': DIGITS } }, register);

  Tormi.put('/pax/:id', { auth: 'service', body: CHANGES }, (call) => {
    change(call);
    return { message: 'Dados do passageiro atualizados.' };
  });

  Vasku.put('/pax/:id/app', { auth: 'service', body: CHANGES }, change);
}

/**
 * Writes into the stored record and returns that same object. Fields that are absent or null stay
 * as they were, but an empty complemento is written, and so clears the old one.
 */
function change(call: Call): Passenger {
  return Object.assign(call.find(call.state.passengers), sent<Passenger>(call, CHANGES));
}

function register(call: Call): unknown {
  const { state, world } = call;
  const fields = sent<Passenger>(call, WHOLE);
  const sender = lookUp(state.users, call.text('usuarioId'));
  // A responsible without any passenger sends his own id, and does not become the passenger by that.
  const own = sender?.tipo === RESPONSIBLE ? undefined : sender;
  // A paxId in the body comes first, then the sender's own passenger. With neither, known is
  // undefined and a new record is made below.
  const known = call.text('paxId') ? call.find(state.passengers, 'paxId') : state.passengers[own?.paxId ?? 0];
  // Leaves out the passenger being registered, so he can send his own CPF again. It stands before
  // the first write, so a duplicate changes nothing.
  if (where(state.passengers, (other) => other !== known && other.cpf === fields.cpf).length) {
    return {
      error: { mensagem: 'Já existe um passageiro com este CPF. Procure-o pelo RG e pela data de nascimento.' },
    };
  }

  // Gives a new record text in the fields that may be absent; the search above calls toUpperCase
  // on rg and would fail on undefined.
  const blank = { nome: '', sobrenome: '', sexo: 0, nascimentoData: '', rg: '', cpf: '' };
  const pax = Object.assign(known ?? add(state.passengers, { ...blank, id: nextId(state.passengers) }), fields);
  const byPhone = world.userByPhone(call.text('celular'));
  // Tries the sender, then the user already tied to the passenger, then the owner of the phone.
  // The last counts just if he is no responsible and has no passenger, or a parent's number would
  // make the parent the traveller.
  const traveller =
    own ?? world.userOfPassenger(pax.id) ?? (byPhone?.tipo !== RESPONSIBLE && !byPhone?.paxId ? byPhone : undefined);
  // Without a user the passenger is still kept. Registering again changes neither a phone the user
  // already has nor the day first set on a place.
  if (traveller) {
    traveller.paxId = pax.id;
    traveller.celular ||= call.text('celular');
    for (const place of placesOf(state, traveller.id)) place.registeredOn ??= day();
  }
  return { paxId: pax.id };
}
