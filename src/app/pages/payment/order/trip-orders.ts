import { Injectable, inject } from '@angular/core';
import { PageStack } from '../../../core/navigation/page-stack';
import { OneOrder, SentMark } from '../../../core/payment/one-order';
import { TripOrderAnswer, TripOrderPayload } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { mayBeOrdered } from '../../../core/trips/order-state';

/** Posts a trip's order, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class TripOrders {
  private readonly oneOrder = inject(OneOrder);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  private readonly stack = inject(PageStack);
  private readonly sent: SentMark = {
    get: () => this.purchase.cache().orderSent,
    set: (orderSent) => this.purchase.updateCache({ orderSent }),
  };

  /** Resolves only for an order that was taken. `terms` are those of the purchase when its price was shown. */
  async post(payload: TripOrderPayload, terms: string): Promise<TripOrderAnswer> {
    const userId = await this.payments.orderUserId();
    await this.oneOrder.refuseSecond(this.sent, async () => mayBeOrdered(await this.payments.getPaymentOrder(userId)));
    if (terms !== this.purchase.terms()) {
      void this.stack.back();
      throw new Error('ERRORS.purchaseChanged');
    }
    return this.send(payload, userId, false);
  }

  /** In the place of a voucher that has just been cancelled. */
  async postNewVoucher(payload: TripOrderPayload): Promise<TripOrderAnswer> {
    return this.send(payload, await this.payments.orderUserId(), true);
  }

  private send(payload: TripOrderPayload, userId: number, newVoucher: boolean): Promise<TripOrderAnswer> {
    return this.oneOrder.send(this.sent, () => this.payments.postOrder(payload, userId, newVoucher));
  }
}
