/*
 * Checks what loadPurchase reports about an earlier free pass when the list of orders is quick,
 * slow or failing. Each row sets the list's answer and what is known beforehand, runs the real
 * loader inside a bare component and moves a fake clock forward by 14 seconds. The offer takes 8
 * of them in every row, so the rows differ in whether the loader waits for the list, goes on
 * without it or gives up.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DeviceStore } from '../../core/device/device-store';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { PageStack } from '../../core/navigation/page-stack';
import { PurchasedPacks } from '../../core/party-pack/party-pack-records';
import { PartyPackRoute } from '../../core/party-pack/party-pack-route';
import { SessionStore } from '../../core/session/session-store';
import { OfferLoader } from './offer-loader';
import { PurchasedParties } from './orders/purchased-parties';

@Component({ template: '' })
class Page {
  /**
   * The component exists for this field: OfferLoader needs an injection context, and creating the
   * component provides one.
   */
  readonly loader = new OfferLoader();
}

const PENDING: PurchasedPacks = { pacotesPendentes: [{ id: 1, status: 858, freepass: true }] };
const IN_DOUBT = [['5', { freepass: true, parties: [] }]];
const ORDERED = [['5/freepass', true]];

/** Whether there is one, a pending one, a paid one; undefined is not known. */
type Known = readonly (boolean | undefined)[];

describe('a free pass that was ordered before', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  // The delay runs on the fake clock, so nothing arrives until the test advances it. The third
  // argument of setTimeout is passed on to resolve.
  const after = <T>(seconds: number, answer: T): Promise<T> =>
    new Promise((resolve) => setTimeout(resolve, seconds * 1000, answer));
  // A function, so that the rejected promise comes into being when the loader asks and not while
  // the table is built, where nobody would handle it.
  const fails = (): Promise<never> => Promise.reject(new Error('No line'));

  // The third column holds what is there before loading: packs already in PurchasedParties,
  // entries on the device, or an owned party. An undefined fourth column means that the callback
  // must not run at all.
  it.each<
    [string, () => Promise<PurchasedPacks>, Partial<Record<'known' | 'held' | 'owned', unknown>>, Known | undefined]
  >([
    ['is known where the list takes as long as the offer', () => after(8, PENDING), {}, [true, true, false]],
    ['is known from the orders that were shown, without the list', fails, { known: PENDING }, [true, true, false]],
    ['is no obstacle where nobody knows of it', () => after(60, PENDING), {}, [false, false, false]],
    ['may be paid where parties are owned', fails, { owned: true }, [false, false, undefined]],
    ['has to be known where this phone has one in doubt', fails, { held: IN_DOUBT }, undefined],
    ['is waited for where this phone has ordered one', () => after(13.5, {}), { held: ORDERED }, [false, false, false]],
    ['may stand where this phone has ordered one', fails, { held: ORDERED }, [undefined, false, undefined]],
  ])('%s', async (_, getPurchasedPacks, { known, held, owned }, flags) => {
    const offer = { checkinId: 5, pacoteDisponivel: { id: 1, passeiosBaladas: [{ comprada: owned }] } };
    const getPartiesPacks = (): Promise<unknown> => after(8, { viagensPacotes: [offer] });
    TestBed.configureTestingModule({
      providers: [
        { provide: DeviceStore, useValue: { get: () => after(0.1, held), set: async () => undefined } },
        { provide: ModalInjectable, useValue: { openModalErro: () => undefined } },
        { provide: PageStack, useValue: {} },
        { provide: PartyPackRoute, useValue: { getPartiesPacks, getPurchasedPacks } },
      ],
    });
    // The same 5 stands in the offer and in the keys of the held entries, which ties them to this
    // trip.
    vi.spyOn(TestBed.inject(SessionStore), 'getMenuParams').mockReturnValue({ checkinId: 5 });
    TestBed.inject(PurchasedParties).packs.set(known as PurchasedPacks);
    const ordered = vi.fn<(flags: Known) => void>();
    const { loader } = TestBed.createComponent(Page).componentInstance;
    void loader.loadPurchase((_sale, { compraFreePass, freePassCompraPendente, isfreePasssCompraAprovada }) =>
      ordered([compraFreePass, freePassCompraPendente, isfreePasssCompraAprovada]),
    );
    // A list that takes 13.5 seconds is in by now, while one that takes 60 is not. The third row
    // therefore passes only if the loader goes on without its list.
    await vi.advanceTimersByTimeAsync(14_000);
    // Each call is recorded as an array of its arguments, so this asks for exactly one call with
    // these flags, or for none. An undefined flag does not match false here, which keeps unknown
    // apart from no.
    expect(ordered.mock.calls).toEqual(flags ? [[flags]] : []);
  });
});
