/*
 * Lists the passenger's orders from the shared PurchasedParties record, under a card each, with a
 * legend of the three looks. The record comes from the page's input if there is one; otherwise
 * entering the page loads it. Coming back to the app refreshes it quietly. When a card reports a
 * cancellation, the order is first marked in the shared record, then the orders are loaded again,
 * and the fresh answer decides which page comes next.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../../core/device/app-in-front';
import { QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PurchasedPack, PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ToneMark } from '../../../shared/components/tone-mark';
import { ORDER_LOOKS, allOrders, partiesPage } from './order-rules';
import { PurchasedParties } from './purchased-parties';
import { PartyPackStatusCollapsed } from './party-pack-status-collapsed';

/** All party orders of the passenger. After a cancellation it leads on, to buy again in another way. */
@Component({
  selector: 'party-pack-status',
  imports: [EmptyState, IonContent, NotLoaded, PageHeader, PartyPackStatusCollapsed, ToneMark, TranslatePipe],
  template: `
    <page-header title="TEXT.partyPack.statusFollow.title" />
    <ion-content>
      <div class="page">
        @if (purchased.packs(); as packs) {
          @for (order of allOrders(packs); track order.id) {
            <party-pack-status-collapsed [partyPack]="order" (removePedido)="removePedido($event)" />
          } @empty {
            <empty-state text="Você ainda não fez nenhum pedido de festas." />
          }
        } @else {
          <not-loaded [requests]="requests" />
        }
        <ul class="legend" aria-label="Legenda">
          @for (look of legend; track look) {
            <li>
              <tone-mark [look]="look" />
              {{ look.label | translate }}
            </li>
          }
        </ul>
        <footer class="page-footer">
          <button type="button" class="button outlined" (click)="goToHome()">
            {{ 'TEXT.partyPack.statusFollow.backToHome' | translate }}
          </button>
        </footer>
      </div>
    </ion-content>
  `,
  styles: `
    .legend {
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      gap: 8px var(--space);
      margin: 0;
      padding: 0;
    }
    li {
      display: flex;
      align-items: center;
      gap: 6px;
    }
  `,
})
export class PartyPackStatusPage implements OnInit, ViewWillEnter {
  /**
   * Used for every load of this page and given to the not-loaded element, so that element speaks
   * of the same requests.
   */
  protected readonly requests = pageRequests();
  protected readonly purchased = inject(PurchasedParties);
  private readonly stack = inject(PageStack);

  /** The hub's own record. A menu or a message opens the page without it. */
  readonly partyPack = input<PurchasedPacks>();

  /**
   * The template can call only members of the class, so the imported function is made one.
   */
  protected readonly allOrders = allOrders;
  protected readonly legend = ORDER_LOOKS;

  /**
   * Registered in the constructor, yet it does nothing until a record is there: the first load
   * belongs to ionViewWillEnter, and a second one beside it would be of no use.
   */
  constructor() {
    // Back from the bank's app, an order may be paid.
    onReturnToPage(() => this.purchased.packs() && this.purchased.load(this.requests, undefined, QUIETLY));
  }

  ngOnInit(): void {
    // Inputs are not yet set in the constructor, so this waits for ngOnInit. Without an input it
    // sets undefined, dropping whatever record another page left, and so makes ionViewWillEnter
    // load a new one.
    this.purchased.packs.set(this.partyPack());
  }

  /** A page above may have asked for the orders anew, in vain. */
  ionViewWillEnter(): void {
    // Runs on every entry, also on the way back from a page above, but an existing record is kept
    // and costs no request.
    if (!this.purchased.packs()) void this.purchased.load(this.requests);
  }

  protected removePedido({ id }: PurchasedPack): void {
    // Marked before the request, so that the card turns to the refused look and loses its cancel
    // button at once, without waiting for the new list.
    this.purchased.cancelled(id);
    // The next page is chosen from the fresh record: with an approved order left it is
    // MyPartiesPage, otherwise PartyPackPurchasePage. If the passenger has left this page in the
    // meantime, the record is still stored but nothing is pushed over what they now see.
    void this.purchased.load(
      this.requests,
      (partyPack) => this.requests.shown && this.stack.push(partiesPage(partyPack), { partyPack }),
    );
  }

  protected goToHome(): void {
    void this.stack.backToHome();
  }
}
