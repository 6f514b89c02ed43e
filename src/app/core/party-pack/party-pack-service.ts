import { Injectable, inject } from '@angular/core';
import { encryptOrder } from '../payment/order-envelope';
import { SessionStore } from '../session/session-store';
import { PartyRefusal, PurchasedPacks, RefundInfo } from './party-pack-records';
import { PartyPackRoute } from './party-pack-route';
import { PartyOrderAnswer, PartyPackOrderPayload } from './party-purchase';
import { buildSolicitacaoReembolso } from './refund-request';

/** What the calls about party packs take from the session, or need done before they are sent. */
@Injectable({ providedIn: 'root' })
export class PartyPackService {
  private readonly routes = inject(PartyPackRoute);
  private readonly session = inject(SessionStore);

  /** The orders on the trip that the home shows. */
  async getPurchasedPacks(paxId?: number): Promise<PurchasedPacks | null> {
    const trip = this.session.getMenuParams();
    if (!trip) throw new Error('No trip is loaded');
    return this.routes.getPurchasedPacks(paxId, trip.checkinId);
  }

  orderPartyPack(userId: number, order: PartyPackOrderPayload): Promise<PartyOrderAnswer | null> {
    return this.routes.orderPartyPack(userId, { pedido: encryptOrder(order)! });
  }

  solicitarReembolso(refund: RefundInfo): Promise<PartyRefusal | null> {
    return this.routes.solicitarReembolso(buildSolicitacaoReembolso(refund));
  }
}
