/*
 * Asks a yes or no question and closes the sheet with the answer as a boolean. The filled button
 * is the one that keeps notifications on; the outlined one gives the true that turns them off.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../../core/text/texts';

/** Asks again before notifications go off; only true switches them off. */
@Component({
  selector: 'page-receive-notifications-switch',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.notificationSwitch.title' | translate }}</h1>
      <h2>{{ 'TEXT.notificationSwitch.title2' | translate }}</h2>
      <p>{{ 'TEXT.notificationSwitch.subtitle' | translate }}</p>
      <p>{{ 'TEXT.notificationSwitch.subtitle2' | translate }}</p>
      <button type="button" class="button" (click)="dismiss()">
        {{ 'TEXT.notificationSwitch.opt1' | translate }}
      </button>
      <button type="button" class="button outlined" (click)="submit()">
        {{ 'TEXT.notificationSwitch.opt2' | translate }}
      </button>
    </div>
  `,
})
export class ReceiveNotificationsSwitchPage {
  private readonly dialog = inject(IonModalToken);

  /**
   * Wired to the second, outlined button, so swapping the two handlers would turn the answer
   * round.
   */
  protected submit(): void {
    void this.dialog.dismiss(true);
  }

  /**
   * Answers an explicit false; the switching itself is left to the opener.
   */
  protected dismiss(): void {
    void this.dialog.dismiss(false);
  }
}
