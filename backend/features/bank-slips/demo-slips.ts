/*
 * Sets up demo bookings whose slips cover the cases of the slip pages: paid, overdue, blocked,
 * renegotiated and moved. The families create the trip orders, and `seedSlips` then adds party
 * orders and alters single slips. It must therefore run after the families are in the state, as it
 * looks up their places, orders and slips without a check.
 */
import { addDays, day } from '../../world/days.ts';
import { type Family, family, orderIdOf, placeIdOf } from '../../world/families.ts';
import { pay, placeOrder, slipsOf } from '../../world/orders.ts';
import type { Account } from '../../world/people.ts';
import type { Slip, State } from '../../world/state.ts';
import { GRAMADO, PORTO_SOON } from '../../world/trips.ts';
import { alice, bruno, carolina, claudia, denise, diego, elisa, sergio } from './accounts.ts';
import { zipOf } from './slip-steps.ts';

const READY = { step: 5, documents: true, medicalRecord: true } as const;
const SHOP_LOCATOR = 'TVR4109';

export const families: Family[] = [
  family(alice, { ...READY, responsible: claudia, order: { instalments: 12, placedOn: day(-90) } }),
  family(bruno, { step: 4, responsible: sergio }),
  family(elisa, {
    step: 4,
    responsible: sergio,
    viagemId: GRAMADO,
    localizador: SHOP_LOCATOR,
    order: { instalments: 1 },
  }),
  // Her second to fifth slips are about 100, 70, 40 and 10 days late.
  family(carolina, { ...READY, responsible: denise, overdue: true, order: { placedOn: day(-135) } }),
  family(diego, { ...READY, viagemId: PORTO_SOON, order: { means: 'card', laterMeans: 'slip', instalments: 6 } }),
];

export function seedSlips(state: State): void {
  // Slip ids run on from the order's id, so number 1 has the same id as the order and number 6 has
  // that id plus 5.
  const slipOf = (passenger: Account, number: number): Slip => state.slips[orderIdOf(passenger) + number - 1]!;

  const parties = [
    { slipsTitle: 'Pacote de festas', total: 54_000, placedOn: day(-45), ids: [3, 4] },
    { slipsTitle: 'Passeios opcionais', total: 28_800, placedOn: day(-10), ids: [16] },
  ];
  parties.forEach(({ slipsTitle, ids, ...purchase }, index) => {
    // The index is raised by one to keep clear of the trip's own order: the two parties get 1 and
    // 2.
    const id = orderIdOf(alice, index + 1);
    const place = state.places[placeIdOf(alice)]!;
    const order = placeOrder(state, place, { id, kind: 'party', means: 'slip', instalments: 6, ...purchase });
    order.slipsTitle = slipsTitle;
    // The total is shared evenly among the items: 54_000 for two gives 27_000 each, and 28_800 for
    // one stays whole.
    const items = ids.map((id) => ({ id, amount: purchase.total / ids.length, courtesy: false }));
    order.party = { freepass: false, items, gifts: [] };
    // The first slip counts as paid on the day of the purchase, which leaves five of the six open.
    pay(state, slipsOf(state, order)[0]!, purchase.placedOn);
  });

  slipOf(carolina, 6).hindrance = 'atBank';
  Object.assign(slipOf(carolina, 7), { hindrance: 'address', refusedZip: zipOf(state, slipOf(carolina, 7)) });
  slipOf(carolina, 8).hindrance = 'chat';
  slipOf(carolina, 9).hindrance = 'earlierOpen';

  state.orders[orderIdOf(diego)]!.renegotiation =
    'Suas parcelas foram renegociadas. Pague somente os boletos desta lista.';
  const moved = slipOf(diego, 5);
  // The old amount and due date have to be kept before the next line moves the date by ten days.
  moved.original = { amount: moved.amount, due: moved.due };
  moved.due = addDays(moved.due, 10);
}
