/*
 * Reads the photo list of a check-in and the detail of a single photo over HTTP. Each call asks
 * `HeaderRoute` for its headers anew, and the answers pass through `listOf` or `recordOf` before a
 * caller gets them.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { listOf, recordOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

export interface FotovraPhoto {
  id: number;
  url: string;
  /** 1 at the party, 2 outside it. */
  type?: number;
}

export interface FotovraPhotoDetail {
  texto?: string;
  foto?: readonly { url?: string }[];
}

/** The photos that the trip's monitors publish. */
@Injectable({ providedIn: 'root' })
export class FotovraRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getImages(checkinId: number): Promise<FotovraPhoto[]> {
    const url = `${environment.Tormi}/fotovra/fotos/checkin/${encodeURIComponent(checkinId)}`;
    return listOf(this.http.get(url, { headers: this.headerRoute.header() }));
  }

  /**
   * In the path the photo comes first, in the arguments second: (7, 42) asks for
   * `/fotovra/fotos/42/checkin/7`. Both are numbers, so the compiler does not notice a swap.
   */
  getImageText(checkinId: number, imageId: number): Promise<FotovraPhotoDetail> {
    const path = `/fotovra/fotos/${encodeURIComponent(imageId)}/checkin/${encodeURIComponent(checkinId)}`;
    return recordOf(
      this.http.get<FotovraPhotoDetail>(environment.Tormi + path, { headers: this.headerRoute.header() }),
    );
  }
}
