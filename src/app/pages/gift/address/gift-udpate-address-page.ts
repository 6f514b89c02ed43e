/*
 * Collects the postal code, street, number and an optional complement, and opens the second step
 * with them. Whenever the postal code becomes complete it is looked up in the background; the
 * answer helps to fill in the street and is kept in newAddress. On submit, partialAddress takes
 * district, state and city from that kept answer.
 */
import { Component, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { distinctUntilChanged } from 'rxjs';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { PlacesService, ZipCodeAddress, foundOver } from '../../../core/places/places-service';
import { TranslatePipe } from '../../../core/text/texts';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { StepSliderComponent } from '../../../shared/components/step-slider';
import { JUST_REQUIRED, LONGEST, addressLine } from './address-fields';
import { partialAddress } from './address-rules';

/**
 * Matches 01310-100 but not 01310-1, so no lookup starts while the code is still being typed.
 */
const WHOLE_CODE = /^\d{5}-\d{3}$/;

/** A new delivery address, first step: the postal code and the street. */
@Component({
  selector: 'page-gift-udpate-address',
  templateUrl: './gift-udpate-address-page.html',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, StepSliderComponent, TranslatePipe],
})
export class GiftUdpateAddressPage {
  private readonly dialog = inject(IonModalToken);
  private readonly modals = inject(ModalInjectable);
  private readonly places = inject(PlacesService);
  private readonly requests = pageRequests();

  /** The heading, or its key. */
  readonly params = input<string>();

  protected readonly errors = JUST_REQUIRED;
  protected readonly longest = LONGEST;
  protected readonly form = new FormGroup({
    cep: fieldControl('zipCode'),
    logradouro: addressLine(),
    numero: addressLine(),
    complemento: fieldControl('text', { optional: true, validators: [Validators.maxLength(LONGEST)] }),
  });
  /**
   * The last answer taken over. It may belong to an earlier code than the one now typed, which is
   * why partialAddress compares the two codes.
   */
  private newAddress?: ZipCodeAddress;

  constructor() {
    // An emission that repeats the same code is dropped, so it does not ask again.
    this.form.controls.cep.valueChanges.pipe(distinctUntilChanged()).subscribe((cep) => {
      if (WHOLE_CODE.test(cep)) void this.getAddressZipCode(cep);
    });
  }

  /** The second step lies over this one, which keeps what was typed. */
  protected submitAddress(): void {
    if (this.form.invalid) return;
    this.modals.presentOnce('GiftUpdateAddressToPage', {
      params: partialAddress(this.form.getRawValue(), this.newAddress),
      // This step stays open until the second one has a finished address and calls back.
      closeFirstStep: () => this.dialog.dismiss(),
    });
  }

  /** Only a help with the typing: a code that is unknown, or a lookup that fails, is not told. */
  private async getAddressZipCode(asked: string): Promise<void> {
    const { cep, logradouro } = this.form.controls;
    await this.requests.load(
      () => this.places.getZipCode(asked),
      (found) => {
        // The user may have typed on while the request ran, so an answer to a code that has left
        // the field is dropped.
        if (!found.status || cep.value !== asked) return;
        // The street is read from neighborhood here, just as partialAddress reads the district
        // from street. The earlier suggestion is passed as well, so newAddress may be replaced
        // only after this line.
        logradouro.setValue(foundOver(logradouro.value, found.neighborhood, this.newAddress?.neighborhood));
        this.newAddress = found;
        // Makes the field equal to the kept zipCode, which partialAddress requires before it adds
        // the district. Without emitEvent: false the change would reach the subscription in the
        // constructor.
        if (WHOLE_CODE.test(found.zipCode)) cep.setValue(found.zipCode, { emitEvent: false });
      },
      QUIETLY,
    );
  }
}
