/*
 * Makes browser contexts that pass for a phone, and slows down single pages. `signedInPhone` signs
 * in by a request of its own, outside the browser, and hands the answer to `phone` as stored data.
 * Slowing is a separate step for each page: without `slowDown` a page runs at full speed.
 */
import type { Browser, BrowserContext, BrowserContextOptions, CDPSession, Page } from '@playwright/test';
import { PASSWORD } from '../backend/accounts.ts';
import { encryptText } from '../src/app/core/session/passphrase-cipher.ts';
import { environment } from '../src/environments/environment.ts';

/** A cheap phone is about four times slower than this machine. */
export const SLOWER = 4;

/** A poor mobile line. */
const LINE = { offline: false, latency: 150, downloadThroughput: 1.6e6 / 8, uploadThroughput: 7.5e5 / 8 };

/**
 * Must come before the navigation that is to be slow. The protocol counts in bytes per second, so
 * 1.6e6 / 8 is 200,000. The session is returned for listening to the network events enabled here.
 */
export async function slowDown(page: Page): Promise<CDPSession> {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', LINE);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  return session;
}

export function phone(
  browser: Browser,
  app: string,
  stored: Record<string, string>,
  options?: BrowserContextOptions,
): Promise<BrowserContext> {
  const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }));
  return browser.newContext({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'pt-BR',
    storageState: { cookies: [], origins: [{ origin: new URL(app).origin, localStorage }] },
    ...options,
  });
}

export async function signedInPhone(
  browser: Browser,
  app: string,
  celular: string,
  options?: BrowserContextOptions,
): Promise<BrowserContext> {
  const device = { deviceId: '000', modelo: 'Browser', os: 'Browser', versao: '4.91.901' };
  // `app` has to end in a slash, as the path is joined to it without one.
  const answer = await fetch(`${app}services/tormi/usuarios/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ celular, senha: PASSWORD, ...device }),
  });
  const signedIn = JSON.stringify(encryptText(await answer.text(), environment.Storage));
  return phone(browser, app, { WelcomePage: 'true', signedIn }, options);
}
