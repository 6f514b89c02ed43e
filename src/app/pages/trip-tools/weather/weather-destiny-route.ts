/*
 * Fetches the weather of a destination as one record: general fields, today's values if there are
 * any, and the list of coming days. The icons in it are endings that are joined to `url`, as the
 * forecast slider does for each day.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { recordWith } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

export interface DestinationWeather {
  cidade: string;
  /** Where the addresses of all pictures begin. */
  url: string;
  icone: string;
  banner: string;
  /** Behind the details. */
  cor?: string;
  previsaoAtual?: CurrentWeather;
  previsao: readonly ForecastDay[];
}

export interface CurrentWeather {
  /**
   * Either a number or a text, so it can be shown as it comes but needs converting before any
   * calculation.
   */
  temperatura: number | string;
  descricao: string;
  /** "06:15" */
  nascerSol?: string;
  porSol?: string;
  /** "12 km/h" */
  velocidadeVento?: string;
  umidade: number | string;
}

export interface ForecastDay {
  dia: string;
  max: number | string;
  min: number | string;
  icone: string;
}

@Injectable({ providedIn: 'root' })
export class WeatherDestinyRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getWeather(destinoId: number): Promise<DestinationWeather> {
    const url = `${environment.Tormi}/clima/destino/${encodeURIComponent(destinoId)}`;
    // Names `previsao` to `recordWith`, the list of days that the type declares as present, unlike
    // `previsaoAtual`.
    return recordWith('previsao', this.http.get<DestinationWeather>(url, { headers: this.headerRoute.header() }));
  }
}
