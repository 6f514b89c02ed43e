/*
 * Shows the slips of a purchase as rows that fold away, under counts that stay in view. What it
 * displays is computed from the group, and only the fold state is held here. The headings of a
 * trip hang on its first row: those for the down payment and for paying at once stand above it,
 * the link for changing the payment and the heading of the instalments below. Taps are passed up
 * with their row or slip, and the parent acts on them.
 */
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { BankSlip, BankSlipGroup } from '../../../core/ticket/ticket-records';
import { FoldHeading } from '../../../shared/components/fold-heading';
import { StatusBadge } from '../../../shared/components/status-badge';
import { SlipItem } from './slip-item';
import { SlipRow, countOf, paymentsOf, rowsOf, tripHeadingsOf } from './slip-rows';

/** The slips of one purchase, under a heading that says how they stand also while they are folded away. */
@Component({
  selector: 'slip-group',
  imports: [FoldHeading, SlipItem, StatusBadge, TranslatePipe],
  host: { class: 'rows' },
  template: `
    <fold-heading [(folded)]="folded">
      {{ group().destino }}
      <span class="standing muted small">
        @if (payments(); as count) {
          {{ paid() }} de {{ count }} {{ count === 1 ? 'pago' : 'pagos' }}
        }
        @if (overdue(); as count) {
          <status-badge tone="bad">{{ count }} {{ count === 1 ? 'vencido' : 'vencidos' }}</status-badge>
        }
      </span>
    </fold-heading>
    @if (!folded()) {
      @for (row of rows(); track $index) {
        @let around = $first ? headings() : undefined;
        @if (around?.downPayment) {
          <h3>{{ 'TEXT.payment.ticket.myTicketList.text3' | translate }}</h3>
        }
        @if (around?.atOnce) {
          <h3>{{ 'TEXT.payment.ticket.myTicketList.text8' | translate }}</h3>
        }
        <slip-item [row]="row" (opened)="opened.emit(row)" />
        @if (around?.changeable && !isPax()) {
          <button type="button" class="link" (click)="changeWanted.emit(row.slip)">
            {{ 'TEXT.payment.ticket.myTicketList.text6' | translate }}
          </button>
        }
        @if (around?.instalments) {
          <h3>
            {{ 'TEXT.payment.ticket.myTicketList.text4' | translate }}
            @if (around?.instalmentsUnavailable) {
              <b>{{ 'TEXT.payment.ticket.myTicketList.text5' | translate }}</b>
            }
          </h3>
        }
      }
    }
  `,
  styles: `
    .standing {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 8px;
      margin-top: 2px;
      font-weight: 400;
    }
    h3 {
      padding: 8px var(--space);
      border-top: 1px solid var(--line);
      background: var(--ocean-pale);
      color: var(--ocean-deep);
      font-size: var(--type-15);
    }
    .link {
      padding: 0 var(--space) 8px;
      font-size: var(--type-15);
      text-align: start;
    }
  `,
})
export class SlipGroup {
  readonly group = input.required<BankSlipGroup>();
  /** Passengers don't choose how their trip is paid. */
  readonly isPax = input.required<boolean>();
  readonly opened = output<SlipRow>();
  readonly changeWanted = output<BankSlip>();

  /**
   * A tap can write to it, yet it is worked out again when the parent passes another group object.
   */
  protected readonly folded = linkedSignal<BankSlipGroup, boolean>({
    source: this.group,
    // Where the group leaves expanded undefined, the value before is kept. A group that comes
    // without it the first time gets false, so its rows show.
    computation: ({ expanded }, before) => expanded ?? before?.value ?? false,
  });
  protected readonly rows = computed(() => rowsOf(this.group()));
  /**
   * Undefined for an empty list and for a first slip with balada set, hence the optional chaining
   * in the template.
   */
  protected readonly headings = computed(() => tripHeadingsOf(this.group()));
  /**
   * The 10 in "1 de 10 pagos", even when a single slip is listed. If it is undefined, the whole
   * phrase is left out, the paid count with it.
   */
  protected readonly payments = computed(() => paymentsOf(this.group()));
  protected readonly paid = computed(() => countOf(this.group(), 'pago'));
  /**
   * Goes by the slip's class alone: a row can carry the mark vencido because its date was moved
   * and still not be counted here.
   */
  protected readonly overdue = computed(() => countOf(this.group(), 'vencido'));
}
