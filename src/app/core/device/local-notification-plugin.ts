import { Injectable, inject } from '@angular/core';
import { SuperTabMenuSettings } from '../navigation/super-tab-menu-settings';
import { PushPayload } from '../session/session-records';
import { DeviceInformation } from './device-information';
import { TappedMessages, linkOf } from './tapped-messages';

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
  private readonly messages = inject(TappedMessages);
  private readonly tabs = inject(SuperTabMenuSettings);
  private listening = false;

  async scheduleNotification(payload: PushPayload): Promise<void> {
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    // Who has refused notifications would be asked again by every message.
    if (!(await LocalNotifications.areEnabled()).value) return;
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
          // Else Android sends the person to its settings first, to have alarms allowed that go off on the second.
          isExactNotification: false,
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

  /** A message that requires nothing has been read with the notification; its page waits in the list. */
  openMessage(payload: PushPayload): void {
    if (payload.acaoRequerida || linkOf(payload)) void this.messages.open(payload);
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
