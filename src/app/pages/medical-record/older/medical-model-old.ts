import { Injectable, inject } from '@angular/core';
import { DraftStore } from '../draft-store';
import { Bookmark } from './medical-questions-old';
import { MedicalRecordOld } from './medical-record-old';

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

  /** Not on the device yet: a record that was only looked at would later hide what the server has got since. */
  begin(draft: MedicalRecordOld): void {
    this.drafts.hold('medicalTempOld', draft);
  }

  /** The device gets the answer with the step's submit. */
  answer(field: string, value: unknown): void {
    const draft = this.getMedicalTemp();
    if (draft) this.drafts.hold('medicalTempOld', { ...draft, [field]: value });
  }

  setMedicalStorage(bookmark: Bookmark): void {
    const draft = this.getMedicalTemp();
    if (draft) this.drafts.keep('medicalTempOld', { ...draft, ...bookmark });
  }

  clearMedicalTemp(): void {
    this.drafts.clear('medicalTempOld');
  }
}
