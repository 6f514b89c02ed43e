import { PageList } from '../../core/navigation/page-table';

export const CONTACT_CENTER_PAGES: PageList = {
  ContactCenterPage: () => import('./contact-center-page'),
};
