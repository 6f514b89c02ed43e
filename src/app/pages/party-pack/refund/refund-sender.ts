/*
 * Sends a refund request unless one is already on record, then opens the success page for a first
 * request or a modal for a repeated one. The loaded packs are asked first, then `OneOrder` with a
 * way to fetch the purchases anew.
 */
import { inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { accepted, wasRefused } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { RefundInfo } from '../../../core/party-pack/party-pack-records';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import { OneOrder } from '../../../core/payment/one-order';
import { PurchasedParties } from '../orders/purchased-parties';

/** Asks for a refund, once, from whichever page. To be made while that page is constructed. */
export class RefundSender {
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly oneOrder = inject(OneOrder);
  private readonly purchased = inject(PurchasedParties);
  private readonly service = inject(PartyPackService);
  private readonly stack = inject(PageStack);

  async send(reembolso: RefundInfo, tiposPagamento: readonly number[]): Promise<void> {
    await this.requests.send(
      async () => {
        // The answer to an earlier try may have been lost, or the other parent was faster.
        const sent = this.purchased.refundFor(reembolso.checkinId ?? '');
        // The `&&` stops at a refund the loaded packs already show, so `earlier` runs only when
        // they show none.
        const isFirst =
          !this.purchased.packs()?.reembolso?.reembolsoSolicitado &&
          !(await this.oneOrder.earlier(sent, () => this.purchased.fetch()))?.reembolso?.reembolsoSolicitado;
        // A refusal or a lost connection throws here and ends the work before the refund is noted
        // as requested.
        if (isFirst) await this.oneOrder.send(sent, () => accepted(this.service.solicitarReembolso(reembolso)));
        else sent.set(false);
        // Noted for a repeated request too, since a refund stands in both cases.
        this.purchased.refundRequested();
        return isFirst;
      },
      (isFirst) =>
        isFirst
          ? this.stack.push('PartyPackRefundSuccessPage', { reembolso, tiposPagamento })
          : this.modals.presentOnce('RequestRefundModalPage'),
      { failed: (failure) => (wasRefused(failure) ? this.requests.tell(failure) : this.modals.openModalErro()) },
    );
  }
}
