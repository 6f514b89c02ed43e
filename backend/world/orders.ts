import { type Day, addDays, addMonths, day, daysUntil } from './days.ts';
import { type Centavos, split } from './money.ts';
import { pixCode } from './payment-codes.ts';
import { type Means, type Order, type Place, type Slip, type State, TEACHER } from './state.ts';
import { add, nextId, where } from './table.ts';

export const OrderStatus = { PENDING: 858, APPROVED: 859, CANCELLED: 860, HANDLING: 879, AGENCY: 1358 } as const;

/** The ids of the plain ways of paying. */
const METHODS: Record<Order['kind'], Record<Means, number>> = {
  trip: { card: 1, slip: 7, voucher: 8, pix: 13 },
  party: { card: 1082, slip: 18, voucher: 8, pix: 1505 },
};
const FIRST_STATUS: Record<Means, number> = {
  card: OrderStatus.APPROVED,
  slip: OrderStatus.PENDING,
  pix: OrderStatus.PENDING,
  voucher: OrderStatus.AGENCY,
};
/** Orders are numbered in hundreds, which leaves the numbers between them to their slips. */
const ID_STEP = 100;
/** Above the ids of all seeds. */
const FIRST_NEW_ID = 50_000_000;
const DAYS_TO_PAY = 3;
const DAYS_DUE_SOON = 7;
const DAYS_UNTIL_FROZEN = 30;

export interface Purchase {
  kind: Order['kind'];
  total: Centavos;
  /** Of the first payment. */
  means: Means;
  /** Of the later ones: by card after a card, else by slip, unless it is said here. */
  laterMeans?: 'slip' | 'card';
  methodId?: number;
  /** The number of payments, the first included. */
  instalments?: number;
  /** The first payment, where it is not an equal share. */
  downPayment?: Centavos;
  /** The payments one by one, where a plan has shown them already: in place of the two above. */
  schedule?: readonly { amount: Centavos; due: Day }[];
  guarantee?: Centavos;
  /** For seeds: a multiple of 100, and a day in the past. */
  id?: number;
  placedOn?: Day;
}

/** Takes an order, with its slips, its PIX code or its voucher. What is paid by card is paid at once. */
export function placeOrder(state: State, place: Place, purchase: Purchase): Order {
  const { kind, total, means, placedOn = day(), laterMeans = means === 'card' ? 'card' : 'slip' } = purchase;
  const id = purchase.id ?? Math.max(FIRST_NEW_ID, Math.ceil(nextId(state.orders) / ID_STEP) * ID_STEP);
  const schedule = purchase.schedule ?? scheduleOf(purchase);
  if (schedule.reduce((sum, { amount }) => sum + amount, 0) !== total || !Number.isInteger(total)) {
    throw new Error(`The payments of order ${id} don't add up to ${total} centavos.`);
  }
  const order = add(state.orders, {
    id,
    kind,
    placeId: place.id,
    statusId: FIRST_STATUS[means],
    placedOn,
    means,
    methodId: purchase.methodId ?? METHODS[kind][means],
    total,
    guarantee: purchase.guarantee ?? 0,
    instalments: schedule.length,
  });
  moveSteps(state, order);
  if (means === 'pix') order.pixCode = pixCode(id, schedule[0]!.amount);
  if (means === 'voucher') {
    order.voucherUntil = addDays(placedOn, DAYS_TO_PAY);
    return order;
  }
  schedule.forEach(({ amount, due }, index) => {
    const by = index ? laterMeans : means;
    const slip = add(state.slips, { id: id + index, orderId: id, number: index + 1, means: by, amount, due });
    if (by === 'card') slip.paidOn = placedOn;
  });
  return order;
}

/** The payments that a purchase would have, a month apart. */
export function scheduleOf(purchase: Purchase): { amount: Centavos; due: Day }[] {
  const { total, means, downPayment, instalments = 1, placedOn = day() } = purchase;
  const amounts =
    downPayment === undefined || instalments === 1
      ? split(total, instalments)
      : [downPayment, ...split(total - downPayment, instalments - 1)];
  const first = addDays(placedOn, means === 'slip' ? DAYS_TO_PAY : 0);
  return amounts.map((amount, index) => ({ amount, due: addMonths(first, index) }));
}

/** The money for a slip has come in; the first one settles the order. */
export function pay(state: State, slip: Slip, on: Day = day()): void {
  slip.paidOn ??= on;
  const order = state.orders[slip.orderId]!;
  if (slip.number === 1 && order.statusId === OrderStatus.PENDING) approve(state, order);
}

/** By itself for a voucher that was paid at the agency. */
export function approve(state: State, order: Order): void {
  order.statusId = OrderStatus.APPROVED;
  moveSteps(state, order);
}

/** The order stays on record; what was still to pay goes. */
export function cancelOrder(state: State, order: Order): void {
  order.statusId = OrderStatus.CANCELLED;
  delete order.pixCode;
  moveSteps(state, order);
  for (const { id, paidOn } of slipsOf(state, order)) if (!paidOn) Reflect.deleteProperty(state.slips, id);
}

/** Up to the order the app writes a user's `etapaId`; from then on the services do. */
function moveSteps(state: State, { kind, placeId }: Order): void {
  if (kind !== 'trip') return;
  const place = state.places[placeId]!;
  const traveller = state.users[place.usuarioId]!;
  const status = tripOrderOf(state, place)?.statusId;
  const payersStep = status ? 9 : 8;
  const ownStep = status === OrderStatus.APPROVED ? 5 : status ? 4 : 3;
  traveller.etapaId = traveller.tipo === TEACHER ? payersStep : ownStep;
  for (const user of Object.values(state.users)) {
    if (!state.responsibles[user.respId ?? 0]?.paxIds.includes(traveller.paxId ?? 0)) continue;
    user.etapaId = payersStep;
    user.etapas = { ...user.etapas, [traveller.id]: payersStep };
  }
}

/** Newest first, cancelled ones included. */
export function ordersOf(state: State, place: Place, kind: Order['kind']): Order[] {
  return where(state.orders, (order) => order.placeId === place.id && order.kind === kind).sort(
    (a, b) => b.placedOn.localeCompare(a.placedOn) || b.id - a.id,
  );
}

/** The order that holds the place, if any does. */
export function tripOrderOf(state: State, place: Place): Order | undefined {
  return ordersOf(state, place, 'trip').find(({ statusId }) => statusId !== OrderStatus.CANCELLED);
}

export function slipsOf(state: State, order: Order): Slip[] {
  return where(state.slips, ({ orderId }) => orderId === order.id).sort((a, b) => a.number - b.number);
}

/** How a slip stands today, in the services' words. */
export function slipClass({ paidOn, due }: Slip): 'pago' | 'vencido' | 'vencimentoProximo' | 'ativo' {
  if (paidOn) return 'pago';
  if (daysUntil(due) < 0) return 'vencido';
  return daysUntil(due) <= DAYS_DUE_SOON ? 'vencimentoProximo' : 'ativo';
}

/** A bought trip is frozen once one of its slips is more than a month late. */
export function isFrozen(state: State, place: Place): boolean {
  const order = tripOrderOf(state, place);
  if (order?.statusId !== OrderStatus.APPROVED) return false;
  return slipsOf(state, order).some(({ paidOn, due }) => !paidOn && daysUntil(due) < -DAYS_UNTIL_FROZEN);
}
