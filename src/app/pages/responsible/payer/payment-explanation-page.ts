/*
 * Shows two translated texts with their icons and a button that leads to PaymentMethodPage. It
 * keeps no state and sends no request. PaymentResponsiblePage and FinancialResponsibleInfoPage
 * both lead here, and by then each has had the payer set in TripPurchase.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { PageHeader } from '../../../shared/components/page-header/page-header';

/** Before the way of paying is chosen: what can be done in the app, and what in a store. */
@Component({
  selector: 'page-payment-explanation',
  imports: [AssetIcon, IonContent, PageHeader, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.paymentExplanation.title' | translate }}</h1>
        <section class="card stack">
          <span class="mark"><asset-icon name="phone" /></span>
          <p>
            {{ 'TEXT.paymentExplanation.text1' | translate }}
            <strong>{{ 'TEXT.paymentExplanation.text1Bold' | translate }}</strong>
          </p>
        </section>
        <section class="card stack">
          <span class="mark"><asset-icon name="agency" /></span>
          <p>
            {{ 'TEXT.paymentExplanation.text2' | translate }}
            <strong>{{ 'TEXT.paymentExplanation.text2Bold' | translate }}</strong>
          </p>
        </section>
        <div class="page-footer">
          <button type="button" class="button" (click)="goOn()">{{ 'TEXT.paymentExplanation.btn' | translate }}</button>
        </div>
      </div>
    </ion-content>
  `,
})
export class PaymentExplanationPage {
  private readonly stack = inject(PageStack);

  /**
   * Nothing about the payer goes along with the push: `paymentResp`, 1 for the responsible himself
   * and 2 for another person, stays in TripPurchase. RespDocsPage pushes the same next page
   * directly, so that page cannot count on this one having been seen.
   */
  protected goOn(): void {
    void this.stack.push('PaymentMethodPage');
  }
}
