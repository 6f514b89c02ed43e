import { Injectable, inject } from '@angular/core';
import { DeviceInformation } from '../../core/device/device-information';
import { InappBrowserPlugin } from '../../core/device/inapp-browser-plugin';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { MenuItem, MenuParams } from '../../core/menu/menu-records';
import { PageStack } from '../../core/navigation/page-stack';
import { TripsRoutes } from '../../core/trips/trips-routes';
import { SessionStore } from '../../core/session/session-store';
import { PartyTickets } from './party-tickets';
import { subMenuStep } from './sub-menu-rules';

/** Opens what an entry of a sub-menu leads to. */
@Injectable({ providedIn: 'root' })
export class SubMenuNavigation {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly device = inject(DeviceInformation);
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly partyTickets = inject(PartyTickets);
  private readonly trips = inject(TripsRoutes);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  async open(entry: MenuItem, param?: MenuItem, pageParams?: MenuParams): Promise<void> {
    const step = subMenuStep(entry, {
      param,
      pageParams,
      fichaPreenchida: Boolean(this.session.getCustom('fichaPreenchida')),
      localizador: this.session.getCustom('localizador') ?? undefined,
      statusProposta: this.session.getCustom('statusProposta') ?? undefined,
      platform: this.device.platform,
    });
    switch (step.kind) {
      case 'browser':
        return this.browser.open(step.address);
      case 'shareSheet':
        return this.browser.openPdf(step.address);
      case 'brokenLink':
        return this.modals.openModalErro();
      case 'medicalRecord':
        await this.modals.openGenericMessage({ title: 'Ficha médica', message: step.message });
        return;
      case 'shopProposal':
        return this.openShopProposal(step.localizador);
      case 'waitingList':
        if (await this.modals.present<boolean>('InclusaoListaEsperaPage')) {
          await this.stack.push('InclusaoListaEsperaRegrasPage');
        }
        return;
      case 'parties':
        return this.partyTickets.abrirFestas(pageParams);
      case 'page':
        if (pageParams) Object.assign(pageParams, step.write);
        await this.stack.push(step.page, step.params);
    }
  }

  private async openShopProposal(localizador: string): Promise<void> {
    try {
      const proposal = await this.loading.during(() => this.trips.getPropostaVelmor(localizador));
      if (!proposal) return this.modals.openModalErro();
      if (proposal.error) {
        await this.modals.openGenericMessage({ title: proposal.mensagem || proposal.message });
        return;
      }
      const { planoPagamentoRegiaoA, planoPagamentoRegiaoB, propostaWM } = proposal;
      await this.stack.push('EcommerceProdutoPage', {
        produtoProsta: proposal,
        proposta: proposal,
        planoPagamentoRegiaoA,
        planoPagamentoRegiaoB,
        isProposta: true,
        nextPage: 0,
        localizador,
        propostaWM,
      });
    } catch (failure) {
      this.modals.openModalErro(failure);
    }
  }
}
