/*
 * Lets a person narrow down from state to city to agencies, each choice loading the next list. The
 * states come when the page opens; a chosen state's code fetches its cities, and a chosen city's
 * id fetches its agencies. Each new choice first empties what hung on the old one, so that lists
 * of different places don't stand side by side.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { AgencyRecord, CityRecord, PlacesRoutes, StateRecord } from '../../../core/places/places-routes';
import { PlacesService } from '../../../core/places/places-service';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { SelectSearchableComponent } from '../../../shared/components/select-searchable/select-searchable';
import { ServerMarkup } from '../../../shared/components/server-markup';

/** The operator's agencies in a city of the person's choice. */
@Component({
  selector: 'page-agency',
  templateUrl: './agency-page.html',
  imports: [
    AssetIcon,
    EmptyState,
    IonContent,
    NotLoaded,
    PageHeader,
    ReactiveFormsModule,
    SelectSearchableComponent,
    ServerMarkup,
    TranslatePipe,
  ],
  styles: `
    .fact {
      display: flex;
      gap: 12px;
    }
    .fact asset-icon {
      color: var(--ocean);
    }
  `,
})
export class AgencyPage implements OnInit {
  private readonly places = inject(PlacesService);
  protected readonly requests = pageRequests();
  private readonly routes = inject(PlacesRoutes);

  protected readonly state = new FormControl<StateRecord | null>(null);
  protected readonly city = new FormControl<CityRecord | null>(null);
  /**
   * In these three lists undefined means that nothing is loaded for the present choice, while an
   * empty array is an answer without entries.
   */
  protected readonly states = signal<readonly StateRecord[] | undefined>(undefined);
  protected readonly cities = signal<readonly CityRecord[] | undefined>(undefined);
  protected readonly agencies = signal<readonly AgencyRecord[] | undefined>(undefined);

  async ngOnInit(): Promise<void> {
    await this.requests.load(() => this.places.getStates(), this.states.set);
  }

  protected async getCities(): Promise<void> {
    const state = this.state.value;
    // The old city belongs to the former state. It goes, with both lists below it, before the
    // request starts, so they are gone even while waiting or after a failure.
    this.city.reset();
    this.cities.set(undefined);
    this.agencies.set(undefined);
    // A cleared state ends here, with the lists emptied and no request. Cities and agencies load
    // under the same key, 'choice', apart from the load of the states.
    if (state) await this.requests.load(() => this.places.getCities(state.estado), this.cities.set, { key: 'choice' });
  }

  protected async getAgencies(): Promise<void> {
    const city = this.city.value;
    this.agencies.set(undefined);
    if (city) await this.requests.load(() => this.routes.getAgencies(city.id), this.agencies.set, { key: 'choice' });
  }

  /**
   * Joins street and number with a comma: 'Rua A' and 10 give 'Rua A, 10'. A complement follows
   * after a dash, and without one the dash is left out too.
   */
  protected streetOf({ rua, numero, complemento }: AgencyRecord): string {
    const street = [rua, numero].join(', ');
    return complemento ? `${street} - ${Utils.capitalizaeText(complemento)}` : street;
  }
}
