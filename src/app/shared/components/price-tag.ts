import { Component, computed, input } from '@angular/core';

/** The amount that a screen is about. Where it is too wide, the number goes below its symbol, whole. */
@Component({
  selector: 'price-tag',
  template: '{{ breakable() }}',
  styles: `
    :host {
      display: block;
      color: var(--ocean-deep);
      font-size: var(--type-28);
      line-height: 1.2;
      font-weight: 700;
      font-variant-numeric: tabular-nums;
      overflow-wrap: normal;
    }
  `,
})
export class PriceTag {
  /** As it is to be read: `R$ 1.234,50`. */
  readonly amount = input.required<string | null | undefined>();

  protected readonly breakable = computed(() => String(this.amount() ?? '').replaceAll('\u00a0', ' '));
}
