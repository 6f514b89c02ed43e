import { inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { recordOf, wasRefused } from '../../../core/http/answers';
import { isRefusal } from '../../../core/http/http-interceptor';
import { PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import { SessionStore } from '../../../core/session/session-store';

export const NOT_LISTED = 'Houve um erro ao listar os pacotes!';

/** Loads the passenger's party orders for a page. To be made while that page is constructed. */
export class OrdersLoader {
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly service = inject(PartyPackService);
  private readonly session = inject(SessionStore);

  loadPacks(then: (packs: PurchasedPacks) => unknown): Promise<boolean> {
    const paxId = this.session.getSessionUser()?.paxId;
    return this.requests.load(() => recordOf(this.service.getPurchasedPacks(paxId)), then, {
      failed: (failure) =>
        wasRefused(failure) && isRefusal(failure.body)
          ? this.requests.tell(failure)
          : this.modals.openModalErro(NOT_LISTED),
    });
  }
}
