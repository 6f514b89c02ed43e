import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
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
    rg: fieldControl('rg', { optional: true }),
    data: fieldControl('date', { optional: !this.requiredData }),
  });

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
