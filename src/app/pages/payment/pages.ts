/*
 * Maps the names of the payment pages to functions that import their modules on demand. The keys
 * are the names that other code navigates by, such as 'PaymentInstallmentPage' in PageStack.push,
 * so renaming one means changing its callers too.
 */
import { PageList, sheet } from '../../core/navigation/page-table';

/**
 * `satisfies` checks the table against PageList but keeps the exact keys in its type. The two
 * entries in `sheet` are those that PurchaseSummaryPage presents as modals and awaits for a
 * result.
 */
export const PAYMENT_PAGES = {
  AgencyLocationPage: () => import('./store/agency-location-page'),
  AgencySelectionPage: () => import('./store/agency-selection-page'),
  CupomAuthorizationPage: sheet(() => import('./coupon/cupom-authorization-page')),
  CupomPage: sheet(() => import('./coupon/cupom-page')),
  GenerateTicketPage: () => import('./store/generate-ticket-page'),
  PaymentCreditCardPage: () => import('./order/payment-credit-card-page'),
  PaymentInstallmentPage: () => import('./plan/payment-installment-page'),
  PaymentMethodOptionsPage: () => import('./plan/payment-method-options-page'),
  PaymentMethodPage: () => import('./plan/payment-method-page'),
  PaymentPgcPage: () => import('./guarantee/payment-pgc-page'),
  PaymentPgcTermsPage: () => import('./guarantee/payment-pgc-terms-page'),
  PaymentSentPage: () => import('./order/payment-sent-page'),
  PaymentServiceVoucherPage: () => import('./voucher/payment-service-voucher-page'),
  PurchaseSummaryPage: () => import('./order/purchase-summary-page'),
  RespSignaturePage: () => import('./contract/resp-signature-page'),
  RespSignatureSignPage: () => import('./contract/resp-signature-sign-page'),
  RespSignatureTermsPage: () => import('./contract/resp-signature-terms-page'),
  RespTermsDocumentPage: () => import('./contract/resp-terms-document-page'),
} satisfies PageList;
