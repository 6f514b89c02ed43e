import { OrderStatus, tripOrderOf } from './orders.ts';
import { type Place, type Responsible, type State, TEACHER, type Trip } from './state.ts';
import { add, nextId, where } from './table.ts';

/** 1 has a proposal, 2 is registered, 3 has a responsible, 4 has ordered, 5 has paid and counts the days. */
export type Step = 1 | 2 | 3 | 4 | 5;

/** Follows from the records alone: what a person does moves it, and a cancellation moves it back. */
export function stepOf(state: State, place: Place): Step {
  const order = tripOrderOf(state, place);
  if (order) return order.statusId === OrderStatus.APPROVED ? 5 : 4;
  if (!place.registeredOn) return 1;
  const user = state.users[place.usuarioId];
  return user?.tipo === TEACHER || responsiblesOf(state, user?.paxId ?? 0).length ? 3 : 2;
}

export function placesOf(state: State, usuarioId: number): Place[] {
  return where(state.places, (place) => place.usuarioId === usuarioId);
}

export function placeOf(state: State, usuarioId: number, viagemId: number): Place | undefined {
  return placesOf(state, usuarioId).find((place) => place.viagemId === viagemId);
}

/** The person's place on the trip; made where there is none yet. */
export function joinTrip(state: State, usuarioId: number, viagemId: number): Place {
  return placeOf(state, usuarioId, viagemId) ?? add(state.places, { id: nextId(state.places), usuarioId, viagemId });
}

export function tripOf(state: State, place: Place): Trip {
  return state.trips[place.viagemId]!;
}

export function paxIdOf(state: State, place: Place): number | undefined {
  return state.users[place.usuarioId]?.paxId;
}

export function responsiblesOf(state: State, paxId: number): Responsible[] {
  return where(state.responsibles, ({ paxIds }) => paxIds.includes(paxId));
}
