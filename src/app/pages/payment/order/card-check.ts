import { Reais } from '../../../core/money/money';
import { readExpiry } from '../../../core/payment/payment-payloads';
import { CardModel } from '../../../core/payment/payment-records';

const CVV_MINIMUM_LENGTH = 3;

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
  for (const { expiry, cvv = '' } of cards) {
    if (!readExpiry(expiry)) return { message: 'TEXT.creditCard.validators.txt4' };
    if (cvv.length < CVV_MINIMUM_LENGTH) return { message: 'TEXT.creditCard.validators.txt2' };
  }
  return second && (first.valorParcial ?? 0) < minimum ? {} : undefined;
}
