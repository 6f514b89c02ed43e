/*
 * Loads the home through HomeLoading on each entry and turns a tap, a search result or a button
 * into a navigation. A responsible who has not yet chosen a passenger is sent away before anything
 * loads. For menu entries routeOf decides the target, and goToSubMenu acts on it after an optional
 * gate; a search result at the top level takes that same path. Menu, context and trip live in
 * HomeLoading, while values for the next page travel through the session, the push parameters or
 * the menu's shared params object.
 */
import { Component, ElementRef, OnInit, computed, inject, input, signal, viewChild } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { AppConstants } from '../../core/app-constants';
import { onReturnToPage } from '../../core/device/app-in-front';
import { ClipboardPlugin } from '../../core/device/clipboard-plugin';
import { Alerts } from '../../core/feedback/alerts';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { singleRun } from '../../core/feedback/single-run';
import { MeetingInfo, MenuItem } from '../../core/menu/menu-records';
import { PageLoader, PageParams } from '../../core/navigation/page-loader';
import { PageStack } from '../../core/navigation/page-stack';
import { SuperTabMenuSettings } from '../../core/navigation/super-tab-menu-settings';
import { isResponsible } from '../../core/session/profiles';
import { SessionStore } from '../../core/session/session-store';
import { CapitalizeNamePipe } from '../../core/text/pipes';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { FeatureGate } from '../../core/users/feature-gate';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PersonPhoto } from '../../shared/components/person-photo';
import { ServerMarkup } from '../../shared/components/server-markup';
import { HomeBlocks, homeBlocks } from './home-blocks';
import { HomeLoading } from './home-loading';
import { HomeMeeting } from './home-meeting';
import { HomePerson } from './home-person';
import { asksForProposalGate, isFrozen, meetingPage, routeOf } from './home-routing';
import { MenuSearchOption } from './menu-search';
import { knownTexts } from './menu-setup';
import { PartyTickets } from './party-tickets';
import { TripSteps } from './trip-steps';

/** Published by "Tentar novamente" while selling is paused. */
const ASK_AGAIN = 'chamarToggleProposta';
/**
 * Milliseconds between a successful copy and the toast that reports it.
 */
const COPIED_AFTER = 2000;

/** The home: how the trip stands, what is missing, and every way from here. */
@Component({
  selector: 'page-new-menu',
  templateUrl: './new-menu-page.html',
  styleUrl: './new-menu-page.css',
  imports: [
    AssetIcon,
    CapitalizeNamePipe,
    IonContent,
    IonRefresher,
    IonRefresherContent,
    PageHeader,
    PersonPhoto,
    ServerMarkup,
    TranslatePipe,
    TripSteps,
  ],
  providers: [HomeLoading, HomeMeeting, HomePerson],
})
export class NewMenuPage implements OnInit, ViewWillEnter {
  /**
   * Provided by this component, so its state belongs to this page instance and goes away with it.
   */
  protected readonly home = inject(HomeLoading);
  private readonly alerts = inject(Alerts);
  private readonly clipboard = inject(ClipboardPlugin);
  private readonly gate = inject(FeatureGate);
  private readonly modals = inject(ModalInjectable);
  private readonly pages = inject(PageLoader);
  private readonly partyTickets = inject(PartyTickets);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly tabs = inject(SuperTabMenuSettings);
  private readonly texts = inject(Texts);

  readonly travelId = input<number | null>(null);

  private readonly searchButton = viewChild<ElementRef<HTMLElement>>('search');

  protected readonly searchModalOpen = signal(false);
  /** Another page is about to take this one's place. */
  protected readonly replaced = signal(false);
  protected readonly isFrozen = isFrozen;
  protected readonly forResponsible = computed(() => this.home.context().type === AppConstants.TYPE_RESP);
  /**
   * Any value but undefined counts as a failed load, even null or an empty text.
   */
  protected readonly blocks = computed(() => this.blocksOf(this.home.error() !== undefined));
  /** The same as if the last load had not failed: what goes for that leaves its room. */
  protected readonly known = computed(() => this.blocksOf(false));

