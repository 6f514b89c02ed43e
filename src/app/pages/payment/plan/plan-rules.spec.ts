/*
 * Checks the rules of the plan screens as plain functions, without a component. Small builders
 * make the plans and rows, and the real Portuguese texts stand behind a stub of the text service,
 * so a renamed key or a changed wording shows up here.
 */
import pt from '../../../../assets/i18n/pt.json';
import { PaymentMethodGroup, ProposalCheckout } from '../../../core/payment/payment-records';
import { advertisedInstallment, destinationHasGuarantee, methodTexts, offeredMethods, planText } from './plan-rules';

const rows = (...values: number[]) => values.map((value) => ({ value, name: '' }));
/**
 * The plans start at two installments: plans(3) holds 2, 3 and 4, and plans(12) ends at 13.
 */
const plans = (count: number) => Array.from({ length: count }, (_, index) => ({ parcelas: index + 2, total: 990 }));
/**
 * Formatted amounts can hold a no-break space, which the expected texts write as a plain one.
 */
const plain = (text: string): string => text.replaceAll('\u00a0', ' ');

describe('the installment that the first screen names', () => {
  // The last total of 990 divided by 10 gives 99. An empty list has no last total, and a count of
  // 0 must not become a division by zero.
  it.each<[ProposalCheckout, number | undefined]>([
    [{ parcelamentos: plans(3), qtdAgencia: 10 }, 99],
    [{ parcelamentos: [], qtdAgencia: 10 }, undefined],
    [{ parcelamentos: plans(3), qtdAgencia: 0 }, undefined],
  ])('%j', (checkout, amount) => expect(advertisedInstallment(checkout)).toBe(amount));
});

describe('the methods on offer', () => {
  // Rows without a type pass for both ways of paying; 13 and 16 each fit only one of them.
  const groups: PaymentMethodGroup[] = [
    {
      options: [
        ...rows(1, 2, 7, 9),
        { value: 13, name: '', type: 'cash' },
        { value: 16, name: '', type: 'installments' },
      ],
    },
    { title: 'optionTitleAgency', options: [{ value: 8, name: '', type: 'all' }] },
  ];
  // Here metodo 1 stands for cash and 2 for installments. Row 8 is listed for installments but
  // still drops out, because the whole agency group is removed for the waiting list.
  const waiting = {
    metodos: [
      { metodo: 1, idPagamento: 13 },
      { metodo: 2, idPagamento: 7 },
      { metodo: 2, idPagamento: 8 },
    ],
  };

  it.each([
    ['in cash, also with time for one slip', false, 1, undefined, [1, 2, 7, 9, 13, 8]],
    ['in installments', true, 5, undefined, [1, 2, 7, 9, 16, 8]],
    ['in installments with time for one slip', true, 1, undefined, [1, 9, 8]],
    ['on the waiting list in cash', false, 5, waiting, [13]],
    ['on the waiting list in installments, never in a store', true, 5, waiting, [7]],
  ])('%s', (_, hasInstallments, qtdParcelasBoleto, list, ids) => {
    expect(offeredMethods(groups, { qtdParcelasBoleto }, hasInstallments, list).map(({ value }) => value)).toEqual(ids);
  });
});

describe("a method's row", () => {
  const known: Record<string, string> = pt;
  const texts = {
    has: (key: string) => key in known,
    // Fills in the first value whatever its name, which suffices because methodTexts passes only
    // one.
    of: (key?: string | null, values: object = {}) =>
      known[key!]!.replace('{{ installments }}', String(Object.values(values)[0])),
  };
  const checkout = {
    qtdParcelasBoleto: 6,
    qtdAgencia: 4,
    qtdParcelasValorTotalAVistaBoleto: 3,
    parcelamentosFracionado: plans(12),
  };
  const CHEQUES = 'Não serão aceitos cheques de pessoa jurídica';

  // Six slips read as a down payment and up to 5 more, while the agency's 4 stay 4. In the row for
  // 10 only the first placeholder is replaced, and the 12 is the number of plans, not the 13
  // installments of the last one. A name without a text of its own, as in the last row, becomes
  // the label itself.
  it.each([
    [7, 'ticket', undefined, true, 'Boleto', 'Entrada + até 5 parcelas'],
    [7, 'ticket', 'ignored', false, 'Boleto', undefined],
    [8, 'agency', undefined, true, 'Cheque', `Entrada + até 4 parcelas - ${CHEQUES}`],
    [8, 'agency', undefined, false, 'Dinheiro / Cheque', CHEQUES],
    [14, 'valorAVistaParceladoBoleto', undefined, false, 'Boleto (valor à vista) em até 3x', undefined],
    [10, 'fractionedTicket', '{{parcelas}}x, {{parcelas}}', true, 'Condição Especial', '12x, {{parcelas}}'],
    [11, 'Novidade', 'ignored', true, 'Novidade', undefined],
  ])('%i %s %s, in installments: %s', (value, name, descricaoApp, hasInstallments, label, detail) => {
    expect(methodTexts({ value, name, descricaoApp }, checkout, hasInstallments, texts)).toEqual({ label, detail });
  });
});

it('offers the guarantee in cash by the destination', () => {
  // Ids are compared as strings, so the number 153 and the text '124' are both found in the list.
  expect([153, '124', '', 150].map(destinationHasGuarantee)).toEqual([false, false, false, true]);
});

it('counts a down payment as one of the installments', () => {
  // Amounts are in centavos: 25 000 reads as R$ 250,00. With a down payment, 5 installments leave
  // 4 to follow.
  expect(plain(planText({ parcelas: 5, demais: 25_000 }))).toBe('5x de R$ 250,00');
  expect(plain(planText({ parcelas: 5, demais: 25_000 }, 100))).toBe('Entrada de R$ 1,00\n+ 4x de R$ 250,00');
});
