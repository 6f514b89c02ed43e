/*
 * Collects state, city and school, and in a search also the year, then uses them in one of three
 * ways: a correction is sent to the server, a purchase keeps the place in the session and goes on
 * to kit or payment, and a search looks for trips. `mode` is derived from the inputs and decides
 * which. The lists depend on each other, so changing the state clears city and school, and
 * changing the city clears the school. For a known passenger the form is filled in advance, once
 * the states are there.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { recordOf } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { CityRecord, PlacesRoutes, SchoolRecord, StateRecord } from '../../../core/places/places-routes';
import { PlacesService } from '../../../core/places/places-service';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { TripsRoutes } from '../../../core/trips/trips-routes';
import { FeatureGate } from '../../../core/users/feature-gate';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { SelectSearchableComponent } from '../../../shared/components/select-searchable/select-searchable';
import { PurchaseRoads } from '../purchase-roads';
import { MatchProposalSchoolRoute } from './match-proposal-school-route';
import { Destination, SchoolChoice, TripYear, YEARS, orderPlace } from './match-rules';
import { TripFinding } from './trip-finding';

/** Asks for the class's school: to search its trips, to confirm it for a purchase, or to correct it. */
@Component({
  selector: 'page-match-proposal-school',
  templateUrl: './match-proposal-school-page.html',
  providers: [PurchaseRoads],
  imports: [
    AssetIcon,
    IonContent,
    NotLoaded,
    PageHeader,
    ReactiveFormsModule,
    SelectSearchableComponent,
    TranslatePipe,
  ],
})
export class MatchProposalSchoolPage implements OnInit {
  private readonly finding = inject(TripFinding);
  private readonly gate = inject(FeatureGate);
  private readonly modals = inject(ModalInjectable);
  private readonly places = inject(PlacesService);
  private readonly placesRoutes = inject(PlacesRoutes);
  protected readonly requests = pageRequests();
  /** For cities and schools, which can be asked for again. */
  protected readonly lists = pageRequests();
  /**
   * Provided by the component itself, so each instance of the page has its own.
   */
  private readonly roads = inject(PurchaseRoads);
  private readonly routes = inject(MatchProposalSchoolRoute);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly trips = inject(TripsRoutes);

  /** The trip whose school is corrected. */
  readonly params = input<{ viagemId?: number } | null>();
  /** A purchase is under way. */
  readonly proposal = input(false);
  /** A search for this destination alone. */
  readonly destiny = input<Destination>();
  readonly medical = input(false);
  readonly verificarSessaoLiberada = input(false);

  /**
   * `params` outweighs `proposal`: with both set, the submit corrects the trip's school and does
   * not go on with the purchase.
   */
  protected readonly mode = computed(() => (this.params() ? 'update' : this.proposal() ? 'purchase' : 'search'));
  /** Nobody for another trip than the home's: it may be another child's, who has another school. */
  protected readonly pax = computed(() => {
    const trip = this.params()?.viagemId;
    // Ids are compared as text, so 12 and '12' are the same trip. Without a `viagemId` there is
    // nothing to compare and the traveller of the session is used.
    if (trip != null && String(trip) !== String(this.session.getTrip()?.id)) return null;
    return this.session.getCustom('passenger') && this.session.getTraveller();
  });
  protected readonly states = signal<readonly StateRecord[] | undefined>(undefined);
  protected readonly cities = signal<readonly CityRecord[] | undefined>(undefined);
  protected readonly schools = signal<readonly SchoolRecord[] | undefined>(undefined);
  protected readonly years = YEARS;
  protected readonly form = new FormGroup({
    state: new FormControl<StateRecord | null>(null, Validators.required),
    city: new FormControl<CityRecord | null>(null, Validators.required),
    school: new FormControl<SchoolRecord | null>(null, Validators.required),
    anoViagem: new FormControl<TripYear | null>(null, Validators.required),
  });

  ngOnInit(): void {
    // A disabled control is left out of the form's validity and value. Left enabled, the required
    // year would keep a purchase or a correction from ever being submitted.
    if (this.mode() !== 'search') this.form.controls.anoViagem.disable();
    void (this.verificarSessaoLiberada() ? this.getSessaoLiberada() : this.getEstados());
  }

  /**
   * City and school are emptied before the new cities are asked for. Otherwise a city of the
   * former state could stay chosen, and the form would be valid with places that don't belong
   * together.
   */
  protected async showCities(): Promise<void> {
    const { state, city } = this.form.controls;
    this.cities.set(undefined);
    city.reset();
    this.clearSchools();
    if (state.value)
      await this.lists.load(() => this.places.getCities(state.value!.estado), this.cities.set, { key: 'list' });
  }

  /**
   * The same step one level down: a school belongs to its city, so the old choice goes even when
   * no city is chosen now.
   */
  protected async showSchool(): Promise<void> {
    const city = this.form.controls.city.value;
    this.clearSchools();
    if (city)
      await this.lists.load(() => this.placesRoutes.getSchool(city.codigoMunicipio), this.schools.set, {
        key: 'list',
      });
  }

