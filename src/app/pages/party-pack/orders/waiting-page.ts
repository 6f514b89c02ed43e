/*
 * Offers the ways on from a purchase: the parties, the status of the orders and, where the record
 * allows it, a refund. Opening the page empties the shared record, so the first entry always loads
 * it anew. Until it arrives the two main buttons are disabled, and the refund link is not drawn.
 * Each button then hands the loaded record, or parts of it, to the page it opens.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../../core/device/app-in-front';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';
import { partiesPage } from './order-rules';
import { PurchasedParties } from './purchased-parties';

/** The way to all that follows a purchase of parties. */
@Component({
  selector: 'page-waiting',
  imports: [IonContent, NotLoaded, PageHeader, ResultScreen, TranslatePipe],
  template: `
    @let packs = purchased.packs();
    <page-header />
    <ion-content>
      <result-screen
        tone="neutral"
        icon="festas"
        heading="Confira suas festas já adquiridas ou acompanhe o status de sua(s) compra(s)."
      >
        @if (!packs) {
          <not-loaded [requests]="requests" />
        }
        <button type="button" class="button" [disabled]="!packs" (click)="seeParties(packs!)">
          {{ 'TEXT.partyPack.waiting.seeParties' | translate }}
        </button>
        <button type="button" class="button outlined" [disabled]="!packs" (click)="followStatus(packs!)">
          {{ 'TEXT.partyPack.waiting.followStatus' | translate }}
        </button>
        @if (packs && (packs.reembolso?.reembolsoSolicitado || packs.reembolso?.reembolsoHabilitado)) {
          <button type="button" class="link" (click)="requestRefund(packs)">
            {{ 'TEXT.partyPack.waiting.requestRefund' | translate }}
          </button>
        }
      </result-screen>
    </ion-content>
  `,
})
export class WaitingPage implements ViewWillEnter {
  /**
   * Shared by the loads and the not-loaded element, which stands in the page as long as there is
   * no record.
   */
  protected readonly requests = pageRequests();
  protected readonly purchased = inject(PurchasedParties);
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  constructor() {
    // The record outlives the pages, so one from an earlier visit could predate the purchase just
    // made. It has to go before ionViewWillEnter, which loads only when nothing is there.
    this.purchased.packs.set(undefined);
    // Back from the bank's app, an order may be paid.
    onReturnToPage(() => this.purchased.packs() && this.purchased.load(this.requests, undefined, QUIETLY));
  }

  ionViewWillEnter(): void {
    // On the way back from a page above, the record is normally still there and is used as it
    // stands, with any cancellation or refund request marked in it.
    if (this.purchased.packs()) return;
    // The setting travels with the orders and is put into the session for other pages. The quiet
    // reload after a return to the app passes no callback, so it leaves the session's value alone.
    void this.purchased.load(this.requests, ({ toggleExibicaoDataFestas }) =>
      this.session.setCustom('toggleExibicaoDataFestas', toggleExibicaoDataFestas),
    );
  }

  protected seeParties(partyPack: PurchasedPacks): void {
    // One approved order is enough for MyPartiesPage; with an empty or absent list the purchase
    // page opens.
    void this.stack.push(partiesPage(partyPack), { partyPack });
  }

  protected followStatus(partyPack: PurchasedPacks): void {
    // PartyPackStatusPage reads its record from an input of this name. Without it, that page would
    // empty the shared record and load it again.
    void this.stack.push('PartyPackStatusPage', { partyPack });
  }

  protected requestRefund({ reembolso, pacotesAprovados }: PurchasedPacks): void {
    // A request already made goes before the permission to make one: with both flags true the
    // dialog opens, not the refund page.
    if (reembolso?.reembolsoSolicitado) {
      this.modals.presentOnce('RequestRefundModalPage');
      return;
    }
    // The payment types come from approved orders only, one entry per order with repeats kept: two
    // card orders and one by PIX give 392, 392 and 1505 in list order.
    void this.stack.push('PartyPackAvailableRefundPage', {
      reembolso,
      // That of the orders above: a message may have been about another child.
      checkinId: this.session.getMenuParams()?.checkinId,
      tiposPagamento: (pacotesAprovados ?? []).map(({ pagamentoTipoId }) => pagamentoTipoId),
    });
  }
}
