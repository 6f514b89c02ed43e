/*
 * Takes orders for trips and cancels vouchers. takeOrder checks the user, the proposal, an earlier
 * order, the method, the coupon, the rate, the plan and the cards, in that order, and changes the
 * state only after the last check. It reckons the prices itself and compares what the client sent
 * with them. A refusal is thrown, so no step after it runs.
 */
import { type Call, Refusal } from '../../http/service.ts';
import { BOOLEAN, DIGITS, type Fields, NUMBER, WHOLE } from '../../http/shapes.ts';
import { daysUntil } from '../../world/days.ts';
import { type Centavos } from '../../world/money.ts';
import { OrderStatus, type Purchase, approve, cancelOrder, placeOrder, tripOrderOf } from '../../world/orders.ts';
import { joinTrip, placeOf } from '../../world/places.ts';
import { CARD_MINIMUM, type Prices, pricesOf, validUntil } from '../../world/prices.ts';
import { RESPONSIBLE } from '../../world/state.ts';
import { DECLINED_CARD } from './accounts.ts';
import { COUPONS, couponPrices } from './coupons.ts';
import { METHODS, type Method } from './methods.ts';

interface Card {
  numero: string;
  nome?: string;
  /**
   * Left out when one card pays everything; checkCards then takes the whole total.
   */
  valorParcial?: Centavos;
}

interface SealedOrder {
  qtdParcelas: number;
  pgc?: boolean;
  tipoPagamento: number;
  aliquota?: number;
  propostaId: number;
  cartao?: Card;
  cartaoDois?: Card;
  cupom?: { id: number };
}

const CARD: Fields = { numero: DIGITS, validade: /^\d\d\/\d\d$/, cvv: /^\d{3,4}$/, 'valorParcial?': WHOLE };

/**
 * The route checks a sealed order against this before takeOrder reads it as a SealedOrder, so a
 * field changed in one has to be changed in the other.
 */
export const SEALED_ORDER: Fields = {
  qtdParcelas: WHOLE,
  'pgc?': BOOLEAN,
  respPagamento: /^1$/,
  tipoPagamento: WHOLE,
  'aliquota?': NUMBER,
  propostaId: WHOLE,
  tipoPedido: /^[2-5]$/,
  'cartao?': CARD,
  'cartaoDois?': CARD,
  'cupom?': { id: WHOLE },
};

/** The order service says no with status 200. */
function refuse(codigo: string, message: string): never {
  // The return type never tells the compiler that nothing follows, so after a refusal the trip,
  // method and plan count as found, and the call can stand behind a ??.
  throw new Refusal(200, { error: { codigo, message } });
}

export function takeOrder(call: Call) {
  const { state } = call;
  const sealed = call.order as unknown as SealedOrder;
  const { propostaId, tipoPagamento: methodId, qtdParcelas: instalments, pgc: withGuarantee = false } = sealed;
  const user = call.find(state.users);
  if (user.tipo === RESPONSIBLE) refuse('PED001', 'O pedido deve ser feito em nome do passageiro.');
  const trip = state.trips[propostaId];
  // A proposal with 0 days left still holds; from -1 on it is refused.
  if (!trip || daysUntil(validUntil(trip)) < 0) {
    refuse('SPC001', 'Esta proposta venceu. Fale com o seu consultor para receber uma nova.');
  }
  // Having a place is no obstacle, as joinTrip below deals with it. Only an order found for that
  // place stops a second one.
  const held = placeOf(state, user.id, trip.id);
  if (held && tripOrderOf(state, held)) refuse('PED002', 'Já existe um pedido para esta viagem.');

  const method = METHODS.find(({ id }) => id === methodId) ?? refuse('PED003', 'Forma de pagamento indisponível.');
  const coupon = COUPONS.find(({ id }) => id === sealed.cupom?.id);
  // An unknown coupon and one that doesn't hold for this method both end in PED004. The order
  // never falls back to the full price, which the buyer hasn't agreed to.
  const prices = sealed.cupom
    ? ((coupon && couponPrices(trip, coupon, { withGuarantee, methodId, instalments })) ??
      refuse('PED004', 'O cupom não vale para este pedido.'))
    : pricesOf(trip, withGuarantee);
  // The match is exact, and a missing rate counts as 0.
  if ((sealed.aliquota ?? 0) !== (method.rate ? prices[method.rate] : 0)) {
    refuse('PED005', 'A alíquota não corresponde à forma de pagamento.');
  }

  const purchase = purchaseOf(prices, method, instalments);
  // A total of 0, as with a coupon of 100 percent, asks for no card.
  if (purchase.total && method.means === 'card') checkCards(sealed, method, purchase.total);
  const order = placeOrder(state, joinTrip(state, user.id, trip.id), purchase);
  // With no down payment to wait for, the place is certain at once.
  if (coupon?.tipoCupom === 'DE') approve(state, order);
  return { pedidoRealizado: { id: order.id, pixCopiaECola: order.pixCode } };
}

