/*
 * Checks the wording of the payments preview from a table. A row gives a down payment code, the
 * codes of the lines and an installment count; the sections that come back are flattened into one
 * string and compared with the expected text.
 */
import { MeioPagamentoEnum } from '../../core/ids';
import { PaymentsPreviewLine } from './plan-records';
import { previewSections } from './preview-rules';

/** "B", or "C10" for a card line of ten installments. */
const line = (code: string): PaymentsPreviewLine => ({
  dataVencimento: '2027-01-10',
  valor: 100,
  meioPagamento: code[0] as MeioPagamentoEnum,
  numeroParcelas: Number(code.slice(1) || 1),
});

describe('the preview of the payments', () => {
  it.each([
    ['', [], 1, 'À vista:'],
    ['', ['B'], 1, 'À vista: no BOLETO'],
    ['', ['B'], 3, 'À vista: no BOLETO'],
    ['', ['C'], 1, 'À vista: no CARTÃO DE CRÉDITO à vista'],
    ['', ['C10'], 10, 'Parcelas: (1 à 10) no CARTÃO DE CRÉDITO 10 parcelas'],
    ['', ['P', 'B'], 2, 'Parcelas: (1/2) no PIX (2/2) no BOLETO'],
    ['', ['B', 'C5'], 6, 'Parcelas: no BOLETO (1 à 5) no CARTÃO DE CRÉDITO 5 parcelas'],
    ['P', ['B', 'B'], 3, 'Entrada: (1/3) no PIX Parcelas: (2/3) no BOLETO (3/3) no BOLETO'],
    ['C', ['B'], 2, 'Entrada: NO CARTÃO DE CRÉDITO À VISTA Parcelas: (2/2) no BOLETO'],
  ])('down payment "%s", lines %j, %i installments', (entrada, lines, count, expected) => {
    const sections = previewSections({ entrada: entrada ? line(entrada) : null, parcelas: lines.map(line) }, count);
    // Puts the heading first, then position before means for each row, so a row in the wrong place
    // changes the string.
    const words = sections.flatMap(({ heading, rows }) => [
      `${heading}:`,
      ...rows.flatMap(({ position, means }) => [position, means]),
    ]);
    // Positions may be empty, and dropping them avoids double spaces: 'B' with one installment
    // reads "À vista: no BOLETO".
    expect(words.filter(Boolean).join(' ')).toBe(expected);
  });
});
