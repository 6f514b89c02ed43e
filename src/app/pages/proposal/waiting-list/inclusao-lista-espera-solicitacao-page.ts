/*
 * Collects the contacts of a passenger and his responsible and asks for a place on the waiting
 * list. The form starts from what the session knows, and on sending only the fields that the
 * person changed are laid over those known values. After a success the server's message is shown
 * and the stack goes back to the home.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { recordOf } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { TripsRoutes } from '../../../core/trips/trips-routes';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup, RadioOption } from '../../../shared/components/radio-group';
import { Contact, knownContacts, waitingListRequest } from './waiting-list-request';

/** How to reach the passenger and his responsible when a place comes free. */
@Component({
  selector: 'page-inclusao-lista-espera-solicitacao',
  templateUrl: './inclusao-lista-espera-solicitacao-page.html',
  imports: [FormField, IonContent, PageHeader, RadioGroup, ReactiveFormsModule, TranslatePipe],
})
export class InclusaoListaEsperaSolicitacaoPage {
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly trips = inject(TripsRoutes);
  /**
   * Must stand above `form`: fields are initialised in order, and the form reads its first values
   * from here.
   */
  private readonly known = knownContacts(this.session.getSessionUser(), this.session.getCustom('passenger'));

  /**
   * The names of the controls double as the keys of `Contact`, since `typedIn` copies them as they
   * are. Renaming one changes the request.
   */
  protected readonly form = new FormGroup({
    passageiro: new FormGroup({
      ...contactFields(this.known.passageiro),
      sexo: new FormControl(this.known.passageiro.sexo?.toString() ?? null),
    }),
    resp: new FormGroup(contactFields(this.known.resp)),
  });
  /**
   * The values are strings, so the known `sexo` is turned into one above; a number would not equal
   * any option.
   */
  protected readonly genders: readonly RadioOption<string>[] = [
    { value: '1', label: 'Masculino' },
    { value: '2', label: 'Feminino' },
  ];

  /**
   * Builds the request from known and typed values and sends it. Known data without a field in the
   * form goes along too, because it is spread in first.
   */
  protected async inserir(): Promise<void> {
    const request = waitingListRequest(this.session.getCustom('propostaListaEspera') ?? undefined, {
      passageiro: { ...this.known.passageiro, ...typedIn(this.form.controls.passageiro) },
      resp: { ...this.known.resp, ...typedIn(this.form.controls.resp) },
    });
    // Without a request there is nothing to send, and the press ends silently.
    if (!request) return;
    await this.requests.send(
      () => recordOf(this.trips.inserirListaEspera(request)),
      ({ mensagem }) => {
        // Not awaited, so the way home begins without waiting for the message to be closed.
        void this.modals.openGenericMessage({ title: mensagem });
        return this.stack.backToHome();
      },
      { failed: (failure) => this.requests.tellPlainly(failure) },
    );
  }
}

/**
 * Makes the fields that both groups share. The phone is put into its display form here, so the
 * control may hold another text than the known value.
 */
function contactFields({ nome, sobrenome, email, celular }: Contact) {
  return {
    nome: fieldControl('name', { value: nome }),
    sobrenome: fieldControl('surname', { value: sobrenome }),
    email: fieldControl('email', { value: email }),
    celular: fieldControl('phone', { value: Utils.formatCel(celular) }),
  };
}

function typedIn({ controls }: FormGroup): Contact {
  // Angular marks a control dirty when the person edits it, not when it is created with a value. A
  // phone known as 11900000001 and left alone is therefore sent from the known data, not as the
  // form displays it. A name that was cleared is dirty, and its empty text replaces the known one.
  const changed = Object.entries(controls).filter(([, control]) => control.dirty);
  return Object.fromEntries(changed.map(([name, control]) => [name, control.value as string]));
}
