import { Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { cpfvalidator } from '../../core/forms/validators';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { UsersRoutes } from '../../core/users/users-routes';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { tellFailure } from './teacher-request';

const required = (): FormControl<string> => new FormControl('', { nonNullable: true, validators: Validators.required });

/** A teacher asks for access to a trip. */
@Component({
  selector: 'page-sou-professor-list',
  templateUrl: './sou-professor-list-page.html',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule],
})
export class SouProfessorListPage {
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly usersRoutes = inject(UsersRoutes);

  protected readonly form = new FormGroup({
    nome: required(),
    idViagem: required(),
    documento: new FormControl('', { nonNullable: true, validators: [Validators.required, cpfvalidator] }),
  });

  protected openInformationPage(): void {
    this.modals.openModalInformation();
  }

  protected enviarSolicitacao(): void {
    if (this.form.invalid) return;
    const idUsuarioApp = this.session.getSessionUser()?.id;
    void this.requests.send(
      () => this.usersRoutes.cadastrarSolicitacaoProfessor({ ...this.form.getRawValue(), idUsuarioApp }),
      (answer) => {
        // The list below shows the new request while the message still lies over it.
        if (answer?.message) void this.modals.openGenericMessage({ message: answer.message, inner: true });
        return this.stack.back();
      },
      { failed: (failure) => tellFailure(this.modals, failure) },
    );
  }
}
