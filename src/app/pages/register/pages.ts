import { PageList, sheet } from '../../core/navigation/page-table';

export const REGISTER_PAGES = {
  AccountTypePage: () => import('./account-type-page'),
  FinishedRegisterPage: sheet(() => import('./finished-register-page')),
  LoginDataPage: () => import('./login-data-page'),
  PhoneRegisterConfirmationPage: sheet(() => import('./phone-register-confirmation-page')),
  ProfileSelectionPage: () => import('./profile-selection-page'),
  RegisterUserMailPage: () => import('./register-user-mail-page'),
  TavrinTripPage: () => import('./tavrin-trip-page'),
  UserAreaPage: () => import('./user-area-page'),
  UserExistingPage: sheet(() => import('./user-existing-page')),
  UserNamePage: () => import('./user-name-page'),
} satisfies PageList;
