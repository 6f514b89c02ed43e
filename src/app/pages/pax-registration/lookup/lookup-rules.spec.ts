/*
 * Checks where the lookup leads for none or several records, for a passenger and for a
 * responsible. When a passenger takes the first record, only the typed CPF goes along with it.
 */
import { pageAfterLookup } from './lookup-rules';

const TYPED = { rg: '1234', birthDate: '2005-02-01', cpf: '123.456.789-09' };
const TWO = [{ id: 1 }, { id: 2 }];

describe('the page after the lookup', () => {
  it.each([
    ['nobody was found', [], false, ['PaxNamePage', TYPED]],
    ['a passenger finds nobody', [], true, ['PaxNamePage', TYPED]],
    ['a passenger takes the first', TWO, true, ['PaxNamePage', { passenger: { id: 1 }, cpf: TYPED.cpf }]],
    ['a responsible chooses', TWO, false, ['ProposalFoundPage', { passengers: TWO }]],
  ])('%s', (_, found, isPax, next) => {
    expect(pageAfterLookup(found, TYPED, isPax)).toEqual(next);
  });
});
