/*
 * Keeps the fixed questionnaire on the same path and in the same table as the current one, but
 * under the record's older field. Reading gives a list with one row, or an empty list. Sending and
 * changing share keep and differ in whether an older record must already exist.
 */
import type { Call, Services } from '../../http/service.ts';
import { day } from '../../world/days.ts';
import { CLOSED, NO_PLACE, PATH, QUERY, isClosed, placeAsked, refused } from './records.ts';

/**
 * The condition on auth separates these routes from the current ones, which have the same path and
 * ask for a signed-in user.
 */
const RULES = { auth: 'service', query: QUERY, when: (call: Call) => call.auth === 'service' } as const;
const ANSWERS = [
  'tratamentoPax',
  'acompPsicologico',
  'medicacaoPax',
  'antecedentesClinicosGrave',
  'alergiaPax',
  'outrasAlergias',
  'convulsao',
  'diabetes',
  'sonambulismo',
];
/**
 * Each answer must be a single 0 or 1.
 */
const BODY = Object.fromEntries(ANSWERS.map((name) => [name, /^[01]$/]));
/** The table has columns that nobody fills in any more. */
const UNUSED = { enurese: 0, restAlimentar: 0, restAlimentarObs: '', contatoMedico: null };

/** The fixed questionnaire, which the app asks for in its own name. */
export function olderRoutes({ Tormi }: Services): void {
  Tormi.get(PATH, RULES, (call) => {
    const place = placeAsked(call);
    if (!place) return refused(NO_PLACE);
    const older = call.state.medicalRecords[place.id]?.older;
    return { data: older ? [{ ...UNUSED, ...older }] : [] };
  });
  Tormi.post(PATH, { ...RULES, body: BODY }, (call) => keep(call, { exists: false }));
  Tormi.put(PATH, { ...RULES, body: BODY }, (call) => keep(call, { exists: true }));
}

function keep(call: Call, { exists }: { exists: boolean }) {
  const place = placeAsked(call);
  if (!place) return refused(NO_PLACE);
  const record = call.state.medicalRecords[place.id];
  // Sending needs no older part yet, and changing needs one. Answers to the current questionnaire
  // do not count here.
  if (Boolean(record?.older) !== exists)
    return refused(exists ? 'Ficha médica não encontrada.' : 'Esta ficha médica já foi enviada.');
  if (isClosed(call.state, place)) return refused(CLOSED);
  // An existing record keeps its sentOn and its current answers, since it is spread after the new
  // date. The older part is replaced whole.
  call.state.medicalRecords[place.id] = { sentOn: day(), ...record, older: { ...call.body } };
  return { error: false, message: 'Ficha médica salva.' };
}
