/*
 * Maps the state of a payment slip to a text, an icon and a tone, and draws it as a mark. One
 * constant table feeds both the single mark and the legend, so a change to an entry shows in the
 * two places at once. The legend passes the class of each entry back into the mark component,
 * which looks the entry up again by that class.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { Tone } from '../../../shared/components/tone';
import { ToneMark } from '../../../shared/components/tone-mark';
import { SlipMark } from './slip-rows';

/** Each state has a shape of its own, for those who can't tell the colours apart. */
export const TicketStatus: readonly { class: SlipMark; text: string; icon: string; tone: Tone }[] = [
  { class: 'pago', text: 'TEXT.payment.ticket.myTicketList.subtitle1', icon: 'check', tone: 'ok' },
  { class: 'vencimentoProximo', text: 'TEXT.payment.ticket.myTicketList.subtitle2', icon: 'alert', tone: 'waiting' },
  { class: 'vencido', text: 'TEXT.payment.ticket.myTicketList.subtitle3', icon: 'warning', tone: 'bad' },
];

/** The mark of a slip's state. */
@Component({
  selector: 'slip-state',
  imports: [ToneMark, TranslatePipe],
  template: `
    @if (status(); as status) {
      <tone-mark role="img" [look]="status" [attr.aria-label]="status.text | translate" />
    }
  `,
  styles: `
    :host {
      display: flex;
    }
  `,
})
export class SlipState {
  readonly mark = input.required<SlipMark>();

  /**
   * A mark without an entry in the table gives undefined, and the template then draws nothing. For
   * 'vencido' the search ends at the third entry, with the warning icon and the tone 'bad'. The
   * classes have to stay unique, since find stops at the first match and the legend tracks its
   * rows by them.
   */
  protected readonly status = computed(() => TicketStatus.find((status) => status.class === this.mark()));
}

/** The legend of the marks. */
@Component({
  selector: 'status-ticket',
  imports: [SlipState, TranslatePipe],
  template: `
    @for (status of legend; track status.class) {
      <p class="muted small">
        <slip-state aria-hidden="true" [mark]="status.class" />
        {{ status.text | translate }}
      </p>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 8px 12px;
    }
    p {
      display: flex;
      align-items: center;
      gap: 4px;
    }
  `,
})
export class StatusTicketComponent {
  protected readonly legend = TicketStatus;
}
