/*
 * Turns the server's questions into what the questionnaire shows and what the review lists. One
 * function builds the view of a question with its faults, and completeness is derived from those
 * views, so both pages judge an answer alike. The review lines are built separately, straight from
 * the stored answers.
 */
import { FormControl } from '@angular/forms';
import { rangevalidator } from '../../../core/forms/validators';
import {
  QuestionView,
  REQUIRED,
  ReviewBlock,
  ReviewLine,
  choiceOf,
  choiceText,
  decimalOf,
  isSound,
  textOf,
} from '../record-views';
import { Answer, MedicalQuestion, MedicalSection } from './medical-records';

/** A question with its checks; the questionnaire and the review both go by these. */
export function viewOf(question: MedicalQuestion): QuestionView {
  const { tipo, titulo: title, subtitulo: subtitle, obrigatorio, resposta } = question;
  const text = textOf(resposta);
  // Blanks alone do not count as an answer. The boolean case does not use this fault but tests for
  // null, since a no is a valid answer.
  const fault = obrigatorio && !text.trim() ? REQUIRED : undefined;
  switch (tipo) {
    case 'boolean': {
      const choice = choiceOf(resposta);
      const note = choice ? noteOf(question) : undefined;
      return {
        title,
        subtitle,
        input: 'choice',
        choice,
        note,
        fault: obrigatorio && choice === null ? REQUIRED : undefined,
      };
    }
    case 'text':
      return { title, subtitle, input: 'text', text, fault };
    case 'number':
      return { title, subtitle, input: 'number', text: numberText(resposta), fault, range: rangeOf(question) };
    default:
      return { title, subtitle };
  }
}

/**
 * A section without questions counts as complete. The questionnaire refuses to move on while this
 * is false, and the review opens the first section that fails it.
 */
export function isComplete({ perguntas }: MedicalSection): boolean {
  return perguntas.map(viewOf).every(isSound);
}

export function reviewOf(section: MedicalSection): ReviewBlock {
  return { title: section.titulo, lines: section.perguntas.flatMap(lineOf), complete: isComplete(section) };
}

function noteOf({ tituloObservacao: title, observacaoObrigatoria, respostaObservacao }: MedicalQuestion) {
  // Null and undefined both mean that no note is asked for, so the title comes without a text
  // field; false still offers the note, but lets it stay empty.
  if (observacaoObrigatoria == null) return { title };
  const text = textOf(respostaObservacao);
  return { title, text, fault: observacaoObrigatoria && !text.trim() ? REQUIRED : undefined };
}

/** An empty number is out of range too, also where the question is optional. */
function rangeOf({ resposta, valorMinimo: min, valorMaximo: max }: MedicalQuestion): QuestionView['range'] {
  // A missing bound becomes the largest finite number of its sign. Number.MIN_VALUE would not do
  // as the lower one, being the smallest positive number.
  const check = rangevalidator(min ?? -Number.MAX_VALUE, max ?? Number.MAX_VALUE);
  return { text: rangeText(min, max), broken: check(new FormControl(decimalOf(resposta))) !== null };
}

function rangeText(min?: number | null, max?: number | null): string {
  // Compared with null rather than tested for truth, so that 0 counts as a bound: 0 and 10 give
  // "entre 0 e 10".
  if (min == null) return max == null ? 'Digite um número' : `O número deve ser no máximo ${max}`;
  return max == null ? `O número deve ser no mínimo ${min}` : `O número deve estar entre ${min} e ${max}`;
}

/** What was typed stays as it is; only the server's own numbers are written with a comma. */
function numberText(answer?: Answer): string {
  return typeof answer === 'number' ? textOf(answer).replace('.', ',') : textOf(answer);
}

/**
 * Returns a list so that flatMap drops a question of any other type, which the questionnaire still
 * shows by its title. A remembered note appears only beside a yes.
 */
function lineOf({ tipo, titulo: question, resposta, respostaObservacao }: MedicalQuestion): ReviewLine[] {
  switch (tipo) {
    case 'boolean': {
      const choice = choiceOf(resposta);
      return [{ question, answer: choiceText(choice), note: choice ? textOf(respostaObservacao) : '' }];
    }
    case 'text':
      return [{ question, note: textOf(resposta) }];
    case 'number':
      return [{ question, answer: numberText(resposta) }];
    default:
      return [];
  }
}
