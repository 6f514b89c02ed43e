/*
 * Fetches the party orders of the session's passenger and hands them to the caller's callback,
 * keeping no copy of its own.
 */
import { inject } from '@angular/core';
import { Asking, pageRequests } from '../../../core/feedback/page-requests';
import { recordOf } from '../../../core/http/answers';
import { PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import { SessionStore } from '../../../core/session/session-store';

export const NOT_LISTED = 'Houve um erro ao listar os pacotes!';

/** Loads the passenger's party orders for a page. To be made while that page is constructed. */
export class OrdersLoader {
  /**
   * These initialisers call inject(), which throws outside an injection context, so a loader can't
   * be made later, in a click handler for instance.
   */
  readonly requests = pageRequests();
  private readonly service = inject(PartyPackService);
  private readonly session = inject(SessionStore);

  loadPacks(then: (packs: PurchasedPacks) => unknown, asking: Asking = {}): Promise<boolean> {
    const paxId = this.session.getSessionUser()?.paxId;
    return this.requests.load(() => recordOf(this.service.getPurchasedPacks(paxId)), then, {
      // A default only: the spread after it lets a failed handler in asking take its place.
      failed: (failure) => this.requests.tell(failure, NOT_LISTED),
      ...asking,
    });
  }
}
