import { Centavos } from '../../../core/money/money';
import { priceOf } from '../../../core/payment/checkout-rules';
import { paymentMethod } from '../../../core/payment/payment-methods';
import { CheckoutInstallment, PaymentOptions, ProposalCheckout } from '../../../core/payment/payment-records';

export interface OrderSummary {
  /** The trip by itself, before the seller's discount. Where the server doesn't say it, what makes the lines add up. */
  readonly trip: Centavos;
  readonly total: Centavos;
  /** None in cash, and none where nothing is left to pay. */
  readonly plan?: CheckoutInstallment;
  /** Key of the text before the plan's first payment. */
  readonly planLabel?: string;
}

/** The amounts of a choice; nothing when the prices don't cover it. */
export function summaryOf(checkout: ProposalCheckout, options: PaymentOptions): OrderSummary | undefined {
  const { value, totalCupom, installment, total } = priceOf(checkout, options);
  const { plans = 'parcelamentos', label } = paymentMethod(options.paymentMethodId);
  if (!value || total === undefined || Number.isNaN(total)) return undefined;
  if ((options.installments ?? 1) > 1 && !checkout[plans]) return undefined;
  const { taxaEmbarque = 0, pgc, desconto = 0 } = checkout;
  const { valorNeto, margemAgente } = value;
  const named = !checkout.cupom && valorNeto != null && margemAgente != null;
  const before = (checkout.cupom && totalCupom) ?? value.valorTotal;
  return {
    trip: (named ? valorNeto + margemAgente : before - taxaEmbarque - (pgc?.valorTotal ?? 0)) + desconto,
    total,
    plan: installment?.demais && value.valorTotal > 0 ? installment : undefined,
    planLabel: label,
  };
}
