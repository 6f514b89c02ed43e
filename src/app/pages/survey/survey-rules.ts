import { SurveyAlternative, SurveyAnswer, SurveyQuestion } from '../../core/users/survey-service';

/** `tipoId` of a question. */
export const QuestionKind = { SEVERAL: 2, ONE: 3 } as const;

const selectedOf = ({ alternativas }: SurveyQuestion): SurveyAlternative[] =>
  (alternativas ?? []).filter(({ selected }) => selected);

/** Whether the person has chosen the alternative that wants words of one's own. */
export const wantsText = (question: SurveyQuestion): boolean => selectedOf(question).some(({ outros }) => outros === 1);

/** The question with this alternative as its one answer. */
export function chooseOnly(question: SurveyQuestion, tapped: SurveyAlternative): SurveyQuestion {
  return withSelection(question, (each) => each === tapped);
}

/** The question with this alternative ticked or unticked; nothing when that would be one too many. */
export function toggle(question: SurveyQuestion, tapped: SurveyAlternative): SurveyQuestion | undefined {
  if (!tapped.selected && selectedOf(question).length >= (question.respostasPermitidas ?? Infinity)) return undefined;
  return withSelection(question, (each) => (each === tapped ? !each.selected : !!each.selected));
}

/** The key of what to tell a person who wants to pass this question; nothing when it may be passed. */
export function missingAnswer(question: SurveyQuestion): string | undefined {
  if (!question.alternativas?.length || selectedOf(question).length) return undefined;
  return question.tipoId === QuestionKind.SEVERAL ? 'TEXT.survey.selectAnswer' : 'TEXT.survey.selectOption';
}

/** The server's text stops short of the number: "(Escolha até)" becomes "(Escolha até 2)". */
export function instructionOf({ textoAuxiliar, respostasPermitidas }: SurveyQuestion): string {
  const words = [textoAuxiliar?.replace(/[()]/g, ''), respostasPermitidas].join(' ').trim();
  return words && `(${words})`;
}

export function answerOf(questionarioId: number, questions: readonly SurveyQuestion[]): SurveyAnswer {
  const respostas = questions.map((question) => ({
    perguntaId: question.id,
    tipoId: question.tipoId,
    altenativas: selectedOf(question).map(({ id }) => id),
    resposta: question.resposta,
  }));
  return { questionarioId, respostas };
}

function withSelection(question: SurveyQuestion, isSelected: (each: SurveyAlternative) => boolean): SurveyQuestion {
  const alternativas = question.alternativas.map((each) => ({ ...each, selected: isSelected(each) }));
  const changed = { ...question, alternativas };
  return wantsText(changed) ? changed : { ...changed, resposta: '' };
}
