import { Injectable, inject } from '@angular/core';
import { MedicalSubject } from '../medical-subject';
import { MedicalModelOld } from './medical-model-old';
import { MedicalRecordOld, formarpayload, layOver, stands, validValues } from './medical-record-old';
import { MedicalRoutesOld } from './medical-routes-old';

@Injectable({ providedIn: 'root' })
export class MedicalServiceOld {
  private readonly medicalModel = inject(MedicalModelOld);
  private readonly routes = inject(MedicalRoutesOld);
  private readonly subject = inject(MedicalSubject);

  /** `status` 0 only where the server says that it holds no record: a reading that fails rejects. */
  async getMedical(): Promise<MedicalRecordOld> {
    const [record] = await this.routes.getMedicalData();
    return record ? validValues(record) : { status: 0 };
  }

  /**
   * Sends what the person has declared true, laid over what the server holds by now. Where that makes another record of
   * it, nothing is sent, and the answer is the record to look at anew.
   */
  async send(draft: MedicalRecordOld): Promise<MedicalRecordOld | undefined> {
    const read = await this.getMedical();
    const record = layOver(read, draft);
    if (!stands(draft, record)) return record;
    const body = formarpayload(record);
    await (read.status === 1 ? this.routes.putMedicalData(body) : this.routes.postMedicalData(body));
    // Should a step fail, the next send goes on from here: the other parent may have changed the record by then.
    this.medicalModel.setMedicalStorage(layOver({ ...record, status: 1 }, record));
    await this.subject.putSteps(this.subject.ids.travellerId);
    return undefined;
  }
}
