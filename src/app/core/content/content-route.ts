import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';

/** A text that the operator keeps under a number. The body is markup. */
export interface ContentRecord {
  titulo?: string;
  texto?: string;
}

/** Texts kept on the server by number. */
export const CONTENT = { privacy: 8, terms: 9, partyRules: 11 } as const;

@Injectable({ providedIn: 'root' })
export class ContentRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  async content(id: number, checkinId?: number): Promise<ContentRecord | undefined> {
    const answer = await this.http.get<unknown>(`${environment.Tormi}/conteudo/${encodeURIComponent(id)}`, {
      headers: this.headerRoute.header(),
      params: { checkinId: checkinId || null },
    });
    return Array.isArray(answer) ? (answer[0] as ContentRecord | undefined) : undefined;
  }
}
