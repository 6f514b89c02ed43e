/*
 * Connects party orders to menu entries, routes and example data. The routes find a paid place and
 * hand it to the functions that answer for orders and refunds; the programme's handlers take the
 * call directly. The seed places orders in several states through the same placeOrder, cancelOrder
 * and pay that the tests use, so steps and slips follow by themselves. Refunds have a table of
 * their own, which starts empty.
 */
import type { Feature } from '../../feature.ts';
import type { Call, Services } from '../../http/service.ts';
import { DIGITS, TEXT, WHOLE } from '../../http/shapes.ts';
import { page } from '../../menu-entries.ts';
import { day } from '../../world/days.ts';
import { family, orderIdOf, placeIdOf } from '../../world/families.ts';
import { OrderStatus, type Purchase, cancelOrder, ordersOf, pay, placeOrder, slipsOf } from '../../world/orders.ts';
import { priceOf } from '../../world/parties.ts';
import type { Account } from '../../world/people.ts';
import type { Order, Place, State } from '../../world/state.ts';
import { add } from '../../world/table.ts';
import { paidPlace } from '../party-purchase/routes.ts';
import { davi, renata } from './accounts.ts';
import { cancel, itemOf, ordersAnswer } from './orders.ts';
import { REFUND, refundAnswer, takeRefund } from './refunds.ts';
import { confirmedAnswer, directionsAnswer, scheduleAnswer, scheduledParties } from './schedule.ts';

const PARTIES = '/usuarios/passeiosBaladas';
const READY = { step: 5, documents: true, medicalRecord: true } as const;
const auth = 'service';

/** Party packs after the purchase: orders, refunds, the programme. */
export const partyOrders: Feature = {
  records: () => ({ partyRefunds: {} }),
  families: [family(renata, READY), family(davi, READY)],
  seed,
  // The three entries have different conditions: an approved order, a paid trip, and any party
  // order at all. A condition that fails leaves false in the list.
  entries({ state, place, paid }) {
    const orders = paid && place ? ordersOf(state, place, 'party') : [];
    const approved = orders.some(({ statusId }) => statusId === OrderStatus.APPROVED);
    return [
      approved && page(81, 'MyPartiesPage', 'Minhas festas', 'festas', { group: 'Party' }),
      paid && page(82, 'PartySchedulePage', 'Programação de festas', 'calendar', { group: 'Party' }),
      orders.length > 0 && page(8001, 'WaitingPage', 'Pedidos de festas', 'shoppingBag', { group: 'Party' }),
    ];
  },
  routes,
};

function routes({ Tormi, Directions }: Services): void {
  // The pax id is passed along with the checkin id here. The refund route below calls paidPlace
  // directly because its body has no paxId.
  const ownPlace = (call: Call): Place => paidPlace(call.state, call.number('checkinId'), call.number('paxId'));

  Tormi.get(`${PARTIES}/pacotesComprados`, { auth, query: { paxId: DIGITS, checkinId: DIGITS } }, (call) => {
    const place = ownPlace(call);
    return { ...ordersAnswer(call, place), reembolso: refundAnswer(call.state, place) };
  });
  Tormi.put(`${PARTIES}/pedido/cancelar`, { auth, body: { pedidoId: WHOLE, paxId: WHOLE, checkinId: WHOLE } }, (call) =>
    cancel(call, ownPlace(call)),
  );
  Tormi.post(`${PARTIES}/reembolso`, { auth, body: REFUND }, (call) =>
    takeRefund(call, paidPlace(call.state, call.number('checkinId'))),
  );

  Tormi.get('/programacao/festas', { auth, query: { usuarioId: DIGITS } }, scheduleAnswer);
  const party = { passeioBaladaId: DIGITS, passeioBaladaData: TEXT };
  Tormi.get('/programacao/festas/confirmados', { auth, query: party }, confirmedAnswer);
  Directions.get('/route/v1/driving/:ends', { auth: 'none', query: { geometries: /^geojson$/ } }, directionsAnswer);
}

function seed(state: State): void {
  // Places one example order for an account. The index goes into the order's id, so it must differ
  // between orders of the same account.
  const order = (who: Account, index: number, ids: number[], how: Partial<Purchase>, freepass = false): Order => {
    const items = ids.map((id) => {
      // An item whose price comes to zero is marked as a courtesy, and refunds later leave it out
      // when they share the money.
      const amount = priceOf(itemOf(id), freepass, 1);
      return { id, amount, courtesy: !amount };
    });
    const total = items.reduce((sum, { amount }) => sum + amount, 0);
    // The defaults come before how, so an order is by slip unless how names other means.
    const purchase: Purchase = { id: orderIdOf(who, index), kind: 'party', means: 'slip', total, ...how };
    const placed = placeOrder(state, state.places[placeIdOf(who)]!, purchase);
    // The party details are attached after placing, since placeOrder gets the total and not the
    // items. Gift 1 comes with item 2, except on a free pass: the order of [2, 3] gets it, the
    // order of [4] does not.
    placed.party = { freepass, items, gifts: !freepass && ids.includes(2) ? [1] : [] };
    return placed;
  };
  // Cancelled at once, so that the list of cancelled orders has an example.
  cancelOrder(state, order(renata, 5, [2], { placedOn: day(-25) }));
  order(renata, 6, [2, 3], { means: 'card', methodId: 392, placedOn: day(-20) });
  order(renata, 7, [4], { placedOn: day(-1) });
  order(renata, 8, [16], { means: 'pix' });
  // An order with a free pass, paid by slip in two instalments. Both slips are paid in the loop
  // below, because refunds count money that has come in, and means other than card make the refund
  // ask for bank data.
  const pass = order(davi, 5, [1, 2, 3, 4, 11], { instalments: 2, placedOn: day(-50) }, true);
  for (const slip of slipsOf(state, pass)) pay(state, slip, slip.due);

  // The action carries the second party of Renata's schedule as it stands now, so a change in that
  // list's order changes which party opens. It has to come after her orders are placed.
  add(state.notifications, {
    id: 8001,
    usuarioId: renata.id,
    mensagem: 'Veja quem já confirmou presença na Festa das cores.',
    data: day(-1),
    acao: 'PartyScheduleConfirmedPassengersPage',
    acaoParametros: { party: scheduledParties(state, state.places[placeIdOf(renata)]!)[1] },
  });
  add(state.notifications, {
    id: 8002,
    usuarioId: renata.id,
    mensagem: 'Temos uma resposta sobre o cancelamento que você pediu.',
    data: day(-3),
    acao: 'PartyPackCancelModalPage',
  });
}
