/*
 * Pins down the rules for a medical record's questions, its draft and its sent changes, in tables
 * whose rows each become a record with one section and one question. The first tables judge a lone
 * section, for completeness and for its lines in the review. The others follow the answers:
 * entries become a change, a stored draft is matched with the record that was read, and unsent or
 * sent answers are compared with what is on file. All inputs are plain objects from the helpers at
 * the top, so no Angular test bed is needed.
 */
import {
  Entry,
  asSent,
  changeOf,
  changeValue,
  generateModel,
  holds,
  isDraftOf,
  layOver,
  missingIn,
  stands,
} from './draft-rules';
import { Answer, MedicalAnswerChange, MedicalAnswers, MedicalQuestion } from './medical-records';
import { isComplete, reviewOf } from './question-rules';

/**
 * Shared by both records of a comparison, so they belong together unless a row overrides one of
 * the ids.
 */
const IDS = { idModelo: 1, idPax: 2, idViagem: 3, idUsuario: 4 };
/**
 * The spread comes last: a row names only what matters to it and overrides the yes/no defaults.
 * The id 7 is the one that the entries and changes below refer to.
 */
const section = (question: Partial<MedicalQuestion>) => ({
  titulo: '',
  perguntas: [{ id: 7, tipo: 'boolean', titulo: '', ...question }],
});
const recordWith = (question: Partial<MedicalQuestion>): MedicalAnswers => ({ ...IDS, secoes: [section(question)] });

describe('the checks of a section', () => {
  // Both limits are inclusive: '0' and 10 pass, '11' and '10,5' fail. With these limits an empty
  // answer fails too, even without `obrigatorio`.
  const number = { tipo: 'number', valorMinimo: 0, valorMaximo: 10 };

  // `obrigatorio` asks for an answer, not for a yes: false passes, null does not. A yes, be it
  // true or 1, needs a note of more than blanks where `observacaoObrigatoria` is set. An 'aviso'
  // passes without an answer.
  it.each<[Partial<MedicalQuestion>, boolean]>([
    [{}, true],
    [{ obrigatorio: true, resposta: null }, false],
    [{ obrigatorio: true, resposta: false, observacaoObrigatoria: true }, true],
    [{ resposta: true, observacaoObrigatoria: true, respostaObservacao: ' ' }, false],
    [{ resposta: 1, observacaoObrigatoria: true }, false],
    [{ resposta: true, observacaoObrigatoria: false }, true],
    [{ tipo: 'text', obrigatorio: true, resposta: '' }, false],
    [{ tipo: 'text' }, true],
    [{ tipo: 'aviso', obrigatorio: true }, true],
    [{ ...number }, false],
    [{ ...number, resposta: '' }, false],
    [{ ...number, resposta: '0' }, true],
    [{ ...number, resposta: 10 }, true],
    [{ ...number, resposta: '11' }, false],
    [{ ...number, resposta: 'dez' }, false],
    [{ ...number, resposta: '9,5' }, true],
    [{ ...number, resposta: '10,5' }, false],
    [{ tipo: 'number', resposta: '500' }, true],
    [{ tipo: 'number', resposta: 'Infinity' }, false],
    [{ tipo: 'number', valorMinimo: 5, valorMaximo: null, resposta: '500' }, true],
    [{ tipo: 'number', valorMinimo: 5, resposta: '4' }, false],
  ])('%j: %s', (question, complete) => expect(isComplete(section(question))).toBe(complete));
});

describe('the review', () => {
  // The note is on the question in each row, but the review shows it only beside a yes. Null gives
  // no answer at all, which differs from the no that 0 stands for.
  it.each<[MedicalQuestion['resposta'], string | undefined, string]>([
    [1, 'TEXT.confirm.onSubmitMessage', 'Dipirona'],
    [0, 'TEXT.confirm.onDismissMessage', ''],
    [null, undefined, ''],
  ])('reads the answer %j as the questionnaire does', (resposta, answer, note) =>
    expect(reviewOf(section({ resposta, respostaObservacao: 'Dipirona' })).lines).toEqual([
      { question: '', answer, note },
    ]),
  );
});

describe('entries', () => {
  const [yes, no] = [{ answer: true }, { answer: false }];
  const note = { note: 'Penicilina' };
  const onFile = { resposta: true, respostaObservacao: 'Dipirona' };

  // The last column is the change without its `idPergunta`. A no leaves the note out of the change
  // but must not forget it: the next yes brings back 'Penicilina', or what was on file.
  it.each<[string, Partial<MedicalQuestion>, Entry[], object]>([
    ['no drops the note', {}, [yes, note, no], { resposta: false }],
    ['yes brings it back', {}, [yes, note, no, yes], { resposta: true, respostaObservacao: 'Penicilina' }],
    ['also one that was on file', onFile, [no, yes], onFile],
    ['an emptied note is not sent', onFile, [{ note: '' }], { resposta: true }],
    ['a number has a comma', { tipo: 'number' }, [{ answer: '52,5' }], { resposta: 52.5 }],
    ['an emptied number stays empty', { tipo: 'number', resposta: 62 }, [{ answer: '' }], { resposta: '' }],
  ])('%s', (_, question, entries, sent) => {
    const record = recordWith(question);
    // Each result is the input of the next entry, so record and form travel together and a later
    // yes can still find the note typed before the no.
    const draft = entries.reduce((each, entry) => changeValue(each, 7, entry), { record, form: generateModel(record) });
    expect(changeOf(draft.record.secoes[0]!.perguntas[0]!)).toEqual({ idPergunta: 7, ...sent });
    // Compared with a newly built record: a `changeValue` that wrote into its input instead of
    // copying would fail here.
    expect(record).toEqual(recordWith(question));
  });
});

