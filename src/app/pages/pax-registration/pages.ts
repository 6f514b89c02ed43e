/*
 * Ties the page names of passenger registration to functions that import a page's module when they
 * are called, so that a step's code is not loaded along with this table. Pages that open as sheets
 * over another page have their import wrapped in sheet.
 */
import { PageList, sheet } from '../../core/navigation/page-table';

/**
 * The keys are the strings by which other code opens a page, such as stack.push('KinshipPage'), so
 * a renamed key needs its callers changed too.
 */
export const PAX_REGISTRATION_PAGES = {
  AppReviewPage: sheet(() => import('./responsible/app-review-page')),
  ContactPersonPage: () => import('./responsible/contact-person-page'),
  JustWaitPage: () => import('./responsible/just-wait-page'),
  KinshipPage: () => import('./responsible/kinship-page'),
  ModalConfirmResponsibleCellphonePage: sheet(() => import('./responsible/modal-confirm-responsible-cellphone-page')),
  ModalFillFullNameDoubtsPage: sheet(() => import('./wizard/modal-fill-full-name-doubts-page')),
  NewPaxPage: () => import('./lookup/new-pax-page'),
  PaxAddressPage: () => import('./wizard/pax-address-page'),
  PaxContactInformationsPage: () => import('./wizard/pax-contact-informations-page'),
  PaxDocumentsPage: () => import('./documents/pax-documents-page'),
  PaxGenderPage: () => import('./wizard/pax-gender-page'),
  PaxNamePage: () => import('./wizard/pax-name-page'),
  PaxScanDocumentPage: () => import('./documents/pax-scan-document-page'),
  PaxSpecificAddressPage: () => import('./wizard/pax-specific-address-page'),
  ProposalFoundPage: () => import('./lookup/proposal-found-page'),
  RespDocumentsPage: () => import('./responsible/resp-documents-page'),
  ResponsiblesDataPage: () => import('./responsible/responsibles-data-page'),
} satisfies PageList;
