import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AppConstants } from '../../../core/app-constants';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { CentavosPipe } from '../../../core/money/money-pipes';
import { PageStack } from '../../../core/navigation/page-stack';
import { orderStep } from '../../../core/payment/checkout-rules';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { formatOrderPayload } from '../../../core/payment/payment-payloads';
import { PaymentOptions, ProposalCheckout } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ValueLine } from '../../../shared/components/value-line';
import { orderEnd } from './order-end';
import { OrderSummary, summaryOf } from './order-summary';
import { OrderTotal } from './order-total';
import { TripOrders } from './trip-orders';

/** Coupons that need no payment once they have brought the totals to nothing. */
const FREE_COUPONS = ['PD', 'CP', 'CA', 'PI'];
/** Coupons of guests, who have rules to accept. */
const GUEST_COUPONS = ['CA', 'CP'];

/** What is being bought, for how much, and the tap that orders it. */
@Component({
  selector: 'page-purchase-summary',
  templateUrl: './purchase-summary-page.html',
  styles: `
    .discount {
      color: var(--success);
    }
  `,
  imports: [AssetIcon, CentavosPipe, EmptyState, IonContent, OrderTotal, PageHeader, TranslatePipe, ValueLine],
})
export class PurchaseSummaryPage implements OnInit {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly modals = inject(ModalInjectable);
  private readonly orders = inject(TripOrders);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  private readonly requests = pageRequests();
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  protected readonly paymentOptions: PaymentOptions = { ...this.session.getCustom('paymentOptions') };
  protected readonly passenger = signal('');
  /** Without it nothing can be ordered: no price is on the screen. */
  protected readonly shown = signal<{ checkout: ProposalCheckout; summary: OrderSummary } | undefined>(undefined);
  protected readonly failed = signal(false);

  ngOnInit(): void {
    void this.load();
  }

  protected readonly insertCupom = singleRun(async () => {
    const params = { paymentValues: this.paymentOptions, textoCupom: 'viagem', tipoCupom: 2 };
    const checkout = await this.modals.present<ProposalCheckout>('CupomPage', params);
    if (checkout) this.setValues(checkout);
  });

  protected readonly onContinueClick = singleRun(async () => {
    const checkout = this.shown()?.checkout;
    if (!checkout) return this.load();
    const guest = GUEST_COUPONS.includes(checkout.cupom?.tipoCupom ?? '');
    if (guest && !(await this.modals.present<boolean>('CupomAuthorizationPage'))) return;
    await this.goToPaymentPage(checkout);
  });

  private async load(): Promise<void> {
    this.purchase.setCoupon(null);
    await this.requests.load(
      () => Promise.all([this.passengerName(), this.payments.getProposalCheckout(!!this.paymentOptions.pgc)]),
      ([name, checkout]) => {
        this.passenger.set(name);
        this.setValues(checkout);
      },
      { failed: (failure) => this.fail(failure) },
    );
  }

  private async passengerName(): Promise<string> {
    const { passageiro } = await this.secureStorageProvider.storageDecrypt();
    const user = this.session.getSessionUser();
    return (user?.tipo === AppConstants.PROFILE.teacher.type ? user : (passageiro ?? user))?.nome ?? '';
  }

  private setValues(checkout: ProposalCheckout): void {
    const summary = summaryOf(checkout, this.paymentOptions);
    if (summary) this.shown.set({ checkout, summary });
    else this.fail(new Error('The prices do not cover the choice'));
  }

  private fail(failure: unknown): void {
    this.shown.set(undefined);
    this.failed.set(true);
    this.errors.handleError(failure);
  }

  private async goToPaymentPage(checkout: ProposalCheckout): Promise<void> {
    const payment = this.session.getCustom('paymentOptions');
    const coupon = this.purchase.coupon();
    const step = orderStep(checkout, payment, coupon, FREE_COUPONS);
    if (!step || !payment) return this.errors.handleError(new Error('ERRORS.session'));
    if (!step.post) return void (await this.stack.push('PaymentCreditCardPage', { checkout }));

    const descontoTotal = checkout.aVista?.valorTotal === 0;
    await this.requests.send(
      () => this.orders.post(formatOrderPayload(payment)),
      (answer) => this.orders.finish(orderEnd(step.end, { answer, payment, coupon, descontoTotal })),
      { once: true, failed: this.errors.handleError },
    );
  }
}
