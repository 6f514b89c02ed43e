/*
 * Reads the payer recorded for the trip into a model, shows name, RG and CPF from it, and passes
 * the model on to the page that asks for the contact. Loaded values go into the model first and
 * from there into the form; on submit the form's values are written over the model again. No
 * request that saves anything starts here.
 */
import { Component, OnInit, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { TranslatePipe } from '../../../core/text/texts';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { requiredText } from '../bind-form';
import { FinancialRespForm } from './financial-resp';
import { FinancialRespService } from './financial-resp-service';

/** First step for another payer: name and papers. The next page saves them. */
@Component({
  selector: 'page-financial-resp-docs',
  imports: [FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <form-step icon="wallet" heading="TEXT.payment.financialRespDocs.title" [steps]="2" [indexStep]="0">
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field
            kind="fullName"
            autocomplete="off"
            placeholder="TEXT.payment.respData.name"
            [control]="form.controls.name"
          />
          <form-field [control]="form.controls.rg" />
          <form-field placeholder="PLACEHOLDERS.CPF" [control]="form.controls.cpf" />
          <button type="submit" class="button">{{ 'TEXT.continue' | translate }}</button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class FinancialRespDocsPage implements OnInit {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly payers = inject(FinancialRespService);
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);

  /**
   * `recorded` stays undefined in here until a load succeeds. FinancialRespService.save takes that
   * as the sign to ask the service once more before it adds or changes.
   */
  private readonly model: FinancialRespForm = {};
  protected readonly form = new FormGroup({ name: requiredText(), rg: fieldControl('rg'), cpf: fieldControl('cpf') });

  ngOnInit(): void {
    // patchValue skips keys that the form lacks, so `recorded`, `email` and `cellphone` stay in
    // the model alone, where the next page finds them. With nobody recorded the answer is `{
    // recorded: false }`, and the three fields keep what they show.
    void this.requests.load(
      () => this.payers.get(),
      (recorded) => this.form.patchValue(Object.assign(this.model, recorded)),
      { failed: this.errors.handleError },
    );
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    // The form comes last in the merge, so a corrected name replaces the loaded one, while the
    // e-mail and phone that were loaded stay.
    void this.stack.push('FinancialResponsibleInfoPage', { model: Object.assign(this.model, this.form.getRawValue()) });
  }
}
