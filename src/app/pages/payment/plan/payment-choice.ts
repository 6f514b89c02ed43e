import { Injectable, inject } from '@angular/core';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { PaymentOptions } from '../../../core/payment/payment-records';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';

/** Where both ways of choosing end: in cash with the method, in installments with the plan. */
@Injectable({ providedIn: 'root' })
export class PaymentChoice {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly purchase = inject(TripPurchase);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** The day whose prices the pages show. */
  pricedOn?: string;

  /** Plans were shown, and not today. */
  get outdated(): boolean {
    return Utils.isOver(this.pricedOn);
  }

  /**
   * Notes the choice and goes on. An upgrade never comes with the cancellation guarantee. Plans of another day would only
   * be refused later: those of today are shown first.
   */
  async confirm(
    choice: Required<Pick<PaymentOptions, 'paymentMethodId' | 'installments' | 'aliquota'>>,
    guaranteeAvailable: boolean,
  ): Promise<void> {
    if (this.outdated && (await this.stack.backTo('PaymentMethodPage'))) {
      this.errors.handleError(new Error('ERRORS.purchaseChanged'));
      return;
    }
    const offered = guaranteeAvailable && !this.session.getCustom('upgradeProposal');
    this.purchase.choose(offered ? choice : { ...choice, pgc: false });
    // A coupon was granted for the choice before this one.
    this.purchase.setCoupon(null);
    await this.stack.push(offered ? 'PaymentPgcPage' : 'PurchaseSummaryPage');
  }
}