  constructor() {
    onReturnToPage(() => this.home.renew());
    this.tabs.showAtHome();
  }

  ngOnInit(): void {
    // Inputs are not bound yet in the constructor. Copied here, the trip is in place before
    // ionViewWillEnter calls enter().
    this.home.travelId = this.travelId();
  }

  async ionViewWillEnter(): Promise<void> {
    // When the passenger page takes over, this one is on its way out: no toolbar, no load and no
    // invitation.
    if (await this.choosePassengerFirst()) return;
    this.tabs.showToolbar(true);
    const shown = await this.home.enter();
    // Left to run by itself, so that fetching code for later pages does not hold up the password
    // invitation.
    void this.fetchNextPages();
    if (shown && this.home.menu()?.params?.cadastrarSenha) await this.inviteToCreatePassword();
  }

  protected async pullToRefresh(event: Event): Promise<void> {
    await this.home.doRefresh();
    // The refresher keeps spinning until complete() is called, hence the wait for the load first.
    await (event as CustomEvent<{ complete: () => Promise<void> }>).detail.complete();
  }

  protected readonly goToSubMenu = singleRun(async (entry: MenuItem): Promise<void> => {
    const menu = this.home.menu();
    if (!menu) return;
    const route = routeOf(entry, menu);
    // Comes before the gate, so that preparing the page can overlap with the wait for its answer.
    if (route.to === 'page') this.pages.prepare(route.page);
    // A refusal ends the tap here. The callback handed to the gate starts this method from the
    // top, so the menu and the route are worked out anew on a retry.
    if (asksForProposalGate(entry) && !(await this.gate.pass('proposta', () => this.goToSubMenu(entry), ASK_AGAIN)))
      return;
    // Read after the gate's wait, so the warning speaks of the person and the payments as they
    // stand now.
    const { user, pays } = this.home.context();
    switch (route.to) {
      case 'parties':
        return this.partyTickets.abrirFestas(menu.params);
      case 'warning':
        return this.modals.showFreezedMenuWarningModal(user?.nome ?? '', pays);
      case 'nowhere':
        return this.modals.openModalErro();
      case 'page':
        // Writes into the menu's own params instead of a copy: whoever holds that object, such as
        // a list opened with it, sees the change too.
        if (menu.params) Object.assign(menu.params, route.menuParams);
        // Stored ahead of the push, so the value is in the session by the time the page is
        // created.
        if (route.upgrade) this.session.setCustom('upgradeProposal', route.upgrade);
        await this.stack.push(route.page, route.params);
    }
  });

  protected readonly openSearch = singleRun(async () => {
    const menu = this.home.menu();
    if (!menu) return;
    // The distance from the top of the viewport, which the modal uses to place its field; 0 if the
    // button is not rendered.
    const top = this.searchButton()?.nativeElement.getBoundingClientRect().top ?? 0;
    this.searchModalOpen.set(true);
    const option = await this.modals.present<MenuSearchOption>('NewMenuSearchModalPage', { menu, top });
    // Reset before navigating, whether an option was chosen or not. Closing the modal without a
    // choice gives no option, and the home stays as it is.
    this.searchModalOpen.set(false);
    if (option) await this.navigate(option);
  });

  protected readonly onSwitchTravelClick = singleRun(async () => {
    if (!this.home.menu()) return;
    // The modal receives the trip change as a callback, so its own answer is not needed here.
    const onSwitchTravel = (): unknown => this.home.changeTrip();
    await this.modals.present('TravelSelectionPage', { travelId: this.home.trip, onSwitchTravel });
  });

  protected readonly copiarChavePix = singleRun(async (code: string) => {
    try {
      await this.clipboard.copy(code);
    } catch {
      // A failed copy ends here; going on would announce a success that did not happen.
      this.modals.openModalErro();
      return;
    }
    await new Promise((resolve) => setTimeout(resolve, COPIED_AFTER));
    await this.alerts.toast('Código PIX copiado com sucesso.');
  });

