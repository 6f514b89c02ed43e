/*
 * Checks the app's start and login: a version that is blocked, what the login leaves behind in the
 * browser, and what the back key does. The worlds are patched and the listeners set before the app
 * opens, since they must be in place when it starts.
 */
import { PASSWORD, accounts, expect, openApp, openSignedIn, test } from './support.ts';

test('a blocked version has no way past it', async ({ page, world }) => {
  await world.patch({ version: { bloqueio: true, atualizacao: true, mensagem: 'Atualize o app para continuar.' } });
  await openSignedIn(page, accounts.step3);

  const block = page.locator('page-init-app');
  await expect(block).toContainText('Atualize o app para continuar.');
  await expect(block.getByRole('button', { name: 'Atualizar' })).toBeVisible();
  await page.keyboard.press('Escape');
  // Neither Escape nor the back key may take the block away or put a second one above it.
  await page.goBack();
  await expect(block).toHaveCount(1);
  await expect(block).toBeVisible();
});

test('nothing that opens the account lies open in the browser', async ({ page, world }) => {
  const lines: string[] = [];
  page.on('console', (message) => lines.push(message.text()));
  await openApp(page);
  await page.getByLabel('Número de celular').fill('11900000003');
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await page.getByLabel('Senha').fill(PASSWORD);
  // Waiting begins before the tap, so the answer cannot slip by.
  const answer = page.waitForResponse('**/usuarios/login');
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  const { token } = (await (await answer).json()) as { token: string };
  await expect(page.locator('page-new-menu')).toBeVisible();

  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  // Proves that a session was stored at all; without it, the absences checked below would say
  // nothing.
  expect(stored).toContain('signedIn');
  for (const secret of [PASSWORD, token, 'passphrase']) {
    expect(stored).not.toContain(secret);
    expect(lines.join('\n')).not.toContain(secret);
  }
  expect(await world.requests('/usuarios/login')).toHaveLength(1);
});

test('the back key closes what is in front and never leaves the app', async ({ page, world }) => {
  await openApp(page);
  await page.getByLabel('Número de celular').fill('11900000003');
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await page.locator('page-login').getByRole('button', { name: 'Ajuda' }).click();
  await expect(page.locator('ion-modal')).toContainText('Área de login do passageiro');

  // One step at a time: the first press closes only the help, the second goes from the password
  // back to the number, with no login sent.
  await page.goBack();
  await expect(page.locator('ion-modal')).toBeHidden();
  await expect(page.getByLabel('Senha')).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('Senha')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  expect(await world.requests('/usuarios/login')).toHaveLength(0);
});
