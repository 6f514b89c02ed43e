/*
 * Opens the app's page in the phone's store through openOutside: on iOS at a configured address,
 * on Android at one built from the id that the installed app reports. On other platforms nothing
 * is opened.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { DeviceInformation } from './device-information';
import { openOutside } from './web-address';

@Injectable({ providedIn: 'root' })
export class MarketPlugin {
  private readonly device = inject(DeviceInformation);

  /** The app's page in the phone's store. A browser has no store. */
  async openMarket(): Promise<void> {
    const { platform } = this.device;
    if (platform === 'iOS') openOutside(environment.store.iOS);
    if (platform !== 'Android') return;
    const { App } = await import('@capacitor/app');
    openOutside(`market://details?id=${(await App.getInfo()).id}`);
  }
}
