import { choiceOf, textOf } from '../record-views';
import { MedicalAnswerChange, MedicalAnswers, MedicalDraft, MedicalForm, MedicalQuestion } from './medical-records';

/** What a person does to one question. */
export type Entry = { answer: boolean | string } | { note: string };

const ANSWERABLE = ['boolean', 'text', 'number'];
const noteKey = (id: number): string => `obs+${id}`;

export function generateModel({ secoes }: MedicalAnswers): MedicalForm {
  const form: MedicalForm = {};
  for (const { id, tipo, resposta, respostaObservacao } of secoes.flatMap(({ perguntas }) => perguntas)) {
    if (resposta == null || !ANSWERABLE.includes(tipo)) continue;
    form[id] = resposta;
    if (tipo === 'boolean') form[noteKey(id)] = respostaObservacao;
  }
  return form;
}

/** Whether the device's draft is an unsent one of the very questionnaire that the server has just handed out. */
export function resumes(read: MedicalAnswers, stored: MedicalAnswers | null): stored is MedicalAnswers {
  if (read.id || !stored?.secoes || stored.id) return false;
  return stored.idPax === read.idPax && stored.idViagem === read.idViagem && stored.idModelo === read.idModelo;
}

/** The draft after an entry for the question with this id. */
export function changeValue({ record, form }: MedicalDraft, id: number, entry: Entry): MedicalDraft {
  const changed = (question: MedicalQuestion): MedicalQuestion => {
    if ('note' in entry) return { ...question, respostaObservacao: entry.note };
    if (typeof entry.answer === 'string') return { ...question, resposta: entry.answer };
    const note = choiceOf(question.resposta) ? question.respostaObservacao : form[noteKey(id)];
    return { ...question, resposta: entry.answer, respostaObservacao: (entry.answer && textOf(note)) || null };
  };
  const secoes = record.secoes.map((section) => ({
    ...section,
    perguntas: section.perguntas.map((question) => (question.id === id ? changed(question) : question)),
  }));
  return {
    record: { ...record, secoes },
    form: { ...form, ...('note' in entry ? { [noteKey(id)]: entry.note } : { [id]: entry.answer }) },
  };
}

export function changeOf({ id, resposta = null, respostaObservacao }: MedicalQuestion): MedicalAnswerChange {
  return { idPergunta: id, resposta, ...(respostaObservacao && { respostaObservacao }) };
}
