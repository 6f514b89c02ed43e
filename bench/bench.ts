/*
 * Times the app from `dist` beside an empty shell from `dist-shell`, each on a backend of its own
 * and both in one browser. In a round `cold` and `signedIn` set up a phone, `start` takes the time
 * and `record` files it under its name, while `firstOpening` times the roads. `results` and
 * `pages` fill up over the rounds and are read afterwards for the medians. The memory figures
 * still need the browser and the app's server, so closing comes last.
 */
import { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { Page, chromium } from '@playwright/test';
import { accounts } from '../backend/accounts.ts';
import { createBackend } from '../backend/server.ts';
import { findChromium } from '../scripts/chromium.mjs';
import { SLOWER, phone, signedInPhone, slowDown } from './phone.ts';
import { ROADS, firstOpening, memoryAfter } from './purchases.ts';

/** How fast the app is on a slow phone, beside an empty app on the same frameworks measured in the same run. */
const ROUNDS = Number(process.env['ROUNDS'] ?? 7);

/**
 * Click and clock are both in the page, so the runner's round trips stay out of the result. It
 * looks once a frame, and the time is that of the frame in which the content is found.
 */
const OPEN_PERMISSIONS = `(async () => {
  const rows = [...document.querySelectorAll('page-functionalities .row')];
  const begin = performance.now();
  rows.find((row) => row.textContent.includes('Permissões')).click();
  while (!document.querySelector('page-permission ion-content')) await new Promise(requestAnimationFrame);
  return performance.now() - begin;
})()`;

interface Start {
  seconds: number;
  /**
   * As received over the line, so a compressed file counts with its compressed size.
   */
  kibibytes: number;
}

const browser = await chromium.launch({ executablePath: findChromium() });
// As a real host would serve the files.
process.env['BROTLI_QUALITY'] = '11';
const servers = [createBackend({ app: resolve('dist'), control: true }), createBackend({ app: resolve('dist-shell') })];
/**
 * Port 0 lets the system choose a free port, so the address is known only after `listen`.
 * `Promise.all` keeps the order of `servers`: `app` is `dist`, `shell` is `dist-shell`.
 */
const [app, shell] = await Promise.all(
  servers.map(async (server) => {
    await server.listen({ port: 0, host: '127.0.0.1' });
    return `http://localhost:${(server.server.address() as AddressInfo).port}/`;
  }),
);

const results: Record<string, Start[]> = {};
const pages: Record<string, number[]> = {};
// The kinds of start take turns within a round, so a machine that slows down during the run weighs
// on all of them and not on the last one alone.
for (let round = 0; round < ROUNDS; round++) {
  await cold('empty shell, cold', shell!, '.ready', {});
  await cold('start page, cold', app!, 'page-verify-user form-field', { WelcomePage: 'true' });
  await cold('welcome, cold (first start of all)', app!, 'page-welcome h1', {});
  await signedIn('home, signed in, warm cache');
  for (const [name, road] of Object.entries(ROADS)) {
    (pages[`${name}, first opening`] ??= []).push(await firstOpening(browser, app!, road));
  }
}
console.log(`\nMedians of ${ROUNDS} rounds, processor ÷ ${SLOWER}, 1.6 Mbit/s, 150 ms\n`);
/**
 * With a median of 2 s for the shell, a start of 5 s prints as 2.50 × shell, and the shell's own
 * row as 1.00.
 */
const base = median(results['empty shell, cold']!.map(({ seconds }) => seconds));
for (const [name, starts] of Object.entries(results)) {
  const seconds = median(starts.map((start) => start.seconds));
  const size = median(starts.map((start) => start.kibibytes));
  console.log(
    `${name.padEnd(36)} ${seconds.toFixed(2)} s  ${(seconds / base).toFixed(2)} × shell  ${size.toFixed(0).padStart(4)} KiB`,
  );
}
for (const [name, times] of Object.entries(pages)) console.log(`${name.padEnd(36)} ${median(times).toFixed(0)} ms`);
for (const line of await memoryAfter(browser, app!, [5, 50])) console.log(`into a purchase and back, ${line}`);
await browser.close();
await Promise.all(servers.map((server) => server.close()));

async function cold(name: string, url: string, selector: string, stored: Record<string, string>): Promise<void> {
  // A new context has an empty cache, which makes the start cold. `stored` goes under the app's
  // origin even when `url` is the shell's, whose call stores nothing.
  const context = await phone(browser, app!, stored);
  record(name, await start(await context.newPage(), url, selector));
  await context.close();
}

/** Opens the home once to fill the cache, then measures; goes on to a further page twice, to leave its loading out. */
async function signedIn(name: string): Promise<void> {
  const context = await signedInPhone(browser, app!, accounts.step3.celular);
  const home = 'page-new-menu .entry:not(.skeleton)';
  const first = await context.newPage();
  await start(first, app!, home);
  await first.close();
  const page = await context.newPage();
  record(name, await start(page, app!, home));
  const more = page.getByRole('button', { name: 'Mais opções' });
  await more.click();
  await page.getByRole('button', { name: 'Permissões' }).waitFor();
  // Round 0 brings in the page's files and is not kept; round 1 is. The page is still slowed down
  // from `start`.
  for (const round of [0, 1]) {
    const opened = await page.evaluate<number>(OPEN_PERMISSIONS);
    if (round) (pages['a further page, once loaded'] ??= []).push(opened);
    await page.locator('page-permission').getByRole('button', { name: 'Voltar' }).first().click();
    // A page left in the document would end the next wait in `OPEN_PERMISSIONS` at once.
    await page.locator('page-permission').waitFor({ state: 'detached' });
  }
  await context.close();
}

async function start(page: Page, url: string, selector: string): Promise<Start> {
  const session = await slowDown(page);
  let bytes = 0;
  session.on('Network.dataReceived', ({ encodedDataLength }) => (bytes += encodedDataLength));
  await page.addInitScript(watchFor(selector));
  await page.goto(url, { waitUntil: 'commit' });
  const handle = await page.waitForFunction(() => (window as { usableAfter?: number }).usableAfter, undefined, {
    timeout: 60_000,
  });
  // Read before the next round trip to the page, during which more bytes may come in.
  const before = bytes;
  return { seconds: Number(await handle.jsonValue()) / 1000, kibibytes: before / 1024 };
}

/** As text: the runner's compiler puts helpers into functions that the page does not know. */
function watchFor(selector: string): string {
  return `(function look() {
    const element = document.querySelector(${JSON.stringify(selector)});
    // Usable: painted, and not under the overlay that takes the taps.
    if (element?.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert]')) {
      requestAnimationFrame(() => (window.usableAfter = performance.now()));
    } else requestAnimationFrame(look);
  })()`;
}

function record(name: string, result: Start): void {
  (results[name] ??= []).push(result);
}

/**
 * Sorts a copy, since the list is the caller's. Seven values give index 3, the middle one; four
 * give index 2, the upper of the middle two.
 */
function median(values: readonly number[]): number {
  return [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!;
}
