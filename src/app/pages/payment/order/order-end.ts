import { PageView } from '../../../core/navigation/page-stack';
import { EndPage } from '../../../core/payment/payment-methods';
import { CheckoutCoupon, PaymentOptions, TripOrderAnswer } from '../../../core/payment/payment-records';

export interface PlacedOrder {
  readonly answer: TripOrderAnswer;
  readonly payment: PaymentOptions;
  readonly coupon?: CheckoutCoupon;
  /** Whether it costs nothing in cash. */
  readonly descontoTotal?: boolean;
}

/** An end screen with what it reads. */
export function orderEnd(
  page: EndPage | 'PaymentServiceVoucherPage',
  { answer, payment, coupon, descontoTotal }: PlacedOrder,
): PageView {
  const params = {
    SubscriptionCompletedPage: { payment, cupom: true, tipoCupom: coupon ?? null, descontoTotal },
    GenericBankSlipPaymentSuccess: { params: { pedidoPIX: answer.pedidoRealizado } },
    PaymentSentPage: { cupom: true, descontoTotal },
    PaymentServiceVoucherPage: {},
  };
  // A coupon may have left nothing to pay by PIX, and that screen would ask for a payment all the same.
  const noCode = page === 'GenericBankSlipPaymentSuccess' && !answer.pedidoRealizado?.pixCopiaECola;
  const end = noCode ? 'PaymentSentPage' : page;
  return { page: end, params: params[end] };
}
