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
import { MedicalRoutes } from './medical-routes';
import { reviewOf } from './question-rules';

const INTRO = 'MedicalRecordIntroPage';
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
  private readonly routes = inject(MedicalRoutes);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  protected readonly disabledForm = this.session.getCustom('disabledForm');
  protected readonly model = computed(() => this.medicalModel.getMedicalTemp());
  protected readonly blocks = computed(() => this.model()?.secoes.map(reviewOf) ?? []);
  /** The server has the record, but the draft lacks its id: it must be neither posted again nor changed. */
  protected readonly posted = signal(false);

  /** Opened without a draft, as by a message, the page gives way to the intro, which reads one. */
  ngOnInit(): void {
    if (!this.model()) void this.stack.replace(INTRO);
  }

  protected async editOpenView(index: number): Promise<void> {
    if (!(await this.catchUp()) || this.modals.isShown(QUESTIONNAIRE)) return;
    await this.modals.present(QUESTIONNAIRE, { index });
    await this.catchUp();
  }

  protected readonly send = singleRun(async () => {
    if (!(await this.catchUp())) return;
    const record = this.model();
    if (!record) return this.modals.openModalErro();
    if (this.disabledForm) {
      await this.modals.openGenericMessage({ message: this.session.getCustom('disabledFormMessage') ?? undefined });
      return;
    }
    if (record.id) return this.run(() => this.medicalAsyncFunction.asyncPutMedicalData());
    if (this.posted()) return this.run(() => this.medicalAsyncFunction.afterPost());

    const open = this.blocks().findIndex(({ complete }) => !complete);
    if (open >= 0) return void this.editOpenView(open);
    if (await this.messages.askDeclaration()) await this.run(() => this.postMedicalData(record));
  });

  /** After a write without a clear answer, asks what the server holds. True when what is on screen still stands. */
  private async catchUp(): Promise<boolean> {
    if (!this.medicalModel.inDoubt) return true;
    const answers = (): string => JSON.stringify(this.blocks().map(({ lines }) => lines));
    const shown = answers();
    const known = await this.requests.load(
      () => this.routes.getMedicalData().then((read) => (read.secoes.length ? read : null)),
      (read) => this.adopt(read),
      { failed: this.messages.tell },
    );
    if (!known || answers() === shown) return known;
    await this.messages.tellWhatArrived();
    return false;
  }

  private async adopt(read: MedicalAnswers): Promise<void> {
    this.medicalModel.begin(read, read.id ? null : this.medicalModel.getDraft());
    if (read.id) await this.closeWayBack();
  }

  /** The pages below would take the record for unsent. */
  private closeWayBack(): Promise<void> {
    return this.stack.remove(INTRO, QUESTIONNAIRE);
  }

  private async run(work: () => Promise<void>): Promise<void> {
    await this.requests.send(work, () => this.pushPage(), { failed: this.messages.tell });
  }

  private async postMedicalData(record: MedicalAnswers): Promise<void> {
    await this.medicalAsyncFunction.postMedicalData(record);
    this.posted.set(true);
    await this.closeWayBack();
    await this.medicalAsyncFunction.afterPost();
  }

  private async pushPage(): Promise<void> {
    if (!(await this.stack.push('MedicalRecordStep_7Page'))) return;
    this.medicalModel.clearMedicalTemp();
    this.session.setCustom('regiterFicha', false);
    await this.stack.keepFirst();
  }
}
