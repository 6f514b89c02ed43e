/*
 * Shows the guarantee's clause and takes its acceptance, for two different callers. It loads the
 * passenger's agreement terms and picks out the clause that concerns the guarantee. In the trip's
 * checkout, accepting records the choice in the purchase and moves on to the summary. When the
 * shop opened the page, accepting publishes an event and goes back, leaving the purchase's options
 * untouched.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { EventBus } from '../../../core/feedback/event-bus';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { ContractClause } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { CheckboxComponent } from '../../../shared/components/checkbox';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { chosenPassenger } from '../chosen-passenger';

/** The guarantee's terms and their acceptance, for the trip's checkout and for the shop. */
@Component({
  selector: 'page-payment-pgc-terms',
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.pgc-terms.title' | translate }}</h1>
        @if (pgcTerms()?.texto; as texto) {
          <div class="card"><server-markup [html]="texto" /></div>
        } @else {
          <not-loaded [requests]="requests" />
        }
        <div class="page-footer">
          <checkbox [(checked)]="isChecked">{{ 'TEXT.pgc-terms.agree' | translate }}</checkbox>
          <button type="button" class="button" (click)="accept()">
            {{ 'TEXT.pgc-terms.continue' | translate }}
          </button>
          <button type="button" class="button outlined" (click)="stack.back()">
            {{ 'TEXT.pgc-terms.back' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
  imports: [CheckboxComponent, IonContent, NotLoaded, PageHeader, ServerMarkup, TranslatePipe],
})
export class PaymentPgcTermsPage implements OnInit {
  private readonly bus = inject(EventBus);
  private readonly errors = inject(PaymentErrorHandler);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  protected readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  protected readonly stack = inject(PageStack);

  /** Opened by the shop, which waits for the acceptance to put the plan into its cart. */
  readonly isVelmor = input(false);

  /**
   * Remains undefined when no clause has pgc equal to 1. The template then keeps showing
   * not-loaded, just as before the answer.
   */
  protected readonly pgcTerms = signal<ContractClause | undefined>(undefined);
  protected readonly isChecked = signal(false);
  /**
   * A plain field instead of a signal, because the template does not read it.
   */
  private handedToShop = false;

  ngOnInit(): void {
    void this.requests.load(
      async () => this.payments.getAgreementTerms(chosenPassenger(this.session).paxId, true),
      (clauses) => this.pgcTerms.set(clauses.find(({ pgc }) => pgc === 1)),
      { failed: this.errors.handleError },
    );
  }

  protected accept(): void {
    // Checked ahead of both routes, so neither the checkout nor the shop gets an acceptance
    // without the tick.
    if (!this.isChecked()) {
      this.errors.handleError(new Error('ERRORS.acceptTerms'));
    } else if (!this.isVelmor()) {
      // Recorded before the summary page opens, since that page is to find the choice already
      // made.
      this.purchase.choose({ pgc: true });
      void this.stack.push('PurchaseSummaryPage');
    } else if (!this.handedToShop) {
      // The button can be tapped again while the page is still closing. Raising the flag first
      // keeps a second tap from publishing again, which would tell the shop twice.
      this.handedToShop = true;
      this.bus.publish('adicionarProdutoCarrinho', true);
      void this.stack.back();
    }
  }
}
