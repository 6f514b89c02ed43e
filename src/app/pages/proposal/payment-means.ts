/*
 * Draws a row of payment icons, each with its name beside it or, when compact, alone. One table
 * gives both the visible text and the label for screen readers, so the names stay available to
 * these when the text is hidden.
 */
import { Component, input } from '@angular/core';
import { AssetIcon } from '../../shared/components/asset-icon';

/** By the names of their icons. */
const NAMES = {
  americanExpress: 'Amex',
  diners: 'Diners',
  elo: 'Elo',
  hipercard: 'Hipercard',
  mastercard: 'Mastercard',
  money: 'Dinheiro',
  ticket: 'Boleto',
  visa: 'Visa',
} as const;

/** The cards and other means that a trip can be paid with. */
@Component({
  selector: 'payment-means',
  imports: [AssetIcon],
  host: { role: 'list', 'aria-label': 'Formas de pagamento', '[class.compact]': 'compact()' },
  template: `
    @for (icon of means(); track icon) {
      <span role="listitem" [attr.aria-label]="names[icon]">
        <asset-icon [name]="icon" />
        {{ compact() ? '' : names[icon] }}
      </span>
    }
  `,
  styles: `
    :host,
    span {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      gap: 6px;
      color: var(--muted);
      font-size: var(--type-14);
    }
    :host(:not(.compact)) span {
      padding: 4px 10px;
      border: 1px solid var(--line);
      border-radius: 10px;
      background: var(--white);
    }
  `,
})
export class PaymentMeans {
  /**
   * Shown in the order given. Each name should come once, because the loop tracks its items by
   * name.
   */
  readonly means = input.required<readonly (keyof typeof NAMES)[]>();
  /** The icons alone. */
  readonly compact = input(false);

  /**
   * A template reaches only members of its class, not the constants of the module.
   */
  protected readonly names = NAMES;
}
