import { Injectable, inject } from '@angular/core';
import { soon } from '../../../core/feedback/soon';
import { carriedOut, isClearNo, recordOf } from '../../../core/http/answers';
import { PartyPackRoute } from '../../../core/party-pack/party-pack-route';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import { GenericPaymentData, GenericPaymentRequest, PartyOrderAnswer } from '../../../core/party-pack/party-purchase';
import { PageStack } from '../../../core/navigation/page-stack';
import { OneOrder, SentMark, sentMarks } from '../../../core/payment/one-order';
import { PARTY_ORDERS_IN_DOUBT } from '../../../core/session/belongings';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { PurchasedParties } from '../orders/purchased-parties';
import { orderPayload } from './order-payload';
import { Ordered, isOrdered, isOutdated } from './summary-rules';

/** Places a purchase in the name of whoever is signed in, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class PartyOrder {
  private readonly oneOrder = inject(OneOrder);
  private readonly partyPacks = inject(PartyPackService);
  private readonly purchased = inject(PurchasedParties);
  private readonly routes = inject(PartyPackRoute);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  /** By check-in. Kept here and not in a page: the next try may come by another way of paying, or be for something else. */
  readonly sentFor = sentMarks<Ordered>(PARTY_ORDERS_IN_DOUBT);

  /** Resolves only for an order that was taken. */
  async place(metadata: GenericPaymentData['metadata'], payment?: GenericPaymentRequest): Promise<PartyOrderAnswer> {
    const user = this.session.getSessionUser();
    if (!user) throw new Error('ERRORS.session');
    const { checkinId, freepass, parties } = metadata;
    const sent = this.sentFor(checkinId, { freepass, parties });
    const isPlaced = async (): Promise<boolean> => {
      const packs = await this.purchased.fetch();
      return [metadata, sent.get()!].some((each) => isOrdered(each, packs));
    };
    await this.oneOrder.refuseSecond(sent, isPlaced, 'ERRORS.partiesAlreadyOrdered');
    if (Utils.isOver(metadata.offeredOn)) this.chooseAnew();
    const order = (): Promise<PartyOrderAnswer> => {
      const answer = this.partyPacks.orderPartyPack(user.id, orderPayload(metadata, user.paxId, payment));
      // What is still to be paid, by slip or PIX, stands in the record. Any other order needs no more than a yes.
      return payment && !payment.creditCardInfos ? recordOf(answer) : carriedOut(answer).then(() => ({}));
    };
    const send = (): Promise<PartyOrderAnswer> => this.oneOrder.send(sent, order);
    try {
      return await (freepass ? this.oneOrder.send(this.freePassFor(checkinId), send, { stays: true }) : send());
    } catch (failure) {
      if (isClearNo(failure) && (await this.isOutdated(metadata, user.paxId))) this.chooseAnew();
      throw failure;
    }
  }

  /** Whether this phone has ordered a free pass. */
  freePassFor(checkinId: number): SentMark {
    return this.sentFor(`${checkinId}/freepass`);
  }

  private async isOutdated(metadata: GenericPaymentData['metadata'], paxId?: number): Promise<boolean> {
    const answer = await soon(this.routes.getPartiesPacks(paxId, metadata.checkinId)).catch(() => null);
    const offer = answer?.viagensPacotes?.[0];
    return Boolean(offer?.pacoteDisponivel) && isOutdated(metadata, offer!);
  }

  /** Lots end with a day, and may end during it. A new choice, or the home, has the prices of now. */
  private chooseAnew(): never {
    const choice = 'PartyPackPurchasePage';
    void this.stack.backTo(choice).then((there) => (there ? this.stack.replace(choice) : this.stack.backToHome()));
    throw new Error('ERRORS.purchaseChanged');
  }
}
