import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';

/** What is on sale for the parties and outings of a trip, or why nothing is. */
export interface PartyPacksResponse {
  error?: { message?: string };
  /** The first one counts. */
  viagensPacotes?: PartyPackOffer[];
  toggleCupomBaladasLiberado?: boolean;
  toggleVendaIngressos?: boolean;
  toggleExibicaoDataFestas?: boolean;
  ingressoOnlyFreepass?: unknown;
  porcentagemDesconto?: number;
}

export interface PartyPackOffer {
  checkinId: number;
  toggleExibicaoDataFestas?: boolean;
  pacoteDisponivel: PartyPack;
}

export interface PartyPack {
  id: number;
  /** Payment methods; the server spells the field so. */
  opcoesPagameto?: unknown;
  passeiosBaladas?: Party[];
  passeiosBaladasAdicionais?: Party[];
  passeiosBaladasCortesias?: Party[];
  cortesiaTotal?: boolean;
}

export interface Party {
  id: number;
  /** Chosen in the ticket list. */
  checked?: boolean;
}

/** The tickets for the parties and outings at the destination. */
declare module '../session/session-keys' {
  interface SessionCustom {
    toggleCupomBaladasLiberado: PartyPacksResponse['toggleCupomBaladasLiberado'];
    toggleVendaIngressos: PartyPacksResponse['toggleVendaIngressos'];
    toggleExibicaoDataFestas: PartyPacksResponse['toggleExibicaoDataFestas'];
    ingressoOnlyFreepass: PartyPacksResponse['ingressoOnlyFreepass'];
    porcentagemDescontoBalada: PartyPacksResponse['porcentagemDesconto'];
  }
}

@Injectable({ providedIn: 'root' })
export class PartyPackRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getPartiesPacks(paxId?: number, checkinId?: number): Promise<PartyPacksResponse | null> {
    return this.http.get(`${environment.Tormi}/usuarios/passeiosBaladas/pacotes`, {
      headers: this.headerRoute.header(),
      params: { paxId, checkinId },
    });
  }
}
