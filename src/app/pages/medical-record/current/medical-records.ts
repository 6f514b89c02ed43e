import type { ReviewLine } from '../record-views';

export interface MedicalInfos {
  idModelo: number;
  idPax: number;
  idViagem: number;
  idUsuario: number;
}

/** The questionnaire as the server composes it, with the answers written into its questions. */
export interface MedicalAnswers extends MedicalInfos {
  /** Only a record that was sent has one. */
  id?: number;
  secoes: MedicalSection[];
  /** The record cannot be filled in or sent now. With `codigo` 1 the person is sent back. */
  erro?: { mensagem?: string; codigo?: number };
  anexos?: unknown;
}

export interface MedicalSection {
  titulo: string;
  perguntas: MedicalQuestion[];
}

export type Answer = boolean | string | number | null;

export interface MedicalQuestion {
  id: number;
  /** "boolean", "number" or "text"; any other is only read. */
  tipo: string;
  titulo: string;
  subtitulo?: string | null;
  obrigatorio?: boolean;
  resposta?: Answer;
  respostaObservacao?: string | null;
  tituloObservacao?: string | null;
  /** Null or absent: a yes has no note. */
  observacaoObrigatoria?: boolean | null;
  valorMinimo?: number | null;
  valorMaximo?: number | null;
}

/** The answers by question id, and the notes by "obs+" and the id. It remembers a note while its answer is no. */
export type MedicalForm = Record<string, Answer | undefined>;

/** One changed answer of a record that was sent. */
export interface MedicalAnswerChange {
  idPergunta: number;
  resposta: Answer;
  respostaObservacao?: string;
}

export interface MedicalDraft {
  record: MedicalAnswers;
  form: MedicalForm;
}

/** After a change of a sent record: what the server holds, and what to show. They differ while nothing was sent. */
export interface ChangedRecord {
  onFile: MedicalAnswers;
  record: MedicalAnswers;
  /** The changed answers to questions that are no longer asked. Nobody can send them. */
  lost: readonly ReviewLine[];
}
