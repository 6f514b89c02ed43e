import { Component, computed, input } from '@angular/core';
import { formatReais } from '../../../core/money/money';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { ExtraGroup } from '../../../core/party-pack/party-pack-records';
import { ValueLine } from '../../../shared/components/value-line';
import { Bill, installmentRow, totalIn } from './payment-rules';

/** What is paid for and how much, above the button that orders it. */
@Component({
  selector: 'bill-lines',
  imports: [ReaisPipe, ValueLine],
  template: `
    <value-line [label]="subject()">{{ plan() }}</value-line>
    <value-line label="Total:" [total]="true">{{ total() | reais }}</value-line>
  `,
  styles: `
    :host {
      display: grid;
      gap: 8px;
    }
  `,
})
export class BillLines {
  readonly bill = input.required<Bill>();

  private readonly installments = computed(() => this.bill().data.installment ?? 1);
  protected readonly total = computed(() => totalIn(this.installments(), this.bill()));
  protected readonly subject = computed(() => {
    const { data, parties } = this.bill();
    if (!data.metadata.freepass) return 'Festas e opcionais';
    return parties.every(({ grupo }) => grupo === ExtraGroup.BALADAS) ? 'FREE PASS' : 'FREE PASS e opcionais';
  });
  protected readonly plan = computed(() => {
    const { index, value } = installmentRow(this.installments(), this.bill());
    return index === 1 ? 'À vista' : `${index}x de ${formatReais(value)}`;
  });
}
