/*
 * Tells that no passenger was found, and closes on its only button. It dismisses the modal around
 * it, injected by `IonModalToken`, so it has to be opened as one; no result is handed back.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../core/text/texts';

/** The CPF and the birth date lead to no passenger. */
@Component({
  selector: 'page-pax-not-found',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.ops' | translate }}</h1>
      <p>{{ 'TEXT.paxNotFound' | translate }}</p>
      <button type="button" class="button" (click)="closeModal()">{{ 'TEXT.ok' | translate }}</button>
    </div>
  `,
})
export class PaxNotFoundPage {
  private readonly dialog = inject(IonModalToken);

  protected closeModal(): void {
    void this.dialog.dismiss();
  }
}
