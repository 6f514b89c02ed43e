import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { DeviceInformation } from './device-information';
import { openOutside } from './web-address';

@Injectable({ providedIn: 'root' })
export class MarketPlugin {
  private readonly device = inject(DeviceInformation);

  /** The app's page in the phone's store. A browser has no store. */
  openMarket(): void {
    const { platform } = this.device;
    if (platform === 'iOS') openOutside(environment.store.iOS);
    if (platform === 'Android') openOutside(`market://details?id=${environment.store.androidPackage}`);
  }
}
