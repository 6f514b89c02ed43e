/*
 * Describes four decisions about a trip's order, slips, transfer and additive. Each `reach` signs
 * in the account it needs and stops just before the deciding button, where the request, the
 * confirmation if there is one, and the sign of success take over.
 */
import * as slips from '../../backend/features/bank-slips/accounts.ts';
import { Decisions, UPLOAD, asks, openEntry, photograph, typeAlterar } from '../decision.ts';
import { tapTo } from '../responsible/steps.ts';
import { frontPage, openAsResponsible } from '../support.ts';
import { openSlips } from './support.ts';

export const decisions = {
  'trip: order cancelled': {
    request: ['PUT', /pedido\/\d+\/cancelar$/],
    reach: ({ page }) => openAsResponsible(page, slips.sergio, slips.bruno).then(() => openSlips(page)),
    button: 'Quero alterar minha forma de pagamento',
    confirm: typeAlterar,
    success: 'page-trip-offer',
  },
  'trip: slip issued anew': {
    request: ['POST', /sv\/reemitir$/],
    reach: ({ page }) =>
      openAsResponsible(page, slips.denise, slips.carolina).then(() => openSlips(page, { frozen: true })),
    button: /\(3\/10\)/,
    confirm: asks('Emitir nova parcela'),
    success: 'page-modal-informacoes-boleto',
  },
  'trip: transfer accepted': {
    request: ['PUT', /transferencia\/solicitacao\/\d+\/passageiros\/\d+$/],
    // The box must be ticked, or Enviar sends nothing. Accepting stays on the same page, so
    // success is told by the status text in it.
    async reach({ page }) {
      await openEntry(page, [slips.diego], 'Meu pedido', 'Transferência de viagem');
      await frontPage(page).getByRole('checkbox').click();
    },
    button: 'Enviar',
    success: 'page-transf-trip:has-text("Status: Aceito")',
  },
  'upload: financial additive': {
    request: UPLOAD,
    parts: 2,
    // Both photos are chosen beforehand, because Continuar refuses an incomplete set and then
    // sends one request for each page, hence `parts: 2`.
    async reach({ page }) {
      await openEntry(page, [slips.bruno], 'Meu pedido', 'Aditivo financeiro');
      await tapTo(page, 'Enviar aditivo', 'FinancialAdditiveUploadPage');
      await photograph(page, 2, 'Usar esta');
    },
    button: 'Continuar',
    success: 'page-financial-additive-sent',
  },
} satisfies Decisions;
