import { Injectable, inject } from '@angular/core';
import { accepted, recordOf } from '../../../core/http/answers';
import { GiftRoutes } from '../../../core/kit/gift-routes';
import { GiftOrderPayload, KitAnswer, KitId } from '../../../core/kit/kit-records';
import { OneOrder, SentMark } from '../../../core/payment/one-order';

/** Posts a kit's order, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class KitOrders {
  private readonly oneOrder = inject(OneOrder);
  private readonly routes = inject(GiftRoutes);
  /**
   * The check-ins with an order that was not answered. Each is one passenger's, so they hold up no other, and stay while
   * a responsible orders for one child and comes back to the first.
   */
  private readonly unanswered = new Set<KitId>();

  /** Resolves only for an order that was taken. */
  async post(order: GiftOrderPayload): Promise<KitAnswer | null> {
    const { idCheckin } = order;
    const sent: SentMark = {
      get: () => this.unanswered.has(idCheckin),
      set: (sent) => void (sent ? this.unanswered.add(idCheckin) : this.unanswered.delete(idCheckin)),
    };
    await this.oneOrder.refuseSecond(sent, () => this.isPlaced(idCheckin), 'ERRORS.kitAlreadyOrdered');
    const answer = await this.oneOrder.send(sent, () => accepted(this.routes.postGift(order)));
    sent.set(false);
    return answer;
  }

  private async isPlaced(checkinId: KitId): Promise<boolean> {
    const { data } = await recordOf(this.routes.getListMyGift(checkinId));
    return !!data?.pedidos?.length;
  }
}
