/*
 * Loads the menu of the trip in focus and shows how the trip stands, with rows that open other
 * pages. setSession fetches the person's record and the menu in one keyed request, then
 * updateSession writes the person to the session and show fills the signals from which labels,
 * status and countdown are computed. The constructor, a later entry, the pull to refresh and the
 * return to the app all go through setSession. They share loadedOn, which show sets and which
 * tells later triggers that a menu has already been shown.
 */
import { Component, OnDestroy, computed, inject, signal } from '@angular/core';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { AppConstants, EVENTS } from '../../core/app-constants';
import { onReturnToPage } from '../../core/device/app-in-front';
import { DeviceStore } from '../../core/device/device-store';
import { InappBrowserPlugin } from '../../core/device/inapp-browser-plugin';
import { EventBus } from '../../core/feedback/event-bus';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { Asking, QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { recordOf } from '../../core/http/answers';
import { UserSteps } from '../../core/ids';
import { PageStack } from '../../core/navigation/page-stack';
import { SuperTabMenuSettings } from '../../core/navigation/super-tab-menu-settings';
import { isResponsible } from '../../core/session/profiles';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { LoginResponse, menuUsers } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { TripOnFocus } from '../../core/session/trip-on-focus';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { Utils } from '../../core/text/utils';
import { OrderStatuses } from '../../core/trips/order-statuses';
import { RoutesProvider } from '../../core/users/routes-provider';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { LoadingRing } from '../../shared/components/loading/loading-ring';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PersonPhoto } from '../../shared/components/person-photo';
import { ProgressLineComponent } from '../../shared/components/progress-line';
import { MenuOption, MenuRoute, OlderMenu } from './menu-route';

/**
 * Without an order, a trip whose `etapa` is below this shows its step's text as status; from 4 on
 * only an order gives one.
 */
const TOTAL_STEPS = 4;
/** `status` of a trip that has no place left. */
const FULL = 3;

/** The home of earlier versions, which the server still opens by name: how the trip stands, and a list of ways. */
@Component({
  selector: 'page-menu',
  templateUrl: './menu-page.html',
  styleUrl: './menu-page.css',
  imports: [
    AssetIcon,
    EmptyState,
    IonContent,
    IonRefresher,
    IonRefresherContent,
    LoadingRing,
    NotLoaded,
    PageHeader,
    PersonPhoto,
    ProgressLineComponent,
    TranslatePipe,
  ],
})
export class MenuPage implements OnDestroy, ViewDidEnter, ViewWillEnter {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly statuses = inject(OrderStatuses);
  private readonly menuRoute = inject(MenuRoute);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly routes = inject(RoutesProvider);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly store = inject(DeviceStore);
  private readonly tabs = inject(SuperTabMenuSettings);
  private readonly texts = inject(Texts);
  private readonly tripOnFocus = inject(TripOnFocus);

  protected readonly TOTAL_STEPS = TOTAL_STEPS;
  protected readonly nome = signal('');
  protected readonly foto = signal<string | null | undefined>(null);
  protected readonly type = signal<'pax' | 'resp'>(AppConstants.TYPE_PAX);
  protected readonly paxName = signal('');
  protected readonly menu = signal<OlderMenu | null>(null);
  /** Of the trip's order; without a text while it is being asked for. */
  private readonly statusPedido = signal<{ text?: string } | undefined>(undefined);

  /**
   * labelOf gives an empty string when a row has neither a known text nor a `descricao`, and the
   * filter drops such rows. It also reads `type`, so the rows are relabelled when the reader
   * changes.
   */
  protected readonly options = computed(() =>
    (this.menu()?.opcoes ?? []).map((option) => ({ ...option, label: this.labelOf(option) })).filter((o) => o.label),
  );
  /**
   * Looks at the first row with this controller; without such a row, or with another status, the
   * answer is false.
   */
  protected readonly withoutPlace = computed(() => {
    const trip = this.menu()?.opcoes?.find(({ controller }) => controller === 'NoProposalPage');
    return trip?.params?.status === FULL;
  });
  /** Of the order where there is one, else of the trip's step. */
  protected readonly status = computed(() => {
    // An empty object counts as an order here, so the line stays blank while one is asked for and
    // does not fall back to the step's text.
    const order = this.statusPedido();
    if (order) return order.text;
    // A missing `etapa` counts as 0, so the step's text is still tried.
    return (this.menu()?.etapa ?? 0) < TOTAL_STEPS ? this.stepText('') : undefined;
  });
  /**
   * Keeps three entries even where a text is missing: an unknown part becomes an empty string, so
   * positions do not shift.
   */
  protected readonly countdown = computed(() => ['.title1', '.title2', '.title3'].map((part) => this.stepText(part)));

