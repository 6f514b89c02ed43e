/*
 * Pins down the rules of the offer page, mostly as tables: where the buy button leads, when a
 * student just waits, how prices are derived, and how the player's address is extended. Each buyer
 * is a base record with a few fields overridden, so a row shows what decides its case. The rules
 * are plain functions, so nothing has to be set up.
 */
import { BuyStep, Buyer, buyStep, isComplete, offerPrices, playerAddress, waitsForResponsible } from './offer-rules';

describe('the buy button', () => {
  // Has no `etapaId`. The rows supply it, except the last, where a cancellation is decided before
  // the step is looked at.
  const student: Buyer = {
    tipo: 0,
    linked: false,
    complete: false,
    buysAgain: false,
    ordered: false,
    upgrading: false,
  };
  const parent: Buyer = { ...student, tipo: 1, linked: true, complete: true };
  // `complete` stays false, and still a registered teacher gets to the kit: only a responsible is
  // held up by an incomplete record.
  const teacher: Buyer = { ...student, tipo: 3, linked: true };

  it.each<[string, Buyer, BuyStep]>([
    ['a student who is not registered', { ...student, etapaId: 1 }, { to: 'register' }],
    ['a student without a responsible', { ...student, etapaId: 2 }, { to: 'nameResponsible' }],
    ['a student who has paid for another trip', { ...student, etapaId: 5 }, { to: 'wait' }],
    ['a student whose order was cancelled', { ...student, etapaId: 5, buysAgain: true }, { to: 'wait' }],
    ['a teacher who is not registered', { ...teacher, etapaId: 1 }, { to: 'register' }],
    ['a registered teacher', { ...teacher, etapaId: 6 }, { to: 'kit' }],
    ['a teacher at step 8', { ...teacher, etapaId: 8 }, { to: 'kit' }],
    ['a parent at step 6', { ...parent, etapaId: 6 }, { to: 'ownData' }],
    ['a parent at step 7', { ...parent, etapaId: 7 }, { to: 'ownData' }],
    ['a parent at step 8', { ...parent, etapaId: 8 }, { to: 'kit', responsiblePays: true }],
    ['one whose record is incomplete', { ...parent, etapaId: 8, complete: false }, { to: 'ownData' }],
    ['an upgrade at step 8', { ...parent, etapaId: 8, upgrading: true }, { to: 'payment', responsiblePays: true }],
    ['a parent who has ordered', { ...parent, etapaId: 9, ordered: true }, { to: 'orderPlaced' }],
    ['a parent who has ordered another trip', { ...parent, etapaId: 9 }, { to: 'kit', responsiblePays: true }],
    ['an upgrade at step 9', { ...parent, etapaId: 9, upgrading: true }, { to: 'payment' }],
    ['a parent at a step of students', { ...parent, etapaId: 1 }, { to: 'nowhere' }],
    ['after a cancellation, at any step', { ...parent, etapaId: 9, buysAgain: true }, { to: 'kit' }],
    ['the same with an incomplete record', { ...parent, buysAgain: true, complete: false }, { to: 'ownData' }],
  ])('%s', (_, buyer, step) => {
    // A `responsiblePays` that the row does not name makes it fail, as toEqual overlooks only
    // undefined properties.
    expect(buyStep(buyer)).toEqual(step);
  });

  it('needs the phone of the responsible, and no empty name', () => {
    // The first record passes without any `respName`: a missing name is accepted, an empty one is
    // not.
    const records = [{ respNumberCel: '1' }, { respName: '', respNumberCel: '1' }, { respName: 'Ana' }];
    expect(records.map(isComplete)).toEqual([true, false, false]);
  });

  it('gives way to the waiting note only for students at steps 3 and 4', () => {
    expect([2, 3, 4, 5].filter((etapaId) => waitsForResponsible({ tipo: 0, etapaId }))).toEqual([3, 4]);
    expect(waitsForResponsible({ tipo: 3, etapaId: 3 })).toBe(false);
  });
});

describe('the prices of an offer', () => {
  const plots = { aVista: { valorTotal: 2090 }, aPrazo: { valorTotal: 2490 }, qtdAgencia: 10, qtdParcelasBoleto: 4 };

  // Without a discount `qtdAgencia` counts, so (2490 - 90) / 10 = 240; with one it is
  // `qtdParcelasBoleto`, so (2490 - 90) / 4 = 600. A count of 0 leaves the installments out
  // instead of dividing by it.
  it.each([
    [
      { taxaEmbarque: 90, desconto: 0 },
      { cash: 2000, saysCash: true, installments: { count: 10, each: 240 } },
    ],
    [
      { taxaEmbarque: 90, desconto: 300 },
      { before: 2300, cash: 2000, saysCash: true, installments: { count: 4, each: 600 } },
    ],
    [
      { taxaEmbarque: 0, desconto: 300 },
      { before: 2390, cash: 2090, saysCash: false, installments: { count: 4, each: 622.5 } },
    ],
    [{ qtdAgencia: 0 }, { cash: 2090, saysCash: true }],
    [{ aVista: undefined }, undefined],
  ])('%j', (changes, prices) => {
    // toEqual lets an undefined `before` or `installments` pass as absent; toStrictEqual would
    // not.
    expect(offerPrices({ ...plots, ...changes })).toEqual(prices);
  });
});

// The parameter has to stand before the `#`, or it would belong to the fragment and not to the
// query.
it.each([
  ['https://v.example/1', 'https://v.example/1?transparent=0'],
  ['https://v.example/1?h=key', 'https://v.example/1?h=key&transparent=0'],
  ['https://v.example/1#t=5', 'https://v.example/1?transparent=0#t=5'],
  [undefined, undefined],
])('the player for %s', (address, player) => {
  expect(playerAddress(address)).toBe(player);
});
