/*
 * Fetches a user's questions and answers in a single request, typed as either destinations to
 * choose from or the questions themselves.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';

export interface FaqDestination {
  destinoId: number;
  destino: string;
}

export interface FaqQuestion {
  questao: string;
  resposta: string;
}

/** A person with several destinations chooses one first. */
export interface FaqUserAnswer {
  destinos?: FaqDestination[];
  conteudos?: FaqQuestion[];
}

@Injectable({ providedIn: 'root' })
export class FaqRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /**
   * The headers are asked for anew with each call. The answer may be null, which the caller has to
   * handle.
   */
  getFaqContentByUser(usuarioId: number): Promise<FaqUserAnswer | null> {
    return this.http.get(`${environment.Tormi}/faq/conteudo/usuario`, {
      headers: this.headerRoute.header(),
      params: { usuarioId },
    });
  }
}
