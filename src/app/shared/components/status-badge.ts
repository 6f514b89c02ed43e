import { Component, input } from '@angular/core';
import { Tone } from './tone';

/** A word or two on how an order, a slip or a request stands. */
@Component({
  selector: 'status-badge',
  host: { '[attr.data-tone]': 'tone()' },
  template: '<ng-content />',
  styles: `
    :host {
      display: inline-block;
      width: fit-content;
      max-width: 100%;
      padding: 2px 10px;
      border-radius: 12px;
      background: var(--tone-pale);
      color: var(--tone);
      font-size: var(--type-14);
      font-weight: 600;
    }
  `,
})
export class StatusBadge {
  readonly tone = input<Tone>('neutral');
}
