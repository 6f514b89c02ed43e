import { Injectable, inject } from '@angular/core';
import { Capacitor, PluginListenerHandle } from '@capacitor/core';
import type { PushNotificationSchema } from '@capacitor/push-notifications';
import { PushPayload } from '../session/session-records';
import { DeviceFailure } from './device-failure';
import { DeviceInformation } from './device-information';

/** Messages that the operator sends to this phone. A browser gets none. */
@Injectable({ providedIn: 'root' })
export class PushMessaging {
  private readonly device = inject(DeviceInformation);

  /** Asks the person; the answer only decides whether messages are shown. */
  async requestPermission(): Promise<void> {
    if (!this.available) return;
    const { PushNotifications } = await import('@capacitor/push-notifications');
    await PushNotifications.requestPermissions();
  }

  /** This phone's address for messages. */
  async token(): Promise<string> {
    if (!this.available) throw new DeviceFailure(false);
    const { PushNotifications } = await import('@capacitor/push-notifications');
    const handles: PluginListenerHandle[] = [];
    try {
      return await new Promise<string>((resolve, reject) => {
        void (async () => {
          handles.push(
            await PushNotifications.addListener('registration', ({ value }) => resolve(value)),
            await PushNotifications.addListener('registrationError', ({ error }) => reject(new Error(error))),
          );
          await PushNotifications.register();
        })().catch(reject);
      });
    } finally {
      for (const handle of handles) void handle.remove();
    }
  }

  /**
   * Messages whose tap opened the app, the one that launched it included. The phone keeps such a message until
   * somebody listens and then forgets it, so each comes once per run. Ends by calling what this gives.
   */
  onOpened(listener: (message: PushPayload) => void): () => void {
    return this.listen((plugin) =>
      plugin.addListener('pushNotificationActionPerformed', ({ notification }) => listener(pushPayload(notification))),
    );
  }

  /** Messages that come while the app is open. Ends by calling what this gives. */
  onMessage(listener: (message: PushPayload) => void): () => void {
    return this.listen((plugin) =>
      plugin.addListener('pushNotificationReceived', (notification) => listener(pushPayload(notification))),
    );
  }

  /** New addresses of this phone, which the system gives now and then. Ends by calling what this gives. */
  onToken(listener: (token: string) => void): () => void {
    return this.listen((plugin) => plugin.addListener('registration', ({ value }) => listener(value)));
  }

  /** An Android build without the messaging service's own settings leaves the plugin out. */
  private get available(): boolean {
    return this.device.isPhone && Capacitor.isPluginAvailable('PushNotifications');
  }

  private listen(add: (plugin: PushPlugin) => Promise<PluginListenerHandle>): () => void {
    if (!this.available) return () => undefined;
    const handle = import('@capacitor/push-notifications').then(({ PushNotifications }) => add(PushNotifications));
    return () => void handle.then((added) => added.remove());
  }
}

type PushPlugin = typeof import('@capacitor/push-notifications').PushNotifications;

/** The server's fields travel beside the title and text that the system shows, and all as texts. */
export function pushPayload({ id, title, body, data }: PushNotificationSchema): PushPayload {
  const fields = (data ?? {}) as Partial<PushPayload>;
  return {
    ...fields,
    id: fields.id ?? id,
    titulo: fields.titulo ?? title,
    mensagem: fields.mensagem ?? body,
    body: body ?? fields.body,
    acaoRequerida: ['true', '1'].includes(String(fields.acaoRequerida)),
  };
}
