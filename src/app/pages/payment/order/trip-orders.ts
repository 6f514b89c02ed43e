import { Injectable, inject } from '@angular/core';
import { mayHaveBeenTaken } from '../../../core/http/answers';
import { OrderStatus } from '../../../core/ids';
import { PageStack } from '../../../core/navigation/page-stack';
import { TripOrderAnswer, TripOrderPayload } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';

/** Posts a trip's order, never twice by mistake. */
@Injectable({ providedIn: 'root' })
export class TripOrders {
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  private readonly stack = inject(PageStack);

  /** Resolves only for an order that was taken. `terms` are those of the purchase when its price was shown. */
  async post(payload: TripOrderPayload, terms: string): Promise<TripOrderAnswer> {
    const userId = await this.payments.orderUserId();
    if (this.purchase.cache().orderSent) await this.refuseSecondOrder(userId);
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

  private async send(payload: TripOrderPayload, userId: number, newVoucher: boolean): Promise<TripOrderAnswer> {
    this.purchase.updateCache({ orderSent: true });
    try {
      return await this.payments.postOrder(payload, userId, newVoucher);
    } catch (failure) {
      if (!mayHaveBeenTaken(failure)) this.purchase.updateCache({ orderSent: false });
      throw failure;
    }
  }

  /** An answer that was lost says nothing about the order; the list of orders does. */
  private async refuseSecondOrder(userId: number): Promise<void> {
    const orders = await this.payments.getPaymentOrder(userId);
    if (orders.every(({ statusId }) => statusId === OrderStatus.CANCELED)) return;
    // Said once: who has seen the order on the home and buys again means it.
    this.purchase.updateCache({ orderSent: false });
    void this.stack.backToFirst();
    throw new Error('ERRORS.orderAlreadyPlaced');
  }
}
