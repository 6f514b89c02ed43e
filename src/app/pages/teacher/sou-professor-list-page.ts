/*
 * Collects a name, a trip id and a document in a form and sends them, with the user's id, as one
 * request. On success the server's message is shown, if it gave one, and the page goes back to the
 * one below. A failure goes to `tellFailure`, which the page that lists the requests uses as well.
 * An invalid form sends nothing.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { UsersRoutes } from '../../core/users/users-routes';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { tellFailure } from './teacher-request';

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

  /**
   * The control names become the field names of the request, because `getRawValue` is spread into
   * it; renaming one here changes what is sent.
   */
  protected readonly form = new FormGroup({
    nome: fieldControl('text'),
    idViagem: fieldControl('text'),
    documento: fieldControl('cpf'),
  });

  protected openInformationPage(): void {
    this.modals.openModalInformation();
  }

  protected enviarSolicitacao(): void {
    if (this.form.invalid) return;
    // Read at each submission and not when the page is built, so the request carries the id of
    // whoever is in the session by then.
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
