import { PageList } from '../../core/navigation/page-table';

export const PROPOSAL_PAGES: PageList = {
  ShowVideoPage: () => import('./offer/show-video-page'),
  TripOfferPage: () => import('./offer/trip-offer-page'),
};
