/** Handed on as the server gave it. */
export type RoomListId = number | string;

export interface RoomListResponse {
  /** Sent back as `roomlistId`. */
  roomListId: RoomListId;
  /** The asking person may change rooms. */
  permissao?: boolean;
  totalPassageirosPendentes: number;
  quartos: readonly RoomSummary[];
}

export interface RoomSummary {
  id: RoomListId;
  nome: string;
  ocupacao: number;
  lugares: number;
  /** "Disponível", "Completo" or "Indisponível". */
  status?: string;
  /** 1 male, 2 female. */
  sexo?: number;
}

export interface RoomDetails {
  id: RoomListId;
  nome: string;
  sexo?: number;
  capacidade: number;
  passageiros: readonly RoomPassenger[];
  status?: string;
  permissao?: boolean;
}

export interface RoomPassenger {
  checkinId: RoomListId;
  nome?: string;
  image?: string | null;
}

/** What the pages of one room are opened with. */
export interface RoomParams {
  room: RoomSummary;
  /** Of the person who looks. */
  checkinId: RoomListId;
  viagemId: RoomListId;
  roomlistId: RoomListId;
}

export const PASSENGER_ADDED = 'room-list-passenger-added';
export interface PassengersAdded {
  roomId: RoomListId;
  passengers: readonly RoomPassenger[];
}

export const PASSENGER_REMOVED = 'room-list-passenger-removed';
export interface PassengerRemoved {
  roomId: RoomListId;
  checkinId: RoomListId;
}

/** A change failed, and may have been carried out all the same. */
export const ROOMS_IN_DOUBT = 'room-list-in-doubt';

/** Flags on the device, spelled as installed apps have them. */
export const TUTORIAL_READ = 'readRommListTutorial';
export const SWIPE_HINT_READ = 'readTutorialSwipeRemove';
