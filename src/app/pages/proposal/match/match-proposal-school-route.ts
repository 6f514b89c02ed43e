/*
 * Sends the corrected school of a trip to the server with a PUT request and gives back the record
 * from its reply.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { recordOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';
import { OrderPlace } from '../../../core/payment/payment-records';

@Injectable({ providedIn: 'root' })
export class MatchProposalSchoolRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  updateSchoolData(body: OrderPlace & { viagemId?: number; usuarioId?: number }): Promise<{ mensagem?: string }> {
    // The page reads `mensagem` straight from the result, so it is `recordOf` that has to take the
    // record out of the reply.
    return recordOf(
      this.http.put(`${environment.Tormi}/proposta/atualizar-dados-colegio`, body, {
        headers: this.headerRoute.header(),
      }),
    );
  }
}
