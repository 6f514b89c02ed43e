/*
 * Checks which blocks the home shows for a menu, a person and an order, and how many days are left
 * to a meeting kept on the device. Each case holds a name, a state and the blocks expected. The
 * runner drops what is false or undefined from the result before comparing, so a block too many
 * fails a case just as a missing one does. Texts are looked up in the Portuguese file, so a
 * changed translation can fail a case too.
 */
import pt from '../../../assets/i18n/pt.json';
import { MenuParams, MenuResponse } from '../../core/menu/menu-records';
import { Utils } from '../../core/text/utils';
import { HomeBlocks, HomeState, homeBlocks, keptMeeting } from './home-blocks';
import { HomeContext } from './menu-setup';

const passenger: HomeContext = { type: 'pax', pax: { id: 1, nome: 'Lucas' }, hasResponsible: false, pays: false };
/**
 * Still of type 'pax': homeBlocks tells a teacher from a student by `user` alone, which the plain
 * passenger lacks.
 */
const teacher: HomeContext = { ...passenger, user: { id: 1, tipo: 3, nome: 'Lucas' }, pays: true };
const responsible: HomeContext = { type: 'resp', pax: { id: 13, nome: 'Sofia' }, hasResponsible: true, pays: true };
/**
 * Without a `pax` a responsible gets no steps, which is what lets the welcome show.
 */
const undecided: HomeContext = { type: 'resp', hasResponsible: true, pays: true };

/**
 * `etapa` stops at 4, so step(5) has controller "Step5" with `etapa` 4, and both step(4) and
 * step(5) reach the rule by which the step can outweigh the order. The given params come last and
 * may replace the defaults.
 */
const step = (number: number, params: MenuParams = {}): MenuResponse => ({
  controller: `Step${number}`,
  etapa: Math.min(number, 4),
  textDias: true,
  params: { artigo: 'da', dias: 18, ...params },
});
/**
 * An open PIX order, whose code openPixCode gives out. It looks at the first order alone, so the
 * same order behind one with status 859 yields no code.
 */
const pix = { tipoPedido: 13, statusId: 858, codigoPix: '0002' };
/**
 * Both flags have to be true for a paper to be shown; the same object serves for `docs` and
 * `ficha`.
 */
const missing = { uploadRealizado: true, apareceBloco: true };

