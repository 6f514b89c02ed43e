/*
 * Searches passengers by RG and birth date over HTTP, with the headers that `HeaderRoute` gives
 * for each request, and hands the answer back as a list.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { listOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';
import { PaxRecord } from '../../../core/users/routes-provider';

@Injectable({ providedIn: 'root' })
export class PaxRoutes {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /** The passengers with this RG who were born on that day, "YYYY-MM-DD". */
  getPax(rg: string, born: string): Promise<PaxRecord[]> {
    // The route takes a span of dates, so one day is sent as both its ends: "2005-02-01" as
    // `nascimentoDataDe` and as `nascimentoDataAte`.
    return listOf(
      this.http.get(`${environment.Tormi}/pax`, {
        headers: this.headerRoute.header(),
        params: { rg, nascimentoDataDe: born, nascimentoDataAte: born },
      }),
    );
  }
}
