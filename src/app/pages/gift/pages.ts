/*
 * Maps the names of the gift pages to dynamic imports, so a page's code is fetched when it is
 * first needed. Entries wrapped in full or sheet carry a presentation of their own.
 */
import { PageList, full, sheet } from '../../core/navigation/page-table';

/**
 * The keys are the strings given to the page stack and the modals, such as 'GiftOrderPage', so
 * renaming one means changing its callers too.
 */
export const GIFT_PAGES = {
  GiftConfirmAddressPage: full(() => import('./address/gift-confirm-address-page')),
  // Unwrapped, although the order form also opens it as a modal.
  GiftImagesSlideItensPage: () => import('./order/gift-images-slide-itens-page'),
  GiftIntroPage: () => import('./entry/gift-intro-page'),
  GiftMyOrderListPage: () => import('./my-orders/gift-my-order-list-page'),
  GiftOrderPage: () => import('./order/gift-order-page'),
  GiftOrderStatusPage: () => import('./entry/gift-order-status-page'),
  GiftTheOrderPage: () => import('./my-orders/gift-the-order-page'),
  GiftUdpateAddressPage: full(() => import('./address/gift-udpate-address-page')),
  GiftUpdateAddressToPage: full(() => import('./address/gift-update-address-to-page')),
  ModalConfirmDeliveryPage: sheet(() => import('./notices/modal-confirm-delivery-page')),
  NoGiftPage: () => import('./entry/no-gift-page'),
  TamanhoProdutoPage: full(() => import('./order/tamanho-produto-page')),
  TipoRetiradaPage: () => import('./pickup/tipo-retirada-page'),
  WarningAddressPage: sheet(() => import('./notices/warning-address-page')),
  WarningUpdateAddressPage: full(() => import('./address/warning-update-address-page')),
} satisfies PageList;
