import type { Page, Route } from '@playwright/test';
import config from '../../capacitor.config.ts';
import { test as base } from '../support.ts';
import { type NativeRequest, nativeRequest } from './native-http.ts';
import { type Platform, nativeBridge, pluginHeaders } from './plugins.ts';

type Options = Record<string, unknown>;

interface Call {
  callbackId: string;
  pluginId: string;
  methodName: string;
  options: Options;
}

interface Message {
  title: string;
  body: string;
  /** The server's fields, which all travel as texts. */
  data: Record<string, string>;
}

interface LocalNotification {
  id: number;
  title: string;
  body: string;
  isExactNotification?: boolean;
  extra: unknown;
}

/** What a plugin says no with. */
class Rejection extends Error {
  constructor(
    message: string,
    readonly code?: string,
  ) {
    super(message);
  }
}

/** Where the person stands who takes a photo. */
export const PLACE = '23°33′S 46°38′W';

const DEVICE = {
  android: {
    id: '9774d56d682e549c',
    info: { platform: 'android', model: 'Pixel 9', osVersion: '16', androidSDKVersion: 36 },
    folders: { CACHE: '/data/user/0/com.example.tavrin/cache', DATA: '/data/user/0/com.example.tavrin/files' },
  },
  ios: {
    id: '621F2B6C-0D4E-4A4B-9E0C-3B1C5D7E9F10',
    info: { platform: 'ios', model: 'iPhone17,1', osVersion: '18.5', iOSVersion: 180500 },
    folders: { CACHE: '/var/mobile/0C1D/Library/Caches', DATA: '/var/mobile/0C1D/Documents' },
  },
};

/**
 * The native side of a phone, behind Capacitor's own bridge. It answers as the plugins' Java, Kotlin and Swift do, not
 * as the app expects: read them before changing an answer.
 */
export class Phone {
  readonly device: (typeof DEVICE)[Platform];
  readonly token = 'push-token-1';
  /** What the person sees or hands on, by the method that did it. */
  readonly shared: Options[] = [];
  /** What the other app read of the file that it was given last. */
  handedOn?: Buffer;
  readonly notifications: LocalNotification[] = [];
  /** The system's own screens that the app threw the person into. */
  readonly systemScreens: string[] = [];
  readonly files = new Map<string, Buffer>();
  /** Addresses that the system's browser, dialler or mail program got. */
  readonly opened: string[] = [];
  /** False while the app is still on its way to the front. */
  active = true;
  notificationsAllowed = true;
  cameraAllowed = true;
  /** `DARK` means a light clock, for a dark ground. */
  statusBar: { style?: string; overlaysWebView?: boolean } = {};
  private readonly listeners = new Map<string, string[]>();
  private readonly retained = new Map<string, object[]>();

  constructor(
    private readonly page: Page,
    private readonly platform: Platform,
    /** Where the app's own files lie. The services lie elsewhere, so that the bridge takes them for the web. */
    private readonly home: string,
  ) {
    this.device = DEVICE[platform];
  }

  /** Gives the web view what it finds on a phone before the app's first line runs. */
  async start(): Promise<void> {
    await this.page.exposeFunction('toPhone', (call: Call) => this.receive(call));
    const http = config.plugins.CapacitorHttp.enabled;
    const shell = {
      android: `
        window.androidBridge = { postMessage: (call) => void toPhone(JSON.parse(call)) };
        window.CapacitorHttpAndroidInterface = { isEnabled: () => ${http} };`,
      ios: `
        window.webkit = { messageHandlers: { bridge: { postMessage: (call) => void toPhone(call) } } };
        window.CapacitorNativeConfig = { httpEnabled: ${http} };`,
    };
    const headers = pluginHeaders(this.platform);
    await this.page.addInitScript({
      content: `
        window.Capacitor = { DEBUG: false, isLoggingEnabled: false, Plugins: {} };
        window.WEBVIEW_SERVER_URL = '${this.home}';
        ${shell[this.platform]}
        ${nativeBridge(this.platform)}
        Capacitor.PluginHeaders = ${JSON.stringify(headers)};
        for (const { name } of Capacitor.PluginHeaders) {
          Capacitor.Plugins[name] = { addListener: (event, callback) => Capacitor.addListener(name, event, callback) };
        }`,
    });
    await this.page.route(
      ({ origin }) => !this.home.startsWith(origin),
      (route) => this.passOn(route),
    );
    await this.page.route(/\/_capacitor_(file|http_interceptor)_/, async (route) => {
      const { pathname, searchParams } = new URL(route.request().url());
      const address = searchParams.get('u');
      if (address) return route.fulfill({ response: await route.fetch({ url: address }) });
      const body = this.files.get(decodeURIComponent(pathname.split('/_capacitor_file_')[1]!));
      const contentType = pathname.endsWith('.pdf') ? 'application/pdf' : 'image/jpeg';
      return route.fulfill(body ? { body, contentType } : { status: 404 });
    });
  }

  /** The shell passes on what leads out of the app; an iPhone drops it as long as the app is not in front. */
  private async passOn(route: Route): Promise<void> {
    if (!route.request().isNavigationRequest()) return route.fallback();
    if (this.active || this.platform === 'android') this.opened.push(route.request().url());
    await route.fulfill({ status: 204 });
  }

