/*
 * Takes a party order in fixed steps: check the items, price them, check the payment, then place
 * the order and attach its party details. Prices come from the pack and never from the request,
 * whose amounts serve only for comparison. Each refusal throws, so an order that fails a check
 * leaves nothing behind, because `placeOrder` runs after the last of them. `ORDER` describes the
 * request as it arrives and `SentOrder` is its typed twin.
 */
import { type Call, Refusal } from '../../http/service.ts';
import { BOOLEAN, type Fields, NUMBER, TEXT, WHOLE } from '../../http/shapes.ts';
import { timeOfDay } from '../../world/days.ts';
import { type Centavos, toCentavos } from '../../world/money.ts';
import { type Purchase, placeOrder } from '../../world/orders.ts';
import {
  FREEPASS_ONLY,
  type Pack,
  type PackItem,
  boughtIds,
  packOf,
  paidPartyOrders,
  priceOf,
} from '../../world/parties.ts';
import type { Means, Place, State } from '../../world/state.ts';
import { DECLINED_CARD } from '../trip-checkout/accounts.ts';
import { couponValue } from './coupons.ts';
import { MOST_INSTALMENTS, PACK_IDS, cashDiscount, giftsOf, orderedId } from './offer.ts';

export const ORDER: Fields = {
  checkinId: WHOLE,
  paxId: WHOLE,
  freepass: BOOLEAN,
  passeiosBaladas: [WHOLE],
  passeiosBaladasCortesias: [WHOLE],
  passeioBaladaPacoteId: WHOLE,
  'cupom?': TEXT,
  'dadosPagamento?': {
    pagamentoTipoId: /^(18|392|1505)$/,
    valorTotal: NUMBER,
    qtdeParcelas: WHOLE,
    'valorParcela?': /^\d+(\.\d\d?)?$/,
    'numero?': /^[\d ]{15,}$/,
    'cvv?': /^\d{3,4}$/,
    'validade?': /^\d\d \/ \d\d$/,
    'nome?': TEXT,
  },
};

/**
 * The route casts the request to this type without a further check, so a field changed here must
 * change in `ORDER` as well.
 */
export interface SentOrder {
  checkinId: number;
  paxId: number;
  freepass: boolean;
  passeiosBaladas: number[];
  passeiosBaladasCortesias: number[];
  passeioBaladaPacoteId: number;
  cupom?: string;
  dadosPagamento?: Payment;
}

interface Payment extends Partial<Record<'numero' | 'cvv' | 'validade' | 'nome', string>> {
  pagamentoTipoId: 18 | 392 | 1505;
  valorTotal: number;
  qtdeParcelas: number;
  valorParcela?: string | number;
}

/**
 * `satisfies` checks the values against `Means` but keeps the literal ones, which lets
 * `checkPayment` index its limits by them.
 */
const MEANS = { 18: 'slip', 392: 'card', 1505: 'pix' } as const satisfies Record<number, Means>;

/** This service says no inside an answer of status 200. */
export function refuse(message: string): never {
  // The return type `never` allows the call after `??` and lets the compiler narrow values behind
  // a check.
  throw new Refusal(200, { error: { message } });
}

/** An order is refused with the words beside the `error`, not inside it. */
function refuseOrder(message: string): never {
  throw new Refusal(200, { error: true, message });
}

