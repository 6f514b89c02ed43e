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
import { OneOrder, sentMarks } from '../../../core/payment/one-order';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { orderPayload } from './order-payload';
import { isOrdered } from './summary-rules';

/** Places a purchase in the name of whoever is signed in, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class PartyOrder {
  private readonly oneOrder = inject(OneOrder);
  private readonly partyPacks = inject(PartyPackService);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  /** Kept here and not in a page: the next try may come by another way of paying. */
  private readonly sentFor = sentMarks();
  /** What went out last for a check-in: after a lost answer the next try may be for something else. */
  private readonly lastSent = new Map<number, PartyPackSelection>();

  /** Resolves only for an order that was taken. */
  async place(metadata: GenericPaymentData['metadata'], payment?: GenericPaymentRequest): Promise<PartyOrderAnswer> {
    const user = this.session.getSessionUser();
    if (!user) throw new Error('ERRORS.session');
    const isPlaced = async (): Promise<boolean> => {
      const packs = await recordOf(this.partyPacks.getPurchasedPacks(user.paxId));
      return isOrdered(metadata, packs) || isOrdered(this.lastSent.get(metadata.checkinId) ?? metadata, packs);
    };
    const sent = this.sentFor(metadata.checkinId);
    await this.oneOrder.refuseSecond(sent, isPlaced, 'ERRORS.partiesAlreadyOrdered');
    if (metadata.offeredOn && metadata.offeredOn !== Utils.currentDate0()) {
      // Lots end with a day. The choice, or the home, has the prices of today.
      void this.stack.backTo('PartyPackPurchasePage').then((there) => there || this.stack.backToHome());
      throw new Error('ERRORS.purchaseChanged');
    }
    this.lastSent.set(metadata.checkinId, metadata);
    const answer = await this.oneOrder.send(sent, () => {
      const answer = this.partyPacks.orderPartyPack(user.id, orderPayload(metadata, user.paxId, payment));
      // What is still to be paid, by slip or PIX, stands in the record. Any other order needs no more than a yes.
      return payment && !payment.creditCardInfos ? recordOf(answer) : carriedOut(answer).then(() => ({}));
    });
    sent.set(false);
    return answer;
  }
}
