import { Component, ElementRef, OnDestroy, OnInit, afterNextRender, inject, viewChild } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import type { IonNav as IonNavElement } from '@ionic/core/components/ion-nav.js';
import { AppConstants, EVENTS } from './core/app-constants';
import { DeviceStart } from './core/device/device-start';
import { EventBus } from './core/feedback/event-bus';
import { LoadingEvent } from './core/feedback/loading-event';
import { ModalInjectable } from './core/feedback/modal-injectable';
import { PageStack } from './core/navigation/page-stack';
import { AppRestart } from './core/navigation/restart';
import { SuperTabMenuSettings } from './core/navigation/super-tab-menu-settings';
import { SecureStorageProvider } from './core/session/secure-storage-provider';
import { SessionStore } from './core/session/session-store';
import { Texts } from './core/text/texts';
import { RoutesProvider } from './core/users/routes-provider';
import { LoadingComponent } from './shared/components/loading/loading-component';

/** The framework's event for the phone's back key; of all handlers the one with the highest priority acts. */
type BackButtonEvent = CustomEvent<{ register: (priority: number, handler: () => void) => void }>;

/** Starts the app: whoever is signed in on this device goes to the home, anyone else to the start page. */
@Component({
  selector: 'app',
  imports: [IonNav, LoadingComponent],
  template: `
    @if (loading.loading()) {
      <loading-component />
    }
    <ion-nav #nav id="ion-view-container-root" [swipeGesture]="false" [attr.inert]="loading.loading() ? '' : null" />
  `,
})
export class AppComponent implements OnInit, OnDestroy {
  protected readonly loading = inject(LoadingEvent);
  private readonly bus = inject(EventBus);
  private readonly device = inject(DeviceStart);
  private readonly modals = inject(ModalInjectable);
  private readonly restart = inject(AppRestart);
  private readonly routes = inject(RoutesProvider);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly tabs = inject(SuperTabMenuSettings);
  private readonly texts = inject(Texts);

  private readonly nav = viewChild.required<unknown, ElementRef<IonNavElement>>('nav', { read: ElementRef });
  private readonly endings: (() => void)[] = [];
  private ended = false;

  constructor() {
    this.endings.push(this.bus.subscribe(EVENTS.notifications, () => this.tabs.setBadge('NotificationPage', 1)));
    afterNextRender(() => {
      this.endings.push(this.stack.enter(this.nav().nativeElement));
      void this.initializeStorage();
    });
  }

  ngOnInit(): void {
    const onBack = (event: Event): void => (event as BackButtonEvent).detail.register(2, () => this.back());
    document.addEventListener('ionBackButton', onBack);
    this.endings.push(() => document.removeEventListener('ionBackButton', onBack));
    const onStorage = (): void => void this.followOtherTab();
    window.addEventListener('storage', onStorage);
    this.endings.push(() => window.removeEventListener('storage', onStorage));
    this.endings.push(this.device.begin());
    void this.getVersion();
  }

  ngOnDestroy(): void {
    this.ended = true;
    for (const end of this.endings) end();
  }

  private back(): void {
    // A modal or an alert that the person may not leave keeps the pages below it as they are.
    if (!this.loading.loading() && !this.modals.isOpen) void this.stack.back();
  }

  private async initializeStorage(): Promise<void> {
    await this.loading.during(async () => {
      const texts = this.loadTexts();
      const page = await this.firstPage();
      await texts;
      // The next run of the app may have begun, and chooses for itself.
      if (!this.ended) await this.stack.setRoot(page);
    });
    await this.modals.fetchModalErro().catch(() => undefined);
  }

  /** Without them every screen would show keys, so a poor network gets a second try. */
  private async loadTexts(): Promise<void> {
    try {
      await this.texts.use('pt').catch(() => this.texts.use('pt'));
    } catch {
      console.error('The texts could not be loaded');
    }
  }

  private async firstPage(): Promise<string> {
    try {
      const record = await this.secureStorageProvider.storageDecrypt();
      this.session.setSessionUser(record);
      this.session.setApiToken(record.token);
      return 'IntroPage';
    } catch {
      return 'VerifyUserPage';
    }
  }

  /** In a browser, another tab may have signed this person out, or somebody else in. */
  private async followOtherTab(): Promise<void> {
    const stored = await this.secureStorageProvider.storageDecrypt().catch(() => null);
    if (this.ended || (stored?.token ?? null) === this.session.getApiToken()) return;
    this.session.clearSession();
    this.restart.restart();
  }

  private async getVersion(): Promise<void> {
    try {
      const answer = await this.routes.getVersion(AppConstants.VERSION_APP);
      if (!answer) return;
      this.session.setCustom('requiredDate', answer.dtNascimento ?? null);
      // A later start asks for itself.
      if (answer.bloqueio === true && !this.ended) {
        await this.modals.present('InitAppPage', { params: answer }, { dismissable: false });
      }
    } catch {
      // Nobody is kept out because the check itself failed.
    }
  }
}
