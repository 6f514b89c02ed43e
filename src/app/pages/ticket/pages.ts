/*
 * Lists the pages and sheets of the ticket area under the names by which they are opened. An entry
 * holds a function around a dynamic import, so the code of a page is fetched when that function is
 * called and not when this table is read.
 */
import { PageList, answered, sheet } from '../../core/navigation/page-table';

/**
 * Openers pass these keys as strings, as the transfer history does with TransfTripTermnsPage, so a
 * key can't be renamed alone. Sheets such as ModalInformacoeSac have the exported class name as
 * their key, odd spelling included. Because of satisfies, the table is checked against PageList
 * and still keeps its exact keys.
 */
export const TICKET_PAGES = {
  DownPaymentSentPage: () => import('./completed/down-payment-sent-page'),
  EVoucher: () => import('./e-voucher/e-voucher'),
  FinancialAdditivePage: () => import('./additive/financial-additive-page'),
  FinancialAdditiveSentPage: () => import('./additive/financial-additive-sent-page'),
  FinancialAdditiveUploadPage: () => import('./additive/financial-additive-upload-page'),
  ModalConfirmacaoReemissaoPage: sheet(() => import('./slip/modal-confirmacao-reemissao-page')),
  ModalInformacoeSac: answered(sheet(() => import('./slip/modal-informacoes-sac'))),
  ModalInformacoesBoletoPage: answered(sheet(() => import('./slip/modal-informacoes-boleto-page'))),
  ModalInformacoesWhatsPage: sheet(() => import('./slip/modal-informacoes-whats-page')),
  ModalReemissaoBoletoPage: answered(sheet(() => import('./slip/modal-reemissao-boleto-page'))),
  MyTicketListPage: () => import('./list/my-ticket-list-page'),
  SubscriptionCompletedPage: () => import('./completed/subscription-completed-page'),
  TransfTripPage: () => import('./transfer/transf-trip-page'),
  TransfTripTermnsPage: sheet(() => import('./transfer/transf-trip-termns-page')),
} satisfies PageList;
