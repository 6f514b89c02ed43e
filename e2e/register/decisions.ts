/*
 * Describes the creation of an account as one decision: the request to expect, the way up to it,
 * the button, the confirmation and the sign of success. What reach leaves behind is a filled last
 * step that has not been sent yet.
 */
import { newcomer } from '../../backend/accounts.ts';
import { STUDENTS_BORN } from '../../backend/world/people.ts';
import { Decisions, NEW_PASSWORD, says, named } from '../decision.ts';
import { field } from '../responsible/steps.ts';
import { frontPage, openApp } from '../support.ts';

export const decisions = {
  'record: account': {
    request: ['POST', /tormi\/usuarios$/],
    async reach({ page }) {
      await openApp(page);
      await page.getByLabel('Número de celular').fill(newcomer.celular);
      for (const name of ['Buscar usuário', 'Sou Passageiro', 'Cadastrar']) await named(page, name).click();
      for (const [first, ...values] of [
        ['Nome', 'Mariana', 'Teles'],
        ['E-mail', newcomer.email, newcomer.email],
        ['RG', newcomer.rg, `1403${STUDENTS_BORN}`],
      ]) {
        await field(page, first!).click();
        // Each newline is an Enter, which leads to the next field and, after the last value, sends
        // the step, so the next label is on the next page.
        for (const value of values) await page.keyboard.type(`${value}\n`);
      }
      await page.getByRole('checkbox', { name: 'li e concordo com os' }).click();
      for (const input of await frontPage(page).locator('input[type=password]').all()) await input.fill(NEW_PASSWORD);
    },
    button: 'Terminar',
    async confirm(page) {
      await named(page, 'Sim, certeza').click();
      // The button is handed back untapped.
      return named(page, 'SMS');
    },
    success: says('Quase lá!'),
  },
} satisfies Decisions;
