import { Injectable, inject } from '@angular/core';
import { mayHaveBeenTaken, recordOf } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import {
  GenericPaymentData,
  GenericPaymentRequest,
  PartyOrderAnswer,
  PartyPackSelection,
} from '../../../core/party-pack/party-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { orderPayload } from './order-payload';
import { isOrdered } from './summary-rules';

/** Places a purchase in the name of whoever is signed in, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class PartyOrder {
  private readonly partyPacks = inject(PartyPackService);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  /** Kept here and not in a page: the next try may come by another way of paying. */
  private answerLost = false;

  constructor() {
    this.session.onTripChange(() => (this.answerLost = false));
  }

  /** Resolves only for an order that was taken. */
  async place(metadata: GenericPaymentData['metadata'], payment?: GenericPaymentRequest): Promise<PartyOrderAnswer> {
    const user = this.session.getSessionUser();
    if (!user) throw new Error('ERRORS.session');
    if (this.answerLost) await this.refuseSecondOrder(metadata, user.paxId);
    try {
      return await recordOf(this.partyPacks.orderPartyPack(user.id, orderPayload(metadata, user.paxId, payment)));
    } catch (failure) {
      this.answerLost ||= mayHaveBeenTaken(failure);
      throw failure;
    }
  }

  /** An answer that was lost says nothing about the order; the list of orders does. */
  private async refuseSecondOrder(selection: PartyPackSelection, paxId?: number): Promise<void> {
    if (!isOrdered(selection, await recordOf(this.partyPacks.getPurchasedPacks(paxId)))) return;
    // Said once: who has seen the order and buys again means it.
    this.answerLost = false;
    void this.stack.backToFirst();
    throw new Error('ERRORS.partiesAlreadyOrdered');
  }
}
