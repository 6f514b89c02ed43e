/*
 * Reads, takes and changes the medical record in the questionnaire that the server composes.
 * Reading lays the stored answers over SECTIONS, so the questions come from the code and the state
 * holds answers by question id. The first sending and a later change have their own checks, then
 * both end in keep, which judges the whole set of answers before it writes. The record is stored
 * under the id of the place that placeAsked finds.
 */
import type { Call, Services } from '../../http/service.ts';
import { WHOLE, orNull } from '../../http/shapes.ts';
import { day } from '../../world/days.ts';
import type { Place } from '../../world/state.ts';
import type { Table } from '../../world/table.ts';
import {
  type Answer,
  type Question,
  DRUG_ALLERGY,
  MODEL_ID,
  QUESTIONS,
  SECTIONS,
  UNANSWERED,
  holds,
} from './questionnaire.ts';
import { CLOSED, NO_PLACE, PATH, QUERY, isClosed, placeAsked, refused } from './records.ts';

const RULES = { auth: 'user', query: QUERY } as const;
/**
 * The pattern /^/ matches any string, so the shape does not judge an answer; holds does that
 * later, in keep.
 */
const ANSWER = { resposta: orNull(/^/), 'respostaObservacao?': orNull(/^/) };
const IDS = { idModelo: WHOLE, idPax: WHOLE, idViagem: WHOLE, idUsuario: WHOLE };
const RECORD = { ...IDS, secoes: [{ perguntas: [{ id: WHOLE, ...ANSWER }] }], 'anexos?': () => false };
const CHANGES = { idFicha: WHOLE, perguntas: [{ idPergunta: WHOLE, ...ANSWER }] };

type Given = Pick<Answer, 'resposta'> & Partial<Answer>;

/** The questionnaire that the server composes, for a signed-in person. */
export function currentRoutes({ Tormi }: Services): void {
  Tormi.get(PATH, RULES, (call) => {
    const place = placeAsked(call);
    if (!place) return { data: { ...idsOf(call), erro: { codigo: 1, mensagem: NO_PLACE } } };
    // A place may have a record with the older questionnaire alone; answers is then undefined, as
    // it is without a record.
    const answers = call.state.medicalRecords[place.id]?.answers;
    const secoes = SECTIONS.map(({ titulo, perguntas }) => ({
      titulo,
      perguntas: perguntas.map((question) => ({
        ...question,
        ...shown(question, answers?.[question.id] ?? UNANSWERED),
      })),
    }));
    // A closed record is still sent with its sections, and the error goes beside them. A missing
    // place, above, gets no sections.
    const erro = isClosed(call.state, place) ? { codigo: 2, mensagem: CLOSED } : undefined;
    // The id stays undefined until answers have been sent, and PUT expects it back as idFicha.
    return { data: { id: answers && place.id, ...idsOf(call), secoes, anexos: [], erro } };
  });

  Tormi.post(PATH, { ...RULES, body: { payloadSolvane: RECORD } }, (call) => {
    const place = placeAsked(call);
    if (!place) return refused(NO_PLACE);
    // This looks at the answers and not at the record, so an older questionnaire on the same place
    // does not block the first sending.
    if (call.state.medicalRecords[place.id]?.answers) return refused('Esta ficha médica já foi enviada.');
    const record = call.body['payloadSolvane'] as Record<string, unknown> & {
      secoes: { perguntas: (Given & { id: number })[] }[];
    };
    // The ids in the body must equal those that idsOf gave when the questionnaire was read.
    if (Object.entries(idsOf(call)).some(([name, id]) => record[name] !== id))
      return refused('A ficha é de outra viagem.');
    // The sections fall away here, since answers are kept by question id. If an id comes twice,
    // the later answer wins.
    const given = record.secoes.flatMap(({ perguntas }) => perguntas).map((each) => [each.id, answerOf(each)] as const);
    return keep(call, place, Object.fromEntries(given));
  });

  Tormi.put(PATH, { ...RULES, body: { payloadSolvane: CHANGES } }, (call) => {
    const place = placeAsked(call);
    const before = place && call.state.medicalRecords[place.id]?.answers;
    const { idFicha, perguntas } = call.body['payloadSolvane'] as {
      idFicha: number;
      perguntas: (Given & { idPergunta: number })[];
    };
    if (!place || !before || idFicha !== place.id) return refused('Ficha médica não encontrada.');
    if (isClosed(call.state, place)) return refused(CLOSED);
    // Questions that the change leaves out keep their answers: sending 11 alone does not touch 21.
    const answers = { ...before, ...Object.fromEntries(perguntas.map((each) => [each.idPergunta, answerOf(each)])) };
    // The merged answers are compared, so leaving the question out is no withdrawal, while false,
    // null or an empty answer is.
    if (before[DRUG_ALLERGY]?.resposta && !answers[DRUG_ALLERGY]?.resposta) {
      const message = 'Para retirar uma alergia já declarada, fale com o nosso atendimento.';
      return { ...refused('Alteração não permitida.'), hideMessage: { error: { message } } };
    }
    return keep(call, place, answers);
  });
}

function idsOf(call: Call) {
  return { idModelo: MODEL_ID, idPax: call.number('id'), idViagem: call.number('viagemId'), idUsuario: call.user.id };
}

/**
 * An observation left out becomes null and does not fall back to the earlier one. Changing 21 to
 * true without its text therefore fails in holds.
 */
function answerOf({ resposta, respostaObservacao = null }: Given): Answer {
  return { resposta, respostaObservacao };
}

/** A number comes back as one, however it was typed. */
function shown({ tipo }: Question, { resposta, respostaObservacao }: Answer): Answer {
  return { resposta: tipo === 'number' && resposta ? Number(resposta) : resposta, respostaObservacao };
}

function keep({ state, user }: Call, place: Place, answers: Table<Answer>) {
  // A question without any answer reaches holds as undefined and counts as unanswered, so a
  // missing required one is refused too.
  const wrong = QUESTIONS.find((question) => !holds(question, answers[question.id]));
  if (wrong) return refused(`Confira a resposta de "${wrong.titulo}".`);
  // The spread order matters: an existing record overrides sentOn, so the first date stays, and
  // its older part survives, while the new answers replace the stored ones.
  state.medicalRecords[place.id] = { sentOn: day(), ...state.medicalRecords[place.id], answers };
  // The step write that follows names no passenger, and a responsible's step is kept for each.
  if (user.etapas?.[place.usuarioId] === 6) user.etapas[place.usuarioId] = 7;
  return { error: false, message: 'Ficha médica salva.' };
}
