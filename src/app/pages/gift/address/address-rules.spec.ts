/*
 * Runs partialAddress over four rows that share one typed street. A blank complement must be
 * dropped, and district, state and city may come along only when the found postal code equals the
 * typed one.
 */
import { partialAddress } from './address-rules';

const TYPED = { cep: '01310-100', logradouro: 'Avenida Paulista', numero: 's/n' };
const FOUND = {
  status: 1,
  zipCode: '01310-100',
  neighborhood: 'Avenida Paulista',
  street: 'Bela Vista',
  state: 'SP',
  city: 'São Paulo',
} as const;

it.each([
  ['nothing found', '', undefined, {}],
  ['a complement', 'Casa 2', undefined, { complemento: 'Casa 2' }],
  ['found for this code', ' ', FOUND, { bairro: 'Bela Vista', uf: { estado: 'SP' }, cidade: { nome: 'São Paulo' } }],
  ['found for an earlier code', '', { ...FOUND, zipCode: '30130-010' }, {}],
])('the first step of an address change hands on: %s', (_, complemento, found, added) => {
  expect(partialAddress({ ...TYPED, complemento }, found)).toStrictEqual({ ...TYPED, ...added });
});
