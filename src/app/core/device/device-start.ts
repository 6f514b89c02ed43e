import { Injectable, inject } from '@angular/core';
import { EVENTS } from '../app-constants';
import { EventBus } from '../feedback/event-bus';
import { PushPayload } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { RoutesProvider } from '../users/routes-provider';
import { listenToBackKey } from './back-button';
import { DeviceInformation } from './device-information';
import { DeviceModel } from './device-model';
import { LocalNotificationPlugin } from './local-notification-plugin';
import { NetworkPlugin } from './network-plugin';
import { PushMessaging } from './push-messaging';
import { TappedMessages } from './tapped-messages';

/** What the phone has to do with each start of the app: say what it is, and pass on the operator's messages. */
@Injectable({ providedIn: 'root' })
export class DeviceStart {
  private readonly bus = inject(EventBus);
  private readonly device = inject(DeviceInformation);
  private readonly deviceModel = inject(DeviceModel);
  private readonly localNotifications = inject(LocalNotificationPlugin);
  private readonly messages = inject(TappedMessages);
  private readonly network = inject(NetworkPlugin);
  private readonly push = inject(PushMessaging);
  private readonly routes = inject(RoutesProvider);
  private readonly session = inject(SessionStore);
  /** Messages acted on in this run. A restart must not carry one out again. */
  private readonly opened = new Set<PushPayload['id']>();
  private backKey = false;

  /** Ends, with what this gives, what belongs to this start alone. */
  begin(): () => void {
    this.deviceModel.setPlatform();
    this.session.setCustom('platform', this.device.platform);
    void this.network.startNetworkStatus();
    if (!this.backKey) listenToBackKey();
    this.backKey = true;
    void this.describeDevice();
    return this.device.isPhone ? this.listenToMessages() : () => undefined;
  }

  private async describeDevice(): Promise<void> {
    this.session.setCustom('deviceItens', await this.deviceModel.getItensDevice());
    if (!this.device.isPhone) {
      this.deviceModel.setInformationDevice({ fcmToken: 'Browser' });
      return;
    }
    // Each by itself: a bar that takes no colour must not cost the phone its messages.
    await Promise.allSettled([
      import('@capacitor/splash-screen').then(({ SplashScreen }) => SplashScreen.hide()),
      this.deviceModel.setColorStatusBar(),
      this.registerFcmToken(),
    ]);
  }

  private async registerFcmToken(): Promise<void> {
    try {
      await this.push.requestPermission();
      const fcmToken = await this.push.token();
      this.deviceModel.setInformationDevice({ fcmToken });
      if (this.session.getSessionUser()) this.routes.refreshTokenPut(fcmToken).catch(() => undefined);
    } catch (failure) {
      console.warn('registerFcmToken', failure);
    }
  }

  private listenToMessages(): () => void {
    const received = new Set<PushPayload['id'] | undefined>();
    const endings = [
      this.push.onOpened((message) => {
        void this.execAction(message);
        this.bus.publish(EVENTS.notifications);
      }),
      this.push.onMessage((message) => {
        // Two children's messages may read alike.
        const id = message.id || message.body;
        if (received.has(id)) return;
        received.add(id);
        void this.localNotifications.scheduleNotification(message);
      }),
    ];
    void this.localNotifications.onNotification();
    return () => {
      for (const end of endings) end();
    };
  }

  /** Does what the message asks for, then tells the server. One that opens nothing stays new in the list. */
  private async execAction(message: PushPayload): Promise<void> {
    if (!message.acao || this.opened.has(message.id)) return;
    this.opened.add(message.id);
    if (await this.messages.open(message)) {
      this.routes.execAction(message.id, { acaoExecutada: true }).catch(() => undefined);
    }
  }
}