it('a first record goes out with its questions as they came, and numbers without a comma', () => {
  // Strict, because `toEqual` would overlook a key that holds undefined, such as a `resposta`
  // added to an unanswered question.
  expect(asSent(recordWith({}))).toStrictEqual(recordWith({}));
  expect(asSent(recordWith({ tipo: 'number', resposta: '52,5' }))).toEqual(
    recordWith({ tipo: 'number', resposta: 52.5 }),
  );
});

describe('a stored draft', () => {
  const blank = recordWith({});

  // Another passenger or trip rules a draft out, another user or model does not. The id counts one
  // way only: a draft without one fits a record that has id 5, but a draft with id 5 does not fit
  // a record without one.
  it.each<[Partial<MedicalAnswers>, Partial<MedicalAnswers>, boolean]>([
    [{}, { idUsuario: 9 }, true],
    [{ id: 5 }, {}, true],
    [{}, { id: 5 }, false],
    [{}, { idPax: 9 }, false],
    [{}, { idViagem: 9 }, false],
    [{}, { idModelo: 9 }, true],
    [{}, { secoes: undefined }, false],
  ])('read %j, stored %j: of the same record %s', (read, stored, same) =>
    expect(isDraftOf({ ...blank, ...read }, { ...blank, ...stored })).toBe(same),
  );
});

// Missing and same are separate questions. 'Soja; Iodo' already contains 'Soja', so nothing is
// missing, yet the two do not say the same. An unsent no against a yes on file is not missing
// either, but still differs.
it.each<[Partial<MedicalQuestion>, Partial<MedicalQuestion>, missing: number, same: boolean]>([
  [{ resposta: false }, { resposta: true, respostaObservacao: 'Soja' }, 1, false],
  [{ resposta: true, respostaObservacao: 'Iodo' }, { resposta: true, respostaObservacao: 'Soja' }, 1, false],
  [{ resposta: true, respostaObservacao: 'Soja; Iodo' }, { resposta: true, respostaObservacao: 'Soja' }, 0, false],
  [{ resposta: true }, { resposta: false }, 0, false],
  [{ resposta: false }, {}, 0, true],
])('the sent record %j lacks of the unsent %j: %i, and says the same: %s', (read, unsent, missing, same) => {
  // Mind the order of the arguments: `missingIn` takes the record that was read first, `stands`
  // the unsent one.
  expect(missingIn(recordWith(read), recordWith(unsent))).toHaveLength(missing);
  expect(stands(recordWith(unsent), recordWith(read))).toBe(same);
});

it('the answer to another question with the same number does not stand for an unsent one', () => {
  // Question number and answer are equal; only the model differs, 9 against 1. That alone must
  // make the answer count as missing.
  const [read, unsent] = [{ ...recordWith({ resposta: true }), idModelo: 9 }, recordWith({ resposta: true })];
  expect(missingIn(read, unsent)).toHaveLength(1);
  expect(stands(unsent, read)).toBe(false);
});

describe('a change of a sent record', () => {
  const change = (resposta: Answer, respostaObservacao?: string) => ({ idPergunta: 7, resposta, respostaObservacao });

  // Numbers compare by value, so 1.7 holds '1.70', while text compares as written, so '0123' does
  // not hold '123'. Blanks at the end of a note don't count, but a note that the change lacks
  // does, and null is not a no.
  it.each<[Partial<MedicalQuestion>, MedicalAnswerChange, boolean]>([
    [{ tipo: 'number', resposta: 1.7 }, change('1.70'), true],
    [{ tipo: 'number', resposta: '1,7' }, change('1,7'), true],
    [{ tipo: 'text', resposta: '0123' }, change('123'), false],
    [{ resposta: 1, respostaObservacao: 'Dipirona ' }, change(true, 'Dipirona'), true],
    [{ resposta: true, respostaObservacao: 'Dipirona' }, change(true), false],
    [{ resposta: null }, change(false), false],
  ])('%j says %j: %s', (question, sent, held) => expect(holds(recordWith(question), [sent])).toBe(held));

  // Text of both parents is joined, as in 'Avó; Tio'. Two numbers can't be, so the 61 on file
  // stays and the 60 gives way.
  it.each<[string, Partial<MedicalQuestion>, MedicalAnswerChange, Partial<MedicalQuestion>]>([
    ['counts over what it changed', { resposta: false }, change(true, 'Soja'), { respostaObservacao: 'Soja' }],
    ['loses no text of the other parent', { tipo: 'text', resposta: 'Avó' }, change('Tio'), { resposta: 'Avó; Tio' }],
    ['leaves the number on file', { tipo: 'number', resposta: 61 }, change('60'), { resposta: 61 }],
  ])('%s', (_, question, sent, expected) => {
    // What was on file when the change was made. In the first row it equals the record, so the
    // change wins; in the rows with a `tipo` it was null, so the answer now on file came from
    // somebody else.
    const before = recordWith({ ...question, resposta: question.tipo ? null : false });
    expect(layOver(recordWith(question), [sent], before).secoes[0]!.perguntas[0]).toMatchObject(expected);
  });
});
