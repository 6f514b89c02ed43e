/*
 * Works out how much of the paid party orders can be returned and records one request per place.
 * The amounts come from the slips that were really paid, split over the items by paidLines. The
 * same refundAnswer serves the page and checks the request, so what the person confirms must match
 * what is due at that moment.
 */
import type { Call } from '../../http/service.ts';
import { BOOLEAN, type Fields, NUMBER, TEXT, WHOLE } from '../../http/shapes.ts';
import { type Day, day, daysUntil } from '../../world/days.ts';
import { type Centavos, toReais } from '../../world/money.ts';
import { OrderStatus, ordersOf, slipsOf } from '../../world/orders.ts';
import { tripOf } from '../../world/places.ts';
import type { Order, Place, State } from '../../world/state.ts';
import type { Table } from '../../world/table.ts';
import { refuse } from '../party-purchase/order.ts';
import { itemOf } from './orders.ts';

declare module '../../world/state.ts' {
  interface State {
    /** By the place's id. Customer service takes it from here, so the orders stay as they are. */
    partyRefunds: Table<{ askedOn: Day; total: Centavos }>;
  }
}

/**
 * The bank data is optional in the shape because it depends on how the orders were paid;
 * takeRefund demands it when needed.
 */
export const REFUND: Fields = {
  checkinId: WHOLE,
  pedidoId: WHOLE,
  baladas: [{ passeioBalada: TEXT, valor: NUMBER }],
  solicitarDadosCartao: BOOLEAN,
  'dadosCartao?': {
    agencia: WHOLE,
    conta: WHOLE,
    favorecido: { nome: TEXT, cpf: WHOLE },
    nomeBanco: TEXT,
    tipoConta: /^[CP]$/,
  },
};

const sum = (lines: readonly { amount: Centavos }[]): Centavos => lines.reduce((all, { amount }) => all + amount, 0);

/** What has really come in for an order, shared among its items by their prices. */
function paidLines(state: State, order: Order): { name: string; amount: Centavos }[] {
  const paid = sum(slipsOf(state, order).filter(({ paidOn }) => paidOn));
  if (!paid) return [];
  // Courtesies have no price and get no share. This also keeps the division below from being by
  // zero.
  const items = order.party?.items.filter(({ amount }) => amount) ?? [];
  if (!items.length) return [{ name: 'Pacote de festas', amount: paid }];
  // Rounding the running total, and not each share, makes the parts add up. With 100 paid for
  // three equal items, the totals 33, 67 and 100 give 33, 34 and 33.
  const upTo = (count: number): Centavos => Math.round((paid * sum(items.slice(0, count))) / sum(items));
  return items.map(({ id }, index) => ({ name: itemOf(id).name, amount: upTo(index + 1) - upTo(index) }));
}

function refundable(state: State, place: Place): Order[] {
  return ordersOf(state, place, 'party').filter(
    (order) => order.statusId === OrderStatus.APPROVED && paidLines(state, order).length,
  );
}

export function refundAnswer(state: State, place: Place) {
  const orders = refundable(state, place);
  if (!orders[0]) return undefined;
  // One request covers all the place's orders, so an existing entry blocks another.
  const asked = place.id in state.partyRefunds;
  return {
    reembolsoSolicitado: asked,
    reembolsoHabilitado: !asked && daysUntil(tripOf(state, place).embarque) > 0,
    pedidoId: orders[0].id,
    solicitarDadosCartao: orders.some(({ means }) => means !== 'card'),
    baladas: orders
      .flatMap((order) => paidLines(state, order))
      .map(({ name, amount }) => ({ passeioBalada: name, valor: toReais(amount) })),
  };
}

export function takeRefund({ state, body }: Call, place: Place) {
  const due = refundAnswer(state, place);
  if (due?.reembolsoSolicitado) refuse('O reembolso já foi solicitado.');
  if (!due?.reembolsoHabilitado) refuse('Não há reembolso disponível.');
  // The comparison is of text, so the lines must come back in the same order, with passeioBalada
  // before valor and the same amounts.
  if (body['pedidoId'] !== due.pedidoId || JSON.stringify(body['baladas']) !== JSON.stringify(due.baladas)) {
    refuse('Seus pedidos mudaram. Abra o reembolso de novo.');
  }
  if (due.solicitarDadosCartao && !body['dadosCartao']) refuse('Informe a conta para o depósito.');
  // The total is summed again from the lines in centavos, not from the amounts in reais that the
  // body carries.
  const total = sum(refundable(state, place).flatMap((order) => paidLines(state, order)));
  state.partyRefunds[place.id] = { askedOn: day(), total };
  return { sucesso: true };
}
