/*
 * Collects card data for an order and posts it. The amounts are worked out by summaryOf from the
 * `checkout` input and a copy of the purchase's options; where it gives nothing, the template
 * shows an empty state in place of the form. A submit reads the cards from the form, stops at an
 * obstacle, and otherwise hands the payload to TripOrders with the terms noted when the page was
 * created.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { twoCardOffer } from '../../../core/payment/checkout-rules';
import { OrderEnding } from '../../../core/payment/order-ending';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { formatCreditCardOrderPayload } from '../../../core/payment/payment-payloads';
import { PaymentOptions, ProposalCheckout } from '../../../core/payment/payment-records';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { travellerName } from '../../../core/session/traveller-name';
import { TranslatePipe } from '../../../core/text/texts';
import { cardPaymentForm, cardsOf } from '../../../shared/components/card/card-forms';
import { CardPayment } from '../../../shared/components/card/card-payment';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { cardObstacle } from './card-check';
import { summaryOf } from './order-summary';
import { OrderTotal } from './order-total';
import { TripOrders } from './trip-orders';

/** Takes one card or two, and places the order with them. */
@Component({
  selector: 'page-payment-credit-card',
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>Pagamento com cartão</h1>
        @if (summary(); as summary) {
          <form [formGroup]="form" (ngSubmit)="onSubmit()" novalidate>
            <order-total
              class="card"
              [subject]="'TEXT.purchaseSummary.value' | translate: { passenger }"
              [summary]="summary"
              [options]="paymentOptions"
            />
            <card-payment [form]="form" [offer]="offer()" />
            <div class="page-footer">
              <button type="submit" class="button">{{ 'TEXT.continue' | translate }}</button>
            </div>
          </form>
        } @else {
          <empty-state text="ERRORS.session" />
        }
      </div>
    </ion-content>
  `,
  imports: [CardPayment, EmptyState, IonContent, OrderTotal, PageHeader, ReactiveFormsModule, TranslatePipe],
})
export class PaymentCreditCardPage {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly ending = inject(OrderEnding);
  private readonly orders = inject(TripOrders);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly purchase = inject(TripPurchase);
  /**
   * Read once, at creation. TripOrders.post compares it with the terms at the time of posting and
   * refuses the order with ERRORS.purchaseChanged if they differ; reading it only on submit would
   * hide a change made while this page was open.
   */
  private readonly terms = this.purchase.terms();

  /** The prices that the person has agreed to, after any coupon. */
  readonly checkout = input<ProposalCheckout>({});

  /**
   * A copy, so that the summary, the offer and the payload rest on the same choice. Spreading
   * undefined gives an empty object, so a purchase without options doesn't throw here;
   * TripOrders.post throws ERRORS.session for it.
   */
  protected readonly paymentOptions: PaymentOptions = { ...this.purchase.options() };
  protected readonly passenger = travellerName(this.session);
  protected readonly form = cardPaymentForm();
  /**
   * `paymentOptions` is a plain field and no signal, so a new `checkout` is what brings a new
   * summary or offer.
   */
  protected readonly summary = computed(() => summaryOf(this.checkout(), this.paymentOptions));
  protected readonly offer = computed(() => twoCardOffer(this.checkout(), this.paymentOptions));

  protected async onSubmit(): Promise<void> {
    const cards = cardsOf(this.form);
    const obstacle = cardObstacle(cards, this.checkout().valorMinimoCartao);
    // An obstacle without a message ends the submit with no word from here; one with a message is
    // told first. Neither sends anything.
    if (obstacle?.message) this.errors.handleError(obstacle);
    if (obstacle) return;
    // The `async` arrow turns an error thrown while the payload is built into a rejected promise,
    // the same form in which a refusal by TripOrders.post arrives.
    await this.requests.send(
      async () => this.orders.post(formatCreditCardOrderPayload(this.paymentOptions, ...cards), this.terms),
      () => this.ending.finish({ page: 'PaymentSentPage', params: {} }),
      { once: true, failed: this.errors.handleError },
    );
  }
}
