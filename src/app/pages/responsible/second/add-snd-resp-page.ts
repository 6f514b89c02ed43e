/*
 * Offers two ways on and keeps no state of its own. Adding opens the name and contact page with
 * `continueToPayment` set; that page passes the flag to the kinship page, which reads it after
 * saving to choose the payment question. Skipping pushes that same question at once.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';

/** Invites to name a second responsible. Both answers end at the question of who pays. */
@Component({
  selector: 'page-add-snd-resp',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <result-screen tone="neutral" icon="addPax" heading="TEXT.payment.sndResp.title">
        <p>{{ 'TEXT.payment.sndResp.text' | translate }}</p>
        <p>
          <strong>{{ 'TEXT.payment.sndResp.text2' | translate }}</strong>
        </p>
        <button type="button" class="button" (click)="add()">{{ 'TEXT.payment.sndResp.btn1' | translate }}</button>
        <button type="button" class="button outlined" (click)="skip()">
          {{ 'TEXT.payment.sndResp.btn2' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class AddSndRespPage {
  private readonly stack = inject(PageStack);

  protected add(): void {
    // Without the flag the input falls back to false, and the kinship page would end at the
    // confirmation instead of the payment question.
    void this.stack.push('SndRespNameContactPage', { continueToPayment: true });
  }

  protected skip(): void {
    void this.stack.push('PaymentResponsiblePage');
  }
}
