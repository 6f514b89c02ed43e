import { Component, input } from '@angular/core';

/** How much is packed. The numbers stand beside it, so it is only for the eye. */
@Component({
  selector: 'packing-bar',
  host: { 'aria-hidden': 'true' },
  template: '<div [style.width.%]="total() ? (100 * done()) / total() : 0"></div>',
  styles: `
    :host {
      display: block;
      height: 8px;
      margin-top: 8px;
      overflow: hidden;
      border-radius: 4px;
      background: var(--bar-ground, var(--ocean-pale));
    }
    div {
      height: 100%;
      border-radius: inherit;
      background: var(--bar, var(--ocean));
      transition: width 250ms;
    }
  `,
})
export class PackingBar {
  readonly done = input.required<number>();
  readonly total = input.required<number>();
}
