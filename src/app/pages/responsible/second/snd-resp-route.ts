/*
 * Sends the second responsible with a PUT to an address that ends in the passenger's id, and
 * resolves to the number that `status` yields; failures are not caught here, so they reach the
 * caller.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';
import { SndResp } from './snd-resp';

@Injectable({ providedIn: 'root' })
export class SndRespRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  put(body: SndResp, paxId: number): Promise<number> {
    const address = `${environment.Tormi}/segundoResp/${encodeURIComponent(paxId)}`;
    return this.http.status('PUT', address, body, { headers: this.headerRoute.header() });
  }
}
