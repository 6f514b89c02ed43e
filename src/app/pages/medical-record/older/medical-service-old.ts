import { Injectable, inject } from '@angular/core';
import { MedicalSubject } from '../medical-subject';
import { MedicalRecordOld, formarpayload, validValues } from './medical-record-old';
import { MedicalRoutesOld } from './medical-routes-old';

@Injectable({ providedIn: 'root' })
export class MedicalServiceOld {
  private readonly routes = inject(MedicalRoutesOld);
  private readonly subject = inject(MedicalSubject);

  /** `status` 0 only where the server says that it holds no record: a reading that fails rejects. */
  async getMedical(): Promise<MedicalRecordOld> {
    const [record] = await this.routes.getMedicalData();
    return record ? validValues(record) : { status: 0 };
  }

  /** Reads first, so that a send which failed half-way can be repeated without making a second record. */
  async send(draft: MedicalRecordOld): Promise<void> {
    const { status } = await this.getMedical();
    const body = formarpayload(draft);
    await (status === 1 ? this.routes.putMedicalData(body) : this.routes.postMedicalData(body));
    await this.subject.putSteps(this.subject.ids.travellerId);
  }
}
