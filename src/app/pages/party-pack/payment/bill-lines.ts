/*
 * Sums up a bill in three derived texts: what is bought, the total and the payment plan.
 */
import { Component, computed, input } from '@angular/core';
import { formatReais } from '../../../core/money/money';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { ExtraGroup } from '../../../core/party-pack/party-pack-records';
import { AmountDue } from '../../../shared/components/checkout/amount-due';
import { ValueLine } from '../../../shared/components/value-line';
import { Bill, installmentRow } from './payment-rules';

/** The amount due for the parties, with the chosen plan. */
@Component({
  selector: 'bill-lines',
  imports: [AmountDue, ReaisPipe, ValueLine],
  template: `
    <amount-due [subject]="subject()" [total]="row().total | reais">
      <value-line label="Pagamento">{{ plan() }}</value-line>
    </amount-due>
  `,
})
export class BillLines {
  readonly bill = input.required<Bill>();

  /**
   * A bill without a chosen number of instalments counts as one payment. Total and plan both come
   * from this row, so they can't disagree.
   */
  protected readonly row = computed(() => installmentRow(this.bill().data.installment ?? 1, this.bill()));
  protected readonly subject = computed(() => {
    const { data, parties } = this.bill();
    if (!data.metadata.freepass) return 'Festas e opcionais';
    // One item outside BALADAS adds "e opcionais". An empty list passes every() and reads as the
    // plain pass.
    return parties.every(({ grupo }) => grupo === ExtraGroup.BALADAS) ? 'FREE PASS' : 'FREE PASS e opcionais';
  });
  protected readonly plan = computed(() => {
    const { index, value } = this.row();
    // Row 1 reads "À vista"; row 3 reads "3x de" and the value of one instalment, not the total.
    return index === 1 ? 'À vista' : `${index}x de ${formatReais(value)}`;
  });
}
