/*
 * Opens every page of the app's table with its sample and looks for faults on the screen: first
 * with a working server, then with each broken answer, and last with scripts planted in the texts.
 * `open` brings the app to the page and counts the calls it makes, `check` and its companions
 * inspect what shows, and `startAfresh` parts the rounds. The checks hand on the size of the
 * screen and of the type, so their order matters. Further tests turn the checks and the planted
 * scripts on deliberate faults, to show that they are noticed.
 */
import { existsSync, readdirSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { PageName } from '../src/app/core/navigation/page-names.ts';
import { PAGES } from '../src/app/pages.ts';
import { poison, traceAnswers, whatRan } from './hostile.ts';
import type { Sample, Samples, Stage } from './sample.ts';
import {
  accessibilityFaults,
  brokenAmounts,
  cutOff,
  doubleText,
  emptyLists,
  enlargeType,
  rawTexts,
  tooWide,
} from './screen-faults.ts';
import { Script, accounts, choosePassenger, expect, frontModal, frontPage, settled, test } from './support.ts';
import { openApp, openPage, openSignedIn, openSpecimens } from './support.ts';

type Answer = Omit<Script, 'path'>;

/** Each is the answer to every call, for one opening of the page. */
const BROKEN: Record<string, Answer> = {
  'a server error': { status: 500, body: null },
  null: { body: null },
  'an empty record': { body: {} },
  'a refusal': { body: { error: { message: 'Não foi possível atender o pedido.' } } },
};
const USUAL = { width: 390, height: 844 };
const NARROW = { width: 320, height: 640 };
/** The folder that gets a picture of each page. */
const SHOTS = process.env['SHOTS'];

const SAMPLES: { family: string; name: PageName; sample: Sample }[] = [];
// Runs while the file loads, since the tests below are declared from the finished list. Entries
// beside this file that have no `samples.ts`, plain files among them, are skipped.
for (const family of readdirSync(import.meta.dirname)) {
  const file = new URL(`${family}/samples.ts`, import.meta.url);
  if (!existsSync(file)) continue;
  const { samples } = (await import(file.href)) as { samples: Samples };
  for (const [name, sample] of Object.entries(samples)) SAMPLES.push({ family, name: name as PageName, sample });
}

test('every page of the table has one sample', () => {
  // Comparing sorted names catches a page without a sample, a sample without a page, and a page
  // that two folders both describe.
  expect(SAMPLES.map(({ name }) => name).sort()).toEqual(Object.keys(PAGES).sort());
});

for (const { family, name, sample } of SAMPLES) {
  test(`${family}: ${name} stands, whatever the server answers`, async ({ page, world }) => {
    test.slow();
    const stage = { page, world };
    // The default stands in only for a missing `as`; an explicit `null` stays, and opens the app
    // without signing in.
    const { as = accounts.step4 } = sample;
    await sample.prepare?.(stage);
    await (as ? openSignedIn(page, as) : openApp(page));
    const calls = await open(stage, name, sample);
    if (PAGES[name]?.modal) await expect(frontModal(page)).toBeVisible();
    await settled(page);
    if (SHOTS) await page.screenshot({ path: `${SHOTS}/${name}.png` });
    await check(page, 'with a working server', { axe: true });
    // Otherwise the sample lacks something, and all that was looked at is the error.
    if (name !== 'RequestErroPage') expect(await page.locator('page-request-erro').allInnerTexts()).toEqual([]);
    // Measures on the narrow screen that `check` leaves behind. It puts the type back afterwards,
    // while `checkLargeText` leaves it doubled until the next start, so that one comes last.
    await checkLargerType(page);
    await checkLargeText(page);

    // A page that asks nothing as it opens would only show the same again.
    for (const [round, answer] of calls ? Object.entries(BROKEN) : []) {
      await test.step(`answering ${round}`, async () => {
        await startAfresh(stage);
        await open(stage, name, sample, answer);
        // What a page shows in place of its content is the same for all failures, and the error modal has its own test.
        await check(page, `answering ${round}`, { axe: answer.status === 500 && !(await frontModal(page).count()) });
        // A record without its list may mean that there is nothing in it.
        const told = round === 'an empty record';
        if (!told) expect.soft(await emptyLists(frontPage(page)), `called empty, answering ${round}`).toEqual([]);
        if (answer.status === 500) await checkSecondTry(stage);
      });
    }

    await test.step('with a script in every text', async () => {
      // Set up before the restart, so that answers the app gets while starting are covered as well
      // as the page's own.
      await traceAnswers(page);
      await startAfresh(stage);
      await open(stage, name, sample, 'hostile');
      expect(await whatRan(page)).toEqual([]);
    });
  });
}

test('the shared pieces stand side by side', async ({ page }) => {
  const specimens = await openSpecimens(page);
  await expect(specimens).toContainText('R$ 1.234.567,89');
  await settled(page);
  await check(page, 'the specimens', { axe: true });

  await specimens.getByRole('button', { name: /^Escola/ }).click();
  await page.getByPlaceholder('Pesquisar').fill('sao joao 42');
  await page.getByRole('button', { name: 'Escola São João 42' }).click();
  await expect(specimens).toContainText('Escola São João 42');
  await expect(specimens.getByRole('button', { name: /^Escola/ })).toBeFocused();
});

test('the checks see what is wrong, and let be what is meant', async ({ page }) => {
  await page.setViewportSize(NARROW);
  await page.setContent(`
    <meta name="viewport" content="width=device-width, minimum-scale=1">
    <style>.side { overflow-x: auto } .down { overflow-y: auto } .trim { overflow: hidden } hr { width: 400px }</style>
    <main>
      <div class="side"><hr id="meant"></div>
      <div class="trim"><hr id="trimmed"></div>
      <div class="down"><hr id="wide"></div>
      <p class="trim">${'W'.repeat(40)}</p>
      <p class="trim" style="text-overflow: ellipsis">${'M'.repeat(40)}</p>
      <p>Olá undefined, TEXT.menu.title</p>
      <p class="trim" style="height: 24px">Cabe</p>
      <p style="font: 16px monospace; width: 180px; overflow-wrap: anywhere">R$&nbsp;1.234,56 ou R$ 2.345,67</p>
      <p class="trim" style="width: 120px; text-overflow: ellipsis">R$&nbsp;3.456,78</p>
      <button></button>
    </main>`);
  const screen = page.locator('main');
  // All three rules are 400 px wide on a screen of 320. Only the one in `.down` counts, as the
  // others can be scrolled sideways or are trimmed on purpose. Text that is trimmed without an
  // ellipsis counts too.
  expect(await tooWide(screen)).toEqual(['<hr id="wide">', 'W'.repeat(40)]);
  expect(await rawTexts(screen)).toEqual(['undefined', 'TEXT.menu.title']);
  expect(await accessibilityFaults(screen)).toContain('button-name: <button></button>');
  expect(await cutOff(screen)).toEqual(['W'.repeat(40)]);
  expect(await brokenAmounts(screen)).toEqual([]);
  // At 32 px a monospace character takes about 19 px, so 180 px hold nine. "R$ 1.234,56" has
  // eleven and no place to break, so the amount is split; the second amount can move to a new line
  // after its plain space and fits with eight. "Cabe" outgrows its 24 px of height.
  await doubleText(screen);
  expect(await cutOff(screen)).toContain('Cabe');
  expect(await brokenAmounts(screen)).toEqual(['1.234,56', '3.456,78']);
});

test('the round of scripts catches a page that trusts an answer or a parameter', async ({ page }) => {
  await openApp(page);
  await page.route('**/services/news', (route) => route.fulfill({ json: { news: [{ text: 'Olá' }] } }));
  await settled(page);
  const params = await poison(page, { video: 'https://video.example' });
  await page.evaluate(async (params) => {
    const { news } = await (await fetch('/services/news')).json();
    const careless = document.body.appendChild(document.createElement('div'));
    // Scripts in a fragment made this way run once it is inserted, which they would not with
    // `innerHTML`.
    careless.append(document.createRange().createContextualFragment(`${news[0].text}<button>Ver</button>`));
    careless.querySelector('button')!.onclick = () => window.open((params as { video: string }).video);
    // The image fails some time after it is inserted; without this wait `whatRan` could be asked
    // before `onerror` had its turn.
    await new Promise((failed) => careless.querySelector('img')!.addEventListener('error', failed));
  }, params);
  expect(await whatRan(page)).toEqual([
    'address',
    ...['a', 'iframe', 'img', 'script'].map((element) => `armed ${element}`),
    'onerror',
    expect.stringMatching(/^opened javascript:/),
    'script',
  ]);
});

test('the round of scripts reaches what a service has kept from before the opening', async ({ page, world }) => {
  const { name, sample } = SAMPLES.find(({ name }) => name === 'PlanosPagamentoPage')!;
  await traceAnswers(page);
  await openSignedIn(page, sample.as!);
  // Zero calls mean that the page lives on what was loaded before it opened, so the poison must
  // have reached that data for "link" to show up.
  expect(await open({ page, world }, name, sample, 'hostile'), 'Calls of its own').toBe(0);
  await expect(frontPage(page).getByRole('radiogroup')).toContainText('link');
});

/** From the app's start to the page. Gives the number of calls that the page made as it opened. */
async function open(stage: Stage, name: string, sample: Sample, answer?: Answer | 'hostile'): Promise<number> {
  const { page, world } = stage;
  if (sample.child) await choosePassenger(page, sample.child);
  await page
    .locator(sample.as === null ? 'page-verify-user' : 'tab-stack .ion-page')
    .first()
    .waitFor({ state: 'attached' });
  await settled(page);
  if (sample.before) await sample.before(stage).then(() => settled(page));
  let params = typeof sample.params === 'function' ? await sample.params(stage) : sample.params;

  // Comes after the sign-in, the child and `before`, which need proper answers. From here on the
  // broken ones apply, until `startAfresh` or `checkSecondTry` lifts them.
  if (answer === 'hostile') params = await poison(page, params);
  else if (answer) await world.script({ path: '*', times: 0, ...answer });
  // Taken once everything earlier has settled, so the difference at the end is the page's own
  // calls. A page with none skips the rounds of broken answers.
  const asked = await world.asked();
  expect(await openPage(page, name, params), `${name} opens`).toBe(true);
  await settled(page);
  return (await world.asked()) - asked;
}

/** Nothing of the round before stays: no modal, no page, nothing that a service or the device remembers. */
async function startAfresh({ page, world }: Stage): Promise<void> {
  // The script goes first, or the new start would get broken answers too. The storage is cleared
  // before the page loads again, as the app could otherwise pick up what it had kept.
  await world.unscript();
  await page.evaluate(() => localStorage.clear());
  await page.goto('/');
}

/** No page is left empty, and what did not load comes at a tap, once the server works again. */
async function checkSecondTry({ page, world }: Stage): Promise<void> {
  await expect.soft(frontPage(page).locator('ion-content').first(), 'left empty').toHaveText(/\S/);
  // In the page, or in a modal over it.
  const missing = page.locator('not-loaded:visible').last();
  // A page that offers no second try, such as one that shows its error in another way, is done
  // here.
  if (!(await missing.getByRole('button').count())) return;
  await world.unscript();
  // The error may still lie above it.
  await missing.getByRole('button', { name: 'Tentar novamente' }).dispatchEvent('click');
  await settled(page);
  await expect.soft(missing.getByRole('button'), 'did not load at the second try either').toHaveCount(0);
}

/** At the size that many people choose, on the narrowest phone. */
async function checkLargerType(page: Page): Promise<void> {
  const screen = (await frontModal(page).count()) ? frontModal(page) : frontPage(page);
  expect.soft(await enlargeType(screen, 1.3), 'texts of fixed size').toEqual([]);
  await settled(page);
  const faults = [...(await tooWide(screen)), ...(await cutOff(screen)), ...(await brokenAmounts(screen))];
  expect.soft(faults, 'with the type at 130 %').toEqual([]);
  // Takes back the 130 %, so that the next check starts from the usual type.
  await page.evaluate(() => document.documentElement.style.removeProperty('font-size'));
}

/** Leaves the text large. */
async function checkLargeText(page: Page): Promise<void> {
  const screen = (await frontModal(page).count()) ? frontModal(page) : frontPage(page);
  // Doubled text is judged at 390 px of width, not at the 320 px of the check before.
  await page.setViewportSize(USUAL).then(() => settled(page));
  await doubleText(screen);
  expect.soft([...(await tooWide(screen)), ...(await cutOff(screen))], 'cut off with the text at 200 %').toEqual([]);
  expect.soft(await brokenAmounts(screen), 'amounts broken with the text at 200 %').toEqual([]);
}

/** Leaves the screen narrow. */
async function check(page: Page, round: string, { axe }: { axe: boolean }): Promise<void> {
  const covered = (await frontModal(page).count()) > 0;
  const screens = covered ? [frontPage(page), frontModal(page)] : [frontPage(page)];
  expect.soft(await rawTexts(page.locator('body')), `raw texts, ${round}`).toEqual([]);
  // Only the topmost screen is tested for accessibility, whereas the width below is checked for
  // the page under a modal too.
  if (axe) expect.soft(await accessibilityFaults(screens.at(-1)!), `accessibility, ${round}`).toEqual([]);
  // The size outlives a restart, so only the first check and the one after `checkLargeText` have
  // to change it.
  if (page.viewportSize()?.width !== NARROW.width) await page.setViewportSize(NARROW).then(() => settled(page));
  for (const screen of screens) expect.soft(await tooWide(screen), `wider than the screen, ${round}`).toEqual([]);
}
