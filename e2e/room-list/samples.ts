/*
 * Gives the every-page test the trip, place and room with which it opens the room list's pages.
 */
import { roomListIdOf } from '../../backend/features/trip-tools/rooms.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { PORTO, PORTO_SOON } from '../../backend/world/trips.ts';
import { Samples } from '../sample.ts';
import { accounts } from '../support.ts';

const params = {
  viagemId: PORTO_SOON,
  checkinId: placeIdOf(accounts.step5),
  roomlistId: roomListIdOf(PORTO_SOON),
  room: { id: 202, nome: 'Quarto 202' },
};

/**
 * The outer params belongs to the sample, the inner one is the page's own parameter of that name.
 * A capacity of 2 fits room 202 at 2/4.
 */
export const samples: Samples = {
  RoomListAddPassengersPage: { params: { params: { ...params, sexo: 2, capacity: 2 } } },
  RoomListDetailPage: { params: { params } },
  RoomListPassengersRemainingPage: { params: { params: { ...params, permissao: true } } },
  RoomListTutorialPage: {},
  RoomlistPage: { params: { params: { viagemId: PORTO, checkinId: placeIdOf(accounts.twoTrips) } } },
};
