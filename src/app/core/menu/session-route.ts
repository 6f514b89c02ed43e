/*
 * Asks the server for the home menu of one user, with the headers that HeaderRoute builds for the
 * call.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { MenuResponse } from './menu-records';

@Injectable({ providedIn: 'root' })
export class SessionRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /** The home of a person; a responsible sees the passenger's. Without a trip the server chooses one. */
  async menu(
    versao: string,
    userId: number,
    usuarioIdResponsavel: number | null,
    viagemId: number | string | null,
  ): Promise<MenuResponse | null> {
    // The user goes into the path and the other values into the query. A `viagemId` of 0 or an
    // empty text becomes null too, so it counts as having no trip.
    return this.http.get(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/menu`, {
      headers: this.headerRoute.headerUserApp(),
      params: { versao, usuarioIdResponsavel, viagemId: viagemId || null },
    });
  }
}
