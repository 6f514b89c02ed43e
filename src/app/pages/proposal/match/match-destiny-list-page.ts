/*
 * Lets the user pick one of the destinations found for a school and searches that school's
 * proposals for it. The list, the school and the year come in as inputs from the page before. The
 * submit joins them with the chosen destination into one query, and `TripFinding` shows what is
 * found.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { recordOf } from '../../../core/http/answers';
import { SchoolDestinationList, TripsRoutes } from '../../../core/trips/trips-routes';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup } from '../../../shared/components/radio-group';
import { Destination, SchoolChoice } from './match-rules';
import { TripFinding } from './trip-finding';

/** Where the chosen school travels. All texts are the server's. */
@Component({
  selector: 'page-match-destiny-list',
  imports: [EmptyState, IonContent, PageHeader, RadioGroup, ReactiveFormsModule],
  template: `
    <page-header />
    <ion-content>
      @if (params(); as destinations) {
        <div class="page">
          <h1>{{ destinations.textos?.titulo }}</h1>
          <p class="muted">{{ destinations.textos?.subtitulo }}</p>
          <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
            <radio-group label="Destino" [labelHidden]="true" [options]="options()" [control]="form.controls.destino" />
            @if (!options().length) {
              <empty-state text="Ainda não há destinos para escolher." />
            }
            <div class="page-footer">
              <button class="button" type="submit">{{ destinations.textos?.button || 'Continuar' }}</button>
            </div>
          </form>
        </div>
      }
    </ion-content>
  `,
})
export class MatchDestinyListPage {
  private readonly finding = inject(TripFinding);
  private readonly requests = pageRequests();
  private readonly trips = inject(TripsRoutes);

  readonly params = input<SchoolDestinationList>();
  /**
   * Only the city is required of the opener; without a school, `codigoColegio` goes into the query
   * as undefined.
   */
  readonly model = input<Pick<SchoolChoice, 'city'> & Partial<SchoolChoice>>();
  readonly ano = input<number>();

  protected readonly form = new FormGroup({ destino: new FormControl<Destination | null>(null, Validators.required) });
  /**
   * Each option carries its whole entry as the value, because the submit needs the `id` for the
   * query and the next page needs the rest. A list without `data` gives no options and so the
   * empty state.
   */
  protected readonly options = computed(() =>
    (this.params()?.data ?? []).map((entry) => ({
      value: entry,
      label: entry.destino,
      detail: entry.subtitulo,
      icon: 'destination',
    })),
  );

  protected async onSubmit(): Promise<void> {
    const [destino, model, ano] = [this.form.value.destino, this.model(), this.ano()];
    // The year must be there as well as the choice, and a year of 0 would count as missing.
    if (!destino || !model || !ano) return;
    const query = {
      codigoMunicipio: model.city.codigoMunicipio,
      idDestino: destino.id,
      ano,
      codigoColegio: model.school?.codigoColegio,
    };
    // `destino` is passed along because the proposals page sends its `idsDestino` when a trip is
    // joined. If no proposals were found, `showProposals` stays here and tells the server's
    // message.
    await this.requests.send(
      () => recordOf(this.trips.getProposalSchool(query)),
      (found) => this.finding.showProposals(found, destino),
    );
  }
}
