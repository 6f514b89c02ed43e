/*
 * Sends the reads, orders, cancellations and refund requests for party tickets to the service at
 * `environment.Tormi`, with headers fetched from `HeaderRoute` anew for each call. It keeps no
 * state and does not look at the answers: every one of them may be a `PartyRefusal`, so the caller
 * has to check for `error`. Orders and refunds arrive here ready to send, since `PartyPackService`
 * seals the one and reshapes the other first.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { PartyPackTiers, PartyPacksResponse, PartyRefusal, PurchasedPacks, RefundRequest } from './party-pack-records';
import { PartyOrderAnswer } from './party-purchase';

/** The tickets for the parties and outings at the destination. */
@Injectable({ providedIn: 'root' })
export class PartyPackRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getPartiesPacks(paxId?: number, checkinId?: number): Promise<PartyPacksResponse | null> {
    return this.http.get(address('pacotes'), { headers: this.headerRoute.header(), params: { paxId, checkinId } });
  }

  getPartiesPacksLot(pacoteId: number): Promise<PartyPackTiers | null> {
    return this.http.get(address('lote'), { headers: this.headerRoute.header(), params: { pacoteId } });
  }

  getPurchasedPacks(paxId?: number, checkinId?: number): Promise<PurchasedPacks | null> {
    return this.http.get(address('pacotesComprados'), {
      headers: this.headerRoute.header(),
      params: { paxId, checkinId },
    });
  }

  /** `pedido` is the sealed order. */
  orderPartyPack(userId: number, body: { pedido: string }): Promise<PartyOrderAnswer | null> {
    // The user id sits inside the path, so `address` cannot build this one. There is no time
    // limit, because an order that was given up on here could still be placed by the server.
    return this.http.post(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/passeiosBaladas/pedido`, body, {
      headers: this.headerRoute.header(),
      timeout: false,
    });
  }

  cancelarPedido(pedidoId: number, paxId?: number, checkinId?: number): Promise<PartyRefusal | null> {
    const body = { pedidoId, paxId, checkinId };
    return this.http.put(address('pedido/cancelar'), body, { headers: this.headerRoute.header() });
  }

  solicitarReembolso(body: RefundRequest): Promise<PartyRefusal | null> {
    // No time limit, as with an order: the request may take effect even if nobody waits for the
    // answer.
    return this.http.post(address('reembolso'), body, { headers: this.headerRoute.header(), timeout: false });
  }
}

function address(path: string): string {
  return `${environment.Tormi}/usuarios/passeiosBaladas/${path}`;
}
