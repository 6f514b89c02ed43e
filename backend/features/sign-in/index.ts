/*
 * Lets people into the app and back out, and helps them with a lost password. Each way in first
 * finds a user, by phone, CPF or id, then checks the right to enter, and only then opens a
 * session. An unconfirmed phone never gets a session from the login; it is sent a code instead.
 * Some refusals are thrown with an HTTP status, while others are ordinary answers with a status or
 * error field, so callers must look at both.
 */
import type { Feature } from '../../feature.ts';
import { Refusal, type Services } from '../../http/service.ts';
import { CHANNEL, CPF, DAY, DIGITS, PHONE, TEXT } from '../../http/shapes.ts';
import { session } from '../../world/session.ts';
import { PASSENGER, RESPONSIBLE, TEACHER } from '../../world/state.ts';
import { lookUp } from '../../world/table.ts';

/**
 * Adds a field to the shared State type. The records function below has to supply its initial
 * value.
 */
declare module '../../world/state.ts' {
  interface State {
    version: { bloqueio: boolean; atualizacao: boolean; mensagem: string; dtNascimento: boolean };
  }
}

/** Starting the app, signing in and out, a forgotten password. */
export const signIn: Feature = {
  records: () => ({ version: { bloqueio: false, atualizacao: false, mensagem: '', dtNascimento: true } }),
  params: ({ viewer }) => ({ cadastrarSenha: viewer.cadastrarSenha ?? false }),
  routes,
};

