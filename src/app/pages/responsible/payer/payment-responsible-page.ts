/*
 * Offers two ways on and first tidies the page stack. Paying oneself starts the purchase with
 * `paymentResp` 1 and goes to the explanation. Naming somebody else just opens the first of two
 * forms, and the purchase learns of that payer, as 2, once FinancialRespService has saved him.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';

/** Asks who pays the trip: the responsible, or somebody else. */
@Component({
  selector: 'page-payment-responsible',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <result-screen tone="neutral" icon="wallet" heading="TEXT.payment.paymentResponsible.title">
        <p>{{ 'TEXT.payment.paymentResponsible.subtitle' | translate }}</p>
        <button type="button" class="button" (click)="payMyself()">
          {{ 'TEXT.payment.paymentResponsible.btn1' | translate }}
        </button>
        <button type="button" class="button outlined" (click)="nameOtherPayer()">
          {{ 'TEXT.payment.paymentResponsible.btn2' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class PaymentResponsiblePage implements OnInit {
  private readonly purchase = inject(TripPurchase);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** Reached through the medical record, whose pages are not to be gone back to. */
  readonly medical = input(false);

  ngOnInit(): void {
    // Asked here because in the constructor the input would still hold its default, false, and the
    // stack would be left as it is.
    if (this.medical()) void this.stack.keepFirst();
    // The voucher that it showed has just been cancelled.
    if (this.session.getCustom('voucher')) void this.stack.remove('PaymentServiceVoucherPage');
  }

  protected payMyself(): void {
    // Comes before the push, so that the choice is in the purchase when the next page opens.
    this.purchase.begin({ paymentResp: 1 });
    void this.stack.push('PaymentExplanationPage');
  }

  /**
   * Whoever turns back before the second form is saved leaves the purchase as it was, for nothing
   * is written to it here.
   */
  protected nameOtherPayer(): void {
    void this.stack.push('FinancialRespDocsPage');
  }
}
