import { PageList } from '../../core/navigation/page-table';

export const NO_PROPOSAL_PAGES: PageList = {
  NoProposalPage: () => import('./no-proposal-page'),
};
