/*
 * Builds the body of a refund request from what the refund pages hold, copying only the fields
 * that the service is to get and turning the typed bank details into numbers.
 */
import { Utils } from '../text/utils';
import { RefundInfo, RefundRequest } from './party-pack-records';

export function buildSolicitacaoReembolso(refund: RefundInfo): RefundRequest {
  const { checkinId, pedidoId, baladas, solicitarDadosCartao, dadosCartao: account } = refund;
  const request = { checkinId, pedidoId, baladas, solicitarDadosCartao };
  // Without an account the key `dadosCartao` is absent altogether, not sent as undefined or empty.
  if (!account) return request;
  return {
    ...request,
    dadosCartao: {
      agencia: asNumber(account.agencia),
      conta: asNumber(account.conta),
      favorecido: { nome: account.favorecido.nome, cpf: asNumber(account.favorecido.cpf) },
      nomeBanco: account.nomeBanco,
      tipoConta: account.tipoConta,
    },
  };
}

/** The service wants numbers, and does without the leading zeros. */
function asNumber(typed: string): number {
  // Punctuation goes first, as `Number` would give NaN for it: `12345-6` becomes 123456.
  return Number(Utils.clearText(typed));
}
