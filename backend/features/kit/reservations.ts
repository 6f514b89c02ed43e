/*
 * Serves a kit's product pictures and its offer, and stores what a passenger picks. Both reads
 * answer through offer once hasKit accepts the destination: one takes the destination from the
 * query, the other finds it by way of the trip. The reservation turns the picked options into
 * items with itemsOf and writes them to the kitReservations table in the shared state.
 */
import type { Services } from '../../http/service.ts';
import { DAY, DIGITS, WHOLE } from '../../http/shapes.ts';
import { type Table, lookUp, where } from '../../world/table.ts';
import { CHOICES, type Choice, type OrderedItem, hasKit, itemsOf, offer } from './catalog.ts';
import { productPicture } from './pictures.ts';

declare module '../../world/state.ts' {
  interface State {
    /** By "paxId/viagemId"; a later reservation takes the place of the earlier one. */
    kitReservations: Table<OrderedItem[]>;
  }
}

const NO_KIT = { data: {} };

/** The kit inside a purchase. */
export function reservationRoutes({ Tormi }: Services): void {
  Tormi.file('/brindes/imagens/:name', (call) => productPicture(call.text('name')));

  Tormi.get('/brindes/viagem', { auth: 'user', query: { destinoId: DIGITS, de: DAY, ate: DAY } }, (call) =>
    hasKit(call.number('destinoId')) ? offer(call) : NO_KIT,
  );

  Tormi.get('/brindes-velmor/viagem', { auth: 'user', query: { viagemId: DIGITS } }, (call) => {
    const trip = lookUp(call.state.trips, call.text('viagemId'));
    return trip && hasKit(trip.destinoId) ? offer(call) : { errors: true, message: 'Esta viagem não tem kit.' };
  });

  const body = { idPax: WHOLE, idViagem: WHOLE, opcoes: CHOICES };
  Tormi.post('/brindes/reserva-produto', { auth: 'user', body }, (call) => {
    // An unknown idPax leaves passenger undefined, and the check below turns that into a refusal.
    const [passenger] = where(call.state.users, ({ paxId }) => paxId === call.number('idPax'));
    const trip = call.find(call.state.trips, 'idViagem');
    const items = itemsOf(call.body['opcoes'] as Choice[]);
    // The passenger is tested first because mayActFor needs one.
    if (!passenger || !call.mayActFor(passenger) || !hasKit(trip.destinoId) || !items) {
      return { errors: true, message: 'Não foi possível reservar o kit.' };
    }
    call.state.kitReservations[`${passenger.paxId}/${trip.id}`] = items;
    return { message: 'Kit reservado.' };
  });
}
