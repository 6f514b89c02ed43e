import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';
import { SessionStore } from '../../core/session/session-store';

@Injectable({ providedIn: 'root' })
export class ChangePasswordRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  /** The signed-in person's own, also while a responsible looks at a passenger. `status` 1 says that it was changed. */
  changeUserPassword(payload: { senhaAntiga: string; senhaNova: string }): Promise<{ status?: number } | null> {
    const id = encodeURIComponent(this.session.getSessionUser()!.id);
    return this.http.post(`${environment.Tormi}/usuarios/${id}/alterarSenha`, payload, {
      headers: this.headerRoute.header(),
    });
  }
}
