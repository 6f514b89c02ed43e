import { PageList } from '../../core/navigation/page-table';

export const CONTENT_PAGES: PageList = {
  ContentPage: () => import('./content-page'),
};
