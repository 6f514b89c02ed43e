/*
 * Maps the names by which party pack pages are opened to the imports that fetch their code, so a
 * page's code is loaded when it is asked for and not at the start.
 */
import { PageList, sheet } from '../../core/navigation/page-table';

export const PARTY_PACK_PAGES: PageList = {
  GenericBankSlipPaymentPage: () => import('./payment/generic-bank-slip-payment-page'),
  // This name is also written as a string where an order ends, in GenericBankSlipPaymentPage, so
  // renaming the key means changing it there too.
  GenericBankSlipPaymentSuccess: () => import('./payment/generic-bank-slip-payment-success'),
  GenericCreditCardPaymentPage: () => import('./payment/generic-credit-card-payment-page'),
  GenericInstallmentsPaymentPage: () => import('./payment/generic-installments-payment-page'),
  GenericPaymentMethodPage: () => import('./payment/generic-payment-method-page'),
  IngressosListPage: () => import('./extras/ingressos-list-page'),
  PartyPackContractPage: () => import('./summary/party-pack-contract-page'),
  PartyPackDescriptionPage: () => import('./intro/party-pack-description-page'),
  PartyPackInformationModalPage: sheet(() => import('./intro/party-pack-information-modal-page')),
  // partiesPage returns this key for a passenger without approved orders.
  PartyPackPurchasePage: () => import('./choice/party-pack-purchase-page'),
  PartyPackPurchaseSummaryPage: () => import('./summary/party-pack-purchase-summary-page'),
  PurchaseRulesPage: () => import('./intro/purchase-rules-page'),
  TicketsPerTierPage: () => import('./intro/tickets-per-tier-page'),
};
