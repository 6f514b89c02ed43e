import { Injectable, inject } from '@angular/core';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentOptions } from '../../../core/payment/payment-records';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';

/** Where both ways of choosing end: in cash with the method, in installments with the plan. */
@Injectable({ providedIn: 'root' })
export class PaymentChoice {
  private readonly purchase = inject(TripPurchase);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** Notes the choice and goes on. An upgrade never comes with the cancellation guarantee. */
  confirm(
    choice: Required<Pick<PaymentOptions, 'paymentMethodId' | 'installments' | 'aliquota'>>,
    guaranteeAvailable: boolean,
  ): void {
    const offered = guaranteeAvailable && !this.session.getCustom('upgradeProposal');
    this.purchase.choose(offered ? choice : { ...choice, pgc: false });
    // A coupon was granted for the choice before this one.
    this.purchase.setCoupon(null);
    void this.stack.push(offered ? 'PaymentPgcPage' : 'PurchaseSummaryPage');
  }
}
