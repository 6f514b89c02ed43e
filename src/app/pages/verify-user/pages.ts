import { PageList } from '../../core/navigation/page-table';

export const VERIFY_USER_PAGES: PageList = {
  VerifyUserPage: () => import('./verify-user-page'),
};
