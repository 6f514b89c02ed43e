import { Injectable, InjectionToken, inject } from '@angular/core';
import type { FirebaseMessagingPlugin, Notification } from '@capacitor-firebase/messaging';
import { PluginListenerHandle, registerPlugin } from '@capacitor/core';
import { PushPayload } from '../session/session-records';
import { DeviceFailure } from './device-failure';
import { DeviceInformation } from './device-information';

/** Taken by its name: the package's own entry would bring the messaging service's whole library for browsers. */
export const MESSAGING_PLUGIN = new InjectionToken('MESSAGING_PLUGIN', {
  // Wrapped, because the plugin answers to every name, also to those of the framework's hooks.
  factory: () => ({ plugin: registerPlugin<FirebaseMessagingPlugin>('FirebaseMessaging') }),
});

/** Messages that the operator sends to this phone. A browser gets none. */
@Injectable({ providedIn: 'root' })
export class PushMessaging {
  private readonly device = inject(DeviceInformation);
  private readonly plugin = inject(MESSAGING_PLUGIN).plugin;

  /** Asks the person; the answer only decides whether messages are shown. */
  async requestPermission(): Promise<void> {
    if (this.device.isPhone) await this.plugin.requestPermissions();
  }

  /** This phone's address for messages. Rejects in a build without the operator's files of the messaging service. */
  async token(): Promise<string> {
    if (!this.device.isPhone) throw new DeviceFailure(false);
    try {
      return (await this.plugin.getToken()).token;
    } catch (failure) {
      if (this.device.platform !== 'iOS' || (failure as { code?: string }).code === 'UNAVAILABLE') throw failure;
      // An iPhone has none until Apple has answered, and tells it then.
      return new Promise((resolve) => {
        const end = this.onToken((token) => {
          end();
          resolve(token);
        });
      });
    }
  }

  /**
   * Messages whose tap opened the app, the one that launched it included. The phone keeps such a message until
   * somebody listens and then forgets it, so each comes once per run. Ends by calling what this gives.
   */
  onOpened(listener: (message: PushPayload) => void): () => void {
    return this.listen((plugin) =>
      plugin.addListener('notificationActionPerformed', ({ notification }) => listener(pushPayload(notification))),
    );
  }

  /** Messages that come while the app is open. Ends by calling what this gives. */
  onMessage(listener: (message: PushPayload) => void): () => void {
    return this.listen((plugin) =>
      plugin.addListener('notificationReceived', ({ notification }) => listener(pushPayload(notification))),
    );
  }

  /** New addresses of this phone, which the system gives now and then. Ends by calling what this gives. */
  onToken(listener: (token: string) => void): () => void {
    return this.listen((plugin) => plugin.addListener('tokenReceived', ({ token }) => listener(token)));
  }

  private listen(add: (plugin: FirebaseMessagingPlugin) => Promise<PluginListenerHandle>): () => void {
    if (!this.device.isPhone) return () => undefined;
    const handle = add(this.plugin);
    return () => void handle.then((added) => added.remove());
  }
}

/** The server's fields travel beside the title and text that the system shows, and all as texts. */
export function pushPayload({ id, title, body, data }: Notification): PushPayload {
  const fields = (data ?? {}) as Partial<PushPayload>;
  return {
    ...fields,
    id: fields.id ?? id ?? '',
    titulo: fields.titulo ?? title,
    mensagem: fields.mensagem ?? body,
    body: body ?? fields.body,
    acaoRequerida: ['true', '1'].includes(String(fields.acaoRequerida)),
  };
}
