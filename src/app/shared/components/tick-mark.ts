import { Component, input } from '@angular/core';
import { AssetIcon } from './asset-icon';

/** A circle that is ticked or empty. It only shows: the row around it takes the tap and tells its state. */
@Component({
  selector: 'tick-mark',
  imports: [AssetIcon],
  host: { '[class.ticked]': 'ticked()', '[class.disabled]': 'disabled()' },
  template: '<asset-icon name="checkmark" />',
  styles: `
    :host {
      display: grid;
      flex: none;
      place-items: center;
      width: 28px;
      height: 28px;
      border: 2px solid var(--ocean);
      border-radius: 50%;
      color: var(--white);
      transition: background 150ms;
    }
    :host(.ticked) {
      background: var(--ocean);
    }
    :host(.disabled) {
      opacity: 0.45;
    }
    asset-icon {
      width: 20px;
      height: 20px;
      scale: 0;
      transition: scale 150ms;
    }
    :host(.ticked) asset-icon {
      scale: 1;
    }
  `,
})
export class TickMark {
  readonly ticked = input.required<boolean>();
  readonly disabled = input(false);
}
