import { Component, OnInit, inject, input, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../../core/device/app-in-front';
import { QUIETLY } from '../../../core/feedback/page-requests';
import { OrderStatus } from '../../../core/ids';
import { pagePresence } from '../../../core/navigation/page-hooks';
import { PageStack } from '../../../core/navigation/page-stack';
import { PurchasedPack, PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PassengerLine } from '../../../shared/components/passenger-line';
import { ToneMark } from '../../../shared/components/tone-mark';
import { ORDER_LOOKS, allOrders, partiesPage, renewPacks } from './order-rules';
import { OrdersLoader } from './orders-loader';
import { PartyPackStatusCollapsed } from './party-pack-status-collapsed';

/** All party orders of the passenger. After a cancellation it leads on, to buy again in another way. */
@Component({
  selector: 'party-pack-status',
  imports: [
    EmptyState,
    IonContent,
    NotLoaded,
    PageHeader,
    PartyPackStatusCollapsed,
    PassengerLine,
    ToneMark,
    TranslatePipe,
  ],
  template: `
    <page-header title="TEXT.partyPack.statusFollow.title" />
    <ion-content>
      <div class="page">
        <passenger-line />
        @if (orders(); as orders) {
          @for (order of orders; track order.id) {
            <party-pack-status-collapsed
              [partyPack]="order"
              (removePedido)="removePedido($event)"
              (inDoubt)="renew()"
            />
          } @empty {
            <empty-state text="Você ainda não fez nenhum pedido de festas." />
          }
        } @else {
          <not-loaded [requests]="loader.requests" />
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
export class PartyPackStatusPage implements OnInit {
  protected readonly loader = new OrdersLoader();
  private readonly page = pagePresence();
  private readonly stack = inject(PageStack);

  /** The hub's own record. A menu or a message opens the page without it. */
  readonly partyPack = input<PurchasedPacks>();

  protected readonly orders = linkedSignal(() => {
    const packs = this.partyPack();
    return packs && allOrders(packs);
  });
  protected readonly legend = ORDER_LOOKS;

  constructor() {
    // Back from the bank's app, an order may be paid.
    onReturnToPage(() => this.orders() && this.renew());
  }

  ngOnInit(): void {
    if (!this.partyPack()) void this.loader.loadPacks((partyPack) => this.orders.set(allOrders(partyPack)));
  }

  protected renew(): void {
    void this.loader.loadPacks((packs) => {
      // The hub opens this page again with its own record.
      renewPacks(this.partyPack() ?? {}, packs);
      this.orders.set(allOrders(packs));
    }, QUIETLY);
  }

  protected removePedido({ id }: PurchasedPack): void {
    const status = OrderStatus.CANCELED;
    // The hub does not load again, and opens this page with its record.
    for (const order of allOrders(this.partyPack())) if (order.id === id) order.status = status;
    this.orders.update((orders) => orders?.map((order) => (order.id === id ? { ...order, status } : order)));
    void this.loader.loadPacks((partyPack) => {
      this.orders.set(allOrders(partyPack));
      return this.page.shown && this.stack.push(partiesPage(partyPack), { partyPack });
    });
  }

  protected goToHome(): void {
    void this.stack.backToHome();
  }
}
