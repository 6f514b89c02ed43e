import { Injectable, inject } from '@angular/core';
import { SessionStore } from '../../../core/session/session-store';
import { DraftStore } from '../draft-store';
import { generateModel, isDraftOf } from './draft-rules';
import { MedicalAnswerChange, MedicalAnswers, MedicalDraft } from './medical-records';

/** The one draft that the questionnaire and the review share. */
@Injectable({ providedIn: 'root' })
export class MedicalModel {
  private readonly drafts = inject(DraftStore);
  private readonly session = inject(SessionStore);

  /** A signal. */
  getMedicalTemp(): MedicalAnswers | null {
    return this.drafts.get('medicalTemp');
  }

  /** What the last write sent, while nobody knows whether it arrived. */
  get inDoubt(): readonly MedicalAnswerChange[] | null {
    return this.session.getCustom('medicalInDoubt') ?? null;
  }

  set inDoubt(sent: readonly MedicalAnswerChange[] | null) {
    this.session.setCustom('medicalInDoubt', sent);
  }

  getDraft(): MedicalDraft | null {
    const record = this.getMedicalTemp();
    return record && { record, form: this.drafts.get('medicalModel') ?? {} };
  }

  /** The draft that an earlier visit left of this record. */
  async getStorage(read: MedicalAnswers): Promise<MedicalDraft | null> {
    const record = await this.drafts.stored('medicalTemp');
    if (!isDraftOf(read, record)) return null;
    return { record, form: (await this.drafts.stored('medicalModel')) ?? generateModel(record) };
  }

  begin(read: MedicalAnswers, stored: MedicalDraft | null): void {
    const { idModelo, idPax, idViagem, idUsuario } = read;
    this.session.setCustom('medicalInfos', { idModelo, idPax, idViagem, idUsuario });
    this.inDoubt = null;
    this.setMedicalStorage(stored ?? { record: read, form: generateModel(read) });
  }

  /** Shows a draft without writing it to the device. */
  hold({ record, form }: MedicalDraft): void {
    this.drafts.hold('medicalTemp', record);
    this.drafts.hold('medicalModel', form);
  }

  /** Changes of a record on file are sent at once, so there is nothing of it to keep on the device. */
  setMedicalStorage({ record, form }: MedicalDraft): void {
    this.drafts.keep('medicalTemp', record, record.id ? null : record);
    this.drafts.keep('medicalModel', form, record.id ? null : form);
  }

  clearMedicalTemp(): void {
    this.drafts.clear('medicalTemp');
  }
}
