import type { KitAddress } from '../../core/kit/kit-records';
import type { MenuParams } from '../../core/menu/menu-records';
import type { PageName } from '../../core/navigation/page-names';

export const GiftConstants = {
  /** Load the delivery address again. */
  EVENTS_ADDRESS: 'get:address',
  /** Send the order: to the address that comes with it, else to the one it was last sent to. */
  EVENTS_GIFT: 'post:gift',
  /** `{ address }` is a changed address, still to be confirmed. */
  EVENTS_GIFT_TO: 'post:giftTo',
  /** Whether the shop may put the kit into its cart; nothing when that could not be found out. */
  EVENTS_SHOP: 'adicionarVestuarioCarrinho',
  CLASS_CSS: 'alert-gift',
} as const;

/** The pages that make way for the one they open, so that going back does not lead through outdated answers. */
export const PASSING_PAGES: readonly PageName[] = ['NoGiftPage', 'GiftMyOrderListPage', 'GiftOrderStatusPage'];

declare module '../../core/session/session-keys' {
  interface SessionCustom {
    /** The trip whose kit entry was opened last. */
    checkin: MenuParams;
    /** A changed delivery address, with the `idCheckin` it is for, until an order has gone to it. */
    address: KitAddress;
  }
}
