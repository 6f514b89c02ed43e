/*
 * Shows one slip as a card with its price, date and purchase, and a button that tells the parent
 * to open it. It decides only the wording: a slip whose class is vencido gets a badge and the past
 * tense. Which slip stands here and what opening it does are up to the parent.
 */
import { Component, input, output } from '@angular/core';
import { MomentDatePipe } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { BankSlip } from '../../../core/ticket/ticket-records';
import { PriceTag } from '../../../shared/components/price-tag';
import { StatusBadge } from '../../../shared/components/status-badge';

/** The slip that most people come for, above all the others. */
@Component({
  selector: 'next-slip',
  imports: [MomentDatePipe, PriceTag, StatusBadge, TranslatePipe],
  host: { class: 'card stack' },
  template: `
    @let late = slip().class === 'vencido';
    <div class="grow">
      <div class="top">
        <h2>Próximo a pagar</h2>
        @if (late) {
          <status-badge tone="bad">{{ 'TEXT.payment.ticket.myTicketList.subtitle3' | translate }}</status-badge>
        }
      </div>
      <price-tag [amount]="slip().valor" />
      <p>{{ late ? 'Venceu' : 'Vence' }} em {{ slip().SaleDeadline | momentDate }}</p>
      <p class="muted small">{{ purchase() }} {{ slip().parcela ? '(' + slip().parcela + ')' : '' }}</p>
    </div>
    <button type="button" class="button" (click)="opened.emit()">Ver boleto</button>
  `,
  styles: `
    .top {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }
    h2 {
      color: var(--muted);
      font-size: var(--type-16);
      font-weight: 600;
    }
    price-tag {
      margin-block: 4px;
    }
  `,
})
export class NextSlip {
  readonly slip = input.required<BankSlip>();
  /**
   * Comes from the group, not from the slip. Left out, the line holds only the instalment, such as
   * "(3/10)".
   */
  readonly purchase = input<string>();
  readonly opened = output();
}
