import { Type } from '@angular/core';
import type { PageName } from './page-names';

/** A small sheet over the screen below, or a page of its own that slides over everything. */
export type ModalLook = 'sheet' | 'full';

export interface PageEntry {
  load: () => Promise<Type<unknown>>;
  /** Set for pages that are always presented over others. */
  modal?: ModalLook;
}

/** The pages that can be opened. Each family is loaded when the first of its pages is. */
export const PAGES: Partial<Record<PageName, PageEntry>> = {
  AccessCodePage: { load: () => import('../../pages/access-code/access-code-page').then((m) => m.AccessCodePage) },
  AccountTypePage: { load: () => import('../../pages/register/account-type-page').then((m) => m.AccountTypePage) },
  CodeSentPage: { load: () => import('../../pages/access-code/code-sent-page').then((m) => m.CodeSentPage) },
  ConfirmImagePage: {
    load: () => import('../../shared/components/modal/confirm-image-page').then((m) => m.ConfirmImagePage),
    modal: 'sheet',
  },
  ConfirmPage: {
    load: () => import('../../shared/components/modal/confirm-page').then((m) => m.ConfirmPage),
    modal: 'sheet',
  },
  ContactCenterPage: {
    load: () => import('../../pages/contact-center/contact-center-page').then((m) => m.ContactCenterPage),
  },
  ContentPage: { load: () => import('../../pages/content/content-page').then((m) => m.ContentPage) },
  CreateResponsiblePasswordPage: {
    load: () =>
      import('../../pages/password/create-responsible-password-page').then((m) => m.CreateResponsiblePasswordPage),
  },
  FinishedRegisterPage: {
    load: () => import('../../pages/register/finished-register-page').then((m) => m.FinishedRegisterPage),
    modal: 'sheet',
  },
  FunctionalitiesPage: {
    load: () => import('../../pages/functionalities/functionalities-page').then((m) => m.FunctionalitiesPage),
  },
  GenericMessagePage: {
    load: () => import('../../shared/components/modal/generic-message-page').then((m) => m.GenericMessagePage),
    modal: 'sheet',
  },
  GenericRequestErrorPage: {
    load: () =>
      import('../../shared/components/modal/generic-request-error-page').then((m) => m.GenericRequestErrorPage),
    modal: 'sheet',
  },
  InfoModalPage: {
    load: () => import('../../shared/components/modal/info-modal-page').then((m) => m.InfoModalPage),
    modal: 'sheet',
  },
  InformationPage: {
    load: () => import('../../shared/components/modal/information-page').then((m) => m.InformationPage),
    modal: 'sheet',
  },
  InitAppPage: { load: () => import('../../pages/init-app/init-app-page').then((m) => m.InitAppPage), modal: 'full' },
  IntroPage: { load: () => import('../../pages/intro/intro-page').then((m) => m.IntroPage) },
  LoginDataPage: { load: () => import('../../pages/register/login-data-page').then((m) => m.LoginDataPage) },
  LoginPage: { load: () => import('../../pages/login/login-page').then((m) => m.LoginPage) },
  MenuPage: { load: () => import('../../pages/menu/menu-page').then((m) => m.MenuPage) },
  ModalProgramacaoPortoPage: {
    load: () => import('../../pages/new-menu/modal-programacao-porto-page').then((m) => m.ModalProgramacaoPortoPage),
    modal: 'sheet',
  },
  ModalUserAccessCodePage: {
    load: () => import('../../pages/access-code/modal-user-access-code-page').then((m) => m.ModalUserAccessCodePage),
    modal: 'sheet',
  },
  MyPaxPage: { load: () => import('../../pages/my-pax/my-pax-page').then((m) => m.MyPaxPage) },
  MyQrCodePage: { load: () => import('../../pages/my-qr-code/my-qr-code-page').then((m) => m.MyQrCodePage) },
  NewMenuPage: { load: () => import('../../pages/new-menu/new-menu-page').then((m) => m.NewMenuPage) },
  NewMenuSearchModalPage: {
    load: () => import('../../pages/new-menu/new-menu-search-modal-page').then((m) => m.NewMenuSearchModalPage),
    modal: 'full',
  },
  NewPasswordSentPage: {
    load: () => import('../../pages/password/new-password-sent-page').then((m) => m.NewPasswordSentPage),
  },
  NewSubMenuPage: { load: () => import('../../pages/new-menu/new-sub-menu-page').then((m) => m.NewSubMenuPage) },
  NoProposalPage: { load: () => import('../../pages/no-proposal/no-proposal-page').then((m) => m.NoProposalPage) },
  NotificationPage: {
    load: () => import('../../pages/notifications/notification-page').then((m) => m.NotificationPage),
  },
  PassengerLoginPage: {
    load: () => import('../../pages/login/passenger-login-page').then((m) => m.PassengerLoginPage),
  },
  PasswordRecoverPage: {
    load: () => import('../../pages/password/password-recover-page').then((m) => m.PasswordRecoverPage),
  },
  PasswordSentPage: { load: () => import('../../pages/password/password-sent-page').then((m) => m.PasswordSentPage) },
  PaxNotFoundPage: {
    load: () => import('../../pages/login/pax-not-found-page').then((m) => m.PaxNotFoundPage),
    modal: 'sheet',
  },
  PaxVerifyPage: { load: () => import('../../pages/login/pax-verify-page').then((m) => m.PaxVerifyPage) },
  PermissionPage: { load: () => import('../../pages/permission/permission-page').then((m) => m.PermissionPage) },
  PhoneRegisterConfirmationPage: {
    load: () =>
      import('../../pages/register/phone-register-confirmation-page').then((m) => m.PhoneRegisterConfirmationPage),
    modal: 'sheet',
  },
  PhoneVerificationPage: {
    load: () => import('../../pages/access-code/phone-verification-page').then((m) => m.PhoneVerificationPage),
  },
  ProfileSelectionPage: {
    load: () => import('../../pages/register/profile-selection-page').then((m) => m.ProfileSelectionPage),
  },
  QuitPage: { load: () => import('../../shared/components/modal/quit-page').then((m) => m.QuitPage), modal: 'sheet' },
  ReceiveNotificationsSwitchPage: {
    load: () =>
      import('../../shared/components/modal/receive-notifications-switch-page').then(
        (m) => m.ReceiveNotificationsSwitchPage,
      ),
    modal: 'sheet',
  },
  RegisterUserMailPage: {
    load: () => import('../../pages/register/register-user-mail-page').then((m) => m.RegisterUserMailPage),
  },
  RequestErroPage: {
    load: () => import('../../shared/components/modal/request-erro-page').then((m) => m.RequestErroPage),
    modal: 'sheet',
  },
  SouProfessorListPage: {
    load: () => import('../../pages/teacher/sou-professor-list-page').then((m) => m.SouProfessorListPage),
  },
  SouProfessorPage: { load: () => import('../../pages/teacher/sou-professor-page').then((m) => m.SouProfessorPage) },
  SouProfessorViewPage: {
    load: () => import('../../pages/teacher/sou-professor-view-page').then((m) => m.SouProfessorViewPage),
  },
  TabMenuPage: { load: () => import('../../pages/tab-menu/tab-menu-page').then((m) => m.TabMenuPage) },
  TavrinTripPage: { load: () => import('../../pages/register/tavrin-trip-page').then((m) => m.TavrinTripPage) },
  TipoEnvioModalPage: {
    load: () => import('../../shared/components/modal/tipo-envio-modal-page').then((m) => m.TipoEnvioModalPage),
    modal: 'sheet',
  },
  TravelSelectionPage: {
    load: () => import('../../pages/new-menu/travel-selection-page').then((m) => m.TravelSelectionPage),
    modal: 'sheet',
  },
  UserAreaPage: { load: () => import('../../pages/register/user-area-page').then((m) => m.UserAreaPage) },
  UserExistingPage: {
    load: () => import('../../pages/register/user-existing-page').then((m) => m.UserExistingPage),
    modal: 'sheet',
  },
  UserNamePage: { load: () => import('../../pages/register/user-name-page').then((m) => m.UserNamePage) },
  UserNotFoundLoginPage: {
    load: () => import('../../pages/login/user-not-found-login-page').then((m) => m.UserNotFoundLoginPage),
    modal: 'sheet',
  },
  UserNotfound: {
    load: () => import('../../shared/components/modal/user-notfound').then((m) => m.UserNotfound),
    modal: 'sheet',
  },
  VerifyUserPage: { load: () => import('../../pages/verify-user/verify-user-page').then((m) => m.VerifyUserPage) },
  WelcomePage: { load: () => import('../../pages/welcome/welcome-page').then((m) => m.WelcomePage), modal: 'full' },
};
