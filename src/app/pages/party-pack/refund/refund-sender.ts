import { inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { accepted, wasRefused } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { RefundInfo } from '../../../core/party-pack/party-pack-records';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';

/** Asks for a refund, once, from whichever page. To be made while that page is constructed. */
export class RefundSender {
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly service = inject(PartyPackService);
  private readonly stack = inject(PageStack);

  async send(reembolso: RefundInfo, tiposPagamento: readonly number[]): Promise<void> {
    if (this.requests.busy()) return;
    if (reembolso.reembolsoSolicitado) {
      this.modals.presentOnce('RequestRefundModalPage');
      return;
    }
    await this.requests.send(
      async () => {
        await accepted(this.service.solicitarReembolso(reembolso));
        // The hub and the pages below share the record, and must know even if this page is gone by now.
        reembolso.reembolsoSolicitado = true;
      },
      () => this.stack.push('PartyPackRefundSuccessPage', { reembolso, tiposPagamento }),
      { failed: (failure) => (wasRefused(failure) ? this.requests.tell(failure) : this.modals.openModalErro()) },
    );
  }
}
