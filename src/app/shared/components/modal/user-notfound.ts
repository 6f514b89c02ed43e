/*
 * Shows a heading, two translated paragraphs and one button, which closes the surrounding modal
 * without handing back a value.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../../core/text/texts';

/** No account has the phone that was typed. */
@Component({
  selector: 'page-user-notfound',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.ops' | translate }}</h1>
      <p>{{ 'TEXT.passwordnotfound.txt1' | translate }}</p>
      <p>{{ 'TEXT.passwordnotfound.txt2' | translate }}</p>
      <button type="button" class="button" (click)="dismiss()">{{ 'TEXT.ok' | translate }}</button>
    </div>
  `,
})
export class UserNotfound {
  /**
   * Not optional, so the component can only be created where a modal provides this token.
   */
  private readonly dialog = inject(IonModalToken);

  protected dismiss(): void {
    void this.dialog.dismiss();
  }
}
