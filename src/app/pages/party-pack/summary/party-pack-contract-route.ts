/*
 * Fetches the contracts for a check-in and posts the acceptance of one of them, both at the same
 * address. The id from the fetched list is what the acceptance sends back.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { accepted, listOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';
import { SessionStore } from '../../../core/session/session-store';

export interface PartyContract {
  id: number;
  /** Markup. */
  contrato?: string;
}

const CONTRACT = `${environment.Tormi}/usuarios/passeiosBaladas/contrato`;

@Injectable({ providedIn: 'root' })
export class PartyPackContractRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  getInfos(checkinId?: number): Promise<PartyContract[]> {
    return listOf(this.http.get(CONTRACT, { headers: this.headerRoute.header(), params: { checkinId } }));
  }

  /** The server spells the field so. */
  acceptContract(idContratro: number): Promise<unknown> {
    // The date is written in UTC, so 22:30 at UTC-3 goes out as 01:30 of the next day. Without a
    // signed-in user idUsuario is undefined.
    const body = { idContratro, idUsuario: this.session.getSessionUser()?.id, dataAtual: new Date().toISOString() };
    return accepted(this.http.post(CONTRACT, body, { headers: this.headerRoute.header() }));
  }
}
