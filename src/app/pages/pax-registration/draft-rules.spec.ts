/*
 * Pins down how a passenger's draft is started, cleaned and turned into what is sent. The cases
 * for a correction play three states against each other: the record as the steps read it, the
 * draft after typing, and the record on file at the moment of sending. They show that a field
 * nobody edited follows the file, while an edited or emptied one follows the draft.
 */
import { formatPayload } from '../../core/passenger/pax-payloads';
import { correctionOf, identityNumbers, paxFormOf, paxIdOf, startDraft, updateOf } from './draft-rules';
import type { PaxInProgress } from './draft-rules';

const FOUND = { id: 7, nome: 'Rui', rg: '4455', cpf: '31021228761' };

describe('the draft of a passenger', () => {
  // Each row gives a title, the lookup's result, the user and the expected draft. The rows with
  // `paxId: 9` differ in `tipo`: the id is taken over for 0, and left out for 1 and 3.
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

  // The id of a record that was read wins over one learnt otherwise: 7 over 9.
  it.each([
    [{ id: 7, paxId: 9 }, 7],
    [{ paxId: 9 }, 9],
    [{}, undefined],
  ])('%o is sent as passenger %s', (draft, paxId) => {
    expect(paxIdOf(draft)).toBe(paxId);
  });

  it('keeps the letter of an RG, and none of its signs', () => {
    // Dots, hyphen and the trailing space are no word characters and drop out; the X is one and
    // stays.
    expect(identityNumbers({ rg: '12.345.678-X ', cpf: '123.456.789-09' })).toEqual({
      rg: '12345678X',
      cpf: '12345678909',
    });
  });

  it('sends sex and birth date with a registration, not with a correction', () => {
    const draft = { sexo: 2, nascimentoData: '2005-02-01', logradouro: 'Rua Um', bairro: 'Centro' };
    expect(formatPayload(paxFormOf(draft))).toEqual(draft);
    // The file holds sex and birth date here as well, yet neither goes out, because the form of a
    // correction has no field for them.
    expect(correctionOf({ id: 7, ...draft }, draft)).toEqual({ logradouro: 'Rua Um', bairro: 'Centro' });
  });

  describe('of a correction', () => {
    // The house number is a number on purpose, as a form would give it back as "25". The phone has
    // its country code, which the steps leave off.
    const asRead = {
      nome: 'Ana',
      sobrenome: 'de Souza',
      celular: '5511987654321',
      fone: '1133334444',
      numero: 25 as unknown as string,
      complemento: 'Apto 42',
      rg: '12345678X',
      cpf: '31021228761',
    };
    /** What the steps make of the record when nobody touches it. */
    const untouched = { nome: 'ANA', sobrenome: 'DE SOUZA', celular: '11987654321', numero: '25', rg: '12345678X' };

    // The columns are the title, what was typed, what changed on file meanwhile, and how the
    // result differs from `asRead`.
    it.each<[string, PaxInProgress, PaxInProgress, object]>([
      ['nothing, and all goes out as it came', {}, {}, {}],
      ['the house number', { numero: '26' }, {}, { numero: '26' }],
      [
        'the house number, while another parent corrects name, RG and phone',
        { numero: '26' },
        { nome: 'Anna', rg: '1234', celular: '11911112222' },
        { numero: '26', nome: 'Anna', rg: '1234', celular: '11911112222' },
      ],
      ['what is emptied, which goes out empty', { complemento: '', fone: '' }, {}, { complemento: '', fone: '' }],
      [
        'the house number, while the numbers on file have their signs',
        { numero: '26' },
        { rg: '12.345.678-X', cpf: '310.212.287-61', celular: '+55 (11) 9 8765-4321', fone: '(11) 3333-4444' },
        { numero: '26' },
      ],
      ['nothing, while the postal code is filled', {}, { cep: '18103-000' }, { cep: '18103000' }],
      ['nothing, while what was empty is filled', {}, { sobrenomeCompleto: 'Lima' }, { sobrenomeCompleto: 'Lima' }],
    ])('changes %s', (_, typed, meanwhile, sent) => {
      // Later spreads win: what was typed lies over the untouched form values, and those over the
      // record. `asRead` stays in the draft as the base of comparison.
      const draft = { ...asRead, ...untouched, sobrenomeCompleto: '', ...typed, asRead };
      // In the untouched case "25" equals 25 as text, so the number 25 from the file goes out.
      // Typing "26" makes a difference, and the text "26" goes out instead.
      expect(correctionOf({ id: 7, ...asRead, ...meanwhile }, draft)).toEqual({ ...asRead, ...sent });
    });
  });

  it('gives a found record back without its id, its complement and what is empty', () => {
    // The empty phone and the 0 for sex drop out as falsy values; `id` and `complemento` are not
    // among the fields that are taken over.
    expect(updateOf({ ...FOUND, complemento: 'Fundos', fone: '', sexo: 0 })).toEqual({
      nome: 'Rui',
      rg: '4455',
      cpf: '31021228761',
    });
  });
});