  /**
   * Subscribing returns the function that ends the subscription; ngOnDestroy has to call it, or
   * the handler would outlive the page.
   */
  private readonly endPhotos = inject(EventBus).subscribe<string>(EVENTS.uploadImageMenu, (foto) =>
    this.foto.set(foto),
  );
  /**
   * Day of the last menu shown. It is unset until the first load succeeds.
   */
  private loadedOn?: string;

  constructor() {
    this.tabs.showAtHome();
    void this.setSession();
    // Days are counted on it, so it stays silently for its own day only.
    onReturnToPage(() => this.loadedOn && this.setSession(Utils.isOver(this.loadedOn) ? undefined : QUIETLY));
  }

  ngOnDestroy(): void {
    this.endPhotos();
  }

  ionViewWillEnter(): void {
    this.statusPedido.set({});
    this.showUser();
    // On the first entry the constructor's load is already under way and loadedOn is unset, so no
    // second one starts here.
    if (this.loadedOn) void this.setSession();
  }

  ionViewDidEnter(): void {
    this.tabs.showToolbar(true);
    this.session.setCustom('voucher', false);
  }

  /**
   * The refresher keeps turning until `complete` is called, so that waits for the load to end.
   */
  protected async doRefresh(event: Event): Promise<void> {
    await this.setSession();
    await (event as CustomEvent<{ complete: () => Promise<void> }>).detail.complete();
  }

  protected readonly openPage = singleRun(async ({ controller, params }: MenuOption) => {
    // A link in the row's params wins over its controller, whatever page that names.
    if (params?.url) return this.browser.open(params.url);
    if (controller === 'PartyPackPurchasePage') {
      // As long as this flag is not stored, the description opens in place of the purchase, with
      // the same params.
      const read = await this.store.get('readPartyDescription');
      await this.stack.push(read ? controller : 'PartyPackDescriptionPage', { params: params ?? undefined });
    } else {
      // The menu's `propostaId` stands after the spread, so it replaces one in the row's own
      // params: 5 in the row and 8 in the menu opens the page with 8.
      await this.stack.push(controller, { params: { ...params, propostaId: this.menu()?.propostaId } });
    }
  });

  protected pushConfig(): void {
    void this.stack.push('SettingsPage');
  }

  /**
   * `asking` is spread over the default options, so it may replace the overlay and failure
   * handling; the key comes after it and stays 'menu' for every caller.
   */
  private async setSession(asking?: Asking): Promise<void> {
    // Taken before the request, so that an answer arriving after the session has changed can be
    // told apart and dropped.
    const token = this.session.getApiToken();
    await this.requests.load(
      async () => {
        // The record comes first because menuUsers takes the ids for the menu request from it.
        const record = await this.renewed(await this.secureStorageProvider.storageDecrypt());
        // The trip in focus: this page only shows it, and changes it for nobody.
        const trip = (await this.tripOnFocus.chosen()) ?? this.session.getTrip()?.id ?? null;
        const menu = await recordOf(this.menuRoute.menu(AppConstants.VERSION_APP, ...menuUsers(record), trip));
        return { record, menu };
      },
      async ({ record, menu }) => {
        // The page outlives a sign-out for as long as the device is being wiped.
        if (token !== this.session.getApiToken()) return;
        // Has to finish before show, which reads the name and photo back from the session.
        await this.updateSession(record);
        this.show(menu, record);
      },
      { overlay: false, failed: (failure) => this.modals.openModalErro(failure), ...asking, key: 'menu' },
    );
  }

