/** Every amount in the records is a whole number of these. A route converts where its service speaks in reais. */
export type Centavos = number;

const DECIMAL = new Intl.NumberFormat('pt-BR', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

export function toReais(amount: Centavos): number {
  return amount / 100;
}

export function toCentavos(reais: number): Centavos {
  return Math.round(reais * 100);
}

/** "1.890,00" */
export function decimalText(amount: Centavos): string {
  return DECIMAL.format(toReais(amount));
}

/** "R$ 1.890,00" */
export function moneyText(amount: Centavos): string {
  return `R$ ${decimalText(amount)}`;
}

/** Equal parts that add up: the first takes what doesn't divide. */
export function split(total: Centavos, parts: number): Centavos[] {
  const each = Math.floor(total / parts);
  return Array.from({ length: parts }, (_, index) => (index ? each : total - each * (parts - 1)));
}
