/*
 * Reads, creates and updates the passenger's record over HTTP, always at the address that the
 * medical subject gives. Each call builds its address, parameters and headers through request()
 * just before it goes out. Reading unwraps the list under `data`, while the two writes resolve
 * without a value.
 */
import { Injectable, inject } from '@angular/core';
import { carriedOut, listOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';
import { MedicalSubject } from '../medical-subject';

type Fields = Record<string, unknown>;

/** The record of the session's passenger, asked for in the app's own name. A refusal rejects. */
@Injectable({ providedIn: 'root' })
export class MedicalRoutesOld {
  private readonly headerRoute = inject(HeaderRoute);
  private readonly http = inject(HttpInterceptor);
  private readonly subject = inject(MedicalSubject);

  getMedicalData(): Promise<Fields[]> {
    const { url, options } = this.request();
    return listOf(this.http.get(url, options), 'data');
  }

  async postMedicalData(body: Fields): Promise<void> {
    const { url, options } = this.request();
    await carriedOut(this.http.post(url, body, options));
  }

  /**
   * MedicalServiceOld picks this one when its fresh reading has status 1, and postMedicalData()
   * otherwise.
   */
  async putMedicalData(body: Fields): Promise<void> {
    const { url, options } = this.request();
    await carriedOut(this.http.put(url, body, options));
  }

  private request() {
    const { url, params } = this.subject.address;
    return { url, options: { params, headers: this.headerRoute.header() } };
  }
}
