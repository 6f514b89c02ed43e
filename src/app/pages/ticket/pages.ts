import { PageList, sheet } from '../../core/navigation/page-table';

export const TICKET_PAGES: PageList = {
  ModalInformacoeSac: sheet(() => import('./slip/modal-informacoes-sac')),
  ModalInformacoesBoletoPage: sheet(() => import('./slip/modal-informacoes-boleto-page')),
  SubscriptionCompletedPage: () => import('./completed/subscription-completed-page'),
};
