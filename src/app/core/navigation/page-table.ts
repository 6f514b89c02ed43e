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
  InformationPage: {
    load: () => import('../../shared/components/modal/information-page').then((m) => m.InformationPage),
    modal: 'sheet',
  },
  InitAppPage: { load: () => import('../../pages/init-app/init-app-page').then((m) => m.InitAppPage), modal: 'full' },
  IntroPage: { load: () => import('../../pages/intro/intro-page').then((m) => m.IntroPage) },
  LoginPage: { load: () => import('../../pages/login/login-page').then((m) => m.LoginPage) },
  NewMenuPage: { load: () => import('../../pages/new-menu/new-menu-page').then((m) => m.NewMenuPage) },
  QuitPage: { load: () => import('../../shared/components/modal/quit-page').then((m) => m.QuitPage), modal: 'sheet' },
  RequestErroPage: {
    load: () => import('../../shared/components/modal/request-erro-page').then((m) => m.RequestErroPage),
    modal: 'sheet',
  },
  TabMenuPage: { load: () => import('../../pages/tab-menu/tab-menu-page').then((m) => m.TabMenuPage) },
  UserNotfound: {
    load: () => import('../../shared/components/modal/user-notfound').then((m) => m.UserNotfound),
    modal: 'sheet',
  },
  VerifyUserPage: { load: () => import('../../pages/verify-user/verify-user-page').then((m) => m.VerifyUserPage) },
  WelcomePage: { load: () => import('../../pages/welcome/welcome-page').then((m) => m.WelcomePage), modal: 'full' },
};
