import { choiceOf, textOf } from '../record-views';
import { Reply, isGiven, isSame, settle } from '../settle';
import { MedicalQuestionOld, STEPS, STEP_2 } from './medical-questions-old';

/** The answers by field name, whatever else the server's record holds, and where the person stopped. */
export interface MedicalRecordOld {
  /** 1: begun from a record that the server holds. */
  status?: number;
  /** The page to go on at. */
  view?: string;
  /** 1 while no step lies behind the person. */
  viewNumber?: number;
  /** What the record on file said when the person changed it. */
  before?: MedicalRecordOld;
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
const NEVER_SENT = ['view', 'viewNumber', 'status', 'before', 'observacaoPax'];
const SENT_AS_NUMBERS = ['tratamentoPax', 'medicacaoPax', 'alergiaPax'];

type Fields = Partial<Pick<MedicalQuestionOld, 'nameRadio' | 'nameArea'>>;

const REVIEWED = STEPS.flatMap(({ questions }) => questions);
const ASKED: readonly Fields[] = [...REVIEWED, ...STEP_2.fields.map(({ name }) => ({ nameArea: name }))];

const isBlank = (value: unknown): boolean => typeof value === 'string' && !value.trim();

/** The server's record as a draft. Whether there is something to add is not kept there: the note itself says so. */
export function validValues(record: Record<string, unknown>): MedicalRecordOld {
  const fields = Object.entries(record).filter(([name, value]) => !RETIRED.includes(name) && !isBlank(value));
  const read: MedicalRecordOld = { ...Object.fromEntries(fields), status: 1 };
  read['observacaoPax'] = Boolean(read['observacao']);
  // Nor may a missing answer hide its note.
  for (const { nameRadio, nameArea, radios } of REVIEWED) {
    if (nameArea && read[nameArea] && choiceOf(read[nameRadio]) === null) read[nameRadio] = radios.yes;
  }
  return read;
}

/** The draft as the server wants it. */
export function formarpayload(draft: MedicalRecordOld): Record<string, unknown> {
  const unsent = choiceOf(draft['observacaoPax']) === false ? [...NEVER_SENT, 'observacao'] : NEVER_SENT;
  const fields = Object.entries(draft).filter(
    ([name, value]) => !unsent.includes(name) && value != null && !isBlank(value),
  );
  const numbers = SENT_AS_NUMBERS.map((name) => [name, Number(choiceOf(draft[name]) ?? Boolean(draft[name]))] as const);
  return Object.fromEntries([...fields, ...numbers]);
}

/** What the server holds, with the person's unsent answers in it; the draft itself where it holds nothing. */
export function layOver(read: MedicalRecordOld, draft: MedicalRecordOld): MedicalRecordOld {
  if (read.status !== 1) return { ...draft, status: 0, before: undefined };
  const { view, viewNumber, before = {} } = draft;
  // Earlier versions kept the whole record. Nobody can tell who made it differ, so it only fills what is unanswered.
  const isWhole = draft.status === 1 && !draft.before;
  const laid: MedicalRecordOld = { ...read, view, viewNumber, before: read };
  for (const fields of ASKED) {
    const [mine, now] = [replyOf(draft, fields), replyOf(read, fields)];
    const reply = isWhole && isGiven(now) ? now : settle(mine, replyOf(before, fields), now);
    if (reply === now) continue;
    for (const name of namesOf(fields)) laid[name] = draft[name];
    if (fields.nameArea && reply !== mine) laid[fields.nameArea] = reply.text;
  }
  return laid;
}

/** What the device keeps: of a record on file only what the person changed, since the other parent may change the rest. */
export function draftOf(record: MedicalRecordOld): MedicalRecordOld {
  const { before, status, view, viewNumber } = record;
  if (!before) return record;
  const names = ASKED.filter((fields) => !isSame(replyOf(record, fields), replyOf(before, fields))).flatMap(namesOf);
  const pick = (from: MedicalRecordOld) => Object.fromEntries(names.map((name) => [name, from[name]]));
  return { ...pick(record), status, view, viewNumber, before: pick(before) };
}

/** Whether the record still says all that the draft does, as far as the review shows it. */
export function stands(draft: MedicalRecordOld, record: MedicalRecordOld): boolean {
  return REVIEWED.every((fields) => {
    const reply = replyOf(draft, fields);
    return !isGiven(reply) || isSame(reply, replyOf(record, fields));
  });
}

/** The questions to which the draft says something that the record would lose. */
export function missingIn(record: MedicalRecordOld, draft: MedicalRecordOld): MedicalQuestionOld[] {
  return REVIEWED.filter((question) => {
    const now = replyOf(record, question);
    return settle(replyOf(draft, question), replyOf({}, question), now) !== now;
  });
}

function namesOf({ nameRadio, nameArea }: Fields): string[] {
  return [nameRadio, nameArea].flatMap((name) => name ?? []);
}

function replyOf(record: MedicalRecordOld, { nameRadio, nameArea }: Fields): Reply {
  const yes = nameRadio ? choiceOf(record[nameRadio]) : undefined;
  const hasText = nameArea && (!nameRadio || yes);
  return { yes, text: hasText ? textOf(record[nameArea]).trim() : '' };
}
