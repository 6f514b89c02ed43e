/*
 * Runs `withStored` through a table of cards and server lists; each row gives the card, the list,
 * whether stored photos are final, and the card expected back.
 */
import { emptyCard, withStored } from './document-cards';

const EMPTY = emptyCard({ type: 1075, text: 'Frente' });
/**
 * `alreadyExists` stays false here, which is what marks the photo as still to be sent.
 */
const WAITING = { ...EMPTY, file: 'new.jpg' };
const OLDER = { id: 1, tipoId: 1075, url: 'older.jpg' };
const LATER = { id: 2, tipoId: 1075, url: 'later.jpg' };
/**
 * Only `LATER` was listed, hence one id; the row with both documents expects `[1, 2]`, the
 * replaced one included.
 */
const STORED = { ...EMPTY, ids: [2], file: 'later.jpg', alreadyExists: true };

describe('a card and the server’s list', () => {
  it.each([
    ['another type is not shown', EMPTY, [{ ...LATER, tipoId: 1076 }], false, EMPTY],
    ['the later of two counts', EMPTY, [OLDER, LATER], false, { ...STORED, ids: [1, 2] }],
    ['a photo that was sent gets its id', { ...WAITING, alreadyExists: true }, [LATER], false, STORED],
    ['a late list leaves a new photo', WAITING, [LATER], false, WAITING],
    ['what cannot be replaced wins over a new photo', WAITING, [LATER], true, STORED],
  ])('%s', (_, card, documents, final, expected) => {
    expect(withStored(card, documents, final)).toEqual(expected);
  });
});
