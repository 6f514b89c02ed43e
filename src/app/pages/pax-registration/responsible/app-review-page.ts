/*
 * Offers the store or a later time, and closes in both cases without handing back a value.
 * JustWaitPage waits for the sheet to close and then goes home, whichever button was pressed.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { MarketPlugin } from '../../../core/device/market-plugin';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';

/** Invites to rate the app in the phone's store. */
@Component({
  selector: 'page-app-review',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <div class="sheet-body">
      <span class="mark"><asset-icon name="smile" /></span>
      <h1>{{ 'TEXT.appReviewModal.title' | translate }}</h1>
      <p>{{ 'TEXT.appReviewModal.description' | translate }}</p>
      <button type="button" class="button" (click)="goToMarket()">{{ 'TEXT.appReviewModal.send' | translate }}</button>
      <button type="button" class="button outlined" (click)="dismiss()">
        {{ 'TEXT.appReviewModal.reviewLater' | translate }}
      </button>
    </div>
  `,
})
export class AppReviewPage {
  private readonly dialog = inject(IonModalToken);
  private readonly market = inject(MarketPlugin);

  /**
   * The store is not awaited, so the sheet closes at once and the page that waits behind it can go
   * on without the outcome.
   */
  protected goToMarket(): void {
    void this.market.openMarket();
    this.dismiss();
  }

  protected dismiss(): void {
    void this.dialog.dismiss();
  }
}
