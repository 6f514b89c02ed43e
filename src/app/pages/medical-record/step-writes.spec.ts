/*
 * Checks who is moved to which step after a send, for user 1 and traveller 2, and that the writes
 * come in the expected order.
 */
import { stepWrites } from './step-writes';

describe('the steps after a send', () => {
  // The 9 is the `usuarioIdPax` passed in below, not a step.
  const own = [1, 7, 9];
  const passengers = [2, 4];

  // The limit is inclusive: a responsible at 7 is written again, one at 8 is not. For a teacher
  // the traveller's step counts first, so 9 there outweighs the 7 of the user and nothing is
  // written.
  it.each([
    ['a responsible at the start', { tipo: 1, etapaId: 6 }, 3, [own, passengers]],
    ['a responsible at 7', { tipo: 1, etapaId: 7 }, 4, [own, passengers]],
    ['a responsible who has begun to buy', { tipo: 1, etapaId: 8 }, 3, [passengers]],
    ['a responsible whose child has travelled before', { tipo: 1, etapaId: 6 }, 5, [own]],
    ['a responsible who has paid', { tipo: 1, etapaId: 9 }, 5, []],
    ["a responsible whose child's record names no step", { tipo: 1, etapaId: 6 }, undefined, [own, passengers]],
    ['a passenger', { tipo: 0, etapaId: 3 }, 3, [passengers]],
    ['a teacher, who has no passenger but himself', { tipo: 3, etapaId: 3 }, 3, [own]],
    ['a teacher who has ordered since the sign-in', { tipo: 3, etapaId: 7 }, 9, []],
  ])('of %s', (_, user, etapaId, writes) =>
    expect(stepWrites({ id: 1, ...user }, { id: 2, etapaId }, 9)).toEqual(writes),
  );
});
