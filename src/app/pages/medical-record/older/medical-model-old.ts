import { Injectable, inject } from '@angular/core';
import { DraftStore } from '../draft-store';
import { Bookmark } from './medical-questions-old';
import { MedicalRecordOld, draftOf } from './medical-record-old';

/** The one draft that the steps and the review share. Only `begin` makes one: once it is cleared, nothing brings it back. */
@Injectable({ providedIn: 'root' })
export class MedicalModelOld {
  private readonly drafts = inject(DraftStore);

  /** A signal. */
  getMedicalTemp(): MedicalRecordOld | null {
    return this.drafts.get('medicalTempOld');
  }

  getStorage(): Promise<MedicalRecordOld | null> {
    return this.drafts.stored('medicalTempOld');
  }

  begin(draft: MedicalRecordOld): void {
    this.drafts.keep('medicalTempOld', draft, draftOf(draft));
  }

  /** The device gets the answer with the step's submit. */
  answer(field: string, value: unknown): void {
    const draft = this.getMedicalTemp();
    if (draft) this.drafts.hold('medicalTempOld', { ...draft, [field]: value });
  }

  setMedicalStorage(bookmark: Bookmark): void {
    const draft = this.getMedicalTemp();
    if (draft) this.begin({ ...draft, ...bookmark });
  }

  clearMedicalTemp(): void {
    this.drafts.clear('medicalTempOld');
  }
}
