import { PageList } from '../../core/navigation/page-table';

export const TAB_MENU_PAGES: PageList = {
  TabMenuPage: () => import('./tab-menu-page'),
};
