/*
 * Checks the proposal requests down to `fetch`, which a fake server answers, and the summary that
 * the service draws from a trip's orders. Each case sets its answer first, then calls the route or
 * service and looks at the recorded requests or the result.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { ProposalRoute } from './proposal-route';
import { ProposalService } from './proposal-service';

describe('the proposal of a trip', () => {
  // Returns the array in which the server records requests; it fills up later, so a test may take
  // it before making the call.
  const answer = (given: unknown) => {
    const server = fakeServer(() => given);
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
    return server.requests;
  };

  beforeEach(() => localStorage.clear());

  it.each([
    [{ id: 8, paxId: 40 }, 41, '40'],
    [undefined, 41, '41'],
    [undefined, undefined, undefined],
  ])('is priced for the passenger %o, else for the user’s own %s', async (passageiro, own, paxId) => {
    const usuario = { id: 7, tipo: 1, nome: 'Eva', paxId: own };
    // `getPlots` reads the passenger from the stored record, so that has to be written before the
    // call.
    await TestBed.inject(SecureStorageProvider).storageEncrypt({ usuario, token: 't', passageiro });
    const requests = answer({});
    await TestBed.inject(ProposalRoute).getPlots(5);
    expect(requests[0]).toMatchObject({
      path: '/services/vasku/propostas/5/checkout',
      query: { pgc: 'false', app: '1' },
    });
    expect(requests[0]!.query['paxId']).toBe(paxId);
  });

  // Encoding turns the slash, "?" and "=" of the first id into one path segment. It leaves dots
  // alone, so ".." and the empty id must return before any request is made.
  it.each([
    ['../pax?x=1', ['/services/vasku/propostas/..%2Fpax%3Fx%3D1']],
    ['..', []],
    ['', []],
  ])('the typed id "%s" reaches no other path', async (id, paths) => {
    const requests = answer([]);
    expect(await TestBed.inject(ProposalRoute).getProposalVasku(id)).toEqual([]);
    expect(requests.map(({ path }) => path)).toEqual(paths);
  });

  it.each([
    [[], { status: 5 }],
    [[859, 858], { status: 1, message: 'TEXT.statusOrder.txt1' }],
    [[858, 860], { status: 5 }],
    [[859], { status: 3, message: 'TEXT.statusOrder.txt2' }],
    [[860], { status: 4, message: 'TEXT.statusOrder.txt3' }],
  ])('orders %j are summed up', async (statuses, summary) => {
    answer(statuses.map((statusId) => ({ statusId })));
    expect(await TestBed.inject(ProposalService).validateOrder(7, 5)).toEqual(summary);
  });
});
