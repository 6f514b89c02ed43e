/*
 * Maps the passenger list page's name to a dynamic import of its module.
 */
import { PageList } from '../../core/navigation/page-table';

export const MY_PAX_PAGES = {
  MyPaxPage: () => import('./my-pax-page'),
} satisfies PageList;
