import { Component, OnInit, computed, inject, signal } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { MedicalMessages } from '../medical-messages';
import { RecordReview } from '../record-review';
import { answersOf, holds, missingIn } from './draft-rules';
import { MedicalAsyncFunction } from './medical-async-function';
import { MedicalModel } from './medical-model';
import { MedicalAnswers, MedicalDraft } from './medical-records';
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
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  protected readonly disabledForm = this.session.getCustom('disabledForm');
  protected readonly model = computed(() => this.medicalModel.getMedicalTemp());
  protected readonly blocks = computed(() => this.model()?.secoes.map(reviewOf) ?? []);
  /** The server has the record, but the draft lacks its id: it must be neither posted again nor changed. */
  protected readonly posted = signal(false);

  /**
   * Opened without a draft, as by a message, the page gives way to the intro, which reads one. A questionnaire that was
   * left open below a sent record would take it for unsent, and its changes would never be sent.
   */
  ngOnInit(): void {
    if (!this.model()) void this.stack.replace(INTRO);
    else if (this.model()?.id) void this.stack.remove(QUESTIONNAIRE);
  }

  protected async editOpenView(index: number): Promise<void> {
    if (!(await this.catchUp()) || this.modals.isShown(QUESTIONNAIRE)) return;
    await this.modals.present(QUESTIONNAIRE, { index });
    await this.catchUp();
  }

  protected readonly send = singleRun(async () => {
    if (!(await this.catchUp())) return;
    if (!this.model()) return this.modals.openModalErro();
    if (this.disabledForm) {
      await this.modals.openGenericMessage({ message: this.session.getCustom('disabledFormMessage') ?? undefined });
      return;
    }
    if (!this.model()?.id && !this.posted()) {
      const open = this.blocks().findIndex(({ complete }) => !complete);
      if (open >= 0) return void this.editOpenView(open);
      if (!(await this.messages.askDeclaration()) || !(await this.catchUp(true))) return;
    }
    await this.requests.send(
      () => this.sendRecord(),
      () => this.pushPage(),
      { failed: this.messages.tell },
    );
  });

  /**
   * Asks what the server holds: after a write without a clear answer, and before a first record, which the other parent
   * may have sent by now. True when what is on screen still stands.
   */
  private async catchUp(asked = this.medicalModel.inDoubt !== null): Promise<boolean> {
    const draft = this.medicalModel.getDraft();
    if (!asked || !draft) return true;
    let stands = false;
    await this.requests.load(
      () => this.medicalAsyncFunction.getMedicalData(),
      async (read) => (stands = await this.adopt(read, draft)),
      { failed: this.messages.tell },
    );
    return stands;
  }

  /** Shows what the server holds. True where that is what the person has left there. */
  private async adopt(read: MedicalAnswers, draft: MedicalDraft): Promise<boolean> {
    const { record } = draft;
    const sent = this.medicalModel.inDoubt;
    if (!read.id) {
      if (read.idModelo !== record.idModelo) return this.beginAnew(read);
      this.medicalModel.begin(read, { ...draft, record: { ...record, id: undefined } });
      return true;
    }
    const missing = record.id ? [] : missingIn(read, record);
    const closed = Boolean(read.erro) || read.idModelo !== record.idModelo;
    if (missing.length && !(await this.messages.tellMissing(missing, closed))) return false;
    this.medicalModel.begin(read, null);
    await this.closeWayBack();

    const arrived = !sent || holds(read, sent);
    if (arrived && holds(read, answersOf(record))) return true;
    if (!missing.length) await this.messages.tellNews(!arrived ? 'unsaved' : sent ? 'arrived' : 'changed');
    return false;
  }

  /** The answers on screen belong to a questionnaire that the server no longer hands out. */
  private async beginAnew(read: MedicalAnswers): Promise<false> {
    this.medicalModel.begin(read, null);
    await this.messages.tellNews('renewed');
    await this.stack.remove(QUESTIONNAIRE);
    await this.stack.replace(QUESTIONNAIRE);
    return false;
  }

  /** The pages below would take the record for unsent. */
  private closeWayBack(): Promise<void> {
    return this.stack.remove(INTRO, QUESTIONNAIRE);
  }

  private async sendRecord(): Promise<void> {
    const record = this.model();
    if (record?.id) return this.medicalAsyncFunction.asyncPutMedicalData();
    if (record && !this.posted()) {
      await this.medicalAsyncFunction.postMedicalData(record);
      this.posted.set(true);
      await this.closeWayBack();
    }
    await this.medicalAsyncFunction.afterPost();
  }

  private async pushPage(): Promise<void> {
    if (!(await this.stack.push('MedicalRecordStep_7Page'))) return;
    this.medicalModel.clearMedicalTemp();
    this.session.setCustom('regiterFicha', false);
    await this.stack.keepFirst();
  }
}
