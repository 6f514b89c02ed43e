/*
 * Checks the rules that decide what an order shows and where it ends: the price summary, the
 * obstacles that hold back card data, and the end screen of a PIX order. The first two are tables
 * in which a row gives a name, the input and the expected result. The summary rows change single
 * fields of one shared checkout, so a row shows just what matters to it.
 */
import { CardModel, PaymentOptions, ProposalCheckout } from '../../../core/payment/payment-records';
import { cardObstacle } from './card-check';
import { orderEnd } from './order-end';
import { summaryOf } from './order-summary';

describe('the summary', () => {
  const plan = { parcelas: 3, entrada: 300, demais: 400 };
  // The amounts differ from one another so that a figure taken from the wrong field shows up. Cash
  // and instalment totals are 1000 and 1100, and the totals before a coupon are 2000 and 2200.
  const checkout: ProposalCheckout = {
    aVista: { valorTotal: 1000, valorNeto: 800, margemAgente: 100 },
    aPrazo: { valorTotal: 1100, valorNeto: 890, margemAgente: 110 },
    taxaEmbarque: 100,
    desconto: 50,
    valorTotalAVistaSemCupom: 2000,
    valorTotalPacerlSemCupom: 2200,
    parcelamentosBoleto: [plan],
  };
  const slips = (installments: number): PaymentOptions => ({ paymentMethodId: 7, installments });

  // One instalment reads aVista, more read aPrazo. The expected trip lies 50 below its base: 1000
  // gives 950 and 1100 gives 1050. With a coupon the base is the price before it, so 2000 gives
  // 1950 while the total stays 1000. A count missing from the list loses just the plan, but a
  // missing list leaves no summary.
  it.each<[string, ProposalCheckout, PaymentOptions, object | undefined]>([
    ['in cash', {}, slips(1), { trip: 950, total: 1000 }],
    ['with a plan', {}, slips(3), { trip: 1050, total: 1100, plan }],
    ['with a count that the list lacks', {}, slips(4), { trip: 1050, total: 1100 }],
    ['with a coupon, also one without an id', { cupom: {} }, slips(1), { trip: 1950, total: 1000 }],
    ['with nothing left to pay', { aPrazo: { valorTotal: 0 }, cupom: {} }, slips(3), { trip: 2150, total: 0 }],
    ['with the guarantee', { pgc: { valorTotal: 30 } }, slips(1), { trip: 950, total: 1000 }],
    ['with the total alone', { aVista: { valorTotal: 1000 } }, slips(1), { trip: 950, total: 1000 }],
    [
      'with a down payment that a coupon lowers',
      { cupom: { tipoCupom: 'DE' } },
      slips(3),
      { trip: 2150, total: 1100, plan },
    ],
    ["without the method's list", { parcelamentosBoleto: undefined }, slips(3), undefined],
    ['without a price', { aVista: undefined }, slips(1), undefined],
  ])('%s', (_, changes, options, expected) => {
    // The spread is shallow: a row that sets aVista replaces the whole object, and an explicit
    // undefined removes the field's value.
    const summary = summaryOf({ ...checkout, ...changes }, options);
    // The label is blanked because toEqual ignores undefined properties, so its wording is not
    // tested here. The leading check lets an undefined summary through as it is.
    expect(summary && { ...summary, planLabel: undefined }).toEqual(expected);
  });
});

describe('what keeps cards from being sent', () => {
  const card: CardModel = { expiry: '12 / 27', cvv: '123' };
  const BAD_EXPIRY = { message: 'TEXT.creditCard.validators.txt4' };
  const BAD_CODE = { message: 'TEXT.creditCard.validators.txt2' };

  // An empty object means an obstacle without a message, while undefined means that the cards may
  // go; toEqual tells them apart. The minimum is 100, so a first share of 99.99 is held back and
  // 100 passes. The row with an empty code and a second card without expiry expects no message,
  // which pins the expiry check ahead of the code check.
  it.each<[string, [CardModel, CardModel?], object | undefined]>([
    ['nothing, for an expiry long past', [{ ...card, expiry: '01/20' }], undefined],
    ['no expiry', [{ cvv: '1' }], {}],
    ['a 13th month', [{ expiry: '13 / 27' }], BAD_EXPIRY],
    ['a short code', [{ ...card, cvv: '12' }], BAD_CODE],
    ['a second card without expiry, before all else', [{ ...card, cvv: '' }, {}], {}],
    ['a second card without code', [{ ...card, valorParcial: 100 }, { expiry: '12/27' }], BAD_CODE],
    ['a first share below the minimum', [{ ...card, valorParcial: 99.99 }, card], {}],
    ['nothing, for a first share at the minimum', [{ ...card, valorParcial: 100 }, card], undefined],
  ])('%s', (_, cards, obstacle) => expect(cardObstacle(cards, 100)).toEqual(obstacle));
});

it('ends a PIX order without a code as one that was sent', () => {
  // The order has an id but no pixCopiaECola, so the sent page replaces the PIX screen. The
  // parameters must be those of the replacement, not of the page that was asked for.
  const placed = { answer: { pedidoRealizado: { id: 1 } }, payment: {}, descontoTotal: true };
  expect(orderEnd('GenericBankSlipPaymentSuccess', placed)).toEqual({
    page: 'PaymentSentPage',
    params: { cupom: true, descontoTotal: true },
  });
});
