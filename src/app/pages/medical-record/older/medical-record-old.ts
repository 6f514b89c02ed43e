import { choiceOf } from '../record-views';

/** The answers by field name, whatever else the server's record holds, and where the person stopped. */
export interface MedicalRecordOld {
  /** 1: begun from a record that the server holds. */
  status?: number;
  /** The page to go on at. */
  view?: string;
  /** 1 while no step lies behind the person. */
  viewNumber?: number;
  [field: string]: unknown;
}

/** Questions that the app no longer asks. */
const RETIRED = [
  'preExistentesPax',
  'preExistentes',
  'fichaMedicaPax',
  'fichaMedica',
  'contatoMedicoPax',
  'contatoMedico',
  'medicamentoColica',
  'restAlimentar',
  'restAlimentarObs',
  'restAtvFis',
  'restAtvFisObs',
  'necessidadeEsp',
  'necessidadeEspObs',
  'enurese',
  'declaracaoDados',
];
const NEVER_SENT = ['view', 'viewNumber', 'status', 'observacaoPax'];
const SENT_AS_NUMBERS = ['tratamentoPax', 'medicacaoPax', 'alergiaPax'];

const isBlank = (value: unknown): boolean => typeof value === 'string' && !value.trim();

/** The server's record as a draft. */
export function validValues(record: Record<string, unknown>): MedicalRecordOld {
  const fields = Object.entries(record).filter(([name, value]) => !RETIRED.includes(name) && !isBlank(value));
  return { ...Object.fromEntries(fields), status: 1 };
}

/** The draft as the server wants it. */
export function formarpayload(draft: MedicalRecordOld): Record<string, unknown> {
  const fields = Object.entries(draft).filter(
    ([name, value]) => !NEVER_SENT.includes(name) && value != null && !isBlank(value),
  );
  const numbers = SENT_AS_NUMBERS.map((name) => [name, Number(choiceOf(draft[name]) ?? Boolean(draft[name]))] as const);
  return Object.fromEntries([...fields, ...numbers]);
}

/** The device's draft counts, unless it was begun from nothing and the server has got a record since. */
export function resumes(read: MedicalRecordOld, stored: MedicalRecordOld | null): stored is MedicalRecordOld {
  return Boolean(stored) && (read.status !== 1 || stored?.status === 1);
}
