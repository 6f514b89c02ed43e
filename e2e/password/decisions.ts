/*
 * Describes the one decision of asking for a new password: how to reach the screen with the number
 * filled in, what to tap and confirm, and which request and page follow.
 */
import { Decisions, asks } from '../decision.ts';
import { arriveAt } from '../responsible/steps.ts';
import { accounts, openLogin, openPage } from '../support.ts';

export const decisions = {
  'record: new password asked for': {
    request: ['POST', /redefinirSenha$/],
    async reach({ page }) {
      await openLogin(page, accounts.step4.celular);
      await openPage(page, 'PasswordRecoverPage', { params: accounts.step4.celular });
      await arriveAt(page, 'PasswordRecoverPage');
    },
    button: 'Enviar',
    confirm: asks('SMS'),
    success: 'page-password-sent',
  },
} satisfies Decisions;
