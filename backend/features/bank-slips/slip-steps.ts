/*
 * Decides what the app does next with an open slip, and works out what a late one costs. slipStep
 * first lets a hindrance win, then goes by the days late: pay as it is, accept a reissue, or turn
 * to customer service. reissue changes the slip in place, while the offers and details are
 * computed from it without changing it. The letter in etapaPagamento tells the outcomes apart.
 */
import { environment } from '../../../src/environments/environment.ts';
import { pdfPath } from '../../files/paths.ts';
import type { Call } from '../../http/service.ts';
import { day, dayText, daysUntil } from '../../world/days.ts';
import { type Centavos, moneyText } from '../../world/money.ts';
import { typedLine } from '../../world/payment-codes.ts';
import { paxIdOf } from '../../world/places.ts';
import type { Slip, State } from '../../world/state.ts';

declare module '../../world/state.ts' {
  interface Slip {
    /** Why it is not simply shown: only the bank has it, or something must be settled first. */
    hindrance?: 'atBank' | 'address' | 'chat' | 'earlierOpen';
    /** The postal code that the bank did not take: any other lifts the hindrance. */
    refusedZip?: string;
  }
}

const FINE = 0.02;
/**
 * Simple interest of 1% per 30 days, counted by the day.
 */
const INTEREST_PER_DAY = 0.01 / 30;
/** So many days late a slip can still be paid as it is, with fine and interest. */
const DAYS_PAYABLE = 30;
/** After these only customer service issues a new one. */
const DAYS_REISSUABLE = 90;
const DAYS_TO_PAY_REISSUED = 5;

/**
 * Zero for a slip due today or later, so it carries no fine.
 */
const daysLate = ({ due }: Slip): number => Math.max(0, -daysUntil(due));

/**
 * True from 1 to 90 days late, provided that nothing hinders the slip.
 */
export function canReissue(state: State, slip: Slip): boolean {
  return !hindranceOf(state, slip) && daysLate(slip) > 0 && daysLate(slip) <= DAYS_REISSUABLE;
}

export function zipOf(state: State, { orderId }: Slip): string | undefined {
  const paxId = paxIdOf(state, state.places[state.orders[orderId]!.placeId]!);
  return (state.passengers[paxId ?? 0] as { cep?: string } | undefined)?.cep;
}

/**
 * The stored hindrance is not cleared: it is compared anew at each call, so going back to the
 * refused postal code blocks the slip again.
 */
function hindranceOf(state: State, slip: Slip): Slip['hindrance'] {
  return slip.hindrance === 'address' && zipOf(state, slip) !== slip.refusedZip ? undefined : slip.hindrance;
}

/** What the app is to do with an open slip. */
export function slipStep(call: Call, slip: Slip, simulateReissue = false) {
  switch (hindranceOf(call.state, slip)) {
    case 'atBank':
      return { etapaPagamento: 'E', urlExibicaoBoleto: pdfOf(call, slip) };
    case 'address':
      return {
        etapaPagamento: 'M',
        mensagem: 'O banco não aceitou o CEP do cadastro. Atualize-o para emitir o boleto.',
      };
    case 'chat':
      return { etapaPagamento: 'L', abrirSac: false };
    case 'earlierOpen':
      return { etapaPagamento: 'P' };
  }
  // Without a hindrance, 91 days late leads to customer service, 31 to 90 to the offer, and 0 to
  // 30 to the details. A simulated reissue brings the offer from the first day late.
  if (daysLate(slip) > DAYS_REISSUABLE) return customerService();
  if (canReissue(call.state, slip) && (simulateReissue || daysLate(slip) > DAYS_PAYABLE)) return reissueOffer(slip);
  return details(call, slip);
}

export function reissue(slip: Slip): void {
  // Kept from the first reissue on, so a later one does not overwrite the original amount and
  // date.
  slip.original ??= { amount: slip.amount, due: slip.due };
  // Must precede the new due date: amountToday counts the days from the old one, and would find
  // none late afterwards.
  slip.amount = amountToday(slip);
  slip.due = day(DAYS_TO_PAY_REISSUED);
}

function amountToday(slip: Slip): Centavos {
  const late = daysLate(slip);
  // 100000 centavos, 30 days late: 100000 × (1 + 0.02 + 0.01) = 103000. Rounding keeps whole
  // centavos.
  return late ? Math.round(slip.amount * (1 + FINE + INTEREST_PER_DAY * late)) : slip.amount;
}

function details(call: Call, slip: Slip) {
  const amount = amountToday(slip);
  // Before a reissue this is the slip's own amount, so valorOriginal appears as soon as fine and
  // interest raise the sum.
  const original = slip.original?.amount ?? slip.amount;
  return {
    etapaPagamento: 'I',
    boletoVencido: daysLate(slip) > 0,
    linhaDigitavel: typedLine(slip),
    vencimento: slip.due,
    vencimentoOriginal: slip.original?.due,
    valor: moneyText(amount),
    valorOriginal: original === amount ? undefined : moneyText(original),
    urlCompartilharBoleto: pdfOf(call, slip),
  };
}

/**
 * Quotes the sum and date that reissue would set today; the slip stays as it is until then.
 */
function reissueOffer(slip: Slip) {
  return {
    etapaPagamento: 'R',
    mensagem: `O novo boleto vence em ${dayText(day(DAYS_TO_PAY_REISSUED))} e inclui multa de 2% e juros de 1% ao mês.`,
    valorAnterior: moneyText(slip.amount),
    valorAtualizado: moneyText(amountToday(slip)),
  };
}

function customerService() {
  return {
    etapaPagamento: 'L',
    abrirSac: true,
    telefone: environment.contacts.numberSac,
    email: environment.contacts.emailSac,
    zap: '(11) 9 4000-1234',
    horarioAtendimento: 'Segunda a sexta das <b>9h às 19h</b><br>Sábados das <b>9h às 13h</b>',
  };
}

function pdfOf(call: Call, slip: Slip): string {
  const lines = [
    `Pedido ${slip.orderId}, parcela ${slip.number}`,
    `Vencimento: ${dayText(slip.due)}`,
    `Valor: ${moneyText(slip.amount)}`,
    typedLine(slip),
  ];
  return call.url(pdfPath('boleto', 'Boleto de demonstração', lines));
}
