import { Locator, Page, expect, test as base } from '@playwright/test';
import { accounts, PASSWORD } from '../backend/accounts.ts';
import { encryptText } from '../src/app/core/session/passphrase-cipher.ts';
import type { MenuResponse } from '../src/app/core/menu/menu-records.ts';
import type { SessionStore } from '../src/app/core/session/session-store.ts';
import { environment } from '../src/environments/environment.ts';
import { VERSION } from '../scripts/native/identity.mjs';
import { settled, watchRequests } from './settled.ts';

export { accounts, expect, PASSWORD, settled, VERSION };

export type Account = (typeof accounts)[keyof typeof accounts];

type ChosenFile = string | { name: string; mimeType: string; buffer: Buffer };
export const PHOTO = `${import.meta.dirname}/photo.png`;

/** What a build for the stand-in hangs on the window for tests; see `src/testing/doors.ts`. */
interface Doors {
  openPage(name: string, params: object): Promise<boolean>;
  restartApp(): void;
  stackNames(): Promise<string[]>;
  session: Record<keyof SessionStore, (...values: unknown[]) => unknown>;
}

/** An answer of the backend in place of its own; see backend/. */
export interface Script {
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  text?: string;
  delay?: number;
  drop?: boolean;
  /** How many requests get it; 0 is all. */
  times?: number;
}

export interface LoggedRequest {
  method: string;
  service: string;
  path: string;
  query: Record<string, string>;
  auth: string;
  body?: Record<string, unknown>;
  status?: number;
}

/** The operator's services as one test sees them: a world of its own, scripted answers, what was asked and sent. */
export class World {
  constructor(private readonly page: Page) {}

  async script(...answers: Script[]): Promise<void> {
    await this.page.request.post('/backend/script', { data: answers });
  }

  /** Takes back the scripted answers that still wait. */
  async unscript(): Promise<void> {
    await this.page.request.delete('/backend/script');
  }

  /** The world's records as they are now; the caller names the part it reads. */
  async records<T>(): Promise<T> {
    return (await this.page.request.post('/backend/patch', { data: {} })).json();
  }

  /** How many requests the services have had. */
  async asked(): Promise<number> {
    return (await this.log()).requests.length;
  }

  async patch(records: object): Promise<void> {
    await this.page.request.post('/backend/patch', { data: records });
  }

  async requests(path: string, method?: string): Promise<LoggedRequest[]> {
    const { requests } = await this.log();
    return requests.filter((request) => request.path === path && (!method || request.method === method));
  }

  /** The codes and passwords that went out by SMS or WhatsApp. */
  async sent(): Promise<{ celular: string; tipoEnvio?: string; codigo?: string; senha?: string }[]> {
    return (await this.log()).sent;
  }

  private async log(): Promise<{ requests: LoggedRequest[]; sent: { celular: string; codigo?: string }[] }> {
    return (await this.page.request.get('/backend/log')).json();
  }
}

/**
 * `world` is fresh for each test; `anotherPhone` gives a further person's device in it. A page error or an error on the
 * console fails the test that caused it.
 */
export const test = base.extend<{ world: World; watch: undefined; anotherPhone: () => Promise<Page> }>({
  world: [
    async ({ page }, use) => {
      await page.request.post('/backend/worlds');
      await use(new World(page));
    },
    { auto: true },
  ],
  watch: [
    async ({ page }, use) => {
      const errors = await watchErrors(page);
      await use(undefined);
      // What a route still fetches now, nothing waits for.
      await page.unrouteAll({ behavior: 'ignoreErrors' });
      expect(errors).toEqual([]);
    },
    { auto: true },
  ],
  anotherPhone: async ({ browser, context }, use) => {
    const phones: { page: Page; errors: string[] }[] = [];
    await use(async () => {
      const phone = await browser.newContext();
      // The cookie names the world.
      await phone.addCookies(await context.cookies());
      const page = await phone.newPage();
      phones.push({ page, errors: await watchErrors(page) });
      return page;
    });
    for (const { page } of phones) await page.context().close();
    expect(phones.flatMap(({ errors }) => errors)).toEqual([]);
  },
});

async function watchErrors(page: Page): Promise<string[]> {
  watchRequests(page);
  await page.addInitScript(neverRest);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    // The browser itself reports answers that are no success; the app deals with them.
    if (message.type() === 'error' && !message.text().startsWith('Failed to load')) errors.push(message.text());
  });
  return errors;
}

