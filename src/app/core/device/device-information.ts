import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

export type PlatformName = 'iOS' | 'Android' | 'Browser';

/** What the device says of itself. A browser has none of it. */
export interface DeviceFacts {
  uuid?: string;
  model?: string;
  /** Version of the operating system. */
  version?: string;
}

@Injectable({ providedIn: 'root' })
export class DeviceInformation {
  /** Spelled as the server knows the platforms; the plugins write them small. */
  get platform(): PlatformName {
    const name = Capacitor.getPlatform();
    if (name === 'ios') return 'iOS';
    return name === 'android' ? 'Android' : 'Browser';
  }

  get isPhone(): boolean {
    return this.platform !== 'Browser';
  }

  async facts(): Promise<DeviceFacts> {
    if (!this.isPhone) return {};
    const { Device } = await import('@capacitor/device');
    const [id, info] = await Promise.all([Device.getId(), Device.getInfo()]);
    return { uuid: id.identifier, model: info.model, version: info.osVersion };
  }
}
