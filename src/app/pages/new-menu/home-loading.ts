import { Injectable, OnDestroy, inject, signal } from '@angular/core';
import { AppConstants, EVENTS } from '../../core/app-constants';
import { DeviceStore } from '../../core/device/device-store';
import { NetworkPlugin } from '../../core/device/network-plugin';
import { TappedMessages } from '../../core/device/tapped-messages';
import { EventBus } from '../../core/feedback/event-bus';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { soon } from '../../core/feedback/soon';
import { refusalText } from '../../core/http/answers';
import { MeetingInfo, MenuParams, MenuResponse, SavedMeeting, WAITING_LIST } from '../../core/menu/menu-records';
import { SessionRoute } from '../../core/menu/session-route';
import { TripPurchase } from '../../core/payment/trip-purchase';
import { MEETING_BUTTON_KEY } from '../../core/session/belongings';
import { isResponsible, isTeacher } from '../../core/session/profiles';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { LoginResponse, SessionUser, menuUsers } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { TripId, TripOnFocus } from '../../core/session/trip-on-focus';
import { Texts } from '../../core/text/texts';
import { Utils } from '../../core/text/utils';
import { OrderStatuses } from '../../core/trips/order-statuses';
import { RoutesProvider } from '../../core/users/routes-provider';
import { UsersRoutes } from '../../core/users/users-routes';
import { keptMeeting } from './home-blocks';
import { HomeContext, OFFLINE_MENU, contextOf, knownTexts, setupMenu } from './menu-setup';

/**
 * What one home knows, and how it learns it: the gate, the menu, the signed-in person's fresh record. Loads may overlap.
 * Each is numbered, and only the latest one writes; leaving the home or signing out ends them all.
 */
@Injectable()
export class HomeLoading implements OnDestroy {
  private readonly bus = inject(EventBus);
  private readonly statuses = inject(OrderStatuses);
  private readonly gate = inject(UsersRoutes);
  private readonly loading = inject(LoadingEvent);
  private readonly menuRoute = inject(SessionRoute);
  private readonly messages = inject(TappedMessages);
  private readonly modals = inject(ModalInjectable);
  private readonly network = inject(NetworkPlugin);
  private readonly purchase = inject(TripPurchase);
  private readonly routes = inject(RoutesProvider);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly store = inject(DeviceStore);
  private readonly text = knownTexts(inject(Texts));
  private readonly tripOnFocus = inject(TripOnFocus);

  private readonly state = {
    menu: signal<MenuResponse | undefined>(undefined),
    context: signal<HomeContext>({ hasResponsible: false, pays: false }),
    statusPedido: signal<{ text?: string } | undefined>(undefined),
    foto: signal(this.session.getSessionUser()?.foto),
    meeting: signal<MeetingInfo | undefined>(undefined),
    isOnline: signal(this.network.getStatusNetWork() !== 'offline'),
    reloading: signal(false),
    reconnecting: signal(false),
    error: signal<'failed' | 'refused' | undefined>(undefined),
    paused: signal<string | undefined>(undefined),
  };
  readonly menu = this.state.menu.asReadonly();
  readonly context = this.state.context.asReadonly();
  /** Status of the trip's order; without a text while it is being asked for. */
  readonly statusPedido = this.state.statusPedido.asReadonly();
  readonly foto = this.state.foto.asReadonly();
  readonly meeting = this.state.meeting.asReadonly();
  readonly isOnline = this.state.isOnline.asReadonly();
  readonly reloading = this.state.reloading.asReadonly();
  /** A load that nobody waits for: the network came back, or is slow. */
  readonly reconnecting = this.state.reconnecting.asReadonly();
  /** The server said no, or said nothing. */
  readonly error = this.state.error.asReadonly();
  /** What the operator says while the home is closed. */
  readonly paused = this.state.paused.asReadonly();

  /** Asked for while the device remembers no choice of the person. */
  private travelId: TripId | null = null;
  /** As the server gave them: the pages behind the home put other proposals in their place. */
  private ownIds: Pick<MenuParams, 'viagemId' | 'propostaId'> = {};
  private loadedOn?: string;
  private shown = false;
  private latest = 0;
  private promotionShown = false;
  private endRetry?: () => void;
  private readonly endings = [
    this.bus.subscribe<string>(EVENTS.uploadImageMenu, (foto) => this.state.foto.set(foto)),
    this.network.onChange((status) => this.networkChanged(status === 'online')),
    this.session.onTripChange(() => this.forgetTrip()),
  ];

  constructor() {
    this.session.setCustom('reservaBrinde', null);
  }

