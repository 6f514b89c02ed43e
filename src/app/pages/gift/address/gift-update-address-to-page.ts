/*
 * Starts from what the first step handed over, loads the states and the cities of the chosen
 * state, and requires district, state and city. On submit these are merged with the first step's
 * fields into one address. Then the first step is closed, after it this dialog, and only then is
 * the address published on the bus.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { EventBus } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { Asking, pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { PlacesService } from '../../../core/places/places-service';
import { TranslatePipe } from '../../../core/text/texts';
import { FormField } from '../../../shared/components/form-field/form-field';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { SelectSearchableComponent } from '../../../shared/components/select-searchable/select-searchable';
import { StepSliderComponent } from '../../../shared/components/step-slider';
import { GiftConstants } from '../gift-constants';
import { JUST_REQUIRED, LONGEST, addressLine } from './address-fields';
import { PartialAddress, finishedAddress } from './address-rules';

/** A new delivery address, second step: district, state and city. It closes both steps and announces the address. */
@Component({
  selector: 'page-gift-update-address-to',
  templateUrl: './gift-update-address-to-page.html',
  // Back leads to the first step, which lies below.
  host: { class: 'can-go-back' },
  imports: [
    FormField,
    IonContent,
    NotLoaded,
    PageHeader,
    ReactiveFormsModule,
    SelectSearchableComponent,
    StepSliderComponent,
    TranslatePipe,
  ],
})
export class GiftUpdateAddressToPage implements OnInit {
  private readonly bus = inject(EventBus);
  private readonly dialog = inject(IonModalToken);
  private readonly modals = inject(ModalInjectable);
  private readonly places = inject(PlacesService);
  protected readonly requests = pageRequests();

  readonly params = input<PartialAddress>();
  /**
   * Comes from the first step. When it is absent, submitting closes this dialog alone.
   */
  readonly closeFirstStep = input<() => Promise<unknown>>();

  protected readonly errors = JUST_REQUIRED;
  protected readonly longest = LONGEST;
  /**
   * Undefined until an answer has arrived, which keeps a list still awaited apart from an empty
   * one.
   */
  protected readonly states = signal<readonly { estado: string }[] | undefined>(undefined);
  protected readonly citys = signal<readonly { nome: string }[] | undefined>(undefined);
  protected readonly form = new FormGroup({
    bairro: addressLine(),
    uf: new FormControl<{ estado: string } | null>(null, Validators.required),
    cidade: new FormControl<{ nome: string } | null>(null, Validators.required),
  });
  /**
   * Shared by both list requests: they run without an overlay, and a failure opens the error
   * modal.
   */
  private readonly quietly: Asking = { overlay: false, failed: (failure) => this.modals.openModalErro(failure) };

  ngOnInit(): void {
    // setValue throws when a control of the group gets no value, so a missing district becomes an
    // empty text and a missing state or city becomes null.
    const { bairro = '', uf = null, cidade = null } = this.params() ?? {};
    this.form.setValue({ bairro, uf, cidade });
    void this.requests.load(() => this.places.getStates(), this.states.set, this.quietly);
    // Has to follow setValue, because it reads the state from the form.
    this.loadCities();
  }

  protected readonly goBack = (): void => void this.dialog.dismiss();

  protected getCits(): void {
    // A city of the former state must not stay chosen under the new one. With null the required
    // validator keeps the form invalid until a city is picked again.
    this.form.controls.cidade.setValue(null);
    this.loadCities();
  }

  /** Also for the state that came along: who moves within it picks no other one. */
  private loadCities(): void {
    const estado = this.form.controls.uf.value?.estado;
    // Emptied before the state is checked, so the former state's cities are not on offer while the
    // new ones are awaited, nor when no state is chosen.
    this.citys.set(undefined);
    if (!estado) return;
    void this.requests.load(() => this.places.getCities(estado), this.citys.set, { ...this.quietly, key: 'cities' });
  }

  protected readonly submitAddress = singleRun(async () => {
    const partial = this.params();
    const { bairro, uf, cidade } = this.form.getRawValue();
    // The validators already demand a state and a city, but their types still allow null; the
    // extra checks narrow them for finishedAddress.
    if (this.form.invalid || !uf || !cidade) return;
    if (!partial) return this.modals.openModalErro();
    // Flattens the picked entries: { estado: 'SP' } becomes uf 'SP', and { nome: 'São Paulo' }
    // becomes cidade 'São Paulo'.
    const address = finishedAddress(partial, { bairro, uf, cidade });
    // The address is complete by now, so nothing below needs the first step's form any more.
    await this.closeFirstStep()?.();
    // If dismiss does not report that it closed this dialog, no address is announced.
    if (!(await this.dialog.dismiss())) return;
    this.bus.publish(GiftConstants.EVENTS_GIFT_TO, { address });
  });
}
