/*
 * Links responsibles to passengers and gives either of them an account, with the SMS that brings
 * its first password. A passenger names the responsible first; the access route then finds that
 * record by phone and opens or reuses a user, and the SMS route sends a password while the user
 * has none. The two access routes share one path and are told apart by their `when` conditions,
 * `namedByPhone` and `takesOn`. Records and users live in the shared `state`, tied together by
 * `respId`, `paxIds` and `paxId`.
 */
import type { Call, Services } from '../../http/service.ts';
import { CPF, DAY, DIGITS, PHONE, TEXT } from '../../http/shapes.ts';
import { responsiblesOf } from '../../world/places.ts';
import { type RespFields, newResponsible, saveResponsible } from '../../world/responsibles.ts';
import { session } from '../../world/session.ts';
import { PASSENGER, type Passenger, RESPONSIBLE, type Responsible, type State, type User } from '../../world/state.ts';
import { add, lookUp, nextId, where } from '../../world/table.ts';
import { optional, sent } from './fields.ts';

const CONTACT = { cpf: CPF, respEmail: /@/, respTel: PHONE, parentescoId: DIGITS };
const NAMED = { nome: TEXT, ...optional(CONTACT) };
const OWN_DATA = optional({ ...CONTACT, nome: TEXT, rg: DIGITS, nascimentoData: DAY });
const ACCESS = { paxId: DIGITS, deviceId: TEXT, modelo: TEXT, os: TEXT, fcmToken: TEXT, ip: TEXT };

export function responsibleRoutes({ Tormi, Vasku, Quendo }: Services): void {
  // The passenger names the responsible.
  Tormi.put('/pax/:id/resp', { auth: 'service', body: NAMED }, (call) => {
    const { state } = call;
    const pax = call.find(state.passengers);
    const fields = sent<RespFields>(call, NAMED);
    // Another family's responsible is joined only by whoever knows both numbers, and is never overwritten by mistake.
    const others = where(state.responsibles, ({ paxIds }) => !paxIds.includes(pax.id));
    // A CPF known from another family but sent with a different phone is turned down before
    // anything is saved.
    if (others.some(({ cpf, respTel }) => cpf === fields.cpf && respTel !== fields.respTel)) {
      return { error: true, mensagem: 'Este CPF já está cadastrado com outro celular.' };
    }
    // The `cpf &&` lets a record that has no CPF yet be joined by its phone alone; once a CPF is
    // on file, it has to match as well.
    if (others.some(({ cpf, respTel }) => respTel === fields.respTel && cpf && cpf !== fields.cpf)) {
      return { error: true, mensagem: 'Este celular já está cadastrado com outro CPF.' };
    }
    saveResponsible(state, pax.id, fields);
    return { status: 1 };
  });

  // The responsible completes the record before paying.
  Vasku.put('/pax/:id/resp', { auth: 'service', body: OWN_DATA }, (call) => {
    saveResponsible(call.state, call.find(call.state.passengers).id, sent<RespFields>(call, OWN_DATA));
    return { status: 1 };
  });

  // The phone that a passenger has named gets an account, or the passenger joins the one it has.
  Tormi.post(
    '/usuarios/responsavel/acesso',
    { auth: 'service', body: { ...ACCESS, celular: PHONE }, when: (call) => namedByPhone(call) !== undefined },
    (call) => {
      const person = namedByPhone(call)!;
      const user = call.world.userByPhone(person.respTel) ?? invite(call.state, RESPONSIBLE, person, person.respTel);
      if (user.tipo !== RESPONSIBLE) return { error: { mensagem: 'Este celular pertence à conta de um passageiro.' } };
      // `??=` keeps the record that the account is already linked to, while `||=` on the next line
      // also fills in an empty e-mail.
      user.respId ??= person.id;
      user.email ||= person.respEmail;
      const pax = call.find(call.state.passengers, 'paxId');
      const traveller = call.world.userOfPassenger(pax.id);
      // Spreading the existing steps last lets them win: a traveller already listed at step 3
      // stays there, and one not listed yet starts at 7.
      if (traveller) user.etapas = { [traveller.id]: 7, ...user.etapas };
      return session(call.world, user, pax.id);
    },
  );

  // A responsible takes on a passenger who has none yet.
  Tormi.post(
    '/usuarios/responsavel/acesso',
    { auth: ['service', 'user'], body: { ...ACCESS, respUsuarioId: DIGITS }, when: takesOn },
    (call) => {
      const { state, world } = call;
      const user = call.find(state.users, 'respUsuarioId');
      const pax = call.find(state.passengers, 'paxId');
      const { nome, sobrenome, celular: respTel, email: respEmail = '' } = user;
      // An account without a record gets one made from its own data. This has to come first,
      // because `respId` is the key into `responsibles` just below.
      user.respId ??= newResponsible(state, { nome, sobrenome, respTel, respEmail }).id;
      // `takesOn` has already checked that the passenger has no responsible, so this can't add the
      // id twice.
      state.responsibles[user.respId]!.paxIds.push(pax.id);
      if (!world.userOfPassenger(pax.id)) invite(state, PASSENGER, pax, pax.celular ?? '').paxId = pax.id;
      return session(world, user, pax.id);
    },
  );

  Quendo.post(
    '/drive/comissao/responsavel/sms',
    { auth: 'service', body: { nome: TEXT, responsavelNome: TEXT, celular: /^\(\d\d\) [\d -]+$/ } },
    (call) => {
      const user = call.world.userByPhone(call.text('celular').replace(/\D/g, ''));
      // An account that has a password is left alone, and the answer is the same whether or not an
      // SMS went out.
      if (user && !user.senha) call.world.sendPassword(user, 'S');
      return { status: 1 };
    },
  );
}

function namedByPhone(call: Call): Responsible | undefined {
  // Without the check that `celular` is not empty, a request lacking it could match a responsible
  // who has no phone.
  const celular = call.text('celular');
  return responsiblesOf(call.state, call.number('paxId')).find(({ respTel }) => celular && respTel === celular);
}

function takesOn(call: Call): boolean {
  const user = lookUp(call.state.users, call.text('respUsuarioId'));
  const pax = lookUp(call.state.passengers, call.text('paxId'));
  return user?.tipo === RESPONSIBLE && pax !== undefined && !responsiblesOf(call.state, pax.id).length;
}

/** An account that somebody else has asked for. Nobody can sign in to it before a password was sent to its phone. */
function invite(state: State, tipo: number, { nome, sobrenome }: Passenger | Responsible, celular: string): User {
  const person = { id: nextId(state.users), tipo, nome, sobrenome, celular };
  const etapaId = tipo === RESPONSIBLE ? 6 : 1;
  return add(state.users, { ...person, senha: '', etapaId, receberPush: true, confirmado: true });
}
