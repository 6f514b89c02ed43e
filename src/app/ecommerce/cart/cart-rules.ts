import { nameText } from '../../core/text/pipes';
import { CartItem, CartSummary } from './cart-records';

/** What is being paid, and for whom, in one line. */
export function boughtText(items: readonly CartItem[], beneficiaries: readonly string[]): string {
  const listed = (names: readonly string[]): string => new Intl.ListFormat('pt-BR').format(names.map(nameText));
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
