/*
 * Tests the backend's HTTP layer: shape checks, choice of route, sealed orders, the log, control
 * access, files and tokens. Most tests inject requests into one shared backend that has an extra
 * probe route, while the upload test goes over real HTTP. Tests that check the log read its last
 * entry, so they must fetch it before they send another request that is logged.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { encryptText } from '../src/app/core/session/passphrase-cipher.ts';
import { environment } from '../src/environments/environment.ts';
import { PASSWORD, accounts } from './accounts.ts';
import type { Feature } from './feature.ts';
import { FEATURES } from './features.ts';
import { pdfPath, picturePath } from './files/paths.ts';
import { DIGITS, TEXT, WHOLE, orNull } from './http/shapes.ts';
import { createBackend } from './server.ts';
import { DEVICE, SERVICE, address, browser } from './testing.ts';
import type { LogEntry } from './world/world.ts';

const probe: Feature = {
  routes({ Tormi }) {
    const body = { itens: [{ id: WHOLE, 'cor?': TEXT }], kit: orNull({ tamanho: TEXT }) };
    Tormi.delete('/probe', { auth: 'none', body }, () => 'taken');
    Tormi.patch('/probe', { auth: 'none' }, () => 'usual');
    // Registered after the usual answer but tried before it, because `Service` puts routes with
    // `when` in front. Otherwise the usual one would take the call and refuse its header.
    Tormi.patch('/probe', { auth: 'service', when: (call) => call.auth === 'service' }, () => 'special');
    // Hands back the opened order, so that a test can compare it with what was sealed.
    Tormi.post('/probe', { auth: 'none', sealed: { cartao: { cvv: DIGITS } } }, (call) => call.order);
  },
};
const probed = createBackend({ control: true, features: [...FEATURES, probe] });
const url = `${environment.Tormi}/probe`;

/**
 * Builds the envelope that `openOrder` takes apart: 30 characters of passphrase, the ciphertext,
 * then the other 31. The default has 3 * 20 + 1 = 61 letters and digits, the exact length that the
 * backend demands.
 */
function sealed(order: object, passphrase = 'aB3'.repeat(20) + 'z'): string {
  return btoa(passphrase.slice(0, 30) + encryptText(JSON.stringify(order), passphrase) + passphrase.slice(30));
}

test('names the field that is out of shape, however deep', async () => {
  // The second element is the path of the expected fault; without one the body must pass. An
  // optional `cor` may be absent but not null, while `kit` may be null but not absent.
  const cases: [object, string?][] = [
    [{ itens: [{ id: 1 }, { id: 2, cor: 'azul' }], kit: null }],
    [{ itens: [], kit: { tamanho: 'M' } }],
    [{ itens: [{ id: 1 }, { id: '2' }], kit: null }, 'itens.1.id'],
    [{ itens: [{ id: 1, cor: null }], kit: null }, 'itens.0.cor'],
    [{ itens: { id: 1 }, kit: null }, 'itens'],
    [{ itens: [], kit: {} }, 'kit'],
    [{ itens: [] }, 'kit'],
  ];
  for (const [body, fault] of cases) {
    const answer = await probed.inject({ method: 'DELETE', url, body });
    assert.deepEqual(answer.json(), fault ? { mensagem: `Campo inválido: ${fault}` } : 'taken');
  }
});

test('one address has two answers', async () => {
  assert.equal((await probed.inject({ method: 'PATCH', url })).json(), 'usual');
  assert.equal((await probed.inject({ method: 'PATCH', url, headers: SERVICE })).json(), 'special');
});

test('opens a sealed order, checks it, and logs it without the card', async () => {
  const post = (pedido: string) => probed.inject({ method: 'POST', url, body: { pedido } });
  const order = { nome: 'João', cartao: { numero: '4111111111111111', cvv: '737' } };
  assert.deepEqual((await post(sealed(order))).json(), order);
  const { requests } = (await probed.inject('/backend/log')).json<{ requests: LogEntry[] }>();
  assert.deepEqual(requests.at(-1)?.body, { pedido: { nome: 'João', cartao: { numero: '**** 1111', cvv: '***' } } });

  // Changes the first letter of the passphrase. It still has 61 valid characters, so the refusal
  // comes from decrypting. The next case is no envelope at all, and the last one opens but lacks
  // its `cvv`.
  const wrongKey = btoa(`X${atob(sealed(order)).slice(1)}`);
  for (const bad of [wrongKey, JSON.stringify(order), sealed({ cartao: {} })]) {
    assert.equal((await post(bad)).statusCode, 400);
  }
});

