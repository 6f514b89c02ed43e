import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';

export interface AccessCodePayload {
  celular: string;
  codigoAcesso: string;
}

/** `status` 0 refuses the code; all else accepts it. */
export interface AccessCodeResponse {
  status?: number | string;
}

/** `status` 1: the phone is confirmed already, 2: nobody has it; 0 or none: the code was sent. */
export interface ResendCodeResponse {
  status?: number | string;
}

/** The four digits that confirm a phone. */
@Injectable({ providedIn: 'root' })
export class AccessCodeRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  validateAccessCode(payload: AccessCodePayload): Promise<AccessCodeResponse | null> {
    return this.http.put(`${environment.Tormi}/usuarios/autenticar`, payload, { headers: this.headerRoute.header() });
  }

  recoverAccessCode(celular: string, tipoEnvio: string): Promise<ResendCodeResponse | null> {
    return this.http.post(
      `${environment.Tormi}/usuarios/reenviarCodigoAcesso`,
      { celular, tipoEnvio },
      { headers: this.headerRoute.header() },
    );
  }
}
