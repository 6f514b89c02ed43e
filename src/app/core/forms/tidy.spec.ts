/*
 * Feeds whole field texts to two of the tidying functions and compares what they return.
 */
import { amountFromTheRight, shortYear } from './tidy';

describe('amountFromTheRight', () => {
  it.each([
    ['1', '0,01'],
    ['0,012', '0,12'],
    ['999,999', '9.999,99'],
    ['1.234,5', '123,45'],
    ['0,0', ''],
    ['R$ 1.234.567,89', '1.234.567,89'],
    ['1.234.567,891', '1.234.567,89'],
  ])('%j reads %j', (typed, shown) => expect(amountFromTheRight(typed)).toBe(shown));
});

describe('shortYear', () => {
  // '1201' stays, because 20 counts as a century only behind a complete month; '05 / 20' still
  // lacks the next digit.
  it.each([
    ['05/2027', '05/27'],
    ['5/2027', '05/27'],
    ['2027-05', '05/27'],
    ['052027', '05/27'],
    [' 05-2027 ', '05/27'],
    ['05 / 20', '05 / 20'],
    ['1201', '1201'],
  ])('%j reads %j', (typed, shown) => expect(shortYear(typed)).toBe(shown));
});
