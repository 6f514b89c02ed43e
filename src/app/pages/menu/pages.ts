import { PageList } from '../../core/navigation/page-table';

export const MENU_PAGES: PageList = {
  MenuPage: () => import('./menu-page'),
};
