/*
 * Pins which blocks `refundTexts` gives, and in which order.
 */
import { refundTexts } from './refund-rules';

const CARD = expect.stringMatching(/^Estorno/);
const MIXED = expect.stringMatching(/via boleto.*via cartão/);
/**
 * Does not match the mixed text, which has other words between "depósito" and "será".
 */
const DEPOSIT = expect.stringMatching(/o depósito será realizado/);

describe('the end of a refund', () => {
  it.each([
    [false, 0, [CARD]],
    [false, 1, [CARD]],
    [false, 2, [CARD, MIXED]],
    [true, 0, []],
    [true, 1, [DEPOSIT]],
    [true, 3, [MIXED]],
  ])('by deposit: %s, with %i orders', (byDeposit, orders, blocks) => {
    expect(refundTexts(byDeposit, orders).map((block) => block.join(' '))).toEqual(blocks);
  });
});
