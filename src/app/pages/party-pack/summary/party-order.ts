import { Injectable, inject } from '@angular/core';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import { GenericPaymentData, GenericPaymentRequest, PartyOrderAnswer } from '../../../core/party-pack/party-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { orderPayload } from './order-payload';

/** Places a purchase in the name of whoever is signed in. Each call is a new order. */
@Injectable({ providedIn: 'root' })
export class PartyOrder {
  private readonly partyPacks = inject(PartyPackService);
  private readonly session = inject(SessionStore);

  async place(
    metadata: GenericPaymentData['metadata'],
    payment?: GenericPaymentRequest,
  ): Promise<PartyOrderAnswer | null> {
    const user = this.session.getSessionUser();
    if (!user) throw new Error('ERRORS.session');
    return this.partyPacks.orderPartyPack(user.id, orderPayload(metadata, user.paxId, payment));
  }
}
