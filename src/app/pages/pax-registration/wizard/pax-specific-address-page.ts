/*
 * Takes postal code, street, number and complement, and looks up each complete code to fill in
 * what belongs to it. The street found goes into the form and reaches the draft on saving;
 * district, city and state go straight into the draft, since their fields are on the next step.
 * The code last taken over is remembered with its address, so that a later lookup can tell what
 * the former code had brought.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { distinctUntilChanged } from 'rxjs';
import { pageRequests } from '../../../core/feedback/page-requests';
import { numeroenderecovalidator } from '../../../core/forms/validators';
import { PageStack } from '../../../core/navigation/page-stack';
import { PlacesService, ZipCodeAddress, foundOver } from '../../../core/places/places-service';
import { nameText } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { CaptionPipe } from '../caption-pipe';
import { PaxInstance } from '../pax-instance';
import { ADDRESS_ERRORS } from './address-errors';
import { firstStep } from './first-step';

/**
 * Nine characters, the dash included. While a code is being typed it is shorter, and
 * validZipCode() lets it pass without a request.
 */
const WHOLE_ZIP_CODE = '00000-000'.length;

/** Fourth step: the postal code, which brings the street here and district, city and state to the next step. */
@Component({
  selector: 'page-pax-specific-address',
  templateUrl: './pax-specific-address-page.html',
  imports: [CaptionPipe, FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
})
export class PaxSpecificAddressPage implements OnInit {
  private readonly draft = inject(PaxInstance).getInstance();
  protected readonly name = nameText(this.draft.nome ?? '');
  private readonly firstStep = firstStep();
  private readonly places = inject(PlacesService);
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);

  readonly putPaxMenu = input(false);

  protected readonly streetErrors = ADDRESS_ERRORS;
  /**
   * The house number may be held as a number or be missing: 12 becomes "12", and null or undefined
   * an empty string instead of the word itself.
   */
  protected readonly form = new FormGroup({
    zipCode: fieldControl('zipCode', { value: Utils.formatZipCode(this.draft.cep) }),
    street: fieldControl('street', { value: this.draft.logradouro }),
    number: fieldControl('text', { value: String(this.draft.numero ?? ''), validators: [numeroenderecovalidator] }),
    complement: fieldControl('text', { value: this.draft.complemento, optional: true }),
  });

  /** The code that stands there, with its street and district: those go once there is another code. */
  private known: Partial<ZipCodeAddress> = {
    zipCode: Utils.formatZipCode(this.draft.cep),
    neighborhood: this.draft.logradouro,
    street: this.draft.bairro,
  };

  /**
   * The subscription hears later changes but not the value the control starts with, so the code of
   * the draft is handed over separately. takeUntilDestroyed() without an argument needs the
   * injection context, which the constructor provides.
   */
  constructor() {
    this.validZipCode(this.draft.cep);
    this.form.controls.zipCode.valueChanges
      .pipe(distinctUntilChanged(), takeUntilDestroyed())
      .subscribe((code) => this.validZipCode(code));
  }

  ngOnInit(): void {
    void this.firstStep('PaxContactInformationsPage');
  }

  protected saveStreet(): void {
    if (this.form.invalid) return;
    const { zipCode, street, number, complement } = this.form.getRawValue();
    Object.assign(this.draft, {
      cep: Utils.clearText(zipCode),
      logradouro: street,
      numero: number,
      complemento: complement,
    });
    void this.stack.push('PaxAddressPage', { putPaxMenu: this.putPaxMenu() });
  }

  /**
   * An answer counts just with status 1; otherwise form and draft stay as they are. The code asked
   * for replaces the one in the answer, so known holds it in the form the field uses and the
   * comparison in takeOver() works.
   */
  private validZipCode(code?: string): void {
    if (code?.length !== WHOLE_ZIP_CODE) return;
    void this.requests.load(
      () => this.places.getZipCode(code),
      (address) => address.status === 1 && this.takeOver({ ...address, zipCode: code }),
      { key: 'zipCode' },
    );
  }

  /**
   * In ZipCodeAddress, as used here, neighborhood carries the street and street the district. The
   * start value of known follows the same pairing, so changing one side alone would put the
   * district into the street field.
   */
  private takeOver(found: ZipCodeAddress): void {
    const { street } = this.form.controls;
    // Going from 11111-111 to 22222-222 passes on the address of the first code as the former one.
    // The same code found again passes undefined, as there is no former address to replace.
    const before = found.zipCode === this.known.zipCode ? undefined : this.known;
    street.setValue(foundOver(street.value, found.neighborhood, before?.neighborhood));
    const bairro = foundOver(this.draft.bairro, found.street, before?.street);
    Object.assign(this.draft, { bairro, cidade: found.city, estado: found.state });
    // Comes last, since the lines above still need the former address.
    this.known = found;
  }
}
