import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { accepted, listOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { SessionStore } from '../session/session-store';

/** A text that the operator keeps under a number. The body is markup. */
export interface ContentRecord {
  titulo?: string;
  texto?: string;
}

/** What a buyer of party packs has to accept. The statement is markup; "@PASSAGEIRO" in it stands for the name. */
export interface PurchasePermission {
  id: number;
  permissao: string;
}

/** Texts kept on the server by number. */
export const CONTENT = { privacy: 8, terms: 9, partyRules: 11, waitingListRules: 20 } as const;

/** The operator's legal texts, and a person's consent to them. */
@Injectable({ providedIn: 'root' })
export class ContentRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  /** Nothing for a number without a text. */
  async content(id: number, checkinId?: number): Promise<ContentRecord | undefined> {
    const answer = await accepted(
      this.http.get<unknown>(`${environment.Tormi}/conteudo/${encodeURIComponent(id)}`, {
        headers: this.headerRoute.header(),
        params: { checkinId: checkinId || null },
      }),
    );
    return Array.isArray(answer) ? (answer[0] as ContentRecord | undefined) : undefined;
  }

  /** The statements for the passenger. The key is called `paxId`, but the service wants the passenger's user id. */
  async rules(): Promise<PurchasePermission[]> {
    const traveller = this.session.getTraveller();
    if (!traveller) throw new Error('ERRORS.session');
    return listOf(
      this.http.get(`${environment.Tormi}/permissoes/regrasCompra`, {
        headers: this.headerRoute.header(),
        params: { paxId: traveller.id },
      }),
    );
  }

  /** Whoever is signed in accepts, also for a passenger. A refusal has `error`. */
  acceptRules(permissaoId: number): Promise<{ error?: unknown } | null> {
    const body = { permissaoId, usuarioId: this.session.getSessionUser()?.id };
    return this.http.post(`${environment.Tormi}/permissoes/aceitar`, body, { headers: this.headerRoute.header() });
  }
}
