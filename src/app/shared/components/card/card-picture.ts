/*
 * Draws a card from the values it is given, with placeholders for what is still missing. Brand and
 * number are computed from the `card` input, and the brand in turn decides how long the row of
 * dots is.
 */
import { Component, computed, input } from '@angular/core';
import { cardBrand } from '../../../core/payment/card-rules';
import { CardModel } from '../../../core/payment/payment-records';

/**
 * Sixteen dots and three blanks, 19 characters in all. The blanks count when the typed part is cut
 * off, so they must stand where the typed number has its own.
 */
const EMPTY_NUMBER = '•••• •••• •••• ••••';

/** A card that fills in as it is typed. It only repeats the fields, so screen readers skip it. */
@Component({
  selector: 'card-picture',
  template: `
    <div class="face">
      <div class="line">
        <span class="chip"></span>
        <b>{{ brand() }}</b>
      </div>
      <div class="number">{{ number() }}</div>
      <div class="line">
        <span class="name">{{ card().name || namePlaceholder() }}</span>
        <span>
          <small>
            Validade
            <br />
            Mês / Ano
          </small>
          {{ card().expiry || 'mm/yy' }}
        </span>
        <span>
          <small>CVV</small>
          {{ card().cvv || '•••' }}
        </span>
      </div>
    </div>
  `,
  host: { 'aria-hidden': 'true' },
  styles: `
    :host {
      display: block;
      width: 100%;
      max-width: 320px;
      margin: 0 auto;
      container-type: inline-size;
    }
    .face {
      display: flex;
      flex-direction: column;
      justify-content: space-between;
      aspect-ratio: 1.7;
      padding: 6cqw;
      border-radius: var(--radius);
      background: linear-gradient(135deg, var(--ocean), var(--ocean-deep));
      box-shadow: var(--shadow);
      color: var(--white);
      font-size: 4.6cqw;
      font-variant-numeric: tabular-nums;
      white-space: nowrap;
    }
    .line {
      display: flex;
      flex-wrap: wrap;
      align-items: flex-end;
      justify-content: space-between;
      gap: 0 4cqw;
    }
    .chip {
      width: 13cqw;
      height: 9.5cqw;
      border-radius: 2cqw;
      background: var(--sun);
    }
    b {
      align-self: flex-start;
      font-size: 5.6cqw;
      font-style: italic;
    }
    .number {
      font-size: 6.4cqw;
      letter-spacing: 0.03em;
      white-space: normal;
    }
    .name {
      flex: 1;
      overflow: hidden;
      text-overflow: ellipsis;
      text-transform: uppercase;
    }
    small {
      display: block;
      font-size: 3.2cqw;
      line-height: 1.2;
    }
  `,
})
export class CardPicture {
  /**
   * Expects a new object for each change: a signal input compares by identity, so altering the
   * same object would leave the picture as it was.
   */
  readonly card = input.required<CardModel>();
  /**
   * Stands in for an empty name as well as an absent one.
   */
  readonly namePlaceholder = input.required<string>();

  protected readonly brand = computed(() => cardBrand(this.card().number ?? ''));
  protected readonly number = computed(() => {
    const typed = this.card().number ?? '';
    // Its numbers are a digit shorter than all others.
    const empty = this.brand() === 'American Express' ? EMPTY_NUMBER.slice(0, -1) : EMPTY_NUMBER;
    // The typed text covers as many characters as it is long: `4111 1` has six, so the rest starts
    // at the seventh and gives `4111 1••• •••• ••••`. A text longer than the dots is shown whole,
    // as the slice is then empty.
    return typed + empty.slice(typed.length);
  });
}
