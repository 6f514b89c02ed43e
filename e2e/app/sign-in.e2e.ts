/*
 * Takes one account from the first visit to the home and out again, by the screens alone. The
 * requests that arrived show what the app told the server on the way. A reload after each half
 * shows that the session is kept, and that it stays gone once ended.
 */
import { doubleTap, VERSION, PASSWORD, expect, test } from '../support.ts';

test('from a fresh browser to the home, and out again', async ({ page, world }) => {
  await page.goto('/');

  const welcome = page.locator('ion-modal');
  await expect(welcome).toContainText('sua operadora de viagens estudantis');
  await welcome.getByRole('button', { name: 'Fechar' }).first().click();
  await expect(welcome).toBeHidden();

  await page.getByLabel('Número de celular').fill('11900000003');
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await expect(page.getByRole('heading', { name: 'Passageiro' })).toBeVisible();
  await expect(page.getByLabel('Número de celular').last()).toHaveValue('(11) 9 0000-0003');
  await page.getByLabel('Senha').fill(PASSWORD);
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();

  const home = page.locator('page-new-menu');
  await expect(home).toContainText('Minhas informações');
  const [login] = await world.requests('/usuarios/login');
  // The number goes out as bare digits, though the field above shows it with its mask.
  expect(login).toMatchObject({
    auth: 'none',
    body: {
      celular: '11900000003',
      deviceId: '000',
      fcmToken: 'Browser',
      modelo: 'Browser',
      os: 'Browser',
      ip: '000.000.0.0',
      versao: VERSION,
    },
  });

  await page.reload();
  await expect(home).toContainText('Minhas informações');

  await page.getByRole('button', { name: 'Mais opções' }).click();
  await doubleTap(page.getByRole('button', { name: 'Sair' }));
  await page.getByRole('button', { name: 'Sim, certeza' }).click();
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  // A list matches only with the same length, so the double tap on `Sair` must have led to a
  // single sign-out.
  expect(await world.requests('/usuarios/logout')).toMatchObject([{ auth: 'user' }]);

  await page.reload();
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  await expect(welcome).toBeHidden();
});
