import type { SessionStore } from '../session/session-store';
import { Utils } from '../text/utils';
import { PartyPacksResponse } from './party-pack-records';

/** What the later pages of a purchase need to know of the answer that began it. */
export function keepSaleTerms(session: SessionStore, answer: PartyPacksResponse): void {
  session.setCustom('toggleCupomBaladasLiberado', answer.toggleCupomBaladasLiberado);
  session.setCustom('toggleVendaIngressos', answer.toggleVendaIngressos);
  session.setCustom('toggleExibicaoDataFestas', answer.toggleExibicaoDataFestas);
  session.setCustom('ingressoOnlyFreepass', answer.ingressoOnlyFreepass);
  session.setCustom('porcentagemDescontoBalada', answer.porcentagemDesconto);
  for (const offer of answer.viagensPacotes ?? []) offer.offeredOn = Utils.currentDate0();
}
