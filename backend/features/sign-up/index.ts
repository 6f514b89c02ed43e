/*
 * Creates accounts in two stages: registering stores an unconfirmed user and sends a code, and
 * returning that code confirms the phone. The passenger search comes before this and supplies the
 * paxId that can be linked to the new account. A phone and a passenger can each belong to one
 * account only, and both are checked before anything is stored. The seeded passenger has no
 * account made here, so the whole path can be walked with it.
 */
import type { Feature } from '../../feature.ts';
import { newcomer } from '../../accounts.ts';
import { Refusal, type Services } from '../../http/service.ts';
import { CHANNEL, DAY, DIGITS, PHONE, TEXT } from '../../http/shapes.ts';
import { dayText } from '../../world/days.ts';
import { cpf } from '../../world/people.ts';
import { add, nextId } from '../../world/table.ts';

/** Creating an account and confirming its phone. */
export const signUp: Feature = {
  seed({ passengers }) {
    const { paxId, nome, sobrenome, nascimentoData, rg, email } = newcomer;
    add(passengers, { id: paxId, nome, sobrenome, sexo: 2, nascimentoData, rg, cpf: cpf(16), email });
  },
  hints: [
    `Or create an account: any other phone; the passenger search finds RG ${newcomer.rg}, born ${dayText(newcomer.nascimentoData)}.`,
  ],
  routes,
};

function routes({ Tormi, Vasku, Postrel }: Services): void {
  // Addresses below the reserved ending .invalid can't exist: with one of these the refusal can be tried.
  Postrel.post('/mailer/verify', { auth: 'none', body: { email: TEXT } }, (call) => ({
    auth: /^[^@\s]+@[^@\s]+\.(?!invalid$)[a-z]{2,}$/i.test(call.text('email')) ? 1 : 0,
  }));

  Vasku.get(
    '/pax',
    {
      auth: 'service',
      query: { 'nascimentoDataDe?': DAY, 'nascimentoDataAte?': DAY, 'email?': TEXT, 'rg?': TEXT },
    },
    (call) => {
      // The order of names must match the order of the variables, since the cast hides a mix-up
      // from the type checker.
      const [from, until, rg, email] = ['nascimentoDataDe', 'nascimentoDataAte', 'rg', 'email'].map((name) =>
        call.text(name),
      ) as [string, string, string, string];
      // With `from` alone the search covers that single day; `until` alone has no effect. Days are
      // compared as text. When an RG is given the e-mail is ignored, and with neither of them
      // nobody is found, whatever the dates.
      return Object.values(call.state.passengers).filter((pax) => {
        // The e-mail is often another than the school's, and counts only without an RG: many are born on one day.
        return (
          (!from || (pax.nascimentoData >= from && pax.nascimentoData <= (until || from))) &&
          (rg ? plain(pax.rg) === plain(rg) : email !== '' && pax.email === email.toLowerCase())
        );
      });
    },
  );

  Tormi.post(
    '/usuarios',
    {
      auth: 'none',
      body: {
        nome: TEXT,
        sobrenome: TEXT,
        celular: PHONE,
        senha: /^.{6,}$/,
        tipo: /^[01]$/,
        tipoEnvio: CHANNEL,
        'nascimentoData?': DAY,
        'paxId?': DIGITS,
        'rg?': TEXT,
        'email?': TEXT,
      },
    },
    (call) => {
      const { world, state, body } = call;
      // Kept undefined when absent, so that an account without a passenger skips the check below.
      const paxId = body['paxId'] === undefined ? undefined : call.number('paxId');
      if (world.userByPhone(call.text('celular'))) {
        throw new Refusal(409, { codigo: 409, mensagem: 'Este celular já está cadastrado.' });
      }
      // The passenger has to exist and must not have an account yet.
      if (paxId !== undefined && (!state.passengers[paxId] || world.userOfPassenger(paxId))) {
        throw new Refusal(412, { codigo: 412, mensagem: 'Este passageiro não pode ser ligado a uma conta nova.' });
      }
      const id = nextId(state.users);
      const tipo = call.number('tipo');
      // An e-mail left blank is stored as undefined. The account starts unconfirmed, and the login
      // in sign-in refuses a session until the code has been entered.
      const user = {
        id,
        tipo,
        paxId,
        nome: call.text('nome'),
        sobrenome: call.text('sobrenome'),
        celular: call.text('celular'),
        senha: call.text('senha'),
        email: call.text('email') || undefined,
        etapaId: tipo === 1 ? 6 : 1,
        receberPush: true,
        confirmado: false,
        createdAt: Date.now(),
      };
      // The user is in the table before the code goes out, so the confirming request can find it
      // by phone.
      state.users[id] = user;
      world.sendCode(user, call.text('tipoEnvio'));
      return { status: 1, id };
    },
  );

  Tormi.put('/usuarios/autenticar', { auth: 'service', body: { celular: PHONE, codigoAcesso: TEXT } }, (call) => {
    const user = call.world.userByPhone(call.text('celular'));
    // An account with no pending code is refused first, so nothing typed can match a missing code.
    // An unknown phone gives the same status 0.
    if (!user?.codigo || user.codigo !== call.text('codigoAcesso')) return { status: 0 };
    user.confirmado = true;
    // The code works once; a repeated request then gets status 0, though the phone stays
    // confirmed.
    delete user.codigo;
    return { status: 1 };
  });

  Tormi.post(
    '/usuarios/reenviarCodigoAcesso',
    { auth: 'service', body: { celular: PHONE, tipoEnvio: CHANNEL } },
    (call) => {
      const user = call.world.userByPhone(call.text('celular'));
      // The numbers differ from those of the route above: 2 is an unknown phone, 1 is already
      // confirmed and needs no code, 0 means that a code was sent.
      if (!user) return { status: 2 };
      if (user.confirmado) return { status: 1 };
      call.world.sendCode(user, call.text('tipoEnvio'));
      return { status: 0 };
    },
  );
}

/**
 * Makes differently punctuated documents equal: 12.345.678-x and 12345678X both give 12345678X.
 */
function plain(text: string): string {
  return text.replace(/[^\dA-Z]/gi, '').toUpperCase();
}
