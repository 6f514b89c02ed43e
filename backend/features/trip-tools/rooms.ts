/*
 * Shows a trip's rooms, lists who still waits for one, and lets the place in charge put travellers
 * in and take them out. What is stored is one table per trip, from check-in to room number; rooms,
 * free places and the waiting list are worked out from it and the travellers on each request.
 * Routes that name a room list go through named(), which checks the list id before building the
 * list. The changing routes write straight into the stored table, so the next request sees the
 * result.
 */
import { type Call, Refusal, type Service } from '../../http/service.ts';
import { DIGITS, WHOLE } from '../../http/shapes.ts';
import type { Trip } from '../../world/state.ts';
import type { Table } from '../../world/table.ts';
import { refusal } from './refusal.ts';
import { CLASSMATES, type Traveller, travellersOf } from './travellers.ts';

/**
 * Declaration merging adds these tables to the shared State type; their empty starting values come
 * from the feature's records.
 */
declare module '../../world/state.ts' {
  interface State {
    /** The places whose travellers are in charge of their trip's rooms. */
    roomKeepers: Table<boolean>;
    /** By trip: the room of each check-in that has one. */
    beds: Table<Table<number>>;
  }
}

const BEDS_IN_A_ROOM = 4;
/** So many of each sex have a room to begin with. */
const PLACED = 6;
const NOT_IN_CHARGE = refusal('Somente o responsável pelos quartos pode fazer alterações.');

/**
 * Trip 7 has room list 500007. The client gets this id from the first route and has to send it
 * back with the others.
 */
export const roomListIdOf = (viagemId: number): number => viagemId + 500_000;

export function roomRoutes(Tormi: Service): void {
  const auth = 'service';

  Tormi.get('/roomlist/viagem/:viagemId/checkin/:checkinId', { auth }, (call) => {
    const trip = tripOfCheckin(call);
    if (trip.id !== call.number('viagemId')) return refusal('Este check-in é de outra viagem.');
    const { rooms, waiting } = roomListOf(call, trip);
    // The guests themselves are left out here and replaced by their number.
    return {
      roomListId: roomListIdOf(trip.id),
      permissao: inCharge(call),
      totalPassageirosPendentes: waiting.length,
      quartos: rooms.map(({ guests, ...room }) => ({ ...room, ocupacao: guests.length })),
    };
  });

  Tormi.get('/roomlist/checkin/:checkinId/quarto/:id', { auth, query: { roomlistId: DIGITS } }, (call) => {
    const { guests, lugares, ...room } = roomOf(call, named(call, tripOfCheckin(call)));
    return { ...room, capacidade: lugares, passageiros: guests.map(listed), permissao: inCharge(call) };
  });

  const pending = { auth, query: { roomlistId: DIGITS, 'sexoId?': /^[12]$/ } } as const;
  Tormi.get('/roomlist/viagem/:viagemId/passageiros/pendentes', pending, (call) => {
    const { waiting } = named(call, call.find(call.state.trips, 'viagemId'));
    // When no sex is given, everybody who waits is listed.
    return waiting.filter(({ sexo }) => !call.text('sexoId') || sexo === call.number('sexoId')).map(listed);
  });

  const addition = { auth, body: { idsPassageiros: [WHOLE], roomlistId: WHOLE } } as const;
  Tormi.post('/roomlist/checkin/:checkinId/quarto/:id', addition, (call) => {
    if (!inCharge(call)) return NOT_IN_CHARGE;
    const list = named(call, tripOfCheckin(call));
    const room = roomOf(call, list);
    const ids = call.body['idsPassageiros'] as number[];
    // A traveller must still be without a room and have the sex of this room. Somebody who already
    // has a bed must be taken out first, so a move takes two requests.
    const fits = (id: number) => list.waiting.some(({ checkinId, sexo }) => checkinId === id && sexo === room.sexo);
    if (!ids.every(fits)) return refusal('Um dos passageiros não pode ser incluído neste quarto.');
    if (room.guests.length + ids.length > room.lugares) return refusal('O quarto não tem vagas suficientes.');
    // The writing starts after all checks have passed, so a refused request changes nothing. The
    // table is the one held in the state, not a copy.
    for (const id of ids) list.beds[id] = room.id;
    return { success: true };
  });

  Tormi.delete('/roomlist/:roomlistId/checkin/:checkinId/quarto/passageiro/:id', { auth }, (call) => {
    if (!inCharge(call)) return NOT_IN_CHARGE;
    const { beds } = named(call, tripOfCheckin(call));
    if (!beds[call.number('id')]) return refusal('Este passageiro não está em nenhum quarto.');
    // The entry is removed, which puts the traveller back among those who wait. Room numbers start
    // at 101, so a falsy entry in the check above can mean nothing but no room.
    Reflect.deleteProperty(beds, call.number('id'));
    return { success: true };
  });
}

