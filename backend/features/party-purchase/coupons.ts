import type { Centavos } from '../../world/money.ts';
import { type Table, lookUp } from '../../world/table.ts';

const COUPONS: Table<(price: Centavos) => Centavos> = {
  FESTA15: (price) => Math.round(price * 0.15),
  MENOS20: () => 2000,
  FESTA100: (price) => price,
};

/** What a coupon takes off a price; nothing for a code that is none. */
export function couponValue(code: string, price: Centavos): Centavos | undefined {
  const coupon = lookUp(COUPONS, code.trim().toUpperCase());
  return coupon && Math.min(price, coupon(price));
}
