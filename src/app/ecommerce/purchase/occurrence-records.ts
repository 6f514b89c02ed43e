/** Something that has happened to the cart, or stands in its way. */
export interface Occurrence {
  codigo: string;
  descricao?: string;
  cupom?: CouponRemovalImpact | null;
}

/** What a coupon grants. */
export interface BonusProduct {
  quantidade: number;
  nomeComercial: string;
  /** A moment, not a day. */
  dataFimVigencia: string;
}

/** What comes with a coupon, and goes with it. */
export interface CouponRemovalImpact {
  produtosBonificados?: BonusProduct[] | null;
}
