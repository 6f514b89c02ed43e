/*
 * Gives each commission page name a function that imports its file on demand.
 */
import { PageList, sheet } from '../../core/navigation/page-table';

/**
 * The keys are the strings used with push, backTo, removeBelow and present, so a renamed key must
 * be changed there too.
 */
export const COMMISSION_PAGES = {
  AddPaxPage: () => import('./add-pax-page'),
  AddUserComissionIdPage: () => import('./add-user-comission-id-page'),
  ModalDeletePaxConfirmationPage: sheet(() => import('./modal-delete-pax-confirmation-page')),
  MyGroupPage: () => import('./my-group-page'),
  PaxAddSuccessPage: () => import('./pax-add-success-page'),
  PhoneAddPage: () => import('./phone-add-page'),
  QrScannerPage: () => import('./qr-scanner-page'),
  QrcodeAddPage: () => import('./qrcode-add-page'),
} satisfies PageList;
