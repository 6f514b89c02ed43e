/*
 * Asks for a CPF, has a new password sent for it, and signs the current user out. The submit
 * handler chains the request, the caller's callback and the sign-out, and the page that confirms
 * the sending follows. A failure goes to a handler of its own, which can show a message from the
 * server.
 */
import { Component, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { HttpFailure, failureBody } from '../../core/http/http-interceptor';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { LoginService } from '../../core/users/login-service';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PasswordService } from './password-service';

/** A password for a responsible who used to enter with CPF and birth date; signing in with it comes next. */
@Component({
  selector: 'page-create-responsible-password',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header whose="" />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.authentication.lets_do_it' | translate }}</h1>
        <p>{{ 'TEXT.authentication.insert_your_cpf_below' | translate }}</p>
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field
            label="PLACEHOLDERS.cpf"
            [control]="form.controls.cpf"
            [errors]="{ required: 'VALIDATORS.cepValid' }"
            [afterSubmit]="true"
          />
          <button class="button" type="submit">{{ 'TEXT.continue' | translate }}</button>
        </form>
      </div>
    </ion-content>
  `,
})
export class CreateResponsiblePasswordPage {
  /**
   * Sends the request and also serves as the fallback for failures that have no message of their
   * own.
   */
  private readonly requests = pageRequests();
  private readonly loginService = inject(LoginService);
  private readonly modals = inject(ModalInjectable);
  private readonly passwordService = inject(PasswordService);
  private readonly stack = inject(PageStack);

  /** Runs once the password has been sent. */
  readonly onFinished = input<() => void>();

  protected readonly form = new FormGroup({
    cpf: fieldControl('cpf'),
  });

  /**
   * An invalid form ends here without a request; the field shows its own error after a submit.
   */
  protected onSubmit(): void {
    if (this.form.invalid) return;
    void this.requests.send(
      async () => {
        // The order matters: if this request fails, neither the callback nor the sign-out runs,
        // and the user stays signed in.
        await this.passwordService.recoverResponsiblePassword(this.form.getRawValue().cpf);
        // The callback is optional. It is called while the session still stands and isn't awaited,
        // so the sign-out doesn't wait for work it starts.
        this.onFinished()?.();
        await this.loginService.leave();
      },
      // The home has nobody to speak for any more: no key and no tab leads back there.
      () => this.stack.leaveTabs('PasswordSentPage'),
      { failed: (failure) => this.tellFailure(failure) },
    );
  }

  /**
   * Shows the server's own words, found in nome, for a 409. All three conditions are needed: a
   * failure of another kind has no such status, and a 409 with an empty nome would open a blank
   * message, so both go to the general handling.
   */
  private tellFailure(failure: unknown): void {
    const { nome } = failureBody<{ nome: string }>(failure);
    const refused = failure instanceof HttpFailure && failure.status === 409 && nome;
    if (refused) void this.modals.openGenericMessage({ title: 'TEXT.atention', message: nome });
    else this.requests.tell(failure);
  }
}