  /** A message of the operator's comes while the app is open. */
  async receivePush({ title, body, data }: Message): Promise<void> {
    await this.tell('FirebaseMessaging', 'notificationReceived', { notification: { id: 'fcm-1', title, body, data } });
  }

  /** The person taps a message that came while the app was in the background. Android keeps its title and text. */
  async tapPush({ title, body, data }: Message): Promise<void> {
    const notification = { id: 'fcm-1', data, ...(this.platform === 'ios' && { title, body }) };
    await this.tell('FirebaseMessaging', 'notificationActionPerformed', { actionId: 'tap', notification });
  }

  /** The person taps a notification that the app itself has shown. */
  async tapNotification(): Promise<void> {
    const notification = this.notifications.pop();
    await this.tell('LocalNotifications', 'localNotificationActionPerformed', { actionId: 'tap', notification });
  }

  async pressBack(): Promise<void> {
    if (!this.listeners.has('App.backButton')) throw new Error('Nobody listens: the web view itself would go back');
    await this.tell('App', 'backButton', { canGoBack: false });
    await this.page.evaluate(`Capacitor.triggerEvent('backbutton', 'document')`);
  }

  /** The person comes back to the app. Android tells of the network each time, also where it was never lost. */
  async resume(): Promise<void> {
    this.active = true;
    await this.page.evaluate(`document.dispatchEvent(new Event('visibilitychange'))`);
    await this.tell('App', 'appStateChange', { isActive: true }, false);
    if (this.platform === 'ios') return;
    await this.tell('Network', 'networkStatusChange', { connected: true, connectionType: 'wifi' }, false);
  }

  /** Events that nobody listens to yet are kept for who comes first, unless the plugin lets them go. */
  private async tell(plugin: string, event: string, data: object, retain = true): Promise<void> {
    const key = `${plugin}.${event}`;
    const listeners = this.listeners.get(key) ?? [];
    if (!listeners.length && retain) this.retained.set(key, [...(this.retained.get(key) ?? []), data]);
    for (const callbackId of listeners) await this.send({ callbackId, save: true, success: true, data });
  }

  private async receive(call: Call): Promise<void> {
    const { callbackId, pluginId, methodName, options } = call;
    if (pluginId === 'Console') return;
    const key = `${pluginId}.${String(options['eventName'])}`;
    const listeners = this.listeners.get(key) ?? [];
    if (methodName === 'addListener') {
      this.listeners.set(key, [...listeners, callbackId]);
      const kept = this.retained.get(key) ?? [];
      this.retained.delete(key);
      for (const data of kept) await this.send({ callbackId, save: true, success: true, data });
    } else if (methodName === 'removeListener') {
      const others = listeners.filter((id) => id !== options['callbackId']);
      if (others.length) this.listeners.set(key, others);
      else this.listeners.delete(key);
    } else {
      const answer = this.answers[`${pluginId}.${methodName}`];
      if (!answer) throw new Error(`This phone does not know yet what ${pluginId}.${methodName} answers`);
      const result = await Promise.resolve(options)
        .then(answer)
        .then(
          (data) => ({ success: true, data }),
          ({ message, code }: Rejection) => ({ success: false, error: { message, code } }),
        );
      await this.send({ callbackId, pluginId, methodName, save: false, ...result });
    }
  }

  private async send(result: object): Promise<void> {
    // A page that closes or loads anew hears no more answers.
    await this.page
      .evaluate((told) => (window as unknown as Shell).Capacitor.fromNative(told), result)
      .catch(() => undefined);
  }

  private store(method: 'getItem' | 'setItem' | 'removeItem' | 'clear', ...values: unknown[]): Promise<unknown> {
    return this.page.evaluate(`localStorage.${method}(...${JSON.stringify(values)})`);
  }

  private folder(directory: unknown): string {
    return this.device.folders[directory as 'CACHE' | 'DATA'];
  }

