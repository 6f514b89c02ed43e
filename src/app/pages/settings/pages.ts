/*
 * Maps the names of the settings pages to functions that import their code when called.
 */
import { PageList } from '../../core/navigation/page-table';

export const SETTINGS_PAGES = {
  ChangeInfoPage: () => import('./change-info-page'),
  ChangePasswordPage: () => import('./change-password-page'),
  DataUsageAuthorizationPage: () => import('./data-usage-authorization-page'),
  SettingsPage: () => import('./settings-page'),
} satisfies PageList;
