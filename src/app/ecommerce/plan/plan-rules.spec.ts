/*
 * Pins down the plan rules: which page follows a plan, how plans are sorted, which means are
 * shown, and which page takes the first installment. Small builders make plans from one-letter
 * means codes and installment counts, so each case states only what matters to it.
 */
import { MeioPagamentoEnum } from '../../core/ids';
import { PaymentPlan } from './plan-records';
import { chavearPagamento, cheapestFirst, longestFirst, meansShown, stepAfterPlan } from './plan-rules';

/**
 * Splits by character: 'BC' becomes 'B' and 'C', and '' an empty list.
 */
const means = (codes: string): MeioPagamentoEnum[] => [...codes] as MeioPagamentoEnum[];

/**
 * Option ids are 100 plus the count, so a test that mixed up id and count would fail: a count of 1
 * has id 101.
 */
function plan({ id = 1, valor = 0, counts = [1] as number[] | null, first = 'P', others = '', multiple = false }) {
  return {
    valor,
    opcaoPagamento: {
      id,
      meiosPagamentoPrimeiraParcela: means(first),
      meiosPagamentoDemaisParcelas: others ? means(others) : undefined,
      multiplosMeiosPagamento: multiple,
    },
    opcoesParcelamento: counts?.map((count) => ({
      opcaoParcela: 100 + count,
      quantidadeParcelas: count,
      descricao: '',
    })),
  } satisfies PaymentPlan;
}

const ids = (plans: PaymentPlan[]): unknown[] => plans.map(({ opcaoPagamento }) => opcaoPagamento.id);

describe('plans', () => {
  // One option is taken without asking; several, none or null lead to the options page. One first
  // means is taken too, unless the plan has multiple means.
  it.each([
    [{}, 'PreviewPagamentosPage', 101, 'P'],
    [{ multiple: true, others: 'B' }, 'SelecaoMeioPagamentoPage', 101, undefined],
    [{ first: 'BC' }, 'SelecaoMeioPagamentoPage', 101, undefined],
    [{ first: '' }, 'SelecaoMeioPagamentoPage', 101, undefined],
    [{ counts: [3, 6] }, 'OpcoesParcelamentoPage', undefined, undefined],
    [{ counts: [] }, 'OpcoesParcelamentoPage', undefined, undefined],
    [{ counts: null }, 'OpcoesParcelamentoPage', undefined, undefined],
  ])('%j leads to %s', (shape, page, option, firstMeans) => {
    const step = stepAfterPlan(plan(shape));
    expect([step.page, step.option?.opcaoParcela, step.firstMeans]).toEqual([page, option, firstMeans]);
  });

  // Only the last option counts, so the lists reach 0, 10, 6, 12 and 12: [12, 6] comes after [10],
  // and the two twelves keep their order.
  it("go by price, or by their last option; equals keep the server's order", () => {
    expect(ids(cheapestFirst([300, 250, 250].map((valor, id) => plan({ id, valor }))))).toEqual([1, 2, 0]);
    const counts = [[], [10], [12, 6], [3, 12], [12]];
    expect(ids(longestFirst(counts.map((each, id) => plan({ id, counts: each }))))).toEqual([3, 4, 1, 2, 0]);
  });

  // 'D' drops out as it has no entry in MEANS, and 'B' comes before 'C' because the order is that
  // of MEANS, not of the plan.
  it('show the means of all their installments, but for cash', () => {
    expect(meansShown(plan({ first: 'DC', others: 'B' }))).toEqual(['B', 'C']);
  });
});

// Undefined means that no page in the app takes that payment.
it.each([
  ['C', 'PagamentoCartaoPage'],
  ['P', 'PagamentoBoletoPage'],
  ['B', 'PagamentoBoletoPage'],
  ['D', undefined],
  [null, undefined],
] as const)('a first installment by %s is taken by %s', (means, page) => {
  expect(chavearPagamento(means)).toBe(page);
});
