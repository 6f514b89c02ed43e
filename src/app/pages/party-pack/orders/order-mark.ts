import { Component, input } from '@angular/core';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { OrderLook } from './order-rules';

/** The sign for how an order stands, on its card and in the legend. */
@Component({
  selector: 'order-mark',
  imports: [AssetIcon],
  host: { '[attr.data-tone]': 'look().tone' },
  template: '<asset-icon [name]="look().icon" />',
  styles: `
    :host {
      display: inline-grid;
      flex: none;
      place-items: center;
      width: 32px;
      height: 32px;
      border-radius: 50%;
      background: var(--tone-pale);
      color: var(--tone);
    }
    asset-icon {
      width: 20px;
      height: 20px;
    }
  `,
})
export class OrderMark {
  readonly look = input.required<OrderLook>();
}
