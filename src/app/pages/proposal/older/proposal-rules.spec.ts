/*
 * Pins down the rules of the older proposal with plain numbers: the installment line and the next
 * step of a passenger or a responsible.
 */
import { installmentLine, passengerStep, responsibleStep } from './proposal-rules';

describe('the older proposal', () => {
  // The total of 3000 already has the discount taken off: 3000 / 10 gives 300, and (3000 + 500) /
  // 10 gives 350. `toEqual` passes over an undefined `before`, so the first row needn't name it.
  it.each([
    [
      { qtdAgencia: 10, desconto: 0 },
      { count: 10, each: 300 },
    ],
    [
      { qtdAgencia: 10, desconto: 500 },
      { count: 10, each: 300, before: 350 },
    ],
    [{ qtdAgencia: 0 }, undefined],
  ])('installments of %j', (plots, line) => {
    expect(installmentLine({ aPrazo: { valorTotal: 3000 }, ...plots })).toEqual(line);
  });

  it('leads a passenger by his step, unless the trip is bought', () => {
    expect([1, 2, 3, 5].map((step) => passengerStep(step, false))).toEqual([
      'register',
      'nameResponsible',
      'wait',
      'wait',
    ]);
    // Step 1 alone would give `register`; the purchase outweighs it.
    expect(passengerStep(1, true)).toBe('bought');
  });

  // Step 1 belongs to a passenger and stands here for any step without a case of its own.
  it.each([
    [6, 'medicalRecord'],
    [7, 'PaymentIntroPage'],
    [8, 'PaymentResponsiblePage'],
    [9, 'PaymentSentPage'],
    [1, 'medicalRecord'],
  ])('leads a responsible at step %i to %s', (step, next) => {
    expect(responsibleStep(step, true)).toBe(next);
  });

  it('sells the trip to who is done with another, or with an order that was cancelled', () => {
    expect(responsibleStep(9, false)).toBe('PaymentResponsiblePage');
  });
});
