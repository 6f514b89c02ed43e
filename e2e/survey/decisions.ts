/*
 * Describes the survey's sending as one entry of `decisions`: the request, how to reach the button
 * that sends it, the question asked before it and the words after it.
 */
import type { Locator } from '@playwright/test';
import { yasmin } from '../../backend/features/help/accounts.ts';
import { Decisions, says, asks, openEntry } from '../decision.ts';
import { tap } from '../support.ts';

export const decisions = {
  'record: survey': {
    request: ['POST', /analise\/resposta$/],
    async reach({ page }) {
      await openEntry(page, [yasmin], 'A Tavrin', 'Pesquisa');
      const option = (name: string): Locator =>
        page.getByRole('radio', { name }).or(page.getByRole('checkbox', { name }));
      await option('Outro jeito').click();
      await page.getByLabel('Quais?').fill('Minha irmã foi');
      // Continuar opens the next question before its answer is picked, so the fifth answer needs
      // one more tap after the loop.
      for (const name of ['As festas', 'Nunca', 'Pop', 'WhatsApp']) {
        await tap(page, 'Continuar');
        await option(name).click();
      }
      await tap(page, 'Continuar');
    },
    button: 'Finalizar',
    confirm: asks('Sim'),
    success: says('Obrigado por responder'),
  },
} satisfies Decisions;
