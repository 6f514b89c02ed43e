/*
 * Lets a person pick one of the plans of a payment method and passes the choice on. The two inputs
 * go through plansOf, whose result feeds both the rows and the rate noted with the choice. A
 * submit ends in PaymentChoice.confirm, which notes the choice and decides on the next page.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { plansOf } from '../../../core/payment/checkout-rules';
import { PaymentMethodOption, ProposalCheckout } from '../../../core/payment/payment-records';
import { TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup } from '../../../shared/components/radio-group';
import { PaymentChoice } from './payment-choice';
import { planText } from './plan-rules';

/** The plans of the chosen method. */
@Component({
  selector: 'page-payment-installment',
  template: `
    <page-header title="TEXT.paymentMethodOptions.titleInstallments" />
    <ion-content>
      <div class="page">
        <h1>Em quantas parcelas?</h1>
        <form [formGroup]="installmentForm" (ngSubmit)="onSubmit()" novalidate>
          <radio-group
            label="Parcelas"
            [labelHidden]="true"
            [control]="installmentForm.controls.plots"
            [options]="rows()"
            [errors]="{ required: 'TEXT.paymentInstallment.obs' }"
          />
          @if (!rows().length) {
            <empty-state
              [text]="type() ? 'Não há parcelamento para esta forma de pagamento.' : 'TEXT.contentMissing'"
            />
          }
          <div class="page-footer">
            <button type="submit" class="button">{{ 'TEXT.continue' | translate }}</button>
          </div>
        </form>
      </div>
    </ion-content>
  `,
  imports: [EmptyState, IonContent, PageHeader, RadioGroup, ReactiveFormsModule, TranslatePipe],
})
export class PaymentInstallmentPage {
  private readonly choice = inject(PaymentChoice);

  readonly type = input<PaymentMethodOption>();
  readonly proposalCheckout = input<ProposalCheckout>({});

  /**
   * Null counts as empty for Validators.required, so no plan is chosen in advance and the form
   * stays invalid until one is picked.
   */
  protected readonly installmentForm = new FormGroup({
    plots: new FormControl<number | null>(null, Validators.required),
  });
  private readonly offer = computed(() => plansOf(this.proposalCheckout(), this.type()?.value));
  /**
   * The value of a row is its `parcelas`, not the plan itself: picking the row of 10 makes
   * onSubmit pass 10 as `installments`. The down payment belongs to the whole offer, so each label
   * gets the same one.
   */
  protected readonly rows = computed(() => {
    const { plans, downPayment } = this.offer();
    return plans.map((plan) => ({ value: plan.parcelas, label: planText(plan, downPayment) }));
  });

  protected onSubmit(): void {
    const installments = this.installmentForm.controls.plots.value;
    const paymentMethodId = this.type()?.value;
    // Compared with null and undefined, not tested for truth, so that a 0 isn't taken for a
    // missing value.
    if (installments === null || paymentMethodId === undefined) return;
    const { aliquota } = this.offer();
    // The rate is that of the offer, whichever row was picked. Without `pgcDisponivel` the second
    // argument is false: confirm then notes `pgc: false` and goes to PurchaseSummaryPage instead
    // of the guarantee's page.
    void this.choice.confirm({ paymentMethodId, installments, aliquota }, !!this.proposalCheckout().pgcDisponivel);
  }
}
