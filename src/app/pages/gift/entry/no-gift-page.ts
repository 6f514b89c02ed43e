import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';
import { PASSING_PAGES } from '../gift-constants';
import { KitRequests } from '../kit-requests';

/** One of the two requests found nothing; the other is offered. */
@Component({
  selector: 'page-no-gift',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header [whose]="kit.checkin" />
    <ion-content>
      <result-screen tone="neutral" icon="giftBox" [heading]="type() ? 'TEXT.gift.title3' : 'TEXT.gift.title2'">
        <button type="button" class="button" (click)="stack.back()">{{ 'TEXT.gift.btn4' | translate }}</button>
        <button type="button" class="button outlined" (click)="type() ? kit.requestGifts() : kit.myRequests()">
          {{ (type() ? 'TEXT.gift.btn2' : 'TEXT.gift.btn1') | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class NoGiftPage implements OnInit {
  protected readonly kit = new KitRequests({ removePage: true });
  protected readonly stack = inject(PageStack);

  /** True: there is no order yet. False: there is no kit to ask for. */
  readonly type = input(false);
  /** The page that opened this one makes way. */
  readonly removePage = input(false);

  ngOnInit(): void {
    if (this.removePage()) void this.stack.removeBelow(...PASSING_PAGES);
  }
}
