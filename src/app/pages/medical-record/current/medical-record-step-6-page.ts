import { Component, OnInit, computed, inject, signal } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { MedicalMessages } from '../medical-messages';
import { RecordReview } from '../record-review';
import { MedicalAsyncFunction } from './medical-async-function';
import { MedicalModel } from './medical-model';
import { MedicalAnswers } from './medical-records';
import { reviewOf } from './question-rules';

const QUESTIONNAIRE = 'MedicalRecordStep_1Page';

/** Shows all answers, and sends a new record once it is declared true. */
@Component({
  selector: 'page-medical-record-step-6',
  imports: [PageHeader, RecordReview],
  template: `
    <page-header title="TEXT.medical-record.title" [help]="true" (helped)="modals.openModalInformation()" />
    <record-review
      [blocks]="blocks()"
      [editable]="!disabledForm && !posted()"
      [button]="model()?.id ? 'TEXT.continue' : 'TEXT.send'"
      (edited)="editOpenView($event)"
      (sent)="send()"
    />
  `,
})
export class MedicalRecordStep_6Page implements OnInit {
  private readonly medicalAsyncFunction = inject(MedicalAsyncFunction);
  private readonly medicalModel = inject(MedicalModel);
  private readonly messages = inject(MedicalMessages);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  protected readonly disabledForm = this.session.getCustom('disabledForm');
  protected readonly model = computed(() => this.medicalModel.getMedicalTemp());
  protected readonly blocks = computed(() => this.model()?.secoes.map(reviewOf) ?? []);
  /** The server has the record, but the draft lacks its id: it must be neither posted again nor changed. */
  protected readonly posted = signal(false);

  ngOnInit(): void {
    if (!this.model()) this.modals.openModalErro();
  }

  protected editOpenView(index: number): void {
    this.modals.presentOnce(QUESTIONNAIRE, { index });
  }

  protected readonly send = singleRun(async () => {
    const record = this.model();
    if (!record) return this.modals.openModalErro();
    if (this.disabledForm) {
      await this.modals.openGenericMessage({ message: this.session.getCustom('disabledFormMessage') ?? undefined });
      return;
    }
    if (record.id) return this.run(() => this.medicalAsyncFunction.asyncPutMedicalData());
    if (this.posted()) return this.run(() => this.medicalAsyncFunction.afterPost());

    const open = this.blocks().findIndex(({ complete }) => !complete);
    if (open >= 0) return this.editOpenView(open);
    if (await this.messages.askDeclaration()) await this.run(() => this.postMedicalData(record));
  });

  private async run(work: () => Promise<void>): Promise<void> {
    await this.requests.send(work, () => this.pushPage(), { failed: this.messages.tell });
  }

  private async postMedicalData(record: MedicalAnswers): Promise<void> {
    await this.medicalAsyncFunction.postMedicalData(record);
    this.posted.set(true);
    // Should the rest fail, the way back must not lead to a questionnaire that takes the record for unsent.
    await this.stack.remove('MedicalRecordIntroPage', QUESTIONNAIRE);
    await this.medicalAsyncFunction.afterPost();
  }

  private async pushPage(): Promise<void> {
    if (!(await this.stack.push('MedicalRecordStep_7Page'))) return;
    this.medicalModel.clearMedicalTemp();
    this.session.setCustom('regiterFicha', false);
    await this.stack.keepFirst();
  }
}
