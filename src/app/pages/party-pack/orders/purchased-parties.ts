/*
 * Holds the party orders in one root-wide signal, so that a change made by one page is seen by the
 * others. Undefined means not loaded, which pages answer by calling load; a change of trip returns
 * it to that state. Loads replace the whole record, while cancelled and refundRequested adjust it
 * locally with what is already known.
 */
import { Injectable, inject, signal } from '@angular/core';
import { Asking, PageRequests } from '../../../core/feedback/page-requests';
import { recordOf } from '../../../core/http/answers';
import { OrderStatus } from '../../../core/ids';
import { PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { PartyPackService } from '../../../core/party-pack/party-pack-service';
import { sentMarks } from '../../../core/payment/one-order';
import { PARTY_REFUNDS_IN_DOUBT } from '../../../core/session/belongings';
import { SessionStore } from '../../../core/session/session-store';
import { allOrders } from './order-rules';

export const NOT_LISTED = 'Houve um erro ao listar os pacotes!';

/** The passenger's party orders: one record for all pages that show or change them. */
@Injectable({ providedIn: 'root' })
export class PurchasedParties {
  private readonly service = inject(PartyPackService);
  private readonly session = inject(SessionStore);

  readonly refundFor = sentMarks(PARTY_REFUNDS_IN_DOUBT);
  readonly packs = signal<PurchasedPacks | undefined>(undefined);

  constructor() {
    // Without this, the orders of the previous trip would stay on show.
    this.session.onTripChange(() => this.packs.set(undefined));
  }

  /** As the server has them, for whoever only has to know. */
  fetch(): Promise<PurchasedPacks> {
    // Leaves the packs signal as it is; only load stores the answer.
    return recordOf(this.service.getPurchasedPacks(this.session.getSessionUser()?.paxId));
  }

  load(requests: PageRequests, then?: (packs: PurchasedPacks) => unknown, asking: Asking = {}): Promise<boolean> {
    const keep = (packs: PurchasedPacks): unknown => {
      // Stored before the callback runs, so the callback and the pages it opens find the new
      // record here.
      this.packs.set(packs);
      return then?.(packs);
    };
    const failed = (failure: unknown): void => requests.tell(failure, NOT_LISTED);
    // The caller's asking is spread last and may replace the failure message.
    return requests.load(() => this.fetch(), keep, { failed, ...asking });
  }

  cancelled(id: number): void {
    // A signal given the same object notifies nobody, so the change is made on a deep copy.
    // allOrders returns the copy's own order objects, which is why setting a status there is
    // enough. The order stays in its list; with no record the loop is empty and undefined is set
    // again.
    const packs = structuredClone(this.packs());
    for (const order of allOrders(packs)) if (order.id === id) order.status = OrderStatus.CANCELED;
    this.packs.set(packs);
  }

  refundRequested(): void {
    // The other refund fields are kept, and a record that isn't loaded stays undefined. After
    // this, WaitingPage opens the refund dialog instead of the refund page.
    this.packs.update((packs) => packs && { ...packs, reembolso: { ...packs.reembolso, reembolsoSolicitado: true } });
  }
}
