/*
 * Takes a coupon code, has the server check it and closes the sheet with the answer. The tipoCupom
 * input chooses between the party pack lookup and the trip lookup, which share the same sending
 * options and the same way of telling a failure. An accepted trip coupon is also stored in the
 * purchase, whereas a party coupon is just handed back to whoever opened the sheet. After a
 * failure the sheet stays open for another code.
 */
import { Component, inject, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { Sending, pageRequests } from '../../../core/feedback/page-requests';
import { HttpFailure, isRefusal } from '../../../core/http/http-interceptor';
import { Reais } from '../../../core/money/money';
import { PartyCoupon, PaymentOptions } from '../../../core/payment/payment-records';
import { PaymentRoute } from '../../../core/payment/payment-route';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { CouponForm } from '../../../shared/components/modal/coupon-form';

const PARTY_COUPON = 1;

/** Asks for a coupon's code, for the trip or a party pack. It closes with the server's answer to one that holds. */
@Component({
  selector: 'page-cupom',
  template: `
    @let busy = requests.busy();
    <coupon-form [form]="form" [busy]="busy" [closable]="!busy" (submitted)="seacrhCupom()" />
  `,
  imports: [CouponForm],
})
export class CupomPage {
  private readonly dialog = inject(IonModalToken);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  private readonly route = inject(PaymentRoute);
  private readonly session = inject(SessionStore);
  protected readonly requests = pageRequests();

  /** 1 for a party pack, 2 for the trip. */
  readonly tipoCupom = input<number>();
  /** A party pack's price before the coupon. */
  readonly valorAtual = input<Reais>(0);
  readonly paymentValues = input<PaymentOptions>();

  protected readonly form = new FormGroup({ cupom: fieldControl('text') });
  /** A coupon that is accepted after the sheet was closed must not reach the order: no screen would show it. */
  private readonly lookUp: Sending = { overlay: false, whileShown: true, failed: (failure) => this.tell(failure) };

  protected async seacrhCupom(): Promise<void> {
    const cupom = this.form.controls.cupom.value.trim();
    // A code of nothing but spaces is trimmed to an empty one and is not sent.
    if (!cupom) return;
    // Any value other than 1 is looked up as a trip coupon, and so is a missing one.
    await (this.tipoCupom() === PARTY_COUPON ? this.buscarCupomFestas(cupom) : this.buscarCupomViagens(cupom));
  }

  private buscarCupomViagens(cupom: string): Promise<boolean> {
    // The guarantee and the number of instalments come from the purchase, but the payment method
    // comes from the opener's paymentValues input. Without either, the fields concerned are sent
    // as undefined.
    const { pgc, installments: parcela } = this.purchase.options() ?? {};
    const metodoPagamento = this.paymentValues()?.paymentMethodId;
    return this.requests.send(
      () => this.payments.getProposalCheckoutCupom({ pgc, cupom, metodoPagamento, parcela }),
      (checkout) => {
        // Stored before the sheet closes, so the opener finds the coupon in the purchase as soon
        // as it receives the checkout.
        this.purchase.setCoupon(checkout.cupom);
        return this.dialog.dismiss(checkout);
      },
      this.lookUp,
    );
  }

  private buscarCupomFestas(cupom: string): Promise<boolean> {
    const checkinId = this.session.getMenuParams()?.checkinId;
    return this.requests.send(
      async () => {
        // Thrown inside the sending function so that the failure reaches tell, like one from the
        // server.
        if (!checkinId) throw new Error('ERRORS.session');
        return this.route.buscarCupomFestas(checkinId, cupom, this.valorAtual());
      },
      (answer) => this.dialog.dismiss({ ...answer, cupom } satisfies PartyCoupon),
      this.lookUp,
    );
  }

  /** The server refuses a coupon with any status. */
  private tell(failure: unknown): void {
    // A refusal is told as if it had come with status 200, so the same body leads to the same
    // message whichever status carried it. Other failures are passed on unchanged.
    const refused = failure instanceof HttpFailure && isRefusal(failure.body);
    this.requests.tellPlainly(refused ? new HttpFailure(200, failure.body) : failure);
  }
}
