import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { SessionUser } from '../session/session-records';

/** The server's verdict on this version of the app. */
export interface VersionCheck {
  bloqueio?: boolean;
  atualizacao?: unknown;
  mensagem?: string;
  dtNascimento?: boolean;
}

/** Whether a phone has an account: `tipoApp` "P" or "R" when it has. */
export interface UserType {
  tipoApp?: string;
  tipo?: number;
}

/** The calls that belong to no single feature. */
@Injectable({ providedIn: 'root' })
export class RoutesProvider {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getVersion(versao: string): Promise<VersionCheck | null> {
    return this.http.get(`${environment.Tormi}/monitoramento/versao`, {
      headers: this.headerRoute.header(),
      params: { versao },
    });
  }

  getIp(): Promise<{ IP?: string } | null> {
    return this.http.get(environment.Ip);
  }

  getTypeUser(celular: string): Promise<UserType | null> {
    return this.http.get(`${environment.Tormi}/usuarios/validar/tipo`, {
      headers: this.headerRoute.header(),
      params: { celular },
    });
  }

  getUser(userId: number): Promise<SessionUser | null> {
    return this.http.get(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}`, {
      headers: this.headerRoute.header(),
    });
  }

  refreshTokenPut(fcmToken: string): Promise<number> {
    return this.http.status(
      'PUT',
      `${environment.Tormi}/usuarios/acesso`,
      { fcmToken },
      {
        headers: this.headerRoute.headerUserApp(),
      },
    );
  }

  execAction(notificationId: number | string, body: { acaoExecutada: boolean }): Promise<number> {
    const path = `${environment.Tormi}/usuarios/notificacoes/${encodeURIComponent(notificationId)}`;
    return this.http.status('PUT', path, body, { headers: this.headerRoute.header() });
  }

  desativarUsuario(userId: number): Promise<{ status?: number } | null> {
    return this.http.delete(`${environment.Tormi}/usuarios/desativar/${encodeURIComponent(userId)}`, {
      headers: this.headerRoute.header(),
    });
  }
}
