/*
 * Ends a purchase that is still to be paid, in one of two forms chosen by whether the answer holds
 * a PIX code. With a code, the page shows it. Without one, it explains the slip and offers a
 * button that fetches the details of the first instalment and shows them in a dialog. If that
 * dialog reports a reissue, the details are fetched again, so the passenger gets to see the new
 * slip.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PartyOrderAnswer } from '../../../core/party-pack/party-purchase';
import { TranslatePipe } from '../../../core/text/texts';
import { SlipElsewhere } from '../../../core/ticket/slip-elsewhere';
import { SlipDetailsResult } from '../../../core/ticket/ticket-records';
import { TicketRoute } from '../../../core/ticket/ticket-route';
import { PixAwaited } from '../../../shared/components/checkout/pix-awaited';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';

/**
 * Goes to both the request and the dialog, which must speak of the same instalment.
 */
const FIRST_INSTALMENT = 1;

/** The end of a purchase that is still to be paid, by its PIX code or its first slip. A trip by PIX ends here too. */
@Component({
  selector: 'generic-bank-slip-payment-success',
  imports: [IonContent, PageHeader, PixAwaited, ResultScreen, TranslatePipe],
  template: `
    <page-header [back]="false" />
    <ion-content>
      <result-screen heading="TEXT.paymentSent.subtitle">
        @if (pixCode(); as code) {
          <pix-awaited [code]="code" [order]="params()?.pedido && 'PartyPackStatusPage'" />
        } @else {
          <p>{{ 'TEXT.paymentSent.textBankSlip1' | translate }}</p>
          <p class="muted">{{ 'TEXT.paymentSent.textBankSlip2' | translate }}</p>
        }
        @if (!pixCode()) {
          <button type="button" class="button" (click)="getInformacoesPagamento()">
            {{ 'TEXT.partyPack.waiting.btn2' | translate }}
          </button>
        }
        <button type="button" class="button outlined" (click)="return()">{{ 'TEXT.gift.btn4' | translate }}</button>
      </result-screen>
    </ion-content>
  `,
})
export class GenericBankSlipPaymentSuccess implements OnInit {
  private readonly elsewhere = inject(SlipElsewhere);
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);
  private readonly tickets = inject(TicketRoute);

  /**
   * May be null or undefined; the page then shows the slip texts, and its button opens the error
   * dialog.
   */
  readonly params = input<PartyOrderAnswer | null>();

  /**
   * Decides the page's form. The link to PartyPackStatusPage is given along with the code only
   * when the answer holds a pedido.
   */
  protected readonly pixCode = computed(() => this.params()?.pedidoPIX?.pixCopiaECola);

  /** No way back leads into the finished purchase. */
  ngOnInit(): void {
    void this.stack.keepFirst();
  }

  protected async getInformacoesPagamento(): Promise<void> {
    const order = this.params()?.pedido;
    // Without the order there are no ids to ask with, so no request is sent.
    if (!order) {
      this.modals.openModalErro();
      return;
    }
    // The id here is that of the payment, not of the order.
    const idPagamento = { id: order.pagamentoId, paxId: order.paxId, viagemId: order.viagemId };
    // Declared outside the callback so that it can be read after the send. It stays undefined when
    // the request fails or the slip was opened elsewhere, and then nothing is repeated.
    let result: SlipDetailsResult | undefined;
    await this.requests.send(
      () => this.tickets.getInformacoesPagamento(idPagamento, FIRST_INSTALMENT),
      async ({ data }) => {
        // A slip without its digit line is first tried elsewhere; if that can't open it either,
        // the dialog still shows what there is.
        if (!data.linhaDigitavel && this.elsewhere.openIfAny(data)) return;
        result = await this.modals.present('ModalInformacoesBoletoPage', {
          params: data,
          isReemissao: false,
          isVencido: data.boletoVencido,
          idPagamento,
          parcela: FIRST_INSTALMENT,
        });
      },
    );
    // Repeated only after the send has ended, so that one request never runs inside another. It
    // goes on for as long as the dialog reports a reissue.
    if (result?.reemissao) await this.getInformacoesPagamento();
  }

  protected return(): void {
    void this.stack.backToHome();
  }
}
