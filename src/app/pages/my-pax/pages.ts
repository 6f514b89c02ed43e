import { PageList } from '../../core/navigation/page-table';

export const MY_PAX_PAGES: PageList = {
  MyPaxPage: () => import('./my-pax-page'),
};
