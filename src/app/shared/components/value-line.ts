import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../core/text/texts';

/** A line of a summary: what it is, and at the other end its value, which is put in. It may be a `.discount`. */
@Component({
  selector: 'value-line',
  imports: [TranslatePipe],
  host: { '[class.total]': 'total()' },
  template: `
    <span class="label">{{ label() | translate }}</span>
    &ngsp;
    <span class="value" [class.amount]="total()"><ng-content /></span>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      justify-content: space-between;
      gap: 0 var(--space);
      overflow-wrap: anywhere;
    }
    /* A long label breaks before it pushes its value off the line. */
    .label {
      flex: 1 1 max(35%, 10ch);
    }
    :host(:not(.total)) .label {
      color: var(--muted);
    }
    :host(:not(.total)) .value,
    :host(.total) .label {
      font-weight: 600;
      font-variant-numeric: tabular-nums;
    }
    :host(.discount) {
      color: var(--success);
    }
    :host(.total:not(:first-child)) {
      padding-top: 12px;
      border-top: 1px solid var(--line);
    }
  `,
})
export class ValueLine {
  readonly label = input.required<string>();
  /** The sum: larger, and set off from the lines above. */
  readonly total = input(false);
}
