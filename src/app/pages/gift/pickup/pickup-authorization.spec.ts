/*
 * Checks that choosing a pick-up type drops the answers that belong to another type.
 */
import { withType } from './pickup-authorization';

it.each([
  ['T', { nomeTerceiro: 'Regina' }],
  ['E', { tipoTransporte: 'T' }],
  ['R', {}],
])('a pick-up of type %s keeps only its own answer', (tipo, kept) => {
  const draft = { idCheckin: 9, tipo: 'X', nomeTerceiro: 'Regina', tipoTransporte: 'T' };
  // The strict comparison also fails on a key left as undefined, so the fields must really be
  // deleted.
  expect(withType(draft, tipo)).toStrictEqual({ idCheckin: 9, tipo, ...kept });
});
