import { Injectable, Injector, Type, inject, runInInjectionContext, signal } from '@angular/core';
import type { ModalController } from '@ionic/angular/modal-controller';
import { EVENTS } from '../app-constants';
import { PageLoader, PageParams } from '../navigation/page-loader';
import type { ModalLook } from '../navigation/page-table';
import { AppRestart } from '../navigation/restart';
import { nameText } from '../text/pipes';
import { Texts } from '../text/texts';
import type { ActionSheet, Dialog } from './dialog';
import { EventBus } from './event-bus';

export type TipoEnvio = 'S' | 'W';

/**
 * Pages shown over the others. Each opener resolves when its modal has gone, with the answer it was closed with, or
 * nothing when the person left it by back, Escape or a tap beside it.
 */
@Injectable({ providedIn: 'root' })
export class ModalInjectable {
  private readonly pages = inject(PageLoader);
  private readonly restart = inject(AppRestart);
  private readonly injector = inject(Injector);
  private readonly texts = inject(Texts);
  private controller?: ModalController;
  /** "modal:error" with false silences the error modal until it is published with true. */
  private modalFlag = true;
  /** Several failures of one screen are told once. */
  private errorShown = false;
  private readonly shown: string[] = [];
  private readonly messages = new Set<string | undefined>();
  private readonly count = signal(0);

  constructor() {
    inject(EventBus).subscribe<boolean>(EVENTS.modalError, (flag) => (this.modalFlag = flag));
  }

  /** Whether any modal or alert is on screen, or on its way; a signal. */
  get isOpen(): boolean {
    return this.count() > 0;
  }

  isShown(name: string): boolean {
    return this.shown.includes(name);
  }

  async present<T>(name: string, params?: PageParams, options: { dismissable?: boolean } = {}): Promise<T | undefined> {
    try {
      return await this.show<T>(name, params, options);
    } catch {
      this.openModalErro();
      return undefined;
    }
  }

  /** For buttons that only open something: a second tap adds no second sheet. */
  presentOnce(name: string, params?: PageParams): void {
    if (!this.isShown(name)) void this.present(name, params);
  }

  /** Tells that something went wrong; with a text, or a failure that carries one, it tells what. */
  openModalErro(failure?: unknown): void {
    if (!this.modalFlag || this.errorShown) return;
    this.errorShown = true;
    this.show('RequestErroPage', { params: failure })
      .catch(() => undefined)
      .finally(() => (this.errorShown = false));
  }

  /** A lost connection must be told as well, so what tells it comes before it is needed. */
  async fetchModalErro(): Promise<void> {
    await Promise.all([import('@ionic/angular/modal-controller'), this.pages.load('RequestErroPage')]);
  }

  /** A second tap that meets the same fault adds no second sheet. */
  openModalGenericError(message: string | undefined, callback?: () => void): void {
    if (this.messages.has(message)) return;
    this.messages.add(message);
    void this.present('GenericRequestErrorPage', { message, callback }).finally(() => this.messages.delete(message));
  }

  openModalUserNotFound(): void {
    void this.present('UserNotfound');
  }

  openModalInformation(): void {
    this.presentOnce('InformationPage');
  }

  openModalInformationCrm(): void {
    this.presentOnce('InformationPage', { isCrm: true });
  }

  openModalCloseApp(): void {
    this.presentOnce('QuitPage');
  }

  desativarUsuarioModal(): void {
    this.presentOnce('QuitPage', { desativarConta: true });
  }

  /** By which channel a code or a password is to come: SMS or WhatsApp. */
  selecionarTipo(texto: string): Promise<TipoEnvio | undefined> {
    return this.present('TipoEnvioModalPage', { texto });
  }

  /** Why a frozen account opens so little, and whom to talk to. */
  async showFreezedMenuWarningModal(name = '', responsible = false): Promise<void> {
    const nome = nameText(name);
    await this.present('InfoModalPage', {
      title: this.texts.of('TEXT.atention'),
      info: this.texts.of(responsible ? 'TEXT.menu.disabledMenusResp' : 'TEXT.menu.disabledMenusPax', { nome }),
      buttonTitle: this.texts.of('TEXT.ok'),
      infoEmail: responsible ? this.texts.of('TEXT.menu.disabledMenusRespEmail') : undefined,
    });
  }

