/*
 * Exercises the backend through the calls that the app makes, from sign-in to the home and the
 * request log. Each test opens its own browser(), asks through `ask` and `signIn`, and puts the
 * token of a sign-in into the Authorization header of later calls. `log` shows what was requested
 * and sent, and `script` sets answers in advance. Inside a test the order of calls matters,
 * because a sign-up, a logout or a used-up script changes what the next call gets.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { environment } from '../src/environments/environment.ts';
import { PASSWORD, accounts, newcomer } from './accounts.ts';
import type { ServiceName } from './http/service.ts';
import { DEVICE, SERVICE, browser } from './testing.ts';

test('signs in, shows the home of that person alone, and signs out', async () => {
  const { ask, signIn } = await browser();
  const { celular, id } = accounts.step5;

  assert.deepEqual((await ask('Tormi', 'GET', `/usuarios/validar/tipo?celular=${celular}`, SERVICE)).body, {
    tipoApp: 'P',
    tipo: 0,
  });
  // The two failures differ in shape: a wrong password gives a `code` of 409, an unknown phone a
  // `status` of 2.
  assert.equal((await signIn(celular, 'wrong1')).body.code, 409);
  assert.equal((await signIn('11988887777')).body.status, 2);

  const { body } = await signIn(celular);
  const own = { Authorization: body.token };
  const menu = await ask('Tormi', 'GET', `/usuarios/${id}/menu?versao=1.0.0`, own);
  assert.equal(menu.body.controller, 'Step5');
  assert.equal(menu.body.params.destinoNome, 'Porto Seguro');
  // A valid token with somebody else's id gives 403. After the logout below, the same token gives
  // 401 even for its own person.
  assert.equal((await ask('Tormi', 'GET', `/usuarios/${accounts.step1.id}/menu?versao=1.0.0`, own)).status, 403);

  await ask('Tormi', 'POST', '/usuarios/logout', own, {});
  assert.equal((await ask('Tormi', 'GET', `/usuarios/${id}/menu?versao=1.0.0`, own)).status, 401);
});

test('creates an account for a known passenger and confirms it with the code that was sent', async () => {
  const { ask, signIn, log } = await browser();
  const { rg, nascimentoData: born, celular, paxId } = newcomer;
  // The e-mail differs from the newcomer's on purpose, so that only the birthday and, where it is
  // added, the `rg` can match.
  const search = `/pax?nascimentoDataDe=${born}&nascimentoDataAte=${born}&email=other%40mail.com`;
  const found = async (query: string): Promise<number[]> =>
    (await ask<{ id: number }[]>('Vasku', 'GET', query, SERVICE)).body.map(({ id }) => id);
  assert.deepEqual(await found(`${search}&rg=${rg}`), [paxId]);
  // Whoever was born on the same day is somebody else.
  assert.deepEqual(await found(search), []);

  const draft = { nome: 'MARIANA', sobrenome: 'TELES', celular, senha: 'segredo', tipo: 0, paxId, tipoEnvio: 'W' };
  assert.equal((await ask('Tormi', 'POST', '/usuarios', {}, draft)).status, 200);
  // The same draft twice: the first call has taken the phone number, so the repeat has to be
  // refused, in the HTTP status and in the body.
  const again = await ask('Tormi', 'POST', '/usuarios', {}, draft);
  assert.deepEqual([again.status, again.body.codigo], [409, 409]);

  assert.equal((await signIn(celular, 'segredo')).body.status, 0);
  // The code is read from the newest message in the log, so nothing else may be sent between the
  // sign-up and this line.
  const { codigo } = (await log()).sent.at(-1)!;
  // Picks a code that surely differs from the one sent: '0000' becomes '1111', and any other code
  // is tried as '0000'.
  const wrong = codigo === '0000' ? '1111' : '0000';
  const confirm = (codigoAcesso?: string) =>
    ask('Tormi', 'PUT', '/usuarios/autenticar', SERVICE, { celular, codigoAcesso });
  assert.equal((await confirm(wrong)).body.status, 0);
  assert.equal((await confirm(codigo)).body.status, 1);
  const record = (await signIn(celular, 'segredo')).body;
  // Confirming keeps the link to the passenger's `paxId`, yet the record of a passenger's own
  // sign-in has no `passageiro`.
  assert.deepEqual([record.usuario.paxId, record.passageiro], [paxId, undefined]);
});

test('lets a responsible in for the own passengers only', async () => {
  const { ask, signIn } = await browser();
  const { body } = await signIn(accounts.family.celular);
  const own = { Authorization: body.token };
  const path = `/usuarios/${accounts.family.id}/passageiros`;
  const [daughter, son] = (await ask<{ paxId: number; nome: string }[]>('Tormi', 'GET', path, own)).body;
  assert.deepEqual([daughter?.nome, son?.nome], ['Sofia', 'Theo']);
  const enter = (paxId: number) =>
    ask('Tormi', 'POST', '/usuarios/responsavel/acesso', SERVICE, {
      paxId,
      respUsuarioId: accounts.family.id,
      ...DEVICE,
      ip: '0.0.0.0.0',
    });
  // Davi belongs to Helena, so Marcos gets an error in the body in place of a record.
  assert.ok((await enter(accounts.helenasSon.paxId)).body.error.mensagem);

  const record = (await enter(son!.paxId)).body;
  // The path names the traveller whose home is shown, and the query names the responsible who
  // looks at it.
  const home = `/usuarios/${record.passageiro.id}/menu?versao=1.0.0&usuarioIdResponsavel=${record.usuario.id}`;
  const menu = (await ask('Tormi', 'GET', home, { Authorization: record.token })).body;
  assert.equal(menu.params.congeladoStatus, 1);
  assert.ok(menu.menuSuperior.some((entry) => entry.id === 32));
});

test('refuses a call that speaks for the wrong one, lacks a field or asks the wrong service', async () => {
  const { ask, signIn, log } = await browser();
  const user = { Authorization: (await signIn(accounts.step1.celular)).body.token };
  const bearer = { Authorization: `Bearer ${environment.Token}` };
  // Each row holds the expected status, the service, the method, the path, the headers and, if
  // needed, the body.
  const cases: [number, ServiceName, string, string, object, unknown?][] = [
    [401, 'Tormi', 'GET', '/bemVindo', {}],
    [401, 'Tormi', 'GET', '/bemVindo', bearer],
    [401, 'Tormi', 'GET', '/bemVindo', user],
    [200, 'Tormi', 'GET', '/bemVindo', SERVICE],
    [404, 'Vasku', 'GET', '/bemVindo', SERVICE],
    [401, 'Tormi', 'POST', '/usuarios/login', SERVICE, { celular: '1', senha: '1' }],
    [400, 'Tormi', 'POST', '/usuarios/login', {}, { celular: '(11) 9 0000-0001', senha: 'tavrin1' }],
    [401, 'Tormi', 'PUT', '/usuarios/acesso', SERVICE, { fcmToken: 'x' }],
    [200, 'Tormi', 'PUT', '/usuarios/acesso', user, { fcmToken: 'x' }],
    [401, 'Vasku', 'GET', '/professor/solicitacao?pagina=1&idUsuarioApp=1', SERVICE],
    [200, 'Vasku', 'GET', '/professor/solicitacao?pagina=1&idUsuarioApp=1', bearer],
  ];
  for (const [status, service, method, path, headers, body] of cases) {
    assert.equal((await ask(service, method, path, headers, body)).status, status, `${method} ${service} ${path}`);
  }
  const { requests } = await log();
  // This is the last row of the table above, so a row added at its end changes what is expected
  // here. The log splits the query from the path, and keeps the kind of credential instead of its
  // value.
  assert.deepEqual(requests.at(-1), {
    method: 'GET',
    service: 'Vasku',
    path: '/professor/solicitacao',
    query: { pagina: '1', idUsuarioApp: '1' },
    auth: 'bearer',
    contentType: 'application/json',
    status: 200,
  });
  assert.ok(!JSON.stringify(requests).includes(PASSWORD));
});

test('answers as a test has scripted, then as usual, and in that world alone', async () => {
  const one = await browser({ version: { bloqueio: true } });
  const other = await browser();
  // Scripted answers are used once each, in this order, and the first matches by its wildcard. The
  // fourth call finds none left and gets the world's own answer.
  await one.script(
    { path: '/monitoramento/*', status: 500, text: '<h1>Oops</h1>' },
    { path: '/monitoramento/versao', body: null },
    { path: '/monitoramento/versao', drop: true },
  );
  const version = (who: typeof one) => who.ask('Tormi', 'GET', '/monitoramento/versao?versao=4', SERVICE);

  // The other world is asked while all three scripts are still waiting, which shows that it
  // neither sees them nor uses one up.
  assert.equal((await version(other)).body.bloqueio, false);
  assert.deepEqual(await version(one), { status: 500, body: '<h1>Oops</h1>' });
  assert.deepEqual(await version(one), { status: 200, body: null });
  await assert.rejects(version(one));
  assert.equal((await version(one)).body.bloqueio, true);
  // A dropped connection is logged with status 0, and the call of the other world is absent.
  assert.deepEqual(
    (await one.log()).requests.map(({ status }) => status),
    [500, 200, 0, 200],
  );
});
