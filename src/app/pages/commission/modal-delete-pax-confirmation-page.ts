/*
 * Shows a name and two buttons, and answers through the closing of the sheet: true from the first
 * button, nothing from the second. MyGroupPage deletes only on a truthy answer, so cancelling
 * keeps the person.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../core/text/texts';

/** Asks the leader whether somebody is really to leave the group; the answer is true for yes. */
@Component({
  selector: 'page-modal-delete-pax-confirmation',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h2>{{ 'TEXT.paxDeleteConfirmation.title' | translate }}</h2>
      <p>{{ name() }}</p>
      <button type="button" class="button" (click)="dialog.dismiss(true)">
        {{ 'TEXT.paxDeleteConfirmation.btn1' | translate }}
      </button>
      <button type="button" class="button outlined" (click)="dialog.dismiss()">
        {{ 'TEXT.paxDeleteConfirmation.btn2' | translate }}
      </button>
    </div>
  `,
  styles: `
    p {
      color: var(--ocean);
      font-size: var(--type-20);
      font-weight: 600;
    }
  `,
})
export class ModalDeletePaxConfirmationPage {
  /**
   * Not private, because the template calls dismiss on it directly.
   */
  protected readonly dialog = inject(IonModalToken);

  /**
   * Without a name the paragraph is simply empty.
   */
  readonly name = input<string>();
}