/**
 * Only an order that still has the status AGENCY can be cancelled. The refusal is returned as a
 * plain answer here and not thrown.
 */
export function cancelVoucher(call: Call) {
  const order = call.find(call.state.orders);
  if (order.statusId !== OrderStatus.AGENCY)
    return { errors: { message: 'Este voucher não pode mais ser cancelado.' } };
  cancelOrder(call.state, order);
  return { status: 1 };
}

function purchaseOf(prices: Prices, method: Method, instalments: number): Purchase {
  const { id: methodId, means, laterMeans, plans, type } = method;
  const common = { kind: 'trip', methodId, means, laterMeans, guarantee: prices.pgc?.valorTotal } as const;
  // Nothing is left to pay: settled at once, as by a card.
  if (!prices.aVista.valorTotal) return { ...common, means: 'card', total: 0, guarantee: 0 };
  // One payment costs the cash price, unless the method exists only in instalments.
  if (instalments === 1 && type !== 'installments') return { ...common, total: prices.aVista.valorTotal };

  const plan = plans && prices[plans].find(({ parcelas }) => parcelas === instalments);
  if (!plan) refuse('PED006', 'Quantidade de parcelas indisponível.');
  // With a down payment, a plan of 4 is recorded as 4 instalments and the down payment apart.
  // Without one it is recorded as 3. A plan whose down payment was waived by a coupon takes the
  // second way too.
  return plan.entrada
    ? { ...common, total: plan.total, instalments, downPayment: plan.entrada }
    : { ...common, total: plan.total, instalments: instalments - 1 };
}

function checkCards({ cartao, cartaoDois }: SealedOrder, { twoCards }: Method, total: Centavos): void {
  if (!cartao) refuse('CAR001', 'Informe os dados do cartão.');
  const cards = cartaoDois ? [cartao, cartaoDois] : [cartao];
  if (cards.some(({ numero, nome }) => numero.length < 13 || !nome?.trim())) {
    refuse('CAR002', 'Confira o número e o nome do cartão.');
  }
  // A card without a share stands for the whole total. For 100000, shares of 60000 and 40000 pass;
  // if the second is left out the sum is 160000 and the order is refused.
  const shares = cards.map(({ valorParcial = total }) => valorParcial);
  // The minimum for each card counts only when two cards are given, and only some methods allow
  // two.
  const fair = twoCards && shares.every((share) => share >= CARD_MINIMUM);
  if (shares.reduce((sum, share) => sum + share) !== total || (cartaoDois && !fair)) {
    refuse('CAR003', 'Os valores dos cartões não correspondem ao total do pedido.');
  }
  if (cards.some(({ numero }) => numero === DECLINED_CARD)) {
    refuse('CAR004', 'O pagamento não foi autorizado pela operadora. Confira os dados ou use outro cartão.');
  }
}
