/*
 * Presents the cancellation guarantee with its price and takes the user on to accept or decline
 * it. The proposal is read from the purchase's cache or else loaded through it. Declining is
 * recorded here and leads to the purchase summary. Accepting is not recorded here: that happens on
 * the terms page, which this page opens.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { CentavosPipe } from '../../../core/money/money-pipes';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PriceTag } from '../../../shared/components/price-tag';

/** Offers the cancellation guarantee, which can only be had together with the trip. */
@Component({
  selector: 'page-payment-pgc',
  templateUrl: './payment-pgc-page.html',
  styles: `
    /* Side by side, so that a low screen shows the way to decline as well. */
    .top {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space);
    }
    h1 {
      flex: 1 1 9em;
    }
    .mark {
      flex: none;
      width: 56px;
      height: 56px;
    }
    .link {
      min-height: 0;
      padding: 0;
    }
  `,
  imports: [AssetIcon, CentavosPipe, IonContent, NotLoaded, PageHeader, PriceTag, TranslatePipe],
})
export class PaymentPgcPage implements OnInit {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  protected readonly requests = pageRequests();
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  /**
   * Starts with the cached proposal, if there is one, so that a second visit can show the price at
   * once.
   */
  protected readonly proposalCheckout = signal(this.purchase.cache().pgcProposal);

  ngOnInit(): void {
    // With a proposal at hand no request is started at all.
    if (this.proposalCheckout()) return;
    void this.requests.load(
      () => this.purchase.cached('pgcProposal', () => this.payments.getProposalCheckout(true)),
      this.proposalCheckout.set,
      { failed: this.errors.handleError },
    );
  }

  protected openTerms(): void {
    // Leaves the purchase's pgc choice as it was, so going back from the terms without accepting
    // changes nothing.
    void this.stack.push('PaymentPgcTermsPage');
  }

  protected deny(): void {
    // Chosen before the push, so the summary page already finds the decision in the purchase. The
    // false is explicit and replaces an earlier acceptance if the user came back to decline.
    this.purchase.choose({ pgc: false });
    void this.stack.push('PurchaseSummaryPage');
  }
}
