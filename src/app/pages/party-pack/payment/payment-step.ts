/*
 * Supplies what the payment pages share: a bill derived from their inputs, and the placing of the
 * order at the end. The bill joins purchase data, parties and reductions, and is undefined when
 * there is no purchase. Placing an order calls the selected method's own payMethod, then passes
 * the answer to the caller to decide the closing page.
 */
import { Signal, computed, inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { failureText, wasRefused } from '../../../core/http/answers';
import { PageView } from '../../../core/navigation/page-stack';
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import { GenericPaymentData, GenericPaymentRequest, PartyOrderAnswer } from '../../../core/party-pack/party-purchase';
import { OrderEnding } from '../../../core/payment/order-ending';
import { SessionStore } from '../../../core/session/session-store';
import { Bill, chosenMethod, paymentRequest } from './payment-rules';

const NOT_PAID = 'Erro ao efetuar o pagamento!';

/** A page's bill, with the discount as it is while the page is constructed; none without a purchase. */
export function pageBill(
  data: Signal<GenericPaymentData | undefined>,
  parties: Signal<readonly PartyItem[] | undefined>,
): Signal<Bill | undefined> {
  const percent = inject(SessionStore).getCustom('porcentagemDescontoBalada');
  return computed(() => {
    const given = data();
    // Data without metadata counts as no purchase, because the amounts and the request depend on
    // it.
    if (!given?.metadata) return undefined;
    const reductions = { percent, coupon: given.cupomValor };
    // Parties handed to the page come first, even an empty list; the metadata's own are used when
    // none were given.
    return { data: given, parties: parties() ?? given.metadata.parties, reductions };
  });
}

/** The order of a page that finishes a payment: placed once at most. To be made while that page is constructed. */
export class OrderPlacing {
  private readonly requests = pageRequests();
  private readonly ending = inject(OrderEnding);
  private readonly modals = inject(ModalInjectable);

  /** A signal. */
  busy(): boolean {
    return this.requests.busy();
  }

  place(
    data: GenericPaymentData,
    endOf: (answer: PartyOrderAnswer) => PageView,
    card?: GenericPaymentRequest['creditCardInfos'],
  ): Promise<boolean> {
    // The method is looked up when the request runs, so it is the one marked at that moment.
    // Without a mark it throws before anything is sent.
    const pay = (): Promise<PartyOrderAnswer> => {
      const method = chosenMethod(data);
      if (!method) throw new Error('No way of paying is chosen');
      return method.payMethod(paymentRequest(data, method, card));
    };
    // A refusal shows the text that came with it, or the general one if there is none. Other
    // failures are left to the page's requests to report.
    const failed = (failure: unknown): void =>
      wasRefused(failure)
        ? this.modals.openModalErro(failureText(failure) ?? NOT_PAID)
        : this.requests.tell(failure, NOT_PAID);
    // With once set, a placed order is not to be sent a second time from this page.
    return this.requests.send(pay, (answer) => this.ending.finish(endOf(answer)), { once: true, failed });
  }
}
