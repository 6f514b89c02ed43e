import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';

/** A message that the server keeps for a person. */
export interface NotificationRecord {
  id: number;
  mensagem: string;
  data: string | number;
  /** The page to open; without one the message only informs. */
  acao?: string | null;
  /** A `url` to open instead, or what the page is opened with. */
  acaoParametros?: Record<string, unknown> | null;
}

@Injectable({ providedIn: 'root' })
export class NotificationRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getNotifications(userId: number): Promise<NotificationRecord[]> {
    const options = { headers: this.headerRoute.header() };
    return listOf(this.http.get(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/notificacoes`, options));
  }
}
