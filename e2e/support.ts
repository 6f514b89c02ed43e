import { Page, expect, test as base } from '@playwright/test';
import { accounts, PASSWORD } from '../backend/accounts.ts';
import { encryptText } from '../src/app/core/session/passphrase-cipher.ts';
import { environment } from '../src/environments/environment.ts';

export { accounts, expect, PASSWORD };

export type Account = (typeof accounts)[keyof typeof accounts];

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

/** `world` is fresh for each test. A page error or an error on the console fails the test that caused it. */
export const test = base.extend<{ world: World; watch: undefined }>({
  world: async ({ page }, use) => {
    await page.request.post('/backend/worlds');
    await use(new World(page));
  },
  watch: [
    async ({ page }, use) => {
      const errors: string[] = [];
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      page.on('console', (message) => {
        // The browser itself reports answers that are no success; the app deals with them.
        if (message.type() === 'error' && !message.text().startsWith('Failed to load')) errors.push(message.text());
      });
      await use(undefined);
      expect(errors).toEqual([]);
    },
    { auto: true },
  ],
});

/** Opens the app as somebody who has seen the welcome and is not signed in. */
export async function openApp(page: Page): Promise<void> {
  await page.addInitScript(() => {
    if (localStorage.getItem('WelcomePage') === null) localStorage.setItem('WelcomePage', 'true');
  });
  await page.goto('/');
}

/**
 * Opens the app with the person signed in on this device already; `before` runs in between. Needs the test's `world`.
 */
export async function openSignedIn(page: Page, { celular }: Account, before?: () => Promise<void>): Promise<void> {
  const answer = await page.request.post('/services/tormi/usuarios/login', {
    headers: { 'Content-Type': 'application/json' },
    data: { celular, senha: PASSWORD, deviceId: '000', modelo: 'Browser', os: 'Browser', versao: '4.91.901' },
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

/** Opens a page by its name, as a menu or a message would. False when it did not open. */
export async function openPage(page: Page, name: string, params: object = {}): Promise<boolean> {
  return page.evaluate(
    ([pageName, pageParams]) =>
      (window as unknown as { openPage: (name: string, params: object) => Promise<boolean> }).openPage(
        pageName,
        pageParams,
      ),
    [name, params] as const,
  );
}

/** Leaves the modal in front as Escape does. A modal that is in the page but not on screen yet would not hear it. */
export async function leaveModal(page: Page): Promise<void> {
  await expect(page.locator('ion-modal').last()).toBeVisible();
  await page.keyboard.press('Escape');
}
