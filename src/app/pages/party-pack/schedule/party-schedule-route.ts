import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { listOf, recordOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

export interface PartySchedule {
  /** Where the addresses of the pictures begin. */
  url?: string;
  festas?: ScheduledParty[];
}

export interface ScheduledParty {
  festa: string;
  imagem?: string;
  /** Latitude and longitude in decimal degrees. */
  lat: string;
  log: string;
  passeioBaladaId: number;
  /** Goes back to the server as it came. */
  passeioBaladaData: string;
}

export interface PartyConfirmedPassengersResponse {
  /** Where the addresses of the photos begin; the user's id and ".png" follow. */
  url?: string;
  passageiros?: { usuarioId: number; nome?: string; sobrenome?: string }[];
}

/** When and where the parties are, and who goes. */
@Injectable({ providedIn: 'root' })
export class PartyScheduleRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getPartySchedule(usuarioId?: number): Promise<PartySchedule[]> {
    const options = { headers: this.headerRoute.header(), params: { usuarioId } };
    return listOf(this.http.get(`${environment.Tormi}/programacao/festas`, options));
  }

  getConfirmedPassengers(
    passeioBaladaId: number,
    passeioBaladaData: string,
  ): Promise<PartyConfirmedPassengersResponse> {
    const options = { headers: this.headerRoute.header(), params: { passeioBaladaId, passeioBaladaData } };
    return recordOf(this.http.get(`${environment.Tormi}/programacao/festas/confirmados`, options));
  }
}
