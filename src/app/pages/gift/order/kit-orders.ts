import { Injectable, inject } from '@angular/core';
import { accepted, recordOf } from '../../../core/http/answers';
import { GiftRoutes } from '../../../core/kit/gift-routes';
import { GiftOrderPayload, KitId } from '../../../core/kit/kit-records';
import { OneOrder, sentMarks } from '../../../core/payment/one-order';

/** Posts a kit's order, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class KitOrders {
  private readonly oneOrder = inject(OneOrder);
  private readonly routes = inject(GiftRoutes);
  private readonly sentFor = sentMarks();

  /** The form whose questions are being answered. */
  asking?: object;

  /** Resolves only for an order that was taken. */
  async post(order: GiftOrderPayload): Promise<void> {
    const sent = this.sentFor(order.idCheckin);
    await this.oneOrder.refuseSecond(sent, () => this.isPlaced(order.idCheckin), 'ERRORS.kitAlreadyOrdered');
    await this.oneOrder.send(sent, () => accepted(this.routes.postGift(order)));
    sent.set(false);
  }

  private async isPlaced(checkinId: KitId): Promise<boolean> {
    const { data } = await recordOf(this.routes.getListMyGift(checkinId));
    return !!data?.pedidos?.length;
  }
}
