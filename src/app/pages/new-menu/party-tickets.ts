import { Injectable, inject } from '@angular/core';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { refusalText } from '../../core/http/answers';
import { MenuParams } from '../../core/menu/menu-records';
import { PageStack } from '../../core/navigation/page-stack';
import { PartyPackRoute } from '../../core/party-pack/party-pack-route';
import { keepSaleTerms } from '../../core/party-pack/sale-terms';
import { SessionStore } from '../../core/session/session-store';
import { ticketListParams } from './home-routing';

/** The way to the ticket list, from the home and from the lists below its entries. */
@Injectable({ providedIn: 'root' })
export class PartyTickets {
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly partyPacks = inject(PartyPackRoute);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** The ticket list opens with what is on sale. A failed request leaves the screen as it is. */
  async abrirFestas(params: MenuParams = {}): Promise<void> {
    const answer = await this.loading.during(() =>
      this.partyPacks.getPartiesPacks(params.paxId, params.checkinId).catch(() => null),
    );
    if (answer?.error) {
      await this.modals.openGenericMessage({ title: refusalText(answer) });
      return;
    }
    const [offer] = answer?.viagensPacotes ?? [];
    if (!answer) return this.modals.openModalErro();
    if (!offer?.pacoteDisponivel) {
      await this.modals.openGenericMessage({ title: 'Ainda não há opcionais à venda para esta viagem.' });
      return;
    }
    keepSaleTerms(this.session, answer);
    await this.stack.push('IngressosListPage', { params: ticketListParams(answer, offer, params) });
  }
}
