/*
 * Feeds sample values to the form validators through a `FormControl` and compares the error
 * record, where null means valid. `CASES` serves the rules whose failure is the plain record under
 * their own name. The street, birth date and range rules have a table of their own, because their
 * records carry more or stand under another key. At the end the date pattern is held against the
 * calendar of JavaScript's `Date`.
 */
import { FormControl, ValidatorFn } from '@angular/forms';
import * as validators from './validators';

/**
 * `rules` keeps what is left of the exports, and the type of `CASES` is derived from its keys. A
 * new export of the validators therefore fails the type check until it has a row below or is taken
 * out here.
 */
const { rangevalidator, RegexConstants, ...rules } = validators;
const range = rangevalidator(1, 10);

/** Values that pass, and values that fail with the plain record under the rule's own name. */
const CASES: Readonly<
  Record<Exclude<keyof typeof rules, 'streetvalidator' | 'datevalidatorresp'>, [passes: unknown[], fails: unknown[]]>
> = {
  phonevalidator: [
    ['', null, '(11) 3456-7890', '(11) 9 8765-4321'],
    // Nine digits in the mobile mask are as long as a landline.
    ['(11) 9 8765-43', '(11) 9 8765-432', '11987654321', 'abcdefghijklmn'],
  ],
  emailvalidator: [
    ['', 'ana@escola.com.br', 'ana.b-c+1@x.co', '"ana b"@x.co'],
    ['ana', 'ana@x', 'ana@x.c', 'ana..b@x.co', '.ana@x.co', 'ana@x.co ', 'a b@x.co', 'a@b@x.co'],
  ],
  namevalidator: [
    ['', 'Ana', 'josé', 'Éva', "D'Ávila", 'Maria da Silva', 'Sá', 'li', 'Wu'],
    ['L', 'L.', 'L2', 'Ana 2', '123'],
  ],
  cpfvalidator: [
    ['', '123.456.789-09', '12345678909'],
    ['123.456.789-08', '111.111.111-11', '123.456.789-0'],
  ],
  passwordvalidator: [
    [null, '123456'],
    ['', '12345'],
  ],
  rgvalidator: [
    ['', '12.345', '1234-X'],
    ['0000', '123', 'abcd'],
  ],
  textvalidator: [
    ['', 'Rua', 'é bom'],
    ['a1', '12'],
  ],
  cepvalidator: [
    ['', '12345-678'],
    ['12345-67', '1234567890'],
  ],
  birthDate: [
    ['14/03/2009', ''],
    ['31/02/2009', '14/03/20', '14/03'],
  ],
  datevalidator: [
    [null, '29/02/2024', '1-1-99', '31.12.9999', '29/02/2000'],
    ['', '29/02/2023', '29/02/1900', '31/04/2020', '31/02/2024', '01/01/1599', '01/01-2020', '1/1/202', '00/01/2020'],
  ],
  statevalidator: [
    [35, 'SP'],
    ['', null, undefined, 0],
  ],
  numbervalidator: [
    [12, '12'],
    ['', null],
  ],
  numeroenderecovalidator: [['', '1234567890'], ['12345678901']],
};

describe('validators', () => {
  it.each(Object.entries(CASES))('%s', (key, [passes, fails]) => {
    // The key of the row serves twice: it finds the rule and it is the key expected in the error.
    const rule = rules[key as keyof typeof CASES];
    // One test runs through many values, so the value goes along as the message that tells which
    // one failed.
    for (const value of passes) expect(rule(new FormControl(value)), `${value}`).toBeNull();
    for (const value of fails) expect(rule(new FormControl(value)), `${value}`).toEqual({ [key]: { valid: false } });
  });

  // The flag tells the two reasons apart: 'éden das flores' has no capital and gives false, 41
  // letters are over the limit of 40 and give true.
  const tooLong = (limiteUltrapassado: boolean): object => ({ streetvalidator: { valid: false, limiteUltrapassado } });
  // Status 2 is no case here, since the validator turns it into null.
  const status = (value: 1 | 3): object => ({ datevalidatorresp: { status: value } });
  const outOfRange = { rgvalidator: { valid: false } };
  // On 1 January the birthday has already come, whatever day the test runs, so the age is exact.
  // The two-digit day and month also give the ten characters without which the validator answers
  // status 1.
  const yearsAgo = (years: number): string => `01/01/${new Date().getFullYear() - years}`;

  // The names repeat, so `%#` adds the index of the row to the title. The last row matters because
  // `Number(' ')` is 0, which lies within 0 to 10: only the check for blank text keeps it out.
  it.each<[string, ValidatorFn, unknown, object | null]>([
    ['street', rules.streetvalidator, '', null],
    ['street', rules.streetvalidator, 'Rua das Flores, 12', null],
    ['street', rules.streetvalidator, 'Éden', null],
    ['street', rules.streetvalidator, 'Sé', null],
    ['street', rules.streetvalidator, 'éden das flores', tooLong(false)],
    ['street', rules.streetvalidator, 'A'.repeat(40), null],
    ['street', rules.streetvalidator, 'A'.repeat(41), tooLong(true)],
    ['birth date', rules.datevalidatorresp, null, null],
    ['birth date', rules.datevalidatorresp, yearsAgo(30), null],
    ['birth date', rules.datevalidatorresp, yearsAgo(10), status(3)],
    ['birth date', rules.datevalidatorresp, '31/02/1990', status(1)],
    ['birth date', rules.datevalidatorresp, '1/01/1990', status(1)],
    ['birth date', rules.datevalidatorresp, 'aaaaaaaaaa', status(1)],
    ['birth date', rules.datevalidatorresp, '', status(1)],
    ['range', range, '10', null],
    ['range', range, 1, null],
    ['range', range, '9.5', null],
    ['range', range, 11, outOfRange],
    ['range', range, 'a', outOfRange],
    ['range', range, '', outOfRange],
    ['range', range, null, outOfRange],
    ['range from 0', rangevalidator(0, 10), 0, null],
    ['range from 0', rangevalidator(0, 10), ' ', outOfRange],
  ])('%s: %#', (_, rule, value, error) => expect(rule(new FormControl(value))).toEqual(error));

  it('knows the calendar', () => {
    // 1700 and 2100 are divisible by 4 and yet have no 29 February, while 1600, 2000 and 2400 have
    // one. 1600 is also the first four-digit year that the pattern takes.
    for (const year of [1600, 1700, 1999, 2000, 2023, 2024, 2100, 2400]) {
      for (let month = 1; month <= 12; month++) {
        // `Date.UTC` counts months from 0, so `month` means the following one here, and its day 0
        // is the last day of the month before: (2024, 2, 0) is 29 February.
        const last = new Date(Date.UTC(year, month, 0)).getUTCDate();
        // Going on to 32 gives months of 31 days a day that must fail, too.
        for (let day = 1; day <= 32; day++) {
          const text = `${day}/${month}/${year}`;
          expect(RegexConstants.date.test(text), text).toBe(day <= last);
        }
      }
    }
  });
});
