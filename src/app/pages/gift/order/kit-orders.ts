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
  /** By check-in, what the order waits for: that list, or a few seconds. */
  private readonly noted = new Map<string, Promise<unknown>>();

  /** The form whose questions are being answered. */
  asking?: object;

  /** To be called while the person still looks over size and address, so that the order hardly ever waits for it. */
  noteEarlier(checkinId: KitId): void {
    const sent = this.sentFor(checkinId);
    if (sent.get()) return;
    const key = String(checkinId);
    this.earlier.delete(key);
    const note = async (): Promise<void> => {
      const orders = await this.listOrders(checkinId);
      // One that went out meanwhile may be among them.
      if (!sent.get()) this.earlier.set(key, orders);
    };
    this.noted.set(key, this.oneOrder.earlier(sent, note));
  }

  /** Resolves only for an order that was taken. */
  async post(order: GiftOrderPayload): Promise<void> {
    const sent = this.sentFor(order.idCheckin);
    await this.oneOrder.refuseSecond(sent, () => this.isPlaced(order.idCheckin), 'ERRORS.kitAlreadyOrdered');
    await this.noted.get(String(order.idCheckin));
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
