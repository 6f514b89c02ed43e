/*
 * Lists the orders that already lie in the session and requests none for itself. A tap on an order
 * pushes the page with its details, while the button below asks for a new kit through KitRequests.
 * When noGift is set, opening the list also clears the passing pages from the stack beneath it.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { KitOrder } from '../../../core/kit/kit-records';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { MomentDatePipe } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PASSING_PAGES } from '../gift-constants';
import { KitRequests } from '../kit-requests';

/** The kit orders of the check-in, as the page before has fetched them. */
@Component({
  selector: 'page-gift-my-order-list',
  imports: [AssetIcon, EmptyState, IonContent, MomentDatePipe, PageHeader, TranslatePipe],
  template: `
    <page-header [whose]="kit.checkin" />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.gift.btn1' | translate }}</h1>
        @if (orders?.length) {
          <ul class="rows">
            @for (order of orders; track $index) {
              <li>
                <button type="button" class="row" (click)="orderDetails(order)">
                  <span class="grow">
                    <strong>Pedido #{{ order.id }}</strong>
                    <span class="muted">
                      Data de solicitação: {{ order.dataInclusao?.slice(0, 10) | momentDate: 'DD/MM/YYYY' }}
                    </span>
                  </span>
                  <asset-icon class="muted" name="chevron" />
                </button>
              </li>
            }
          </ul>
        } @else if (orders) {
          <empty-state text="TEXT.gift.title3" />
        }
        <footer class="page-footer">
          <button type="button" class="button" (click)="kit.requestGifts()">{{ 'TEXT.gift.btn2' | translate }}</button>
        </footer>
      </div>
    </ion-content>
  `,
  styles: `
    .grow {
      display: grid;
    }
  `,
})
export class GiftMyOrderListPage implements OnInit {
  private readonly stack = inject(PageStack);
  /**
   * With removePage this list makes way when a new request opens the next page; otherwise going
   * back could show orders fetched before that request.
   */
  protected readonly kit = new KitRequests({ removePage: true });
  /**
   * Read once during construction and not a signal, so the page does not follow a later
   * replacement of the session entry. When nothing is stored this is undefined and the template
   * shows neither list nor empty state; an empty array does show the empty state.
   */
  protected readonly orders = inject(SessionStore).getCustom('products')?.data?.pedidos;

  /** The page that opened this one makes way. */
  readonly noGift = input(false);

  /**
   * The flag is an input and has its bound value only from here on, not in the constructor.
   */
  ngOnInit(): void {
    if (this.noGift()) void this.stack.removeBelow(...PASSING_PAGES);
  }

  /**
   * Hands on the whole order as it was fetched, so the next page receives the record itself and
   * not just its id.
   */
  protected orderDetails(order: KitOrder): void {
    void this.stack.push('GiftTheOrderPage', { params: order });
  }
}