  ngOnDestroy(): void {
    this.leave();
    for (const end of this.endings) end();
  }

  /** The trip that is shown, or was asked for and did not load. */
  get trip(): number | undefined {
    return this.menu()?.params?.viagemId ?? (Number(this.travelId) || undefined);
  }

  /** The trip to ask for while the device remembers none. */
  begin(travelId: TripId | null): void {
    this.travelId = travelId;
  }

  /** Resolves once the home has loaded, or could not; false when it was left meanwhile. */
  async enter(): Promise<boolean> {
    this.leave();
    this.shown = true;
    // Whoever is back at the home buys nothing, and an upgrade that was only looked at is not the trip.
    this.purchase.end();
    this.session.setCustom('upgradeProposal', null);
    Object.assign(this.menu()?.params ?? {}, this.ownIds);
    this.endRetry = this.bus.subscribe(EVENTS.continueProcess, () => void this.getSessaoLiberada());
    await this.getSessaoLiberada();
    return this.shown;
  }

  /** The home loads anew each time it is shown, so what is still under way is of no use. */
  leave(): void {
    this.shown = false;
    this.endRetry?.();
    this.latest++;
    this.state.reloading.set(false);
    this.state.reconnecting.set(false);
  }

  /** Asks whether the home is open, and loads it. */
  async getSessaoLiberada(): Promise<void> {
    const load = this.loadIfOpen();
    await this.waitAWhile(load);
    const paused = await load;
    if (paused !== undefined) void this.modals.openPaused(paused);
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
    if (overnight) await this.checkPersistedMeetingButtonState();
    // A refusal is told once, and not at each return.
    await this.doRefresh({ quiet: !overnight || this.error() === 'refused' });
  }

  /** Holds nobody up for long, and nobody at all who has something to use meanwhile. */
  private async waitAWhile(load: Promise<unknown>): Promise<void> {
    if (!(this.menu()?.error ?? true)) return;
    await this.loading
      .during(() => soon(load))
      .catch(() => {
        if (!this.shown) return;
        if (!this.menu()) this.showOffline();
        this.state.reconnecting.set(true);
      });
  }

  /** One load; resolves when it has ended, whatever came of it. */
  async doRefresh({ quiet = false } = {}): Promise<void> {
    const number = ++this.latest;
    const token = this.session.getApiToken();
    const outdated = (): boolean => number !== this.latest || token !== this.session.getApiToken();
    this.state.reloading.set(true);
    try {
      const record = await this.secureStorageProvider.storageDecrypt();
      if (outdated()) return;
      this.state.context.set(contextOf(record));
      const fresh = this.routes.getUser(record.usuario.id).catch(() => null);
      const answer = await this.loadInfoMenu(record, outdated);
      if (outdated()) return;
      if (answer?.error) {
        if (quiet) return;
        this.refused(answer);
      } else {
        if (!answer?.params) throw new Error('The answer is no home');
        const early = await soon(fresh).catch(() => null);
        if (outdated()) return;
        await this.accepted(answer, record, early);
        // The menu is good without it, and stays.
        const user = early ?? (await fresh);
        if (outdated()) return;
        if (!user?.id) throw new Error('The person could not be renewed');
        if (!early) await this.updateSession(record, user, answer.params.viagemId);
      }
    } catch {
      if (!outdated() && !quiet) this.failed('failed');
    } finally {
      if (number === this.latest) {
        this.state.reloading.set(false);
        this.state.reconnecting.set(false);
      }
    }
  }

  /** Gives what the operator says when the home is closed. */
  private async loadIfOpen(): Promise<string | undefined> {
    // Known before any answer: on a line that stalls, it is whose home stands there meanwhile.
    const record = await this.secureStorageProvider.storageDecrypt().catch(() => null);
    if (record) this.state.context.set(contextOf(record));
    const { ativo, mensagem = '' } = await this.gate.getEspera('menu');
    if (!this.shown) return undefined;
    this.state.paused.set(ativo ? undefined : mensagem);
    if (!ativo) {
      this.state.reconnecting.set(false);
      return mensagem;
    }
    await this.loadMenu();
    return undefined;
  }

  private async loadMenu(): Promise<void> {
    await this.checkPersistedMeetingButtonState();
    if (!this.shown) return;
    this.state.statusPedido.set({});
    await this.doRefresh();
  }

