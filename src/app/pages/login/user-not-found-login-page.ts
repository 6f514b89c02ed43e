/*
 * Tells that no user was found, and offers a single button that dismisses the surrounding modal.
 * Without a modal to provide `IonModalToken` there would be nothing to close, and the opener
 * receives no value from it.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../core/text/texts';

/** No account has what was typed. */
@Component({
  selector: 'page-user-not-found-login',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.ops' | translate }}</h1>
      <p>{{ 'TEXT.userNotFound' | translate }}</p>
      <button type="button" class="button" (click)="closeModal()">{{ 'TEXT.ok' | translate }}</button>
    </div>
  `,
})
export class UserNotFoundLoginPage {
  private readonly dialog = inject(IonModalToken);

  protected closeModal(): void {
    void this.dialog.dismiss();
  }
}
