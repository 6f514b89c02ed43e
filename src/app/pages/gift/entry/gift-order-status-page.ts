/*
 * Confirms the order and offers the way home or to the list of orders. On opening it asks the page
 * stack to take out the pages that led to the order.
 */
import { Component, OnInit, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';
import { PASSING_PAGES } from '../gift-constants';
import { KitRequests } from '../kit-requests';

/** The order was accepted. No way back leads to its form, or to a page that doesn't know of it. */
@Component({
  selector: 'page-gift-order-status',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header [whose]="kit.checkin" />
    <ion-content>
      <result-screen heading="TEXT.gift.sucess">
        <button type="button" class="button" (click)="stack.backToHome()">{{ 'TEXT.gift.btn4' | translate }}</button>
        <button type="button" class="button outlined" (click)="kit.myRequests()">
          {{ 'TEXT.gift.btn1' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class GiftOrderStatusPage implements OnInit {
  /**
   * The list of orders is opened with this page making way for it, so going back from there does
   * not return to the confirmation.
   */
  protected readonly kit = new KitRequests({ removePage: true });
  protected readonly stack = inject(PageStack);

  ngOnInit(): void {
    // The form and the slide page are named on their own because PASSING_PAGES does not hold them.
    void this.stack.remove('GiftOrderPage', 'GiftImagesSlideItensPage', ...PASSING_PAGES);
  }
}
