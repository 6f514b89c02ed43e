/*
 * Registers the update page, whose code is imported on demand.
 */
import { PageList, full } from '../../core/navigation/page-table';

export const INIT_APP_PAGES = {
  InitAppPage: full(() => import('./init-app-page')),
} satisfies PageList;
