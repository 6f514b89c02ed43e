import { Reais, roundReais, subtractReais } from '../money/money';

/** An amount that two cards may share. */
export interface SplitOffer {
  readonly total: Reais;
  /** The least that one card is to carry. */
  readonly minimum: Reais;
  readonly installments: number;
}

/** The two shares always add up to the total. */
export type CardShares = readonly [first: Reais, second: Reais];

export function evenShares({ total }: SplitOffer): CardShares {
  const second = Number((total / 2).toFixed(2));
  return [subtractReais(total, second), second];
}

/** The first card takes what was typed, but leaves the second its minimum. */
export function typedShares({ total, minimum }: SplitOffer, typed: Reais): CardShares {
  const first = Math.max(Math.min(roundReais(typed), subtractReais(total, minimum)), 0);
  return [first, subtractReais(total, first)];
}