/** There are as many beds as travellers: the boys' on the first floor, the girls' on the second. */
function roomListOf(call: Call, trip: Trip) {
  const travellers = travellersOf(call, trip);
  // The first request for a trip fills in the starting beds. An emptied table is not filled again,
  // because an empty object is not null or undefined.
  const beds = (call.state.beds[trip.id] ??= firstBeds());
  const rooms = [1, 2].flatMap((sexo) => {
    const count = travellers.filter((traveller) => traveller.sexo === sexo).length;
    return Array.from({ length: Math.ceil(count / BEDS_IN_A_ROOM) }, (_, index) => {
      // The hundreds stand for the sex and the rest counts from 1, so the rooms are 101, 102 and
      // on, then 201, 202 and on.
      const id = sexo * 100 + index + 1;
      // The last room has just the beds that are left over: nine boys get rooms of 4, 4 and 1.
      const lugares = Math.min(BEDS_IN_A_ROOM, count - index * BEDS_IN_A_ROOM);
      const guests = travellers.filter(({ checkinId }) => beds[checkinId] === id);
      const status = guests.length < lugares ? 'Disponível' : 'Completo';
      return { id, nome: `Quarto ${id}`, sexo, lugares, status, guests };
    });
  });
  return { beds, rooms, waiting: travellers.filter(({ checkinId }) => !beds[checkinId]) };
}

type RoomList = ReturnType<typeof roomListOf>;

function firstBeds(): Table<number> {
  // The first six names of each sex are placed: four in room 101 or 201, the other two in 102 or
  // 202. The numbers have to follow the same scheme as in roomListOf(), or these guests would be
  // in no room and yet not waiting.
  const placed = [1, 2].flatMap((sexo) =>
    CLASSMATES.filter((classmate) => classmate.sexo === sexo)
      .slice(0, PLACED)
      .map(({ checkinId }, at) => [checkinId, sexo * 100 + 1 + Math.floor(at / BEDS_IN_A_ROOM)] as const),
  );
  return Object.fromEntries(placed);
}

/** The trip's list, which has to be the one that the request names. */
function named(call: Call, trip: Trip): RoomList {
  // The list id arrives in the query, the body or the path, depending on the route. A wrong one
  // ends the request with status 404, unlike the refusals sent with status 200.
  if (call.number('roomlistId') !== roomListIdOf(trip.id))
    throw new Refusal(404, { mensagem: 'Lista não encontrada.' });
  return roomListOf(call, trip);
}

/**
 * The rooms are turned into a table by id so that call.find can look one up; both routes that use
 * this name the room :id.
 */
const roomOf = (call: Call, { rooms }: RoomList) => call.find(Object.fromEntries(rooms.map((room) => [room.id, room])));
/**
 * Relies on each place pointing to a trip that exists.
 */
const tripOfCheckin = (call: Call): Trip => call.state.trips[call.find(call.state.places, 'checkinId').viagemId]!;
const inCharge = (call: Call): boolean => !!call.state.roomKeepers[call.number('checkinId')];
const listed = ({ checkinId, nome, photo }: Traveller) => ({ checkinId, nome, image: photo });
