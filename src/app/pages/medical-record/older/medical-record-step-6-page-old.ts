/*
 * Reviews the whole draft, one block for each step, and sends it. An edit opens the step's page as
 * a dialog, which writes to the same draft that the blocks are computed from. Sending goes through
 * fixed gates: a draft must exist, every block must be complete, and the person must confirm the
 * declaration. The service then answers either with nothing, which leads to the last page, or with
 * a merged record that has to be reviewed again.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { MedicalMessages } from '../medical-messages';
import { RecordReview } from '../record-review';
import { MedicalModelOld } from './medical-model-old';
import { REVIEW, STEPS } from './medical-questions-old';
import { MedicalRecordOld } from './medical-record-old';
import { MedicalServiceOld } from './medical-service-old';
import { StepFlow } from './step-flow';
import { reviewOf } from './step-rules';

/** Shows the older questionnaire's answers, and sends them all once they are declared true. */
@Component({
  selector: 'page-medical-record-step-6-old',
  imports: [PageHeader, RecordReview],
  template: `
    <page-header title="TEXT.medical-record.title" [help]="true" (helped)="modals.openModalInformation()" />
    <record-review [blocks]="blocks()" (edited)="editOpenView($event)" (sent)="send()" />
  `,
})
export class MedicalRecordStep_6PageOld implements OnInit {
  private readonly flow = new StepFlow();
  private readonly medicalModel = inject(MedicalModelOld);
  private readonly medicalService = inject(MedicalServiceOld);
  private readonly messages = inject(MedicalMessages);
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  /** The draft is resumed here: the steps before are put back. */
  readonly params = input<unknown>();

  /**
   * Blocks keep the order of STEPS, so a block's index is also the index of its step. Both
   * editOpenView() and the search in send rely on that.
   */
  protected readonly blocks = computed(() =>
    STEPS.map((step) => reviewOf(step, this.medicalModel.getMedicalTemp() ?? {})),
  );

  /**
   * The input is not set yet during construction, so it is read here. StepFlow.submit() passes
   * false, which means that arriving from the step before puts nothing back.
   */
  ngOnInit(): void {
    this.flow.enter(REVIEW, Boolean(this.params()));
  }

  protected editOpenView(index: number): void {
    this.modals.presentOnce(STEPS[index]!.page);
  }

  protected readonly send = singleRun(async () => {
    const draft = this.medicalModel.getMedicalTemp();
    if (!draft) return this.modals.openModalErro();
    // Finds the first gap only: with blocks complete, incomplete, incomplete it gives 1 and opens
    // STEPS[1]. It gives -1 when nothing is open.
    const open = this.blocks().findIndex(({ complete }) => !complete);
    if (open >= 0) return this.editOpenView(open);
    if (!(await this.messages.askDeclaration())) return;
    await this.requests.send(
      () => this.medicalService.send(draft),
      (changed) => (changed ? this.showAnew(changed) : this.pushPage()),
      { failed: this.messages.tell },
    );
  });

  /**
   * Nothing has been sent at this point. The merged record becomes the draft, and the person has
   * to press send and declare again.
   */
  private showAnew(record: MedicalRecordOld): Promise<void> {
    this.medicalModel.begin(record);
    return this.messages.tellNews('changed');
  }

  /**
   * Where the push does not go through, the draft stays and the review remains usable.
   */
  private async pushPage(): Promise<void> {
    if (!(await this.stack.push('MedicalRecordStep_7PageOld'))) return;
    // In this order: trimming makes the steps that were put back and never shown, and those need the draft.
    await this.stack.keepFirst();
    this.medicalModel.clearMedicalTemp();
  }
}
