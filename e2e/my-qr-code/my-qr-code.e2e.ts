/*
 * Shows that a person's QR code can be drawn without help from the backend or a late download.
 * Each test compares what scan reads from the screen with codeOf for the same account. The home
 * has to be opened while everything still works, since it brings along what the code page needs
 * later.
 */
import { codeOf, scan } from '../qr-codes.ts';
import { accounts, expect, openPage, openSignedIn, test } from '../support.ts';

test('the person’s own code, with a network and without', async ({ page, world }) => {
  await openSignedIn(page, accounts.step5);
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await expect(page.getByRole('button', { name: 'Sair' })).toBeVisible();
  await openPage(page, 'MyQrCodePage');
  await expect(page.getByRole('heading', { name: 'Meu QR Code' })).toBeVisible();
  expect(await scan(page)).toBe(codeOf(accounts.step5));

  await page.getByRole('button', { name: 'Voltar para a Home' }).click();
  await expect(page.getByRole('button', { name: 'Início' })).toHaveAttribute('aria-current', 'page');
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await expect(page.getByRole('button', { name: 'Sair' })).toBeVisible();

  // From here on backend requests are dropped. The reload also clears the app's memory, so the
  // code must come from what the device kept.
  await world.script({ path: '*', drop: true, times: 0 });
  await page.reload();
  await expect(page.locator('page-new-menu')).toContainText('Tentar novamente');
  await openPage(page, 'MyQrCodePage');
  expect(await scan(page)).toBe(codeOf(accounts.step5));
});

test('the files of the code come with the home, before the network can go', async ({ page }) => {
  // Words by which the files of the page and of the drawing are known.
  const fetched = ['page-my-qr-code', 'No input text'].map((words) =>
    page.waitForResponse(async (file) => file.url().endsWith('.js') && (await file.text()).includes(words)),
  );
  // Signing in starts the downloads, so the waits above have to be set up before it.
  await openSignedIn(page, accounts.step5);
  // Once both files have arrived, a further request for either is aborted. Opening the page then
  // works only with what was already loaded.
  for (const file of await Promise.all(fetched)) await page.route(file.url(), (route) => route.abort());
  await openPage(page, 'MyQrCodePage');
  expect(await scan(page)).toBe(codeOf(accounts.step5));
});
