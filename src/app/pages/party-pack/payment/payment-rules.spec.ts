/*
 * Pins down the amounts and texts of the payment rules with tables of worked cases. The instalment
 * cases build a bill from prices, and the expected lists tell texts from numbers, because a
 * discounted single payment is a number and the others are texts.
 */
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import { GenericPaymentData, GenericPaymentMethod } from '../../../core/party-pack/party-purchase';
import { Reductions } from '../prices';
import { Bill, installmentRows, methodDescription } from './payment-rules';

/**
 * Marked as selected, since installmentRows takes its count from the chosen method.
 */
const method = (installments: number) => ({ installments, selected: true }) as GenericPaymentMethod;

/**
 * Prices in b belong to parties and get the percentage; those in o are other items and pay in
 * full.
 */
function bill(freepass: boolean, totalValue: number, reductions: Reductions, b: number[] = [], o: number[] = []): Bill {
  const items = (grupo: string, prices: number[]) => prices.map((valorFreepass) => ({ grupo, valorFreepass }));
  const data = { methods: [method(3)], totalValue, metadata: { freepass } } as GenericPaymentData;
  return { data, reductions, parties: [...items('B', b), ...items('P', o)] as PartyItem[] };
}

// For the halves: 15 percent of 100.10 is 15.015, rounded to 15.02, which leaves 85.08. For the
// floor: 100 - 10 - 95 is -5, so 0 is charged.
it.each<[string, Bill, (string | number)[]]>([
  [
    'single parties get no discount',
    bill(false, 100, { percent: 10, coupon: 20 }, [120]),
    ['100.00', '50.00', '33.33'],
  ],
  ['a free pass without a percentage', bill(true, 80, { coupon: 20 }, [100]), ['80.00', '40.00', '26.67']],
  [
    'discount on the parties, then the coupon',
    bill(true, 160, { percent: 10, coupon: 20 }, [100, 50], [30]),
    [145, '80.00', '53.33'],
  ],
  ['halves go up', bill(true, 100.1, { percent: 15 }, [100.1]), [85.08, '50.05', '33.37']],
  ['never below nothing', bill(true, 5, { percent: 10, coupon: 95 }, [100]), [0, '2.50', '1.67']],
  ['no party among the items', bill(true, 2.01, { percent: 10 }, [], [2.01]), [2.01, '1.01', '0.67']],
])('the instalments: %s', (_, given, values) => {
  expect(installmentRows(given).map(({ value }) => value)).toEqual(values);
});

// A percentage of 0 reads like a missing one, and without a free pass the percentage is ignored.
it.each([
  [true, 10, 1, 'À vista com desconto de 10%'],
  [true, 10, 6, 'À vista com desconto de 10% ou em até 6 vezes'],
  [true, undefined, 1, 'À vista'],
  [true, 0, 6, 'Em até 6 vezes'],
  [false, 10, 3, 'Em até 3 vezes'],
])('free pass %s with %s per cent in %i', (freepass, percent, installments, text) => {
  expect(methodDescription(method(installments), bill(freepass, 1, { percent }))).toBe(text);
});
