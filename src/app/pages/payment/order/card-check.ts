import { Reais } from '../../../core/money/money';
import { cardFault } from '../../../core/payment/card-rules';
import { CardModel } from '../../../core/payment/payment-records';

/**
 * What keeps the cards from being sent; nothing when they may go. An obstacle without a message is one that the form
 * shows by itself. The number, the name and an expiry in the past are the server's to refuse.
 */
export function cardObstacle(
  [first, second]: readonly [CardModel, CardModel?],
  minimum: Reais = 0,
): { message?: string } | undefined {
  const cards = second ? [first, second] : [first];
  if (cards.some(({ expiry }) => !expiry)) return {};
  const message = cards.map(cardFault).find(Boolean);
  if (message) return { message };
  return second && (first.valorParcial ?? 0) < minimum ? {} : undefined;
}
