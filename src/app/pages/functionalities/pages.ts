import { PageList } from '../../core/navigation/page-table';

export const FUNCTIONALITIES_PAGES: PageList = {
  FunctionalitiesPage: () => import('./functionalities-page'),
};
