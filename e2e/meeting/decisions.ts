/*
 * Takes the leader from the home to a filled companion form and expects its button to send a PUT
 * and open the page with the meeting's code.
 */
import { leader } from '../../backend/features/commission/accounts.ts';
import { Decisions } from '../decision.ts';
import { homeOf, openHome } from '../support.ts';

export const decisions = {
  'record: companion at the meeting': {
    request: ['PUT', /comissao\/participantes\/\d+$/],
    async reach({ page }) {
      await openHome(page, leader);
      await homeOf(page).getByRole('button', { name: 'Minha reunião' }).click();
      await page.getByLabel('Nome do responsável').fill('Ana Siqueira');
      await page.getByLabel('Celular do responsável').fill('11987654321');
    },
    button: 'Ver dados da reunião',
    success: 'page-meeting-qrcode',
    endsWith: 'back',
  },
} satisfies Decisions;
