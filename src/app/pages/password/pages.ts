/*
 * Maps page names to functions that import each page on demand; satisfies checks the table yet
 * keeps its exact keys.
 */
import { PageList } from '../../core/navigation/page-table';

export const PASSWORD_PAGES = {
  CreateResponsiblePasswordPage: () => import('./create-responsible-password-page'),
  NewPasswordSentPage: () => import('./new-password-sent-page'),
  PasswordRecoverPage: () => import('./password-recover-page'),
  PasswordSentPage: () => import('./password-sent-page'),
} satisfies PageList;
