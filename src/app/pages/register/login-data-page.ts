import { Component, OnInit, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { CONTENT } from '../../core/content/content-route';
import { Alerts } from '../../core/feedback/alerts';
import { ModalInjectable, TipoEnvio } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { failureBody } from '../../core/http/http-interceptor';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe, Texts } from '../../core/text/texts';
import { RegisterModel } from '../../core/users/register-model';
import { CheckboxComponent } from '../../shared/components/checkbox';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { RegisterService } from './register-service';
import { RegisterStep } from './register-step';

/** Last step of the sign-up: phone and password, with which the account is created. */
@Component({
  selector: 'page-login-data',
  templateUrl: './login-data-page.html',
  imports: [CheckboxComponent, FormField, IonContent, PageHeader, ReactiveFormsModule, RegisterStep, TranslatePipe],
})
export class LoginDataPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly registerModel = inject(RegisterModel);
  private readonly registerService = inject(RegisterService);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);

  readonly isResponsible = input(false);
  /** The e-mail is settled: back passes over its step. */
  readonly removeView = input(false);

  protected readonly form = new FormGroup({
    // The phone that the start page did not know.
    phone: fieldControl('phone', { value: inject(SessionStore).getCustom('numberTemp') }),
    password: fieldControl('password'),
    passwordCheck: fieldControl('password'),
    termo: new FormControl(false, { nonNullable: true, validators: Validators.requiredTrue }),
  });

  ngOnInit(): void {
    if (this.removeView()) void this.stack.remove('RegisterUserMailPage');
  }

  /** Compared at each change of either field, as soon as the second is long enough to be a password. */
  protected passwordsDiffer(): boolean {
    const { password, passwordCheck } = this.form.controls;
    return passwordCheck.valid && passwordCheck.value !== password.value;
  }

  protected readonly onSubmit = singleRun(async () => {
    if (this.form.invalid || this.passwordsDiffer()) return;
    const values = this.form.getRawValue();
    this.registerModel.setItens(values);
    if (!(await this.confirmPhone(values.phone))) return;
    const tipoEnvio = await this.modals.selecionarTipo('De qual maneira deseja receber o código de autenticação?');
    if (tipoEnvio) await this.eventPostuser(tipoEnvio);
  });

  protected openLicense(): void {
    void this.stack.push('ContentPage', { id: CONTENT.terms });
  }

  protected openModalInformation(): void {
    this.modals.openModalInformationCrm();
  }

  /** The number stands alone under the question: it cannot be changed later. */
  private confirmPhone(phone: string): Promise<boolean | undefined> {
    const text = (name: string): string => this.texts.of(`TEXT.confirmcell.${name}`);
    return this.alerts.choose({
      title: text('txt1'),
      subtitle: phone,
      message: `${text('txt2')} ${text('txt3')}`,
      options: [
        { text: text('txt4'), value: true },
        { text: text('txt5'), value: false },
      ],
    });
  }

  private async eventPostuser(tipoEnvio: TipoEnvio): Promise<void> {
    await this.requests.send(
      () => this.registerService.registerUser(tipoEnvio),
      () => this.stack.push('AccessCodePage', { isResponsible: this.isResponsible(), removeView: true }),
      { failed: (failure) => this.tellFailure(failure) },
    );
  }

  private tellFailure(failure: unknown): void {
    if (Number(failureBody<{ codigo: unknown }>(failure).codigo) !== 409) return this.requests.tell(failure);
    const phone = this.form.controls.phone.value;
    void this.modals.present('PhoneRegisterConfirmationPage', { phone, isResponsible: this.isResponsible() });
  }
}
