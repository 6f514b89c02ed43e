/*
 * Lets a passenger type optional texts into the draft that the questionnaire's pages share through
 * the medical model. The fields come from the STEP_2 table and are filled from the draft once,
 * while the page is being built. Typing changes only the local form; the draft gets the texts on a
 * valid submit. StepFlow then either moves on to the next page or closes this one over the review.
 */
import { Component, OnInit, inject } from '@angular/core';
import { FormRecord, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { textvalidator } from '../../../core/forms/validators';
import { TranslatePipe } from '../../../core/text/texts';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { StepSliderComponent } from '../../../shared/components/step-slider';
import { textOf } from '../record-views';
import { MedicalModelOld } from './medical-model-old';
import { STEP_2 } from './medical-questions-old';
import { StepFlow } from './step-flow';

/** What the passenger usually takes against four common ailments. */
@Component({
  selector: 'page-medical-record-step-2-old',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, StepSliderComponent, TranslatePipe],
  template: `
    <page-header
      title="TEXT.medical-record.title"
      [help]="true"
      [close]="flow.editing"
      (helped)="modals.openModalInformation()"
    />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.medical-record.title3' | translate }}</h1>
        <form [formGroup]="form" (ngSubmit)="onSubmit()">
          @for (field of fields; track field.name) {
            <form-field [control]="field.control" [label]="field.placeholder" (input)="field.control.markAsTouched()" />
          }
          <div class="page-footer">
            <button type="submit" class="button">
              {{ (flow.editing ? 'TEXT.edit' : 'TEXT.continue') | translate }}
            </button>
            <step-slider [steps]="6" [indexStep]="1" />
          </div>
        </form>
      </div>
    </ion-content>
  `,
})
export class MedicalRecordStep_2PageOld implements OnInit {
  protected readonly flow = new StepFlow();
  private readonly medicalModel = inject(MedicalModelOld);
  protected readonly modals = inject(ModalInjectable);

  /**
   * Initializers run from top to bottom, so medicalModel has to stay declared above. The optional
   * chaining lets the page be built without a draft; enter() then replaces it by the intro.
   */
  protected readonly fields = STEP_2.fields.map((field) => {
    const value = textOf(this.medicalModel.getMedicalTemp()?.[field.name]);
    return { ...field, control: fieldControl('text', { value, optional: true, validators: [textvalidator] }) };
  });
  /**
   * Keyed by the field names of the record, so that the form's value can be laid into the draft as
   * it is.
   */
  protected readonly form = new FormRecord(Object.fromEntries(this.fields.map(({ name, control }) => [name, control])));

  ngOnInit(): void {
    // With false no earlier steps are put back below this page; only the check for a missing draft
    // takes effect.
    this.flow.enter(STEP_2.page, false);
  }

  /** The review shows none of these, so only checked texts get into the draft. */
  protected onSubmit(): void {
    if (this.form.invalid) return;
    // Comes before submit(), which stores the next bookmark and then leaves the page.
    this.medicalModel.setMedicalStorage(this.form.value);
    this.flow.submit(STEP_2.next);
  }
}
