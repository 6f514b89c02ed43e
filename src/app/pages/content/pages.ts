/*
 * Maps the content page's name to an import that runs when called.
 */
import { PageList } from '../../core/navigation/page-table';

export const CONTENT_PAGES = {
  ContentPage: () => import('./content-page'),
} satisfies PageList;
