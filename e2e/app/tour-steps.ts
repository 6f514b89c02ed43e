/*
 * Taps the stops of a tour, tells what each tap led to and finds the way back. `beginTour` comes
 * first, as it puts a list in place of `window.open`, where `tapStop` later looks for addresses
 * that left the app. What `tapStop` gives can be handed to `expectContent` if it is a screen.
 * `goBackHome` then has to clear the stack, because the next tap is judged by the number of pages
 * on it.
 */
import type { Locator, Page } from '@playwright/test';
import { rawTexts } from '../screen-faults.ts';
import { expect, frontModal, frontPage, homeOf, openAsResponsible, openHome, settled } from '../support.ts';
import { stackNames, tapSubEntry } from '../support.ts';
import type { Stop, Tour } from './tour-plan.ts';

const TABS = { home: 'Início', more: 'Mais opções', messages: 'Notificações' };
const ABOVE_THE_TABS = 'ion-modal, ion-alert, ion-action-sheet';

/** Signs in. Addresses that the app hands to the system are kept instead of opened. */
export async function beginTour(page: Page, { account, child }: Tour): Promise<void> {
  await page.addInitScript('window.opened = []; window.open = (address) => opened.push(address)');
  await (child ? openAsResponsible(page, account, child) : openHome(page, account));
}

export async function openTab(page: Page, which: Stop['on']): Promise<void> {
  const tab = page.getByRole('navigation', { name: 'Principal' }).getByRole('button', { name: TABS[which] });
  // The tab in front carries this attribute and needs no tap.
  if (await tab.getAttribute('aria-current')) return;
  await tab.click();
  await settled(page);
}

/** Taps it and gives what came of that: a modal or a page, an address outside the app, or nothing. */
export async function tapStop(page: Page, stop: Stop): Promise<Locator | string | undefined> {
  await openTab(page, stop.on);
  if (stop.on === 'home' && stop.inList) {
    await homeOf(page).locator('.entry').nth(stop.index).click();
    await tapSubEntry(page, stop.inList);
  } else if (stop.on === 'home') await homeOf(page).locator('.entry').nth(stop.index).click();
  else await frontPage(page).getByRole('button', { name: stop.name }).click();
  await settled(page);

  if (await frontModal(page).count()) return frontModal(page);
  // An open list is a page of its own: home and list make 2, so only a third page is a result.
  // Without a list, the second one is.
  const tappedOn = stop.on === 'home' && stop.inList ? 2 : 1;
  return (await stackNames(page)).length > tappedOn ? frontPage(page) : page.evaluate<string>('opened.pop()');
}

/** Something to read or to look at, and no word of a failure. */
export async function expectContent(screen: Locator): Promise<void> {
  await expect(screen.page().locator('page-request-erro')).toHaveCount(0);
  await expect(screen.locator('.skeleton')).toHaveCount(0);
  const text = await screen.innerText();
  expect(text).not.toMatch(/algo deu errado|houve um erro|não foi possível carregar|tentar novamente/i);
  // Three words are not enough, four are. With fewer, a picture has to make up for it, and it is
  // polled for because it may still be loading.
  const hasWords = text.trim().split(/\s+/).length > 3;
  if (!hasWords) await expect.poll(() => screen.evaluate(showsPicture), `Only "${text}" is shown`).toBe(true);
  expect(await rawTexts(screen)).toEqual([]);
}

/** Runs in the browser. */
function showsPicture(screen: Element): boolean {
  // The natural width stays 0 until a picture has loaded, and the height rules out mere icons.
  return [...screen.querySelectorAll('img')].some((img) => img.naturalWidth > 0 && img.clientHeight > 100);
}

/** By the back key alone. */
export async function goBackHome(page: Page): Promise<void> {
  const depth = async (): Promise<number> =>
    (await stackNames(page)).length + (await page.locator(ABOVE_THE_TABS).count());
  // A modal counts as a step like a page: home, page and modal make 3, so two steps back are
  // needed.
  for (let left = await depth(); left > 1; left = await depth()) {
    await page.evaluate(() => history.back());
    await expect.poll(depth, { message: 'The back key leads one step back', intervals: [10] }).toBeLessThan(left);
    await settled(page);
  }
  // Exactly one page may be left, and it must be one of the three tabs.
  expect(await stackNames(page)).toEqual([expect.stringMatching(/^(NewMenu|Functionalities|Notification)Page$/)]);
}
