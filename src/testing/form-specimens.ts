/*
 * Binds the controls of one form group to the shared fields, the radio group and the checkbox.
 * Submitting runs send through ngSubmit, which turns the group's value into JSON and puts it in a
 * signal that the output element prints. Nothing is sent over the network.
 */
import { Component, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { CheckboxComponent } from '../app/shared/components/checkbox';
import { fieldControl } from '../app/shared/components/form-field/field-control';
import { FormField } from '../app/shared/components/form-field/form-field';
import { PageHeader } from '../app/shared/components/page-header/page-header';
import { RadioGroup, RadioOption } from '../app/shared/components/radio-group';
import { ValueLine } from '../app/shared/components/value-line';

/** A whole form page of the shared pieces; it shows what it would send. */
@Component({
  selector: 'form-specimens',
  imports: [CheckboxComponent, FormField, IonContent, PageHeader, RadioGroup, ReactiveFormsModule, ValueLine],
  template: `
    <page-header title="Formulário" [close]="true" />
    <ion-content>
      <div class="page">
        <form [formGroup]="form" novalidate (ngSubmit)="send()">
          <form-field [control]="form.controls.rg" />
          <form-field hint="Buscamos o endereço para você." [control]="form.controls.zipCode" />
          <form-field [control]="form.controls.card" />
          <div class="pair">
            <form-field [control]="form.controls.expiry" />
            <form-field [control]="form.controls.cvv" />
          </div>
          <form-field label="Observação" [control]="form.controls.note" />
          <form-field [control]="form.controls.amount" />
          <radio-group label="Forma de pagamento" [options]="methods" [control]="form.controls.method" />
          <checkbox [control]="form.controls.terms" [errors]="{ required: 'ERRORS.acceptTerms' }">
            Li e aceito o contrato
          </checkbox>
          <output class="grow">{{ sent() }}</output>
          <div class="page-footer">
            <value-line label="Total" [total]="true">R$ 4.890,00</value-line>
            <button class="button" type="submit">Pagar</button>
          </div>
        </form>
      </div>
    </ion-content>
  `,
})
export class FormSpecimens {
  /**
   * The options vary in which parts they fill, so that each layout of a row is seen; the last one
   * cannot be chosen. Pix has the value 0, which still counts as an answer, since
   * Validators.required refuses null and empty text but not zero.
   */
  protected readonly methods: readonly RadioOption<number>[] = [
    { value: 0, label: 'Pix', detail: 'Aprovado na hora', icon: 'qrCode', trailing: 'R$ 4.890,00' },
    { value: 1, label: 'Cartão de crédito com entrada no boleto', icon: 'creditCard', trailing: '12x R$ 123.456,78' },
    { value: 2, heading: 'Na agência', label: 'Cheque', detail: 'Indisponível', disabled: true },
  ];
  /**
   * The pattern on note lets through text without digits: "sem pressa" passes, "apto 12" fails,
   * and an empty note passes as well. method starts at null, so required holds the form back until
   * an option is chosen. terms needs requiredTrue because required would accept false; it reports
   * its failure under the key "required", the one that the template maps to ERRORS.acceptTerms.
   */
  protected readonly form = new FormGroup({
    rg: fieldControl('rg'),
    zipCode: fieldControl('zipCode'),
    card: fieldControl('cardNumber'),
    expiry: fieldControl('expiry'),
    cvv: fieldControl('cvv'),
    note: fieldControl('textarea', { optional: true, validators: [Validators.pattern(/^\D*$/)] }),
    amount: fieldControl('amount'),
    method: new FormControl<number | null>(null, Validators.required),
    terms: new FormControl(false, Validators.requiredTrue),
  });
  /**
   * Keeps the last valid submission, even when a later attempt is refused.
   */
  protected readonly sent = signal('');

  protected send(): void {
    // One failing control makes the whole group invalid, and then the output stays as it was.
    // form.value leaves out disabled controls.
    if (this.form.valid) this.sent.set(JSON.stringify(this.form.value));
  }
}
