/*
 * Shows the contract signature, lets a new one arrive from the pad, and sends it before the
 * purchase goes on. The page first asks Signatures for a picture that is already kept; a drawing
 * made later comes in over the event bus. Submitting uploads the signature where that is still
 * needed and then branches on the proposalCheckout input: without it the user goes home with a
 * message, with it the order step decides between posting the order and opening the card page. The
 * purchase's options and terms are read once, when the page is created, and serve both the
 * displayed summary and the order.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { onTopic } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { orderStep } from '../../../core/payment/checkout-rules';
import { OrderEnding } from '../../../core/payment/order-ending';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { formatOrderPayload } from '../../../core/payment/payment-payloads';
import { PaymentOptions, ProposalCheckout } from '../../../core/payment/payment-records';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { travellerName } from '../../../core/session/traveller-name';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { orderEnd } from '../order/order-end';
import { summaryOf } from '../order/order-summary';
import { OrderTotal } from '../order/order-total';
import { TripOrders } from '../order/trip-orders';
import { EVENT_SET_SIGNATURE, Signatures } from './signatures';

/** Coupons that need no payment once they have brought the totals to nothing. */
const FREE_COUPONS = ['PD', 'CP', 'CA'];

/**
 * Has the contract signed. Opened by a purchase, with its prices, it then orders or hands over to the card page; opened
 * by a message it asks for a signature and nothing else.
 */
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
  private readonly modals = inject(ModalInjectable);
  private readonly orders = inject(TripOrders);
  private readonly purchase = inject(TripPurchase);
  private readonly requests = pageRequests();
  private readonly signatures = inject(Signatures);
  protected readonly stack = inject(PageStack);

  readonly proposalCheckout = input<ProposalCheckout>();

  /**
   * Holds either the address of a stored picture or the data address that the pad published. A
   * loaded picture also sets alreadySigned, so a stored address is not uploaded as if it were a
   * new drawing.
   */
  protected readonly signature = signal<string | undefined>(undefined);
  /** The server has it: it can no longer be drawn anew. */
  protected readonly alreadySigned = signal(false);
  /**
   * A shallow copy, so replacing a field in the purchase's options later does not alter what this
   * page shows and orders. Spreading undefined gives an empty object, in which case there is no
   * paymentMethodId and no summary.
   */
  protected readonly paymentOptions: PaymentOptions = { ...this.purchase.options() };
  protected readonly passenger = travellerName(inject(SessionStore));
  /**
   * Stays undefined without a checkout or a payment method, and also when summaryOf finds no
   * price. goToPaymentPage relies on this to refuse an order.
   */
  protected readonly summary = computed(() => {
    const checkout = this.proposalCheckout();
    return checkout && this.paymentOptions.paymentMethodId ? summaryOf(checkout, this.paymentOptions) : undefined;
  });
  private readonly terms = this.purchase.terms();

  constructor() {
    // The pad publishes while this page waits beneath it, so the subscription is made at
    // construction. It replaces the picture but leaves alreadySigned alone, which is what makes
    // onSubmit upload the drawing.
    onTopic<{ signature: string }>(EVENT_SET_SIGNATURE, ({ signature }) => this.signature.set(signature));
  }

  ngOnInit(): void {
    void this.requests.load(
      () => this.signatures.getSignature(),
      (signature) => {
        this.signature.set(signature);
        // An undefined answer means that nothing is stored yet, so the flag stays false and a
        // drawing is required.
        this.alreadySigned.set(!!signature);
      },
      { failed: this.errors.handleError },
    );
  }

  protected async onSubmit(): Promise<void> {
    const signature = this.signature();
    if (!signature) return this.errors.handleError('TEXT.respSignature.emptySignatureSend');
    await this.requests.send(
      async () => {
        // The flag is raised after the upload has resolved. A failed upload therefore leaves it
        // false and the next attempt sends the picture again, while a retry after a failed order
        // skips the upload.
        if (!this.alreadySigned()) await this.signatures.postSignature(signature);
        this.alreadySigned.set(true);
      },
      () => (this.proposalCheckout() ? this.goToPaymentPage() : this.goHome()),
      { key: 'signature', failed: this.errors.handleError },
    );
  }

  private async goHome(): Promise<void> {
    await this.stack.backToHome();
    // Opened after the navigation has finished, so that the message appears over the home page;
    // nothing waits for it to be closed.
    void this.modals.openGenericMessage({
      title: 'Assinatura recebida',
      message: 'A assinatura do contrato já está conosco.',
    });
  }

  private async goToPaymentPage(): Promise<void> {
    const checkout = this.proposalCheckout();
    const payment = this.paymentOptions;
    const coupon = this.purchase.coupon();
    // Nobody is to order without having seen the price.
    const step = this.summary() && orderStep(checkout, payment, coupon, FREE_COUPONS);
    // Reached when there is no summary or when orderStep offers no way on. Both stop here, before
    // anything is ordered.
    if (!step) return this.errors.handleError(new Error('ERRORS.session'));
    // A step without post places no order here: the card page receives the checkout and continues
    // from there.
    if (!step.post) return void (await this.stack.push('PaymentCreditCardPage', { checkout }));

    await this.requests.send(
      () => this.orders.post(formatOrderPayload(payment), this.terms),
      async (answer) => {
        // The voucher screen passes 1 and the other ends pass 2. With 2, this page can be among
        // those kept, which is why it is removed by name once the ending is done.
        const keep = step.end === 'PaymentServiceVoucherPage' ? 1 : 2;
        await this.ending.finish(orderEnd(step.end, { answer, payment, coupon }), keep);
        // Opened from the home, this page is itself the second.
        await this.stack.remove('RespSignaturePage');
      },
      { once: true, failed: this.errors.handleError },
    );
  }
}
