import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import { PageName } from '../../../core/navigation/page-names';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { PixCode } from '../pix-code';

const HOLDS = 15 * 60_000;
const LOOKS_EVERY = 5000;

/** What the end of an order by PIX shows: the code, and how long it holds; after that, the way to the order. */
@Component({
  selector: 'pix-awaited',
  imports: [PixCode, TranslatePipe],
  host: { class: 'stack' },
  template: `
    @if (over()) {
      <p>{{ 'TEXT.paymentSent.pixOver' | translate }}</p>
      @if (order(); as order) {
        <button type="button" class="button" (click)="stack.replace(order)">
          {{ 'TEXT.paymentSent.order' | translate }}
        </button>
      } @else {
        <p>{{ 'TEXT.paymentSent.orderAtHome' | translate }}</p>
      }
    } @else {
      <pix-code [code]="code()">
        <p>{{ 'TEXT.paymentSent.textPix' | translate }}</p>
        <p class="muted">{{ 'TEXT.paymentSent.textBankSlip2' | translate }}</p>
      </pix-code>
    }
  `,
})
export class PixAwaited {
  protected readonly stack = inject(PageStack);
  private readonly begin = Date.now();

  readonly code = input.required<string>();
  /** The page that shows how the order stands, where that is not the home. */
  readonly order = input<PageName>();

  protected readonly over = signal(false);

  constructor() {
    // While the phone sleeps or the bank's app is in front, a timer of that length would stand still.
    const timer = setInterval(() => this.over.set(Date.now() - this.begin >= HOLDS), LOOKS_EVERY);
    inject(DestroyRef).onDestroy(() => clearInterval(timer));
  }
}
