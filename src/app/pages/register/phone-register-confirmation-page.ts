import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { PageStack, PageView } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { RegisterModel } from '../../core/users/register-model';

/** The phone of a new account has one already: a typing error, a forgotten password, or somebody who should sign in. */
@Component({
  selector: 'page-phone-register-confirmation',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.phoneRegisterConfirmation.title' | translate }}</h1>
      <p>{{ 'TEXT.phoneRegisterConfirmation.message' | translate: { phone: phone() } }}</p>
      <button type="button" class="button outlined" (click)="dismiss()">
        {{ 'TEXT.phoneRegisterConfirmation.closeButton' | translate }}
      </button>
      <button type="button" class="button outlined" (click)="recoverPassword()">
        {{ 'TEXT.phoneRegisterConfirmation.recoverPasswordButton' | translate }}
      </button>
      <button type="button" class="button outlined" (click)="goToLogin()">
        {{ 'TEXT.phoneRegisterConfirmation.goToLoginButton' | translate }}
      </button>
    </div>
  `,
})
export class PhoneRegisterConfirmationPage {
  private readonly dialog = inject(IonModalToken);
  private readonly registerModel = inject(RegisterModel);
  private readonly stack = inject(PageStack);

  /** As it was typed. */
  readonly phone = input('');
  readonly isResponsible = input(false);

  protected dismiss(): void {
    void this.dialog.dismiss();
  }

  protected recoverPassword(): Promise<void> {
    return this.leaveSignUp({ page: 'PasswordRecoverPage', params: {} });
  }

  protected goToLogin(): Promise<void> {
    return this.leaveSignUp();
  }

  /** Back leads from the sign-in to the area of the same profile, no longer to the sign-up. */
  private async leaveSignUp(...further: PageView[]): Promise<void> {
    const params = { isResponsible: this.isResponsible() };
    if (!(await this.dialog.dismiss())) return;
    this.registerModel.clearSession();
    await this.stack.setPages([
      { page: 'ProfileSelectionPage', params: {} },
      { page: 'UserAreaPage', params },
      { page: 'LoginPage', params },
      ...further,
    ]);
  }
}
