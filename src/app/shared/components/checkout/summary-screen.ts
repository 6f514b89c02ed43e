import { Component } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';

/**
 * The last look at a purchase, as the whole of an `ion-content`. Its lines and the buttons that change it are put in;
 * the amount due and the one button that goes on are put in with `slot="footer"`, and stay in sight together.
 */
@Component({
  selector: 'summary-screen',
  imports: [AssetIcon, TranslatePipe],
  host: { class: 'page' },
  template: `
    <div class="top">
      <h1 class="grow">{{ 'TEXT.purchaseSummary.title' | translate }}</h1>
      <span class="mark" role="img" aria-label="Carrinho de compra"><asset-icon name="shoppingCart" /></span>
    </div>
    <ng-content />
    <div class="page-footer"><ng-content select="[slot=footer]" /></div>
  `,
  styles: `
    .top {
      display: flex;
      align-items: center;
      gap: 8px;
    }
    .mark {
      width: 56px;
      height: 56px;
      border-radius: 18px;
    }
    .mark > asset-icon {
      width: 30px;
      height: 30px;
    }
  `,
})
export class SummaryScreen {}
