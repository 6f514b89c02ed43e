/*
 * Maps the menu page's name to a dynamic import of its module.
 */
import { PageList } from '../../core/navigation/page-table';

export const MENU_PAGES = {
  MenuPage: () => import('./menu-page'),
} satisfies PageList;
