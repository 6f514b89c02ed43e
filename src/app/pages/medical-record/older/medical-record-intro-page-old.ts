/*
 * Leads into the older questionnaire. The server's record and the draft on the device are read
 * together, laid over each other and begun as the one shared draft, and the page to go on at is
 * remembered. This starts as the page opens, and again from the button while no such page is
 * known.
 */
import { Component, OnInit, inject } from '@angular/core';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { MedicalMessages, refusalOf } from '../medical-messages';
import { MedicalSubject } from '../medical-subject';
import { RecordIntro } from '../record-intro';
import { MedicalModelOld } from './medical-model-old';
import { START } from './medical-questions-old';
import { MedicalRecordOld, layOver, missingIn, stands } from './medical-record-old';
import { MedicalServiceOld } from './medical-service-old';
import { resumeAt, reviewOf } from './step-rules';

/** The way in to the older, fixed questionnaire, for trips whose server still names it. */
@Component({
  selector: 'page-medical-record-intro-old',
  imports: [PageHeader, RecordIntro],
  template: `
    <page-header />
    <record-intro (continued)="pushPage()" />
  `,
})
export class MedicalRecordIntroPageOld implements OnInit {
  private readonly medicalModel = inject(MedicalModelOld);
  private readonly medicalService = inject(MedicalServiceOld);
  private readonly messages = inject(MedicalMessages);
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);
  private readonly subject = inject(MedicalSubject);

  /**
   * Set last in `begin`, so while it is empty no draft was begun here.
   */
  private view?: string;

  ngOnInit(): void {
    if (this.subject.known) void this.setStorage();
  }

  /** After a reading that failed, the button reads again. */
  protected readonly pushPage = singleRun(async () => {
    if (!this.subject.known) return this.messages.tellWhoFillsIn();
    // A failed reading leaves `view` empty, and the check after it then keeps the person here.
    if (!this.view) await this.setStorage();
    if (this.view) await this.stack.push(this.view, { params: true });
  });

  private setStorage(): Promise<boolean> {
    return this.requests.load(
      () => Promise.all([this.medicalService.getMedical(), this.medicalModel.getStorage()]),
      ([read, stored]) => this.begin(read, stored),
      { failed: (failure) => this.failed(failure) },
    );
  }

  private async begin(read: MedicalRecordOld, stored: MedicalRecordOld | null): Promise<void> {
    // Without a stored draft the bookmark alone is laid over, so that the result still has a
    // `view` and `viewNumber`.
    const draft = layOver(read, stored ?? { ...START });
    // Something answered in the stored draft is no longer said by the laid one. If no answer would
    // be lost, a message is enough; otherwise the lost answers are listed and must be confirmed as
    // read.
    if (stored && !stands(stored, draft)) {
      const { lines } = reviewOf({ questions: missingIn(draft, stored) }, stored);
      if (!lines.length) void this.messages.tellNews('changed');
      else if (!(await this.messages.tellMissing(lines))) return;
    }
    // Overwrites the draft on the device, so it has to wait for that confirmation. Returning
    // earlier keeps the stored answers for the next try.
    this.medicalModel.begin(draft);
    this.view = resumeAt(read, draft);
  }

  private failed(failure: unknown): void {
    // A refusal with a text leads back, if this page is still shown. After other failures the
    // person stays and can press the button again.
    if (refusalOf(failure) && this.requests.shown) void this.stack.back();
    this.messages.tell(failure);
  }
}
