/*
 * Walks a slip through the steps that the server names. Carrying out a step shows a sheet, opens
 * the slip or leads to another page, and two of the steps may ask the server again, whose answer
 * then is the next step. The walk ends when a step gives nothing back: the person declined, no
 * answer came, or the step was a last one. The row stays the same throughout, while the server's
 * information is replaced in each round.
 */
import { inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { SlipElsewhere } from '../../../core/ticket/slip-elsewhere';
import {
  BankSlipAnswer,
  BankSlipInfo,
  EtapaPagamentoEnum,
  SlipDetailsResult,
} from '../../../core/ticket/ticket-records';
import { TicketRoute } from '../../../core/ticket/ticket-route';
import { SlipRow } from './slip-rows';

/** Asks the server what to do with a slip, and does it. To be made while a component is constructed. */
export class SlipDispatch {
  private readonly elsewhere = inject(SlipElsewhere);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly route = inject(TicketRoute);
  private readonly stack = inject(PageStack);

  constructor(private readonly reissued: () => void) {}

  /** Ends when the person has left the last of the sheets that the server's steps led to. */
  async open(row: SlipRow): Promise<void> {
    let info = await this.ask(() => this.route.getInformacoesPagamento(row.slip, row.instalment));
    // One possible walk takes three rounds: INFORMACAO_BOLETO with a reissue wanted,
    // REEMISSAO_BOLETO accepted, then EXIBIR_BOLETO, which gives undefined and ends the loop.
    while (info) info = await this.follow(info, row);
  }

  /** Gives the server's next step, where the person asked for one. */
  private async follow(info: BankSlipInfo, row: SlipRow): Promise<BankSlipInfo | undefined> {
    switch (info.etapaPagamento) {
      case EtapaPagamentoEnum.INFORMACAO_BOLETO:
        return this.showDetails(info, row);
      case EtapaPagamentoEnum.REEMISSAO_BOLETO:
        return this.offerReissue(info, row);
      case EtapaPagamentoEnum.EXIBIR_BOLETO:
        this.elsewhere.open(info);
        break;
      case EtapaPagamentoEnum.LIGAR_SAC:
        // Only an explicit false leads here; when the server leaves abrirSac out, the other sheet
        // opens.
        if (info.abrirSac === false) await this.modals.present('ModalInformacoesWhatsPage');
        else await this.modals.present('ModalInformacoeSac', { params: info });
        break;
      case EtapaPagamentoEnum.PARCELAS_EM_ABERTO:
        await this.modals.openGenericMessage({ title: 'TEXT.ops', message: 'TEXT.payment.ticket.earlierFirst' });
        break;
      case EtapaPagamentoEnum.MENSAGEM_GENERICA:
        if (await this.modals.present('ModalInformacoesWhatsPage', { params: info })) {
          await this.stack.push('PaxNamePage', { params: true });
        }
    }
    // The steps that break out above are last ones, and a step that the switch doesn't list ends
    // the walk as well.
    return undefined;
  }

  private async showDetails(info: BankSlipInfo, { slip, instalment }: SlipRow): Promise<BankSlipInfo | undefined> {
    const params = { params: info, isVencido: info.boletoVencido };
    const result = await this.modals.present<SlipDetailsResult>('ModalInformacoesBoletoPage', params);
    // The same request as in open, but with true as its third argument, once the person chose a
    // reissue in the sheet. Closing the sheet without a result ends the walk.
    return result?.reemissao && this.ask(() => this.route.getInformacoesPagamento(slip, instalment, true));
  }

  private async offerReissue(info: BankSlipInfo, { slip }: SlipRow): Promise<BankSlipInfo | undefined> {
    // Declining leaves before the reissued callback, so the list isn't loaded again when nothing
    // was asked of the server.
    if (!(await this.modals.present('ModalReemissaoBoletoPage', { params: info }))) return undefined;
    const next = await this.ask(() => this.route.reemissaoPagamento(slip.id));
    // Also after a failure: the answer may have been lost, and not the request.
    this.reissued();
    return next;
  }

  private async ask(request: () => Promise<BankSlipAnswer>): Promise<BankSlipInfo | undefined> {
    let info: BankSlipInfo | undefined;
    // The answer gets out through this callback. If it isn't run, info stays undefined and the
    // loop in open stops.
    await this.requests.send(request, ({ data }) => (info = data));
    return info;
  }
}
