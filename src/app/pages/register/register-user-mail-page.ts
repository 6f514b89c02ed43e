import { Component, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule, ValidatorFn } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { RegisterModel } from '../../core/users/register-model';
import { ServicesProvider } from '../../core/users/services-provider';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { RegisterStep } from './register-step';

const sameEmail: ValidatorFn = ({ value, parent }) =>
  value === parent?.get('email')?.value ? null : { checkEmail: true };

/** Second step of the sign-up: the e-mail, typed twice and checked by the mailer service. */
@Component({
  selector: 'page-register-user-mail',
  templateUrl: './register-user-mail-page.html',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, RegisterStep, TranslatePipe],
})
export class RegisterUserMailPage {
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly registerModel = inject(RegisterModel);
  private readonly services = inject(ServicesProvider);
  private readonly stack = inject(PageStack);

  readonly isResponsible = input(false);

  protected readonly form = new FormGroup({
    email: fieldControl('email'),
    emailCheck: fieldControl('email', { validators: [sameEmail] }),
  });

  constructor() {
    const { email, emailCheck } = this.form.controls;
    email.valueChanges.subscribe(() => emailCheck.updateValueAndValidity());
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    const { email } = this.form.getRawValue();
    void this.requests.send(
      () => this.services.checkEmail(email),
      async (takesMail) => {
        if (!takesMail) return this.modals.openModalGenericError('VALIDATORS.validEmail');
        this.registerModel.setItens({ email });
        await this.pushPage();
      },
    );
  }

  protected openInfoModal(): void {
    this.modals.openModalInformationCrm();
  }

  private pushPage(): Promise<boolean> {
    return this.isResponsible()
      ? this.stack.push('LoginDataPage', { isResponsible: true })
      : this.stack.push('TavrinTripPage');
  }
}
