import { PageList } from '../../core/navigation/page-table';

export const PERMISSION_PAGES: PageList = {
  PermissionPage: () => import('./permission-page'),
};
