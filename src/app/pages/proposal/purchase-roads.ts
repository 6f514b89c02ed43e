import { Injectable, inject } from '@angular/core';
import { GiftModel } from '../../core/kit/gift-model';
import { GiftRoutes } from '../../core/kit/gift-routes';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageParams } from '../../core/navigation/page-loader';
import { PageStack } from '../../core/navigation/page-stack';
import { PaxRegistrationModel } from '../../core/passenger/pax-registration-model';
import { SessionStore } from '../../core/session/session-store';
import { TripProposal } from '../../core/trips/proposal-records';
import { ProposalRoute } from '../../core/trips/proposal-route';

/** The ways from a proposal into registration and payment that several pages share. Provided by the page. */
@Injectable()
export class PurchaseRoads {
  private readonly giftModel = inject(GiftModel);
  private readonly giftRoutes = inject(GiftRoutes);
  private readonly proposals = inject(ProposalRoute);
  private readonly registration = inject(PaxRegistrationModel);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** Into the registration, with the draft that the device has kept. */
  async register(page: string, params?: PageParams): Promise<void> {
    await this.registration.restorePaxStorage();
    await this.stack.push(page, params);
  }

  async nameResponsible(): Promise<void> {
    await this.stack.push('ResponsiblesDataPage', { paxId: this.session.getSessionUser()?.paxId });
  }

  /** Goes on with the trip that is being bought. Where it can't be had, the page stays as it is. */
  async withTrip(then: (trip: TripProposal) => Promise<unknown>): Promise<void> {
    const proposal = this.session.getProposal();
    if (!proposal) return;
    await this.requests.send(
      () => this.proposals.getProposalVasku(Number(proposal.id)),
      ([trip]) => trip && then(trip),
      { key: 'trip', failed: () => undefined },
    );
  }

  /** To the kit where the trip has one to reserve, else to the payment. */
  async toKitOrPayment({ destinoId, de, ate }: TripProposal, paymentParams?: PageParams): Promise<void> {
    await this.requests.send(
      () => this.giftRoutes.getReservaProdutos(destinoId, de, ate).catch(() => null),
      (kit) => this.giftModel.validatePurchaseStatus(kit, paymentParams),
      { key: 'kit', unchecked: true },
    );
  }
}
