/*
 * Reads, posts and changes the medical record at one address, which the session's passenger
 * determines. Each call builds its address, parameters and headers anew through the same helper,
 * then passes the answer through a check that turns a refusal into a rejection. Callers can
 * therefore take a resolved promise as success.
 */
import { Injectable, inject } from '@angular/core';
import { carriedOut, recordOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpFailure, HttpInterceptor } from '../../../core/http/http-interceptor';
import { MedicalSubject } from '../medical-subject';
import { MedicalAnswerChange, MedicalAnswers } from './medical-records';

/** The record of the session's passenger. A refusal rejects. */
@Injectable({ providedIn: 'root' })
export class MedicalRoutes {
  private readonly headerRoute = inject(HeaderRoute);
  private readonly http = inject(HttpInterceptor);
  private readonly subject = inject(MedicalSubject);

  /** Only a record with `erro` may come without sections; it then has an empty list of them. */
  async getMedicalData(): Promise<MedicalAnswers> {
    const { url, options } = this.request();
    const { data } = await recordOf(this.http.get<{ data?: MedicalAnswers | null }>(url, options));
    // One section without a list of perguntas rejects the whole reading, unless erro is present:
    // then the other fields are kept and secoes is emptied, which the intro takes as nothing to
    // begin.
    if (data?.secoes?.length && data.secoes.every(({ perguntas }) => Array.isArray(perguntas))) return data;
    if (data?.erro) return { ...data, secoes: [] };
    throw new HttpFailure(200);
  }

  async postMedicalData(record: MedicalAnswers): Promise<void> {
    const { url, options } = this.request();
    // The undefined anexos stands after the spread, so it overrides the attachments that came with
    // the record.
    await carriedOut(this.http.post(url, { payloadSolvane: { ...record, anexos: undefined } }, options));
  }

  async putMedicalData(perguntas: readonly MedicalAnswerChange[], idFicha: number): Promise<void> {
    const { url, options } = this.request();
    await carriedOut(this.http.put(url, { payloadSolvane: { idFicha, perguntas } }, options));
  }

  private request() {
    const { url, params } = this.subject.address;
    return { url, options: { params, headers: this.headerRoute.headerUserApp() } };
  }
}
