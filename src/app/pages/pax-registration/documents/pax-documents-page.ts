/*
 * Shows the RG and CPF of a passenger, sends them back inside his whole record and moves on to the
 * page for the photos. Opening and saving both fetch the record through `passenger()`, which takes
 * it from the registration steps or from the server. `draft` keeps what the form was filled from,
 * so that saving can tell an edited number from one that was left alone. The id that saving
 * returns goes on to the next page as its `paxId`.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { recordOf } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaxRegistrationService } from '../../../core/passenger/pax-registration-service';
import { isResponsible } from '../../../core/session/profiles';
import { SessionStore } from '../../../core/session/session-store';
import { nameText } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PaxInProgress, identityNumbers, laidOver } from '../draft-rules';
import { PaxInstance } from '../pax-instance';
import { PaxSending } from '../pax-sending';
import { known } from '../traveller';

/** The passenger's RG and CPF, sent with his whole record; the photos of the document follow. */
@Component({
  selector: 'page-pax-documents',
  imports: [FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header [whose]="name()" [help]="true" (helped)="openHelp()" />
    <ion-content>
      <form-step icon="doc" heading="TEXT.paxDocuments.title" subtitle="TEXT.passenger" [steps]="7" [indexStep]="5">
        <form [formGroup]="form" novalidate (ngSubmit)="postPax()">
          <form-field [control]="form.controls.rg" />
          <form-field placeholder="PLACEHOLDERS.CPF" [control]="form.controls.cpf" />
          <button class="button" type="submit">{{ 'TEXT.continue' | translate }}</button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class PaxDocumentsPage implements OnInit {
  private readonly instance = inject(PaxInstance);
  private readonly modals = inject(ModalInjectable);
  private readonly registration = inject(PaxRegistrationService);
  private readonly requests = pageRequests();
  private readonly sending = inject(PaxSending);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  protected readonly form = new FormGroup({
    rg: fieldControl('rg'),
    cpf: fieldControl('cpf', { optional: true }),
  });
  protected readonly name = signal('');
  /**
   * The record that the form was last filled from or that was last sent. `save()` compares the
   * form with it, so it must not be replaced by a newer read before that comparison is made.
   */
  private draft?: PaxInProgress;

  ngOnInit(): void {
    void this.requests.load(
      () => this.passenger(),
      (draft) => this.show(draft),
    );
  }

  protected async postPax(): Promise<void> {
    if (this.form.invalid) return;
    await this.requests.send(
      () => this.save(),
      (paxId) => this.stack.push('PaxScanDocumentPage', { paxId }),
    );
  }

  protected openHelp(): void {
    this.modals.openModalInformation();
  }

  private show(draft: PaxInProgress): void {
    this.draft = draft;
    this.name.set(nameText(draft.nome ?? ''));
    // `setValue` throws unless it gets a value for each control, so a missing RG becomes an empty
    // text. The CPF is shown with its mask, which `save()` takes off again through
    // `identityNumbers`.
    this.form.setValue({ rg: draft.rg ?? '', cpf: Utils.formatCpf(draft.cpf) });
  }

  /**
   * The passenger of the steps below this page. Without them it is the one on file: two numbers alone would make a
   * passenger without a name, and steps that were given up may have been about another child.
   */
  private async passenger(): Promise<PaxInProgress> {
    const inSteps = (await this.stack.views()).some(({ page }) => page === 'PaxNamePage');
    if (inSteps) return this.instance.getInstance();
    return known(await this.registration.getPaxNormal(known(this.session.getTraveller()?.paxId)));
  }

  /** Only the two numbers are new: the rest may have been corrected by the other parent since the page opened. */
  private async save(): Promise<number> {
    const user = known(this.session.getSessionUser());
    // Both sides of the comparison go through `identityNumbers`; otherwise the mask put on by
    // `show()` would count as a change. An RG shown as "12.345.678-X" is compared as "12345678X".
    const shown = identityNumbers(this.draft ?? {});
    const draft = await this.passenger();
    // A number counts as new only if it differs from the one shown. With RG "1234" shown and left
    // alone while the file now says "999", "999" is kept; a CPF that was retyped goes over the one
    // on file.
    const numbers = laidOver(identityNumbers(draft), shown, identityNumbers(this.form.getRawValue()));
    // The copy has to be made before `Object.assign` writes the new numbers into the same object,
    // or the record as read would already hold them and a correction would find no difference. A
    // draft that already carries `asRead` keeps it.
    draft.asRead ??= { ...draft };
    const paxId = await this.sending.save(Object.assign(draft, numbers));
    // Set before the link below is requested: if that request fails, the next attempt compares the
    // form with the numbers that were already saved.
    this.draft = draft;
    if (isResponsible(user)) await recordOf(this.registration.registerPax({ paxId, respUsuarioId: user.id }));
    return paxId;
  }
}
