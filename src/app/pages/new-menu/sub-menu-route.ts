import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';
import { SessionStore } from '../../core/session/session-store';

/** A trip as the shop sells it, or the reason why it does not. */
export interface ShopProposal {
  error?: unknown;
  mensagem?: string;
  message?: string;
  planoPagamentoRegiaoA?: unknown;
  planoPagamentoRegiaoB?: unknown;
  propostaWM?: unknown;
}

@Injectable({ providedIn: 'root' })
export class SubMenuRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  /** A responsible asks for the passenger. The service takes the booking code in the place of the trip's id. */
  async getPropostaVelmor(idViagem: string): Promise<ShopProposal | null> {
    const idUsuario = this.session.getCustom('passenger')?.id ?? this.session.getSessionUser()?.id;
    return this.http.get(`${environment.Tormi}/compra/proposta-localizador-novo`, {
      headers: this.headerRoute.headerUserApp(),
      params: { idViagem, idUsuario },
    });
  }
}
