/*
 * Takes a phone number, asks by which way the new password should come, and requests it. The
 * number may be filled in beforehand from the page's parameter. Choice and request lie within one
 * guarded run, which ends early on an invalid form or when no way is chosen. Success leads to the
 * confirmation page, and failures are sorted by the status in the answer's body.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { failureBody } from '../../core/http/http-interceptor';
import { PageStack } from '../../core/navigation/page-stack';
import { textParam } from '../../core/navigation/text-param';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PasswordService } from './password-service';

/** A new password for whoever forgot the old one, sent to the phone that is the login. */
@Component({
  selector: 'page-password-recover',
  imports: [AssetIcon, FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="phoneRinging" /></span>
        <h1>{{ 'TEXT.passwordRecover.txt1' | translate }}</h1>
        <p>{{ 'TEXT.passwordRecover.txt2' | translate }}</p>
        <form [formGroup]="form" novalidate (ngSubmit)="recoverPassword()">
          <form-field [control]="form.controls.phone" />
          <button class="button" type="submit">{{ 'TEXT.send' | translate }}</button>
        </form>
      </div>
    </ion-content>
  `,
})
export class PasswordRecoverPage implements OnInit {
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly passwordService = inject(PasswordService);
  private readonly stack = inject(PageStack);

  /** The phone, where an earlier screen knows it. */
  readonly params = input('', { transform: textParam });

  protected readonly form = new FormGroup({
    phone: fieldControl('phone'),
  });

  /**
   * The input has its value by now, which it hadn't when the form was built. Without a parameter
   * the field starts with the input's default, an empty text.
   */
  ngOnInit(): void {
    this.form.controls.phone.setValue(this.params());
  }

  protected openInformationPage(): void {
    this.modals.openModalInformationCrm();
  }

  /**
   * The run covers the dialog as well as the request, so a second press while the dialog is open
   * falls within the same guard. Awaiting send keeps the run going until the request has ended.
   */
  protected readonly recoverPassword = singleRun(async () => {
    if (this.form.invalid) return;
    const tipoEnvio = await this.modals.selecionarTipo('De qual maneira deseja receber a sua nova senha?');
    // Closing the dialog without a choice sends nothing and leaves the form as it was.
    if (!tipoEnvio) return;
    await this.requests.send(
      () => this.passwordService.recoverPassword(this.form.getRawValue().phone, tipoEnvio),
      () => this.stack.push('PasswordSentPage'),
      { failed: (failure) => this.tellFailure(failure) },
    );
  });

  /**
   * Reads the status from the body of the answer, whereas the page for the CPF takes it from the
   * HttpFailure itself. A 409 here means that no user was found, a 412 brings a mensagem to be
   * shown as it is, and anything else, such as a body without a status, gets the general handling.
   */
  private tellFailure(failure: unknown): void {
    const { status, mensagem } = failureBody<{ status: number; mensagem: string }>(failure);
    if (status === 409) this.modals.openModalUserNotFound();
    else if (status === 412) void this.modals.openGenericMessage({ title: 'TEXT.ops', message: mensagem });
    else this.requests.tell(failure);
  }
}
