/*
 * Describes, for each settings action that changes something on the server, the request it sends,
 * how to reach its page signed in as step4, the button that starts it, and what shows its success.
 * The entries only hold data and functions for a caller to run; `satisfies` checks their shape and
 * keeps the exact keys.
 */
import { Decisions, NEW_PASSWORD, says, named, asks, openAs } from '../decision.ts';
import { fill } from '../responsible/steps.ts';
import { PASSWORD, accounts, choosePhoto, frontPage } from '../support.ts';

export const decisions = {
  'upload: profile photo': {
    request: ['POST', /usuarios\/\d+\/foto$/],
    reach: ({ page }) => openAs(page, [accounts.step4], 'SettingsPage'),
    button: 'Alterar foto',
    // Returns the 'Usar' button untapped, so the last step is left to the caller.
    async confirm(page) {
      await choosePhoto(page, () => named(page, 'Tirar Foto').click());
      return named(page, 'Usar');
    },
    success: 'page-settings .person img[src^=http]',
    untold: true,
  },
  'record: profile': {
    request: ['PUT', /usuarios\/\d+$/],
    async reach({ page }) {
      await openAs(page, [accounts.step4], 'ChangeInfoPage');
      await fill(page, { Nome: 'Mila' });
    },
    button: 'Alterar',
    success: says('Dados alterados'),
  },
  'record: password': {
    request: ['POST', /alterarSenha$/],
    async reach({ page }) {
      await openAs(page, [accounts.step4], 'ChangePasswordPage');
      const inputs = frontPage(page).locator('input');
      // Filled by position: the current password, then the new one twice.
      for (const [at, text] of [PASSWORD, NEW_PASSWORD, NEW_PASSWORD].entries()) await inputs.nth(at).fill(text);
    },
    button: 'Alterar',
    success: says('Senha alterada'),
  },
  'record: account deleted': {
    request: ['DELETE', /usuarios\/desativar\/\d+$/],
    reach: ({ page }) => openAs(page, [accounts.step4], 'SettingsPage'),
    button: 'Deletar conta',
    confirm: asks('Sim, certeza'),
    success: 'page-verify-user',
  },
} satisfies Decisions;
