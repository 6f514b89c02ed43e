/*
 * Requests the passengers of one user, with the headers for a signed-in app user, and passes the
 * answer through listOf to give the page an array.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';

/** A passenger of a responsible. */
export interface PassengerListItem {
  paxId: number;
  nome: string;
  sobrenome: string;
  foto?: string | null;
}

@Injectable({ providedIn: 'root' })
export class MyPaxRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  async getPassengerList(userId: number): Promise<PassengerListItem[]> {
    const options = { headers: this.headerRoute.headerUserApp() };
    // The id becomes one path segment: user 13 gives "/usuarios/13/passageiros" after the
    // environment's base address.
    return listOf(this.http.get(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/passageiros`, options));
  }
}
