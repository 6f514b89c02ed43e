/*
 * Maps page names to functions that import their modules, so a page's code is loaded only when its
 * function is called. The keys are the names that other code passes when it navigates, such as
 * 'PlanosPagamentoPage', and must change together with those calls. Entries wrapped in sheet are
 * marked apart from the plain pages.
 */
import { PageList, sheet } from '../core/navigation/page-table';

export const ECOMMERCE_PAGES = {
  AlertMessageComponent: sheet(() => import('./components/alert-message-component')),
  EcommerceCupomPage: sheet(() => import('./cart/ecommerce-cupom-page')),
  EcommerceProdutoBonificadoPage: sheet(() => import('./cart/ecommerce-produto-bonificado-page')),
  EcommerceProdutoPage: () => import('./product/ecommerce-produto-page'),
  MetodosPagamentoPage: () => import('./plan/metodos-pagamento-page'),
  OpcoesParcelamentoPage: () => import('./plan/opcoes-parcelamento-page'),
  PagamentoBoletoPage: () => import('./order/pagamento-boleto-page'),
  PagamentoCartaoFinalizadoPage: () => import('./order/pagamento-cartao-finalizado-page'),
  PagamentoCartaoPage: () => import('./order/pagamento-cartao-page'),
  PagamentoPixPage: () => import('./order/pagamento-pix-page'),
  PlanosPagamentoPage: () => import('./plan/planos-pagamento-page'),
  PreviewPagamentosPage: () => import('./plan/preview-pagamentos-page'),
  ResumoCompraPage: () => import('./cart/resumo-compra-page'),
  SelecaoMeioPagamentoPage: () => import('./plan/selecao-meio-pagamento-page'),
} satisfies PageList;
