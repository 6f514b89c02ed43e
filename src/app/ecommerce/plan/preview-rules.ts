/*
 * Turns a payments preview into headed sections of rows, with the short texts that go with each
 * line. Lines by slip or Pix are numbered by their place in the whole plan, while a card line
 * states its own range of installments. Nothing is kept between calls.
 */
import { MeioPagamentoEnum } from '../../core/ids';
import { PaymentsPreview, PaymentsPreviewLine } from './plan-records';

export interface PreviewRow {
  readonly line: PaymentsPreviewLine;
  /** Behind the date, such as "(2/4)". */
  readonly position: string;
  /** Behind the amount, such as "no BOLETO". */
  readonly means: string;
}

export interface PreviewSection {
  readonly heading: string;
  readonly rows: readonly PreviewRow[];
}

const byCard = (line: PaymentsPreviewLine | undefined): boolean =>
  line?.meioPagamento === MeioPagamentoEnum.CARTAO_CREDITO;

/**
 * Whatever isn't a slip reads as Pix, so callers sort out card lines with `byCard` first.
 */
const slipOrPix = ({ meioPagamento }: PaymentsPreviewLine): string =>
  meioPagamento === MeioPagamentoEnum.BOLETO ? 'no BOLETO' : 'no PIX';

/** The down payment, if there is one, and the rest. `count` is the chosen option's number of installments. */
export function previewSections({ entrada, parcelas }: PaymentsPreview, count: number | undefined): PreviewSection[] {
  const lines = parcelas ?? [];
  // A single line still counts as parts if it is split itself, as C10 is, or follows a down
  // payment.
  const inParts = !!entrada || lines.length > 1 || (lines[0]?.numeroParcelas ?? 1) > 1;

  const position = (index: number): string => {
    if (!count || count === 1) return '';
    // For B and C5 with a count of 6, the slip stands alone beside the card's "(1 à 5)" and gets
    // no number.
    const standsAlone = lines.length === 1 || (index === 0 && lines.length === 2 && byCard(lines[1]));
    // The down payment takes place 1, so index 0 gives "(1/2)" without one and "(2/3)" after one.
    return !entrada && standsAlone ? '' : `(${index + (entrada ? 2 : 1)}/${count})`;
  };
  const rest = {
    heading: inParts ? 'Parcelas' : 'À vista',
    rows: lines.map((line, index) =>
      byCard(line) ? cardRow(line) : { line, position: position(index), means: slipOrPix(line) },
    ),
  };
  return entrada ? [{ heading: 'Entrada', rows: [downPaymentRow(entrada, lines.length + 1)] }, rest] : [rest];
}

function downPaymentRow(line: PaymentsPreviewLine, lines: number): PreviewRow {
  return byCard(line)
    ? { line, position: '', means: 'NO CARTÃO DE CRÉDITO À VISTA' }
    : { line, position: `(1/${lines})`, means: slipOrPix(line) };
}

function cardRow(line: PaymentsPreviewLine): PreviewRow {
  const { numeroParcelas = 1 } = line;
  return numeroParcelas > 1
    ? { line, position: `(1 à ${numeroParcelas})`, means: `no CARTÃO DE CRÉDITO ${numeroParcelas} parcelas` }
    : { line, position: '', means: 'no CARTÃO DE CRÉDITO à vista' };
}