  /** Beside the picture the file says which side is up, and where it was taken. */
  private async takePhoto(width: number, turned: boolean): Promise<Buffer> {
    const picture = await this.page.evaluate((width) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height: (width * 3) / 4 });
      return canvas.toDataURL('image/jpeg').split(',')[1]!;
    }, width);
    const jpeg = Buffer.from(picture, 'base64');
    const side = Buffer.from(`49492a000800000001001201030001000000${turned ? '06' : '01'}00000000000000`, 'hex');
    const note = Buffer.concat([Buffer.from('Exif\0\0'), side, Buffer.from(PLACE)]);
    const head = Buffer.from([0xff, 0xe1, 0, note.length + 2]);
    return Buffer.concat([jpeg.subarray(0, 2), head, note, jpeg.subarray(2)]);
  }

  private readonly answers: Record<string, (options: Options) => unknown> = {
    'CapacitorHttp.request': (request) =>
      nativeRequest(this.page.request, request as unknown as NativeRequest, this.platform),

    'App.getState': () => ({ isActive: this.active }),
    'Device.getId': () => ({ identifier: this.device.id }),
    'Device.getInfo': () => this.device.info,
    'SplashScreen.hide': () => undefined,
    'StatusBar.setBackgroundColor': () => undefined,
    'StatusBar.setOverlaysWebView': ({ overlay }) => void (this.statusBar.overlaysWebView = overlay as boolean),
    'StatusBar.setStyle': ({ style }) => void (this.statusBar.style = style as string),
    'SystemBars.setStyle': ({ style }) => void (this.statusBar.style = style as string),

    // They lie in the browser's storage, so that the other journeys' ways to sign in work here too.
    'Preferences.get': async ({ key }) => ({ value: await this.store('getItem', key) }),
    'Preferences.set': ({ key, value }) => this.store('setItem', key, value),
    'Preferences.remove': ({ key }) => this.store('removeItem', key),
    'Preferences.clear': () => this.store('clear'),

    'FirebaseMessaging.requestPermissions': () => ({ receive: 'granted' }),
    'FirebaseMessaging.getToken': () => {
      if (this.platform === 'android') return { token: this.token };
      // Apple has not answered yet. When it does, the plugin tells the token as an event.
      void this.tell('FirebaseMessaging', 'tokenReceived', { token: this.token });
      throw new Rejection('No APNS token specified before fetching FCM Token');
    },

    'LocalNotifications.areEnabled': () => ({ value: this.notificationsAllowed }),
    'LocalNotifications.createChannel': () => {
      if (this.platform === 'ios') throw new Rejection('not implemented', 'UNIMPLEMENTED');
    },
    'LocalNotifications.cancelAll': () => undefined,
    'LocalNotifications.removeAllDeliveredNotifications': () => void this.notifications.splice(0),
    'LocalNotifications.schedule': (options) => {
      const notifications = options['notifications'] as LocalNotification[];
      if (!this.notificationsAllowed && this.platform === 'android') {
        this.systemScreens.push('Allow notifications?');
        throw new Rejection('Notifications are not enabled on this device.', 'OS-PLUG-LNOT-0005');
      }
      const exact = notifications.some(({ isExactNotification }) => isExactNotification ?? true);
      if (exact && this.platform === 'android') this.systemScreens.push('Alarms & reminders');
      if (this.notificationsAllowed) this.notifications.push(...notifications);
      return { notifications: notifications.map(({ id }) => ({ id })) };
    },

    'Camera.takePhoto': async ({ targetWidth }) => {
      if (!this.cameraAllowed) throw new Rejection("Couldn't access camera.", 'OS-PLUG-CAMR-0003');
      // Whenever the app's view appears again, the iPhone's plugin returns to its configuration.
      if (this.platform === 'ios') this.statusBar = { ...config.plugins.StatusBar };
      const path = `${this.device.folders.CACHE}/photo.jpg`;
      // Android's gives the picture as the camera took it, whatever size it was asked for.
      const photo = this.platform === 'ios' ? this.takePhoto(targetWidth as number, false) : this.takePhoto(2400, true);
      this.files.set(path, await photo);
      const uri = this.platform === 'ios' ? `file://${path}` : path;
      return { type: 0, uri, thumbnail: '', saved: false, webPath: `${this.home}/_capacitor_file_${path}` };
    },

    'Filesystem.writeFile': ({ path, data, directory }) => {
      const file = `${this.folder(directory)}/${path as string}`;
      this.files.set(file, Buffer.from(data as string, 'base64'));
      return { uri: `file://${encodeURI(file)}` };
    },
    'Filesystem.deleteFile': ({ path, directory }) => {
      const file = directory
        ? `${this.folder(directory)}/${path as string}`
        : decodeURI((path as string).slice('file://'.length));
      if (!this.files.delete(file)) throw new Rejection('No such file', 'OS-PLUG-FILE-0008');
    },
    'Filesystem.readdir': ({ directory }) => {
      const folder = `${this.folder(directory)}/`;
      const files = [...this.files.keys()].filter((file) => file.startsWith(folder));
      return { files: files.map((file) => ({ name: file.slice(folder.length), type: 'file' })) };
    },

    'Share.share': (content) => {
      const { text, url, files = [] } = content as { text?: string; url?: string; files?: string[] };
      if (!text && !url && !files.length) throw new Rejection('Must provide a URL or Message or files');
      // The only folder that the app's project opens to other apps.
      if (files.some((file) => !file.startsWith(`file://${this.device.folders.CACHE}/`))) {
        throw new Rejection('Failed to find configured root');
      }
      this.handedOn = this.files.get(decodeURI(files[0]?.slice('file://'.length) ?? ''));
      this.shared.push(content);
      return { activityType: '' };
    },
  };
}

interface Shell {
  Capacitor: { fromNative(result: object): void };
}

/** As `test` of the other journeys, but the app runs as on a phone of `platform`. */
export const test = base.extend<{ platform: Platform; phone: Phone }>({
  platform: ['android', { option: true }],
  phone: [
    async ({ page, platform, baseURL }, use) => {
      const phone = new Phone(page, platform, `${baseURL}/app`);
      await phone.start();
      await use(phone);
    },
    { auto: true },
  ],
});
