export type CartId = number | string;
export type ProductId = number | string;
export type YesNo = 'S' | 'N';

export const PaginaEcommerceEnum = {
  OPCOES_PARCELAMENTO: 'OpcoesParcelamentoPage',
  SELECAO_MEIO_PAGAMENTO: 'SelecaoMeioPagamentoPage',
  PREVIEW_PAGAMENTOS: 'PreviewPagamentosPage',
  PAGAMENTO_CARTAO: 'PagamentoCartaoPage',
  PAGAMENTO_BOLETO: 'PagamentoBoletoPage',
} as const;
export type PaginaEcommerceEnum = (typeof PaginaEcommerceEnum)[keyof typeof PaginaEcommerceEnum];

/** Topic that carries the cart after it was refreshed. What there was to tell of it has been told. */
export const CART_REFRESHED = 'atualizarCarrinho';
