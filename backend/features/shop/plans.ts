/*
 * Defines the payment plans and turns a plan or a made choice into texts, a schedule and a
 * preview. Amounts are computed in centavos and become reais only in the views. The one rule that
 * shapes everything is `later`: where it is set, the first payment is a down payment and the count
 * includes it. The schedule itself comes from scheduleOf, which gets the same down payment that
 * the texts quote.
 */
import { type Day, addMonths, day } from '../../world/days.ts';
import { type Centavos, moneyText, split, toReais } from '../../world/money.ts';
import { scheduleOf } from '../../world/orders.ts';
import type { Means } from '../../world/state.ts';

export type MeansCode = 'B' | 'C' | 'P';
export const MEANS: Record<MeansCode, Means> = { B: 'slip', C: 'card', P: 'pix' };
const MEANS_NAMES: Record<MeansCode, string> = { B: 'boleto', C: 'cartão de crédito', P: 'PIX' };
const DOWN_PAYMENT_PERCENT = 20;

/**
 * An offer as listed, before anything is chosen. The letters in `first` and `later` are
 * alternatives, of which a Choice holds one each.
 */
export interface Plan {
  id: number;
  title: string;
  first: MeansCode[];
  /** Where the later payments have a means of their own; the first is then a down payment. */
  later?: MeansCode[];
  /**
   * In ascending order, since planView takes the last one as the longest. The down payment is
   * included.
   */
  counts: number[];
  /** Per cent off the trip. */
  discount?: number;
  /** The least that the cart must come to. */
  from?: Centavos;
  /**
   * Left out, it means no: checkCards then refuses a second card.
   */
  twoCards?: boolean;
}

/** One of each shape: with nothing to choose, only means, only installments, and both. */
export const PLANS: Plan[] = [
  { id: 62, title: 'Boleto ou cartão', first: ['B', 'C'], counts: [1], twoCards: true },
  { id: 61, title: 'PIX com 5% de desconto', first: ['P'], counts: [1], discount: 5 },
  { id: 64, title: 'Entrada + parcelas', first: ['P', 'B', 'C'], later: ['B', 'C'], counts: [3, 4, 5] },
  { id: 63, title: 'Cartão sem juros', first: ['C'], counts: [3, 6, 10], twoCards: true },
  { id: 65, title: 'Especial para quem leva adicionais', first: ['C'], counts: [12], from: 300_000 },
];

/**
 * What was picked from a plan. `later` is filled only where the plan has a down payment, and its
 * presence switches the texts and the schedule.
 */
export interface Choice {
  planId: number;
  count: number;
  first: MeansCode;
  later?: MeansCode;
}

/**
 * Gives undefined for an unknown or missing id, so callers must allow for that or be sure of the
 * id.
 */
export const planOf = (id: number | undefined): Plan | undefined => PLANS.find((plan) => plan.id === id);

/** Unlike the count, so that a mix-up shows. */
export const optionId = (plan: Plan, count: number): number => plan.id * 100 + count;

/**
 * Rounded to whole centavos: 20 per cent of 100_001 is 20_000.2, which gives 20_000.
 */
const downPayment = (total: Centavos): Centavos => Math.round((total * DOWN_PAYMENT_PERCENT) / 100);

/**
 * Quotes the first share of the split for all installments. Plan 64 with 5 payments on 300_000
 * takes 60_000 down and splits the other 240_000 into 4, so the text says 4x of 60_000.
 */
function optionText(plan: Plan, count: number, total: Centavos): string {
  if (count === 1) return `${moneyText(total)} à vista`;
  if (!plan.later) return `${count}x de ${moneyText(split(total, count)[0]!)}`;
  const each = split(total - downPayment(total), count - 1)[0]!;
  return `Entrada de ${moneyText(downPayment(total))} + ${count - 1}x de ${moneyText(each)}`;
}

export function planView(plan: Plan, total: Centavos) {
  const longest = optionText(plan, plan.counts.at(-1)!, total);
  return {
    valor: toReais(total),
    descricaoDestaque: `<b>${longest}</b>`,
    descricao: plan.counts.length > 1 && !plan.later ? `Em até <b>${longest}</b>` : `<b>${longest}</b>`,
    opcaoPagamento: {
      id: plan.id,
      titulo: plan.title,
      meiosPagamentoPrimeiraParcela: plan.first,
      meiosPagamentoDemaisParcelas: plan.later,
      multiplosMeiosPagamento: !!plan.later,
    },
    opcoesParcelamento: plan.counts.map((count) => ({
      opcaoParcela: optionId(plan, count),
      quantidadeParcelas: count,
      descricao: optionText(plan, count, total),
    })),
  };
}

export function choiceText({ planId, count, first, later }: Choice, total: Centavos): string {
  if (later) return `Entrada no <b>${MEANS_NAMES[first]}</b> + ${count - 1}x no ${MEANS_NAMES[later]}`;
  // A single payment needs no plan, but any other count does, so planId must then be a known one.
  return `${count === 1 ? 'À vista' : optionText(planOf(planId)!, count, total)} no <b>${MEANS_NAMES[first]}</b>`;
}

export function paymentsOf({ count, first, later }: Choice, total: Centavos): { amount: Centavos; due: Day }[] {
  const purchase = { kind: 'trip', total, means: MEANS[first], instalments: count } as const;
  // Without `later` the down payment is undefined, not zero.
  return scheduleOf({ ...purchase, downPayment: later && downPayment(total) });
}

/** Installments by card make one line. */
export function previewOf(choice: Choice, total: Centavos) {
  const line = (amount: Centavos, due: Day, meioPagamento: MeansCode, numeroParcelas = 1) => ({
    dataVencimento: `${due}T00:00:00.000Z`,
    valor: toReais(amount),
    meioPagamento,
    numeroParcelas,
  });
  const { first, later } = choice;
  const payments = paymentsOf(choice, total);
  // shift removes the down payment from the list, so what is left, and its length below, covers
  // the later payments only. It has to run before the result is built.
  const entrada = later && payments.shift();
  // Without a down payment the single means covers everything. By card, an entrada of 60_000 on
  // 300_000 leaves one line of 240_000 dated a month ahead; without an entrada the line holds the
  // full total and today's date.
  const means = later ?? first;
  return {
    entrada: entrada && line(entrada.amount, entrada.due, first),
    parcelas:
      means === 'C'
        ? [line(total - (entrada?.amount ?? 0), addMonths(day(), entrada ? 1 : 0), means, payments.length)]
        : payments.map(({ amount, due }) => line(amount, due, means)),
  };
}
