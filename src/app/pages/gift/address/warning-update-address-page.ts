/*
 * Shows the address once more and leads on by one of two buttons. Both close the dialog first and
 * act only when dismiss confirms it: one publishes the address on the topic that sends the order,
 * the other hands the edit flag to AddressChange.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { EventBus } from '../../../core/feedback/event-bus';
import { KitAddress } from '../../../core/kit/kit-records';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { NoticeBox } from '../../../shared/components/notice-box';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { AddressLines } from '../address-lines';
import { GiftConstants } from '../gift-constants';
import { AddressChange } from './address-change';

/** The last look at the address before the order goes. Only the tap that closed it counts. */
@Component({
  selector: 'page-warning-update-address',
  imports: [AddressLines, AssetIcon, IonContent, NoticeBox, PageHeader, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <div class="stack centered">
          <span class="mark"><asset-icon name="warning" /></span>
          <div>
            <h1>{{ 'TEXT.gift.warning.txt4' | translate }}</h1>
            <p class="muted">Confira seu endereço</p>
          </div>
        </div>
        <address-lines [address]="address()" />
        <notice-box tone="waiting" icon="van">{{ 'TEXT.gift.warning.txt1' | translate }}</notice-box>
        <div class="page-footer">
          <button type="button" class="button" (click)="postGift()">{{ 'TEXT.gift.warning.txt2' | translate }}</button>
          <button type="button" class="button outlined" (click)="updateAdress()">
            {{ 'TEXT.gift.warning.txt3' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
})
export class WarningUpdateAddressPage {
  private readonly bus = inject(EventBus);
  private readonly change = inject(AddressChange);
  private readonly dialog = inject(IonModalToken);

  /**
   * The inner params is the object that the confirming page packs. Each level is optional, so
   * address() may be undefined.
   */
  readonly params = input<{ params?: { address?: KitAddress; edit?: boolean } }>();

  protected readonly address = computed(() => this.params()?.params?.address);

  protected async postGift(): Promise<void> {
    // Without an address undefined is published, which this topic takes as the address the order
    // was last sent to.
    if (await this.dialog.dismiss()) this.bus.publish(GiftConstants.EVENTS_GIFT, this.address());
  }

  protected async updateAdress(): Promise<void> {
    // A missing flag counts like false and leads to customer service. It is read after the dialog
    // has closed, when the input signal still holds its last value.
    if (await this.dialog.dismiss()) this.change.begin(this.params()?.params?.edit);
  }
}
