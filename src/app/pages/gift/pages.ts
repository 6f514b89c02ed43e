import { PageList, full } from '../../core/navigation/page-table';

export const GIFT_PAGES: PageList = {
  GiftImagesSlideItensPage: () => import('./order/gift-images-slide-itens-page'),
  GiftOrderPage: () => import('./order/gift-order-page'),
  TamanhoProdutoPage: full(() => import('./order/tamanho-produto-page')),
};
