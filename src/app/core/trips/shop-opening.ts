import { PageParams } from '../navigation/page-loader';

interface ShopProposal {
  planoPagamentoRegiaoA?: unknown;
  planoPagamentoRegiaoB?: unknown;
}

/** What the shop's product page is opened with to sell a trip: the proposal is its first product. */
export function shopOpening(proposta: ShopProposal, localizador: string, propostaWM: unknown): PageParams {
  const { planoPagamentoRegiaoA, planoPagamentoRegiaoB } = proposta;
  return {
    produtoProsta: proposta,
    proposta,
    planoPagamentoRegiaoA,
    planoPagamentoRegiaoB,
    isProposta: true,
    nextPage: 0,
    localizador,
    propostaWM,
  };
}
