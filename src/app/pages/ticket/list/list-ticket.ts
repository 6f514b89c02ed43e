/*
 * Lays out the groups of slips, with the next one to pay above them, and turns the taps on them
 * into work. A tap on a slip, in a group or at the top, goes to the dispatcher, which follows the
 * server's steps. A wish for another way of paying has to pass two confirmations before the order
 * is cancelled, and the answer decides which output fires. The slips belong to the parent, which
 * must load them again when an output says so.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { SessionStore } from '../../../core/session/session-store';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { BankSlip, BankSlipGroup, CancellationAnswer, CancellationStatus } from '../../../core/ticket/ticket-records';
import { TicketRoute } from '../../../core/ticket/ticket-route';
import { NoticeBox } from '../../../shared/components/notice-box';
import { ChangePaymentPrompt } from './change-payment-prompt';
import { NextSlip } from './next-slip';
import { SlipDispatch } from './slip-dispatch';
import { SlipGroup } from './slip-group';
import { SlipRow, nextToPay } from './slip-rows';

/** The groups of slips, and what a tap on one of them leads to. */
@Component({
  selector: 'list-ticket',
  imports: [NextSlip, NoticeBox, SlipGroup, TranslatePipe],
  host: { class: 'stack' },
  template: `
    @if (textComponent()) {
      <notice-box tone="waiting" icon="warning">
        <strong>{{ 'TEXT.payment.ticket.myTicketList.text1' | translate }}</strong>
        <p class="small">{{ 'TEXT.payment.ticket.myTicketList.text2' | translate }}</p>
      </notice-box>
    }
    @if (next(); as next) {
      <next-slip [purchase]="next.group.destino" [slip]="next.row.slip" (opened)="open(next.row)" />
    }
    @for (group of listTicket(); track $index) {
      <slip-group [group]="group" [isPax]="isPax" (opened)="open($event)" (changeWanted)="changePayment($event)" />
    }
  `,
})
export class ListTicketComponent {
  private readonly alerts = inject(Alerts);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly route = inject(TicketRoute);
  private readonly texts = inject(Texts);
  /**
   * Made in a field initialiser because the dispatcher calls inject itself, which a later handler
   * could not do. The arrow function puts off reading the output, a field that is initialised
   * further down and doesn't exist yet when this line runs.
   */
  private readonly dispatch = new SlipDispatch(() => this.atualizarListaBoletos.emit());

  readonly listTicket = input.required<readonly BankSlipGroup[]>();
  /** Warns that the place hangs on the down payment. */
  readonly textComponent = input(false);
  /** A slip was reissued. */
  readonly atualizarListaBoletos = output();
  readonly orderCancelled = output();

  protected readonly isPax = !inject(SessionStore).getCustom('passenger');
  /**
   * Worked out again for each list that the parent passes in, so after a reload the top card moves
   * on from a slip that was paid.
   */
  protected readonly next = computed(() => nextToPay(this.listTicket()));

  protected readonly open = singleRun((row: SlipRow) => this.dispatch.open(row));

  protected readonly changePayment = singleRun(async ({ id }: BankSlip) => {
    const goOn = await this.alerts.choose({
      title: this.texts.of('TEXT.cancelOrder.text1'),
      message: this.texts.of('TEXT.cancelOrder.text2'),
      options: [
        { text: this.texts.of('TEXT.cancelOrder.txt6'), value: true },
        { text: this.texts.of('TEXT.cancelOrder.text3'), value: false },
      ],
    });
    // Both answers are needed, and the word is asked for only after the first yes. A cancelled
    // prompt gives no value, so the method ends here before anything is sent.
    if (!goOn || !(await this.modals.presentComponent(ChangePaymentPrompt, {}, { look: 'sheet' }))) return;
    await this.requests.send(
      () => this.route.cancelOrder(id),
      (answer) => this.tellCancellation(answer),
    );
  });

  private tellCancellation({ status, message }: CancellationAnswer): void {
    // No message is shown here, as the parent leaves the page on this event.
    if (status === CancellationStatus.ORDER_SUCCESS) return this.orderCancelled.emit();
    // An earlier try may have gone through, although its answer was lost.
    if (status === CancellationStatus.ORDER_NOTFOUND) this.atualizarListaBoletos.emit();
    // Reached also when the order was not found: the person then gets a reloaded list and the
    // reason. Without a message the general error is shown.
    if (message) void this.modals.openGenericMessage({ title: 'TEXT.ops', message });
    else this.modals.openModalErro();
  }
}
