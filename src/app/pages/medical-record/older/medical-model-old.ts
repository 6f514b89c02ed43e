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

  /** Every entry is kept: the app may be closed at any moment. */
  setMedicalStorage(entries: MedicalRecordOld | Bookmark): void {
    const draft = this.getMedicalTemp();
    if (draft) this.begin({ ...draft, ...entries });
  }

  clearMedicalTemp(): void {
    this.drafts.clear('medicalTempOld');
  }
}
