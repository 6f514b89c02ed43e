/*
 * Binds RG and CPF to the payment flow's session object and sends that whole object to
 * ResponsibleService, first to have the CPF validated and then to save. After that the purchase is
 * begun with the responsible as payer and PaymentMethodPage is opened. The form itself is asked
 * just for its validity, as the values already stand in the object.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { PaymentModel } from '../../../core/payment/payment-model';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { TranslatePipe } from '../../../core/text/texts';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { bindForm } from '../bind-form';
import { ResponsibleService } from './responsible-service';

/** The last of the responsible's three steps: takes RG and CPF, and saves what all three have collected. */
@Component({
  selector: 'page-resp-docs',
  imports: [FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="modals.openModalInformation()" />
    <ion-content>
      <form-step icon="doc" heading="TEXT.paxDocuments.title" [steps]="3" [indexStep]="2">
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field [control]="form.controls.rg" [errors]="{ rgvalidator: 'VALIDATORS.justRequired' }" />
          <form-field
            placeholder="PLACEHOLDERS.CPF"
            [control]="form.controls.cpf"
            [errors]="{ cpfvalidator: 'VALIDATORS.justRequired' }"
          />
          <button type="submit" class="button">{{ 'TEXT.send' | translate }}</button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class RespDocsPage {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly requests = pageRequests();
  private readonly responsibles = inject(ResponsibleService);
  private readonly purchase = inject(TripPurchase);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  /**
   * The object that is bound must also be the one that is sent. A copy in either place, made by a
   * spread for instance, would cut what is typed off from what is saved.
   */
  private readonly model = inject(PaymentModel).getSession();
  protected readonly form = new FormGroup({ rg: fieldControl('rg'), cpf: fieldControl('cpf') });

  constructor() {
    bindForm(this.form, this.model);
  }

  protected onSubmit(): void {
    // The button is not disabled for an invalid form, so such a submit gets this far and stops
    // before any request.
    if (this.form.invalid) return;
    void this.requests.send(
      async () => {
        // Awaited before the update: if this rejects, the next line does not run and a refused CPF
        // is not saved.
        await this.responsibles.validateCpf(this.model);
        await this.responsibles.updateResp(this.model);
      },
      () => {
        // Stands in the second callback and not in the request, so a failed check or save begins
        // no purchase. It precedes the push so that the next page finds `paymentResp` 1, the
        // responsible himself.
        this.purchase.begin({ paymentResp: 1 });
        return this.stack.push('PaymentMethodPage');
      },
      { failed: this.errors.handleError },
    );
  }
}
