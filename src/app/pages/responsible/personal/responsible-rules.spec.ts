/*
 * Runs the prefill and the CPF comparison through tables of cases. A prefill row holds what the
 * flow has already, the stored responsible and the exact additions expected. The account `usuario`
 * stays the same throughout, so contact data that the stored responsible lacks can be traced back
 * to it.
 */
import { LoginResponse } from '../../../core/session/session-records';
import { prefillOf, sameCpf } from './responsible-rules';

describe('prefillOf', () => {
  const usuario = {
    id: 1,
    tipo: 1,
    nome: 'Ana',
    sobrenome: 'PRADO',
    email: 'ana@exemplo.com.br',
    celular: '11987654321',
  };
  const responsavel = { cpf: '52998224725', rg: '1234X', parentescoId: 2, nascimentoData: '1980-05-02T00:00:00.000Z' };
  // Expected from the account alone: "Ana" and "PRADO" are joined and lowered to "ana prado", and
  // 11987654321 gets its mask.
  const contact = { name: 'ana prado', email: 'ana@exemplo.com.br', cellphone: '(11) 9 8765-4321' };
  const papers = { cpf: '529.982.247-25', rg: '1234X', kinshipId: 2, birthDate: '02/05/1980' };
  // Null, an empty text, zero and a text that is no date must all be left out of the prefill.
  const blank = { cpf: null, rg: '', parentescoId: 0, nascimentoData: 'nunca' };

  // `viewStack: []` is enough to make a flow count as resumed, since a fresh one has no keys. In
  // the `asRead` row the email still equals what was read and is renewed, while "Ana P." differs
  // from "Ana" and stays.
  it.each([
    ['a fresh flow', {}, responsavel, { ...contact, ...papers }],
    [
      'a responsible on file, before the account',
      {},
      { nome: 'ANA MARIA LIMA', sobrenome: 'Lima', respEmail: 'ana@lima', respTel: '11911112222' },
      { name: 'ANA MARIA LIMA', email: 'ana@lima', cellphone: '(11) 9 1111-2222' },
    ],
    [
      'a responsible on file with her names apart',
      {},
      { nome: 'Ana', sobrenome: 'Lima', respEmail: '' },
      { ...contact, name: 'Ana Lima' },
    ],
    ['a resumed flow', { viewStack: [] }, responsavel, papers],
    [
      'typed values stay, emptied ones are filled',
      { cpf: '111', kinshipId: 35, birthDate: '01/', rg: '' },
      responsavel,
      { rg: '1234X' },
    ],
    [
      'what was read and left, while it was corrected elsewhere',
      { email: 'ana@antes', name: 'Ana P.', asRead: { email: 'ana@antes', name: 'Ana' } },
      { respEmail: 'ana@lima' },
      { email: 'ana@lima' },
    ],
    ['no stored responsible', {}, undefined, contact],
    ['a responsible without papers', {}, blank, contact],
  ])('%s', (_, typed, stored, added) => {
    const record: LoginResponse = { usuario, token: '', responsavel: stored };
    // `toStrictEqual` also fails on a key that holds undefined, so a field without a value has to
    // be absent.
    expect(prefillOf(typed, record)).toStrictEqual(added);
  });
});

describe('sameCpf', () => {
  it.each([
    ['529.982.247-25', '529982247/25', true],
    ['529.982.247-25', '31021228761', false],
    ['529.982.247-25', undefined, false],
    ['', undefined, false],
  ])('%s and %s: %s', (one, other, same) => expect(sameCpf(one, other)).toBe(same));
});
