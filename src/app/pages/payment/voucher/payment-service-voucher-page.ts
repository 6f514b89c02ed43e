/*
 * Shows the open store voucher from the person's orders and lets it be cancelled or replaced. The
 * order signal drives the page: findVoucher fills it, giveUp empties it once a cancellation was
 * taken, and recover reads the list again after a refusal. Cancelling and replacing start from
 * event topics and share giveUp, differing in what is sent after the cancellation and what
 * follows. A return to the page checks quietly whether the voucher is still open.
 */
import { Component, OnInit, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../../core/device/app-in-front';
import { onTopic } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { HttpFailure } from '../../../core/http/http-interceptor';
import { OrderStatus, PaymentConstants } from '../../../core/ids';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { formatOrderPayload } from '../../../core/payment/payment-payloads';
import { PaymentOptions } from '../../../core/payment/payment-records';
import { PaymentRoute } from '../../../core/payment/payment-route';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { TripOrder } from '../../../core/trips/trips-routes';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { NoticeBox } from '../../../shared/components/notice-box';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { QrCode } from '../../../shared/components/qr-code';
import { TripOrders } from '../order/trip-orders';

/** The voucher of a trip that is paid in a store; it can be given up or made anew. */
@Component({
  selector: 'page-payment-service-voucher',
  templateUrl: './payment-service-voucher-page.html',
  imports: [IonContent, NotLoaded, NoticeBox, PageHeader, QrCode, TranslatePipe],
})
export class PaymentServiceVoucherPage implements OnInit {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly modals = inject(ModalInjectable);
  private readonly orders = inject(TripOrders);
  private readonly payments = inject(PaymentService);
  protected readonly requests = pageRequests();
  private readonly purchase = inject(TripPurchase);
  private readonly route = inject(PaymentRoute);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** Undefined until the first answer; null when there is none to show. */
  protected readonly order = signal<TripOrder | null | undefined>(undefined);
  protected readonly validity = computed(() => ({ data: Utils.formatBirthDatePax(this.order()?.dataValidade) }));
  /**
   * The voucher given up last on this page, kept so that its total can be compared with that of
   * the next one.
   */
  private readonly cancelled = signal<TripOrder | undefined>(undefined);
  /** A new voucher has today's price. The list names no unit for its totals, so they are only compared. */
  protected readonly priceChanged = computed(() => {
    // Stays false until a voucher was given up here and another one has loaded: 50000 before and
    // 52000 now gives true, equal totals give false.
    const before = this.cancelled()?.valorTotal;
    const now = this.order()?.valorTotal;
    return before != null && now != null && before !== now;
  });

  constructor() {
    onTopic(OrderStatus.VOUCHER_EVENTS.CANCEL_VOUCH, () => this.cancelVoucher());
    onTopic(OrderStatus.VOUCHER_EVENTS.GENERT_VOUCH, () => this.generateNewVoucher());
    // Whoever comes back from the store has paid.
    onReturnToPage(() => this.order() && !this.requests.busy() && this.renew());
  }

  ngOnInit(): void {
    void this.getOrderId();
  }

  protected async getOrderId(): Promise<void> {
    const found = await this.requests.load(
      async () => {
        const order = await this.findVoucher();
        // Raised as an error so that a list without a store voucher takes the same way as a failed
        // load and never reaches the signal as an order.
        if (!order) throw new Error('ERRORS.noAgencyPaymentOrder');
        return order;
      },
      this.order.set,
      { failed: this.errors.handleError },
    );
    // Without this the order would stay undefined after a failure, as if the answer were still to
    // come.
    if (!found) this.order.set(null);
  }

  protected openModal(): void {
    this.modals.presentOnce('InformationPage', { params: 'voucher', keepsCoupon: !!this.purchase.orderedCoupon() });
  }

  private async renew(): Promise<void> {
    // Kept to compare by identity after the wait: an answer asked for before a cancellation must
    // not bring the old voucher back.
    const shown = this.order();
    await this.requests.load(
      () => this.findVoucher(),
      (order) => {
        // Given up or made anew meanwhile.
        if (this.requests.busy() || this.order() !== shown) return;
        // No open voucher in the list is taken as paid, so the page is left for home.
        return order ? this.order.set(order) : this.stack.backToHome();
      },
      { ...QUIETLY, unchecked: true, whileShown: true },
    );
  }

  private async findVoucher(): Promise<TripOrder | undefined> {
    // The user id has to be there before the orders can be asked for. The first order with the
    // agency status counts, and undefined means there is none.
    const orders = await this.payments.getPaymentOrder(await this.payments.orderUserId());
    return orders.find(({ statusId }) => statusId === OrderStatus.AGENCY);
  }

  private cancelVoucher(): Promise<void> {
    // Nothing replaces the voucher here; the session flag is set before the next page opens, so it
    // is there when that page starts.
    return this.giveUp(undefined, () => {
      this.session.setCustom('voucher', true);
      return this.stack.push('PaymentResponsiblePage');
    });
  }

  private generateNewVoucher(): Promise<void> {
    // The new order is built from the old one, and the voucher is then read from the list again
    // rather than from the answer to the post.
    return this.giveUp(
      (old) => this.orders.postNewVoucher(formatOrderPayload(newOrder(old))),
      () => this.getOrderId(),
    );
  }

  /** Nothing follows a cancellation that was refused; after one that was taken, the old code is never shown again. */
  private async giveUp(
    replace: ((old: TripOrder) => Promise<unknown>) | undefined,
    then: () => unknown,
  ): Promise<void> {
    // Held in a constant because the signal is emptied below, while the replacement still needs
    // the old order.
    const order = this.order();
    if (!order || !this.requests.shown) return;
    await this.requests.send(
      async () => {
        // The order of these steps matters. A refused cancellation throws here and leaves the
        // shown voucher untouched; once it was taken, the signal is emptied before the replacement
        // is sent, so a failing post cannot leave the old code on the page.
        await this.route.cancelVoucher(order.id);
        this.cancelled.set(order);
        this.order.set(undefined);
        await replace?.(order);
      },
      then,
      { failed: (failure) => this.recover(failure) },
    );
    // Ends the waiting state if no voucher came back. One that is shown stays, and while a request
    // is still busy the result is left to that request.
    if (!this.requests.busy()) this.order.update((shown) => shown ?? null);
  }

  /** Only the list says which voucher holds, if any. */
  private async recover(failure: unknown): Promise<void> {
    this.errors.handleError(failure);
    // A no may mean that an earlier try, or the other parent, has given it up.
    if (!(failure instanceof HttpFailure)) return;
    // A voucher that is still in the list is shown again, and a missing one becomes null. A
    // failure of this second read is passed over, since the first one already went to the error
    // handler.
    await this.requests.load(
      () => this.findVoucher(),
      (order) => this.order.set(order ?? null),
      { failed: () => undefined },
    );
  }
}

/**
 * Carries the old order's terms over to the new one. The guarantee is kept only if it had a price:
 * 1500 gives true, while 0 or a missing value gives false.
 */
function newOrder({ respPagamento, qtdeParcelas, valorPgcTavrin }: TripOrder): PaymentOptions {
  return {
    paymentMethodId: PaymentConstants.ID_PAYMENT_METHOD_AGENCY,
    paymentResp: respPagamento,
    installments: qtdeParcelas,
    pgc: (valorPgcTavrin ?? 0) > 0,
  };
}
