/*
 * Fetches the voucher of one check-in and describes the shape of the answer. Every field is
 * optional, so whoever reads it must cope with gaps. An answer with `abrirPopup` set carries a
 * reason to show in place of a voucher. The check-in's id goes into the path, and the session
 * user's profile decides a query flag.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { recordOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';
import { isResponsible } from '../../../core/session/profiles';
import { SessionStore } from '../../../core/session/session-store';

/** All its values come ready to show. */
export interface EVoucherResponse {
  /** There is no voucher to show; `textoPopup` says why, as markup. */
  abrirPopup?: boolean;
  textoPopup?: string;
  dadosPassageiro?: VoucherPassenger;
  transportes?: VoucherTransport[];
  hotels?: VoucherHotel[];
}

export interface VoucherPassenger {
  nome?: string;
  id?: number | string;
  apresentacao?: string;
  destino?: string;
  /**
   * Null and absent both mean no group; the passenger section then leaves out its three group
   * lines.
   */
  grupo?: { nome?: string; observacoes?: string; id?: number | string } | null;
  hotel?: { nome?: string; id?: number | string } | null;
}

export interface VoucherTransport {
  titulo?: string;
  /** A flight, else by road. */
  voo?: boolean;
  /** The way there, else the way back. */
  indo?: boolean;
  cia?: string;
  /**
   * Place and day are optional separately, so a leg can show one without the other.
   */
  embarque?: { local?: string; data?: string } | null;
  desembarque?: { local?: string; data?: string } | null;
  codigo?: string;
  observacoes?: string;
}

export interface VoucherHotel {
  titulo?: string;
  observacoes?: string;
}

@Injectable({ providedIn: 'root' })
export class EVoucherRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  /**
   * A missing id, or 0, is refused before a request goes out. As the method is async, the caller
   * gets a rejected promise and not a direct throw.
   */
  async getEVoucher(checkinId: number | undefined): Promise<EVoucherResponse> {
    if (!checkinId) throw new Error('No check-in is named');
    const isResp = isResponsible(this.session.getSessionUser());
    const address = `${environment.Tormi}/usuarios/checkin/${encodeURIComponent(checkinId)}/voucher`;
    return recordOf(
      this.http.get<EVoucherResponse>(address, { headers: this.headerRoute.header(), params: { isResp } }),
    );
  }
}
