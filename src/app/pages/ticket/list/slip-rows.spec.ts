/*
 * Checks the rules by which slips become rows, headings, a count of payments and the one slip to
 * pay next. Tables of cases feed the functions with slips made from one default, so a case names
 * just what differs from an ordinary open slip. The groups here hold nothing but their boletos,
 * because the tested functions read nothing else of them.
 */
import { BankSlip } from '../../../core/ticket/ticket-records';
import { SlipRow, TripHeadings, nextToPay, paymentsOf, rowsOf, tripHeadingsOf } from './slip-rows';

/**
 * The days themselves don't matter, only that EARLIER lies before DUE, which the sorting of the
 * next slip depends on.
 */
const DUE = '2027-03-10';
const EARLIER = '2027-02-10';

/**
 * By default the first of three instalments, open and tied to a trip. A key passed as undefined
 * overrides its default too, which the case of the server that does not say relies on.
 */
function slip(changes: Partial<BankSlip> = {}): BankSlip {
  return { id: 1, viagemId: 55, class: 'ativo', qtdeParcelas: 3, parcela: '1/3', SaleDeadline: DUE, ...changes };
}

describe('the row of a slip', () => {
  // A slip whose date was put off: first due on EARLIER, now on DUE.
  const moved = { vencimentoDataOriginal: EARLIER };
  it.each<[string, number, Partial<BankSlip>, Partial<SlipRow>]>([
    ['open', 0, {}, { opens: true, instalment: 1, mark: undefined, date: DUE, label: '1/3' }],
    ['the third, whatever its label', 2, { parcela: '7/9' }, { instalment: 3 }],
    ['paid', 1, { class: 'pago', ...moved }, { opens: false, mark: 'pago' }],
    ['not issued', 1, { fake: true, pagamentoTipo: 1082, ...moved }, { opens: false, byCard: false, date: DUE }],
    ['an overdue first', 0, { class: 'vencido', vencido: true }, { opens: false, secondCopy: false, mark: 'vencido' }],
    ['an overdue first without a trip', 0, { class: 'vencido', viagemId: -1 }, { opens: true }],
    ['an overdue later one', 1, { class: 'vencido', vencido: true }, { opens: true, secondCopy: true }],
    ['due soon', 1, { class: 'vencimentoProximo' }, { mark: 'vencimentoProximo' }],
    ['moved', 1, moved, { date: EARLIER, newDate: DUE, mark: 'vencido' }],
    ['moved without alarm', 1, { ...moved, reemisaoWM: true }, { newDate: DUE, mark: undefined }],
    ['moved and due soon', 1, { ...moved, reemisaoWM: true, class: 'vencimentoProximo' }, { mark: 'vencido' }],
    ['by card', 1, { pagamentoTipo: 1082 }, { byCard: true }],
    ['the only payment', 0, { qtdeParcelas: 1, parcela: '1/1' }, { label: undefined }],
    ['of a party', 0, { balada: true, numeroParcela: 4, ...moved }, { instalment: 4, date: DUE, mark: undefined }],
    ['of a party, overdue', 1, { balada: true, numeroParcela: 2, class: 'vencido' }, { mark: 'vencido', opens: true }],
  ])('%s', (_, index, changes, expected) => {
    // The place in the list decides the instalment, so default slips fill the places before the
    // tested one: an index of 2 makes three slips, and the last is instalment 3.
    const boletos = [...Array.from({ length: index }, () => slip()), slip(changes)];
    // Only the properties that a case names are compared, and one named as undefined has to be
    // undefined.
    expect(rowsOf({ boletos })[index]).toMatchObject(expected);
  });
});

describe('the headings of a trip', () => {
  it.each<[string, BankSlip[], (keyof TripHeadings)[]]>([
    ['instalments', [slip({ class: 'pago' }), slip()], ['downPayment', 'instalments']],
    [
      'none issued',
      [slip(), slip({ fake: true })],
      ['downPayment', 'changeable', 'instalments', 'instalmentsUnavailable'],
    ],
    ['none listed', [slip({ class: 'pago' })], ['downPayment', 'instalments', 'instalmentsUnavailable']],
    ['at once', [slip({ qtdeParcelas: 1, parcela: '1/1' }), slip()], ['atOnce', 'changeable']],
    [
      'both',
      [slip({ qtdeParcelas: 2, parcela: '1/1', class: 'pago' }), slip()],
      ['downPayment', 'atOnce', 'instalments'],
    ],
    ['a party', [slip({ balada: true })], []],
    ['no slip', [], []],
  ])('%s', (_, boletos, expected) => {
    // No slip, or a first slip with balada set, gives undefined, which turns into an empty list
    // here.
    const shown = Object.entries(tripHeadingsOf({ boletos }) ?? {}).filter(([, shows]) => shows);
    // Arrays are compared in order, so a case must list the names in the order in which
    // tripHeadingsOf builds its result.
    expect(shown.map(([name]) => name)).toEqual(expected);
  });
});

// The larger of plan and list wins: 10 planned with 1 listed gives 10, while 2 planned with 3
// listed gives 3.
it.each<[string, BankSlip[], number | undefined]>([
  ['only the first of ten is listed', [slip({ qtdeParcelas: 10 })], 10],
  ['more are listed than the plan had', [slip({ qtdeParcelas: 2 }), slip(), slip()], 3],
  ['the server does not say', [slip({ qtdeParcelas: undefined })], undefined],
  ['no slip is listed', [], undefined],
])('the payments of a purchase when %s', (_, boletos, count) => expect(paymentsOf({ boletos })).toBe(count));

describe('the next slip to pay', () => {
  // Slips that must be passed over get this earlier date: if the filter let one through, it would
  // be sorted before the expected slip and the case would fail.
  const early = (changes: Partial<BankSlip>) => slip({ SaleDeadline: EARLIER, ...changes });
  it.each<[string, BankSlip[][], number | undefined]>([
    ['is the earliest of all groups', [[slip({ id: 2 })], [slip({ id: 3 }), early({ id: 4 })]], 4],
    [
      'can be opened',
      [[early({ class: 'vencido' }), early({ class: 'pago' }), early({ fake: true }), slip({ id: 5 })]],
      5,
    ],
    ['is not charged to a card', [[early({ pagamentoTipo: 1082 }), slip({ id: 6 })]], 6],
    ['is not repeated above itself', [[early({}), slip()]], undefined],
    ['is none when all is paid', [[slip({ class: 'pago' })], []], undefined],
  ])('%s', (_, groups, id) => {
    // Slips made above carry an id, 1 unless the case sets another, so undefined can only mean
    // that no slip was offered.
    expect(nextToPay(groups.map((boletos) => ({ boletos })))?.row.slip.id).toBe(id);
  });
});
