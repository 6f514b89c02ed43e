/*
 * Puts each entry of `DECISIONS` through the same trial: an impatient person meets a refusal, then
 * a dropped line, then a success. `holdLine` keeps the requests waiting, so that `decide` can tap,
 * press Enter and go back before it ends the attempt with the answer of its choice. `standing` is
 * taken before the first attempt and compared after each failure, which is why every attempt can
 * start from the same screen.
 */
import type { Locator, Page, Route } from '@playwright/test';
import { Decision, buttonOf } from '../decision.ts';
import { doubleTap, expect, frontModal, settled, stackNames, test } from '../support.ts';
import { DECISIONS } from './decisions.ts';

type Ending = (route: Route) => Promise<void>;

/**
 * The refusal comes with status 200 and its error in the body, so a look at the status alone would
 * take it for a success.
 */
const FAILURES: Record<string, Ending> = {
  'a refusal': (route) => route.fulfill({ json: { error: { message: 'Não foi possível atender o pedido.' } } }),
  'a dropped line': (route) => route.abort(),
};
const CLOSE = /^(ok|fechar|tentar novamente)/i;
/**
 * A closed overlay can stay in the document with the class `overlay-hidden`, and must not be
 * counted.
 */
const OPEN = ':is(ion-modal, ion-alert):not(.overlay-hidden)';

for (const [name, decision] of Object.entries<Decision>(DECISIONS)) {
  test(`${name} goes once, succeeds only with a success, and loses nothing`, async ({ page, world }) => {
    test.slow();
    const { parts = 1, success, plainYes, untold, goesOn, endsWith } = decision;
    const button = await buttonOf({ page, world }, decision);
    // Set up once the button is reached, so that requests on the way there are neither held nor
    // counted.
    const line = await holdLine(page, decision);
    const before = await standing(page);

    /** An impatient person: two taps, then Enter and back while the answer is on its way. Gives what was sent. */
    const decide = async (ending: Ending): Promise<number> => {
      // Comes before the first tap, as a request needs an attempt to be counted in and an ending
      // to wait for.
      const attempt = line.next();
      await button.focus();
      await doubleTap(button);
      if (decision.confirm) await doubleTap(await decision.confirm(page));
      await expect.poll(() => attempt.sent, { message: 'The request is on its way' }).toBeGreaterThan(0);
      await pressEnter(button);
      if (endsWith !== 'back') await pressBack(page);
      await expect(page.locator(success), 'No success before the answer').toBeHidden();
      attempt.end(ending);
      await settled(page);
      return attempt.sent;
    };

    for (const [failure, ending] of Object.entries(FAILURES)) {
      if (failure === endsWith) continue;
      await test.step(failure, async () => {
        // A failure may stop the decision before its later requests. With `parts` at 2, one or two
        // are right here, while the success below takes exactly two.
        expect(await decide(ending), 'Requests of one decision').toBeLessThanOrEqual(parts);
        // Counted on top of what was open: a decision made inside a modal starts with 1 and must
        // show 2.
        await expect(page.locator(OPEN), 'The failure is told, once').toHaveCount(untold ? 0 : before.modals + 1);
        // Some decisions show their success even after a failure. Going back from it must then
        // lead to the old state like any other failure.
        if (goesOn)
          await expect(page.locator(success))
            .toBeVisible()
            .then(() => pressBack(page));
        await expect(page.locator(success), 'No success after a failure').toBeHidden();
        if (!untold) await frontModal(page).getByRole('button', { name: CLOSE }).first().click();
        await expect.poll(() => standing(page), { message: 'All is as it was' }).toEqual(before);
        await settled(page);
      });
    }

    // With `plainYes` the answer is a bare `true` made up here; otherwise the request goes on to
    // the backend.
    const taken: Ending = (route) => (plainYes ? route.fulfill({ json: true }) : route.continue());
    expect(await decide(taken), 'Requests of one decision').toBe(parts);
    await expect(page.locator(success)).toBeVisible();
  });
}

interface Attempt {
  sent: number;
  end(ending: Ending): void;
}

/** Keeps the decision's requests waiting, and counts them, until the attempt that they belong to is ended. */
async function holdLine(page: Page, { request: [method, path] }: Decision): Promise<{ next(): Attempt }> {
  let attempt: Attempt;
  let ended: Promise<Ending>;
  await page.route(
    ({ pathname }) => path.test(pathname),
    async (route) => {
      // `method` is one name or a list of them; `flat` makes a list of both. Other methods on the
      // same path pass at once.
      if (![method].flat().includes(route.request().method())) return route.continue();
      // Counted before the wait, so that `decide` sees the request while it is still held. One
      // that comes after the attempt has ended is counted too, and gets the same ending without
      // delay.
      attempt.sent++;
      await (
        await ended
      )(route);
    },
  );
  return {
    next() {
      // The promise runs its function at once, so `attempt` is set before it is returned. Its
      // `end` is the promise's own resolve, which lets go of all requests held by this attempt.
      ended = new Promise((end) => (attempt = { sent: 0, end }));
      return attempt;
    },
  };
}

/** Where the person is, and all that was typed, ticked, drawn or photographed there. */
async function standing(page: Page): Promise<{ stack: string[]; modals: number; entered: unknown[] }> {
  const ENTERED = 'input, textarea, [aria-checked], img[src^="data:"], img[src^="blob:"]';
  return {
    stack: await stackNames(page),
    modals: await page.locator(OPEN).count(),
    entered: await page
      .locator(`:is(${ENTERED}):visible`)
      .evaluateAll((all: HTMLInputElement[]) =>
        all.map(({ value, checked, ariaChecked, src }) => [value, checked, ariaChecked, src?.slice(-40)]),
      ),
  };
}

/** With the keyboard on the button, if it still takes the keyboard. */
async function pressEnter(button: Locator): Promise<void> {
  // Focus is taken away first: a disabled button does not take it back, and Enter then misses it.
  // `evaluateAll` does not wait and accepts an empty list, so a button that is gone does no harm.
  await button.page().evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
  await button.evaluateAll((found: HTMLElement[]) => found[0]?.focus());
  await button.page().keyboard.press('Enter');
}

/** Ends when the app has heard the key. */
function pressBack(page: Page): Promise<unknown> {
  // `history.back()` returns before `popstate` is fired, so listening after the call is early
  // enough. One more frame lets the app begin to react.
  return page.evaluate(() => {
    history.back();
    return new Promise((heard) => addEventListener('popstate', () => requestAnimationFrame(heard), { once: true }));
  });
}
