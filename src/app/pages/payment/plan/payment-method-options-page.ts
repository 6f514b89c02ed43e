/*
 * Lists the payment methods on offer and leads on from the chosen one. Once the page starts, the
 * methods are requested, filtered by offeredMethods and turned into radio options. On submit a
 * method goes either to the page of plans or, as a single payment, straight to
 * PaymentChoice.confirm.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PAYMENT_MEANS } from '../../../core/payment/payment-means';
import { paymentMethod } from '../../../core/payment/payment-methods';
import { PaymentMethodOption, ProposalCheckout, WaitingListMethods } from '../../../core/payment/payment-records';
import { PaymentRoute } from '../../../core/payment/payment-route';
import { PaymentService } from '../../../core/payment/payment-service';
import { SessionStore } from '../../../core/session/session-store';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup, RadioOption } from '../../../shared/components/radio-group';
import { PaymentChoice } from './payment-choice';
import { destinationHasGuarantee, methodTexts, offeredMethods } from './plan-rules';

/** The ways to pay that are open to this purchase. */
@Component({
  selector: 'page-payment-method-options',
  templateUrl: './payment-method-options-page.html',
  imports: [EmptyState, IonContent, NotLoaded, PageHeader, RadioGroup, ReactiveFormsModule, TranslatePipe],
})
export class PaymentMethodOptionsPage implements OnInit {
  private readonly choice = inject(PaymentChoice);
  private readonly payments = inject(PaymentService);
  protected readonly requests = pageRequests();
  private readonly route = inject(PaymentRoute);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);

  readonly hasInstallments = input(false);
  readonly proposalCheckout = input<ProposalCheckout>({});

  protected readonly form = new FormGroup({
    method: new FormControl<PaymentMethodOption | null>(null, Validators.required),
  });
  /**
   * Undefined until the methods have arrived, which keeps that state apart from an empty list,
   * where none is on offer.
   */
  protected readonly options = signal<readonly RadioOption<PaymentMethodOption>[] | undefined>(undefined);

  /**
   * The request depends on `hasInstallments`, and Angular has set the inputs by now but not yet in
   * the constructor.
   */
  ngOnInit(): void {
    void this.requests.load(
      () => this.loadMethods(),
      (methods) => this.options.set(methods.map((method) => this.rowOf(method))),
      { failed: (failure) => this.requests.tellPlainly(failure) },
    );
  }

  protected onSubmit(): void {
    const type = this.form.controls.method.value;
    if (!type) return;
    // A method with a `cashPrice` goes to the page of plans even when `hasInstallments` is false.
    // The whole option travels as `type`, because that page reads its `value` to find the plans.
    if (this.hasInstallments() || paymentMethod(type.value).cashPrice) {
      void this.stack.push('PaymentInstallmentPage', { type, proposalCheckout: this.proposalCheckout() });
      return;
    }
    // The rate of a plan that was looked at before must not go with a cash order.
    const cash = { paymentMethodId: type.value, installments: 1, aliquota: 0 };
    // For cash the guarantee depends on the destination kept in the session, where the page of
    // plans asks `pgcDisponivel`. Either way confirm drops it for an upgrade.
    void this.choice.confirm(cash, destinationHasGuarantee(this.session.getCustom('destinoId')));
  }

  /**
   * Both requests run side by side, and a failure of either fails the whole load. Without
   * `listaEspera` the second entry is a plain undefined, which Promise.all passes through, so
   * offeredMethods gets no waiting list.
   */
  private async loadMethods(): Promise<PaymentMethodOption[]> {
    const [groups, waitingList] = await Promise.all([
      this.payments.getMtehodPayment(this.hasInstallments()),
      this.session.getCustom('listaEspera') ? this.loadWaitingList() : undefined,
    ]);
    return offeredMethods(groups, this.proposalCheckout(), this.hasInstallments(), waitingList);
  }

  /**
   * The two calls can't run side by side: the list is requested for the user id that the first one
   * brings.
   */
  private async loadWaitingList(): Promise<WaitingListMethods> {
    const usuarioId = await this.payments.orderUserId();
    return this.route.getMethodPaymentList(this.session.getProposal()!.id, usuarioId);
  }

  /**
   * The option's value is the method object itself, so onSubmit gets it back from the form without
   * a lookup. A method without `paidBy` has no entry in PAYMENT_MEANS to take an icon from and
   * gets 'money'.
   */
  private rowOf(method: PaymentMethodOption): RadioOption<PaymentMethodOption> {
    const { paidBy } = paymentMethod(method.value);
    const texts = methodTexts(method, this.proposalCheckout(), this.hasInstallments(), this.texts);
    return { value: method, icon: paidBy ? PAYMENT_MEANS[paidBy].icon : 'money', ...texts };
  }
}
