/*
 * Runs the same two journeys, signing in and staying signed in, against every kind of useless
 * answer listed in BROKEN. The loop turns each entry into a script for all paths and registers two
 * tests with it. In the first the script is set, deleted and set again, so that each step of
 * signing in fails on its own; in the second it comes in through the callback of openSignedIn and
 * is never lifted.
 */
import { PASSWORD, Script, accounts, expect, openApp, openSignedIn, test } from './support.ts';

const BROKEN: Record<string, Omit<Script, 'path'>> = {
  'a server error': { status: 500, body: { error: 'ER_CON_COUNT_ERROR' } },
  'an empty record': { body: null },
  'a page of markup': { text: '<html><body>Bad gateway</body></html>' },
  'no answer': { drop: true },
};

for (const [name, answer] of Object.entries(BROKEN)) {
  const all = { ...answer, path: '*', times: 0 };

  test(`${name}: signing in says so and can be tried again`, async ({ page, world }) => {
    await world.script(all);
    await openApp(page);
    const error = page.locator('ion-modal');

    await page.getByLabel('Número de celular').fill('11900000003');
    await page.getByRole('button', { name: 'Buscar usuário' }).click();
    await expect(error).toContainText('Desculpe, algo deu errado.');
    // None of the raw answer may reach the user: not the error code, the markup, or the undefined
    // that reading a null body could give.
    await expect(error).not.toContainText(/ER_CON|html|undefined|TEXT\./);
    await page.keyboard.press('Escape');
    await expect(error).toBeHidden();

    // The script covers every path, so it must go before the number can be found and the password
    // field appears.
    await page.request.delete('/backend/script');
    await page.getByRole('button', { name: 'Buscar usuário' }).click();
    await page.getByLabel('Senha').fill(PASSWORD);
    await world.script(all);
    await page.getByRole('button', { name: 'Entrar', exact: true }).click();
    await expect(error).toContainText('Desculpe, algo deu errado.');
    await error.getByRole('button', { name: 'Ok' }).click();
    await expect(error).toBeHidden();
    await expect(page.getByLabel('Senha')).toHaveValue(PASSWORD);
  });

  test(`${name}: whoever is signed in keeps the QR code, and can leave`, async ({ page, world }) => {
    await openSignedIn(page, accounts.step3, () => world.script(all));
    await expect(page.locator('page-new-menu')).toContainText('Minhas informações');

    // After a reload the app has to get by with what it kept itself, as the server still gives
    // nothing useful.
    await page.reload();
    await expect(page.locator('page-new-menu')).toContainText('Minhas informações');

    await page.getByRole('button', { name: 'Mais opções' }).click();
    await page.getByRole('button', { name: 'Sair' }).click();
    await page.getByRole('button', { name: 'Sim, certeza' }).click();
    await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  });
}
