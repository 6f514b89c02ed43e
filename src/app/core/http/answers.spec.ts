/*
 * Checks which answers of the services pass and which become failures, and what text of a failure
 * may be shown. Refusals go the whole way from `accepted` to `failureText`, while the last table
 * hands failures to `failureText` directly.
 */
import { accepted, failureText, listOf, recordOf } from './answers';
import { HttpFailure } from './http-interceptor';

/**
 * Makes one comparable value of both endings; undefined means a failure without a text to show.
 */
const outcome = (work: Promise<unknown>): Promise<unknown> => work.then(() => 'passes', failureText);

describe('answers', () => {
  it.each([
    [{ error: { message: 'Inside' }, message: 'Beside' }, 'Inside'],
    [{ error: { mensagem: 'Inside' } }, 'Inside'],
    [{ error: true, mensagem: 'Beside' }, 'Beside'],
    [{ error: 'CODE', message: 'Beside' }, 'Beside'],
    [{ error: 'Itself' }, 'Itself'],
    [{ errors: [{ message: 'First' }, { message: 'Second' }] }, 'First'],
    [{ errors: { message: 'Inside' } }, 'Inside'],
    [{ error: { message: { deep: 1 } } }, undefined],
    [{ error: false, errors: [], message: 'Fine' }, 'passes'],
    [null, 'passes'],
  ])('reads %j as %s', async (answer, told) => {
    expect(await outcome(accepted(Promise.resolve(answer)))).toBe(told);
  });

  it('takes nothing else for a list or a record', async () => {
    for (const answer of [null, 'text', 7]) await expect(recordOf(Promise.resolve(answer))).rejects.toBeDefined();
    // `{ data: [] }` fails because no field is named: the record itself is no list.
    for (const answer of [null, {}, { data: [] }]) await expect(listOf(Promise.resolve(answer))).rejects.toBeDefined();
    await expect(listOf(Promise.resolve({ data: [1] }), 'data')).resolves.toEqual([1]);
  });

  it.each([
    [new Error('Nobody is signed in'), undefined],
    [new Error('ERRORS.session'), 'ERRORS.session'],
    [new HttpFailure(500, { error: 'ER_CON_COUNT_ERROR' }), undefined],
    [new HttpFailure(200, '<html>proxy</html>'), undefined],
    [new HttpFailure(404, { message: 'Não encontrado' }), 'Não encontrado'],
  ])('shows of %o only %s', (failure, shown) => {
    // The page with status 200 shows nothing because its body is text, in which no `message` can
    // be looked up.
    expect(failureText(failure)).toBe(shown);
  });
});