function routes({ Tormi, Vasku, Toggle, Ip }: Services): void {
  Tormi.get('/monitoramento/versao', { auth: 'service', query: { versao: TEXT } }, ({ state }) => state.version);

  Tormi.get('/bemVindo', { auth: 'service' }, () => ({
    passageiro: items('Ver a sua viagem e quem vai com você', 'Escolher as festas e os passeios', 'Pedir o seu kit'),
    responsavel: items('Comprar a viagem e acompanhar os pagamentos', 'Enviar documentos e a ficha médica'),
    alerta: items('A operadora nunca pede a sua senha por telefone ou mensagem.'),
  }));

  Tormi.get('/usuarios/validar/tipo', { auth: 'service', query: { celular: DIGITS } }, (call) => {
    const user = call.world.userByPhone(call.text('celular'));
    // An unknown phone gives an empty object, not an error. Everyone but a responsible counts as
    // 'P', teachers included.
    return user ? { tipoApp: user.tipo === RESPONSIBLE ? 'R' : 'P', tipo: user.tipo } : {};
  });

  // Spread into the bodies of both routes that open a session.
  const device = { deviceId: TEXT, 'fcmToken?': TEXT, modelo: TEXT, os: TEXT };

  Tormi.post(
    '/usuarios/login',
    { auth: 'none', body: { celular: PHONE, senha: TEXT, ...device, 'ip?': TEXT, versao: TEXT } },
    ({ world, body }) => {
      const user = world.userByPhone(String(body['celular']));
      if (!user) return { status: 2 };
      // The password comes before the confirmation, so a wrong one never causes a code to be sent.
      if (user.senha !== body['senha']) {
        throw new Refusal(409, { code: 409, name: 'Ops!', message: 'Celular ou senha não conferem.' });
      }
      if (!user.confirmado) {
        world.sendCode(user, 'S');
        return { status: 0 };
      }
      // Replaced at each completed login. A login without a token clears the former one.
      user.fcmToken = body['fcmToken'] as string | undefined;
      return session(world, user);
    },
  );

  Tormi.post('/usuarios/logout', { auth: 'user' }, ({ world, token }) => {
    world.tokens.revoke(token);
    return { status: 1 };
  });

  // One address for two requests: a person by the phone, a responsible of the older access by the CPF.
  Tormi.post(
    '/usuarios/redefinirSenha',
    { auth: 'none', body: { 'celular?': PHONE, 'tipoEnvio?': CHANNEL, 'cpf?': CPF } },
    ({ world, state, body }) => {
      // The CPF wins when a phone is sent as well, and the channel is then 'S' whatever tipoEnvio
      // says.
      if (body['cpf']) {
        const person = Object.values(state.responsibles).find(({ cpf }) => cpf === body['cpf']);
        // Two steps lead from the CPF to an account: the responsible, then the user linked to it.
        // A miss at either gives the same refusal.
        const user = person && Object.values(state.users).find(({ respId }) => respId === person.id);
        if (!user) throw new Refusal(409, { nome: 'Não encontramos um responsável com este CPF.' });
        world.sendPassword(user, 'S');
        // Once the flag is gone, params above reports cadastrarSenha as false.
        delete user.cadastrarSenha;
        return { status: 1 };
      }
      // Both fields are optional in the shape because of the CPF branch, so their presence has to
      // be tested here.
      if (!body['celular'] || !body['tipoEnvio']) throw new Refusal(400, { mensagem: 'Informe o celular ou o CPF.' });
      const user = world.userByPhone(String(body['celular']));
      if (!user) throw new Refusal(409, { status: 409, mensagem: 'Usuário não encontrado.' });
      if (!user.confirmado) {
        throw new Refusal(412, { status: 412, mensagem: 'Confirme primeiro o seu celular com o código de acesso.' });
      }
      world.sendPassword(user, String(body['tipoEnvio']));
      return { status: 1 };
    },
  );

  Vasku.post('/pax/resp/login', { auth: 'service', body: { cpf: CPF, dataPaxNascimento: DAY } }, (call) => {
    const { world, state, body } = call;
    const person = Object.values(state.responsibles).find(({ cpf }) => cpf === body['cpf']);
    // An unknown CPF leaves person undefined, so the filter keeps nobody and the answer is an
    // empty list. A passenger without an account is listed with paxUsuarioId undefined.
    return Object.values(state.passengers)
      .filter(({ id, nascimentoData }) => person?.paxIds.includes(id) && nascimentoData === body['dataPaxNascimento'])
      .map(({ id, nome }) => ({ id, paxUsuarioId: world.userOfPassenger(id)?.id, nome }));
  });

  Tormi.post(
    '/usuarios/responsavel/acesso',
    {
      auth: ['service', 'user'],
      body: {
        paxId: DIGITS,
        'respUsuarioId?': DIGITS,
        'cpf?': TEXT,
        'celular?': PHONE,
        ...device,
        fcmToken: TEXT,
        ip: TEXT,
      },
    },
    ({ world, state, body }) => {
      // This CPF arrives as free text, so all but the digits are dropped before comparing:
      // 123.456.789-00 becomes 12345678900.
      const cpf = String(body['cpf'] ?? '').replace(/\D/g, '');
      // One matching criterion out of three is enough, and passengers are passed over. A missing
      // respUsuarioId becomes NaN, which equals no id.
      const user = Object.values(state.users).find(({ id, tipo, celular, respId }) => {
        if (tipo === PASSENGER) return false;
        return (
          id === Number(body['respUsuarioId']) ||
          celular === body['celular'] ||
          (respId !== undefined && state.responsibles[respId]?.cpf === cpf)
        );
      });
      const paxId = Number(body['paxId']);
      // Finding the account isn't enough: it must also be tied to the passenger. A teacher is tied
      // by the account's own paxId, a responsible by the paxIds of the linked record.
      const linked =
        user?.tipo === TEACHER ? user.paxId === paxId : state.responsibles[user?.respId ?? 0]?.paxIds.includes(paxId);
      if (!user || !linked) return { error: { mensagem: 'Este passageiro não está ligado à sua conta.' } };
      return session(world, user, paxId);
    },
  );

  Toggle.get(
    '/verificarPermissao',
    { auth: 'none', query: { funcionalidade: TEXT, aplicacao: /^FLUXO_APP$/ } },
    (call) => {
      const mensagem = lookUp(call.state.paused, call.text('funcionalidade'));
      // Only undefined means that the feature is running. Any stored message, even an empty one,
      // pauses it.
      return mensagem === undefined ? { ativo: true } : { ativo: false, mensagem };
    },
  );

  Ip.get('', { auth: 'none' }, ({ request }) => ({ IP: request.ip }));
}

function items(...texts: string[]): { item: string }[] {
  return texts.map((item) => ({ item }));
}
