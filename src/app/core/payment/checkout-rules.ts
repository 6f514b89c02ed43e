import { Centavos, toReais } from '../money/money';
import { SplitOffer } from './card-split';
import { EndPage, paymentMethod } from './payment-methods';
import { CheckoutCoupon, CheckoutInstallment, PaymentOptions, PriceBlock, ProposalCheckout } from './payment-records';

/** Whether a method stays in the list: with time for only one slip, none that pays by slips in installments does. */
export function isOffered(checkout: ProposalCheckout, methodId: number, hasInstallments: boolean): boolean {
  return !(hasInstallments && checkout.qtdParcelasBoleto === 1 && paymentMethod(methodId).needsSlips);
}

/** The "up to n" of a method's row. Where there is a down payment, it is not counted. */
export function advertisedInstallments(checkout: ProposalCheckout, methodId: number): number {
  const { advertised, plans, downPayment } = paymentMethod(methodId);
  if (advertised) return checkout[advertised] ?? 0;
  if (plans && downPayment) return checkout[plans]?.length ?? 0;
  return Math.max((checkout.qtdParcelasBoleto ?? 0) - 1, 0);
}

export interface MethodPlans {
  readonly plans: readonly CheckoutInstallment[];
  /** The same for all plans of the method. */
  readonly downPayment?: Centavos;
  readonly aliquota: number;
}

/** The plans to choose from: as many of the method's list as there are counts between its bounds. */
export function plansOf(checkout: ProposalCheckout, methodId: number | null | undefined): MethodPlans {
  const { plans, bound, downPayment, rate } = paymentMethod(methodId);
  const all = (plans && checkout[plans]) ?? [];
  const most = bound ? (checkout[bound] ?? 0) : all.length + 1;
  return {
    plans: all.slice(0, Math.max(most - (checkout.minimoParcelas ?? 1) + 1, 0)),
    downPayment: downPayment && checkout[downPayment]?.entrada,
    aliquota: (rate && checkout[rate]) ?? 0,
  };
}

/** The rate that goes out with a choice made earlier: that of the same reading as its prices. */
export function rateOf(
  checkout: ProposalCheckout,
  { paymentMethodId, installments = 1, aliquota }: PaymentOptions,
): number | undefined {
  const { rate } = paymentMethod(paymentMethodId);
  return (installments > 1 && rate ? checkout[rate] : undefined) ?? aliquota;
}

export interface OrderPrice {
  /** The price block that the choice pays. */
  readonly value?: PriceBlock;
  /** The same total without the coupon. */
  readonly totalCupom?: Centavos;
  /** None in cash. */
  readonly installment?: CheckoutInstallment;
  /** What is to be paid in all. */
  readonly total?: Centavos;
}

export function priceOf(checkout: ProposalCheckout, { paymentMethodId, installments = 1 }: PaymentOptions): OrderPrice {
  const { plans = 'parcelamentos', cashPrice } = paymentMethod(paymentMethodId);
  const cash = installments <= 1 || cashPrice;
  const value = cash ? checkout.aVista : checkout.aPrazo;
  const installment = installments > 1 ? checkout[plans]?.find(({ parcelas }) => parcelas === installments) : undefined;
  // A "DE" coupon lowers the down payment, which the server's total does not show.
  const waived = checkout.cupom?.tipoCupom === 'DE' && installment?.demais !== undefined;
  return {
    value,
    totalCupom: cash ? checkout.valorTotalAVistaSemCupom : checkout.valorTotalPacerlSemCupom,
    installment,
    total: waived ? planTotal(installment) : value?.valorTotal,
  };
}

function planTotal({ parcelas, entrada = 0, demais = 0 }: CheckoutInstallment): Centavos {
  return entrada + (parcelas - 1) * demais;
}

/** What two cards may share; nothing when this order goes on one. */
export function twoCardOffer(checkout: ProposalCheckout, options: PaymentOptions): SplitOffer | undefined {
  const installments = options.installments ?? 1;
  const allowed = installments > 1 ? checkout.isPagamentoDoisCartoesAPrazo : checkout.isPagamentoDoisCartoesAVista;
  const { total } = priceOf(checkout, options);
  if (
    total === undefined ||
    !allowed ||
    !checkout.pagamentoDoisCartoes ||
    !paymentMethod(options.paymentMethodId).twoCards
  )
    return undefined;
  return { total: toReais(total), minimum: checkout.valorMinimoCartao ?? 0, installments };
}

/** Post the order and end on a page, or leave the post to the card page. */
export type OrderStep =
  { readonly post: true; readonly end: EndPage | 'PaymentServiceVoucherPage' } | { readonly post: false };

/**
 * What follows the last confirmation; nothing when the choices allow no order. `freeCoupons` are the kinds of coupon
 * that need no payment once they have brought both totals to nothing.
 */
export function orderStep(
  checkout: ProposalCheckout | undefined,
  options: PaymentOptions,
  coupon: CheckoutCoupon | undefined,
  freeCoupons: readonly string[],
): OrderStep | undefined {
  if (!options.paymentMethodId) return undefined;
  const { paidBy, end = 'PaymentSentPage' } = paymentMethod(options.paymentMethodId);
  const kind = coupon?.tipoCupom ?? '';
  const free = freeCoupons.includes(kind) && checkout?.aVista?.valorTotal === 0 && !checkout.aPrazo?.valorTotal;
  if (free || kind === 'DE' || paidBy === 'slip' || paidBy === 'pix') return { post: true, end };
  if (paidBy === 'agency') return { post: true, end: 'PaymentServiceVoucherPage' };
  return paidBy === 'card' && checkout ? { post: false } : undefined;
}
