/*
 * Checks which page an answer of the kit services opens, and what is left in the session on the
 * way. GiftModel runs with the page stack and the modals replaced by mocks, while the session
 * store and the rules for choosing a page are the real ones. Each navigation is compared with the
 * whole list of pushes, so a second push fails a test as well.
 */
import { TestBed } from '@angular/core/testing';
import { ModalInjectable } from '../feedback/modal-injectable';
import { failureText } from '../http/answers';
import { HttpFailure } from '../http/http-interceptor';
import { PageStack } from '../navigation/page-stack';
import { SessionStore } from '../session/session-store';
import { GiftModel } from './gift-model';
import { KitAnswer } from './kit-records';
import { KitPage, inWords } from './kit-rules';

/**
 * `funcao` alone decides here whether `validBag` finds a size table: only "T" counts as one.
 */
const kit = (funcao: string): KitAnswer => ({
  data: { produtos: [{ idModelo: 1, nome: 'CAMISETA', opcoes: [{ opcao: 'TAMANHO', urls: [{ url: 'x', funcao }] }] }] },
});
const ORDERS: KitAnswer = { data: { pedidos: [] } };
const REFUSAL: KitAnswer = { ...kit('T'), errors: true, message: 'Prazo encerrado' };

describe('GiftModel', () => {
  const push = vi.fn();
  const openModalGenericError = vi.fn();
  let model: GiftModel;
  let session: SessionStore;

  beforeEach(() => {
    // Both mocks are made once for the whole suite, so calls left from an earlier test would break
    // the comparisons of `push.mock.calls`.
    push.mockReset();
    openModalGenericError.mockReset();
    TestBed.configureTestingModule({
      providers: [
        { provide: PageStack, useValue: { push } },
        { provide: ModalInjectable, useValue: { openModalGenericError } },
      ],
    });
    model = TestBed.inject(GiftModel);
    session = TestBed.inject(SessionStore);
  });

  // An empty `pedidos` still opens the order list, because the list is only tested for being
  // there, whereas `produtos` must hold at least one product. The answer is kept under `products`
  // only when a page can show it.
  it.each<[string, KitAnswer | null, KitPage, string]>([
    ['a size table', kit('T'), 'GiftImagesSlideItensPage', 'GiftImagesSlideItensPage'],
    ['an empty list of errors', { ...kit('F'), errors: [] }, 'GiftImagesSlideItensPage', 'GiftOrderPage'],
    ['no size table', kit('F'), 'GiftImagesSlideItensPage', 'GiftOrderPage'],
    ['orders', ORDERS, 'GiftMyOrderListPage', 'GiftMyOrderListPage'],
    ['orders where products were asked for', ORDERS, 'GiftImagesSlideItensPage', 'NoGiftPage'],
    ['no product', { data: { produtos: [] } }, 'GiftImagesSlideItensPage', 'NoGiftPage'],
    ['nothing', null, 'GiftMyOrderListPage', 'NoGiftPage'],
  ])('an answer with %s', async (_, answer, wanted, page) => {
    await model.validateStatus(answer, wanted, false, true);
    const none = page === 'NoGiftPage';
    expect(push.mock.calls).toEqual([[page, none ? { type: false, removePage: true } : { noGift: true }]]);
    expect(session.getCustom('products')).toBe(none ? undefined : answer);
  });

  it('a refusal is told and opens nothing', async () => {
    await model.validateStatus(REFUSAL, 'GiftOrderPage');
    expect(openModalGenericError).toHaveBeenCalledWith('Prazo encerrado');
    expect(push).not.toHaveBeenCalled();
  });

  // In the first case `message` replaces the code inside `errors`. In the second there is no
  // `message`, so `inWords` hands the failure back unchanged and its own text is used.
  it.each([
    [{ errors: { message: 'E_KIT_17' }, message: 'Prazo encerrado' }, 'Prazo encerrado'],
    [{ errors: { message: 'Prazo encerrado' } }, 'Prazo encerrado'],
  ])('%j is told in the words for people', (answer, words) =>
    expect(failureText(inWords(new HttpFailure(200, answer)))).toBe(words),
  );

  // REFUSAL does hold a product, so this row shows that a refusal counts before the products are
  // looked at.
  it.each([null, {}, REFUSAL, ORDERS, { data: { produtos: [] } }])(
    'a trip is paid without a kit: %j',
    async (answer) => {
      await model.validatePurchaseStatus(answer, { verificarSessaoLiberada: true });
      expect(push.mock.calls).toEqual([['PaymentMethodPage', { verificarSessaoLiberada: true }]]);
      expect(session.getCustom('reservaBrinde')).toBeFalsy();
    },
  );

  // `removePage` is not passed on here, so the page gets `noGift: undefined`, which `toEqual`
  // treats as equal to `{}`.
  it('a trip with a kit passes through its form', async () => {
    await model.validatePurchaseStatus(kit('T'));
    expect(push.mock.calls).toEqual([['GiftOrderPage', {}]]);
    expect(session.getCustom('reservaBrinde')).toBe(true);
  });
});
