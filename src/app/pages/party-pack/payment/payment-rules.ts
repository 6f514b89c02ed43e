import { Reais, divideReais, readAmount, toCentavos, toReais } from '../../../core/money/money';
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import {
  GenericPaymentData,
  GenericPaymentMethod,
  GenericPaymentRequest,
} from '../../../core/party-pack/party-purchase';
import { Reductions, discountedTotal } from '../prices';

/** All that the amounts of the payment's pages follow from. */
export interface Bill {
  data: GenericPaymentData;
  parties: readonly PartyItem[];
  reductions: Reductions;
}

export interface InstallmentRow {
  index: number;
  /** As the order names it: a text with two decimals, but a number for the one discounted payment. */
  value: string | Reais;
  /** The instalments together, which may be some centavos off the price. */
  total: Reais;
}

export const chosenMethod = ({ methods }: GenericPaymentData): GenericPaymentMethod | undefined =>
  methods?.find(({ selected }) => selected);

/** The price when it is paid in so many instalments. */
export function totalIn(installments: number, bill: Bill): Reais {
  return (installments === 1 ? cashTotal(bill) : undefined) ?? bill.data.totalValue;
}

export function installmentRow(index: number, bill: Bill): InstallmentRow {
  const amount = divideReais(totalIn(index, bill), index) ?? 0;
  const discounted = index === 1 && cashTotal(bill) !== undefined;
  return { index, value: discounted ? amount : amount.toFixed(2), total: toReais(toCentavos(amount) * index) };
}

export function installmentRows(bill: Bill): InstallmentRow[] {
  const length = chosenMethod(bill.data)?.installments ?? 0;
  return Array.from({ length }, (_, index) => installmentRow(index + 1, bill));
}

export function methodDescription({ installments }: GenericPaymentMethod, { data, reductions }: Bill): string {
  const percent = data.metadata.freepass && readAmount(reductions.percent);
  if (!percent) return installments === 1 ? 'À vista' : `Em até ${installments} vezes`;
  const cash = `À vista com desconto de ${percent}%`;
  return installments === 1 ? cash : `${cash} ou em até ${installments} vezes`;
}

export function paymentRequest(
  data: GenericPaymentData,
  { id }: GenericPaymentMethod,
  creditCardInfos?: GenericPaymentRequest['creditCardInfos'],
): GenericPaymentRequest {
  const { installment = 1, installmentValue, metadata } = data;
  return { paymentId: id, installments: installment, installmentValue, metadata, creditCardInfos };
}

/** Worked out from the parties, so it takes the coupon off that `totalValue` has lost already. */
function cashTotal({ data, parties, reductions }: Bill): Reais | undefined {
  return data.metadata.freepass ? discountedTotal(parties, reductions) : undefined;
}