/** What is shown; all the rest must not be. */
const CASES: [string, Omit<HomeState, 'failed'> & { failed?: boolean }, Partial<HomeBlocks>][] = [
  ['nothing yet', { home: passenger }, {}],
  ['nothing yet for a responsible', { home: responsible }, {}],
  [
    'a passenger who waits for the responsible',
    { menu: step(3), home: passenger },
    { steps: true, heading: 'STATUS DA SUA VIAGEM', status: 'Aguardando responsável' },
  ],
  [
    'a passenger for whom somebody pays',
    { menu: step(2), home: { ...passenger, hasResponsible: true } },
    { steps: true, status: 'Próximo passo: preencher dados do responsável' },
  ],
  [
    'a teacher, who pays for himself',
    { menu: step(3), home: teacher },
    { steps: true, heading: 'STATUS DA SUA VIAGEM', status: 'Próximo passo: finalizar pagamento' },
  ],
  [
    'a responsible with a passenger',
    { menu: step(3), home: responsible },
    { steps: true, heading: 'STATUS DA VIAGEM da Sofia', status: 'Próximo passo: finalizar pagamento' },
  ],
  [
    'a responsible with a passenger whose name is missing',
    { menu: step(3), home: { ...responsible, pax: { id: 13 } } },
    { steps: true, heading: 'STATUS DA VIAGEM', status: 'Próximo passo: finalizar pagamento' },
  ],
  ['a responsible without one', { menu: step(1), home: undecided }, { welcome: true }],
  ['the days to travel', { menu: step(5), home: passenger }, { steps: true, countdown: 18 }],
  [
    'no text for this step',
    { menu: step(5), home: responsible },
    { steps: true, heading: 'STATUS DA VIAGEM da Sofia' },
  ],
  [
    'the waiting list',
    { menu: step(1, { status: 7 }), home: passenger },
    { steps: true, waitingList: true, status: 'Próximo passo: faça sua inscrição' },
  ],
  [
    'a cancelled order',
    { menu: step(3), home: passenger, order: { text: 'Pedido cancelado' } },
    { steps: true, heading: 'STATUS DA SUA VIAGEM', status: 'Pedido cancelado' },
  ],
  [
    'an order, by its key',
    { menu: step(4), home: responsible, order: { text: 'TEXT.paymentStatus.text3' } },
    { steps: true, heading: 'STATUS DA VIAGEM da Sofia', status: 'Pedido pendente' },
  ],
  [
    'a passenger whose order waits for the payment',
    { menu: step(4, { pedido: [pix] }), home: passenger, order: { text: 'TEXT.paymentStatus.text3' } },
    { steps: true, heading: 'STATUS DA SUA VIAGEM', status: 'Aguardando pagamento', pixCode: '0002' },
  ],
  [
    'a teacher, whose order is paid',
    { menu: step(4), home: teacher, order: { text: 'TEXT.paymentStatus.text4' } },
    { steps: true, heading: 'STATUS DA SUA VIAGEM', status: 'Compra concluída' },
  ],
  [
    'the days to travel of a teacher who has paid',
    { menu: step(5), home: teacher, order: { text: 'TEXT.paymentStatus.text4' } },
    { steps: true, countdown: 18 },
  ],
  ['a failed load over an earlier menu', { menu: step(3), home: passenger, failed: true }, { steps: true }],
  [
    'no PIX when the first order is paid',
    { menu: step(5, { pedido: [{ ...pix, statusId: 859 }, pix] }), home: passenger },
    { steps: true, countdown: 18 },
  ],
  [
    'what is missing',
    { menu: step(5, { idTransf: 1, uploadDocs: { docs: missing, ficha: missing } }), home: passenger },
    { steps: true, countdown: 18, travelGroup: true, documents: true, medicalRecord: true },
  ],
  [
    'no papers while frozen, nor by one flag alone',
    { menu: step(5, { congeladoStatus: 1, uploadDocs: { docs: missing, ficha: missing } }), home: passenger },
    { steps: true, countdown: 18 },
  ],
];

// In the case of a failed load over an earlier menu, the steps remain because that menu carries no
// error, while heading and status go because both require that the load has not failed.
it.each(CASES)('%s', (_, state, expected) => {
  // `failed` is false unless the state sets it. The lookup gives undefined for an unknown key, so
  // "Pedido cancelado", which is a text and not a key, is shown as it is.
  const blocks = homeBlocks({ failed: false, ...state }, (key) => (pt as Record<string, string>)[key]);
  // Only false and undefined count as not shown; an empty string or a 0 would stay in and fail the
  // comparison.
  const shown = Object.entries(blocks).filter(([, value]) => value !== false && value !== undefined);
  expect(Object.fromEntries(shown)).toEqual(expected);
});

describe('the meeting that the device has kept', () => {
  // Builds a kept meeting from the day it was stored and the days that were left then.
  const kept = (dia: string | undefined, dias?: number | string) =>
    keptMeeting({ reuniao: true, informacoesReuniao: { dias }, dia });

  // The days gone by are taken off the stored count: 3 kept two days ago leaves 1, and "12" is
  // turned into a number and leaves 10. Nine days after a 3 the result is -6, which is dropped,
  // and without a day no count is possible. The meeting itself is returned in all five rows, with
  // `dias` undefined in the last two.
  it.each([
    ['today', Utils.currentDate0(), 3, 3],
    ['two days ago', before(2), 3, 1],
    ['with its days as a text', before(2), '12', 10],
    ['so long ago that it is over', before(9), 3, undefined],
    ['by an earlier version', undefined, 3, undefined],
  ])('%s', (_, dia, dias, left) => expect(kept(dia, dias)).toEqual({ dias: left }));
});

/**
 * setDate carries over into earlier months: on 1 March of a common year, two days before is 27
 * February.
 */
function before(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() - days);
  // Months count from 0, hence the 1 added, and the padding makes the "YYYY-MM-DD" that
  // keptMeeting expects. Local parts are used because an ISO string is in UTC and may fall on
  // another day.
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}
