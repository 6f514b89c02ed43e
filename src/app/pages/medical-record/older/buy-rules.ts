import { OrderStatus, UserSteps } from '../../../core/ids';
import { MenuResponse } from '../../../core/menu/menu-records';
import { PageView } from '../../../core/navigation/page-stack';

const LISTS = ['MyOrder', 'MyProposal'];
const PROPOSAL_PAGES = ['ProposalPage', 'TripOfferPage'];

export interface Buyer {
  /** Of the order that counts. */
  statusId?: number;
  etapaId?: number;
  /** The proposal sent the person to the medical record. */
  initProposal?: boolean | null;
  proposalView?: string;
  viagemId?: number;
}

/** The page of the trip's proposal, as the lists of a home name it, or else the home itself. The last counts. */
export function proposalViewOf(menu: MenuResponse | null | undefined): string | undefined {
  const entries = menu?.menuSuperior ?? [];
  const listed = entries.filter(({ controller }) => LISTS.includes(controller)).flatMap(({ subMenu }) => subMenu ?? []);
  return [...entries, ...listed]
    .map(({ controller }) => controller)
    .filter((controller) => PROPOSAL_PAGES.includes(controller))
    .at(-1);
}

/** Where the purchase goes on after the record. */
export function buyTarget({ statusId, etapaId, initProposal, proposalView, viagemId }: Buyer): PageView | undefined {
  if (statusId === OrderStatus.CANCELED) return { page: 'PaymentResponsiblePage', params: { medical: true } };
  const proposal = proposalView ? { page: proposalView, params: { medical: true, params: { viagemId } } } : undefined;
  switch (etapaId) {
    case UserSteps.STEP_2_RESP:
      return initProposal ? { page: 'PaymentIntroPage', params: { medical: true } } : proposal;
    case UserSteps.STEP_3_RESP:
      return { page: 'PaymentResponsiblePage', params: {} };
    // May be left from another trip: the proposal knows whether this one is ordered.
    case UserSteps.STEP_4_RESP:
      return proposal;
    default:
      return undefined;
  }
}