test('is steered only from the machine that it runs on', async () => {
  // The `::ffff:` forms are IPv4 addresses as an IPv6 socket reports them. In the last case the
  // forwarding header alone causes the refusal, since the connection itself is local.
  const cases: [remoteAddress: string, status: number, headers?: object][] = [
    ['127.0.0.1', 200],
    ['::1', 200],
    ['::ffff:127.0.0.1', 200],
    ['192.168.0.7', 403],
    ['::ffff:192.168.0.7', 403],
    ['fe80::1', 403],
    ['127.0.0.1', 403, { 'X-Forwarded-For': '192.168.0.7' }],
  ];
  for (const [remoteAddress, status, headers = {}] of cases) {
    const answer = await probed.inject({ url: '/backend/log', remoteAddress, headers: { ...headers } });
    assert.equal(answer.statusCode, status, remoteAddress);
  }
});

test('keeps an uploaded picture, and nothing that only claims to be one', async () => {
  const { ask, cookie, log } = await browser();
  const path = `/pax/${accounts.step5.paxId}/documentos`;
  // The name and type claim a JPEG whatever the bytes are. No content type is set by hand, because
  // `fetch` must add the form's boundary itself.
  const upload = (bytes: Uint8Array<ArrayBuffer>) => {
    const body = new FormData();
    body.set('tipoId', '1075');
    body.set('file', new File([bytes], 'rg.jpg', { type: 'image/jpeg' }));
    return fetch(address + environment.Vasku + path, { method: 'POST', headers: { cookie, ...SERVICE }, body });
  };
  const photo = new Uint8Array([0xff, 0xd8, 0xff, 1]);
  assert.equal((await upload(new TextEncoder().encode('<script>'))).status, 400);
  // Three bytes are just the JPEG signature and already pass. The second photo has a fourth byte,
  // which tells the two apart by size and content.
  await upload(photo.slice(0, 3));
  await upload(photo);
  const file = { name: 'rg.jpg', type: 'image/jpeg', size: 4 };
  assert.deepEqual((await log()).requests.at(-1)?.body, { tipoId: '1075', file });

  const kept = (await ask<{ url: string }[]>('Vasku', 'GET', path, SERVICE)).body;
  // Two, because the refused upload left no record and the second photo did not replace the first.
  assert.equal(kept.length, 2);
  assert.deepEqual(new Uint8Array(await (await fetch(kept[1]!.url, { headers: { cookie } })).arrayBuffer()), photo);
});

test('the words of an address stay words in its picture and its PDF', async () => {
  const picture = await probed.inject(picturePath('party', { title: '<script>a&b' }));
  // The angle brackets around the pattern show that the title is the whole text of an element,
  // with its own signs escaped.
  assert.match(picture.body, />&#60;script&#62;a&#38;b</);
  const pdf = (await probed.inject(pdfPath('a', 'Ação (1)'))).rawPayload.toString('latin1');
  assert.ok(pdf.includes('(Ação \\(1\\))'));
  // `startxref` gives the byte offset of the `xref` table. Reading the file as latin1 makes one
  // character of each byte, so the offset also works as an index into the string.
  assert.ok(pdf.startsWith('xref', Number(/startxref\n(\d+)/.exec(pdf)?.[1])));
});

test('a token outlives the backend that gave it, and serves nobody else', async () => {
  const body = { celular: accounts.step1.celular, senha: PASSWORD, ...DEVICE, versao: '4' };
  const login = await probed.inject({ method: 'POST', url: `${environment.Tormi}/usuarios/login`, body });
  const { token } = login.json<{ token: string }>();
  // A second backend that has never seen this login, so the token has to be accepted on its own
  // content.
  const restarted = createBackend();
  const home = async (id: number, authorization: string) =>
    (await restarted.inject({ url: `${environment.Tormi}/usuarios/${id}/menu?versao=4`, headers: { authorization } }))
      .statusCode;
  assert.equal(await home(accounts.step1.id, token), 200);
  // Puts another person's id in place of the token's leading digits and leaves the rest, which
  // must then no longer count.
  assert.equal(await home(accounts.step2.id, token.replace(/^\d+/, String(accounts.step2.id))), 401);
});
