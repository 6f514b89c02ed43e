import { readExpiry } from './payment-payloads';
import { CardModel } from './payment-records';

export const CVV_MINIMUM_LENGTH = 3;

/** Key of the text that says why a card can't be sent. Whether it has run out is for its issuer to say. */
export function cardFault({ expiry, cvv = '' }: CardModel): string | undefined {
  if (!readExpiry(expiry)) return 'TEXT.creditCard.validators.txt4';
  return cvv.length < CVV_MINIMUM_LENGTH ? 'TEXT.creditCard.validators.txt2' : undefined;
}

/** Elo and Hipercard come first: some of their ranges lie within those of the others. */
const BRANDS: readonly [name: string, start: RegExp][] = [
  [
    'Elo',
    /^(40117[89]|431274|438935|451416|457393|45763[12]|504175|506699|5067|509|627780|636297|636368|650[0459]|6516|6550)/,
  ],
  ['Hipercard', /^(606282|3841)/],
  ['Visa', /^4/],
  ['Mastercard', /^(5[1-5]|2[2-7])/],
  ['American Express', /^3[47]/],
  ['Diners Club', /^3(0[0-5]|[68])/],
];

/** For the picture alone: a card of no known brand is sent like any other. */
export function cardBrand(number: string): string | undefined {
  const digits = number.replace(/\D/g, '');
  return BRANDS.find(([, start]) => start.test(digits))?.[0];
}
