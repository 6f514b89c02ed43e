import { stepWrites } from './step-writes';

describe('the steps after a send', () => {
  const own = [1, 7, 9];
  const passengers = [2, 4];

  it.each([
    ['a responsible at the start', { tipo: 1, etapaId: 6 }, [own, passengers]],
    ['a responsible at 7', { tipo: 1, etapaId: 7 }, [own, passengers]],
    ['a responsible who has begun to buy', { tipo: 1, etapaId: 8 }, [passengers]],
    ['a passenger', { tipo: 0, etapaId: 3 }, [passengers]],
    ['a teacher, who has no passenger but himself', { tipo: 3, etapaId: 3 }, [own]],
  ])('of %s', (_, user, writes) => expect(stepWrites({ id: 1, ...user }, 2, 9)).toEqual(writes));
});
