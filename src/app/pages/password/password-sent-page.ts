import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { singleRun } from '../../core/feedback/single-run';
import { PageStack } from '../../core/navigation/page-stack';
import { AppRestart } from '../../core/navigation/restart';
import { TranslatePipe } from '../../core/text/texts';
import { ResultScreen } from '../../shared/components/result-screen';

/** A new password is on its way; the one way on leads to where it is typed. */
@Component({
  selector: 'page-password-sent',
  imports: [IonContent, ResultScreen, TranslatePipe],
  template: `
    <ion-content>
      <result-screen heading="TEXT.passwordRecover.txt3">
        <button class="button" type="button" (click)="onSubmit()">{{ 'TEXT.back' | translate }}</button>
      </result-screen>
    </ion-content>
  `,
})
export class PasswordSentPage {
  private readonly restart = inject(AppRestart);
  private readonly stack = inject(PageStack);

  protected readonly onSubmit = singleRun(async () => {
    const returned = (await this.stack.backTo('LoginPage')) || (await this.stack.back());
    // Nothing lies below for somebody who was signed out on the way here: the start page is where to sign in.
    if (!returned) this.restart.restart();
  });
}
