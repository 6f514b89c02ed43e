/*
 * Draws a slip as a button from values that were already worked out for its row. Payment by card
 * puts a fixed text in place of the date, and a new due date gets a line of its own. At the end
 * stands the mark if there is one, otherwise a chevron if the row opens, otherwise nothing. A rule
 * about what opens or which mark shows therefore belongs in rowsOf and not in this template.
 */
import { Component, input, output } from '@angular/core';
import { MomentDatePipe } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { SlipRow } from './slip-rows';
import { SlipState } from './status-ticket';

/** One slip of the list: when, how much, and how it stands. */
@Component({
  selector: 'slip-item',
  imports: [AssetIcon, MomentDatePipe, SlipState, TranslatePipe],
  template: `
    @let item = row();
    @let party = item.slip.balada ? 'boleto de ' : '';
    <button type="button" class="row" [disabled]="!item.opens" (click)="opened.emit()">
      <asset-icon name="pdf" />
      <span class="grow">
        <span class="line">
          @if (item.byCard) {
            {{ 'TEXT.payment.ticket.myTicketList.text7' | translate }}
          } @else {
            {{ party }}{{ item.date | momentDate }}
          }
          @if (item.label) {
            <span class="label">({{ item.label }})</span>
          }
        </span>
        @if (item.newDate) {
          <span class="line muted small">Novo vencimento para {{ item.newDate | momentDate }}</span>
        }
        <strong class="value">{{ item.slip.valor }}</strong>
        @if (item.secondCopy) {
          &ngsp;
          <span class="copy small">{{ party }}{{ 'TEXT.payment.ticket.myTicketList.copy' | translate }}</span>
        }
      </span>
      @if (item.mark) {
        <slip-state [mark]="item.mark" />
      } @else if (item.opens) {
        <asset-icon class="next" name="chevron" />
      }
    </button>
  `,
  styles: `
    :host {
      display: block;
    }
    .row {
      gap: 12px;
      border-top: 1px solid var(--line);
      border-bottom: 0;
    }
    .row:enabled > asset-icon {
      color: var(--ocean);
    }
    .row:disabled {
      background: none;
      color: var(--muted);
      cursor: default;
    }
    .line {
      display: block;
    }
    .value {
      margin-inline-end: 6px;
      font-size: var(--type-17);
      font-variant-numeric: tabular-nums;
    }
    .row:disabled .value {
      font-weight: 500;
    }
    .label,
    .copy {
      white-space: nowrap;
    }
    .copy {
      color: var(--error);
      font-weight: 600;
    }
    .next {
      width: 32px;
      height: 18px;
    }
  `,
})
export class SlipItem {
  /**
   * Its opens flag disables the button, and a disabled button sends no click, so opened doesn't
   * fire for a paid slip or for one with fake set.
   */
  readonly row = input.required<SlipRow>();
  /**
   * Carries no value: the group that draws the item knows the row and adds it.
   */
  readonly opened = output();
}
