/*
 * Checks how group rows are built and how the status of an add becomes a text key.
 */
import { groupRows, whyNotAdded } from './commission-rules';

/**
 * Ana's vinculoId is the string '7', and Bia's id is 7 too. Comparing the wrong field, or
 * comparing without Number, would take the wrong row for the user's own.
 */
const participants = [
  { id: 1, vinculoId: '7', nome: 'Ana', sobrenome: 'Lima', image: 'ana.jpg', comissaoId: 5 },
  { id: 7, vinculoId: 8, nome: 'Bia', image: '', comissaoId: 5 },
];
const group = { status: 2, participants, commissionId: 5, urlBucket: 'https://fotos.example/u-' } as const;

it('shows whole names, and the photos that there are', () => {
  expect(groupRows(group, 7).map(({ name, photo }) => [name, photo])).toEqual([
    ['Ana Lima', 'https://fotos.example/u-ana.jpg'],
    ['Bia', undefined],
  ]);
});

it.each([
  [true, [false, true]],
  [false, [false, false]],
  [undefined, [false, false]],
])('with the permission %s the rows that can be removed are %j', (permission, removable) => {
  expect(groupRows({ ...group, permission }, 7).map((row) => row.removable)).toEqual(removable);
});

// Status 0 has no name in the rules and falls to the general text, like 3.
it.each([
  [1, undefined],
  [2, 'TEXT.comissionError.txt1'],
  [3, 'TEXT.comissionError.txt2'],
  [0, 'TEXT.comissionError.txt2'],
])('an add that ends with the status %s is told as %s', (status, text) => {
  expect(whyNotAdded({ status })).toBe(text);
});
