/*
 * Tells the user that the access code was sent again, and leads on to AccessCodePage from its
 * single button.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResultScreen } from '../../shared/components/result-screen';

/** The access code is on its way once more. */
@Component({
  selector: 'page-code-sent',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <result-screen heading="TEXT.code-sent.title">
        <button type="button" class="button" (click)="onSubmit()">{{ 'TEXT.code-sent.btn' | translate }}</button>
      </result-screen>
    </ion-content>
  `,
})
export class CodeSentPage {
  private readonly stack = inject(PageStack);

  /**
   * Pushes AccessCodePage on top of the stack instead of going back to an earlier one. The promise
   * is dropped on purpose, as nothing here waits for the navigation.
   */
  protected onSubmit(): void {
    void this.stack.push('AccessCodePage');
  }
}
