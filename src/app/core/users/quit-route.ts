import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';

@Injectable({ providedIn: 'root' })
export class QuitRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /** Whose account may be deleted already: a try to do so got no clear answer. */
  inDoubt?: number;

  /** Ends the signed-in person's token. Whoever leaves is not kept waiting long for that. */
  async quit(): Promise<number> {
    const options = { headers: this.headerRoute.headerUserApp(), timeout: 10_000 };
    return this.http.status('POST', `${environment.Tormi}/usuarios/logout`, {}, options);
  }
}
