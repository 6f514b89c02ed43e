/*
 * Checks the fault and the brand found for a typed card.
 */
import { cardBrand, cardFault } from './card-rules';

describe('a typed card', () => {
  // With both fields wrong, the expiry is named first.
  it.each([
    [{ expiry: '12 / 20', cvv: '123' }, undefined],
    [{ expiry: '13 / 27', cvv: '1' }, 'TEXT.creditCard.validators.txt4'],
    [{ expiry: '12/27', cvv: '12' }, 'TEXT.creditCard.validators.txt2'],
    [{ expiry: '12/27' }, 'TEXT.creditCard.validators.txt2'],
  ])('%j has the fault %j', (card, fault) => expect(cardFault(card)).toBe(fault));

  // 438935 also starts like Visa and 3841 like Diners Club: the order of the brands decides.
  it.each([
    ['4111 1', 'Visa'],
    ['4389 35', 'Elo'],
    ['3841', 'Hipercard'],
    ['3852', 'Diners Club'],
    ['9', undefined],
  ])('that begins with %s is of %j', (number, brand) => expect(cardBrand(number)).toBe(brand));
});
