/*
 * Shows what is due for a trip, with the means of payment and the plan. The amounts come ready in
 * `summary`; from `options` only the method's id is read. A total of zero hides the line with the
 * means, and a summary without a plan hides the two plan lines. A plan of 10 `parcelas` reads as
 * the first payment and "+ 9x de" the later amount.
 */
import { Component, computed, input } from '@angular/core';
import { CentavosPipe } from '../../../core/money/money-pipes';
import { PAYMENT_MEANS } from '../../../core/payment/payment-means';
import { paymentMethod } from '../../../core/payment/payment-methods';
import { PaymentOptions } from '../../../core/payment/payment-records';
import { TranslatePipe } from '../../../core/text/texts';
import { AmountDue } from '../../../shared/components/checkout/amount-due';
import { ValueLine } from '../../../shared/components/value-line';
import { OrderSummary } from './order-summary';

/** The amount due for the trip, with the chosen method and plan. */
@Component({
  selector: 'order-total',
  template: `
    <amount-due [subject]="subject()" [total]="summary().total | centavos">
      @if (means() && summary().total) {
        <value-line label="Pagamento">{{ means() }}</value-line>
      }
      @if (summary().plan; as plan) {
        <div class="plan">
          <p>
            {{ summary().planLabel | translate }}
            <b>{{ plan.entrada | centavos }}</b>
          </p>
          <p>
            + {{ plan.parcelas - 1 }}x de
            <b>{{ plan.demais | centavos }}</b>
          </p>
        </div>
      }
    </amount-due>
  `,
  imports: [AmountDue, CentavosPipe, TranslatePipe, ValueLine],
})
export class OrderTotal {
  readonly subject = input<string>();
  readonly summary = input.required<OrderSummary>();
  readonly options = input.required<PaymentOptions>();

  /**
   * With a plan, `restBySlips` wins over `paidBy`. A method without `paidBy` gives a falsy value
   * here, and the template then leaves the line out.
   */
  protected readonly means = computed(() => {
    const { paidBy, restBySlips } = paymentMethod(this.options().paymentMethodId);
    return restBySlips && this.summary().plan ? 'Cartão + Boleto' : paidBy && PAYMENT_MEANS[paidBy].name;
  });
}
