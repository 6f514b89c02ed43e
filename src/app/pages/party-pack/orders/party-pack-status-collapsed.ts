/*
 * Shows one order as a card whose tone, payment label and possible action are all computed from
 * the partyPack input. An unpaid slip can be cancelled, but only after two questions: a warning
 * that it may already be paid, and a word to type. When the server has agreed, the order goes out
 * through removePedido, and the parent updates the shared record and leads on. The card itself
 * never edits the order.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { carriedOut, refusalText, saidNo } from '../../../core/http/answers';
import { PurchasedPack } from '../../../core/party-pack/party-pack-records';
import { PartyPackRoute } from '../../../core/party-pack/party-pack-route';
import { SessionStore } from '../../../core/session/session-store';
import { MomentDatePipe } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { FoldHeading } from '../../../shared/components/fold-heading';
import { PixCode } from '../../../shared/components/pix-code';
import { ToneMark } from '../../../shared/components/tone-mark';
import { orderAction, orderLook, paymentLabel } from './order-rules';
import { PurchasedParties } from './purchased-parties';

const MAY_BE_PAID =
  'Se você já pagou o seu boleto aguarde até a aprovação do pagamento, pode levar até 3 dias úteis. ' +
  'Caso não tenha pago o boleto e deseja realizar a compra com outra forma de pagamento, prossiga.';

/** One order: how it stands, what it holds, and what can be done while it is unpaid. */
@Component({
  selector: 'party-pack-status-collapsed',
  imports: [FoldHeading, MomentDatePipe, PixCode, ToneMark, TranslatePipe],
  host: { class: 'card' },
  templateUrl: './party-pack-status-collapsed.html',
  styleUrl: './party-pack-status-collapsed.css',
})
export class PartyPackStatusCollapsed {
  private readonly requests = pageRequests();
  private readonly alerts = inject(Alerts);
  private readonly modals = inject(ModalInjectable);
  private readonly purchased = inject(PurchasedParties);
  private readonly routes = inject(PartyPackRoute);
  private readonly session = inject(SessionStore);

  readonly partyPack = input.required<PurchasedPack>();
  /** The server has cancelled the order. */
  readonly removePedido = output<PurchasedPack>();

  protected readonly folded = signal(false);
  protected readonly look = computed(() => orderLook(this.partyPack().status));
  protected readonly means = computed(() => paymentLabel(this.partyPack()));
  /**
   * Undefined for all but a pending slip or PIX order: 858 with 18 gives cancel, 858 with 1505
   * gives copyPix, 859 with either gives nothing.
   */
  protected readonly action = computed(() => orderAction(this.partyPack()));

  /**
   * Wrapped as one run because the dialogs and the request take time, and a second tap meanwhile
   * must not start another cancellation.
   */
  protected readonly cancelarBoleto = singleRun(async () => {
    const proceed = await this.alerts.choose({
      title: 'Atenção',
      message: MAY_BE_PAID,
      options: [
        { text: 'Prosseguir', value: true },
        { text: 'Não quero cancelar', value: false },
      ],
    });
    // The typed word is asked for only after the first yes. The input is read after both answers,
    // so the order cancelled is the one the card holds by then.
    if (proceed && (await this.showPrompt('Atenção'))) await this.cancelaPedido(this.partyPack());
  });

  /** Asks until the word is right, or the person gives up. */
  private async showPrompt(title: string): Promise<boolean> {
    const typed = await this.alerts.ask({
      title,
      message: 'Digite "ALTERAR" para confirmar a alteração da forma de pagamento.',
      confirm: 'Alterar forma de pagamento',
    });
    // Undefined means the person gave up and ends the asking with false. Case is ignored but
    // blanks are not trimmed: "Alterar" passes, while "alterar " opens the prompt again under the
    // title "Ops!".
    return typed !== undefined && (typed.toLowerCase() === 'alterar' || this.showPrompt('Ops!'));
  }

  private cancelaPedido(order: PurchasedPack): Promise<boolean> {
    const paxId = this.session.getSessionUser()?.paxId;
    // The order emitted is the one that was sent, not a fresh reading of the input. On failure, a
    // refusal by the server is shown in its own words, and anything else opens the general error
    // dialog.
    return this.requests.send(
      () => carriedOut(this.routes.cancelarPedido(order.id, paxId, this.session.getMenuParams()?.checkinId)),
      () => this.removePedido.emit(order),
      {
        // No callback is passed, so this only replaces the shared record and does not navigate.
        renew: () => this.purchased.load(this.requests, undefined, QUIETLY),
        failed: (failure) =>
          saidNo(failure)
            ? this.modals.openGenericMessage({ title: 'Ops', message: refusalText(failure.body) })
            : this.modals.openModalErro(),
      },
    );
  }
}
