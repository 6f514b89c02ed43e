import { formatPayload } from '../../core/passenger/pax-payloads';
import { correctionFormOf, identityNumbers, laidOver, paxFormOf, paxIdOf, startDraft, updateOf } from './draft-rules';

const FOUND = { id: 7, nome: 'Rui', rg: '4455', cpf: '31021228761' };

describe('the draft of a passenger', () => {
  it.each([
    ['nothing', {}, { tipo: 1 }, {}],
    [
      'what was typed, the CPF as digits',
      { rg: '1234', birthDate: '2005-02-01', cpf: '123.456.789-09' },
      { tipo: 0 },
      { rg: '1234', nascimentoData: '2005-02-01', cpf: '12345678909' },
    ],
    [
      'a record, which an empty RG leaves alone',
      { passenger: FOUND, rg: '', cpf: '123.456.789-09' },
      { tipo: 1 },
      { ...FOUND, cpf: '12345678909' },
    ],
    ["a passenger's own id", {}, { tipo: 0, paxId: 9 }, { paxId: 9 }],
    ["no id of a responsible's other child", {}, { tipo: 1, paxId: 9 }, {}],
    ['no id of a teacher', {}, { tipo: 3, paxId: 9 }, {}],
  ])('starts with %s', (_, lookedUp, user, draft) => {
    expect(startDraft(lookedUp, user)).toEqual(draft);
  });

  it.each([
    [{ id: 7, paxId: 9 }, 7],
    [{ paxId: 9 }, 9],
    [{}, undefined],
  ])('%o is sent as passenger %s', (draft, paxId) => {
    expect(paxIdOf(draft)).toBe(paxId);
  });

  it('keeps the letter of an RG, and none of its signs', () => {
    expect(identityNumbers({ rg: '12.345.678-X ', cpf: '123.456.789-09' })).toEqual({
      rg: '12345678X',
      cpf: '12345678909',
    });
  });

  it('sends sex and birth date with a registration, not with a correction', () => {
    const draft = { sexo: 2, nascimentoData: '2005-02-01', logradouro: 'Rua Um', bairro: 'Centro' };
    expect(formatPayload(paxFormOf(draft))).toEqual(draft);
    expect(formatPayload(correctionFormOf(draft))).toEqual({ logradouro: 'Rua Um', bairro: 'Centro' });
  });

  it('corrects only what was changed, and keeps what another parent has corrected meanwhile', () => {
    const read = { nome: 'Rui', celular: '1', numero: 25, fone: null };
    const onFile = { nome: 'Ruy', celular: '1', numero: 40, fone: '3' };
    // The form makes text of everything.
    const draft = { nome: 'Rui', celular: '2', numero: '25', fone: '' };
    expect(laidOver<object>(onFile, read, draft)).toEqual({ nome: 'Ruy', celular: '2', numero: 40, fone: '3' });
  });

  it('gives a found record back without its id, its complement and what is empty', () => {
    expect(updateOf({ ...FOUND, complemento: 'Fundos', fone: '', sexo: 0 })).toEqual({
      nome: 'Rui',
      rg: '4455',
      cpf: '31021228761',
    });
  });
});
