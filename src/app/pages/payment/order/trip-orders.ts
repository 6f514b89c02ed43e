import { Injectable, inject } from '@angular/core';
import { PageStack } from '../../../core/navigation/page-stack';
import { OneOrder, SentMark, sentMarks } from '../../../core/payment/one-order';
import { TripOrderAnswer, TripOrderPayload } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { TRIP_ORDERS_IN_DOUBT } from '../../../core/session/belongings';
import { SessionStore } from '../../../core/session/session-store';
import { isOrdered, mayBeOrdered } from '../../../core/trips/order-state';

/** Posts a trip's order, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class TripOrders {
  private readonly oneOrder = inject(OneOrder);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  private readonly sentFor = sentMarks(TRIP_ORDERS_IN_DOUBT);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  /** Orders that the app can't read, and has told of. */
  private readonly told = new Set<number>();

  /** Resolves only for an order that was taken. `terms` are those of the purchase when its price was shown. */
  async post(payload: TripOrderPayload, terms: string): Promise<TripOrderAnswer> {
    if (!this.purchase.options()) throw new Error('ERRORS.session');
    const userId = await this.payments.orderUserId();
    await this.refuseSecond(userId);
    if (terms !== this.purchase.terms()) {
      void this.stack.back();
      throw new Error('ERRORS.purchaseChanged');
    }
    const answer = await this.send(userId, () => this.payments.postOrder(payload, userId));
    this.purchase.ordered();
    return answer;
  }

  /** In the place of a voucher that has just been cancelled. */
  async postNewVoucher(payload: TripOrderPayload): Promise<TripOrderAnswer> {
    const userId = await this.payments.orderUserId();
    return this.send(userId, () => this.payments.postOrder(payload, userId, true));
  }

  /** A trip is bought twice only where the list says that its first order no longer stands. */
  private send(userId: number, post: () => Promise<TripOrderAnswer>): Promise<TripOrderAnswer> {
    return this.oneOrder.send(this.sent(userId), post, { stays: true });
  }

  /** An order of this trip holds up none of an upgrade, nor of the next year's trip. */
  private sent(userId: number): SentMark {
    return this.sentFor(`${userId}/${this.session.getProposal()?.id}`);
  }

  /**
   * The other parent may have ordered, or this phone, whose answer was lost. Of a state that the app doesn't know it
   * only tells, once: who buys all the same has seen the order on the home, and means it.
   */
  private async refuseSecond(userId: number): Promise<void> {
    const orders = await this.oneOrder.earlier(this.sent(userId), () => this.payments.getPaymentOrder(userId));
    if (!orders || !mayBeOrdered(orders) || (!isOrdered(orders) && orders.every(({ id }) => this.told.has(id)))) return;
    for (const { id } of orders) this.told.add(id);
    this.oneOrder.refuse();
  }
}
