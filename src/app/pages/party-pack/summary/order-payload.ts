/*
 * Builds the body of an order from the purchase's metadata, the passenger's id and, if there is
 * something to pay, the payment request.
 */
import {
  GenericPaymentData,
  GenericPaymentRequest,
  PartyCardPayment,
  PartyPackOrderPayload,
  PartySlipPayment,
} from '../../../core/party-pack/party-purchase';

/** Without a request there is nothing to pay. */
export function orderPayload(
  metadata: GenericPaymentData['metadata'],
  paxId: number | undefined,
  request?: GenericPaymentRequest,
): PartyPackOrderPayload {
  // The parties go out as bare ids, in the order in which they were chosen.
  const { checkinId, freepass, parties, passeiosBaladasCortesias, passeioBaladaPacoteId, cupom } = metadata;
  return {
    checkinId,
    paxId,
    freepass,
    passeiosBaladas: parties.map(({ passeioBaladaId }) => passeioBaladaId),
    passeiosBaladasCortesias,
    passeioBaladaPacoteId,
    dadosPagamento: request && paymentOf(request),
    cupom,
  };
}

/**
 * The presence of card data decides the shape, not `paymentId`. Only the shape without a card
 * carries `valorParcela`. The total comes from the request's own metadata, not from that given to
 * `orderPayload`.
 */
function paymentOf(request: GenericPaymentRequest): PartySlipPayment | PartyCardPayment {
  const { paymentId: pagamentoTipoId, installments: qtdeParcelas, creditCardInfos: card } = request;
  const valorTotal = request.metadata.totalValue;
  if (!card) return { valorTotal, pagamentoTipoId, qtdeParcelas, valorParcela: request.installmentValue };
  const { number: numero, cvv, expired: validade, name: nome } = card;
  return { pagamentoTipoId, numero, cvv, validade, valorTotal, nome, qtdeParcelas };
}