  openModalReceiveNotificationsSwitch(): Promise<boolean | undefined> {
    return this.present('ReceiveNotificationsSwitchPage');
  }

  openGenericMessage(message: GenericMessage): Promise<string | undefined> {
    return this.present('GenericMessagePage', { ...message });
  }

  /** What a paused feature says; its button asks the listeners of the event to try again. */
  openPaused(message: string | undefined, event: string = EVENTS.continueProcess): Promise<string | undefined> {
    return this.openGenericMessage({ message, closeButton: true, event });
  }

  openConfirm(question: Confirmation = {}): Promise<boolean | undefined> {
    return this.present('ConfirmPage', { ...question });
  }

  /** For a heading, a picture or several paragraphs, which an alert cannot hold. Gives the chosen option's value. */
  openDialog<T>({ dismissable, ...content }: Dialog<T>): Promise<T | undefined> {
    return this.present('DialogPage', content, { dismissable });
  }

  openActionSheet<T>(sheet: ActionSheet<T>): Promise<T | undefined> {
    return this.present('ActionSheetPage', { ...sheet });
  }

  openConfirmImage(url: string): Promise<{ confirm: boolean; url?: string } | undefined> {
    return this.present('ConfirmImagePage', { url });
  }

  /** For the few modals that belong to a component and have no name of their own. */
  presentComponent<T>(component: Type<unknown>, params?: PageParams, options?: ModalOptions): Promise<T | undefined> {
    return this.whileOpen(() => this.open<T>(component, params, options));
  }

  /**
   * Counts what lies over the pages for as long as `work` lasts, from when it is wanted: it is told before anything else
   * opens. The platform's alerts do too.
   */
  async whileOpen<T>(work: () => Promise<T>): Promise<T> {
    this.count.update((count) => count + 1);
    try {
      return await work();
    } finally {
      this.count.update((count) => count - 1);
    }
  }

  private show<T>(name: string, params?: PageParams, options?: ModalOptions): Promise<T | undefined> {
    const run = this.restart.current();
    this.shown.push(name);
    return this.whileOpen(async () => {
      const component = await this.pages.load(name);
      // Whoever wanted it is gone.
      if (run !== this.restart.current()) return undefined;
      return this.open<T>(component, params, { look: this.pages.find(name)?.modal, ...options });
    }).finally(() => this.shown.splice(this.shown.indexOf(name), 1));
  }

  private async open<T>(
    component: Type<unknown>,
    params?: PageParams,
    { look = 'full', dismissable = true }: ModalOptions = {},
  ): Promise<T | undefined> {
    const { ModalController } = await import('@ionic/angular/modal-controller');
    // Made here: to provide it for the whole app would load it with the first page.
    this.controller ??= runInInjectionContext(this.injector, () => new ModalController());
    const modal = await this.controller.create({
      component,
      componentProps: this.pages.inputsOf(component, params),
      cssClass: look,
      backdropDismiss: dismissable,
      htmlAttributes: { 'aria-label': 'Tavrin' },
    });
    await modal.present();
    const heading = modal.querySelector('h1, h2')?.textContent?.trim();
    if (heading) modal.shadowRoot?.querySelector('[role=dialog]')?.setAttribute('aria-label', heading);
    return (await modal.onDidDismiss<T>()).data;
  }
}

interface ModalOptions {
  look?: ModalLook;
  dismissable?: boolean;
}

export interface GenericMessage {
  title?: string;
  message?: string;
  /** A button that leads to the permissions. */
  permission?: boolean;
  /** The message is markup. */
  inner?: boolean;
  /** "Tentar novamente" in place of "Ok"; it publishes `event`. */
  closeButton?: boolean;
  event?: string;
  /** Asks for a new phone number, which becomes the answer. */
  changeButton?: boolean;
  saibaMaisUrl?: string;
  grupo?: string;
  cupom?: string;
}

export interface Confirmation {
  title?: string;
  message?: string;
  onSubmitMessage?: string;
  onDismissMessage?: string;
  /** Values for the placeholders of the texts. */
  params?: object;
}
