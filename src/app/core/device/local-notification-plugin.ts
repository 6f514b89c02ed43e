import { Injectable, inject } from '@angular/core';
import { AppRestart } from '../navigation/restart';
import { SuperTabMenuSettings } from '../navigation/super-tab-menu-settings';
import { PushPayload } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { DeviceInformation } from './device-information';
import { InappBrowserPlugin } from './inapp-browser-plugin';

/** Android groups notifications by channel; the person can silence one in the settings. */
const CHANNEL = {
  id: 'mensagens',
  name: 'Mensagens',
  importance: 4,
  vibration: true,
  lights: true,
  lightColor: '#FF0000',
} as const;

/** Messages shown by the phone itself while the app is open. */
@Injectable({ providedIn: 'root' })
export class LocalNotificationPlugin {
  private readonly device = inject(DeviceInformation);
  private readonly browser = inject(InappBrowserPlugin);
  private readonly restart = inject(AppRestart);
  private readonly session = inject(SessionStore);
  private readonly tabs = inject(SuperTabMenuSettings);
  private listening = false;

  async scheduleNotification(payload: PushPayload): Promise<void> {
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    if (this.device.platform === 'Android') await LocalNotifications.createChannel(CHANNEL);
    await LocalNotifications.schedule({
      notifications: [
        {
          id: notificationId(payload.id),
          title: payload.titulo ?? '',
          body: payload.mensagem ?? '',
          smallIcon: 'ic_toga',
          channelId: CHANNEL.id,
          foreground: true,
          extra: { data: payload },
        },
      ],
    });
  }

  /** Acts on taps for the rest of the run; a restart of the app adds no second listener. */
  async onNotification(): Promise<void> {
    if (this.listening) return;
    this.listening = true;
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) => {
      const payload = (notification.extra as { data?: PushPayload } | undefined)?.data;
      if (payload) this.openMessage(payload);
    });
  }

  /** A link opens; a message that asks for more waits for the home, which the app starts again to reach. */
  openMessage(payload: PushPayload): void {
    const url = linkOf(payload);
    if (url) {
      this.browser.open(url);
    } else if (payload.acaoRequerida) {
      this.session.setCustom('pushPendente', payload);
      this.restart.restart();
    }
  }

  async clearAllNotification(): Promise<void> {
    this.tabs.clearBadge('NotificationPage');
    if (!this.device.isPhone) return;
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    await LocalNotifications.cancelAll();
    await LocalNotifications.removeAllDeliveredNotifications();
  }
}

/** Phones number notifications with 32 bits; the server's ids may be longer, or texts. */
export function notificationId(id: number | string): number {
  const number = Number(id);
  if (id !== '' && number === (number | 0)) return number;
  let hash = 0;
  for (const char of String(id)) hash = (Math.imul(hash, 31) + char.codePointAt(0)!) | 0;
  return hash;
}

function linkOf({ acaoParametros }: PushPayload): unknown {
  try {
    return (JSON.parse(acaoParametros ?? 'null') as { url?: unknown } | null)?.url;
  } catch {
    return undefined;
  }
}
