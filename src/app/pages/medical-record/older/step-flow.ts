import { inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { PageStack } from '../../../core/navigation/page-stack';
import { MedicalModelOld } from './medical-model-old';
import { Bookmark } from './medical-questions-old';
import { pagesBefore } from './step-rules';

/** How a page of the older questionnaire is entered and left. To be made while the page is constructed. */
export class StepFlow {
  private readonly dialog = inject(IonModalToken, { optional: true });
  private readonly medicalModel = inject(MedicalModelOld);
  private readonly stack = inject(PageStack);

  /** Opened over the review. No input can say so: the framework keeps the name `modal` for itself. */
  readonly editing = this.dialog !== null;

  /** Opened without a draft, as by a message, a page gives way to the intro, which reads what the server holds. */
  enter(page: string, resumed: boolean): void {
    const draft = this.medicalModel.getMedicalTemp();
    if (!draft) void this.stack.replace('MedicalRecordIntroPageOld');
    else if (resumed) void this.stack.insertBelow(pagesBefore(page, draft).map((page) => ({ page, params: {} })));
  }

  /** Keeps the answers, and goes on or back to the review. */
  submit(next: Bookmark): void {
    this.medicalModel.setMedicalStorage(next);
    void (this.dialog ? this.dialog.dismiss() : this.stack.push(next.view, { params: false }));
  }
}
