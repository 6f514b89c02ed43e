/*
 * Checks what GiftRoutes sends: whose kit it names, which token goes in which header, and how the
 * days of a trip are written. A fake server behind `fetch` answers each request with an empty
 * object and records it, so the tests read the recorded requests and not the answers.
 */
import { TestBed } from '@angular/core/testing';
import { environment } from '../../../environments/environment';
import { SentRequest, fakeServer } from '../../../testing/fake-server';
import { SessionStore } from '../session/session-store';
import { GiftRoutes } from './gift-routes';

describe('GiftRoutes', () => {
  let requests: SentRequest[];
  let routes: GiftRoutes;
  let session: SessionStore;

  beforeEach(() => {
    const server = fakeServer(() => ({}));
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
    requests = server.requests;
    routes = TestBed.inject(GiftRoutes);
    session = TestBed.inject(SessionStore);
    session.setApiToken('first');
  });

  // Passenger 8 is in the session in both rows, but only type 1 acts for him. Type 3 asks with his
  // own id 7 and adds nothing to the order. Query values arrive as texts, those of the body keep
  // their types.
  it.each([
    [1, { isResp: 'true', idUsuario: '8' }, { isResp: true, idUsuario: 8 }],
    [3, { isResp: 'false', idUsuario: '7' }, {}],
  ])('a user of type %i says whose kit it is', async (tipo, query, added) => {
    session.setSessionUser({ id: 7, tipo, nome: 'Eva' });
    session.setCustom('passenger', { id: 8, paxId: 40 });
    const order = { idCheckin: 9, endereco: {}, opcoes: [] };
    await routes.getRequestGift(9);
    await routes.postGift(order);
    expect(requests[0]!.query).toEqual({ idCheckin: '9', sessionId: 'first', ...query });
    expect(requests[1]!.body).toEqual({ ...order, ...added });
  });

  // The headers are built anew for each call, so a token changed between two calls shows in the
  // second.
  it('the token of the person before does not ride along', async () => {
    await routes.getAddress(9);
    session.setApiToken('second');
    await routes.getRequestGift(9);
    expect(requests[1]!.headers).toMatchObject({ Authorization: environment.DeliveryToken, SessionId: 'second' });
  });

  // Only an ending of exactly midnight is cut off; 03:00 stays whole.
  it('the kit of a trip is asked for by its days, as the person', async () => {
    await routes.getReservaProdutos(54, '2027-07-12T00:00:00.000Z', '2027-07-19');
    await routes.getReservaProdutos(54, '2027-07-12', '2027-07-19T03:00:00.000Z');
    expect(requests.map(({ query }) => query)).toEqual([
      { destinoId: '54', de: '2027-07-12', ate: '2027-07-19' },
      { destinoId: '54', de: '2027-07-12', ate: '2027-07-19T03:00:00.000Z' },
    ]);
    expect(requests[0]!.headers['Authorization']).toBe('first');
  });
});
