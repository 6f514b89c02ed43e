/*
 * Ties the names that the page stack is given to the code of the proposal pages. Each entry is a
 * function, so a page's code is imported only when its entry is called; `sheet` and `full` wrap
 * those that open in another form.
 */
import { PageList, full, sheet } from '../../core/navigation/page-table';

/**
 * `satisfies` checks the entries against `PageList` yet keeps the exact keys in the type.
 */
export const PROPOSAL_PAGES = {
  AddProposalPage: () => import('./match/add-proposal-page'),
  InclusaoListaEsperaPage: sheet(() => import('./waiting-list/inclusao-lista-espera-page')),
  InclusaoListaEsperaRegrasPage: () => import('./waiting-list/inclusao-lista-espera-regras-page'),
  // Pushed by this very name from the page of the rules, so the key and that call must change
  // together.
  InclusaoListaEsperaSolicitacaoPage: () => import('./waiting-list/inclusao-lista-espera-solicitacao-page'),
  ListDestinyPage: () => import('./match/list-destiny-page'),
  MatchDestinyListPage: () => import('./match/match-destiny-list-page'),
  MatchProposalListPage: () => import('./match/match-proposal-list-page'),
  MatchProposalSchoolPage: () => import('./match/match-proposal-school-page'),
  MatchRegisterDestinyPage: () => import('./match/match-register-destiny-page'),
  ProposalPage: () => import('./older/proposal-page'),
  ResponsibleInformativePage: full(() => import('./older/responsible-informative-page')),
  ShowVideoPage: () => import('./offer/show-video-page'),
  TripOfferPage: () => import('./offer/trip-offer-page'),
} satisfies PageList;
