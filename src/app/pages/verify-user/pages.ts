import { PageList } from '../../core/navigation/page-table';
import { VerifyUserPage } from './verify-user-page';

export const VERIFY_USER_PAGES = {
  // The start page lies in the first download: in files of its own it would cost a phone several round trips.
  VerifyUserPage: () => Promise.resolve({ VerifyUserPage }),
} satisfies PageList;
