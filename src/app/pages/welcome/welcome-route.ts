/*
 * Fetches the texts of the welcome slides with one GET, asking `HeaderRoute` for the headers at
 * each call. The answer is typed but not checked here: it may be null, and each of its three lists
 * may be absent.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';

interface WelcomeItem {
  item: string;
}

/** What passengers and responsibles can do in the app, and what everyone should know. */
export interface FirstAccessText {
  passageiro?: WelcomeItem[];
  responsavel?: WelcomeItem[];
  alerta?: WelcomeItem[];
}

@Injectable({ providedIn: 'root' })
export class WelcomeRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getFirstAccess(): Promise<FirstAccessText | null> {
    return this.http.get(`${environment.Tormi}/bemVindo`, { headers: this.headerRoute.header() });
  }
}
