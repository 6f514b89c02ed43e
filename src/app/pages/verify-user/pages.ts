/*
 * Maps the name `VerifyUserPage` to a lazy import of its module.
 */
import { PageList } from '../../core/navigation/page-table';

export const VERIFY_USER_PAGES = {
  VerifyUserPage: () => import('./verify-user-page'),
} satisfies PageList;
