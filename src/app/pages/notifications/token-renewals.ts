import { Injectable, inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { DeviceInformation } from '../../core/device/device-information';
import { RoutesProvider } from '../../core/users/routes-provider';

/** A phone's address for messages changes now and then; the server has to learn the new one. */
@Injectable({ providedIn: 'root' })
export class TokenRenewals {
  private readonly device = inject(DeviceInformation);
  private readonly routes = inject(RoutesProvider);

  /** Passes on each new address until the given function is called. */
  report(): () => void {
    if (!this.device.isPhone || !Capacitor.isPluginAvailable('PushNotifications')) return () => undefined;
    const handle = import('@capacitor/push-notifications').then(({ PushNotifications }) =>
      PushNotifications.addListener('registration', ({ value }) => void this.send(value)),
    );
    return () => void handle.then((added) => added.remove());
  }

  private async send(fcmToken: string): Promise<void> {
    try {
      await this.routes.refreshTokenPut(fcmToken);
    } catch {
      // The next start of the app sends it again.
    }
  }
}
