/*
 * Checks whose id goes to the server for the purchase rules and for their acceptance, and how a
 * content answer is read. The session is filled by hand and a fake server records the requests.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { HttpFailure } from '../http/http-interceptor';
import { SessionStore } from '../session/session-store';
import { ContentRoute } from './content-route';

describe('ContentRoute', () => {
  // A responsible asks with the passenger's `id` 8, not with its `paxId` 40. A teacher travels
  // himself, so 7 is sent although a passenger is given. Acceptance carries the signed-in user's 7
  // in all three cases.
  it.each([
    ['responsible', 1, { id: 8, paxId: 40 }, '8'],
    ['student', 0, undefined, '7'],
    ['teacher', 3, { id: 40, paxId: 40 }, '7'],
  ])('a %s gets the rules of who travels, and accepts them himself', async (_, tipo, passageiro, paxId) => {
    const usuario = { id: 7, tipo, nome: 'Eva' };
    TestBed.inject(SessionStore).setSessionResponsible({ usuario, token: 't', passageiro });
    const { fetch, requests } = fakeServer(() => []);
    vi.spyOn(globalThis, 'fetch').mockImplementation(fetch);
    await TestBed.inject(ContentRoute).rules();
    await TestBed.inject(ContentRoute).acceptRules(3);
    expect(requests[0]!.query).toEqual({ paxId });
    expect(requests[1]!.body).toEqual({ permissaoId: 3, usuarioId: 7 });
  });

  it.each([
    ['a text', [{ texto: 'Regras' }], { texto: 'Regras' }],
    ['no text', [], undefined],
    ['a refusal', { error: { message: 'Em revisão.' } }, new HttpFailure(200, { error: { message: 'Em revisão.' } })],
  ])('%s is told from the others', async (_, body, result) => {
    vi.spyOn(globalThis, 'fetch').mockImplementation(fakeServer(() => body).fetch);
    const content = TestBed.inject(ContentRoute).content(11);
    // The catch turns a rejection into a value, so one expectation covers both texts and failures.
    await expect(content.catch((failure: unknown) => failure)).resolves.toEqual(result);
  });
});
