/*
 * Checks the survey rules with small tables of cases: what a tap does to the selection and the
 * text, when a limit refuses a tick, what blocks the way onward, and how the instruction reads.
 * The selection cases are judged by the output of `answerOf`, so they also fix the shape of what
 * is sent to the server.
 */
import { SurveyQuestion } from '../../core/users/survey-service';
import { answerOf, chooseOnly, instructionOf, missingAnswer, toggle } from './survey-rules';

/**
 * The third alternative, the only one with `outros` 1. Ids equal positions counted from 1, which
 * is why a tap on id n takes index n - 1.
 */
const OTHER = 3;
const question = (selected: number[], more: Partial<SurveyQuestion> = {}): SurveyQuestion => ({
  id: 7,
  tipoId: 2,
  pergunta: '?',
  alternativas: [1, 2, OTHER].map((id) => ({
    id,
    titulo: '',
    outros: Number(id === OTHER),
    selected: selected.includes(id),
  })),
  ...more,
});

describe('a tap on an alternative', () => {
  it.each([
    { name: 'replaces the one answer', rule: chooseOnly, before: [1], tap: 2, after: [2], text: '' },
    {
      name: 'keeps the one answer and its text',
      rule: chooseOnly,
      before: [OTHER],
      tap: OTHER,
      after: [OTHER],
      text: 'x',
    },
    { name: 'drops the text with its alternative', rule: chooseOnly, before: [OTHER], tap: 1, after: [1], text: '' },
    { name: 'adds, in the order of the list', rule: toggle, before: [OTHER], tap: 1, after: [1, OTHER], text: 'x' },
    { name: 'unticks at the limit', rule: toggle, before: [1, OTHER], tap: OTHER, after: [1], text: '' },
  ])('$name', ({ rule, before, tap, after, text }) => {
    // Each case starts with the text 'x' and a limit of 2. Adding 1 to [3] passes, as one tick is
    // below two, and 'x' stays because 3 is still selected.
    const asked = question(before, { resposta: 'x', respostasPermitidas: 2 });
    const changed = rule(asked, asked.alternativas[tap - 1]!)!;
    expect(answerOf(1, [changed]).respostas).toEqual([
      { perguntaId: 7, tipoId: 2, altenativas: after, resposta: text },
    ]);
  });

  it.each([
    [2, false],
    [3, true],
    [undefined, true],
  ])('with a limit of %s, a third is taken: %s', (respostasPermitidas, taken) => {
    // Two are ticked already: 2 >= 2 refuses the third, 2 >= 3 does not, and without a limit the
    // comparison is with Infinity.
    const asked = question([1, 2], { respostasPermitidas });
    expect(toggle(asked, asked.alternativas[2]!) !== undefined).toBe(taken);
  });
});

it.each([
  [question([]), 'TEXT.survey.selectAnswer'],
  [question([], { tipoId: 3 }), 'TEXT.survey.selectOption'],
  [question([], { tipoId: 9 }), 'TEXT.survey.selectOption'],
  [question([OTHER], { resposta: '' }), undefined],
  [question([], { alternativas: [] }), undefined],
])('what is missing to pass question %#', (asked, missing) => {
  expect(missingAnswer(asked)).toBe(missing);
});

it.each([
  ['(Escolha (até))', 2, '(Escolha até 2)'],
  ['Quantas quiser', undefined, '(Quantas quiser)'],
  [undefined, undefined, ''],
])('the instruction of %s and %s', (textoAuxiliar, respostasPermitidas, line) => {
  expect(instructionOf(question([], { textoAuxiliar, respostasPermitidas }))).toBe(line);
});
