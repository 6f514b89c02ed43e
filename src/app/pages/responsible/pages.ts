/*
 * Maps each page name to a function that imports its module, so that the code of a page is fetched
 * when its function is first called. The keys are the strings that pages hand to PageStack, such
 * as 'RespDocsPage', and have to change together with those calls.
 */
import { PageList } from '../../core/navigation/page-table';

/**
 * `satisfies` checks the entries against PageList, yet leaves the exact key names in the type.
 */
export const RESPONSIBLE_PAGES = {
  AddSndRespPage: () => import('./second/add-snd-resp-page'),
  FinancialRespDocsPage: () => import('./payer/financial-resp-docs-page'),
  FinancialResponsibleInfoPage: () => import('./payer/financial-responsible-info-page'),
  PaymentExplanationPage: () => import('./payer/payment-explanation-page'),
  PaymentIntroPage: () => import('./personal/payment-intro-page'),
  PaymentResponsiblePage: () => import('./payer/payment-responsible-page'),
  RespContactInformationPage: () => import('./personal/resp-contact-information-page'),
  RespDocsPage: () => import('./personal/resp-docs-page'),
  RespKinshipPage: () => import('./resp-kinship-page'),
  RespScanDocumentPage: () => import('./documents/resp-scan-document-page'),
  ResponsiblePersonalDataPage: () => import('./personal/responsible-personal-data-page'),
  SndRespAddedPage: () => import('./second/snd-resp-added-page'),
  SndRespNameContactPage: () => import('./second/snd-resp-name-contact-page'),
} satisfies PageList;
