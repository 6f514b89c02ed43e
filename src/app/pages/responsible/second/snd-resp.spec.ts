/*
 * Checks that a stored second responsible becomes form data, and that an empty text or a zero
 * kinship empties the whole result, while null or undefined drops only its own field.
 */
import { formatSndRespModel } from './snd-resp';

describe('formatSndRespModel', () => {
  const stored = { resp2Nome: 'Rui', resp2Celular: '1133334444', resp2Email: 'r@exemplo.br', resp2GrauParentescoId: 1 };

  it.each([
    [stored, { name: 'Rui', cellphone: '(11) 3333-4444', email: 'r@exemplo.br', kinshipId: 1 }],
    [{ ...stored, resp2GrauParentescoId: 0 }, {}],
    [{ ...stored, resp2Email: '' }, {}],
    [
      { ...stored, resp2Celular: null, resp2GrauParentescoId: undefined },
      { name: 'Rui', email: 'r@exemplo.br' },
    ],
    [undefined, {}],
  ])('%j', (record, form) => expect(formatSndRespModel(record)).toEqual(form));
});
