import { FormControl } from '@angular/forms';
import { textvalidator } from '../../../core/forms/validators';
import { QuestionView, REQUIRED, ReviewBlock, choiceOf, choiceText, isSound, textOf } from '../record-views';
import { MedicalQuestionOld, REVIEW, START, STEPS, StepOld } from './medical-questions-old';
import { MedicalRecordOld } from './medical-record-old';

const FLOW = [...STEPS.map(({ page }) => page), REVIEW];

/** A question with its checks; the steps and the review both go by these. */
export function viewOf({ title, nameRadio, nameArea }: MedicalQuestionOld, draft: MedicalRecordOld): QuestionView {
  const choice = choiceOf(draft[nameRadio]);
  const note = choice && nameArea ? noteOf(textOf(draft[nameArea])) : undefined;
  return { title, input: 'choice', choice, note, fault: choice === null ? REQUIRED : undefined };
}

export function reviewOf(
  { heading, questions }: Pick<StepOld, 'heading' | 'questions'>,
  draft: MedicalRecordOld,
): ReviewBlock {
  const views = questions.map((question) => viewOf(question, draft));
  return {
    title: heading,
    lines: views.map(({ title, choice, note }) => ({ question: title, answer: choiceText(choice), note: note?.text })),
    complete: views.every(isSound),
  };
}

/** Where the intro leads: to the review of a record that the server holds, else to where the draft stopped. */
export function resumeAt(read: MedicalRecordOld, draft: MedicalRecordOld): string {
  if (read.status === 1) return REVIEW;
  return FLOW.find((page) => page === draft.view) ?? START.view;
}

/** The steps that the way back from a resumed page leads through. A record on file is changed from its review. */
export function pagesBefore(page: string, { status, viewNumber }: MedicalRecordOld): string[] {
  if (status === 1 || (viewNumber ?? 1) === 1) return [];
  return FLOW.slice(0, Math.max(FLOW.indexOf(page), 0));
}

function noteOf(text: string): QuestionView['note'] {
  if (!text.trim()) return { text, fault: REQUIRED };
  return { text, fault: textvalidator(new FormControl(text)) ? 'VALIDATORS.valorinvalid' : undefined };
}
