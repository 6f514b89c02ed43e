import { ReviewLine, choiceOf, decimalOf, textOf } from '../record-views';
import { Reply, isGiven, isSame, settle } from '../settle';
import {
  Answer,
  MedicalAnswerChange,
  MedicalAnswers,
  MedicalDraft,
  MedicalForm,
  MedicalQuestion,
} from './medical-records';
import { reviewOf } from './question-rules';

/** What a person does to one question. */
export type Entry = { answer: boolean | string } | { note: string };

const ANSWERABLE = ['boolean', 'text', 'number'];
const noteKey = (id: number): string => `obs+${id}`;

export function generateModel(record: MedicalAnswers): MedicalForm {
  const form: MedicalForm = {};
  for (const { id, tipo, resposta, respostaObservacao } of questionsOf(record)) {
    if (resposta == null || !ANSWERABLE.includes(tipo)) continue;
    form[id] = resposta;
    if (tipo === 'boolean') form[noteKey(id)] = respostaObservacao;
  }
  return form;
}

/** Whether the device's draft was begun as this passenger's first record, be it in an earlier questionnaire. */
export function isDraftOf(read: MedicalAnswers, stored: MedicalAnswers | null): stored is MedicalAnswers {
  if (!stored?.secoes || stored.id) return false;
  return stored.idPax === read.idPax && stored.idViagem === read.idViagem;
}

/** The draft after an entry for the question with this id. */
export function changeValue({ record, form }: MedicalDraft, id: number, entry: Entry): MedicalDraft {
  const changed = (question: MedicalQuestion): MedicalQuestion => {
    if ('note' in entry) return { ...question, respostaObservacao: entry.note };
    if (typeof entry.answer === 'string') return { ...question, resposta: entry.answer };
    const note = choiceOf(question.resposta) ? question.respostaObservacao : form[noteKey(id)];
    return { ...question, resposta: entry.answer, respostaObservacao: (entry.answer && textOf(note)) || null };
  };
  return {
    record: mapQuestions(record, (question) => (question.id === id ? changed(question) : question)),
    form: { ...form, ...('note' in entry ? { [noteKey(id)]: entry.note } : { [id]: entry.answer }) },
  };
}

export function changeOf(question: MedicalQuestion): MedicalAnswerChange {
  const { id, respostaObservacao } = question;
  return { idPergunta: id, resposta: sentAnswer(question), ...(respostaObservacao && { respostaObservacao }) };
}

/** A first record as it is posted. */
export function asSent(record: MedicalAnswers): MedicalAnswers {
  return mapQuestions(record, (question) =>
    question.resposta == null ? question : { ...question, resposta: sentAnswer(question) },
  );
}

/** What was typed, but for a comma: the number it stands for. */
function sentAnswer({ tipo, resposta = null }: MedicalQuestion): Answer {
  return tipo === 'number' && textOf(resposta).includes(',') ? Number(decimalOf(resposta)) : resposta;
}

export function answersOf(record: MedicalAnswers): MedicalAnswerChange[] {
  return questionsOf(record).map(changeOf);
}

/** The record with the changes in it. */
export function withChanges(record: MedicalAnswers, changes: readonly MedicalAnswerChange[]): MedicalAnswers {
  return mapQuestions(record, (question) => {
    const change = changes.find(({ idPergunta }) => idPergunta === question.id);
    if (!change) return question;
    return { ...question, resposta: change.resposta, respostaObservacao: change.respostaObservacao ?? null };
  });
}

/** Whether the record says all that the changes do. */
export function holds(record: MedicalAnswers, changes: readonly MedicalAnswerChange[]): boolean {
  const changed = questionsOf(withChanges(record, changes));
  return questionsOf(record).every((question, index) => isSame(replyOf(question), replyOf(changed[index]!)));
}

/** What the server holds, with what a person has changed since it said `before`. */
export function layOver(
  read: MedicalAnswers,
  changes: readonly MedicalAnswerChange[],
  before: MedicalAnswers,
): MedicalAnswers {
  const changed = questionsOf(withChanges(read, changes));
  const known = questionsOf(before);
  return mapQuestions(read, (question) => {
    const isAsked = ({ id }: MedicalQuestion): boolean => id === question.id;
    const own = changed.find(isAsked) ?? question;
    const [mine, now] = [replyOf(own), replyOf(question)];
    const reply = settle(mine, replyOf(known.find(isAsked) ?? question), now);
    if (reply === now) return question;
    if (reply === mine) return own;
    return { ...question, [reply.yes ? 'respostaObservacao' : 'resposta']: reply.text };
  });
}

/** Whether a sent record still says all that an unsent one answers. */
export function stands(unsent: MedicalAnswers, read: MedicalAnswers): boolean {
  const onFile = questionsAlike(read, unsent);
  return questionsOf(unsent).every((question) => {
    const reply = replyOf(question);
    const now = onFile.find(({ id }) => id === question.id);
    return !isGiven(reply) || (now && isSame(reply, replyOf(now)));
  });
}

/** Whether the server still asks what was answered. */
export function isAsked(read: MedicalAnswers, record: MedicalAnswers, id: number): boolean {
  return questionsAlike(read, record).some((question) => question.id === id);
}

/** None of another questionnaire, which may give the same number to other questions. */
function questionsAlike(read: MedicalAnswers, record: MedicalAnswers): MedicalQuestion[] {
  return read.idModelo === record.idModelo ? questionsOf(read) : [];
}

/** The answers to some of the questions, as the review shows them. */
export function linesOf(record: MedicalAnswers, asked: (question: MedicalQuestion) => boolean): readonly ReviewLine[] {
  return reviewOf({ titulo: '', perguntas: questionsOf(record).filter(asked) }).lines;
}

/** What an unsent record answers, and the one lacks that the other parent has sent meanwhile. */
export function missingIn(read: MedicalAnswers, unsent: MedicalAnswers): readonly ReviewLine[] {
  const onFile = questionsAlike(read, unsent);
  const isMissing = (question: MedicalQuestion): boolean => {
    const open = { ...question, resposta: null };
    const now = replyOf(onFile.find(({ id }) => id === question.id) ?? open);
    return settle(replyOf(question), replyOf(open), now) !== now;
  };
  return linesOf(unsent, isMissing);
}

function replyOf({ tipo, resposta, respostaObservacao }: MedicalQuestion): Reply {
  if (tipo === 'boolean') {
    const yes = choiceOf(resposta);
    return { yes, text: yes ? textOf(respostaObservacao).trim() : '' };
  }
  const text = tipo === 'number' ? decimalOf(resposta) : textOf(resposta).trim();
  return { text: tipo === 'number' ? Number(text) || text : text };
}

function questionsOf({ secoes }: MedicalAnswers): MedicalQuestion[] {
  return secoes.flatMap(({ perguntas }) => perguntas);
}

function mapQuestions(record: MedicalAnswers, change: (question: MedicalQuestion) => MedicalQuestion): MedicalAnswers {
  const secoes = record.secoes.map((section) => ({ ...section, perguntas: section.perguntas.map(change) }));
  return { ...record, secoes };
}
