import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { onTopic } from '../../../core/feedback/event-bus';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { orderStep } from '../../../core/payment/checkout-rules';
import { OrderEnding } from '../../../core/payment/order-ending';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { formatOrderPayload } from '../../../core/payment/payment-payloads';
import { PaymentOptions, ProposalCheckout } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { travellerName } from '../../../core/session/traveller-name';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { orderEnd } from '../order/order-end';
import { OrderSummary, summaryOf } from '../order/order-summary';
import { OrderTotal } from '../order/order-total';
import { TripOrders } from '../order/trip-orders';
import { EVENT_SET_SIGNATURE, Signatures } from './signatures';

/** Coupons that need no payment once they have brought the totals to nothing. */
const FREE_COUPONS = ['PD', 'CP', 'CA'];

/** Has the contract signed, and then orders or hands over to the card page. */
@Component({
  selector: 'page-resp-signature',
  templateUrl: './resp-signature-page.html',
  styles: `
    .box {
      display: grid;
      place-content: center;
      place-items: center;
      gap: 8px;
      min-height: 164px;
      padding: 0;
      overflow: hidden;
      border: 2px dashed var(--ocean);
      border-radius: var(--radius);
      background: var(--white);
      color: var(--ocean);
      font: inherit;
      font-weight: 600;
    }
    .box:disabled {
      border: 2px solid var(--line);
    }
    img {
      max-width: 100%;
      max-height: 160px;
    }
    .link {
      align-self: start;
      padding: 0;
    }
  `,
  imports: [AssetIcon, IonContent, OrderTotal, PageHeader, TranslatePipe],
})
export class RespSignaturePage implements OnInit {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly ending = inject(OrderEnding);
  private readonly orders = inject(TripOrders);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly signatures = inject(Signatures);
  protected readonly stack = inject(PageStack);

  readonly proposalCheckout = input<ProposalCheckout>();

  protected readonly signature = signal<string | undefined>(undefined);
  /** The server has it: it can no longer be drawn anew. */
  protected readonly alreadySigned = signal(false);
  protected readonly paymentOptions: PaymentOptions = { ...this.session.getCustom('paymentOptions') };
  protected readonly passenger = travellerName(this.session);
  protected readonly summary = signal<OrderSummary | undefined>(undefined);
  private readonly terms = this.purchase.terms();

  constructor() {
    onTopic<{ signature: string }>(EVENT_SET_SIGNATURE, ({ signature }) => this.signature.set(signature));
  }

  ngOnInit(): void {
    if (this.paymentOptions.paymentMethodId) void this.loadPrice();
    void this.requests.load(
      () => this.signatures.getSignature(),
      (signature) => {
        this.signature.set(signature);
        this.alreadySigned.set(!!signature);
      },
      { failed: this.errors.handleError },
    );
  }

  protected async onSubmit(): Promise<void> {
    const signature = this.signature();
    if (!signature) return this.errors.handleError('TEXT.respSignature.emptySignatureSend');
    if (this.paymentOptions.paymentMethodId && !this.summary()) return this.loadPrice();
    await this.requests.send(
      async () => {
        if (!this.alreadySigned()) await this.signatures.postSignature(signature);
        this.alreadySigned.set(true);
      },
      () => this.goToPaymentPage(),
      { key: 'signature', failed: this.errors.handleError },
    );
  }

  /** A message opens this page without prices, and nobody is to order without seeing them. */
  private async loadPrice(): Promise<void> {
    const known = this.proposalCheckout() ?? (this.purchase.coupon() && this.purchase.cache().cupomProposal);
    await this.requests.load(
      async () => known ?? this.payments.getProposalCheckout(!!this.paymentOptions.pgc),
      (checkout) => {
        this.summary.set(summaryOf(checkout, this.paymentOptions));
        if (!this.summary()) throw new Error('The prices do not cover the choice');
      },
      { failed: this.errors.handleError },
    );
  }

  private async goToPaymentPage(): Promise<void> {
    const checkout = this.proposalCheckout();
    const payment = this.paymentOptions;
    const coupon = this.purchase.coupon();
    const step = orderStep(checkout, payment, coupon, FREE_COUPONS);
    if (!step) return this.errors.handleError(new Error('ERRORS.session'));
    if (!step.post) return void (await this.stack.push('PaymentCreditCardPage', { checkout }));

    await this.requests.send(
      () => this.orders.post(formatOrderPayload(payment), this.terms),
      async (answer) => {
        const keep = step.end === 'PaymentServiceVoucherPage' ? 1 : 2;
        await this.ending.finish(orderEnd(step.end, { answer, payment, coupon }), keep);
        // Opened from the home, this page is itself the second.
        await this.stack.remove('RespSignaturePage');
      },
      { once: true, failed: this.errors.handleError },
    );
  }
}
