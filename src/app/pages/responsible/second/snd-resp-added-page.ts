/*
 * Shows a heading and a single button that leads home; the kinship page opens it after a save when
 * `continueToPayment` is false.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { ResultScreen } from '../../../shared/components/result-screen';

/** Confirms the second responsible, when no payment follows. */
@Component({
  selector: 'page-snd-resp-added',
  imports: [IonContent, ResultScreen, TranslatePipe],
  template: `
    <ion-content>
      <result-screen heading="TEXT.payment.sndResp.text3">
        <button type="button" class="button" (click)="returnHome()">
          {{ 'TEXT.payment.sndResp.btn3' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class SndRespAddedPage {
  private readonly stack = inject(PageStack);

  /**
   * The promise is dropped with `void`, as nothing on this page waits for the navigation to end.
   */
  protected returnHome(): void {
    void this.stack.backToHome();
  }
}
