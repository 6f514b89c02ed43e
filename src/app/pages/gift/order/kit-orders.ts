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

  /** By check-in, the ids of the orders that were there before one went out. */
  private readonly earlier = new Map<string, readonly string[]>();

  /** The form whose questions are being answered. */
  asking?: object;

  /** To be called while the person still looks over size and address, so that the order does not wait for it. */
  async noteEarlier(checkinId: KitId): Promise<void> {
    const sent = this.sentFor(checkinId);
    if (sent.get()) return;
    this.earlier.delete(String(checkinId));
    const orders = await this.listOrders(checkinId).catch(() => undefined);
    // One that went out meanwhile may be among them.
    if (orders && !sent.get()) this.earlier.set(String(checkinId), orders);
  }

  /** Resolves only for an order that was taken. */
  async post(order: GiftOrderPayload): Promise<void> {
    const sent = this.sentFor(order.idCheckin);
    await this.oneOrder.refuseSecond(sent, () => this.isPlaced(order.idCheckin), 'ERRORS.kitAlreadyOrdered');
    await this.oneOrder.send(sent, () => accepted(this.routes.postGift(order)));
  }

  private async isPlaced(checkinId: KitId): Promise<boolean> {
    const earlier = this.earlier.get(String(checkinId)) ?? [];
    return (await this.listOrders(checkinId)).some((id) => !earlier.includes(id));
  }

  private async listOrders(checkinId: KitId): Promise<string[]> {
    const { data } = await recordOf(this.routes.getListMyGift(checkinId));
    return (data?.pedidos ?? []).map(({ id }) => String(id));
  }
}
