import { Component, OnInit, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { ResultScreen } from '../../../shared/components/result-screen';

/** The passenger's share is done; the responsible goes on from here. */
@Component({
  selector: 'page-just-wait',
  imports: [IonContent, ResultScreen, TranslatePipe],
  template: `
    <ion-content>
      <result-screen heading="TEXT.justWait.txt1">
        <p>{{ 'TEXT.justWait.txt2' | translate }}</p>
        <p class="muted">{{ 'TEXT.justWait.txt3' | translate }}</p>
        <button class="button" type="button" (click)="returnMenu()">{{ 'TEXT.status' | translate }}</button>
      </result-screen>
    </ion-content>
  `,
})
export class JustWaitPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  ngOnInit(): void {
    // The back key must not lead to a form that would send the SMS again.
    void this.stack.keepFirst();
  }

  protected readonly returnMenu = singleRun(async () => {
    await this.modals.present('AppReviewPage');
    await this.stack.backToHome();
  });
}
