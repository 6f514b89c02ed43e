import { Reais, percentOfReais, readAmount, subtractReais, sumReais } from '../../core/money/money';
import { ExtraGroup, PartyItem } from '../../core/party-pack/party-pack-records';

/** Every party and extra has two prices, and may be a courtesy in either list. */
export type PriceList = 'individual' | 'freepass';

/** The tier on sale, or one of the later ones. */
export type PriceTier = 'current' | 2 | 3;

const PRICE_FIELDS = {
  individual: { current: 'valorIndividual', 2: 'valorIndividualSegundoLote', 3: 'valorIndividualTerceiroLote' },
  freepass: { current: 'valorFreepass', 2: 'valorFrepassSegundoLote', 3: 'valorFrepassTerceiroLote' },
} as const;

export const priceListOf = (individual?: boolean): PriceList => (individual ? 'individual' : 'freepass');

export function priceOf(item: PartyItem, list: PriceList, tier: PriceTier = 'current'): Reais | undefined {
  return item[PRICE_FIELDS[list][tier]];
}

export function isCourtesy(item: PartyItem, list: PriceList): boolean {
  return Boolean(list === 'individual' ? item.cortesiaInidividual : item.cortesiaFreepass);
}

/** Courtesies count at their price, as they do in the order: it is for the server to price them 0. */
export function totalOf(items: readonly PartyItem[], list: PriceList): Reais {
  return sumReais(items.map((item) => priceOf(item, list)));
}

export function totalWithoutCourtesies(items: readonly PartyItem[], list: PriceList): Reais {
  return totalOf(
    items.filter((item) => !isCourtesy(item, list)),
    list,
  );
}

/** What comes off a free pass that is paid at once. */
export interface Reductions {
  percent?: number | null;
  coupon?: Reais | null;
}

/** A free pass paid at once: the discount is on its parties alone, the coupon comes after it. None without a discount. */
export function discountedTotal(items: readonly PartyItem[], { percent, coupon }: Reductions): Reais | undefined {
  if (!readAmount(percent)) return undefined;
  const parties = items.filter(({ grupo }) => grupo === ExtraGroup.BALADAS);
  const discount = percentOfReais(totalOf(parties, 'freepass'), percent);
  return Math.max(0, subtractReais(totalOf(items, 'freepass'), sumReais([discount, coupon])));
}
