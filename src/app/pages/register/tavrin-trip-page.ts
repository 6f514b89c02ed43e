import { Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { birthDate, rgvalidator } from '../../core/forms/validators';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { Utils } from '../../core/text/utils';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { keepOut } from './keep-out';
import { RegisterService } from './register-service';
import { RegisterStep } from './register-step';

/** Third step of a passenger's sign-up: ties the new account to the operator's record of the passenger. */
@Component({
  selector: 'page-tavrin-trip',
  templateUrl: './tavrin-trip-page.html',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, RegisterStep, TranslatePipe],
})
export class TavrinTripPage {
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly registerService = inject(RegisterService);
  private readonly stack = inject(PageStack);

  /** The server's word, in which a no may also be a text. */
  private readonly requiredData = !['null', 'undefined', 'false'].includes(
    String(inject(SessionStore).getCustom('requiredDate')),
  );

  protected readonly form = new FormGroup({
    rg: new FormControl('', { nonNullable: true, validators: rgvalidator }),
    data: new FormControl('', {
      nonNullable: true,
      validators: this.requiredData ? [Validators.required, birthDate] : birthDate,
    }),
  });

  constructor() {
    const { rg, data } = this.form.controls;
    keepOut(/\W/g, rg);
    // The phone fills in a birthday with the year first. Masked, that is a day of a year long before any passenger.
    data.valueChanges.subscribe((text) => {
      const [, year, month, day] = /^(\d{4})(\d\d)(\d\d)$/.exec(Utils.clearText(text)) ?? [];
      const turned = `${day}/${month}/${year}`;
      if (!Utils.formatBirthDate(text) && Utils.formatBirthDate(turned)) data.setValue(turned);
    });
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    void this.requests.send(
      () => this.registerService.findPassenger(this.form.getRawValue()),
      () => this.stack.push('LoginDataPage'),
    );
  }

  protected openModalInformation(): void {
    this.modals.openModalInformationCrm();
  }
}
