import { inject } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { recordOf, saidNo } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { PartyPackOffer, PartyPackTiers, PartyPacksResponse } from '../../core/party-pack/party-pack-records';
import { PartyPackRoute } from '../../core/party-pack/party-pack-route';
import { OneOrder } from '../../core/payment/one-order';
import { SessionStore } from '../../core/session/session-store';
import { FreePassFlags, freePassFlags } from './orders/order-rules';
import { PurchasedParties } from './orders/purchased-parties';
import { partiesOf } from './purchase-draft';
import { PartyOrder } from './summary/party-order';

interface Sale {
  offer: PartyPackOffer;
  answer: PartyPacksResponse;
}

/** Loads the trip's offer and its tiers for a page. To be made while that page is constructed. */
export class OfferLoader {
  readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly oneOrder = inject(OneOrder);
  private readonly order = inject(PartyOrder);
  private readonly purchased = inject(PurchasedParties);
  private readonly routes = inject(PartyPackRoute);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** When the server refuses, it says why and the page is left. */
  loadPacks(then: (sale: Sale) => unknown): Promise<boolean> {
    return this.requests.load(() => this.packs(true), then, { failed: (failure) => this.packsFailed(failure) });
  }

  /** With what was ordered before, so that no second free pass is sold. */
  loadPurchase(then: (sale: Sale, ordered: FreePassFlags) => unknown): Promise<boolean> {
    return this.requests.load(
      async () => {
        const list = this.purchased.fetch();
        list.catch(() => undefined);
        const sale = await this.packs();
        const { checkinId } = sale.offer;
        const hasPass = this.order.freePassFor(checkinId).get();
        // Only now does the list hold anybody up: on a slow line it takes as long as the offer.
        if (hasPass) await list.catch(() => undefined);
        const earlier = await this.oneOrder.earlier(this.order.sentFor(checkinId), () => list);
        const ordered = freePassFlags(earlier ?? this.purchased.packs() ?? {});
        if (!earlier) {
          // Whoever has paid one owns parties. Nobody else is asked to wait for the list.
          const mayHavePaid = hasPass || partiesOf(sale.offer).some(({ comprada }) => comprada);
          if (mayHavePaid) ordered.isfreePasssCompraAprovada ||= undefined;
          if (hasPass) ordered.compraFreePass ||= undefined;
        }
        return { sale, ordered };
      },
      ({ sale, ordered }) => then(sale, ordered),
      { failed: (failure) => this.packsFailed(failure) },
    );
  }

  loadLots(offer: PartyPackOffer, then: (tiers: PartyPackTiers) => unknown): Promise<boolean> {
    return this.requests.load(() => recordOf(this.routes.getPartiesPacksLot(offer.pacoteDisponivel.id)), then, {
      failed: () => this.modals.openModalErro('Houve um erro ao listar os lotes!'),
    });
  }

  /** Whoever would only advertise the free pass needs no pack where none is on sale. */
  private async packs(forDescription = false): Promise<Sale> {
    const trip = this.session.getMenuParams();
    if (!trip) throw new Error('No trip is loaded');
    const answer = await recordOf(this.routes.getPartiesPacks(this.session.getSessionUser()?.paxId, trip.checkinId));
    const offer = answer.viagensPacotes?.[0];
    const isEnough = offer?.pacoteDisponivel || (forDescription && offer?.isFreepassAtivo === false);
    if (!offer || !isEnough) throw new Error('No pack is on offer');
    return { offer, answer };
  }

  private async packsFailed(failure: unknown): Promise<void> {
    if (!saidNo(failure)) {
      this.modals.openModalErro('Houve um erro ao listar os pacotes!');
      return;
    }
    this.requests.tell(failure);
    if (this.requests.shown) await this.stack.back();
  }
}
