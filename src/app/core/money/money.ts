/*
 * The trip's checkout counts in centavos, the shop and the party packs in reais. A field of a record is typed with its
 * unit, and the compiler then refuses it wherever the other one is wanted. Sums and shares are worked out in centavos.
 */
export type Centavos = number & { readonly unit?: 'centavos' };
export type Reais = number & { readonly unit?: 'reais' };

/** An amount as it may come from a server or a field: also as a text, or not at all. */
export type Sent<Unit extends Centavos | Reais> = Unit | string | null | undefined;

const STYLES: Readonly<Record<MoneyStyle, Intl.NumberFormatOptions>> = {
  symbol: { style: 'currency', currency: 'BRL' },
  plain: { minimumFractionDigits: 2, maximumFractionDigits: 2 },
};
/** Made when first used: the first one is slow, and this file also comes with pages that print no amount. */
const formatters: Partial<Record<MoneyStyle, Intl.NumberFormat>> = {};

/** Reads `1234.5`, `"1234.50"`, `"1.234,50"` and `"R$ 1.234,50"`; nothing for what is no amount. */
export function readAmount(value: number | string | null | undefined): number | undefined {
  if (typeof value !== 'string') return Number.isFinite(value) ? (value as number) : undefined;
  const text = value.replace(/R\$|\s/g, '');
  if (/^-?\d+(\.\d+)?$/.test(text)) return Number(text);
  if (/^-?(\d+|\d{1,3}(\.\d{3})+)(,\d+)?$/.test(text)) return Number(text.replaceAll('.', '').replace(',', '.'));
  return undefined;
}

/** Whole centavos, halves up. */
function roundCentavos(amount: Centavos): Centavos {
  // Binary fractions put many a half just below it (1.005 × 100 is 100.49999999999999). Adding 0 turns -0 into 0.
  return Math.round(Number(amount.toPrecision(15))) + 0;
}

/** For working out prices: what is missing counts as nothing to pay. */
export function toCentavos(amount: Sent<Reais>): Centavos {
  return roundCentavos((readAmount(amount) ?? 0) * 100);
}

export function toReais(amount: Sent<Centavos>): Reais {
  return roundCentavos(readAmount(amount) ?? 0) / 100;
}

export function roundReais(amount: Sent<Reais>): Reais {
  return toReais(toCentavos(amount));
}

export function sumReais(amounts: readonly Sent<Reais>[]): Reais {
  return toReais(amounts.reduce<number>((sum, amount) => sum + toCentavos(amount), 0));
}

export function subtractReais(amount: Sent<Reais>, less: Sent<Reais>): Reais {
  return toReais(toCentavos(amount) - toCentavos(less));
}

/** So many per cent of an amount, to the centavo. */
export function percentOfReais(amount: Sent<Reais>, percent: number | string | null | undefined): Reais {
  return toReais((toCentavos(amount) * (readAmount(percent) ?? 0)) / 100);
}

/** One of so many equal parts, to the centavo; nothing when there are no parts. */
export function divideReais(amount: Sent<Reais>, parts: number): Reais | undefined {
  return parts > 0 ? toReais(toCentavos(amount) / parts) : undefined;
}

/** `plain` leaves the symbol out: `1.234,50`. */
export type MoneyStyle = 'symbol' | 'plain';

/** `R$ 1.234,50`, with a blank that never breaks; the empty text for what is no amount. */
export function formatReais(amount: Sent<Reais>, style: MoneyStyle = 'symbol'): string {
  if (readAmount(amount) === undefined) return '';
  return (formatters[style] ??= new Intl.NumberFormat('pt-BR', STYLES[style])).format(roundReais(amount));
}

export function formatCentavos(amount: Sent<Centavos>, style: MoneyStyle = 'symbol'): string {
  return readAmount(amount) === undefined ? '' : formatReais(toReais(amount), style);
}
