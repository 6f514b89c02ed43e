/*
 * Runs the question steps of the older questionnaire on one shared base class and one shared
 * template. The cards' answers go straight into the draft, and the views are computed back from
 * it, so the pages hold no answers of their own. Submitting therefore has nothing to collect: it
 * checks the views and lets StepFlow move on. The subclasses supply the table, and the first step
 * also resets the bookmark when it is left for good.
 */
import { Component, Directive, OnDestroy, OnInit, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { StepSliderComponent } from '../../../shared/components/step-slider';
import { QuestionCard } from '../question-card';
import { isSound } from '../record-views';
import { MedicalModelOld } from './medical-model-old';
import { START, STEPS, STEP_1, STEP_3, STEP_4, STEP_5, StepOld } from './medical-questions-old';
import { StepFlow } from './step-flow';
import { viewOf } from './step-rules';

const IMPORTS = [IonContent, PageHeader, QuestionCard, StepSliderComponent, TranslatePipe];

/** A step of yes-or-no questions. The four pages differ in their table only. */
@Directive()
abstract class QuestionPage implements OnInit {
  protected readonly flow = new StepFlow();
  protected readonly medicalModel = inject(MedicalModelOld);
  protected readonly modals = inject(ModalInjectable);

  /** The draft is resumed here: the steps before are put back. */
  readonly params = input<unknown>();

  /**
   * Set by the subclass after the initializers of this class have run. Code here may read it only
   * later, as the lazy computed and ngOnInit() do; an initializer reading it directly would find
   * undefined.
   */
  protected abstract readonly step: StepOld;
  protected readonly steps = STEPS;
  protected readonly submitted = signal(false);
  protected readonly views = computed(() =>
    this.step.questions.map((question) => viewOf(question, this.medicalModel.getMedicalTemp() ?? {})),
  );

  ngOnInit(): void {
    this.flow.enter(this.step.page, Boolean(this.params()));
  }

  protected choose(index: number, yes: boolean | null): void {
    const { nameRadio, radios } = this.step.questions[index]!;
    // The table names the values to store, because questions record their answers differently:
    // some hold true and false, others 1 and 0.
    this.medicalModel.setMedicalStorage({ [nameRadio]: yes ? radios.yes : radios.no });
  }

  protected note(index: number, text: string): void {
    const { nameArea } = this.step.questions[index]!;
    // A question without a nameArea takes no note, so there is no field to write to.
    if (nameArea) this.medicalModel.setMedicalStorage({ [nameArea]: text });
  }

  protected onSubmit(event: Event): void {
    event.preventDefault();
    // Raised before the check, so that it stays set when a fault keeps the person on the page.
    this.submitted.set(true);
    if (this.views().every(isSound)) this.flow.submit(this.step.next);
  }
}

@Component({ selector: 'page-medical-record-step-1-old', templateUrl: './question-page.html', imports: IMPORTS })
export class MedicalRecordStep_1PageOld extends QuestionPage implements OnDestroy {
  protected readonly step = STEP_1;
  /**
   * Tells a page that was left from one that is destroyed without its leave hook having run, such
   * as a step put back below a resumed page. The latter must not touch the bookmark.
   */
  private left = false;

  ionViewWillLeave(): void {
    this.left = true;
  }

  /** Who goes back past the first step begins there next time, with all answers so far. */
  ngOnDestroy(): void {
    // Only the bookmark is overwritten. Without this, resumeAt() would still find the later page
    // stored in the draft.
    if (this.left) this.medicalModel.setMedicalStorage(START);
  }
}

@Component({ selector: 'page-medical-record-step-3-old', templateUrl: './question-page.html', imports: IMPORTS })
export class MedicalRecordStep_3PageOld extends QuestionPage {
  protected readonly step = STEP_3;
}

@Component({ selector: 'page-medical-record-step-4-old', templateUrl: './question-page.html', imports: IMPORTS })
export class MedicalRecordStep_4PageOld extends QuestionPage {
  protected readonly step = STEP_4;
}

@Component({ selector: 'page-medical-record-step-5-old', templateUrl: './question-page.html', imports: IMPORTS })
export class MedicalRecordStep_5PageOld extends QuestionPage {
  protected readonly step = STEP_5;
}
