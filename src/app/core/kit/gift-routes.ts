import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor, RequestOptions } from '../http/http-interceptor';
import { isResponsible } from '../session/profiles';
import { SessionStore } from '../session/session-store';
import { GiftOrderPayload, KitAnswer, KitId, KitReservation } from './kit-records';

const TIME_LIMIT = 50_000;
/** What a day ends in. Of a moment the day alone could be another one, so it goes out whole. */
const MIDNIGHT = 'T00:00:00.000Z';

/** The trip's kit: ordered at the delivery service once there is a check-in, reserved with the operator before. */
@Injectable({ providedIn: 'root' })
export class GiftRoutes {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  /** Answers `pedidos`. */
  async getListMyGift(checkinId: KitId): Promise<KitAnswer | null> {
    return this.http.get(`${environment.Delivery}/pedidos/checkin/${encodeURIComponent(checkinId)}`, this.asClient());
  }

  /** Answers `produtos`. */
  async getRequestGift(checkinId: KitId): Promise<KitAnswer | null> {
    const whose = this.forPassenger() ?? { isResp: false, idUsuario: this.session.getSessionUser()?.id };
    return this.http.get(`${environment.Tormi}/buscar-kit`, {
      ...this.asClient(),
      params: { idCheckin: checkinId, ...whose, sessionId: this.session.getApiToken() },
    });
  }

  /** Answers `endereco`. */
  async getAddress(checkinId: KitId): Promise<KitAnswer | null> {
    const address = `${environment.Delivery}/pedidos/checkin/endereco/${encodeURIComponent(checkinId)}`;
    return this.http.get(address, this.asClient());
  }

  async postGift(order: GiftOrderPayload): Promise<KitAnswer | null> {
    return this.http.post(`${environment.Delivery}/pedidos`, { ...order, ...this.forPassenger() }, this.asClient());
  }

  /** The `produtos` of a trip on offer, by its first and last day. */
  async getReservaProdutos(destinoId: number, de: string, ate: string): Promise<KitAnswer | null> {
    return this.http.get(`${environment.Tormi}/brindes/viagem`, {
      ...this.asUser(),
      params: { destinoId, de: de.split(MIDNIGHT)[0], ate: ate.split(MIDNIGHT)[0] },
    });
  }

  /** The `produtos` of the trip that the shop is selling. */
  async getReservaProdutosVelmor(): Promise<KitAnswer | null> {
    const viagemId = this.session.getCustom('viagemIdPropostaFatura');
    return this.http.get(`${environment.Tormi}/brindes-velmor/viagem`, { ...this.asUser(), params: { viagemId } });
  }

  async reservarBrinde(reservation: KitReservation): Promise<KitAnswer | null> {
    return this.http.post(`${environment.Tormi}/brindes/reserva-produto`, reservation, this.asUser());
  }

  private asUser(): RequestOptions {
    return { headers: this.headerRoute.headerUserApp(), timeout: TIME_LIMIT };
  }

  /** The app is the delivery service's client; the person's token goes beside the app's. */
  private asClient(): RequestOptions {
    const headers = this.headerRoute.headerUserApp();
    return {
      headers: { ...headers, Authorization: environment.DeliveryToken, SessionId: headers['Authorization']! },
      timeout: TIME_LIMIT,
    };
  }

  /** What a responsible adds to say for whom he acts. */
  private forPassenger(): { isResp: true; idUsuario: number } | undefined {
    const idUsuario = this.session.getCustom('passenger')?.id;
    return isResponsible(this.session.getSessionUser()) && idUsuario ? { isResp: true, idUsuario } : undefined;
  }
}
