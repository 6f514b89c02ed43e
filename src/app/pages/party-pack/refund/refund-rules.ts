/**
 * Holds the closing texts of a refund and picks among them by the way of repayment and the number
 * of approved orders.
 */
const REQUESTED = 'Reembolso solicitado com sucesso.';
const TO_THE_CARD = [
  'Estorno solicitado com sucesso',
  'O reembolso poderá ser feito integral ou parcial na fatura seguinte ou subsequente, dependendo da operadora do cartão.',
];
const MIXED = [
  REQUESTED,
  'Informamos que o depósito do pedido via boleto será realizado no prazo de 30 dias.',
  'O reembolso do pedido via cartão de crédito poderá ser feito integral ou parcial na fatura seguinte ou subsequente, dependendo da operadora do cartão.',
];
const BY_DEPOSIT = [REQUESTED, 'Informamos que o depósito será realizado no prazo de 30 dias.'];

/** How the money will come back, in blocks of paragraphs. */
export function refundTexts(byDeposit: boolean, approvedOrders: number): string[][] {
  // Two orders without deposit give the card block, then the mixed one; a deposit with no order
  // gives an empty list. The blocks are the shared constants themselves, so callers must not
  // change them.
  const blocks: string[][] = [];
  if (!byDeposit) blocks.push(TO_THE_CARD);
  if (approvedOrders > 1) blocks.push(MIXED);
  if (byDeposit && approvedOrders === 1) blocks.push(BY_DEPOSIT);
  return blocks;
}
