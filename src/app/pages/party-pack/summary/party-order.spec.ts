/*
 * Checks two cases in which `PartyOrder` must hold an order back: an earlier one that went through
 * unnoticed, and prices from another day. The service and the page stack are fakes. The fake
 * service reads `standing` at each call, so a test can change what counts as purchased while an
 * order is under way.
 */
import { TestBed } from '@angular/core/testing';
import { HttpFailure } from '../../../core/http/http-interceptor';
import { PageStack } from '../../../core/navigation/page-stack';
import { PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import { SessionStore } from '../../../core/session/session-store';
import { PartyOrder } from './party-order';

describe('an order of parties', () => {
  const orderPartyPack = vi.fn(async (): Promise<unknown> => ({ pedido: {} }));
  const stack = { backTo: vi.fn(async () => true), backToHome: vi.fn(async () => true), replace: vi.fn() };
  let standing: PurchasedPacks;
  let orders: PartyOrder;
  // The ids stay the same for each choice; the name is what tells "Baile" from "Luau".
  const party = (name: string, offeredOn?: string) => ({
    offeredOn,
    checkinId: 1,
    freepass: false,
    parties: [{ id: 1, passeioBaladaId: 1, passeioBaladaComercial: name }],
    passeioBaladaPacoteId: 2,
    totalValue: 100,
  });

  beforeEach(() => {
    // The fakes are shared by the tests, so calls left over from one would spoil the counts in the
    // next.
    vi.clearAllMocks();
    standing = {};
    TestBed.configureTestingModule({
      providers: [
        { provide: PartyPackService, useValue: { orderPartyPack, getPurchasedPacks: async () => standing } },
        { provide: PageStack, useValue: stack },
      ],
    });
    const user = { id: 7, tipo: 0, nome: 'Lara' };
    vi.spyOn(TestBed.inject(SessionStore), 'getSessionUser').mockReturnValue(user);
    orders = TestBed.inject(PartyOrder);
  });

  it('is told, once, before another choice is paid on top of it', async () => {
    // Plays an answer lost on its way: the order is now pending at the server, yet the caller gets
    // a failure. Later calls fall back to the fake that succeeds.
    orderPartyPack.mockImplementationOnce(async () => {
      standing = { pacotesPendentes: [{ id: 1, status: 858, passeiosBaladas: [{ passeioBaladaComercial: 'Baile' }] }] };
      throw new HttpFailure(0);
    });
    await expect(orders.place(party('Baile'))).rejects.toBeInstanceOf(HttpFailure);
    // Stopped before the service is called, so the count below is still 1, from the "Baile" order.
    await expect(orders.place(party('Luau'))).rejects.toThrow('ERRORS.partiesAlreadyOrdered');
    expect(orderPartyPack).toHaveBeenCalledTimes(1);
    // The same choice again goes through, as the person has been told by now; the count rises to
    // 2.
    await orders.place(party('Luau'));
    expect(orderPartyPack).toHaveBeenCalledTimes(2);
  });

  it('does not go out at the prices of another day', async () => {
    // The offer's day is not the day of the test, so the order is rejected unsent and the person
    // is taken back to the purchase page.
    await expect(orders.place(party('Baile', '2024-03-05'))).rejects.toThrow('ERRORS.purchaseChanged');
    expect(orderPartyPack).not.toHaveBeenCalled();
    expect(stack.backTo).toHaveBeenCalledWith('PartyPackPurchasePage');
  });
});
