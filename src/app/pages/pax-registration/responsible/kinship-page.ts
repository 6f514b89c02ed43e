/*
 * Asks for the kinship and stores it in the draft that the responsible's steps share, then opens
 * the contact step. Opened on its own, without the documents step below it, the page first has the
 * draft filled from the responsible on file.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaxRegistrationModel } from '../../../core/passenger/pax-registration-model';
import { TranslatePipe } from '../../../core/text/texts';
import { FormStep } from '../../../shared/components/form-step';
import { KinshipChoice } from '../../../shared/components/kinship-choice';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResponsibleDraft } from './responsible-draft';

/** Second of the responsible's steps: how he is related to the passenger. */
@Component({
  selector: 'page-kinship',
  imports: [FormStep, IonContent, KinshipChoice, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openHelp()" />
    <ion-content>
      <form-step icon="group" heading="TEXT.kinship.title2" [steps]="3" [indexStep]="1">
        <form [formGroup]="form" novalidate (ngSubmit)="saveKinship()">
          <kinship-choice [control]="form.controls.kinshipId" />
          <button class="button" type="submit">{{ 'TEXT.continue' | translate }}</button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class KinshipPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly model = inject(PaxRegistrationModel);
  private readonly stack = inject(PageStack);

  /** Any value makes it a correction, if there is somebody on file. */
  readonly params = input<unknown>();

  private readonly draft = new ResponsibleDraft();
  /**
   * Starts with what the draft holds, so that a choice made earlier is shown again; null stands
   * for no choice and fails the required check.
   */
  protected readonly form = new FormGroup({
    kinshipId: new FormControl(this.draft.value.kinshipId ?? null, Validators.required),
  });

  ngOnInit(): void {
    // The result is not needed, since nothing follows here and begin itself leaves the page where
    // it has to. A kinship missing on file becomes null, the form's own value for no choice.
    void this.draft.begin(['RespDocumentsPage'], ({ kinshipId = null }) => this.form.setValue({ kinshipId }));
  }

  protected saveKinship(): void {
    const { kinshipId } = this.form.getRawValue();
    // Compared with null and not tested for truth, so that an id of 0 would still count as a
    // choice.
    if (kinshipId === null) return;
    this.model.setPaxStorage({ kinshipId }, 'KinshipPage');
    // The params travel on, because the contact step decides by them whether this is a correction.
    void this.stack.push('ContactPersonPage', { params: this.params() });
  }

  protected openHelp(): void {
    this.modals.openModalInformation();
  }
}
