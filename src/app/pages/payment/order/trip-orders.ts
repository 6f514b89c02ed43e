import { Injectable, inject } from '@angular/core';
import { LoadingEvent } from '../../../core/feedback/loading-event';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { wasRefused } from '../../../core/http/answers';
import { HttpFailure } from '../../../core/http/http-interceptor';
import { OrderStatus } from '../../../core/ids';
import { PageLoader } from '../../../core/navigation/page-loader';
import { PageStack, PageView } from '../../../core/navigation/page-stack';
import { TripOrderAnswer, TripOrderPayload } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';

/** Posts a trip's order, never twice by mistake, and ends the purchase. */
@Injectable({ providedIn: 'root' })
export class TripOrders {
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly pages = inject(PageLoader);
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

  /**
   * Shows the end screen of an order that was taken, with no way back into the purchase: only the first `keep` pages
   * stay below it. Where that screen cannot be had, the person still learns that the order stands.
   */
  async finish({ page, params }: PageView, keep = 1): Promise<void> {
    const end = await this.loading.during(() => this.pages.load(page)).catch(() => undefined);
    if (end && (await this.stack.push(page, params))) return this.stack.keepFirst(keep);
    await this.stack.backToFirst();
    void this.modals.openGenericMessage({ title: 'Pedido enviado', message: 'Acompanhe o seu pedido na Home.' });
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

/** Only a clear no rules a request out: a dropped line or a server that broke down may have come after it. */
export function mayHaveBeenTaken(failure: unknown): boolean {
  if (!(failure instanceof HttpFailure)) return false;
  const rejected = failure.status >= 400 && failure.status < 500;
  return !rejected && !wasRefused(failure);
}
