/*
 * Carries the requests that read, add and change another payer, all at one address that holds the
 * passenger's number. A read names the trip in its query; a write carries it in the body.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { accepted } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';
import { FinancialResp } from './financial-resp';

@Injectable({ providedIn: 'root' })
export class FinancialRespRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /** An empty answer means that nobody is recorded. */
  async get(paxId: number, propostaId: number): Promise<FinancialResp[]> {
    const options = { headers: this.headerRoute.header(), params: { propostaId }, mayBeEmpty: true };
    const answer = await accepted(this.http.get<unknown>(address(paxId), options));
    // Whatever is not an array becomes an empty list, so the caller can take the first entry
    // without a check of its own.
    return Array.isArray(answer) ? (answer as FinancialResp[]) : [];
  }

  post(body: FinancialResp, paxId: number): Promise<number> {
    return this.http.status('POST', address(paxId), body, { headers: this.headerRoute.header() });
  }

  put(body: FinancialResp, paxId: number): Promise<number> {
    return this.http.status('PUT', address(paxId), body, { headers: this.headerRoute.header() });
  }
}

/**
 * For passenger 42 the path ends in `/pax/42/respFinanceiro`. The encoding keeps the value within
 * one path segment.
 */
function address(paxId: number): string {
  return `${environment.Vasku}/pax/${encodeURIComponent(paxId)}/respFinanceiro`;
}
