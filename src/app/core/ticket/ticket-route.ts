/*
 * Requests slip lists, cancellations, slip details and reissues from the server, each with headers
 * from `HeaderRoute`. Both slip questions pass through `slipInfo`, which posts them and rejects
 * when the answer carries no `data`. The list and the cancellation send their own requests.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf, recordOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpFailure, HttpInterceptor, RequestOptions } from '../http/http-interceptor';
import { SessionStore } from '../session/session-store';
import { BankSlipAnswer, BankSlipGroup, CancellationAnswer, SlipReference } from './ticket-records';

/** The bank slips of trips, of the shop and of party packs. */
@Injectable({ providedIn: 'root' })
export class TicketRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  getListTicket(
    usuarioId: number,
    paxId: number | undefined,
    tipoPagamentoId: number,
    viagemId?: number,
  ): Promise<BankSlipGroup[]> {
    // `||` lets a trip id of 0 fall back to the session's trip too; without a trip the id stays
    // undefined.
    const params = { usuarioId, paxId, tipoPagamentoId, viagemId: viagemId || this.session.getTrip()?.id };
    return listOf(this.http.get(`${environment.Tormi}/boletos`, { headers: this.headerRoute.header(), params }));
  }

  async cancelOrder(id: number): Promise<CancellationAnswer> {
    const address = `${environment.Tormi}/payments/app/pedido/${encodeURIComponent(id)}/cancelar`;
    return recordOf(this.http.put<CancellationAnswer>(address, {}, { headers: this.headerRoute.headerUserApp() }));
  }

  /** What is to be done with a slip. With `simularReemissao`, what a new one would cost. */
  getInformacoesPagamento(slip: SlipReference, parcela: number, simularReemissao = false): Promise<BankSlipAnswer> {
    // The first instalment takes `paxId` and later ones `Paxid`, but the body names it `paxId`
    // either way.
    const paxId = parcela === 1 ? slip.paxId : slip.Paxid;
    const body = { idPagamento: slip.id, parcela, paxId, viagemId: slip.viagemId, simularReemissao };
    return this.slipInfo('pagamentos', body);
  }

  /** A new slip in place of the old one, with what it costs. */
  reemissaoPagamento(idPagamento: number): Promise<BankSlipAnswer> {
    return this.slipInfo('reemitir', { idPagamento }, { timeout: false });
  }

  /**
   * `limit` is spread last, and left out it adds nothing, so `timeout` is set for a reissue alone.
   */
  private async slipInfo(path: string, body: object, limit?: Pick<RequestOptions, 'timeout'>): Promise<BankSlipAnswer> {
    const options = { headers: this.headerRoute.headerUserApp(), ...limit };
    const answer = await recordOf(this.http.post<BankSlipAnswer>(`${environment.Tormi}/sv/${path}`, body, options));
    // An answer can arrive and still hold no `data`; throwing here spares callers that check.
    if (!answer.data) throw new HttpFailure(200, answer);
    // `recordOf` is handed a promise, so the inner record is wrapped in one. Other fields of the
    // answer are dropped.
    return { data: await recordOf(Promise.resolve(answer.data)) };
  }
}
