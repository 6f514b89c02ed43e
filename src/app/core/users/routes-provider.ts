import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { accepted, listOf } from '../http/answers';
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
export interface PhoneOwner {
  tipoApp?: string;
  tipo?: number;
  error?: unknown;
}

/** A passenger as the passenger service knows him. */
export interface PaxRecord {
  id: number;
  nome?: string;
  /** The last name; those between stand in `sobrenomeCompleto`. */
  sobrenome?: string;
  sobrenomeCompleto?: string;
  /** 1 male, 2 female. */
  sexo?: number;
  nascimentoData?: string;
  email?: string;
  celular?: string;
  fone?: string;
  cep?: string;
  logradouro?: string;
  numero?: string;
  complemento?: string;
  bairro?: string;
  cidade?: string;
  estado?: string;
  rg?: string;
  cpf?: string;
}

export interface PassengerQuery {
  nascimentoDataDe?: string;
  nascimentoDataAte?: string;
  email?: string;
  rg?: string;
}

export interface PaxDocument {
  id: number;
  /** One of `DocumentTypes`. */
  tipoId: number;
  url: string;
}

/** `parentesco` is the text that is shown. */
export interface KinshipOption {
  id: number;
  parentesco: string;
}

/** The calls about people and their papers that belong to no single feature. */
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

  /** `auth` is 1 or 2 for an address that takes mail. */
  checkEmail(email: string): Promise<{ auth?: number } | null> {
    // Nobody signs up without it.
    const options = { headers: this.headerRoute.headerUserNotToken(), timeout: 18_000 };
    return this.http.post(`${environment.Postrel}/mailer/verify`, { email }, options);
  }

  getTypeUser(celular: string): Promise<PhoneOwner | null> {
    return this.http.get(`${environment.Tormi}/usuarios/validar/tipo`, {
      headers: this.headerRoute.header(),
      params: { celular },
    });
  }

  getUserCel(celular: string): Promise<SessionUser | null> {
    return this.http.get(`${environment.Tormi}/usuarios`, {
      headers: this.headerRoute.header(),
      params: { celular },
      mayBeEmpty: true,
    });
  }

  getUser(userId: number): Promise<SessionUser | null> {
    return this.http.get(userAddress(userId), { headers: this.headerRoute.header() });
  }

  updateUser(userId: number, changes: Partial<SessionUser> & { usuarioIdPax?: number }): Promise<unknown> {
    return this.http.put(userAddress(userId), changes, { headers: this.headerRoute.header() });
  }

  updatePhotoPax(userId: number, file: Blob): Promise<unknown> {
    const upload = { file, field: 'foto', fileName: 'name.jpg' };
    return accepted(this.http.upload(`${userAddress(userId)}/foto`, upload, { headers: this.headerRoute.header() }));
  }

  async refreshTokenPut(fcmToken: string): Promise<number> {
    const headers = this.headerRoute.headerUserApp();
    return this.http.status('PUT', `${environment.Tormi}/usuarios/acesso`, { fcmToken }, { headers });
  }

  execAction(notificationId: number | string, body: { acaoExecutada: boolean }): Promise<number> {
    const path = `${environment.Tormi}/usuarios/notificacoes/${encodeURIComponent(notificationId)}`;
    return this.http.status('PUT', path, body, { headers: this.headerRoute.header() });
  }

  /** Whether people may delete their account in the app. */
  botaoDesativarUsuario(): Promise<{ status?: boolean; showDesativarUsuario?: boolean } | null> {
    return this.http.get(`${environment.Tormi}/usuarios/desativar`, { headers: this.headerRoute.header() });
  }

  /** `status` 2 says that the account stays. */
  desativarUsuario(userId: number): Promise<{ status?: number } | string | null> {
    return this.http.delete(`${environment.Tormi}/usuarios/desativar/${encodeURIComponent(userId)}`, {
      headers: this.headerRoute.header(),
      mayBeText: true,
    });
  }

  /** Tells that a person's papers are in: `tipo` 1 for the medical record, 2 for the documents. */
  async registerDocs(body: { idUsuario: number; tipo: 1 | 2 }): Promise<unknown> {
    return this.http.post(`${environment.Tormi}/registrar/docs`, body, { headers: this.headerRoute.headerUserApp() });
  }

  getPassengers(params: PassengerQuery): Promise<PaxRecord[]> {
    return listOf(
      this.http.get(`${environment.Vasku}/pax`, { headers: this.headerRoute.header(), params: { ...params } }),
    );
  }

  /** One passenger at most, in a list. */
  getPax(paxId: number): Promise<PaxRecord[]> {
    return listOf(this.http.get(paxAddress(paxId), { headers: this.headerRoute.header() }));
  }

  updateInfosPax(paxId: number, changes: Partial<PaxRecord>): Promise<unknown> {
    return this.http.put(`${paxAddress(paxId)}/app`, changes, { headers: this.headerRoute.header() });
  }

  getPaxDocuments(paxId: number): Promise<PaxDocument[]> {
    return listOf(this.http.get(`${paxAddress(paxId)}/documentos`, { headers: this.headerRoute.header() }));
  }

  deletarDocumento(documentId: number): Promise<unknown> {
    return this.http.delete(`${environment.Vasku}/passageiro/documento/${encodeURIComponent(documentId)}`, {
      headers: this.headerRoute.header(),
    });
  }

  getKinship(): Promise<KinshipOption[]> {
    return listOf(
      this.http.get(`${environment.Vasku}/pax/grauParentesco`, {
        headers: this.headerRoute.header(),
        params: { exibirApp: 1 },
      }),
    );
  }
}

function userAddress(userId: number): string {
  return `${environment.Tormi}/usuarios/${encodeURIComponent(userId)}`;
}

function paxAddress(paxId: number): string {
  return `${environment.Vasku}/pax/${encodeURIComponent(paxId)}`;
}
