/*
 * Registers the traveller for a trip whose id is typed in and leads on by what the server answers.
 * Submitting sends the trimmed id and hands the reply to `follow`, which lets `outcomeOf` sort it
 * into a shop proposal, a refusal, a full trip or a joined one. The shop and the joined trip are
 * put in focus before their page is pushed, while a refusal leaves the user on the form with a
 * message.
 */
import { Component, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { refusalText } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { TripOnFocus } from '../../../core/session/trip-on-focus';
import { ProposalRoute } from '../../../core/trips/proposal-route';
import { shopOpening } from '../../../core/trips/shop-opening';
import { ProposalRegistrationResponse, TripsRoutes } from '../../../core/trips/trips-routes';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { outcomeOf } from './match-rules';
import { TripFinding } from './trip-finding';

/** Joins a trip by the id that the class was given, which may also be a locator of the shop. */
@Component({
  selector: 'page-add-proposal',
  imports: [AssetIcon, FormField, IonContent, PageHeader, ReactiveFormsModule],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="ticketProposal" /></span>
        <h1>Inserir ID da proposta:</h1>
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field
            label="ID da proposta"
            autocomplete="off"
            autocapitalize="none"
            [control]="form.controls.proposalId"
            [errors]="{ required: 'digite o ID da proposta' }"
            [afterSubmit]="true"
          />
          <button class="button" type="submit">Validar</button>
        </form>
        <button class="button outlined" type="button" (click)="propostaAvulsa()">Não tenho proposta</button>
      </div>
    </ion-content>
  `,
})
export class AddProposalPage {
  private readonly finding = inject(TripFinding);
  private readonly modals = inject(ModalInjectable);
  private readonly proposals = inject(ProposalRoute);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly tripOnFocus = inject(TripOnFocus);
  private readonly trips = inject(TripsRoutes);

  /** The `idsDestino` of the chosen destination. */
  readonly params = input<unknown>();

  protected readonly form = new FormGroup({ proposalId: fieldControl('text') });

  protected async onSubmit(): Promise<void> {
    const { proposalId } = this.form.controls;
    // Copied from a message, it brings blanks along.
    proposalId.setValue(proposalId.value.trim());
    // Validity is read after the trim, because `setValue` runs the validators again on the text
    // that will really be sent.
    if (!this.form.valid) return;
    // Kept apart from the control, so that typing on while the request runs cannot change the id
    // that `follow` works with.
    const typed = proposalId.value;
    const body = {
      idUsuario: this.finding.travellerId(),
      idViagem: typed,
      idsDestino: this.params(),
      tipo: 1,
    } as const;
    // A full trip counts as a refusal in `outcomeOf`, so refusals must arrive here as answers and
    // not as failures. An empty answer has nothing to sort and opens the general error.
    await this.requests.send(
      () => this.trips.registerProposalNotComission(body),
      (answer) => (answer ? this.follow(answer, typed) : this.modals.openModalErro()),
      { unchecked: true },
    );
  }

  protected propostaAvulsa(): void {
    this.modals.openModalInformationCrm();
  }

  /**
   * The order of the tests in `outcomeOf` decides: `propostaVelmor` wins even beside an error, and
   * `isModalListaEspera` means a full trip only on a refusal. For instance, `error: true` with
   * `isModalListaEspera: true` gives 'full', but the flag alone gives 'joined'.
   */
  private async follow(answer: ProposalRegistrationResponse, typed: string): Promise<void> {
    switch (outcomeOf(answer)) {
      case 'shop':
        return this.openShop(answer, typed);
      case 'refused':
        return this.finding.tell(answer.mensagem || refusalText(answer));
      case 'full':
        // Stored before the modal opens, so the id stays in the session even when the user
        // declines there.
        this.session.setCustom('propostaListaEspera', typed);
        if (await this.modals.present<boolean>('InclusaoListaEsperaPage')) {
          await this.stack.push('InclusaoListaEsperaRegrasPage');
        }
        return;
      case 'joined':
        return this.openProposal(answer, typed);
    }
  }

  /**
   * What was typed is here a locator and not a trip id: the focus and the session take
   * `propostaWM.id`, and the typed text goes along as `localizador`. Both parts of the answer are
   * needed to open the shop.
   */
  private async openShop({ propostaWM, proposta }: ProposalRegistrationResponse, localizador: string): Promise<void> {
    if (!propostaWM || !proposta) return this.modals.openModalErro();
    await this.tripOnFocus.choose(propostaWM.id);
    this.session.setProposal({ id: propostaWM.id });
    this.session.setCustom('localizador', localizador);
    await this.stack.push('EcommerceProdutoPage', shopOpening(proposta, localizador, propostaWM));
  }

  private async openProposal({ data }: ProposalRegistrationResponse, typed: string): Promise<void> {
    await this.requests.load(
      async () => {
        // Comes first because `goToProposal` counts on the trip being in focus already.
        await this.tripOnFocus.choose(typed);
        if (data) {
          this.session.setCustom('openModalCupomDisney', data.isModalNonoAno);
          this.session.setCustom('modalCupomDisney', data.cupomDisney);
        }
        // Gives a list of which the first entry is used; an empty list leaves `proposal`
        // undefined, and `goToProposal` then opens 'NoProposalPage'.
        return this.proposals.getProposalVasku(typed);
      },
      ([proposal]) => this.finding.goToProposal(typed, proposal),
    );
  }
}
