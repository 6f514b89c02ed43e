import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { AppConstants, EVENTS } from '../../core/app-constants';
import { NetworkPlugin } from '../../core/device/network-plugin';
import { TappedMessages } from '../../core/device/tapped-messages';
import { onTopic } from '../../core/feedback/event-bus';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { soon } from '../../core/feedback/soon';
import { HttpFailure } from '../../core/http/http-interceptor';
import { MenuParams, MenuResponse, WAITING_LIST } from '../../core/menu/menu-records';
import { SessionRoute } from '../../core/menu/session-route';
import { TripPurchase } from '../../core/payment/trip-purchase';
import { LoginResponse, SessionUser, menuUsers } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { TripId, TripOnFocus } from '../../core/session/trip-on-focus';
import { Texts } from '../../core/text/texts';
import { Utils } from '../../core/text/utils';
import { OrderStatuses } from '../../core/trips/order-statuses';
import { UsersRoutes } from '../../core/users/users-routes';
import { HomeMeeting } from './home-meeting';
import { HomePerson } from './home-person';
import { NOBODY, OFFLINE_MENU, knownTexts, setupMenu } from './menu-setup';

/** What one home knows of its trip, and how it learns it. Loads may overlap: the latest counts, while the home is shown. */
@Injectable()
export class HomeLoading {
  private readonly gate = inject(UsersRoutes);
  private readonly loading = inject(LoadingEvent);
  private readonly meetings = inject(HomeMeeting);
  private readonly menuRoute = inject(SessionRoute);
  private readonly messages = inject(TappedMessages);
  private readonly modals = inject(ModalInjectable);
  private readonly network = inject(NetworkPlugin);
  private readonly person = inject(HomePerson);
  private readonly purchase = inject(TripPurchase);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly statuses = inject(OrderStatuses);
  private readonly text = knownTexts(inject(Texts));
  private readonly tripOnFocus = inject(TripOnFocus);

  readonly menu = signal<MenuResponse | undefined>(undefined);
  /** Status of the trip's order. */
  readonly statusPedido = signal<{ text: string } | undefined>(undefined);
  /** The server said no, or said nothing. */
  readonly error = signal<'failed' | 'refused' | undefined>(undefined);
  /** What the operator says while the home is closed. */
  readonly paused = signal<string | undefined>(undefined);
  readonly context = this.person.context;
  readonly foto = this.person.foto;
  readonly meeting = this.meetings.info;
  readonly isOnline = (): boolean => this.network.getStatusNetWork() !== 'offline';
  readonly reloading = (): boolean => this.requests.waiting();
  /** Meanwhile what is known can be used. */
  readonly updating = (): boolean => this.reloading() && !this.loading.loading();

  /** Asked for while the device remembers no choice of the person. */
  travelId: TripId | null = null;
  /** As the server gave them: each tap writes into those of the menu, for the page that it opens. */
  private ownParams: MenuParams = {};
  private loadedOn?: string;
  private promotionShown = false;

  constructor() {
    this.session.setCustom('reservaBrinde', null);
    onTopic(EVENTS.continueProcess, () => this.requests.shown && this.getSessaoLiberada());
    const life = inject(DestroyRef);
    life.onDestroy(this.network.onChange((status) => status === 'online' && this.requests.shown && this.doRefresh()));
    life.onDestroy(this.session.onTripChange(() => this.forgetTrip()));
  }

  /** The trip that is shown, or was asked for and did not load. */
  get trip(): number | undefined {
    return this.menu()?.params?.viagemId ?? (Number(this.travelId) || undefined);
  }

  /** Resolves once the home has loaded, or could not; false when it was left meanwhile. */
  async enter(): Promise<boolean> {
    // Whoever is back at the home buys nothing, and an upgrade that was only looked at is not the trip.
    this.purchase.end();
    this.session.setCustom('upgradeProposal', null);
    const params = this.menu()?.params;
    for (const key of Object.keys(params ?? {})) params![key] = this.ownParams[key];
    await this.getSessaoLiberada(!params);
    return this.requests.shown;
  }

  /** Asks whether the home is open, and loads it. Only who has nothing to use yet, or asked for it, has to wait. */
  async getSessaoLiberada(waits = true): Promise<void> {
    const load = this.load(
      async () => {
        // Known before any answer: on a line that stalls, it is whose home stands there meanwhile.
        await this.person.read().catch(() => undefined);
        return this.gate.getEspera('menu');
      },
      async ({ ativo, mensagem = '' }) => {
        this.paused.set(ativo ? undefined : mensagem);
        if (!ativo) return void this.modals.openPaused(mensagem);
        await this.meetings.checkPersistedMeetingButtonState();
        await this.doRefresh();
      },
    );
    if (waits) await this.waitAWhile(load);
    await load;
  }

  /** For a trip that was just chosen. */
  changeTrip(): Promise<void> {
    return this.waitAWhile(this.doRefresh());
  }

