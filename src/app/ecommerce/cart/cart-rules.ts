import { CartItem, CartSummary } from './cart-records';

/** The server writes names in capitals: "CAMISETA OFICIAL" is shown as "Camiseta Oficial". */
export function capitalizeWords(name: string): string {
  return name.toLocaleLowerCase('pt-BR').replace(/(?<=^|\s)\p{L}/gu, (letter) => letter.toLocaleUpperCase('pt-BR'));
}

/** What is being paid, and for whom, in one line. */
export function boughtText(items: readonly CartItem[], beneficiaries: readonly string[]): string {
  const listed = (names: readonly string[]): string => new Intl.ListFormat('pt-BR').format(names.map(capitalizeWords));
  return [listed(items.map(({ nomeComercial }) => nomeComercial)), listed(beneficiaries)]
    .filter(Boolean)
    .join(' para ');
}

/** Whether a person who agreed to the one has agreed to the other. */
export function isSameDeal(shown: CartSummary, now: CartSummary): boolean {
  const deal = ({ itens, valorTotal, planoPagamento }: CartSummary): string =>
    JSON.stringify([itens?.map(({ id, quantidade }) => [id, quantidade]), valorTotal, planoPagamento]);
  return deal(shown) === deal(now);
}