/** Prices the order by itself, and takes it only when the app's amounts agree. */
export function takeOrder({ state }: Call, place: Place, sent: SentOrder) {
  const { freepass, cupom, dadosPagamento: payment } = sent;
  const pack = packOf(state, place);
  const items = checkedItems(state, place, pack, sent);
  const sum = (some: PackItem[]): Centavos => some.reduce((all, item) => all + priceOf(item, freepass, pack.tier), 0);

  const plain = sum(items);
  // `??` refuses only an unknown code; a coupon worth 0 would pass. The coupon is worked out on
  // the full sum, before the cash discount.
  const coupon = cupom === undefined ? 0 : (couponValue(cupom, plain) ?? refuseOrder('Cupom inválido ou vencido.'));
  const parties = items.filter(({ group }) => group === 'B');
  // Only a free pass paid in one instalment earns the discount, by whichever means, and only on
  // items of group `B`; extras keep their price.
  const discount = freepass && payment?.qtdeParcelas === 1 ? cashDiscount(sum(parties)) : 0;
  // Coupon and discount can exceed the price together: FESTA100 on 30000 with a discount of 3000
  // would give -3000, which becomes 0.
  const total = Math.max(0, plain - coupon - discount);
  // For a free pass the app names the price before deductions, but the instalment after them. With
  // 50000 in all, 40000 of it parties, FESTA15 and one instalment, `valorTotal` must be 500, while
  // `valorParcela` must be 385 (50000 - 7500 - 4000).
  if (payment) checkPayment(payment, freepass, { named: freepass ? plain : total, total });
  else if (total) refuseOrder('Informe a forma de pagamento.');

  // A total of 0 has nothing to collect, so it gets method 0 and an empty schedule even if payment
  // data was sent.
  const paying: Pick<Purchase, 'means' | 'methodId' | 'instalments' | 'schedule'> =
    payment && total
      ? { means: MEANS[payment.pagamentoTipoId], methodId: payment.pagamentoTipoId, instalments: payment.qtdeParcelas }
      : { means: 'card', methodId: 0, schedule: [] };
  const order = placeOrder(state, place, { kind: 'party', total, ...paying });
  // Item amounts are prices before coupon and discount, so their sum can be higher than the
  // order's total. Gifts are added only when a party of group `B` is bought, and a gift already
  // among the items is not listed twice.
  order.party = {
    freepass,
    items: items.map((item) => ({ id: item.id, amount: sum([item]), courtesy: !sum([item]) })),
    gifts: giftsOf(pack, freepass).flatMap((gift) => (parties.length && !items.includes(gift) ? [gift.id] : [])),
    coupon: cupom,
    time: timeOfDay(),
  };
  return {
    pedido: { id: order.id, pagamentoId: order.id, paxId: sent.paxId, viagemId: place.viagemId },
    pedidoPIX: order.pixCode && { pixCopiaECola: order.pixCode },
  };
}

function checkedItems(state: State, place: Place, pack: Pack, sent: SentOrder): PackItem[] {
  const hasPass = paidPartyOrders(state, place).some(({ party }) => party?.freepass);
  if (sent.freepass && hasPass) refuseOrder('Você já tem o free pass.');
  if (sent.passeioBaladaPacoteId !== place.id + PACK_IDS) refuseOrder('Este pacote não é o da sua viagem.');
  const onSale = [...pack.parties, ...pack.extras];
  // The set drops repeated ids, so an item sent twice is charged once. The ids are those of
  // `orderedId`, not the offer's own.
  const items = [...new Set(sent.passeiosBaladas)].map(
    (id) => onSale.find((item) => orderedId(item) === id) ?? refuseOrder('Um dos itens não está à venda.'),
  );
  if (!items.length) refuseOrder('Escolha ao menos um item.');
  const bought = boughtIds(state, place);
  const again = items.find(({ id }) => bought.includes(id));
  if (again) refuseOrder(`Você já comprou: ${again.name}.`);
  // A free pass must name every party of the pack, gifts included. As items already bought are
  // refused above, whoever holds one of these parties cannot get the pass.
  if (sent.freepass && !(pack.freepassOnSale && pack.parties.every((party) => items.includes(party)))) {
    refuseOrder('O free pass não está disponível para esta compra.');
  }
  // An earlier paid free pass also opens the reserved items, so they can be bought later on their
  // own.
  const reserved = items.find(({ category }) => category === FREEPASS_ONLY);
  if (reserved && !sent.freepass && !hasPass) {
    refuseOrder(`${reserved.name}: apenas para quem tem o free pass.`);
  }
  return items;
}

function checkPayment(
  payment: Payment,
  freepass: boolean,
  { named, total }: Record<'named' | 'total', Centavos>,
): void {
  const { pagamentoTipoId, qtdeParcelas, valorParcela, numero, cvv, validade, nome } = payment;
  const means = MEANS[pagamentoTipoId];
  const { cartao, cartaoIndividual, boleto, pix } = MOST_INSTALMENTS;
  const most = { card: freepass ? cartao : cartaoIndividual, slip: boleto, pix }[means];
  if (qtdeParcelas < 1 || qtdeParcelas > most) refuseOrder('Quantidade de parcelas inválida.');
  // A missing `valorParcela` is not checked. Otherwise it must equal the rounded share: for 10000
  // in 3 parts, `33.33` is right.
  const wrongShare =
    valorParcela !== undefined && toCentavos(Number(valorParcela)) !== Math.round(total / qtdeParcelas);
  if (payment.valorTotal !== named / 100 || wrongShare)
    refuseOrder('Os valores mudaram. Confira o pedido e tente de novo.');
  // Slip and pix end here, since the card fields below do not concern them.
  if (means !== 'card') return;
  if (!numero || !cvv || !validade || !nome) refuseOrder('Informe os dados do cartão.');
  // Spaces are removed first, so grouping the digits does not affect the comparison.
  if (numero.replaceAll(' ', '') === DECLINED_CARD) refuseOrder('O pagamento não foi autorizado pela operadora.');
}
