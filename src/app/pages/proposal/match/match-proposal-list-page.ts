/*
 * Shows the proposals found for a school, joins the chosen one and opens it. The submit first
 * registers the traveller with the school kept in the session, then fetches the full proposal, and
 * only then moves the focus and leaves the page. Refusals are told in the server's words, and
 * other failures are left to `requests`.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { recordOf, refusalText, wasRefused } from '../../../core/http/answers';
import { SessionStore } from '../../../core/session/session-store';
import { TripOnFocus } from '../../../core/session/trip-on-focus';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { TripProposal } from '../../../core/trips/proposal-records';
import { ProposalRoute } from '../../../core/trips/proposal-route';
import { SchoolProposalList, TripsRoutes } from '../../../core/trips/trips-routes';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup } from '../../../shared/components/radio-group';
import { Destination, proposalOptions } from './match-rules';
import { TripFinding } from './trip-finding';

/** The trips that the search by school has found; the chosen one is joined and opened. */
@Component({
  selector: 'page-match-proposal-list',
  imports: [EmptyState, IonContent, PageHeader, RadioGroup, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      @if (params(); as found) {
        <div class="page">
          <h1>{{ found.textos?.titulo }}</h1>
          <p class="muted">
            {{ found.textos?.subtitulo }}
            <br />
            {{ found.textos?.subtitulo2 }}
          </p>
          <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
            <radio-group
              class="stacked"
              label="Proposta"
              [labelHidden]="true"
              [options]="options()"
              [control]="form.controls.proposalId"
            />
            @if (!options().length) {
              <empty-state text="Ainda não há propostas para escolher." />
            }
            <div class="page-footer">
              <button class="button" type="submit">{{ 'TEXT.continue' | translate }}</button>
            </div>
          </form>
        </div>
      }
    </ion-content>
  `,
})
export class MatchProposalListPage {
  /**
   * Read once, when the page is created, so `matchProposal` has to be in the session before this
   * page is pushed; the school page sees to that. Without it the place fields of the registration
   * are undefined.
   */
  private readonly choice = inject(SessionStore).getCustom('matchProposal');
  private readonly finding = inject(TripFinding);
  private readonly proposals = inject(ProposalRoute);
  private readonly requests = pageRequests();
  private readonly texts = inject(Texts);
  private readonly tripOnFocus = inject(TripOnFocus);
  private readonly trips = inject(TripsRoutes);

  readonly params = input<SchoolProposalList>();
  readonly destinos = input<Destination>();

  protected readonly form = new FormGroup({ proposalId: new FormControl<number | null>(null, Validators.required) });
  /**
   * Turns the groups into one flat list: a 'Porto' group of 7 nights with trips 1 and 2 gives two
   * options with the same label, and the group's `subtitulo` stands as a note under the second.
   */
  protected readonly options = computed(() =>
    proposalOptions(this.params()?.data, this.texts.of('TEXT.MatchProposalSchoolPage.days')),
  );

  protected async onSubmit(): Promise<void> {
    const id = this.form.value.proposalId;
    // Compares with null rather than testing for a falsy value, so an id of 0 would still count as
    // a choice.
    if (id == null) return;
    await this.requests.send(
      () => this.putProposal(id),
      async ([proposal]) => {
        // The focus moves only if the proposal came back. Otherwise the former trip stays in
        // focus, and `goToProposal` opens 'NoProposalPage'.
        if (proposal) await this.tripOnFocus.choose(id);
        await this.finding.goToProposal(id, proposal);
      },
      {
        failed: (failure) =>
          wasRefused(failure) ? this.finding.tell(refusalText(failure.body)) : this.requests.tell(failure),
      },
    );
  }

  /**
   * Registration and fetch run as one request for the caller: when the first rejects, the second
   * is not sent, and the failure goes to the `failed` handler in `onSubmit`.
   */
  private async putProposal(id: number): Promise<TripProposal[]> {
    await recordOf(
      this.trips.registerProposalNotComission({
        idUsuario: this.finding.travellerId(),
        idViagem: id,
        idsDestino: this.destinos()?.idsDestino,
        tipo: 2,
        idCidade: this.choice?.city.codigoMunicipio,
        idEstado: this.choice?.state.id,
        idColegio: this.choice?.school.id,
      }),
    );
    return this.proposals.getProposalVasku(id);
  }
}
