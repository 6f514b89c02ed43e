/*
 * Lets one of two genders be chosen and keeps its id in the draft, then opens the contacts. The
 * options are built once from the shared gender constants, and the same list decides whether the
 * value already in the draft is one to preselect. A correction is led past this step by the name
 * page, so the contacts are opened here without putPaxMenu and take its default, false.
 */
import { Component, OnInit, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { GENDER_FEMALE, GENDER_MALE } from '../../../core/passenger/genders';
import { TranslatePipe } from '../../../core/text/texts';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup, RadioOption } from '../../../shared/components/radio-group';
import { CaptionPipe } from '../caption-pipe';
import { PaxInstance } from '../pax-instance';
import { firstStep } from './first-step';

/**
 * The value is what ends up in the draft as sexo, so it has to remain the id; label and icon serve
 * the display.
 */
const GENDERS: readonly RadioOption<number>[] = [
  { value: GENDER_MALE.id, label: GENDER_MALE.gender, icon: 'masculino' },
  { value: GENDER_FEMALE.id, label: GENDER_FEMALE.gender, icon: 'feminino' },
];

/** Second step: the passenger's sex. */
@Component({
  selector: 'page-pax-gender',
  imports: [CaptionPipe, FormStep, IonContent, PageHeader, RadioGroup, ReactiveFormsModule, TranslatePipe],
  template: `
    @let question = 'TEXT.pax-gender.title2' | caption: true;
    <page-header whose="" />
    <ion-content>
      <form-step icon="pax" subtitle="TEXT.passenger" [heading]="question" [steps]="5" [indexStep]="1">
        <form [formGroup]="form" novalidate (ngSubmit)="saveGender()">
          <radio-group [label]="question" [labelHidden]="true" [control]="form.controls.gender" [options]="genders" />
          <button class="button" type="submit">{{ 'TEXT.continue' | translate }}</button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class PaxGenderPage implements OnInit {
  private readonly draft = inject(PaxInstance).getInstance();
  private readonly firstStep = firstStep();
  private readonly stack = inject(PageStack);

  protected readonly genders = GENDERS;
  /**
   * Number() lets an id that is held as text match as well. A missing sexo becomes NaN, which
   * equals no option, and an unknown id finds none either; both give null, so nothing is
   * preselected and required applies.
   */
  protected readonly form = new FormGroup({
    gender: new FormControl(
      GENDERS.find(({ value }) => value === Number(this.draft.sexo))?.value ?? null,
      Validators.required,
    ),
  });

  ngOnInit(): void {
    void this.firstStep('PaxNamePage');
  }

  protected saveGender(): void {
    const { gender } = this.form.getRawValue();
    // An untouched choice is null and ends here, with the draft as it was and no page opened.
    if (!gender) return;
    // Set before the push, so that the next page finds it in the draft.
    this.draft.sexo = gender;
    void this.stack.push('PaxContactInformationsPage');
  }
}
