import { Injectable, inject } from '@angular/core';
import { GiftModel } from '../../core/kit/gift-model';
import { GiftRoutes } from '../../core/kit/gift-routes';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageParams } from '../../core/navigation/page-loader';
import { PageStack } from '../../core/navigation/page-stack';
import { PaxRegistrationModel } from '../../core/passenger/pax-registration-model';
import { SessionStore } from '../../core/session/session-store';
import { TripId } from '../../core/session/trip-on-focus';
import { TripProposal } from '../../core/trips/proposal-records';
import { ProposalRoute } from '../../core/trips/proposal-route';

const OTHER_TRIP =
  'Esta proposta não é a da viagem selecionada. Para comprá-la, volte ao início, confira o passageiro e a viagem e abra a proposta por lá.';

/** The ways from a proposal into registration and payment that several pages share. Provided by the page. */
@Injectable()
export class PurchaseRoads {
  private readonly giftModel = inject(GiftModel);
  private readonly giftRoutes = inject(GiftRoutes);
  private readonly modals = inject(ModalInjectable);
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

  /** The trip that contract, prices and order will be about. A teacher who has just registered has only his home's. */
  tripOnSale(): number | undefined {
    return this.session.getProposal()?.id ?? this.session.getMenuParams()?.viagemId;
  }

  /**
   * Whether the proposal on screen, known by any of these ids, is the one on sale; if not, the person is told. A message
   * may open any proposal: an upgrade, another trip, a brother's. Only the home knows for whom and on which terms that
   * one is sold, so it is not taken over here.
   */
  confirmOnSale(...shown: (TripId | undefined)[]): boolean {
    const id = this.tripOnSale();
    if (!id || !shown.some((each) => Number(each) === Number(id))) {
      this.modals.presentOnce('GenericMessagePage', { title: 'Ops!', message: OTHER_TRIP });
      return false;
    }
    if (!this.session.getProposal()) this.session.setProposal({ id });
    return true;
  }

  /** Goes on with the trip that is being bought. Where it can't be had, that is told, unless the page knows better. */
  async withTrip(
    then: (trip: TripProposal) => unknown,
    otherwise: (failure?: unknown) => unknown = (failure) => this.requests.tell(failure),
  ): Promise<void> {
    const proposal = this.session.getProposal();
    if (!proposal) return;
    await this.requests.send(
      () => this.proposals.getProposalVasku(Number(proposal.id)),
      ([trip]) => (trip ? then(trip) : otherwise()),
      { key: 'trip', failed: otherwise },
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
