/*
 * Maps page names to imports that run on demand. The two not-found notices are wrapped in `sheet`;
 * the pages proper are not.
 */
import { PageList, sheet } from '../../core/navigation/page-table';

export const LOGIN_PAGES = {
  LoginPage: () => import('./login-page'),
  PassengerLoginPage: () => import('./passenger-login-page'),
  PaxNotFoundPage: sheet(() => import('./pax-not-found-page')),
  PaxVerifyPage: () => import('./pax-verify-page'),
  UserNotFoundLoginPage: sheet(() => import('./user-not-found-login-page')),
} satisfies PageList;
