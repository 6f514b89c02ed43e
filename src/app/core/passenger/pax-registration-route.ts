/*
 * Carries the registration's requests for passengers and their responsible, writing to
 * `environment.Tormi` and reading from `environment.Vasku`. Bodies go out as they are given, so
 * masks and empty fields must have been removed before, as `formatPayload` and `formatResp` do.
 * Answers are passed on unjudged: a `PaxAnswer` with `error` set is a refusal that the caller has
 * to notice.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { RespRecord } from '../payment/payment-records';
import { PaxAnswer, PaxPayload, RespPayload } from './pax-records';

/** A passenger and his responsible are written through the user service, and read from the passenger service. */
@Injectable({ providedIn: 'root' })
export class PaxRegistrationRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  postPax(body: PaxPayload): Promise<PaxAnswer | null> {
    return this.http.post(`${environment.Tormi}/pax`, body, { headers: this.headerRoute.header() });
  }

  putPax(body: PaxPayload, paxId: number): Promise<PaxAnswer | null> {
    // The passenger is named by the argument, whatever `paxId` the body may hold.
    return this.http.put(`${environment.Tormi}/pax/${encodeURIComponent(paxId)}`, body, {
      headers: this.headerRoute.header(),
    });
  }

  postResp(body: RespPayload, paxId: number): Promise<PaxAnswer | null> {
    // A PUT in spite of the method's name. The responsible is addressed through the passenger and
    // has no id of his own in the path.
    return this.http.put(`${environment.Tormi}/pax/${encodeURIComponent(paxId)}/resp`, body, {
      headers: this.headerRoute.header(),
    });
  }

  /** One responsible at most, in a list. */
  getResponsible(paxId: number): Promise<RespRecord[]> {
    return listOf(
      this.http.get(`${environment.Vasku}/pax/${encodeURIComponent(paxId)}/resp`, {
        headers: this.headerRoute.header(),
      }),
    );
  }
}