  /** A person without linked records is asked for anew. */
  private async renewed(record: LoginResponse): Promise<LoginResponse> {
    // A record with either link is used as it was stored, without a request.
    if (record.responsavel || record.passageiro) return record;
    const usuario = await this.routes.getUser(record.usuario.id);
    // Throwing here ends the load before the menu is asked for, so a person without an id is not
    // written to the session or the storage.
    if (!usuario?.id) throw new Error('The answer is no user');
    return { ...record, usuario };
  }

  private async updateSession(record: LoginResponse): Promise<void> {
    if (record.responsavel || record.passageiro) {
      this.session.setSessionResponsible(record, this.session.getTrip()?.id);
    } else {
      this.session.setSessionDataUser(record.usuario, record.token);
      // The callback changes the stored record in place; `void` discards the value of the
      // assignment, so nothing is returned as a replacement.
      await this.secureStorageProvider.storageUpdate((stored) => void (stored.usuario = record.usuario));
    }
  }

  private show(menu: OlderMenu, { usuario, passageiro }: LoginResponse): void {
    const responsible = isResponsible(usuario);
    this.type.set(responsible ? AppConstants.TYPE_RESP : AppConstants.TYPE_PAX);
    this.paxName.set(passageiro?.nome ?? '');
    this.menu.set(menu);
    // The order's status counts only while the session holds a passenger.
    const order = this.session.getCustom('passenger') ? menu.params?.statusPedido : undefined;
    // Undefined, unlike the empty object set on entry, lets `status` fall back to the step's text.
    // A `statusPedido` of 0 counts as no order.
    this.statusPedido.set(order ? this.statuses.orderStatus(order) : undefined);
    if (this.session.getCustom('passenger')) this.session.updateSession('user', { etapaId: menu.id });
    this.showUser();
    this.loadedOn = Utils.currentDate0();
    void this.handleInformativeModal(menu.id);
  }

  private showUser(): void {
    const user = this.session.getSessionUser();
    // "LUCAS" becomes "lucas", and a missing name becomes an empty string.
    this.nome.set((user?.nome ?? '').toLowerCase());
    this.foto.set(user?.foto);
  }

  /** The tutorial comes back until its own button has closed it. */
  private async handleInformativeModal(step: number): Promise<void> {
    // The store is asked only at this one step, since the first condition already returns for the
    // others.
    if (step !== UserSteps.STEP_1_RESP || (await this.store.get('readResponsibleTutorial'))) return;
    this.modals.presentOnce('ResponsibleInformativePage');
  }

  private stepText(part: string): string {
    const menu = this.menu();
    // At this step the texts of Step5 are used, whatever controller the menu names. With
    // controller "Step2", a passenger and the part ".title1", the key is
    // "TEXT.menu.Step2.title.pax.title1".
    const step = menu?.id === UserSteps.STEP_4_RESP ? 'Step5' : menu?.controller;
    return this.known(`TEXT.menu.${step}.title.${this.type()}${part}`, menu?.params);
  }

  private labelOf({ controller, descricao, params }: MenuOption): string {
    const own = this.type() === AppConstants.TYPE_RESP ? '.titleResp' : '.titlePax';
    // Tried from the most specific to the barest: for a responsible and a row with `tituloUnico`
    // that is ".titleResp", then ".title", then the controller's key alone. The server's
    // `descricao` comes last.
    const endings = [...(params?.tituloUnico ? [own] : []), '.title', ''];
    const texts = endings.map((ending) => this.known(`TEXT.menu.${controller}${ending}`, params));
    return texts.find(Boolean) ?? descricao ?? '';
  }

  /** The text of a key put together from the server's words; nothing when there is none or a value for it is missing. */
  private known(key: string, values?: object | null): string {
    // An empty result, for an unknown key or a placeholder left unfilled, is what makes labelOf
    // move on to its next candidate.
    const text = this.texts.has(key) ? this.texts.of(key, values ?? {}) : '';
    return text.includes('{{') ? '' : text;
  }
}
