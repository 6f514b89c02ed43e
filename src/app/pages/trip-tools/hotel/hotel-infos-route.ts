/*
 * Fetches the information cards of a hotel for one proposal, together with what is needed to build
 * the addresses of their icons.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { recordWith } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

export interface HotelInformative {
  hotel?: string;
  /** Where the addresses of the icons begin. */
  url: string;
  /** Of the icons' files, without the dot. */
  extensao: string;
  informativos: readonly HotelInfoCard[];
}

export interface HotelInfoCard {
  icone: string;
  titulo: string;
  texto?: string | null;
  textoExtra?: string | null;
}

@Injectable({ providedIn: 'root' })
export class HotelInfosRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /**
   * Both ids go into the path: hotel 12 and proposal 34 give /hotel/12/proposta/34/informativo
   * after the base address.
   */
  getInformative(hotelId: number, propostaId: number): Promise<HotelInformative> {
    const path = `/hotel/${encodeURIComponent(hotelId)}/proposta/${encodeURIComponent(propostaId)}/informativo`;
    const answer = this.http.get<HotelInformative>(environment.Tormi + path, { headers: this.headerRoute.header() });
    // Takes the promise itself, not yet awaited, and the name of the field that holds the cards.
    // That name must follow the interface if it is ever renamed.
    return recordWith('informativos', answer);
  }
}
