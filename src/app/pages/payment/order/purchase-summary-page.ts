import { Component, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { CentavosPipe } from '../../../core/money/money-pipes';
import { PageStack } from '../../../core/navigation/page-stack';
import { orderStep, priceOf, rateOf } from '../../../core/payment/checkout-rules';
import { OrderEnding } from '../../../core/payment/order-ending';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { formatOrderPayload } from '../../../core/payment/payment-payloads';
import { PaymentOptions, ProposalCheckout } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { travellerName } from '../../../core/session/traveller-name';
import { TranslatePipe } from '../../../core/text/texts';
import { SummaryScreen } from '../../../shared/components/checkout/summary-screen';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ValueLine } from '../../../shared/components/value-line';
import { PaymentChoice } from '../plan/payment-choice';
import { orderEnd } from './order-end';
import { OrderSummary, summaryOf } from './order-summary';
import { OrderTotal } from './order-total';
import { TripOrders } from './trip-orders';

/** Coupons that need no payment once they have brought the totals to nothing. */
const FREE_COUPONS = ['PD', 'CP', 'CA', 'PI'];
/** Coupons of guests, who have rules to accept. */
const GUEST_COUPONS = ['CA', 'CP'];

/** What the screen says, and so what is ordered. */
interface Shown {
  readonly checkout: ProposalCheckout;
  readonly options: PaymentOptions;
  readonly passenger: string;
  readonly summary: OrderSummary;
  readonly terms: string;
}

/** What is being bought, for how much, and the tap that orders it. */
@Component({
  selector: 'page-purchase-summary',
  templateUrl: './purchase-summary-page.html',
  imports: [CentavosPipe, EmptyState, IonContent, OrderTotal, PageHeader, SummaryScreen, TranslatePipe, ValueLine],
})
export class PurchaseSummaryPage implements ViewWillEnter {
  private readonly choice = inject(PaymentChoice);
  private readonly errors = inject(PaymentErrorHandler);
  private readonly modals = inject(ModalInjectable);
  private readonly ending = inject(OrderEnding);
  private readonly orders = inject(TripOrders);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  protected readonly shown = signal<Shown | undefined>(undefined);
  protected readonly failed = signal(false);

  ionViewWillEnter(): void {
    if (!this.current()) void this.load();
  }

  protected readonly insertCupom = async (): Promise<void> => {
    const shown = this.current();
    if (!shown) return this.renew();
    const { options } = shown;
    const params = { paymentValues: options, textoCupom: 'viagem', tipoCupom: 2 };
    const checkout = await this.modals.present<ProposalCheckout>('CupomPage', params);
    if (checkout) await this.present(checkout, options, this.purchase.terms());
  };

  protected readonly onContinueClick = async (): Promise<void> => {
    const shown = this.current();
    if (!shown) return this.renew();
    const guest = GUEST_COUPONS.includes(shown.checkout.cupom?.tipoCupom ?? '');
    if (guest && !(await this.modals.present<boolean>('CupomAuthorizationPage'))) return;
    // The rules may have lain open over midnight, which ends the coupon.
    if (!this.current()) return this.renew();
    await this.goToPaymentPage(shown);
  };

  /** Nothing without a price, or when a page above this one has changed the purchase. */
  private current(): Shown | undefined {
    const shown = this.shown();
    return shown?.terms === this.purchase.terms() ? shown : undefined;
  }

  /** Another day ends a coupon and may bring another price or plan: the next tap must not order that unseen. */
  private async renew(): Promise<void> {
    const before = this.shown()?.summary;
    await this.load();
    const now = this.shown()?.summary;
    const changed = before && now && JSON.stringify(before) !== JSON.stringify(now);
    if (changed) this.errors.handleError(new Error('ERRORS.purchaseChanged'));
  }

  private async load(): Promise<void> {
    this.purchase.setCoupon(null);
    const options = this.purchase.options();
    if (!options) return this.fail(new Error('ERRORS.session'));
    const terms = this.purchase.terms();
    await this.requests.load(
      () => this.payments.getProposalCheckout(!!options.pgc),
      (checkout) => this.present(checkout, options, terms),
      { failed: (failure) => this.fail(failure) },
    );
  }

  /** The plan may have been chosen on another day, also where the coupon's sheet has lain open since. */
  private async present(checkout: ProposalCheckout, options: PaymentOptions, terms: string): Promise<void> {
    const aliquota = rateOf(checkout, options);
    const unchanged = terms === this.purchase.terms();
    if (unchanged) this.purchase.choose({ aliquota });
    this.setValues(checkout, { ...options, aliquota }, unchanged ? this.purchase.terms() : terms);
    if (!this.shown() || (options.installments ?? 1) <= 1 || priceOf(checkout, options).installment) return;
    // With fewer days to the trip a plan may be no longer on offer. Within a day it is only not listed here.
    if (!this.choice.outdated) return;
    await this.stack.backTo('PaymentMethodPage');
    this.errors.handleError(new Error('ERRORS.purchaseChanged'));
  }

  private setValues(checkout: ProposalCheckout, options: PaymentOptions, terms: string): void {
    const summary = summaryOf(checkout, options);
    if (summary) this.shown.set({ checkout, options, passenger: travellerName(this.session), summary, terms });
    else this.fail(new Error('The prices do not cover the choice'));
  }

  private fail(failure: unknown): void {
    this.shown.set(undefined);
    this.failed.set(true);
    this.errors.handleError(failure);
  }

  private async goToPaymentPage({ checkout, options: payment, terms }: Shown): Promise<void> {
    const coupon = this.purchase.coupon();
    const step = orderStep(checkout, payment, coupon, FREE_COUPONS);
    if (!step) return this.errors.handleError(new Error('ERRORS.session'));
    if (!step.post) return void (await this.stack.push('PaymentCreditCardPage', { checkout }));

    const descontoTotal = checkout.aVista?.valorTotal === 0;
    await this.requests.send(
      () => this.orders.post(formatOrderPayload(payment), terms),
      (answer) => this.ending.finish(orderEnd(step.end, { answer, payment, coupon, descontoTotal })),
      { once: true, failed: this.errors.handleError },
    );
  }
}
