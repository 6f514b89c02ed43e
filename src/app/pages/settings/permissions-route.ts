import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { accepted, listOf } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';

/** Something the operator would like to do with a person's data. The statement is markup; `status` 1 is a yes. */
export interface DataUsagePermission {
  id: number;
  permissao?: string;
  status?: number;
}

export interface Consent {
  permissaoId: number;
  usuarioId: number;
}

/** A person's consents. It outlives their page: a change that still waits is sent also after the person has left. */
@Injectable({ providedIn: 'root' })
export class PermissionsRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly lastChanges = new Map<number, Promise<unknown>>();

  /** As they stand once the changes under way have ended. */
  async getPermissions(usuarioId: number): Promise<DataUsagePermission[]> {
    await Promise.all(this.lastChanges.values());
    return listOf(
      this.http.get(`${environment.Tormi}/permissoes`, { headers: this.headerRoute.header(), params: { usuarioId } }),
    );
  }

  acceptPermission(body: Consent): Promise<unknown> {
    return this.inTurn(body, 'post', 'aceitar');
  }

  refusePermission(body: Consent): Promise<unknown> {
    return this.inTurn(body, 'put', 'recusar');
  }

  /** Side by side, a yes and the no that takes it back could be served in the other order. */
  private inTurn(body: Consent, method: 'post' | 'put', path: string): Promise<unknown> {
    const options = { headers: this.headerRoute.header() };
    const change = Promise.resolve(this.lastChanges.get(body.permissaoId)).then(() =>
      accepted(this.http[method](`${environment.Tormi}/permissoes/${path}`, body, options)),
    );
    this.lastChanges.set(
      body.permissaoId,
      change.catch(() => undefined),
    );
    return change;
  }
}