  protected pushConfig(): void {
    this.push('SettingsPage');
  }

  protected openInformationsTransSchool(): void {
    this.push('MatchRegisterDestinyPage', { params: this.home.menu()?.params });
  }

  protected openDocs(): void {
    this.push('PaxScanDocumentPage', { docs: true });
  }

  protected openFicha(): void {
    // The medical record then asks for the documents as well.
    this.session.setCustom('regiterFicha', true);
    this.push('MedicalRecordIntroPage', { docs: true });
  }

  protected onMeetingButtonClick(meetingInfo: MeetingInfo): void {
    // The page depends on the connection at the moment of the tap, not at the time the home was
    // loaded.
    this.push(meetingPage(meetingInfo, this.home.isOnline()), { meetingInfo });
  }

  private blocksOf(failed: boolean): HomeBlocks {
    // The state is read inside this method, so both computed values above depend on it and differ
    // only in the failed flag.
    const [menu, home, order] = [this.home.menu(), this.home.context(), this.home.statusPedido()];
    return homeBlocks({ menu, home, failed, order }, knownTexts(this.texts));
  }

  private push(page: string, params?: PageParams): void {
    void this.stack.push(page, params);
  }

  /** The search and the lists are a tap away, and the QR codes are needed where there is no network. */
  private async fetchNextPages(): Promise<void> {
    try {
      await import('@ionic/angular/modal-controller');
      // One page after another. The first failure skips the rest, including the meeting page
      // below.
      for (const page of ['NewMenuSearchModalPage', 'NewSubMenuPage', 'MyQrCodePage']) await this.pages.load(page);
      if (this.home.meeting()) await this.pages.load('MeetingQrcodePage');
    } catch {
      // They are fetched when they are opened.
    }
  }

  /** A responsible's session begins with the choice of the passenger, which starts the app anew. */
  private async choosePassengerFirst(): Promise<boolean> {
    const responsible = isResponsible(this.session.getSessionUser());
    // Either session value is enough to go on to the home; without this check a responsible would
    // be sent to the choice on each entry.
    if (!responsible || this.session.getCustom('appberto') || this.session.getCustom('selecaoPax')) return false;
    // Set before the switch is awaited, so entering again meanwhile loads the home and does not
    // start a second replacement.
    this.session.setCustom('appberto', true);
    this.tabs.showToolbar(false);
    this.replaced.set(true);
    // True while the switch runs, then whatever setRoot answers. On false the page shows itself
    // again, and ionViewWillEnter brings back the toolbar and loads the home.
    this.replaced.set(await this.stack.setRoot('MyPaxPage'));
    return this.replaced();
  }

  private async inviteToCreatePassword(): Promise<void> {
    // Who was back twice before the home had loaded is asked once.
    if (this.modals.isShown('InfoModalPage')) return;
    const texts = 'TEXT.menu.ModalResponsiblePassword';
    const confirmed = await this.modals.present<boolean>('InfoModalPage', {
      title: this.texts.of(`${texts}.title`),
      info: this.texts.of(`${texts}.info`),
      buttonTitle: this.texts.of(`${texts}.confirmButton`),
      destroyButtonTitle: this.texts.of(`${texts}.destroyButton`),
      showDismiss: true,
    });
    // Dismissing the modal without an answer counts as a no.
    if (confirmed) await this.stack.push('CreateResponsiblePasswordPage');
  }

  /** A result opens as its entry would; one from below an entry opens that entry's list first. */
  private async navigate(option: MenuSearchOption): Promise<void> {
    // Goes through goToSubMenu, so a found entry meets the same gate and freeze warning as a
    // tapped one.
    if (!option.parent) return this.goToSubMenu(option.entry);
    // The option is handed over with its original entry object, because the list page looks for
    // that very object in the parent's subMenu.
    await this.stack.push('NewSubMenuPage', {
      param: option.parent,
      pageParams: this.home.menu()?.params,
      optionNavigate: option,
    });
  }
}
