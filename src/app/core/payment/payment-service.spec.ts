/*
 * Runs the payment service, the route and the purchase state together against a fake `fetch`, so
 * that the tests can look at the requests as they leave. Each test starts with a parent signed in
 * for one child and trip 901, then changes the session or the server's answer and checks the
 * request, the opened order or what the purchase still remembers. The later tests deal with when
 * that memory must be dropped: for another passenger or proposal, after midnight, and at the end
 * of a purchase.
 */
import { TestBed } from '@angular/core/testing';
import { SentRequest, fakeServer } from '../../../testing/fake-server';
import { opened } from '../../../testing/opened-order';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { LoginResponse } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { Utils } from '../text/utils';
import { TripOrderPayload } from './payment-records';
import { PaymentRoute } from './payment-route';
import { PaymentService } from './payment-service';
import { TripPurchase } from './trip-purchase';

describe('paying a trip', () => {
  const coupon = { id: 3, tipoCupom: 'PD' };
  // User 7 is the parent and passenger 8 the child, so orders go to 8 while prices are asked for
  // `paxId` 77. A function, so that no test shares a record with another.
  const mother = (): LoginResponse => ({
    usuario: { id: 7, tipo: 1, nome: 'Ana' },
    token: 't',
    passageiro: { id: 8, paxId: 77, celular: '(11) 9 8888-7777' },
  });
  let answer: (request: SentRequest) => unknown;
  let requests: SentRequest[];
  let session: SessionStore;
  let purchase: TripPurchase;
  let service: PaymentService;

  // The record must be in both places: the route reads the passenger from secure storage, the
  // service reads traveller and proposal from the session. 901 is the trip that the orders then
  // carry.
  async function signIn(record: LoginResponse): Promise<void> {
    const storage = TestBed.inject(SecureStorageProvider);
    await storage.storageEncrypt(record);
    session.setSessionResponsible(await storage.storageDecrypt(), 901);
  }

  // Opens the envelope of the latest request, so it must be called while that request is an order.
  const lastOrder = () => opened((requests.at(-1)!.body as { pedido: string }).pedido) as TripOrderPayload;

  beforeEach(async () => {
    localStorage.clear();
    answer = () => ({});
    // The arrow looks `answer` up at each request, which lets a test swap it midway; passing
    // `answer` itself would fix the first one.
    const server = fakeServer((request) => answer(request));
    requests = server.requests;
    // `fetch` is replaced before a service is injected, so none of them can get hold of the real
    // one.
    vi.stubGlobal('fetch', server.fetch);
    session = TestBed.inject(SessionStore);
    purchase = TestBed.inject(TripPurchase);
    service = TestBed.inject(PaymentService);
    await signIn(mother());
  });

  afterEach(() => vi.unstubAllGlobals());

  it('posts an order with trip, school and coupon, and nothing beside the envelope', async () => {
    session.setCustom('local', { cidade: 1, estado: 2, escola: 3 });
    purchase.setCoupon(coupon);
    await service.postOrder({ tipoPagamento: 7, respPagamento: 2 }, await service.orderUserId());
    expect(requests).toMatchObject([{ method: 'POST', path: '/services/tormi/usuarios/8/pedido' }]);
    expect(Object.keys(requests[0]!.body as object)).toEqual(['pedido']);
    // The payload named 2 as `respPagamento`, but `postOrder` writes its own fields over the
    // payload's, hence 1. The type is 5 because there is a coupon, no waiting list and no new
    // voucher.
    expect(lastOrder()).toEqual({
      tipoPagamento: 7,
      respPagamento: 1,
      propostaId: 901,
      cidade: 1,
      estado: 2,
      escola: 3,
      cupom: coupon,
      tipoPedido: 5,
    });
  });

  // The waiting list outranks a new voucher, so both of its rows give type 3. A new voucher takes
  // the coupon of the order already made, which exists only after `ordered()`. A copy of the
  // coupon put straight into the session does not count as this purchase's own.
  it.each<[string, () => void, boolean, number, boolean]>([
    ['on the waiting list', () => session.setCustom('listaEspera', true), false, 3, true],
    ['for a new voucher on the waiting list', () => session.setCustom('listaEspera', true), true, 3, false],
    ['for a new voucher', () => undefined, true, 4, false],
    ["for a new voucher in an order's place", () => purchase.ordered(), true, 4, true],
    ["after another purchase's coupon", () => session.setCustom('cupom', { ...coupon }), false, 2, false],
    ['after the coupon was dropped', () => session.setCustom('cupom', null), false, 2, false],
    ['for an upgrade', () => session.setCustom('upgradeProposal', { id: 902 }), false, 2, false],
    ['after the purchase ended', () => service.clearCache(), false, 2, false],
  ])('types an order %s, and knows whether the coupon is its own', async (_, then, newVoucher, type, withCoupon) => {
    purchase.setCoupon(coupon);
    then();
    await service.postOrder({}, 8, newVoucher);
    const { tipoPedido, cupom } = lastOrder();
    expect([tipoPedido, !!cupom]).toEqual([type, withCoupon]);
  });

  it('fails for what was refused, and takes an empty answer for a yes', async () => {
    // The refusal comes as an ordinary answer with an error in its body, so the status alone would
    // not reveal it.
    answer = () => ({ error: { message: 'Recusado' } });
    await expect(service.postOrder({}, 8)).rejects.toMatchObject({ body: { error: { message: 'Recusado' } } });
    answer = () => ({ errors: { message: 'Já pago' } });
    await expect(TestBed.inject(PaymentRoute).cancelVoucher(5)).rejects.toMatchObject({ status: 200 });
    answer = () => new Response('');
    await expect(service.postOrder({}, 8)).resolves.toEqual({});
  });

  it('orders for a teacher under his own id', async () => {
    // The teacher's `paxId` equals the child's id used elsewhere, so an order under 8 would show
    // the wrong field being read.
    await signIn({ usuario: { id: 30, tipo: 3, paxId: 8, nome: 'Rui' }, token: 't' });
    expect(await service.orderUserId()).toBe(30);
  });

  it.each([
    [{ id: 901 }, 901],
    [null, 555],
  ])('with the proposal %j looks a voucher up and replaces it for trip %i', async (proposal, trip) => {
    session.setProposal(proposal);
    // Without a proposal the trip comes from the class, whose list names 555. That request goes
    // out before the lookup, so the last one is the lookup in both rows.
    answer = ({ path }) => (path.endsWith('/pedidos') ? [] : { passageiros: [{ propostaId: 555 }] });
    await service.getPaymentOrder(8);
    expect(requests.at(-1)!.query).toEqual({ usuarioId: '8', viagemId: String(trip) });
    await service.postOrder({}, 8, true);
    expect(lastOrder().propostaId).toBe(trip);
  });

  it('asks prices and methods for today and the stored passenger', async () => {
    // Query values arrive as text, hence 'false' and '77'.
    const always = { dataCompra: Utils.getCurrentDate(), paxId: '77', versaoApp: expect.any(String), pgc: 'false' };
    await service.getProposalCheckoutCupom({ pgc: false, cupom: 'A&B', metodoPagamento: 7, parcela: 3 });
    answer = () => [];
    await service.getMtehodPayment(true);
    session.setCustom('listaEspera', true);
    await service.getMtehodPayment(false);
    expect(requests.map(({ query }) => query)).toEqual([
      { ...always, cupom: 'A&B', idUsuarioApp: '8', metodoPagamento: '7', parcela: '3' },
      { ...always, propostaId: '901', tipoPagamento: 'true', app: 'false' },
      { ...always, propostaId: '901', tipoPagamento: 'false', app: 'false', listaEspera: 'true' },
    ]);
  });

  it("refuses the passenger's phone for the responsible, but not two that are missing", async () => {
    // Both numbers are compared as bare digits, so the mask on the stored phone does not hide the
    // match.
    await expect(service.validateRespPayload({ respTel: '11988887777' })).rejects.toThrow('ERRORS.respCellphoneError');
    await service.validateRespPayload({ respTel: '11988880000' });
    // With no passenger both phones are empty and thus equal; the check must let that pass.
    await signIn({ ...mother(), passageiro: undefined });
    await service.validateRespPayload({});
  });

  it.each<[string, () => void]>([
    ['proposal', () => session.setCustom('upgradeProposal', { id: 902 })],
    ['passenger', () => session.setCustom('passenger', { id: 9, paxId: 99 })],
  ])('keeps nothing for another %s, not even a late answer', async (_, change) => {
    const load = vi.fn(async () => []);
    await purchase.cached('agreementTerms', load);
    await purchase.cached('agreementTerms', load);
    expect(load).toHaveBeenCalledOnce();

    // This load starts for the old owner and ends after the change, so its answer must not land in
    // the new owner's cache.
    const late = purchase.cached('pgcProposal', async () => ({ diasPgc: 30 }));
    change();
    purchase.cache();
    await late;
    expect([purchase.cache().agreementTerms, purchase.cache().pgcProposal]).toEqual([undefined, undefined]);
  });

  it('knows the prices of the day, and drops them over midnight', async () => {
    // Only `Date` is faked, so promises and timers run on. Months count from 0: this is 1 March,
    // and two minutes later it is 2 March.
    vi.useFakeTimers({ now: new Date(2026, 2, 1, 23, 59), toFake: ['Date'] });
    purchase.begin({ paymentMethodId: 1 });
    purchase.setCoupon(coupon);
    purchase.updateCache({ signature: 'data:', agreementTerms: [] });
    const terms = purchase.terms();
    vi.setSystemTime(new Date(2026, 2, 2, 0, 1));
    expect(purchase.terms()).not.toBe(terms);
    expect(purchase.coupon()).toBeUndefined();
    // The signature does not depend on the day's prices, so it outlives midnight, while the
    // contract terms do not.
    expect(purchase.cache()).toMatchObject({ signature: 'data:' });
    expect(purchase.cache().agreementTerms).toBeUndefined();
    vi.useRealTimers();
  });

  it.each<[string, () => void]>([
    ['another child', () => session.setCustom('passenger', { id: 9, paxId: 99 })],
    ['another proposal', () => session.setProposal({ id: 902 })],
    ['the next person', () => session.clearSession()],
    ['whoever is back at the home', () => purchase.end()],
  ])('no purchase is under way for %s', (_, change) => {
    purchase.begin({ paymentResp: 2 });
    purchase.updateCache({ financialResp: { nome: 'Rui' } });
    // Shows that the purchase was there before the change; with `paymentResp` 2 the payer is read
    // from the cache.
    expect(service.getPaymentResponsible()).toEqual({ nome: 'Rui' });
    change();
    expect(purchase.options()).toBeUndefined();
    expect(() => service.getPaymentResponsible()).toThrow('ERRORS.session');
  });
});
