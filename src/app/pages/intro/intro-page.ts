import { Component, ElementRef, OnDestroy, inject, viewChild } from '@angular/core';
import type { ViewDidLeave, ViewWillEnter } from '@ionic/angular';
import { createAnimation } from '@ionic/core/components';
import type { AnimationBuilder } from '@ionic/core';
import { TRAVEL_ON_FOCUS } from '../../core/app-constants';
import { DeviceStore } from '../../core/device/device-store';
import { soon } from '../../core/feedback/soon';
import { PageLoader } from '../../core/navigation/page-loader';
import { PageStack } from '../../core/navigation/page-stack';
import { LoginResponse } from '../../core/session/session-records';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { SessionStore } from '../../core/session/session-store';
import { RoutesProvider } from '../../core/users/routes-provider';

const STILL = matchMedia('(prefers-reduced-motion: reduce)').matches;

const fade: AnimationBuilder = (_base, { enteringEl }) =>
  createAnimation()
    .addElement(enteringEl as HTMLElement)
    .beforeRemoveClass('ion-page-invisible')
    .duration(STILL ? 0 : 500)
    .fromTo('opacity', 0, 1);

/**
 * The first amount or date costs a phone a tenth of a second. While the logo turns, nobody waits for that. The options
 * are those of the money and date texts, written out: importing these would make the splash wait for their file.
 */
function readLanguageData(): void {
  new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' }).format(0);
  new Intl.DateTimeFormat('pt-BR', { dateStyle: 'medium', timeZone: 'UTC' }).format(0);
}

/** The logo turns while the signed-in person's record is read and renewed; then the home opens. */
@Component({
  selector: 'page-intro',
  template: `
    <div class="intro-container">
      <img class="img-logo" #logo src="assets/images/logo.svg" alt="" />
      <img class="img-texto" src="assets/images/logo-text.svg" alt="Tavrin" />
    </div>
  `,
  styleUrl: './intro-page.css',
})
export class IntroPage implements ViewWillEnter, ViewDidLeave, OnDestroy {
  private readonly pages = inject(PageLoader);
  private readonly routes = inject(RoutesProvider);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly store = inject(DeviceStore);

  private readonly logo = viewChild.required<ElementRef<HTMLElement>>('logo');
  private visit = 0;

  async ionViewWillEnter(): Promise<void> {
    const visit = ++this.visit;
    // The home's files come while the logo turns.
    for (const page of ['TabMenuPage', 'NewMenuPage']) this.pages.prepare(page);
    const travelOnFocus = this.store.get<number>(TRAVEL_ON_FOCUS).catch(() => null);
    let ready = false;
    const animation = this.turnLogo(() => ready || visit !== this.visit);
    try {
      await this.getSession(() => visit !== this.visit);
    } catch {
      if (visit === this.visit) await this.stack.push('TabMenuPage');
      return;
    }
    ready = true;
    if (!STILL) readLanguageData();
    const travelId = await travelOnFocus;
    await animation;
    if (visit !== this.visit) return;
    await this.endUpIcon();
    if (visit === this.visit) await this.stack.push('TabMenuPage', { travelId }, { animationBuilder: fade });
  }

  ionViewDidLeave(): void {
    this.visit++;
  }

  /** A restart of the app takes the page away without leaving it. */
  ngOnDestroy(): void {
    this.visit++;
  }

  private async getSession(left: () => boolean): Promise<void> {
    const record = await this.secureStorageProvider.storageDecrypt();
    if (left()) return;
    this.session.setApiToken(record.token);
    // Until the record is renewed, and for good when that fails, the stored person is who the app speaks of.
    this.session.setSessionUser(record.usuario);
    await this.updateSession(record, () => left() || this.session.getApiToken() !== record.token);
  }

  /** By the time the server answers, somebody else may be signed in, also from another tab of the browser. */
  private async updateSession(record: LoginResponse, outdated: () => boolean): Promise<void> {
    if (record.responsavel || record.passageiro) {
      if (record.passageiro) record.usuario.paxId = record.passageiro.paxId;
      this.session.setSessionResponsible(record);
      return;
    }
    // The home asks for it too.
    const usuario = await soon(this.routes.getUser(record.usuario.id));
    if (!usuario?.id) throw new Error('The answer is no user');
    if (outdated()) return;
    this.session.setSessionDataUser(usuario, record.token);
    await this.secureStorageProvider
      .storageUpdate((stored) => {
        if (stored.token === record.token) stored.usuario = usuario;
      })
      .catch(() => undefined);
  }

  /** Turns and bounces until told to stop; a turn that has begun always ends. */
  private async turnLogo(stopped: () => boolean): Promise<void> {
    let delay = 1000;
    while (!STILL) {
      await this.logo().nativeElement.animate(
        [
          { transform: 'none' },
          { transform: 'translateY(-250px) scale(1.5) rotate(1turn)', offset: 0.5 },
          { transform: 'rotate(2turn)' },
        ],
        { duration: 700, delay, easing: 'cubic-bezier(0.445, 0.05, 0.55, 0.95)' },
      ).finished;
      if (stopped()) return;
      delay = 0;
    }
  }

  /** The logo moves to the corner where the home shows it. */
  private async endUpIcon(): Promise<void> {
    if (STILL) return;
    const logo = this.logo().nativeElement;
    const { left, top, width } = logo.getBoundingClientRect();
    const transform = `translate(${20 - left}px, ${5 - top}px) scale(${50 / width})`;
    await logo.animate([{ transform: 'none' }, { transform }], {
      duration: 300,
      delay: 300,
      easing: 'cubic-bezier(0.785, 0.135, 0.15, 0.86)',
      fill: 'forwards',
    }).finished;
  }
}
