/*
 * Carries out the step that `subMenuStep` picks for a tapped entry. `open` gathers what the choice
 * depends on from the session and the device, lets that function decide, and turns the result into
 * a browser call, a modal or a push on the page stack. A shop proposal is requested first, and its
 * page opens with the answer. The `pageParams` object belongs to the caller too, so what is
 * written into it here is seen there.
 */
import { Injectable, inject } from '@angular/core';
import { DeviceInformation } from '../../core/device/device-information';
import { InappBrowserPlugin } from '../../core/device/inapp-browser-plugin';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { MenuItem, MenuParams } from '../../core/menu/menu-records';
import { PageStack } from '../../core/navigation/page-stack';
import { shopOpening } from '../../core/trips/shop-opening';
import { TripsRoutes } from '../../core/trips/trips-routes';
import { SessionStore } from '../../core/session/session-store';
import { PartyTickets } from './party-tickets';
import { subMenuStep } from './sub-menu-rules';

/** Opens what an entry of a sub-menu leads to. */
@Injectable()
export class SubMenuNavigation {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly device = inject(DeviceInformation);
  private readonly modals = inject(ModalInjectable);
  private readonly partyTickets = inject(PartyTickets);
  private readonly requests = pageRequests();
  private readonly trips = inject(TripsRoutes);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  async open(entry: MenuItem, param?: MenuItem, pageParams?: MenuParams): Promise<void> {
    // The session is read at each tap, so a medical record filled since the last tap counts at
    // once. A stored null becomes undefined, as the optional fields of the state expect.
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
        // The rules page follows only when the modal hands back true; any falsy result leaves the
        // person in the menu.
        if (await this.modals.present<boolean>('InclusaoListaEsperaPage')) {
          await this.stack.push('InclusaoListaEsperaRegrasPage');
        }
        return;
      case 'parties':
        return this.partyTickets.abrirFestas(pageParams);
      case 'page':
        // Writes into the shared object itself, before the push, because `step.params` holds the
        // same reference and the page must find the new values there. For the icon `conteudoCinco`
        // that is `conteudoId` 2. Without `pageParams` nothing is written, and the page opens all
        // the same.
        if (pageParams) Object.assign(pageParams, step.write);
        await this.stack.push(step.page, step.params);
    }
  }

  private async openShopProposal(localizador: string): Promise<void> {
    await this.requests.load(
      () => this.trips.getPropostaVelmor(localizador),
      (proposal) => this.stack.push('EcommerceProdutoPage', shopOpening(proposal, localizador, proposal.propostaWM)),
      { failed: (failure) => this.requests.tellPlainly(failure) },
    );
  }
}
