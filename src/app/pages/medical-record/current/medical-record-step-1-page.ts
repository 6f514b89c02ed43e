import {
  Component,
  ElementRef,
  OnDestroy,
  OnInit,
  computed,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { restAsPartMoves } from '../../../core/navigation/rest-after-change';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { StepSliderComponent } from '../../../shared/components/step-slider';
import { MedicalMessages, refusalOf } from '../medical-messages';
import { QuestionCard } from '../question-card';
import { Entry, changeOf, changeValue, generateModel } from './draft-rules';
import { MedicalAsyncFunction } from './medical-async-function';
import { MedicalModel } from './medical-model';
import { ChangedRecord, MedicalAnswerChange, MedicalAnswers, MedicalSection } from './medical-records';
import { isComplete, viewOf } from './question-rules';

const DOUBLE_TAP_MS = 500;

/** The server's questionnaire, one section a screen; or, over the review, one section to change. */
@Component({
  selector: 'page-medical-record-step-1',
  templateUrl: './medical-record-step-1-page.html',
  styles: `
    h1 {
      outline: none;
      overflow-wrap: anywhere;
    }
  `,
  imports: [IonContent, PageHeader, QuestionCard, StepSliderComponent],
})
export class MedicalRecordStep_1Page implements OnInit, OnDestroy {
  private readonly dialog = inject(IonModalToken, { optional: true });
  private readonly medicalAsyncFunction = inject(MedicalAsyncFunction);
  private readonly medicalModel = inject(MedicalModel);
  private readonly messages = inject(MedicalMessages);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();

  /** The one section to change, counted from 0. */
  readonly index = input<number>();

  private readonly heading = viewChild<ElementRef<HTMLElement>>('heading');

  /** A sent record is only ever changed a section at a time. */
  protected readonly editing = computed(() => this.index() !== undefined || Boolean(this.onFile?.record.id));
  protected readonly position = linkedSignal(() => this.index() ?? 0);
  protected readonly sections = computed(() => this.medicalModel.getMedicalTemp()?.secoes ?? []);
  protected readonly section = computed<MedicalSection | undefined>(() => this.sections()[this.position()]);
  protected readonly onLast = computed(() => this.position() === this.sections().length - 1);
  protected readonly questions = computed(() =>
    this.section()?.perguntas.map((question) => ({ id: question.id, view: viewOf(question) })),
  );

  /** Of a sent record: what the server holds, and the questions that were changed since. */
  private onFile = this.medicalModel.getDraft();
  private readonly pending = new Set<number>();
  /** When the tap came that turned to the section on screen, of which nothing has been answered since. */
  private turnedAt = -Infinity;

  /** Opened without a draft, as by a message, the page gives way to the intro, which reads one. */
  ngOnInit(): void {
    if (!this.onFile && !this.dialog) void this.stack.replace('MedicalRecordIntroPage');
    else if (!this.section()) this.modals.openModalErro();
  }

  /** However the page ends, the review must not show an answer that the server has not taken. */
  ngOnDestroy(): void {
    const sameRecord = this.medicalModel.getMedicalTemp()?.id === this.onFile?.record.id;
    if (this.onFile && this.pending.size && sameRecord) this.medicalModel.hold(this.onFile);
  }

  /** An unsent record is kept at every entry: the app may be closed at any moment. */
  protected changeValue(id: number, entry: Entry): void {
    const draft = this.medicalModel.getDraft();
    if (!draft) return;
    this.turnedAt = -Infinity;
    if (draft.record.id) this.pending.add(id);
    this.medicalModel.setMedicalStorage(changeValue(draft, id, entry));
  }

  protected async submit(event: Event): Promise<void> {
    event.preventDefault();
    const section = this.section();
    if (!section || !isComplete(section)) return;
    if (this.editing()) return void (await this.closeModal(section));
    // The second half of a double tap would pass a section that nobody has seen.
    if (event.timeStamp - this.turnedAt < DOUBLE_TAP_MS) return;
    this.turnedAt = event.timeStamp;
    await this.onNextClick();
  }

  protected readonly goBack = (): void => {
    if (this.editing() || this.position() === 0) void this.stack.back();
    else this.show(this.position() - 1);
  };

  private async onNextClick(): Promise<void> {
    if (!this.onLast()) return this.show(this.position() + 1);
    await this.stack.push('MedicalRecordStep_6Page');
  }

  private show(position: number): void {
    restAsPartMoves();
    this.position.set(position);
    // Which also scrolls back to the top.
    this.heading()?.nativeElement.focus();
  }

  private async closeModal({ perguntas }: MedicalSection): Promise<unknown> {
    const before = this.onFile?.record;
    const changes = perguntas.filter(({ id }) => this.pending.has(id)).map(changeOf);
    if (!before?.id || !changes.length) return this.close();
    return this.requests.send(
      () => this.put(changes, before),
      (answer) => this.answered(answer),
      { failed: (failure) => this.failed(failure) },
    );
  }

  /** Closed meanwhile, the page could not tell which answers the server holds. */
  private async put(changes: MedicalAnswerChange[], before: MedicalAnswers): Promise<ChangedRecord> {
    if (this.dialog) this.dialog.canDismiss = false;
    try {
      return await this.medicalAsyncFunction.putMedicalData(changes, before);
    } finally {
      if (this.dialog) this.dialog.canDismiss = true;
    }
  }

  private async answered({ onFile, record, lost }: ChangedRecord): Promise<unknown> {
    if (lost.length) await this.messages.tellMissing(lost, true);
    this.onFile = { record: onFile, form: generateModel(onFile) };
    this.medicalModel.setMedicalStorage({ record, form: generateModel(record) });
    if (record !== onFile) return this.messages.tellNews('changed');
    this.pending.clear();
    return this.close();
  }

  /** A refusal ends the change; after any other failure it can be sent again. */
  private async failed(failure: unknown): Promise<void> {
    if (refusalOf(failure)) await this.close();
    this.messages.tell(failure);
  }

  private close(): Promise<boolean> {
    return this.dialog ? this.dialog.dismiss() : this.stack.back();
  }
}
