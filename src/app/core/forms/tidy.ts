/** Puts right what was typed, pasted or filled in, before a mask or a check sees it. */
export type Tidy = (text: string) => string;

/** A key filter; the expression must be global. */
export const without =
  (unwanted: RegExp): Tidy =>
  (text) =>
    text.replace(unwanted, '');

/** The phone fills in a birthday with the year first. */
export const dayFirst: Tidy = (text) => text.replace(/^(\d{4})-(\d\d)-(\d\d)$/, '$3/$2/$1');

/**
 * A card that is good until "5/2035" or "2035-05" would have run out in 2020 once it is masked. The century goes as soon
 * as the next digit of the year is typed.
 */
export const shortYear: Tidy = (text) =>
  text
    .trim()
    .replace(/^20(\d\d)-(\d\d)$/, '$2/$1')
    .replace(/^(\d\d|\d(?=\D))\D*20(\d\d?)$/, '$1/$2')
    .replace(/^(\d)\//, '0$1/');

const AMOUNT_DIGITS = 9;

/** As at a cash machine: each digit comes in as the last centavo. 1, 12, 123456 read "0,01", "0,12", "1.234,56". */
export const amountFromTheRight: Tidy = (text) => {
  const digits = text.replace(/\D/g, '').replace(/^0+/, '').slice(0, AMOUNT_DIGITS);
  if (!digits) return '';
  const padded = digits.padStart(3, '0');
  return `${padded.slice(0, -2).replace(/\B(?=(\d{3})+$)/g, '.')},${padded.slice(-2)}`;
};