  /** For an app that was only put aside: what stands on the screen stays for its day if it can't be had anew. */
  async renew(): Promise<void> {
    if (!this.menu() || this.paused() !== undefined) return;
    // Days are counted on it.
    const overnight = Utils.isOver(this.loadedOn);
    if (overnight) await this.meetings.checkPersistedMeetingButtonState();
    // A refusal is told once, and not at each return.
    await this.doRefresh(!overnight || this.error() === 'refused');
  }

  /** One load; resolves when it has ended, whatever came of it. */
  async doRefresh(quiet = false): Promise<void> {
    await this.load(
      async () => {
        const record = await this.person.read();
        const fresh = this.person.ask(record);
        const chosen = await this.tripOnFocus.chosen();
        this.travelId = chosen ?? this.travelId;
        const answer = await this.menuRoute.menu(AppConstants.VERSION_APP, ...menuUsers(record), this.travelId);
        const early = answer?.error ? null : await soon(fresh).catch(() => null);
        return { record, fresh, chosen, answer, early };
      },
      async ({ record, fresh, chosen, answer, early }) => {
        // Chosen while the answer was on its way.
        if (chosen !== (await this.tripOnFocus.chosen())) return this.doRefresh(quiet);
        await this.tripOnFocus.shown(answer?.params?.viagemId);
        if (answer?.error) return quiet || this.refused(answer);
        if (!answer?.params) throw new Error('The answer is no home');
        await this.accepted(answer, record, early);
        // The menu is good without it, and stays.
        const late = (user: SessionUser) => this.person.updateSession(record, user, answer.params?.viagemId);
        if (!early) await this.load(() => fresh, late, quiet);
      },
      quiet,
    );
  }

  private async load<T>(work: () => Promise<T>, then: (answer: T) => unknown, quiet = false): Promise<void> {
    const token = this.session.getApiToken();
    // The home outlives a sign-out for as long as the device is being wiped.
    await this.requests.load(work, (answer) => token === this.session.getApiToken() && then(answer), {
      key: 'home',
      overlay: false,
      unchecked: true,
      whileShown: true,
      failed: () => quiet || this.failed('failed'),
    });
  }

  /** Holds nobody up for long. */
  private async waitAWhile(load: Promise<void>): Promise<void> {
    await this.loading.during(() => soon(load)).catch(() => this.requests.shown && this.showOffline());
  }

  /** Should the next trip not load, the one before must not be taken for it. */
  private forgetTrip(): void {
    this.ownParams = {};
    this.menu.set(undefined);
    this.statusPedido.set(undefined);
  }

  private refused(answer: MenuResponse): void {
    this.requests.tell(new HttpFailure(200, answer));
    this.failed('refused');
    if (answer.params) this.share(answer, answer.params);
  }

  private failed(error: 'failed' | 'refused'): void {
    this.error.set(error);
    this.showOffline();
  }

  /** The last menu stays; where there was none, there is at least what needs no server. */
  private showOffline(): void {
    // The code there is one's own, whoever the home is about.
    this.menu.update((menu) => menu ?? setupMenu(OFFLINE_MENU, NOBODY, this.text));
  }

  /** Everything changes at one moment: the pages never see the menu of one trip beside the proposal of another. */
  private async accepted(answer: MenuResponse, record: LoginResponse, user: SessionUser | null): Promise<void> {
    const params = answer.params!;
    this.ownParams = { ...params };
    this.loadedOn = Utils.currentDate0();
    const stored = this.person.updateSession(record, user, params.viagemId);
    const menu = setupMenu(answer, this.context(), this.text);
    this.session.setCustom('freeze', params.congeladoStatus ?? null);
    this.error.set(undefined);
    this.paused.set(undefined);
    this.menu.set(menu);
    this.share(menu, params);
    // The home is right also where the device cannot keep it.
    await Promise.allSettled([stored, this.meetings.persistMeetingButtonState(params)]);
  }

  /** Hands the menu to the pages behind the home. */
  private share(menu: MenuResponse, params: MenuParams): void {
    this.session.setCustom('listaEspera', params.status === WAITING_LIST || null);
    this.session.setCustom('fichaPreenchida', menu.fichaPreenchida);
    this.session.setCustom('statusProposta', params.statusProposta);
    this.session.setCustom('propostaListaEspera', params.propostaId);
    this.session.setCustom('sessionMenu', menu);
    this.session.setCustom('openModalCupomDisney', params.isModalNonoAno);
    this.session.setCustom('modalCupomDisney', params.cupomDisney);
    this.session.setCustom('modalNovoVencimentoBoleto', menu.modalNovoVencimentoBoleto);
    this.session.setCustom('localizador', menu.localizador);
    const order = this.session.getCustom('passenger') ? params.statusPedido : undefined;
    this.statusPedido.set(order ? this.statuses.orderStatus(order) : undefined);
    if (params.modalPromocao?.hobilitado && !this.promotionShown) {
      this.promotionShown = true;
      void this.modals.present('ModalProgramacaoPortoPage', { params });
    }
    this.messages.homeStands();
  }
}
