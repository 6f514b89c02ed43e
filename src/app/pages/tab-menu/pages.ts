/*
 * Maps the tab menu's page name to its lazy import.
 */
import { PageList } from '../../core/navigation/page-table';

export const TAB_MENU_PAGES = {
  TabMenuPage: () => import('./tab-menu-page'),
} satisfies PageList;
