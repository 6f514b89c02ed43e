/*
 * Runs the checkout rules over one made-up proposal whose lists and prices can be told apart, so
 * that a method reading the wrong field shows in the numbers. The tables go from the plans of a
 * method through coupons and shared cards to the step that ends the order. Single cases spread a
 * change over a copy of the proposal. Prices go in as centavos, and only the two-card offer comes
 * out in reais.
 */
import { advertisedInstallments, isOffered, orderStep, plansOf, priceOf, twoCardOffer } from './checkout-rules';
import { isCreditPaymentMethod } from './payment-methods';
import { CheckoutInstallment, ProposalCheckout } from './payment-records';

/**
 * Ids 0 to 18, among them some that lead to no order by themselves, such as 0 and 3.
 */
const ALL = Array.from({ length: 19 }, (_, id) => id);

/** Plans from two installments up; `demais` tells the lists apart. */
const list = (length: number, demais: number): CheckoutInstallment[] =>
  Array.from({ length }, (_, index) => ({ parcelas: index + 2, entrada: 40, demais }));

/**
 * `demais` is a hundred times the lowest id of the methods that read the list (900 for 9 and 10),
 * and the `entradaFracionada` blocks hold that id itself.
 */
const checkout: ProposalCheckout = {
  aVista: { valorTotal: 90000 },
  aPrazo: { valorTotal: 100001 },
  valorTotalAVistaSemCupom: 95000,
  valorTotalPacerlSemCupom: 105000,
  minimoParcelas: 2,
  qtdParcelas: 10,
  qtdParcelasBoleto: 8,
  qtdAgencia: 20,
  qtdParcelasValorTotalAVistaBoleto: 3,
  qtdParcelasValorTotalAVistaCartao: 4,
  aliquota: 5,
  aliquotaPlus: 25,
  parcelamentos: list(12, 100),
  parcelamentosBoleto: list(12, 200),
  parcelasAgencia: list(12, 800),
  parcelamentosFracionado: list(6, 900),
  parcelamentoFracionadoPlus: list(5, 1100),
  parcelamentoFracionadoPlusTo: list(4, 1200),
  parcelamentosValorTotalAVistaBoleto: list(2, 1400),
  parcelamentosValorTotalAVistaCartao: list(3, 1500),
  parcelamentoFracionadoUmReal: list(11, 1600),
  entradaFracionada: { entrada: 9 },
  entradaFracionadaPlus: { entrada: 11 },
  entradaFracionadaPlusTo: { entrada: 12 },
  entradaFracionadaUmReal: { entrada: 16 },
};

