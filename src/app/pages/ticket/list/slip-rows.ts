import { readDate } from '../../../core/text/utils';
import { BankSlip, BankSlipGroup, SlipClass } from '../../../core/ticket/ticket-records';

const PAID_BY_CARD = 1082;
/** In place of a trip's id: such a first slip can be opened after its date too. */
const NO_TRIP = -1;

/** The states that have a mark. */
export type SlipMark = Exclude<SlipClass, 'ativo'>;

/** A slip as its row shows it. */
export interface SlipRow {
  slip: BankSlip;
  /** What the server is asked for: a trip's go by their place in the list, whatever their label says. */
  instalment: number;
  opens: boolean;
  /** The date that it was first due on. */
  date?: string;
  newDate?: string;
  byCard: boolean;
  /** "3/10" */
  label?: string;
  secondCopy: boolean;
  mark?: SlipMark;
}

/** What stands around the first slip of a trip. Both headings above it may show. */
export interface TripHeadings {
  downPayment: boolean;
  atOnce: boolean;
  /** Its order can still be given up for another way of paying. */
  changeable: boolean;
  instalments: boolean;
  instalmentsUnavailable: boolean;
}

export function rowsOf({ boletos }: BankSlipGroup): SlipRow[] {
  return (boletos ?? []).map((slip, index) => {
    const instalment = slip.balada ? (slip.numeroParcela ?? index + 1) : index + 1;
    const lapsed = instalment === 1 && slip.class === 'vencido' && slip.viagemId !== NO_TRIP;
    const plain = slip.balada || slip.fake;
    const originalDate = plain ? undefined : slip.vencimentoDataOriginal;
    return {
      slip,
      instalment,
      opens: !slip.fake && slip.class !== 'pago' && !lapsed,
      date: originalDate || slip.SaleDeadline,
      newDate: originalDate ? slip.SaleDeadline : undefined,
      byCard: !plain && slip.pagamentoTipo === PAID_BY_CARD,
      label: !slip.balada && (slip.fake || slip.qtdeParcelas !== 1) ? slip.parcela : undefined,
      secondCopy: Boolean(slip.vencido) && index > 0,
      mark: markOf(slip),
    };
  });
}

export function tripHeadingsOf({ boletos }: BankSlipGroup): TripHeadings | undefined {
  const [first, second] = boletos ?? [];
  if (!first || first.balada) return undefined;
  const { qtdeParcelas = 0, parcela } = first;
  return {
    downPayment: qtdeParcelas > 1 || parcela !== '1/1',
    atOnce: qtdeParcelas === 1 || parcela === '1/1',
    changeable: first.class !== 'pago',
    instalments: Boolean((qtdeParcelas && qtdeParcelas !== 1) || (parcela && parcela !== '1/1')),
    instalmentsUnavailable: !second || Boolean(second.fake),
  };
}

/** Of all slips that can be paid, the one that is due first. Nothing when it heads the only list anyway. */
export function nextToPay(groups: readonly BankSlipGroup[]): { group: BankSlipGroup; row: SlipRow } | undefined {
  const dueAt = ({ slip }: SlipRow): number => readDate(slip.SaleDeadline)?.getTime() ?? Number.MAX_SAFE_INTEGER;
  const [next] = groups
    .flatMap((group) => rowsOf(group).map((row) => ({ group, row })))
    .filter(({ row }) => row.opens && row.slip.pagamentoTipo !== PAID_BY_CARD)
    .sort((a, b) => dueAt(a.row) - dueAt(b.row));
  return groups.length === 1 && next?.row.slip === groups[0]?.boletos?.[0] ? undefined : next;
}

/** Of the whole purchase: the list may hold no more than its first slips. Nothing when the server doesn't say. */
export function paymentsOf({ boletos }: BankSlipGroup): number | undefined {
  const [first] = boletos ?? [];
  return first?.qtdeParcelas && Math.max(first.qtdeParcelas, boletos!.length);
}

export function countOf({ boletos }: BankSlipGroup, state: SlipClass): number {
  return (boletos ?? []).filter((slip) => slip.class === state).length;
}

function markOf({ class: state, balada, vencimentoDataOriginal, reemisaoWM }: BankSlip): SlipMark | undefined {
  if (state === 'pago') return state;
  const moved = !balada && Boolean(vencimentoDataOriginal);
  if (state === 'vencido' || state === 'vencimentoProximo') return moved ? 'vencido' : state;
  return moved && !reemisaoWM ? 'vencido' : undefined;
}