/** Journeys tap once, and would wait half a second at each change of page. What rests for them has its own test. */
function neverRest(): void {
  const style = new CSSStyleSheet();
  style.replaceSync('body:not(.rests)::after { display: none }');
  document.adoptedStyleSheets = [style];
}

/** Opens the app as somebody who has seen the welcome and is not signed in. */
export async function openApp(page: Page): Promise<void> {
  await page.addInitScript(() => {
    if (localStorage.getItem('WelcomePage') === null) localStorage.setItem('WelcomePage', 'true');
  });
  await page.goto('/');
}

/**
 * Opens the app with the person signed in on this device already; `before` runs in between.
 */
export async function openSignedIn(page: Page, { celular }: Account, before?: () => Promise<void>): Promise<void> {
  const answer = await page.request.post('/services/tormi/usuarios/login', {
    headers: { 'Content-Type': 'application/json' },
    data: { celular, senha: PASSWORD, deviceId: '000', modelo: 'Browser', os: 'Browser', versao: VERSION },
  });
  const record = encryptText(await answer.text(), environment.Storage);
  await page.addInitScript((text) => {
    if (localStorage.getItem('WelcomePage') !== null) return;
    localStorage.setItem('WelcomePage', 'true');
    localStorage.setItem('signedIn', JSON.stringify(text));
  }, record);
  await before?.();
  await page.goto('/');
}

const atMessages = new WeakSet<Page>();

/** From now on, what is opened by its name begins in the tab of the messages. */
export const beginAtMessages = (page: Page): unknown => atMessages.add(page);

/** Opens a page by its name, as a menu or a message would. False when it did not open. */
export async function openPage(page: Page, name: string, params: object = {}): Promise<boolean> {
  if (atMessages.delete(page)) {
    await page.getByRole('button', { name: 'Notificações' }).click();
    await settled(page);
  }
  return page.evaluate(([name, params]) => (window as unknown as Doors).openPage(name, params), [
    name,
    params,
  ] as const);
}

/** Starts the app anew, as a message does that requires an action. */
export const restartApp = (page: Page): Promise<void> => page.evaluate(() => (window as unknown as Doors).restartApp());

/** Sets what earlier pages would have left in the session, by key. */
export async function setSession(page: Page, values: Record<string, unknown>): Promise<void> {
  for (const [key, value] of Object.entries(values)) await callSession(page, 'setCustom', key, value);
}

/** For the session's own fields: `callSession(page, 'updateSession', 'proposal', { id: 7001 })`. */
export function callSession(page: Page, method: keyof SessionStore, ...values: unknown[]): Promise<unknown> {
  return page.evaluate(([method, values]) => (window as unknown as Doors).session[method](...values), [
    method,
    values,
  ] as const);
}

/** The pages of the stack in front, from the bottom up. Compare with `expect.poll`: a push takes its time. */
export function stackNames(page: Page): Promise<string[]> {
  return page.evaluate(() => (window as unknown as Doors).stackNames());
}

/** Pages lower in the stack stay in the document, so look for things inside this one. */
export const frontPage = (page: Page): Locator => page.locator('ion-nav > .ion-page:visible').last();

/** The button of that name: in a part of the screen, or in the page or modal that is in front. */
export function button(within: Page | Locator, name: string | RegExp): Locator {
  const place = 'goto' in within ? frontPage(within).or(frontModal(within)).last() : within;
  return place.getByRole('button', { name, exact: true });
}

export const tap = (within: Page | Locator, name: string | RegExp): Promise<void> => button(within, name).click();

/** For taps that nothing is to be checked of while they are dealt with. */
export async function tapAndSettle(page: Page, name: string | RegExp): Promise<void> {
  await tap(page, name);
  await settled(page);
}

/** The modal, alert or action sheet that lies on top. */
export const frontModal = (page: Page): Locator =>
  page.locator('ion-modal:visible, ion-alert:visible, ion-action-sheet:visible').last();

export const homeOf = (page: Page): Locator => page.locator('page-new-menu').last();

export const homeEntry = (page: Page, name: string): Locator =>
  homeOf(page).getByRole('listitem').getByRole('button', { name });

