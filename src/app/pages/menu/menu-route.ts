import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';
import { TripId } from '../../core/session/trip-on-focus';

/** One row of the older home. */
export interface MenuOption {
  /** The page to open; the row's text goes by it too. */
  controller: string;
  descricao?: string;
  icone?: string;
  cor?: string;
  corTexto?: string;
  params?: OptionParams | null;
}

interface OptionParams {
  /** A link to open in place of the page. */
  url?: unknown;
  /** Something is missing there. */
  incompleto?: boolean;
  /** The row reads differently for passengers and for responsibles. */
  tituloUnico?: boolean;
  status?: number;
  [other: string]: unknown;
}

/** What the older home reads of the menu. */
export interface OlderMenu {
  /** The step of the person's journey, see `UserSteps`. */
  id: number;
  propostaId?: number;
  /** "Step1" to "Step5". */
  controller?: string;
  etapa?: number;
  opcoes?: MenuOption[];
  params?: { statusPedido?: number; artigo?: string; [other: string]: unknown };
  error?: { message?: string } | true;
}

@Injectable({ providedIn: 'root' })
export class MenuRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  async menu(
    versao: string,
    userId: number,
    usuarioIdResponsavel: number | null,
    viagemId: TripId | null,
  ): Promise<OlderMenu | null> {
    return this.http.get(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/menu`, {
      headers: this.headerRoute.header(),
      params: { versao, usuarioIdResponsavel, viagemId },
    });
  }
}
