/*
 * Turns stored party orders into the answer that the app lists, and cancels an order on request.
 * The answer splits a place's orders by status and describes each with its parties, which heldBy
 * collects and itemOf looks up in PACK_ITEMS. A party's date is not stored but counted from the
 * trip's departure.
 */
import { picturePath } from '../../files/paths.ts';
import { type Call, Refusal } from '../../http/service.ts';
import { addDays, daysUntil } from '../../world/days.ts';
import { OrderStatus, cancelOrder, ordersOf } from '../../world/orders.ts';
import { PACK_ITEMS, type PackItem } from '../../world/parties.ts';
import { tripOf } from '../../world/places.ts';
import type { Order, Place, Trip } from '../../world/state.ts';

/**
 * The id must be one of PACK_ITEMS; for another, find gives undefined although the type does not
 * show it.
 */
export const itemOf = (id: number): PackItem => PACK_ITEMS.find((item) => item.id === id)!;

/** The services write their own clock's time as if it were UTC. */
export function beginOf({ day, group }: PackItem, trip: Trip): string | null {
  // Day 2 in group B of a trip leaving on 2027-01-10 gives 2027-01-12T22:00:00.000Z. Day 0 is a
  // real day, hence the comparison with undefined.
  return day === undefined ? null : `${addDays(trip.embarque, day)}T${group === 'B' ? '22' : '14'}:00:00.000Z`;
}

/** What an order lets in to: what was bought, and what came with it. */
export function heldBy({ party }: Order): { id: number; courtesy: boolean }[] {
  return party ? [...party.gifts.map((id) => ({ id, courtesy: true })), ...party.items] : [];
}

export function ordersAnswer(call: Call, place: Place) {
  const trip = tripOf(call.state, place);
  // Orders with a status other than the three below do not appear in the answer.
  const withStatus = (status: number) =>
    ordersOf(call.state, place, 'party')
      .filter(({ statusId }) => statusId === status)
      .map((order) => orderAnswer(call, order, trip));
  return {
    pacotesPendentes: withStatus(OrderStatus.PENDING),
    pacotesAprovados: withStatus(OrderStatus.APPROVED),
    pacotesCancelados: withStatus(OrderStatus.CANCELLED),
    pacoteAtivo: daysUntil(trip.embarque) >= 0,
    toggleExibicaoDataFestas: true,
  };
}

function orderAnswer(call: Call, order: Order, trip: Trip) {
  return {
    id: order.id,
    status: order.statusId,
    freepass: order.party?.freepass ?? false,
    pagamentoTipoId: order.methodId,
    pedidoData: `${order.placedOn}T${order.party?.time ?? '14:30'}:00.000Z`,
    codigoPix: order.pixCode ?? null,
    passeiosBaladas: heldBy(order).map(({ id, courtesy }) => {
      const item = itemOf(id);
      const scene = item.group === 'P' ? 'beach' : 'BCIU'.includes(item.group) ? 'party' : 'sunset';
      return {
        passeioBaladaComercial: item.name,
        passeioBaladaData: beginOf(item, trip),
        cortesia: courtesy,
        fotoUrl: call.url(picturePath(scene, { variant: id, width: 500, height: 800 })),
      };
    }),
  };
}

/** Here the `error` is the text itself. */
function refuse(error: string): never {
  // The refusal goes out with status 200. The never type lets the checks in cancel rule out a
  // missing order.
  throw new Refusal(200, { error });
}

export function cancel(call: Call, place: Place) {
  // The search covers this place's party orders alone, so the id of another passenger's order is
  // simply not found.
  const order = ordersOf(call.state, place, 'party').find(({ id }) => id === call.number('pedidoId'));
  if (!order) refuse('Pedido não encontrado.');
  // Approved orders are caught first to get their own message. After that, a pending order by slip
  // is the one kind that may be cancelled.
  if (order.statusId === OrderStatus.APPROVED) refuse('O pagamento deste pedido já foi aprovado.');
  if (order.statusId !== OrderStatus.PENDING || order.means !== 'slip') refuse('Este pedido não pode ser cancelado.');
  cancelOrder(call.state, order);
  return { sucesso: true };
}
