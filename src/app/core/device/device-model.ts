import { Injectable, inject } from '@angular/core';
import { SystemBarType, SystemBars, SystemBarsStyle } from '@capacitor/core';
import { environment } from '../../../environments/environment';
import { AppConstants } from '../app-constants';
import { OrderStatus } from '../ids';
import { DeviceItens } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { escapeMarkup } from '../text/markup';
import { Texts } from '../text/texts';
import { DeviceFacts, DeviceInformation } from './device-information';

type StatusPayment = (typeof OrderStatus.StatusPayments)[number];

/** Describes the device to the server, and a trip order's status to people. */
@Injectable({ providedIn: 'root' })
export class DeviceModel {
  private readonly device = inject(DeviceInformation);
  private readonly session = inject(SessionStore);
  private readonly texts = inject(Texts);

  async getItensDevice(): Promise<DeviceItens> {
    // Nobody can sign in without this record, so a phone that says nothing of itself gets one too.
    const { uuid, model, version } = await this.device.facts().catch((): DeviceFacts => ({}));
    return {
      deviceId: uuid || '000',
      os: [this.device.platform, version].filter(Boolean).join(' '),
      modelo: model || 'Browser',
      versao: AppConstants.VERSION_APP,
    };
  }

  setPlatform(): void {
    this.session.setCustom('plataforma', this.device.platform);
  }

  async setColorStatusBar(): Promise<void> {
    if (!this.device.isPhone) return;
    const { StatusBar } = await import('@capacitor/status-bar');
    const { prod, hom } = AppConstants.STATUSBAR_COLOR;
    await StatusBar.setOverlaysWebView({ overlay: false });
    await StatusBar.setBackgroundColor({ color: environment.PROD ? prod : hom });
    // From version 15 on, Android gives the bar no colour, and the clock stands on the app's light page.
    const onPage = this.device.platform === 'Android' && parseInt((await this.device.facts()).version ?? '') >= 15;
    // Not asked of the plugin above: the shell would undo that as soon as the phone turns, or changes to its dark mode.
    await SystemBars.setStyle({
      style: onPage ? SystemBarsStyle.Light : SystemBarsStyle.Dark,
      bar: SystemBarType.StatusBar,
    });
  }

  /** Adds what was not known yet; what is known stays. */
  setInformationDevice(patch: Partial<DeviceItens>): void {
    this.session.updateCustomSession('deviceItens', { ...patch, ...this.session.getCustom('deviceItens') });
  }

  validateStatusPayment(statusId: number): StatusPayment | undefined {
    return OrderStatus.StatusPayments.find((row) => row.statusId === statusId);
  }

  /** An order's status as the homes show it: they name a cancelled one plainly. */
  orderStatus(statusId: number): { text: string } | undefined {
    return statusId === OrderStatus.CANCELED ? { text: 'Pedido cancelado' } : this.validateStatusPayment(statusId);
  }

  /**
   * An order's status for the screens that show it as markup: the text, its row, and whether a button goes with it.
   * "Comprar viagem" names the passenger.
   */
  validateStusPayment(statusId: number | string): [text?: string, row?: StatusPayment, button?: boolean] {
    const row = this.validateStatusPayment(Number(statusId));
    if (!row) return [];
    const text = this.texts.of(row.text);
    if (row.statusId !== OrderStatus.APP) return [text, row, row.button];
    const passenger = this.session.getCustom('passenger');
    if (!passenger?.nome) return [text];
    const article = { 1: 'TEXT.article.txt1', 2: 'TEXT.article.txt2' }[passenger.sexo ?? 0] ?? 'TEXT.article.txt3';
    return [`${text} ${this.texts.of(article)} <span class="namePax">${escapeMarkup(passenger.nome)}</span>`];
  }
}
