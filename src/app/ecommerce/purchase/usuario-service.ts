/*
 * Answers who is travelling and who is signed in from the session, and fetches the records that a
 * purchase needs about them from the server. Both passenger look-ups share one request path, which
 * reads the traveller anew on each call, so a change of traveller takes effect with the next call.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf, recordOf } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';
import { RespRecord } from '../../core/payment/payment-records';
import { Passenger, SessionUser } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { BankSlipInfo } from '../../core/ticket/ticket-records';
import { PaxRecord } from '../../core/users/routes-provider';
import { EcommerceOrderAnswer } from '../order/order-records';

/** Who buys, and for whom. */
@Injectable({ providedIn: 'root' })
export class UsuarioService {
  private readonly headerRoute = inject(HeaderRoute);
  private readonly http = inject(HttpInterceptor);
  private readonly session = inject(SessionStore);

  /** Whoever goes on the trip. */
  getUsuarioLogado(): SessionUser | Passenger | null {
    return this.session.getTraveller();
  }

  getUsuarioSession(): SessionUser | null {
    return this.session.getSessionUser();
  }

  getPax(): Promise<PaxRecord | undefined> {
    return this.firstOfPassenger('');
  }

  getResp(): Promise<RespRecord | undefined> {
    return this.firstOfPassenger('/resp');
  }

  /** The first slip of an order. */
  async getBoletoEntrada(order: EcommerceOrderAnswer | undefined): Promise<{ data?: BankSlipInfo | null }> {
    const options = { headers: this.headerRoute.headerUserApp() };
    // Spreading copies the order's fields into a new body; an undefined order is posted as an
    // empty object.
    return recordOf(this.http.post<object>(`${environment.Tormi}/sv/pagamentos`, { ...order }, options));
  }

  /**
   * Without a passenger id no request is sent and the result is undefined, the same as for an
   * empty list. `below` goes into the address as it is, so it must bring its own slash.
   */
  private async firstOfPassenger<T>(below: string): Promise<T | undefined> {
    const paxId = this.getUsuarioLogado()?.paxId;
    if (!paxId) return undefined;
    // Encoding keeps the id within one path segment: a/b becomes a%2Fb.
    const address = `${environment.Vasku}/pax/${encodeURIComponent(paxId)}${below}`;
    return (await listOf<T>(this.http.get(address, { headers: this.headerRoute.header() })))[0];
  }
}
