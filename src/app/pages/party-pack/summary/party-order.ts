import { Injectable, inject } from '@angular/core';
import { carriedOut, recordOf } from '../../../core/http/answers';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import {
  GenericPaymentData,
  GenericPaymentRequest,
  PartyOrderAnswer,
  PartyPackSelection,
} from '../../../core/party-pack/party-purchase';
import { PageStack } from '../../../core/navigation/page-stack';
import { OneOrder, SentMark } from '../../../core/payment/one-order';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { PurchasedParties } from '../orders/purchased-parties';
import { orderPayload } from './order-payload';
import { isOrdered } from './summary-rules';

/** Places a purchase in the name of whoever is signed in, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class PartyOrder {
  private readonly oneOrder = inject(OneOrder);
  private readonly partyPacks = inject(PartyPackService);
  private readonly purchased = inject(PurchasedParties);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  /**
   * By check-in, what went out and was not clearly refused. Kept here and not in a page: the next try may come by another
   * way of paying, or be for something else.
   */
  private readonly unsettled = new Map<string, PartyPackSelection>();

  /** Resolves only for an order that was taken. */
  async place(metadata: GenericPaymentData['metadata'], payment?: GenericPaymentRequest): Promise<PartyOrderAnswer> {
    const user = this.session.getSessionUser();
    if (!user) throw new Error('ERRORS.session');
    const checkinId = String(metadata.checkinId);
    const sent: SentMark = {
      get: () => this.unsettled.has(checkinId),
      set: (isSent) => void (isSent ? this.unsettled.set(checkinId, metadata) : this.unsettled.delete(checkinId)),
    };
    const isPlaced = async (): Promise<boolean> => {
      const packs = await this.purchased.fetch();
      return [metadata, this.unsettled.get(checkinId)!].some((each) => isOrdered(each, packs));
    };
    await this.oneOrder.refuseSecond(sent, isPlaced, 'ERRORS.partiesAlreadyOrdered');
    if (Utils.isOver(metadata.offeredOn)) {
      // Lots end with a day. The choice, or the home, has the prices of today.
      void this.stack.backTo('PartyPackPurchasePage').then((there) => there || this.stack.backToHome());
      throw new Error('ERRORS.purchaseChanged');
    }
    const answer = await this.oneOrder.send(sent, () => {
      const answer = this.partyPacks.orderPartyPack(user.id, orderPayload(metadata, user.paxId, payment));
      // What is still to be paid, by slip or PIX, stands in the record. Any other order needs no more than a yes.
      return payment && !payment.creditCardInfos ? recordOf(answer) : carriedOut(answer).then(() => ({}));
    });
    sent.set(false);
    return answer;
  }
}