describe("the rules of a trip's checkout", () => {
  // Columns: ids, advertised count, number of plans, `demais`, down payment, rate, and the total
  // in three installments. Method 1 has a bound of 10 and a minimum of 2, so 10 - 2 + 1 = 9 of its
  // 12 plans are left.
  it.each([
    [[1], 10, 9, 100, undefined, 0, 100001],
    [[2, 7], 7, 7, 200, undefined, 0, 100001],
    [[8], 20, 12, 800, undefined, 0, 100001],
    [[9, 10], 6, 6, 900, 9, 5, 100001],
    [[11], 5, 5, 1100, 11, 25, 100001],
    [[12], 4, 4, 1200, 12, 25, 100001],
    [[14], 3, 2, 1400, undefined, 0, 90000],
    [[15], 4, 3, 1500, undefined, 0, 90000],
    [[16, 17], 11, 11, 1600, 16, 0, 100001],
  ])(
    '%j: up to %i, %i plans, and the summary finds the chosen one',
    (ids, upTo, rows, demais, downPayment, aliquota, total) => {
      for (const paymentMethodId of ids) {
        expect(advertisedInstallments(checkout, paymentMethodId)).toBe(upTo);
        expect(plansOf(checkout, paymentMethodId)).toEqual({ plans: list(rows, demais), downPayment, aliquota });
        // Three installments are on every list, the shortest holding just 2 and 3. Methods 14 and
        // 15 keep the cash total even so.
        expect(priceOf(checkout, { paymentMethodId, installments: 3 })).toMatchObject({
          installment: { parcelas: 3, demais },
          total,
          totalCupom: total === 90000 ? 95000 : 105000,
        });
      }
    },
  );

  // Method 9 has no bound, so its 6 plans count up to 7, and a minimum of 3 leaves 7 - 3 + 1 = 5.
  // A minimum of 13 over a bound of 10 gives -2, held at 0.
  it.each([
    [9, { minimoParcelas: 3 }, 5],
    [1, { minimoParcelas: 13 }, 0],
    [1, { parcelamentos: undefined }, 0],
    [13, {}, 0],
    [null, {}, 0],
  ])('method %j with %j has %i plans', (id, change, rows) =>
    expect(plansOf({ ...checkout, ...change }, id).plans).toHaveLength(rows),
  );

  it('drops the methods with slips when there is time for one only', () => {
    const late = { qtdParcelasBoleto: 1 };
    expect(ALL.filter((id) => !isOffered(late, id, true))).toEqual([2, 7, 10, 11, 12, 14, 16, 17]);
    // The same methods stay when nothing is paid in installments, or when there is time for 8
    // slips.
    expect(ALL.every((id) => isOffered(late, id, false) && isOffered(checkout, id, true))).toBe(true);
  });

  // 40 down and two payments of 200 make 440. In cash, or with 99 installments, no plan is found
  // and the server's total stands.
  it.each([
    [3, 40 + 2 * 200],
    [1, 90000],
    [99, 100001],
  ])('a "DE" coupon in %i installments costs %i', (installments, total) =>
    expect(priceOf({ ...checkout, cupom: { tipoCupom: 'DE' } }, { paymentMethodId: 7, installments }).total).toBe(
      total,
    ),
  );

  // Method 15 shares the cash price even in 3 installments. The last three rows each take away one
  // permission, which is enough to leave the order on one card.
  it.each([
    [1, 1, {}, 900],
    [1, 10, {}, 1000.01],
    [15, 3, {}, 900],
    [2, 3, {}, undefined],
    [1, 1, { isPagamentoDoisCartoesAVista: false }, undefined],
    [1, 2, { isPagamentoDoisCartoesAPrazo: false }, undefined],
    [1, 2, { pagamentoDoisCartoes: false }, undefined],
  ])('with method %i in %i and %j two cards share %j', (paymentMethodId, installments, change, total) => {
    const allowed = {
      pagamentoDoisCartoes: true,
      isPagamentoDoisCartoesAVista: true,
      isPagamentoDoisCartoesAPrazo: true,
    };
    expect(twoCardOffer({ ...checkout, ...allowed, ...change }, { paymentMethodId, installments })?.total).toBe(total);
  });

  const free = { aVista: { valorTotal: 0 }, aPrazo: { valorTotal: 0 } };
  // A "DE" coupon posts the order even for method 3, and for 8 it ends on the default page, not on
  // the voucher. "PD" is free only with both totals at nothing, a missing `aPrazo` counting as
  // such; "PI" is not among the free kinds passed in. Without a proposal no total is known to be
  // 0, and a card gets no step.
  it.each<[number[], string | undefined, ProposalCheckout | undefined, string | undefined]>([
    [[1, 2, 9, 15, 16], undefined, checkout, 'card'],
    [[7, 10, 11, 12, 14, 17], undefined, checkout, 'SubscriptionCompletedPage'],
    [[13], undefined, checkout, 'GenericBankSlipPaymentSuccess'],
    [[8], undefined, checkout, 'PaymentServiceVoucherPage'],
    [[0, 3, 4, 5, 6, 18], undefined, checkout, undefined],
    [[1, 3, 8, 15], 'DE', checkout, 'PaymentSentPage'],
    [[16], 'DE', checkout, 'SubscriptionCompletedPage'],
    [[1], 'PD', free, 'PaymentSentPage'],
    [[1], 'PD', { ...free, aPrazo: undefined }, 'PaymentSentPage'],
    [[1], 'PD', { ...free, aPrazo: { valorTotal: 1 } }, 'card'],
    [[1], 'PI', free, 'card'],
    [[1], 'PD', undefined, undefined],
  ])('the methods %j with coupon %j go on (case %#)', (ids, tipoCupom, prices, next) => {
    for (const paymentMethodId of ids) {
      const step = orderStep(prices, { paymentMethodId }, { tipoCupom }, ['PD']);
      // Folds the outcomes into one value: the end page of a posted order, `card` when the post is
      // left to the card page, undefined when there is no step.
      expect(step && (step.post ? step.end : 'card')).toBe(next);
    }
  });

  // Not cards alone: 7, which is posted without the card page, counts too, while 8, paid at the
  // agency, does not.
  it('knows what is paid from within the app', () =>
    expect(ALL.filter(isCreditPaymentMethod)).toEqual([1, 2, 7, 9, 10, 11, 12, 13, 14, 15, 16, 17]));
});
