/*
 * Serves a person's own record: reading and editing it, changing the password, storing a push
 * token and a picture, and deleting the account. The routes work directly on the user objects of
 * the world's state, so a change is visible to whatever reads that user next. The feature also
 * seeds one passenger with a notification for each page in MESSAGES, and hands the consent routes
 * the table that it creates in `records`.
 */
import type { Feature } from '../../feature.ts';
import { keepPicture } from '../../files/uploads.ts';
import type { Services } from '../../http/service.ts';
import { DIGITS, FILE, PHONE, TEXT } from '../../http/shapes.ts';
import { day } from '../../world/days.ts';
import { family } from '../../world/families.ts';
import { responsiblesOf } from '../../world/places.ts';
import { sessionUser } from '../../world/session.ts';
import type { User } from '../../world/state.ts';
import { add } from '../../world/table.ts';
import { vitor } from './accounts.ts';
import { consentRoutes } from './consents.ts';

/** What a person may change about the own record. */
const EDITABLE = ['nome', 'sobrenome', 'apelido', 'email', 'receberPush', 'etapaId'] as const;

/** For the pages that only a message can name. */
const MESSAGES = [
  { id: 13_011, mensagem: 'A sua conta está pronta.', acao: 'FinishedRegisterPage' },
  { id: 13_012, mensagem: 'O atendimento enviou uma senha provisória para você.', acao: 'NewPasswordSentPage' },
  { id: 13_013, mensagem: 'Tentaram criar outra conta com o seu celular.', acao: 'UserExistingPage' },
  { id: 13_014, mensagem: 'Não achamos a conta do responsável que você indicou.', acao: 'UserNotFoundLoginPage' },
  { id: 13_015, mensagem: 'A antiga área de login do passageiro foi desativada.', acao: 'PassengerLoginPage' },
];

/** A person's own record, password and consents. */
export const account: Feature = {
  // Starts as an empty object because the consent routes index into it without checking that it
  // exists.
  records: () => ({ dataConsents: {} }),
  families: [family(vitor, { step: 1 })],
  seed(state) {
    for (const message of MESSAGES) add(state.notifications, { ...message, usuarioId: vitor.id, data: day(-1) });
  },
  routes(services) {
    recordRoutes(services);
    consentRoutes(services);
  },
};

function recordRoutes({ Tormi, Vasku }: Services): void {
  Tormi.get('/usuarios', { auth: 'service', query: { celular: PHONE } }, (call) => {
    // An unknown phone is answered with null and is no error, unlike the lookups by id, which go
    // through `call.find`.
    const user = call.world.userByPhone(call.text('celular'));
    return user ? sessionUser(user) : null;
  });

  Tormi.get('/usuarios/:id', { auth: 'service' }, (call) => sessionUser(call.find(call.state.users)));

  Tormi.put('/usuarios/:id', { auth: 'service' }, (call) => {
    const user = call.find(call.state.users);
    const email = call.text('email');
    // Comparing with the user's present address first lets a form send it back unchanged without
    // finding itself as the owner. A taken address returns before any field is written.
    if (email && email !== user.email && Object.values(call.state.users).some((other) => other.email === email)) {
      return { error: { message: 'Este e-mail já está em uso.' } };
    }
    // Only fields that were sent are copied, so a partial body leaves the others alone, while
    // false or an empty text still counts as a value. Fields outside EDITABLE, such as `senha`,
    // are ignored.
    const changes = EDITABLE.filter((field) => call.body[field] !== undefined);
    Object.assign(user, Object.fromEntries(changes.map((field) => [field, call.body[field]])) as Partial<User>);
    const passenger = call.number('usuarioIdPax');
    // Runs after the assignment, so it stores the new `etapaId`: with `usuarioIdPax` 14 and
    // `etapaId` 3, `etapas[14]` becomes 3 and the entries of other passengers stay.
    if (passenger) user.etapas = { ...user.etapas, [passenger]: user.etapaId };
    return sessionUser(user);
  });

  const passwords = { senhaAntiga: /./, senhaNova: /./ };
  Tormi.post('/usuarios/:id/alterarSenha', { auth: 'service', body: passwords }, (call) => {
    const user = call.find(call.state.users);
    // A wrong old password is told by status 0 in the body, and the stored one stays as it is.
    if (user.senha !== call.text('senhaAntiga')) return { status: 0 };
    user.senha = call.text('senhaNova');
    return { status: 1 };
  });

  Tormi.put('/usuarios/acesso', { auth: 'user', body: { fcmToken: TEXT } }, (call) => {
    call.user.fcmToken = call.text('fcmToken');
    return { status: 1 };
  });

  Tormi.get('/usuarios/desativar', { auth: 'service' }, () => ({ status: true, showDesativarUsuario: true }));

  Tormi.delete('/usuarios/desativar/:id', { auth: 'service' }, (call) => {
    const user = call.find(call.state.users);
    // The tokens go before the record does, so that no session is left that points to a deleted
    // user.
    call.world.tokens.revokeAll(user);
    Reflect.deleteProperty(call.state.users, user.id);
    return { status: 1 };
  });

  Tormi.post('/usuarios/:id/foto', { auth: 'service', body: { foto: FILE } }, (call) => {
    const user = call.find(call.state.users);
    user.foto = call.url(keepPicture(call.world, call.file('foto')));
    return { status: 1, foto: user.foto };
  });

  // The single passenger is wrapped in a list, the shape that the search at `/pax` answers with
  // too.
  Vasku.get('/pax/:id', { auth: 'service' }, (call) => [call.find(call.state.passengers)]);

  // Setting `paxIds` to undefined on a copy drops it from the JSON and leaves the stored person
  // whole.
  Vasku.get('/pax/:id/resp', { auth: 'service', query: { 'id?': DIGITS } }, (call) =>
    responsiblesOf(call.state, call.number('id')).map((person) => ({ ...person, paxIds: undefined })),
  );
}
