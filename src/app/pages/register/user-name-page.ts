import { Component, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { AppConstants } from '../../core/app-constants';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { Utils } from '../../core/text/utils';
import { RegisterModel } from '../../core/users/register-model';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { RegisterStep } from './register-step';

/** First step of the sign-up: the name, which the operator keeps in capitals. */
@Component({
  selector: 'page-user-name',
  templateUrl: './user-name-page.html',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, RegisterStep, TranslatePipe],
})
export class UserNamePage {
  private readonly modals = inject(ModalInjectable);
  private readonly registerModel = inject(RegisterModel);
  private readonly stack = inject(PageStack);

  readonly isResponsible = input(false);

  protected readonly form = new FormGroup({
    name: fieldControl('name'),
    surname: fieldControl('surname'),
  });

  protected onSubmit(): void {
    if (this.form.invalid) return;
    const { name, surname } = this.form.getRawValue();
    const { passenger, responsible } = AppConstants.PROFILE;
    this.registerModel.setItens({
      name: Utils.toUpperCase(name),
      surname: Utils.toUpperCase(surname),
      type: (this.isResponsible() ? responsible : passenger).type,
    });
    void this.stack.push('RegisterUserMailPage', { isResponsible: this.isResponsible() });
  }

  protected openInfoModal(): void {
    this.modals.openModalInformationCrm();
  }
}
