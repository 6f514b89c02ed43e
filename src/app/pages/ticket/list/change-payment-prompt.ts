/*
 * Asks for a word to be typed before a sheet closes with consent. Submitting compares the field
 * with that word: a match closes the dialog with true, anything else changes the heading and
 * resets the field for another try. Cancelling closes it without a value, which the list takes as
 * a no.
 */
import { Component, inject, signal } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';

/** An order is not given up by a slip of the finger. Answers true once the word was typed. */
@Component({
  selector: 'change-payment-prompt',
  imports: [FormField, ReactiveFormsModule],
  template: `
    <form class="sheet-body" [formGroup]="form" novalidate (ngSubmit)="confirm()">
      <h1 aria-live="assertive">{{ mistyped() ? 'Ops!' : 'Atenção' }}</h1>
      <form-field
        label='Digite "ALTERAR" para confirmar a alteração da forma de pagamento.'
        autocapitalize="characters"
        [control]="form.controls.text"
      />
      <button type="submit" class="button">Alterar forma de pagamento</button>
      <button type="button" class="button outlined" (click)="dismiss()">Cancelar</button>
    </form>
  `,
})
export class ChangePaymentPrompt {
  private readonly dialog = inject(IonModalToken);

  protected readonly form = new FormGroup({ text: fieldControl('text', { optional: true }) });
  protected readonly mistyped = signal(false);

  protected confirm(): void {
    // Capitals don't matter, although the field asks the keyboard for them: "Alterar" passes as
    // well as "ALTERAR".
    if (this.form.controls.text.value.toLowerCase() === 'alterar') {
      void this.dialog.dismiss(true);
    } else {
      // Not set back to false: after one miss the heading stays "Ops!" until the sheet is closed.
      this.mistyped.set(true);
      this.form.reset();
    }
  }

  protected dismiss(): void {
    void this.dialog.dismiss();
  }
}
