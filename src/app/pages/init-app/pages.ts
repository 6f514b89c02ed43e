import { PageList, full } from '../../core/navigation/page-table';

export const INIT_APP_PAGES: PageList = {
  InitAppPage: full(() => import('./init-app-page')),
};
