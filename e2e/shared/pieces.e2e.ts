/*
 * Tries single building blocks of the app on specimen pages: a form with its fields, markup from
 * the server, dialogs, action sheets and a message page. Before each test the app is opened and
 * waits at the user search, and then the specimens are opened over it. The tests work them as a
 * person would and read the outcome from an `output` element or from where the focus is.
 */
import { expect, openApp, openPage, test } from '../support.ts';

test.beforeEach(async ({ page }) => {
  await openApp(page);
  await expect(page.locator('page-verify-user')).toBeVisible();
  // Given as text, because the function exists only in the browser and is unknown to the types
  // here.
  await page.evaluate('openSpecimens()');
});

test('a form leads from field to field, and to what is wrong', async ({ page }) => {
  await page.getByRole('button', { name: 'Abrir formulário' }).click();
  const form = page.locator('form-specimens');
  const pay = form.getByRole('button', { name: 'Pagar' });
  // With a ratio of 1 the whole button has to be in view, not just its edge.
  await expect(pay).toBeInViewport({ ratio: 1 });
  // Nothing is filled in yet, so the focus goes to the first field that is wrong.
  await pay.click();
  await expect(form.getByLabel('RG')).toBeFocused();

  // No field is looked up here: each text lands where the Enter before it has led. The raw digits
  // are put into form by the fields, so '0531' ends up as '05 / 31' and '01310100' as '01310-100'.
  for (const text of ['12.345.678-X', '01310100', '4111111111111111', '0531', '123']) {
    await page.keyboard.type(text);
    await page.keyboard.press('Enter');
  }
  await page.keyboard.type('1');
  // Backspace takes the 7 away and leaves 123456, whose last two digits are the cents: '1.234,56'
  // in the result.
  await form.getByLabel('Valor').pressSequentially('1234567');
  await page.keyboard.press('Backspace');
  await page.keyboard.press('Enter');
  // Enter in 'Valor' leads to the field that is still wrong, which is emptied below to make it
  // valid.
  await expect(form.getByLabel('Observação')).toBeFocused();
  await expect(form.getByText('confira este campo')).toBeVisible();
  await form.getByLabel('Observação').fill('');

  // The fields are in order now, so the payment method is the next thing missing, and after it the
  // terms.
  await pay.click();
  await expect(form.getByRole('radio', { name: 'Pix' })).toBeFocused();
  await expect(form.getByRole('radiogroup')).toContainText('campo obrigatório');
  await expect(form.getByRole('radio', { name: 'Cheque' })).toBeDisabled();
  await form.getByText('Cartão de crédito').click();
  await form.getByText('Aprovado na hora').click();
  await pay.click();
  await expect(form.getByRole('checkbox')).toBeFocused();
  await expect(form.getByRole('alert')).toHaveText('É necessário aceitar os termos antes de continuar.');
  // Tap and reading happen in one call in the browser, so the state must be right as soon as the
  // click returns, with no time for a later update.
  const stateAsTheTapEnds = await form.getByRole('checkbox').evaluate((box: HTMLElement) => {
    box.click();
    return box.ariaChecked;
  });
  expect(stateAsTheTapEnds).toBe('true');
  await pay.click();
  await expect(form.locator('output')).not.toBeEmpty();
  expect(JSON.parse(await form.locator('output').innerText())).toEqual({
    rg: '12345678X',
    zipCode: '01310-100',
    card: '4111 1111 1111 1111',
    expiry: '05 / 31',
    cvv: '123',
    note: '',
    amount: '1.234,56',
    method: 0,
    terms: true,
  });

  await form.getByRole('button', { name: 'Fechar' }).click();
  await expect(form).toHaveCount(0);
});

test('markup of the server fits the screen, runs nothing, and only some of its links open, outside', async ({
  page,
}) => {
  const markup = page.locator('content-specimens server-markup');
  await expect(markup.locator('p').first()).toHaveCSS('margin-bottom', '12px');
  // No content wider than the element, so nothing has to be scrolled sideways.
  expect(await markup.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0);
  await expect(markup.locator('[onclick]')).toHaveCount(0);

  // Puts a recorder in place of `window.open`, so that links are noted and nothing really opens.
  await page.evaluate('window.opened = []; window.open = (address) => void opened.push(address)');
  // Five links are tapped but three addresses are recorded: 'anexo' and 'mensagem' open nothing.
  for (const link of ['anexo', 'mensagem', 'regulamento', 'e-mail', 'telefone']) await markup.getByText(link).click();
  expect(await page.evaluate('opened')).toEqual([
    'https://example.com/regras',
    'mailto:sac@example.com',
    'tel:+551130001234',
  ]);
});

test('a dialog and an action sheet answer with what was chosen', async ({ page }) => {
  const answer = page.locator('content-specimens output');
  await page.getByRole('button', { name: 'Abrir diálogo' }).click();
  // The tags are expected as plain characters, so the dialog must not read its message as markup.
  await expect(page.locator('page-dialog')).toContainText('Confira o <b>nome</b>.');
  await page.getByRole('button', { name: 'Não', exact: true }).click();
  await expect(answer).toHaveText('não');

  await page.getByRole('button', { name: 'Abrir ações' }).click();
  await page.getByRole('button', { name: 'Usar a câmera' }).click();
  await expect(answer).toHaveText('câmera');
  await page.getByRole('button', { name: 'Abrir ações' }).click();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  // Cancelling clears the answer, and 'câmera' from the round before must not remain.
  await expect(answer).toBeEmpty();
});

test('a whole explanation given as a title reads as a text', async ({ page }) => {
  const title = 'Este passageiro já tem uma viagem reservada com outro grupo. Fale com a sua agência.';
  await openPage(page, 'GenericMessagePage', { title });
  // The size is what shows that the long title is set as running text.
  await expect(page.locator('page-generic-message').getByText(title)).toHaveCSS('font-size', '16px');
});
