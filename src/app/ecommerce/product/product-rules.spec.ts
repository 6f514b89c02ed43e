/*
 * Checks when the trip may be bought, which word stands for an order's status and where the buyer
 * is led next. Tables of cases run straight through the rule functions, each row giving only the
 * fields those functions read, so no session or component has to be set up.
 */
import { buyerStep, getStatusCompra, purchaseBlock } from './product-rules';

describe('buying the trip', () => {
  it.each([
    [0, 3, undefined, 'waiting', undefined],
    [0, 4, 858, 'waiting', 'pendente'],
    [0, 5, undefined, 'waiting', undefined],
    [0, 5, 859, 'ordered', 'concluído'],
    [3, 3, undefined, undefined, undefined],
    [1, 9, 859, 'ordered', 'concluído'],
    [1, 9, 879, 'ordered', 'em manuseio'],
    [1, 9, 1358, 'ordered', undefined],
    [1, 8, 860, undefined, 'cancelado'],
  ])('user kind %i at step %i with order %s: %s, "%s"', (tipo, etapaId, status, block, word) => {
    // `id` is there for the type alone. Status 1358 counts as an order yet has no word, which is
    // why both results are checked in each row.
    expect(purchaseBlock({ tipo, etapaId }, { id: 1, pedidoApp: { status } })).toBe(block);
    expect(getStatusCompra(status)?.word).toBe(word);
  });

  it.each([
    [{ tipo: 0, etapaId: 1 }, 'passengerData'],
    [{ tipo: 0, etapaId: 2 }, 'responsiblesData'],
    [{ tipo: 0, etapaId: 5 }, undefined],
    [{ tipo: 1, etapaId: 6 }, 'ownData'],
    [{ tipo: 1, etapaId: 7 }, 'ownData'],
    [{ tipo: 1, etapaId: 8 }, 'checkOwnData'],
    [{ tipo: 3, etapaId: 7, paxId: 5 }, 'confirmGroup'],
    [{ tipo: 3, etapaId: 1 }, 'passengerData'],
    [{ tipo: 3, etapaId: 1, paxId: 5 }, 'passengerData'],
  ])('leads %j to %s', (user, step) => {
    expect(buyerStep(user)).toBe(step);
  });
});
