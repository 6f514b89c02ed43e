/*
 * Fetches the list of confirmed passengers with the common headers. The answer is passed on
 * unchanged, and the page turns it into what it shows.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

export interface ConfirmedPassengerList {
  /** The heading of the list. */
  nome?: string;
  /**
   * The list, the name and the photo may each be null or missing, so a reader has to allow for all
   * three.
   */
  passageiros?: readonly { foto?: string | null; nome?: string | null }[] | null;
}

@Injectable({ providedIn: 'root' })
export class ConfirmedPassengersRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getPassengers(viagemId: number | undefined): Promise<ConfirmedPassengerList | null> {
    const options = { headers: this.headerRoute.header(), params: { viagemId } };
    return this.http.get(`${environment.Tormi}/checkin/confirmados`, options);
  }
}
