/*
 * Turns the room list's reads and changes into HTTP requests under one base address. Each method
 * builds its path with `address`, asks for the headers anew and passes the answer through a helper
 * that checks it, so callers get either data or a rejection.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { carriedOut, listOf, recordWith } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';
import { RoomDetails, RoomListId as Id, RoomListResponse, RoomPassenger } from './room-list-records';

/**
 * Each piece is encoded by itself, so a slash inside an id cannot open a new path segment:
 * 'viagem' and 'a/b' become `viagem/a%2Fb`.
 */
const address = (...pieces: Id[]): string =>
  `${environment.Tormi}/roomlist/${pieces.map((piece) => encodeURIComponent(piece)).join('/')}`;

/** Who sleeps where. The server judges a person's rights by the check-in id. A refusal rejects. */
@Injectable({ providedIn: 'root' })
export class RoomListRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getRooms(viagemId: Id, checkinId: Id): Promise<RoomListResponse> {
    const url = address('viagem', viagemId, 'checkin', checkinId);
    return recordWith('quartos', this.http.get<RoomListResponse>(url, { headers: this.headerRoute.header() }));
  }

  getRoomDetails(checkinId: Id, roomId: Id, roomlistId: Id): Promise<RoomDetails> {
    const url = address('checkin', checkinId, 'quarto', roomId);
    const options = { headers: this.headerRoute.header(), params: { roomlistId } };
    return recordWith('passageiros', this.http.get<RoomDetails>(url, options));
  }

  /**
   * `sexoId` may be left out, as the page of passengers without a room does; it then stays
   * undefined among the query parameters.
   */
  getPassengersRemainging(viagemId: Id, roomlistId: Id, sexoId?: number): Promise<RoomPassenger[]> {
    const url = address('viagem', viagemId, 'passageiros', 'pendentes');
    return listOf(this.http.get(url, { headers: this.headerRoute.header(), params: { sexoId, roomlistId } }));
  }

  async removePassengerRoom(checkinId: Id, passengerCheckinId: Id, roomlistId: Id): Promise<void> {
    // The list id leads this path, whereas reading a room sends it as a query parameter and adding
    // passengers sends it in the body.
    const url = address(roomlistId, 'checkin', checkinId, 'quarto', 'passageiro', passengerCheckinId);
    await carriedOut(this.http.delete(url, { headers: this.headerRoute.header() }));
  }

  async addPassengers(checkinId: Id, roomId: Id, idsPassageiros: readonly Id[], roomlistId: Id): Promise<void> {
    // The same address as in `getRoomDetails`; only the verb tells adding from reading.
    const url = address('checkin', checkinId, 'quarto', roomId);
    await carriedOut(this.http.post(url, { idsPassageiros, roomlistId }, { headers: this.headerRoute.header() }));
  }
}
