import { Component, inject, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { FieldErrors } from '../form-field/field-error';
import { FormField } from '../form-field/form-field';
import { CloseButton } from './close-button';

/** The whole of a sheet that asks for a coupon's code. The page around it knows whom to ask about the code. */
@Component({
  selector: 'coupon-form',
  imports: [CloseButton, FormField, ReactiveFormsModule],
  template: `
    <form class="sheet-body" [formGroup]="form()" (ngSubmit)="submitted.emit()" novalidate>
      <close-button [style.visibility]="closable() ? null : 'hidden'" (closed)="dialog.dismiss()" />
      <h1>Inserir cupom?</h1>
      <p>Se você tiver um cupom, por favor, insira o código abaixo:</p>
      <form-field
        label="código do cupom"
        autocomplete="off"
        autocapitalize="none"
        [control]="form().controls.cupom"
        [maxlength]="maxlength()"
        [errors]="errors()"
        [afterSubmit]="true"
      />
      <button type="submit" class="button" aria-label="Validar" [disabled]="busy()">
        @if (busy()) {
          <span class="loading-ring"></span>
        } @else {
          Validar
        }
      </button>
    </form>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class CouponForm {
  protected readonly dialog = inject(IonModalToken);

  readonly form = input.required<FormGroup<{ cupom: FormControl<string> }>>();
  readonly busy = input.required<boolean>();
  /** Has its cross. The back key and a tap beside the sheet close it in any case. */
  readonly closable = input(true);
  readonly maxlength = input<number>();
  readonly errors = input<FieldErrors>({});
  readonly submitted = output();
}
