/*
 * Describes adding a friend, joining a group and removing a friend as data: the request, the way
 * to the button, and the sign of success. Each reach signs in the person entitled to act and fills
 * in what is needed, but leaves the deciding tap to button.
 */
import { CLASS_TRIP, commissionIdOf, joiner, leader, outsider } from '../../backend/features/commission/accounts.ts';
import { Decisions, says, asks, openAs } from '../decision.ts';

/**
 * The ending of the PUT pattern is optional, so participantes and participantes/updateApp both
 * match.
 */
export const decisions = {
  'record: friend added to the group': {
    request: ['PUT', /comissao\/participantes(\/\w+)?$/],
    async reach({ page }) {
      await openAs(page, [leader], 'PhoneAddPage', { comissionId: commissionIdOf(CLASS_TRIP) });
      await page.getByLabel('Número de celular').fill(outsider.celular);
    },
    button: 'Adicionar',
    success: says('foi adicionado ao seu grupo'),
  },
  'record: joining a group': {
    request: ['PUT', /comissao\/participantes(\/\w+)?$/],
    // What is typed here is the trip's number itself, whereas the leader's page above receives the
    // commission id derived from it.
    async reach({ page }) {
      await openAs(page, [joiner], 'AddUserComissionIdPage');
      await page.getByLabel('ID da proposta').fill(String(CLASS_TRIP));
    },
    button: 'Validar',
    success: says('Agora é só acessar a proposta'),
  },
  'record: friend removed from the group': {
    request: ['DELETE', /comissao\/participantes\/\d+$/],
    reach: ({ page }) => openAs(page, [leader], 'MyGroupPage'),
    button: /^Excluir Otávio/,
    confirm: asks('Sim, certeza'),
    success: 'page-my-group:not(:has-text("Otávio"))',
  },
} satisfies Decisions;
