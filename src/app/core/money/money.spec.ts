/*
 * Pins down how amounts are read, rounded to the centavo and printed, and that the two units
 * cannot be mixed.
 */
import { Centavos, Reais, divideReais, formatCentavos, formatReais, percentOfReais } from './money';
import { subtractReais, sumReais, toCentavos, toReais } from './money';

/**
 * The formatter puts a non-breaking blank after the symbol; the expected texts are typed with a
 * plain one.
 */
const blanks = (text: string): string => text.replaceAll('\u00a0', ' ');

describe('money', () => {
  // -0.001 reais rounds to -0 centavos, which would print with a minus sign if 0 were not added.
  it.each<[number | string | null | undefined, string]>([
    [1234.5, 'R$ 1.234,50'],
    ['1234.50', 'R$ 1.234,50'],
    ['1.234,50', 'R$ 1.234,50'],
    ['R$ 1.234.567', 'R$ 1.234.567,00'],
    [1.005, 'R$ 1,01'],
    [0, 'R$ 0,00'],
    [-0.001, 'R$ 0,00'],
    [-5, '-R$ 5,00'],
    ...[NaN, Infinity, '', ' ', '12 reais', '1,2,3', null, undefined].map((none): [typeof none, string] => [none, '']),
  ])('prints %j reais as %j', (amount, text) => expect(blanks(formatReais(amount))).toBe(text));

  it.each([
    [123450, 'R$ 1.234,50'],
    ['99', 'R$ 0,99'],
    [100.5, 'R$ 1,01'],
    [990 / 0, ''],
    [null, ''],
  ])('prints %j centavos as %j', (amount, text) => expect(blanks(formatCentavos(amount))).toBe(text));

  it('prints without the symbol', () => expect(formatCentavos(123450, 'plain')).toBe('1.234,50'));

  // 15 per cent of 10010 centavos is 1501.5, which rounds up to 1502, or 15.02 reais. The sum adds
  // 8990, 7990 and 9990 as whole centavos, so no binary fractions pile up.
  it.each([
    ['a sum', sumReais([89.9, '79.90', 99.9, null]), 269.7],
    ['a difference', subtractReais(349.9, 100.15), 249.75],
    ['half a centavo of a discount', percentOfReais(100.1, 15), 15.02],
    ['a discount that is not there', percentOfReais(100, undefined), 0],
    ['a third', divideReais(100, 3), 33.33],
    ['half a centavo of a part', divideReais(2.01, 2), 1.01],
    ['no parts', divideReais(100, 0), undefined],
    ['reais in centavos', toCentavos(19.99), 1999],
    ['centavos in reais', toReais(15050), 150.5],
  ])('works out %s to the centavo', (_, result, expected) => expect(result).toBe(expected));

  it('does not compile with one unit in place of the other', () => {
    const [centavos, reais]: [Centavos, Reais] = [100, 1];
    // @ts-expect-error centavos are not reais
    formatReais(centavos);
    // @ts-expect-error reais are not centavos
    formatCentavos(reais);
  });
});
