import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { TipoEnvio } from '../../core/feedback/modal-injectable';
import { accepted } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';

/** Who needs a new password: a login by its phone, or a responsible of the older access by the CPF. */
export type NewPasswordRequest = { celular: string; tipoEnvio: TipoEnvio } | { cpf: string };

@Injectable({ providedIn: 'root' })
export class PasswordRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  passwrdRecover(body: NewPasswordRequest): Promise<unknown> {
    const options = { headers: this.headerRoute.headerUserNotToken(), mayBeText: true };
    return accepted(this.http.post(`${environment.Tormi}/usuarios/redefinirSenha`, body, options));
  }
}
