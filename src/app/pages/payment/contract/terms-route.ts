/*
 * Fetches the terms document for a passenger and a trip, with the shared headers and both ids as
 * query parameters.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { recordOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

export interface TermsDocument {
  /**
   * Optional: RespTermsDocumentPage treats a missing flag like false.
   */
  exibirTermo?: boolean;
  /** Markup. */
  termo?: string;
  /** Why there is nothing to show. */
  texto?: string;
}

@Injectable({ providedIn: 'root' })
export class TermsRoute {
  private readonly headerRoute = inject(HeaderRoute);
  private readonly http = inject(HttpInterceptor);

  getTerms(paxId: number, viagemId: number): Promise<TermsDocument> {
    const options = { headers: this.headerRoute.header(), params: { paxId, viagemId } };
    // The body may be null, while callers are promised a record; recordOf bridges the two.
    return recordOf(this.http.get<TermsDocument | null>(`${environment.Tormi}/exibirTermos`, options));
  }
}
