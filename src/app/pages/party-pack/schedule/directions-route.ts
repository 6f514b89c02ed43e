import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { GeoPoint } from '../../../core/device/geolocation-plugin';
import { HttpInterceptor, failureBody } from '../../../core/http/http-interceptor';

interface DirectionsAnswer {
  /** "Ok", or why there is no route. */
  code?: string;
  routes?: { geometry?: { coordinates?: [longitude: number, latitude: number][] } }[];
}

/** The points of the way, or the service's word for why there is none. */
export type Directions = { way: GeoPoint[] } | { status: string };

/** The routing service. It is not the operator's, and gets none of our tokens. */
@Injectable({ providedIn: 'root' })
export class DirectionsRoute {
  private readonly http = inject(HttpInterceptor);

  async byCar(from: GeoPoint, to: GeoPoint): Promise<Directions> {
    const ends = [from, to].map(({ longitude, latitude }) => `${longitude},${latitude}`).join(';');
    const answer = await this.http
      .get<DirectionsAnswer | null>(`${environment.Directions}/route/v1/driving/${ends}`, {
        params: { overview: 'full', geometries: 'geojson' },
      })
      .catch(failureBody<DirectionsAnswer>);
    const points = answer?.routes?.[0]?.geometry?.coordinates;
    if (answer?.code !== 'Ok') return { status: answer?.code ?? 'UNKNOWN_ERROR' };
    if (!points?.length) return { status: 'NoRoute' };
    return { way: points.map(([longitude, latitude]) => ({ latitude, longitude })) };
  }
}
