import { Component, input } from '@angular/core';
import { singleRun } from '../../../core/feedback/single-run';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';

/**
 * The last look at a purchase, as the whole of an `ion-content`. Its lines are put in, links that change it with
 * `slot="links"`; the amount due is put in with `slot="footer"`, and stays in sight with the button that goes on.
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
    @if (changeCoupon(); as changeCoupon) {
      <button type="button" class="button outlined" (click)="tap(changeCoupon)">{{ couponText() }}</button>
    }
    <ng-content select="[slot=links]" />
    <div class="page-footer">
      <ng-content select="[slot=footer]" />
      <button type="button" class="button" (click)="tap(goOn())">{{ goOnText() | translate }}</button>
    </div>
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
export class SummaryScreen {
  /** Without it there is no button for a coupon. Both settle once their work is done, the coupon's sheet included. */
  readonly changeCoupon = input<() => Promise<unknown>>();
  readonly goOn = input.required<() => Promise<unknown>>();
  readonly couponText = input('Inserir cupom?');
  readonly goOnText = input('TEXT.purchaseSummary.continue');

  /** One tap at a time for both: while the coupon's sheet is on its way, nothing may be ordered at the old total. */
  protected readonly tap = singleRun(async (work: () => Promise<unknown>) => void (await work()));
}
