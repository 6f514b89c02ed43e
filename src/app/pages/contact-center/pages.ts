/*
 * Maps the contact page's name to an import that runs when called.
 */
import { PageList } from '../../core/navigation/page-table';

export const CONTACT_CENTER_PAGES = {
  ContactCenterPage: () => import('./contact-center-page'),
} satisfies PageList;
