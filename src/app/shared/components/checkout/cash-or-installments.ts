/*
 * Offers paying at once, paying in instalments, or both, and reports which button was tapped. It
 * keeps no choice and opens no page itself: the two inputs decide which cards are drawn, and a tap
 * only emits the matching output for the parent to act on. Content without a slot name lands below
 * the cards, and is shown even when neither offer is.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';

/** The first question of a payment, as the whole of an `ion-content`. Each offer's price is put into its slot. */
@Component({
  selector: 'cash-or-installments',
  imports: [AssetIcon, TranslatePipe],
  host: { class: 'page' },
  template: `
    <span class="mark"><asset-icon name="wallet" /></span>
    <h1>{{ 'TEXT.paymentMethod.title' | translate }}</h1>
    @if (cash()) {
      <section class="card stack centered">
        <div class="cash">
          <ng-content select="[slot=cash]" />
          <p class="muted small">{{ 'TEXT.paymentMethod.taxes' | translate }}</p>
        </div>
        <button type="button" class="button" (click)="cashChosen.emit()">{{ 'TEXT.inCash' | translate }}</button>
      </section>
    }
    @if (installments()) {
      <section class="card stack centered">
        <div class="installments">
          <ng-content select="[slot=installments]" />
          <p class="muted small">{{ 'TEXT.paymentMethod.taxes' | translate }}</p>
        </div>
        <button type="button" class="button" [class.outlined]="cash()" (click)="installmentsChosen.emit()">
          {{ 'TEXT.installment' | translate }}
        </button>
      </section>
    }
    <ng-content />
  `,
  styles: `
    .cash {
      color: var(--ocean-deep);
      font-size: var(--type-22);
    }
    .installments {
      font-size: var(--type-18);
    }
  `,
})
export class CashOrInstallments {
  /** Which of the two are on offer. */
  readonly cash = input(true);
  /**
   * Alone, this offer has the filled button; beside the cash offer its button is outlined, so that
   * one stands out.
   */
  readonly installments = input.required<boolean>();
  readonly cashChosen = output();
  readonly installmentsChosen = output();
}
