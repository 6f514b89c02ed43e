/*
 * Ties the names of the shared sheets to the functions that load them. Each import stands inside
 * an arrow function, so a sheet's code need not come with the table.
 */
import { PageList, sheet } from '../core/navigation/page-table';

/**
 * The keys are the names by which a sheet is looked up. With satisfies, each entry is checked
 * against PageList while the exact keys stay in the type; an annotation would leave only PageList
 * itself.
 */
export const SHARED_PAGES = {
  ActionSheetPage: sheet(() => import('./components/modal/action-sheet-page')),
  ConfirmImagePage: sheet(() => import('./components/modal/confirm-image-page')),
  ConfirmPage: sheet(() => import('./components/modal/confirm-page')),
  DialogPage: sheet(() => import('./components/modal/dialog-page')),
  GenericMessagePage: sheet(() => import('./components/modal/generic-message-page')),
  GenericRequestErrorPage: sheet(() => import('./components/modal/generic-request-error-page')),
  InfoModalPage: sheet(() => import('./components/modal/info-modal-page')),
  InformationPage: sheet(() => import('./components/modal/information-page')),
  LoadingComponent: sheet(() => import('./components/loading/loading-component')),
  QuitPage: sheet(() => import('./components/modal/quit-page')),
  ReceiveNotificationsSwitchPage: sheet(() => import('./components/modal/receive-notifications-switch-page')),
  RequestErroPage: sheet(() => import('./components/modal/request-erro-page')),
  TipoEnvioModalPage: sheet(() => import('./components/modal/tipo-envio-modal-page')),
  UserNotfound: sheet(() => import('./components/modal/user-notfound')),
} satisfies PageList;
