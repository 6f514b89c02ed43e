import type { Page } from '@playwright/test';
import { expect, frontPage, test } from '../support.ts';
import { MORE, type Stop, allTours, shortest, titleOf } from './tour-plan.ts';
import { beginTour, expectContent, goBackHome, openTab, tapStop } from './tour-steps.ts';

// The tours are read from the stand-in, so a new entry or notification joins by itself. `TOURS=all` leaves out no
// account, and takes many times as long.
const tours = await allTours();

for (const tour of process.env['TOURS'] === 'all' ? tours : shortest(tours)) {
  const { account, child, stops } = tour;
  test(`${account.nome} (${account.celular}) finds something behind every tap${child ? ` for ${child.nome}` : ''}`, async ({
    page,
  }) => {
    test.setTimeout(60_000 + 5000 * stops.length);
    await beginTour(page, tour);
    for (const stop of stops) await test.step(titleOf(stop), () => visit(page, stop));
  });
}

test('the tours know every entry of the second tab', async ({ page }) => {
  await beginTour(page, tours[0]!);
  await openTab(page, 'more');
  await expect(frontPage(page).getByRole('listitem')).toHaveText(MORE);
});

async function visit(page: Page, stop: Stop): Promise<void> {
  if (stop.on === 'messages' && stop.opens === 'FinishedRegisterPage') return watchPassingNotice(page, stop.name);
  const outcome = await tapStop(page, stop);
  if (!outcome) expect(stop, 'Only a mere notice opens nothing').toMatchObject({ on: 'messages', opens: undefined });
  else if (typeof outcome !== 'string') await expectContent(outcome);
  else expect(await page.evaluate(async (address) => (await fetch(address)).status, outcome)).toBe(200);
  await goBackHome(page);
}

/** It closes itself, and may be gone before the app has come to rest. */
async function watchPassingNotice(page: Page, name: string): Promise<void> {
  await openTab(page, 'messages');
  await Promise.all([page.getByText('Tudo pronto!').waitFor(), frontPage(page).getByRole('button', { name }).click()]);
  await expect(page.locator('ion-modal')).toHaveCount(0);
}
