import { TipoEnvio } from '../../core/feedback/modal-injectable';
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';

/** A new account. What a person did not tell is left out. */
export interface RegisterPayload {
  nome: string;
  sobrenome: string;
  celular: string;
  senha: string;
  /** 0 passenger, 1 responsible. */
  tipo: number;
  /** "YYYY-MM-DD" */
  nascimentoData?: string;
  paxId?: number | string;
  rg?: string;
  email?: string;
  tipoEnvio: TipoEnvio;
}

@Injectable({ providedIn: 'root' })
export class RegisterRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  registerUser(body: RegisterPayload): Promise<unknown> {
    return this.http.post(`${environment.Tormi}/usuarios`, body, { headers: this.headerRoute.headerUserNotToken() });
  }
}
