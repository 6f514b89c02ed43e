import { moneyText } from '../../world/money.ts';
import { OrderStatus, ordersOf, slipClass, slipsOf, tripOrderOf } from '../../world/orders.ts';
import { paxIdOf, tripOf } from '../../world/places.ts';
import type { Order, Place, Slip, State } from '../../world/state.ts';

declare module '../../world/state.ts' {
  interface Order {
    /** What the family is told after its slips were renegotiated. */
    renegotiation?: string;
    /** Heads the slips of a party order. */
    slipsTitle?: string;
  }
}

export const SLIP_TYPE = 18;
const PAYMENT_TYPES = { slip: SLIP_TYPE, card: 1082, pix: 1505, voucher: 8 };
/** In place of a trip's id: such a slip may be opened even as an overdue first one. */
const NO_TRIP = -1;

/** One group for each order that has a slip: the trip's first. */
export function slipGroups(state: State, place: Place) {
  const parties = ordersOf(state, place, 'party').filter(({ statusId }) => statusId !== OrderStatus.CANCELLED);
  return [tripOrderOf(state, place), ...parties]
    .filter((order) => order !== undefined)
    .filter((order) => slipsOf(state, order).some(({ means }) => means === 'slip'))
    .map((order) => ({
      destino: order.kind === 'trip' ? tripOf(state, place).destino : (order.slipsTitle ?? 'Festas e opcionais'),
      isBoletoNegociado: Boolean(order.renegotiation),
      mensagemBoletoNegociado: order.renegotiation,
      boletos: slipsOf(state, order).map((slip) => listed(state, place, order, slip)),
    }));
}

/** A trip's instalments are issued once its down payment has come in. */
export function isIssued(order: Order, slip: Slip): boolean {
  return slip.number === 1 || order.kind === 'party' || order.statusId !== OrderStatus.PENDING;
}

function listed(state: State, place: Place, order: Order, slip: Slip) {
  const first = slip.number === 1;
  const party = order.kind === 'party';
  const issued = isIssued(order, slip);
  const standing = issued ? slipClass(slip) : 'ativo';
  return {
    id: slip.id,
    [first ? 'paxId' : 'Paxid']: paxIdOf(state, place),
    viagemId: party ? NO_TRIP : place.viagemId,
    class: standing,
    vencido: standing === 'vencido',
    fake: !issued,
    balada: party,
    entrada: first && !party && !slip.paidOn,
    qtdeParcelas: order.instalments,
    parcela: `${slip.number}/${order.instalments}`,
    numeroParcela: party ? slip.number : undefined,
    pagamentoTipo: PAYMENT_TYPES[slip.means],
    SaleDeadline: slip.due,
    vencimentoDataOriginal: slip.original?.due,
    reemisaoWM: slip.original && Boolean(order.renegotiation),
    valor: moneyText(slip.amount),
  };
}
