import { Component, input } from '@angular/core';
import { ValueLine } from '../value-line';

/** What for, how much, and the way of paying, which is put in. It stands on a `.card` or in a page's footer. */
@Component({
  selector: 'amount-due',
  imports: [ValueLine],
  host: { 'aria-live': 'polite' },
  template: `
    @if (subject()) {
      <p class="muted">{{ subject() }}</p>
    }
    <value-line label="TEXT.purchaseSummary.total" [total]="true">{{ total() }}</value-line>
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 4px;
    }
    p {
      margin-bottom: 8px;
    }
  `,
})
export class AmountDue {
  /** Left out where the screen lists what is bought. */
  readonly subject = input<string>();
  /** As it is to be read: `R$ 1.234,50`. */
  readonly total = input.required<string>();
}
