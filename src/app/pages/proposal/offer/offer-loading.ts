import { Injectable, inject, signal } from '@angular/core';
import { AppConstants } from '../../../core/app-constants';
import { MarketPlugin } from '../../../core/device/market-plugin';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { soon } from '../../../core/feedback/soon';
import { recordOf } from '../../../core/http/answers';
import { failureBody } from '../../../core/http/http-interceptor';
import { PageStack } from '../../../core/navigation/page-stack';
import { RespDraft } from '../../../core/passenger/pax-records';
import { PaxRegistrationService } from '../../../core/passenger/pax-registration-service';
import { ProposalCheckout } from '../../../core/payment/payment-records';
import { isResponsible, isTeacher } from '../../../core/session/profiles';
import { Passenger, SessionUser } from '../../../core/session/session-records';
import { SessionStore } from '../../../core/session/session-store';
import { TripId } from '../../../core/session/trip-on-focus';
import { Texts } from '../../../core/text/texts';
import { ProposalPresentation } from '../../../core/trips/proposal-records';
import { ProposalRoute } from '../../../core/trips/proposal-route';
import { TripOrder, TripsRoutes } from '../../../core/trips/trips-routes';
import { FeatureGate } from '../../../core/users/feature-gate';
import { waitsForResponsible } from './offer-rules';

const NO_PROPOSAL = 409;
const APP_TOO_OLD = 412;

/** What the offer page knows of its trip: presentation, prices and orders, asked side by side. Provided by the page. */
@Injectable()
export class OfferLoading {
  private readonly alerts = inject(Alerts);
  private readonly gate = inject(FeatureGate);
  private readonly market = inject(MarketPlugin);
  private readonly modals = inject(ModalInjectable);
  private readonly proposals = inject(ProposalRoute);
  private readonly registration = inject(PaxRegistrationService);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);
  private readonly trips = inject(TripsRoutes);

  readonly proposal = signal<ProposalPresentation | undefined>(undefined);
  readonly plots = signal<ProposalCheckout | undefined>(undefined);
  /** None until they have been answered. */
  readonly orders = signal<readonly TripOrder[] | undefined>(undefined);
  /** They have been waited for long enough: a first trip is sold without them. */
  readonly ordersOverdue = signal(false);
  /** Whether they come, as long as they are on their way. */
  ordersToCome?: Promise<boolean>;
  /** The linked passenger's responsible, as far as he is on file. */
  readonly responsavel = signal<RespDraft>({});
  /** The person acts for a passenger, and is the one who buys. */
  readonly linked = signal(false);
  readonly waiting = signal(false);
  /** Prices or orders did not come. */
  readonly incomplete = signal(false);

  async open(viagemId?: TripId): Promise<void> {
    if (await this.gate.pass('proposta', () => this.open(viagemId))) await this.setProposta(viagemId);
  }

  private async setProposta(viagemId?: TripId): Promise<void> {
    const user = this.session.getSessionUser();
    if (!user || !this.requests.shown) return;
    // A teacher buys for himself. His record gets its `paxId` when he registers.
    if (isTeacher(user)) this.session.setCustom('passenger', user as Passenger);
    const passenger = this.session.getCustom('passenger') ?? undefined;
    const travellerId = (this.session.getTraveller() ?? user).id;
    this.linked.set(Boolean(passenger));
    this.waiting.set(waitsForResponsible(user));
    this.orders.set(undefined);
    this.ordersOverdue.set(false);
    this.incomplete.set(false);

    const presented = this.requests.load(
      () => this.getProposal(user, passenger, travellerId, viagemId),
      async ({ proposal, responsavel }) => {
        this.responsavel.set(responsavel);
        // A message may open the page without a trip; the server then chose that of the class.
        const trip = proposal.propostaId ?? viagemId ?? this.session.getTrip()?.id;
        if (trip && !viagemId) void this.getStatusPayment(trip, travellerId);
        if (trip && (!passenger || !viagemId)) await this.getPlots(trip);
        this.proposal.set(proposal);
      },
      { key: 'proposal', failed: (failure) => this.leave(failure) },
    );
    if (viagemId) await Promise.all([this.getPlots(viagemId), this.getStatusPayment(viagemId, travellerId)]);
    await presented;
  }

  private async getProposal(
    user: SessionUser,
    passenger: Passenger | undefined,
    travellerId: number,
    viagemId?: TripId,
  ) {
    const asksResponsible = passenger && isResponsible(user);
    const responsible = asksResponsible ? this.registration.getResp(passenger.paxId) : undefined;
    // Should both fail, it is the presentation's failure that is told.
    responsible?.catch(() => undefined);
    const proposal = await recordOf(this.proposals.getProposal(travellerId, AppConstants.VERSION_APP, viagemId));
    const found = await responsible;
    return { proposal, responsavel: found?.status === 1 ? found : {} };
  }

  /** Of two requests the later counts, which names the proposal that is presented. */
  private getPlots(propostaId: TripId): Promise<boolean> {
    return this.requests.load(() => this.proposals.getPlots(propostaId), this.plots.set, this.asPart('plots'));
  }

  private async getStatusPayment(viagemId: TripId, travellerId: number): Promise<void> {
    const orders = this.trips.getStatusPayment(viagemId, travellerId);
    soon(orders).catch(() => this.ordersOverdue.set(true));
    const load = this.requests.load(() => orders, this.orders.set, { ...this.asPart('orders'), overlay: false });
    this.ordersToCome = load;
    await load;
    if (this.ordersToCome === load) this.ordersToCome = undefined;
  }

  private asPart(key: string) {
    const failed = (failure: unknown): void => {
      this.incomplete.set(true);
      this.requests.tell(failure);
    };
    return { key, failed };
  }

  /** Without its presentation the page has nothing to show. */
  private async leave(failure: unknown): Promise<void> {
    await this.stack.back();
    switch (failureBody<{ codigo: number }>(failure).codigo) {
      case APP_TOO_OLD:
        return this.openAlertApp();
      case NO_PROPOSAL:
        return void this.modals.openGenericMessage({
          title: 'TEXT.no-proposal.status0.title',
          message: 'TEXT.no-proposal.status0.txt1',
        });
      default:
        return this.requests.tell(failure);
    }
  }

  private async openAlertApp(): Promise<void> {
    const update = await this.alerts.choose({
      title: this.texts.of('TEXT.appMarket.txt1'),
      message: this.texts.of('TEXT.appMarket.txt2'),
      options: [
        { text: this.texts.of('TEXT.appMarket.txt3'), value: true },
        { text: this.texts.of('TEXT.appMarket.txt4'), value: false },
      ],
      dismissable: false,
    });
    if (!update) return void (await this.stack.backToHome());
    void this.market.openMarket();
    await this.stack.back();
  }
}
