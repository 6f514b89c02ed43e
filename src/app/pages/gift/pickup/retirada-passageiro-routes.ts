/*
 * Reads and writes the pickup authorization at one address: a GET that names the check-in and the
 * user in its query, and a POST that carries the whole authorization as its body. Both send the
 * headers of `headerUserApp()`, and callers must expect null from either.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';
import { PickupAnswer, PickupAuthorization } from './pickup-authorization';

const ADDRESS = `${environment.Tormi}/retirada-passageiro`;

@Injectable({ providedIn: 'root' })
export class RetiradaPassageiroRoutes {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  buscar(idCheckin?: number, idUsuario?: number): Promise<PickupAnswer | null> {
    return this.http.get(ADDRESS, { headers: this.headerRoute.headerUserApp(), params: { idCheckin, idUsuario } });
  }

  registrar(body: PickupAuthorization): Promise<Pick<PickupAnswer, 'mensagem'> | null> {
    return this.http.post(ADDRESS, body, { headers: this.headerRoute.headerUserApp() });
  }
}
