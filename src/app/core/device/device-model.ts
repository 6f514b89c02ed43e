import { Injectable, inject } from '@angular/core';
import { SystemBarType, SystemBars, SystemBarsStyle } from '@capacitor/core';
import { environment } from '../../../environments/environment';
import { AppConstants } from '../app-constants';
import { DeviceItens } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { DeviceFacts, DeviceInformation } from './device-information';

/** Describes the device to the server. */
@Injectable({ providedIn: 'root' })
export class DeviceModel {
  private readonly device = inject(DeviceInformation);
  private readonly session = inject(SessionStore);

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
}
