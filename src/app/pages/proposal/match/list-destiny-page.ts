/*
 * Loads the destinations when the page starts, shows them as radio options and takes the chosen
 * one on to the page that asks for the trip's id. The `options` signal steers the template: the
 * form appears once it is set, and until then `not-loaded` stands in its place, tied to the same
 * `requests`.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { DestinationEntry, TripsRoutes } from '../../../core/trips/trips-routes';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup, RadioOption } from '../../../shared/components/radio-group';

/** Adding a proposal by its id begins with the trip's destination. */
@Component({
  selector: 'page-list-destiny',
  imports: [AssetIcon, EmptyState, IonContent, NotLoaded, PageHeader, RadioGroup, ReactiveFormsModule],
  template: `
    <page-header />
    <ion-content>
      @if (options(); as options) {
        <div class="page">
          <span class="mark"><asset-icon name="destination" /></span>
          <h1>Vamos começar</h1>
          <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
            <radio-group
              label="Selecione abaixo a viagem desejada."
              [options]="options"
              [control]="form.controls.destino"
            />
            @if (!options.length) {
              <empty-state text="Ainda não há destinos para escolher." />
            }
            <div class="page-footer"><button class="button" type="submit">Validar</button></div>
          </form>
        </div>
      } @else {
        <div class="page"><not-loaded [requests]="requests" /></div>
      }
    </ion-content>
  `,
})
export class ListDestinyPage implements OnInit {
  protected readonly requests = pageRequests();
  private readonly stack = inject(PageStack);
  private readonly trips = inject(TripsRoutes);

  /**
   * The control holds the whole entry, so `onSubmit` can read `idsDestino` from it without
   * searching the list again.
   */
  protected readonly form = new FormGroup({
    destino: new FormControl<DestinationEntry | null>(null, Validators.required),
  });
  /**
   * Undefined means not loaded yet, while an empty array means loaded without any destination. The
   * latter still shows the form, with the empty state in it.
   */
  protected readonly options = signal<readonly RadioOption<DestinationEntry>[] | undefined>(undefined);

  ngOnInit(): void {
    void this.requests.load(
      () => this.trips.getDestinations(),
      (entries) => this.options.set(entries.map((value) => ({ value, label: value.destino, detail: value.subtitulo }))),
    );
  }

  protected onSubmit(): void {
    const destiny = this.form.value.destino;
    // Without a choice nothing is sent and the page stays. `params` becomes the input of the same
    // name on the next page, which sends it as `idsDestino` with the registration.
    if (destiny) void this.stack.push('AddProposalPage', { params: destiny.idsDestino, destiny });
  }
}
