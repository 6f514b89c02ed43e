import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { Utils } from '../text/utils';
import { AccessAnswer, RespAccessPayload } from './login-route';

/** Whether a feature may be used, and what to say while it may not. */
export interface ToggleStatus {
  ativo: boolean;
  mensagem?: string;
}

/** A gate that gives no answer is open, so nobody has to wait long for it. */
const GATE_PATIENCE = 4_000;

/** Parts of the app that the operator can pause. */
export type Feature =
  | 'menu'
  | 'proposta'
  | 'pagamento'
  | 'cadastroResponsavel'
  | 'cadastroPassageiro'
  | 'cadastroResponsavelPax'
  | 'listagemPassageiros';

@Injectable({ providedIn: 'root' })
export class UsersRoutes {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /** A paused "contador" pauses everything. Only a clear no closes a feature: a broken gate leaves it open. */
  async getEspera(feature: Feature): Promise<ToggleStatus> {
    const all = await this.getStatusToggle('contador');
    const status = all?.ativo ? await this.getStatusToggle(feature) : all;
    return { ativo: status?.ativo !== false, mensagem: status?.mensagem };
  }

  /** As the sign-in's access, but asked by the signed-in responsible. */
  async registerResponsibleAccess(body: RespAccessPayload): Promise<AccessAnswer | null> {
    return this.http.post(`${environment.Tormi}/usuarios/responsavel/acesso`, body, {
      headers: this.headerRoute.headerUserApp(),
    });
  }

  cadastrarSolicitacaoProfessor(
    body: { documento: string } & Record<string, unknown>,
  ): Promise<{ message?: string } | null> {
    const request = { ...body, documento: Utils.clearText(body.documento), tipoDocumento: 'C' };
    return this.http.post(`${environment.Vasku}/professor/solicitacao`, request, {
      headers: this.headerRoute.headerBearer(),
    });
  }

  buscarSolicitacoesProfessor<T>(idUsuarioApp: number): Promise<T[]> {
    const options = { headers: this.headerRoute.headerBearer(), params: { pagina: 1, idUsuarioApp } };
    return listOf(this.http.get(`${environment.Vasku}/professor/solicitacao`, options));
  }

  private async getStatusToggle(funcionalidade: string): Promise<Partial<ToggleStatus> | null> {
    try {
      return await this.http.get(`${environment.Toggle}/verificarPermissao`, {
        params: { funcionalidade, aplicacao: 'FLUXO_APP' },
        timeout: GATE_PATIENCE,
      });
    } catch {
      return { ativo: true };
    }
  }
}
