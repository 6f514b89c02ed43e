/*
 * Exercises the sign-in form with refused or malformed answers, with an unknown phone, and with
 * incomplete or doubled submits. The tests made from the table provoke one failure, check the
 * words of the modal, and then sign in properly to show that the form still works. The last two
 * tests also count the requests that reached the login path.
 */
import { Page } from '@playwright/test';
import { PASSWORD, accounts, expect, openLogin, test } from '../support.ts';

const LOGIN = '/usuarios/login';
const GENERAL = 'Desculpe, algo deu errado.';

async function logIn(page: Page, password: string): Promise<void> {
  await page.getByLabel('Senha').fill(password);
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
}

for (const { name, answer, password = PASSWORD, told } of [
  { name: 'a wrong password', password: 'errada1', told: ['Ops!', 'Celular ou senha não conferem.'] },
  {
    name: 'a refusal with its code as text',
    answer: { status: 409, body: { code: '409', name: 'Conta bloqueada', message: 'Fale com a gente.' } },
    told: ['Conta bloqueada', 'Fale com a gente.'],
  },
  { name: 'a status that nobody knows', answer: { body: { status: 3 } }, told: [GENERAL] },
  { name: 'a success without a person', answer: { body: { status: 1, token: 'x' } }, told: [GENERAL] },
  { name: 'an empty record', answer: { body: null }, told: [GENERAL] },
  { name: 'a page in place of a record', answer: { text: '<html>proxy</html>' }, told: [GENERAL] },
  { name: 'a failure with a page', answer: { status: 502, text: '<html>proxy</html>' }, told: [GENERAL] },
  { name: 'no answer at all', answer: { drop: true }, told: [GENERAL] },
]) {
  test(`${name} is told, and the next try signs in`, async ({ page, world }) => {
    await openLogin(page, accounts.step3.celular);
    // The wrong password has no scripted answer, as the server itself refuses it. A scripted one
    // serves a single request, so the second try below meets the real server.
    if (answer) await world.script({ path: LOGIN, ...answer });
    await logIn(page, password);

    const modal = page.locator('ion-modal');
    for (const text of told) await expect(modal).toContainText(text);
    // What the answer held in place of a record, such as the proxy's page, must not show through
    // in the words.
    await expect(modal).not.toContainText(/proxy|http|undefined/);
    await modal.getByRole('button', { name: 'Ok' }).click();
    await expect(modal).toBeHidden();

    await logIn(page, PASSWORD);
    await expect(page.locator('page-new-menu')).toBeVisible();
  });
}

test('an unknown phone: try again, or go back to the start', async ({ page, world }) => {
  await openLogin(page, accounts.step3.celular);
  await page.getByLabel('Número de celular').last().fill('11955554444');
  await logIn(page, PASSWORD);

  const alert = page.locator('ion-alert');
  await expect(alert).toContainText('Não encontramos este usuário.');
  await alert.getByRole('button', { name: 'Digitar a senha novamente' }).click();
  await expect(alert).toBeHidden();
  // The digits typed as 11955554444 come back formatted. Both fields outlive the alert, so the
  // same pair can be sent again.
  await expect(page.getByLabel('Número de celular').last()).toHaveValue('(11) 9 5555-4444');
  await expect(page.getByLabel('Senha')).toHaveValue(PASSWORD);

  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  await alert.getByRole('button', { name: 'Sou novo ainda não tenho cadastro' }).click();
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  await expect(page.locator('page-login')).toHaveCount(0);
  expect(await world.requests(LOGIN)).toHaveLength(2);
});

test('an incomplete form sends nothing, a hasty one sends once', async ({ page, world }) => {
  await openLogin(page, accounts.step3.celular);
  await expect(page.getByRole('alert')).toHaveCount(0);
  await page.getByLabel('Número de celular').last().fill('');
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  await expect(page.getByRole('alert')).toHaveText(['campo obrigatório', 'campo obrigatório']);

  await page.getByLabel('Número de celular').last().fill('1190000');
  await page.getByLabel('Senha').fill('12345');
  await expect(page.getByRole('alert')).toHaveText(['digite um celular válido', 'digite uma senha válida']);
  // Enter submits past the button, and must be held back by the two errors as well.
  await page.getByLabel('Senha').press('Enter');

  await page.getByLabel('Número de celular').last().fill(accounts.step3.celular);
  await page.getByLabel('Senha').fill(PASSWORD);
  // The delay keeps the first request open while the second submit comes in.
  await world.script({ path: LOGIN, delay: 300 });
  await page.locator('page-login form').evaluate((form: HTMLFormElement) => {
    form.requestSubmit();
    form.requestSubmit();
  });
  await expect(page.locator('page-new-menu')).toBeVisible();
  // Counts over the whole test: the empty form, the invalid one and the second submit add nothing.
  expect(await world.requests(LOGIN)).toHaveLength(1);
});
