/*
 * Loads the passenger and the responsible on file, fills the form from the latter and stores what
 * is typed for the kinship step. The passenger is needed for his CPF, which the responsible may
 * not share. In a correction the page opens the contact step by itself as soon as a name is known,
 * and remains below it in the stack.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaxRegistrationModel } from '../../../core/passenger/pax-registration-model';
import { PaxRegistrationService } from '../../../core/passenger/pax-registration-service';
import { SessionStore } from '../../../core/session/session-store';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { FeatureGate } from '../../../core/users/feature-gate';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { FormStep } from '../../../shared/components/form-step';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { known } from '../traveller';
import { ResponsibleDraft } from './responsible-draft';

/** First of the responsible's steps: name and CPF. A correction only passes through, to the contact. */
@Component({
  selector: 'page-resp-documents',
  imports: [FormField, FormStep, IonContent, NotLoaded, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openHelp()" />
    <ion-content>
      <form-step icon="responsibles" heading="TEXT.responsibleData.title" [steps]="3" [indexStep]="0">
        <form [formGroup]="form" novalidate (ngSubmit)="saveResponsible()">
          <form-field autocomplete="off" [control]="form.controls.respName" />
          <form-field placeholder="PLACEHOLDERS.CPF" [control]="form.controls.respCpf" />
          @if (requests.missing()) {
            <not-loaded [requests]="requests" />
          }
          <button class="button" type="submit">{{ 'TEXT.continue' | translate }}</button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class RespDocumentsPage implements OnInit {
  private readonly draft = new ResponsibleDraft();
  private readonly gate = inject(FeatureGate);
  private readonly modals = inject(ModalInjectable);
  private readonly model = inject(PaxRegistrationModel);
  private readonly registration = inject(PaxRegistrationService);
  protected readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);

  /**
   * Handed in by PaxSending right after it has saved the passenger; without it the traveller of
   * the session counts.
   */
  readonly paxId = input<number>();
  /** Any value makes it a correction, if there is somebody on file. */
  readonly params = input<unknown>();

  protected readonly form = new FormGroup({
    respName: fieldControl('fullName'),
    respCpf: fieldControl('cpf'),
  });
  /**
   * Filled by load once the passenger is found, in the cleared form that saveResponsible compares
   * with.
   */
  private passengerCpf = '';

  ngOnInit(): void {
    void this.load();
  }

  protected saveResponsible(): void {
    if (this.form.invalid) return;
    const typed = this.form.getRawValue();
    // Nobody may be named as his own responsible here. Both sides have been through
    // Utils.clearText, so a CPF typed with its mask still matches one stored without it.
    if (Utils.clearText(typed.respCpf) === this.passengerCpf) {
      this.modals.openModalGenericError(this.texts.of('TEXT.respNumberNot.txt3'));
      return;
    }
    // With the id: where the passenger did not load, the draft may still name another.
    this.model.setPaxStorage({ ...typed, paxId: this.whose() }, 'RespDocumentsPage');
    void this.stack.push('KinshipPage', { params: this.params() });
  }

  protected openHelp(): void {
    this.modals.openModalInformation();
  }

  /**
   * The order matters: first the gate, then the passenger's own registration, then the requests.
   * When a correction moves on to the contact step, this page stays below it, so begin finds it in
   * the stack there and keeps the draft stored here instead of reading the responsible again.
   */
  private async load(): Promise<void> {
    // The gate is given load itself, so that the whole sequence can start anew; until it lets the
    // user pass, nothing is requested.
    if (!(await this.gate.pass('cadastroResponsavelPax', () => this.load()))) return;
    // An id handed in means that the passenger is saved already, so the check is left out.
    // Otherwise registeredFirst may have replaced this page, and loading must stop.
    if (!this.paxId() && !(await this.draft.registeredFirst())) return;
    await this.requests.load(
      async () => {
        const paxId = known(this.whose());
        // The passenger is read before the responsible, and if that request fails the second is
        // not made. A status other than 1 leaves passengerCpf as it was.
        const passenger = await this.registration.getPax(paxId);
        if (passenger.status === 1) this.passengerCpf = Utils.clearText(passenger.cpf);
        // Goes through the draft and not straight to the service, because onFile also sets
        // respOnFile in the session, by which the contact step tells a correction from an
        // invitation.
        return this.draft.onFile(paxId);
      },
      async (onFile) => {
        // With nobody on file neither the stored draft nor the form is touched, and the user fills
        // in the fields himself.
        if (onFile.status === 1) {
          this.model.setPaxStorage({ ...onFile, paxId: this.whose() }, 'RespDocumentsPage');
          this.form.setValue({ respName: onFile.respName ?? '', respCpf: onFile.respCpf ?? '' });
        }
        // Without a name on file there is nobody whose contact could be corrected.
        if (this.params() && this.form.value.respName)
          await this.stack.push('ContactPersonPage', { params: this.params() });
      },
      { whileShown: true },
    );
  }

  /**
   * May give undefined when no id was handed in and the session has no traveller; load passes the
   * result through known before it asks the server.
   */
  private whose(): number | undefined {
    return this.paxId() ?? this.session.getTraveller()?.paxId;
  }
}
