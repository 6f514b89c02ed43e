import { RoomDetails, RoomListId, RoomListResponse, RoomPassenger } from './room-list-records';

/** The list after so many passengers came into a room, or left it when the number is negative. */
export function withOccupancy(list: RoomListResponse, roomId: RoomListId, count: number): RoomListResponse {
  if (!list.quartos.some(({ id }) => id === roomId)) return list;
  return {
    ...list,
    totalPassageirosPendentes: list.totalPassageirosPendentes - count,
    quartos: list.quartos.map((room) => {
      if (room.id !== roomId) return room;
      const ocupacao = room.ocupacao + count;
      return { ...room, ocupacao, status: count < 0 || ocupacao < room.lugares ? 'Disponível' : 'Completo' };
    }),
  };
}

export function withPassengers(room: RoomDetails, added: readonly RoomPassenger[]): RoomDetails {
  const passageiros = [...room.passageiros, ...added];
  return { ...room, passageiros, status: passageiros.length < room.capacidade ? 'disponível' : 'indisponível' };
}

export function withoutPassenger(room: RoomDetails, checkinId: RoomListId): RoomDetails {
  const passageiros = room.passageiros.filter((passenger) => passenger.checkinId !== checkinId);
  return { ...room, passageiros, status: 'Disponível' };
}

/** In one pass, so that nothing in a name is taken for a placeholder. */
export function removalQuestion(text: string, passenger: string, room: string): string {
  return text.replace(/{nomeAluno}|{numeroQuarto}/g, (found) => (found === '{nomeAluno}' ? passenger : room));
}
