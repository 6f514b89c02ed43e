/*
 * Checks that the shares of two cards add up to the total, to the cent.
 */
import { evenShares, typedShares } from './card-split';

describe('the split between two cards', () => {
  // An odd cent falls to either card, as `toFixed` rounds the binary half.
  it.each([
    [1000.01, 500.01, 500],
    [999.99, 499.99, 500],
    [12.25, 6.12, 6.13],
    [100.01, 50, 50.01],
    [1234.57, 617.29, 617.28],
  ])('halves %d into %d and %d', (total, ...shares) =>
    expect(evenShares({ total, minimum: 0, installments: 1 })).toEqual(shares),
  );

  // A total below the minimum, 50 against 60, caps the first share at -10, which is raised to 0.
  it.each([
    [1000, 100, 950, [900, 100]],
    [1000, 100, 50, [50, 950]],
    [349.9, 30, 100.15, [100.15, 249.75]],
    [50, 60, 10, [0, 50]],
  ])('of %d with a minimum of %d, typing %d gives %j', (total, minimum, typed, shares) =>
    expect(typedShares({ total, minimum, installments: 1 }, typed)).toEqual(shares),
  );
});
