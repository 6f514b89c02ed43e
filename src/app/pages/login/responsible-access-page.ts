/*
 * Looks up passengers by the responsible's CPF and a passenger's birth date. If any are found,
 * `PaxVerifyPage` opens with the list and the CPF, and the signing in happens there, not here. An
 * empty list opens the `PaxNotFoundPage` notice instead, and the form keeps its values for another
 * try.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { LoginService } from '../../core/users/login-service';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** The older way in for a responsible, without a password: by the own CPF and the passenger's birth date. */
@Component({
  selector: 'page-responsible-access',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>Entrar com o seu CPF</h1>
        <p>Informe também a data de nascimento do passageiro, e encontramos a viagem.</p>
        <form [formGroup]="form" novalidate (ngSubmit)="loginResponsible()">
          <form-field label="PLACEHOLDERS.cpf" [control]="form.controls.cpf" [afterSubmit]="true" />
          <form-field label="Data de nascimento do passageiro" [control]="form.controls.data" [afterSubmit]="true" />
          <button class="button" type="submit">{{ 'TEXT.continue' | translate }}</button>
        </form>
      </div>
    </ion-content>
  `,
})
export class ResponsibleAccessPage {
  private readonly requests = pageRequests();
  private readonly loginService = inject(LoginService);
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  protected readonly form = new FormGroup({
    cpf: fieldControl('cpf'),
    data: fieldControl('date'),
  });

  protected loginResponsible(): void {
    // The button is not disabled while fields are wrong, so an invalid submit has to be stopped
    // here.
    if (this.form.invalid) return;
    // Read once, before the request. The CPF handed on is thus the one that was searched for, even
    // if the field is changed while the answer is on its way.
    const record = this.form.getRawValue();
    // Only the length decides: 0 shows the notice, while 1 still goes to `PaxVerifyPage`, which
    // preselects that passenger and waits for the confirmation.
    void this.requests.send(
      () => this.loginService.listPaxResponsible(record),
      (params) =>
        params.length
          ? this.stack.push('PaxVerifyPage', { params, cpf: record.cpf })
          : this.modals.present('PaxNotFoundPage'),
    );
  }
}
