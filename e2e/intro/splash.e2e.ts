/*
 * Starts the app signed in, once per motion preference, and checks that the home is reached and
 * whether the logo was animated on the way. A wrapper around `Element.prototype.animate` notices
 * the animation, so it has to be in place before the page loads.
 */
import { accounts, expect, homeOf, openSignedIn, test } from '../support.ts';

// All other tests ask for reduced motion, and so never wait for the logo.
for (const [reducedMotion, moves] of [
  ['no-preference', true],
  ['reduce', false],
] as const) {
  test(`the splash leads to the home, and its logo ${moves ? 'turns first' : 'keeps still'}`, async ({ page }) => {
    await page.emulateMedia({ reducedMotion });
    await page.addInitScript(() => {
      const { animate } = Element.prototype;
      Element.prototype.animate = function (...values) {
        if (this.matches('page-intro img')) document.documentElement.dataset['logoMoved'] = 'true';
        return animate.apply(this, values);
      };
    });
    await openSignedIn(page, accounts.step4);
    await expect(homeOf(page)).toContainText('Camila', { timeout: 30_000 });
    expect(await page.evaluate(() => 'logoMoved' in document.documentElement.dataset)).toBe(moves);
  });
}