  private async loadInfoMenu(record: LoginResponse, outdated: () => boolean): Promise<MenuResponse | null> {
    const chosen = await this.tripOnFocus.chosen();
    this.travelId = chosen ?? this.travelId;
    const answer = await this.menuRoute.menu(AppConstants.VERSION_APP, ...menuUsers(record), this.travelId);
    if (outdated()) return null;
    // Chosen while the answer was on its way.
    if (chosen !== (await this.tripOnFocus.chosen())) return this.loadInfoMenu(record, outdated);
    await this.tripOnFocus.shown(answer?.params?.viagemId);
    return answer;
  }

  /** Should the next trip not load, the one before must not be taken for it. */
  private forgetTrip(): void {
    this.ownIds = {};
    this.state.menu.set(undefined);
    this.state.statusPedido.set(undefined);
    this.state.meeting.set(undefined);
  }

  private refused(answer: MenuResponse): void {
    const message = refusalText(answer);
    if (message) this.modals.openModalGenericError(message);
    else this.modals.openModalErro();
    this.failed('refused');
    if (answer.params) this.share(answer, answer.params);
  }

  /** The last menu stays; where there was none, there is at least what needs no server. */
  private failed(error: 'failed' | 'refused'): void {
    this.state.error.set(error);
    if (!this.menu()) this.showOffline();
  }

  private showOffline(): void {
    this.state.menu.set(setupMenu(OFFLINE_MENU, this.context(), this.text));
  }

  /** Everything changes at one moment: the pages never see the menu of one trip beside the proposal of another. */
  private async accepted(answer: MenuResponse, record: LoginResponse, user: SessionUser | null): Promise<void> {
    const params = answer.params!;
    this.ownIds = { viagemId: params.viagemId, propostaId: params.propostaId };
    this.loadedOn = Utils.currentDate0();
    const stored = user?.id ? this.updateSession(record, user, params.viagemId) : undefined;
    if (!stored && (record.responsavel || record.passageiro))
      this.session.setSessionResponsible(record, params.viagemId);
    const menu = setupMenu(answer, this.context(), this.text);
    this.session.setCustom('freeze', params.congeladoStatus ?? null);
    this.state.error.set(undefined);
    this.state.paused.set(undefined);
    this.state.menu.set(menu);
    this.share(menu, params);
    // The home is right also where the device cannot keep it.
    await Promise.allSettled([stored, this.persistMeetingButtonState(params)]);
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
    this.state.statusPedido.set(order ? this.statuses.orderStatus(order) : undefined);
    if (params.modalPromocao?.hobilitado && !this.promotionShown) {
      this.promotionShown = true;
      void this.modals.present('ModalProgramacaoPortoPage', { params });
    }
    this.messages.homeStands();
  }

  /** Takes over the person's fresh record. */
  private async updateSession(record: LoginResponse, user: SessionUser, viagemId?: number): Promise<void> {
    this.state.foto.set(user.foto);
    if (!record.responsavel && !record.passageiro) {
      const usuario = { ...user, nome: (user.nome ?? '').toLowerCase(), sobrenome: user.sobrenome?.toLowerCase() };
      this.state.context.set(contextOf({ ...record, usuario }));
      this.session.setSessionDataUser(usuario, record.token);
      await this.secureStorageProvider.storageUpdate((stored) => void (stored.usuario = usuario));
      return;
    }
    const { usuario } = record;
    // A responsible's step goes by the child, and came with the access to him.
    if (!isResponsible(usuario)) Object.assign(usuario, { paxId: user.paxId, etapaId: user.etapaId });
    if (isTeacher(usuario)) {
      // Teachers travel and pay for themselves.
      record.passageiro = user as LoginResponse['passageiro'];
      record.responsavel = { ...user };
      this.session.setSessionDataUser(user, record.token);
    }
    this.session.setSessionResponsible(record, viagemId);
  }

  /** The last known meeting shows without a network too. */
  private async checkPersistedMeetingButtonState(): Promise<void> {
    const saved = await this.store.get<SavedMeeting>(MEETING_BUTTON_KEY);
    if (saved?.reuniao) this.state.meeting.set(keptMeeting(saved));
  }

  private async persistMeetingButtonState({ reuniao, informacoesReuniao }: MenuParams): Promise<void> {
    this.state.meeting.set(reuniao ? informacoesReuniao : undefined);
    if (reuniao) await this.store.set(MEETING_BUTTON_KEY, { reuniao, informacoesReuniao, dia: Utils.currentDate0() });
    else await this.store.remove(MEETING_BUTTON_KEY);
  }

  private networkChanged(online: boolean): void {
    this.state.isOnline.set(online);
    if (!online || !this.shown) return;
    this.state.reconnecting.set(true);
    void this.doRefresh();
  }
}
