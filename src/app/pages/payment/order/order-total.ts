import { Component, computed, input } from '@angular/core';
import { CentavosPipe } from '../../../core/money/money-pipes';
import { paymentMethod } from '../../../core/payment/payment-methods';
import { PaymentOptions } from '../../../core/payment/payment-records';
import { TranslatePipe } from '../../../core/text/texts';
import { OrderSummary } from './order-summary';
import { NoticeBox } from '../../../shared/components/notice-box';
import { ValueLine } from '../../../shared/components/value-line';

const MEANS = { card: 'Cartão de crédito', slip: 'Boleto', pix: 'PIX', agency: 'Na agência' } as const;

/** The total and how it is paid, below the lines that are put in. */
@Component({
  selector: 'order-total',
  host: { class: 'card stack' },
  template: `
    <ng-content />
    <value-line label="TEXT.purchaseSummary.total" [total]="true">{{ summary().total | centavos }}</value-line>
    @if (summary().plan; as plan) {
      <notice-box icon="calendar">
        <p>
          {{ summary().planLabel | translate }}
          <b>{{ plan.entrada | centavos }}</b>
        </p>
        <p>
          + {{ plan.parcelas - 1 }}x de
          <b>{{ plan.demais | centavos }}</b>
        </p>
      </notice-box>
    }
    @if (means() && summary().total) {
      <value-line label="Pagamento">{{ means() }}</value-line>
    }
  `,
  styles: `
    :host {
      gap: 12px;
    }
  `,
  imports: [CentavosPipe, NoticeBox, TranslatePipe, ValueLine],
})
export class OrderTotal {
  readonly summary = input.required<OrderSummary>();
  readonly options = input.required<PaymentOptions>();

  protected readonly means = computed(() => {
    const { paidBy, restBySlips } = paymentMethod(this.options().paymentMethodId);
    return restBySlips && this.summary().plan ? 'Cartão + Boleto' : paidBy && MEANS[paidBy];
  });
}