/** Opens the app at the person's home, fully loaded. */
export async function openHome(page: Page, account: Account): Promise<Locator> {
  await openSignedIn(page, account);
  await expect(homeOf(page)).toBeVisible();
  await settled(page);
  return homeOf(page);
}

/** A responsible's session begins with the choice of the passenger; then comes the home. */
export async function openAsResponsible(page: Page, account: Account, passenger: Account): Promise<Locator> {
  await openSignedIn(page, account);
  return choosePassenger(page, passenger);
}

export async function choosePassenger(page: Page, { nome }: Account): Promise<Locator> {
  const passengers = page.locator('page-my-pax');
  await passengers.getByRole('button', { name: nome }).click();
  await expect(passengers).toHaveCount(0);
  await expect(homeOf(page)).toBeVisible();
  await settled(page);
  return homeOf(page);
}

/** Taps an entry of the home and, when one is named, an entry of the list that it opens. */
export async function tapEntry(page: Page, entry: string, subEntry?: string): Promise<void> {
  if (atMessages.has(page)) return openAsMessage(page, entry, subEntry);
  await homeEntry(page, entry).click();
  if (subEntry) await tapSubEntry(page, subEntry);
}

/** The entry's page, or its list, above the messages. */
async function openAsMessage(page: Page, name: string, subEntry?: string): Promise<void> {
  const { menuSuperior, params } = (await callSession(page, 'getCustom', 'sessionMenu')) as MenuResponse;
  const param = menuSuperior!.find(({ descricao }) => descricao?.includes(name))!;
  const list = { param, pageParams: params };
  expect(await openPage(page, subEntry ? 'NewSubMenuPage' : param.controller, subEntry ? list : { params })).toBe(true);
  if (subEntry) await tapSubEntry(page, subEntry);
}

export async function tapSubEntry(page: Page, name: string): Promise<void> {
  await page.locator('page-new-sub-menu').last().getByRole('button', { name, exact: true }).click();
}

/** Two taps before the screen can change: the second always meets its button, however slow the machine. */
export async function doubleTap(button: Locator, next = button): Promise<void> {
  await button.click({ trial: true });
  const second = await next.elementHandle();
  await button.evaluate((element: HTMLElement, second) => {
    element.click();
    (second as HTMLElement).click();
  }, second);
}

/** What a second tap at a button's place would meet, right after the first. */
export function secondTapMeets(button: Locator): Promise<string | undefined> {
  return button.evaluate((element: HTMLElement) => {
    const { classList } = document.body;
    classList.remove('takes-no-tap');
    classList.add('rests');
    const { x, y, width, height } = element.getBoundingClientRect();
    element.click();
    const met = document.elementFromPoint(x + width / 2, y + height / 2);
    classList.remove('rests');
    return met?.localName;
  });
}

/** Key by key, as a person types a card's expiry. */
export async function typeExpiry(field: Locator, text: string): Promise<void> {
  await field.clear();
  await field.pressSequentially(text);
}

/** Answers the file chooser that `open` brings up, a browser's camera, with a real picture. */
export async function choosePhoto(page: Page, open: () => Promise<unknown>, file: ChosenFile = PHOTO): Promise<void> {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), open()]);
  await chooser.setFiles(file);
}

/** The start page leads to the login with the number that was typed. */
export async function openLogin(page: Page, celular: string): Promise<void> {
  await openApp(page);
  await page.getByLabel('Número de celular').fill(celular);
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await expect(page.getByText('Entrar como')).toBeVisible();
}

/** The page that shows the shared pieces side by side. */
export async function openSpecimens(page: Page): Promise<Locator> {
  await openApp(page);
  await expect(page.locator('page-verify-user')).toBeVisible();
  await page.evaluate('openSpecimens()');
  return page.locator('specimens-page');
}

/** Timers of that many milliseconds that start from now on never end: a slow machine would come too late for them. */
export async function holdTimers(page: Page, held: number): Promise<void> {
  await page.evaluate((held) => {
    const { setTimeout } = window;
    const unlessHeld = (work: () => void, ms?: number): number => (ms === held ? 0 : setTimeout(work, ms));
    Object.assign(window, { setTimeout: unlessHeld });
  }, held);
}

/** Leaves the modal in front as Escape does. A modal that is in the page but not on screen yet would not hear it. */
export async function leaveModal(page: Page): Promise<void> {
  await expect(page.locator('ion-modal').last()).toBeVisible();
  await page.keyboard.press('Escape');
}
