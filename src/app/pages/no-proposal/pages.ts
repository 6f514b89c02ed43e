/*
 * Ties the page's name to an import that runs when called.
 */
import { PageList } from '../../core/navigation/page-table';

export const NO_PROPOSAL_PAGES = {
  NoProposalPage: () => import('./no-proposal-page'),
} satisfies PageList;
