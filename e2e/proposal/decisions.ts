/*
 * Pairs each decision of the proposal pages with the request it sends and the way to reach it.
 * `reach` opens the app as a given account and fills in what the decision needs, but leaves the
 * entry's own `button` untapped; `success` is then either a message or the tag of the page that
 * follows. Requests are matched by method and by the end of their path, whatever stands before it.
 */
import {
  FULL_TRIP,
  OLDER_TRIP,
  apart,
  returning,
  returningParent,
  seeker,
} from '../../backend/features/proposals/accounts.ts';
import { Decisions, says, openAs, openEntry } from '../decision.ts';
import { field, fill } from '../responsible/steps.ts';
import { frontPage, openHome, openPage, setSession } from '../support.ts';

export const decisions = {
  'trip: waiting list': {
    request: ['POST', /inserir-lista-espera$/],
    async reach({ page }) {
      await openHome(page, seeker);
      // The form is opened without params, so the trip has to be in the session before the page
      // starts.
      await setSession(page, { propostaListaEspera: FULL_TRIP });
      await openPage(page, 'InclusaoListaEsperaSolicitacaoPage');
      await fill(page, { 'nome do passageiro': 'Yasmin', 'sobrenome do passageiro': 'Farias' });
      await field(page, 'Feminino').check();
      await fill(page, { nome: 'Rita', sobrenome: 'Farias', 'e-mail do responsável': 'rita@exemplo.com' });
      await fill(page, { 'nº de cel com ddd do responsável': '11988887777' });
    },
    button: 'Entrar na lista de espera',
    success: says('Você está na lista de espera!'),
  },
  'record: joining a trip': {
    request: ['POST', /proposta\/semComissao[\w-]+$/],
    async reach({ page }) {
      await openAs(page, [seeker], 'AddProposalPage');
      await page.getByLabel('ID da proposta').fill(String(OLDER_TRIP));
    },
    button: 'Validar',
    success: 'page-proposal',
  },
  'record: school, corrected': {
    request: ['PUT', /atualizar-dados-colegio$/],
    reach: ({ page }) => openEntry(page, [returningParent, returning], 'Informações de', 'Dados do colégio'),
    button: 'Atualizar dados',
    success: says('Dados do colégio atualizados'),
  },
  'record: joining a trip that the search found': {
    request: ['POST', /proposta\/semComissao[\w-]+$/],
    async reach({ page }) {
      const data = [{ destino: 'Gramado', noites: 4, data: [{ id: OLDER_TRIP, periodoGenerico: 'Julho' }] }];
      await openAs(page, [seeker], 'MatchProposalListPage', { params: { data } });
      // The list holds a single trip, hence a single radio; with a second one this locator would
      // match both and Playwright would refuse to check either.
      await frontPage(page).getByRole('radio').check();
    },
    button: 'Continuar',
    success: 'page-proposal',
  },
  "record: transfer to the school's group": {
    request: ['POST', /vendaDireta\/transferencia\/registrar$/],
    async reach({ page }) {
      // openHome resolves to the home's locator, so it is awaited before the text is looked up
      // inside it.
      await (await openHome(page, apart)).getByText('Você não está inserido(a) em um grupo').click();
      await page.getByRole('radio', { name: 'Quero solicitar' }).check();
    },
    button: 'Continuar',
    success: 'page-new-menu',
  },
} satisfies Decisions;
