import { inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { accepted, recordOf, wasRefused } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { RefundInfo } from '../../../core/party-pack/party-pack-records';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import { SessionStore } from '../../../core/session/session-store';

/** Asks for a refund, once, from whichever page. To be made while that page is constructed. */
export class RefundSender {
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly service = inject(PartyPackService);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  async send(reembolso: RefundInfo, tiposPagamento: readonly number[]): Promise<void> {
    await this.requests.send(
      async () => {
        const isFirst = !reembolso.reembolsoSolicitado && !(await this.isRequested());
        if (isFirst) await accepted(this.service.solicitarReembolso(reembolso));
        // The hub and the pages below share the record, and must know even if this page is gone by now.
        reembolso.reembolsoSolicitado = true;
        return isFirst;
      },
      (isFirst) =>
        isFirst
          ? this.stack.push('PartyPackRefundSuccessPage', { reembolso, tiposPagamento })
          : this.modals.presentOnce('RequestRefundModalPage'),
      { failed: (failure) => (wasRefused(failure) ? this.requests.tell(failure) : this.modals.openModalErro()) },
    );
  }

  /** The answer to an earlier try may have been lost, or the other parent was faster. */
  private async isRequested(): Promise<boolean> {
    const paxId = this.session.getSessionUser()?.paxId;
    const { reembolso } = await recordOf(this.service.getPurchasedPacks(paxId));
    return Boolean(reembolso?.reembolsoSolicitado);
  }
}