  protected async onSubmit(): Promise<unknown> {
    if (!this.form.valid) return;
    // The cast rests on the check above: a valid form has its state, city and school.
    const choice = this.form.value as SchoolChoice;
    switch (this.mode()) {
      case 'update':
        return this.update(choice);
      case 'search':
        // The year is certain here, since only a search leaves its required control enabled.
        return this.search(choice, choice.anoViagem!.item);
      case 'purchase':
        // Stored before the way on is chosen, so the place is in the session whichever page comes
        // next. `orderPlace` turns the state's id into a number, so '35' is kept as 35.
        this.session.setCustom('local', orderPlace(choice));
        // The trip is asked for its kit alone.
        return this.roads.withTrip(
          (trip) => this.roads.toKitOrPayment(trip),
          () => this.stack.push('PaymentMethodPage'),
        );
    }
  }

  private async getSessaoLiberada(): Promise<void> {
    // The callback starts this method again from the gate; the states are loaded only once `pass`
    // gives a truthy result.
    if (await this.gate.pass('pagamento', () => this.getSessaoLiberada())) await this.getEstados();
  }

  private async getEstados(): Promise<void> {
    if (this.medical() && this.requests.shown) void this.stack.keepFirst();
    // Stops when the states could not be loaded, because `prefill` looks the known state up in
    // that list.
    if (!(await this.requests.load(() => this.places.getStates(), this.states.set))) return;
    const trip = this.session.getProposal();
    const pax = this.pax();
    // What is known only saves typing: without it the form is just empty.
    if (pax && trip)
      await this.requests.load(() => this.prefill(pax.id, trip.id), undefined, { failed: () => undefined });
  }

  /**
   * Fills in the place known for this traveller and trip. It is all or nothing up to the lists: if
   * the state isn't found, or the city or school is missing from the record, the form stays
   * untouched.
   */
  private async prefill(userId: number, proposalId: number): Promise<void> {
    const [known] = await this.trips.getProsalLocal(userId, proposalId);
    const state = this.states()?.find(({ id }) => String(id) === String(known?.estado));
    if (!state || known?.cidade == null || known.colegio == null) return;
    const [cities, schools] = await Promise.all([
      this.places.getCities(state.estado),
      this.placesRoutes.getSchool(known.cidade),
    ]);
    // The lists are set together with the values, since the `cities` and `schools` signals would
    // otherwise still be empty beside a chosen city and school.
    this.cities.set(cities);
    this.schools.set(schools);
    // An entry that is no longer in its list becomes null, so its required control stays invalid
    // until the user chooses. `patchValue` leaves the year as it is.
    this.form.patchValue({
      state,
      city: cities.find(({ codigoMunicipio }) => String(codigoMunicipio) === String(known.cidade)) ?? null,
      school: schools.find(({ id }) => id === known.colegio) ?? null,
    });
  }

  private clearSchools(): void {
    this.schools.set(undefined);
    this.form.controls.school.reset();
  }

  private update(choice: SchoolChoice): Promise<boolean> {
    const body = {
      ...orderPlace(choice),
      viagemId: this.params()?.viagemId,
      usuarioId: this.session.getSessionUser()?.id,
    };
    return this.requests.send(
      () => this.routes.updateSchoolData(body),
      ({ mensagem }) => {
        // Not awaited, so going back doesn't wait for the message to be closed.
        void this.modals.openGenericMessage({ title: mensagem });
        return this.stack.back();
      },
    );
  }

  private search(model: SchoolChoice, ano: number): Promise<boolean> {
    const school = { codigoMunicipio: model.city.codigoMunicipio, codigoColegio: model.school.codigoColegio };
    const destiny = this.destiny();
    return this.requests.send(
      async () => {
        // The school's destinations are asked for even when one was given. Its proposals follow
        // only after that answer, so a failure of the first call keeps the second from being sent;
        // without a `destiny`, `found` is undefined.
        const offered = await recordOf(this.trips.getDestinySchool(school.codigoMunicipio, school.codigoColegio));
        const found =
          destiny && (await recordOf(this.trips.getProposalSchool({ ...school, idDestino: destiny.id, ano })));
        return { offered, found };
      },
      ({ offered, found }) => {
        // With `found` the offered destinations no longer matter. Without it, missing `data` opens
        // the general error, while an empty array is a proper answer whose `mensagem` is shown.
        if (!found && !offered.data) return this.modals.openModalErro();
        if (!found && !offered.data?.length) {
          return void this.modals.openGenericMessage({ title: 'Ops!', message: offered.mensagem });
        }
        // Must come before either page is opened, because the proposals page reads it on creation
        // to send the school's place.
        this.session.setCustom('matchProposal', model);
        if (found) return this.finding.showProposals(found, destiny);
        return this.stack.push('MatchDestinyListPage', { params: offered, model, ano });
      },
    );
  }
}
