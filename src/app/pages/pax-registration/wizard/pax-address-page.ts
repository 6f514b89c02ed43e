/*
 * Completes the draft with district, state and city and hands it to PaxSending, as a correction or
 * as a new registration. The three fields start from what the draft holds, which the postal code
 * lookup of the step before may have filled in. The states are loaded once, the cities again for
 * each state chosen. On sending, the form is first written into the draft, as both ways of sending
 * take the draft and not the form.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { CityRecord, StateRecord } from '../../../core/places/places-routes';
import { PlacesService } from '../../../core/places/places-service';
import { nameText } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { FormStep } from '../../../shared/components/form-step';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { SelectSearchableComponent } from '../../../shared/components/select-searchable/select-searchable';
import { CaptionPipe } from '../caption-pipe';
import { CORRECTED, leaveCorrection } from '../correction';
import { OwnNumber } from '../own-number';
import { PaxInstance } from '../pax-instance';
import { PaxSending } from '../pax-sending';
import { ADDRESS_ERRORS } from './address-errors';
import { firstStep } from './first-step';

/** Last step: district, state and city. From here the passenger goes to the server. */
@Component({
  selector: 'page-pax-address',
  templateUrl: './pax-address-page.html',
  imports: [
    CaptionPipe,
    FormField,
    FormStep,
    IonContent,
    NotLoaded,
    PageHeader,
    ReactiveFormsModule,
    SelectSearchableComponent,
    TranslatePipe,
  ],
})
export class PaxAddressPage implements OnInit {
  private readonly draft = inject(PaxInstance).getInstance();
  protected readonly name = nameText(this.draft.nome ?? '');
  private readonly firstStep = firstStep();
  private readonly modals = inject(ModalInjectable);
  private readonly ownNumber = new OwnNumber();
  private readonly places = inject(PlacesService);
  protected readonly requests = pageRequests();
  private readonly sending = inject(PaxSending);
  private readonly stack = inject(PageStack);

  readonly putPaxMenu = input(false);

  protected readonly states = signal<readonly StateRecord[] | undefined>(undefined);
  protected readonly cities = signal<readonly CityRecord[] | undefined>(undefined);
  protected readonly districtErrors = ADDRESS_ERRORS;
  /**
   * State and city start as partial records that hold just the name from the draft: a cidade
   * "Recife" becomes { nome: "Recife" }. Without a name they start as null, which
   * Validators.required refuses. So the form can be valid before either list has arrived.
   */
  protected readonly form = new FormGroup({
    district: fieldControl('street', { value: this.draft.bairro }),
    state: new FormControl(this.draft.estado ? { estado: this.draft.estado } : null, Validators.required),
    city: new FormControl(this.draft.cidade ? { nome: this.draft.cidade } : null, Validators.required),
  });

  ngOnInit(): void {
    void this.firstStep('PaxSpecificAddressPage');
    // What the postal code has brought can be sent without the lists.
    void this.requests.load(() => this.places.getStates(), this.states.set, { failed: () => undefined });
    void this.loadCities();
  }

  /**
   * A city belongs to its state, so the chosen one is dropped before the new list is asked for;
   * required then keeps the form invalid until another is picked.
   */
  protected changeState(): void {
    this.form.controls.city.reset();
    void this.loadCities();
  }

  /** Also for the state that came along: who moves within it picks no other one. */
  private async loadCities(): Promise<void> {
    const estado = this.form.controls.state.value?.estado;
    // The list of the former state goes at once, so its cities are not on offer while the new ones
    // load. Without a state it stays undefined and no request is made.
    this.cities.set(undefined);
    if (!estado) return;
    await this.requests.load(() => this.places.getCities(estado), this.cities.set, {
      key: 'cities',
      failed: () => undefined,
    });
  }

  protected readonly send = singleRun(async () => {
    if (this.form.invalid) return;
    const { district, state, city } = this.form.getRawValue();
    // The draft keeps plain names, not the records of the lists, so the value is taken out of each
    // choice. Writing comes before either way of sending, since both read the draft.
    Object.assign(this.draft, { bairro: district, estado: state?.estado, cidade: city?.nome });
    await (this.putPaxMenu() ? this.correct() : this.register());
  });

  /**
   * A message from the server goes before the standard text; an empty one falls back to CORRECTED.
   * The dialog is not waited for, so the page is left while it opens.
   */
  private async correct(): Promise<void> {
    await this.requests.send(
      () => this.sending.correct(this.draft),
      (message) => {
        void this.modals.openGenericMessage({ message: message || CORRECTED });
        return leaveCorrection(this.stack);
      },
    );
  }

  private async register(): Promise<void> {
    // The number has to be settled before the passenger is registered: when ensure() does not
    // answer true, nothing is sent and the page stays. The callback lets a changed number be sent
    // from the same draft.
    if (!(await this.ownNumber.ensure(this.draft, () => this.sending.changeNumber(this.draft)))) return;
    await this.requests.send(() => this.sending.register(this.draft));
  }
}
