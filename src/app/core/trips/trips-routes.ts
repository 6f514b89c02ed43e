import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { SessionStore } from '../session/session-store';
import { Utils } from '../text/utils';

/** An order of the trip; `statusId` is one of `OrderStatus`. */
export interface TripOrder {
  id: number;
  statusId: number;
  dataValidade?: string;
  respPagamento?: number;
  valorTotal?: number;
  qtdeParcelas?: number;
  /** Above 0 when the cancellation guarantee was taken. */
  valorPgcTavrin?: number;
}

export interface DestinationEntry {
  destino: string;
  subtitulo?: string;
  /** Handed on as it came. */
  idsDestino: unknown;
}

export interface SchoolDestinationList {
  textos?: { titulo?: string; subtitulo?: string; button?: string };
  data?: { id: number; destino: string; subtitulo?: string }[];
  /** Says why `data` is empty. */
  mensagem?: string;
}

export interface SchoolProposalList {
  textos?: { titulo?: string; subtitulo?: string; subtitulo2?: string };
  data?: { destino: string; noites: number; subtitulo?: string; data?: SchoolProposal[] }[];
  /** Says why `data` is empty. */
  mensagem?: string;
}

export interface SchoolProposal {
  id: number;
  /** The class has booked this trip already. */
  signal?: boolean;
  periodoGenerico: string;
  aeroporto: string;
  preco: string;
}

export interface SchoolProposalQuery {
  codigoMunicipio: number;
  idDestino: number;
  ano: number | string;
  codigoColegio?: number;
}

/** `tipo` 1 joins a trip by its id, 2 one found by the school, which is named then. */
export interface ProposalRegistrationPayload {
  idUsuario: number;
  idViagem: number | string;
  idsDestino: unknown;
  tipo: 1 | 2;
  idCidade?: number;
  idEstado?: number;
  idColegio?: number;
}

export interface ProposalRegistrationResponse {
  error?: boolean;
  mensagem?: string;
  message?: string;
  /** With `error`: the trip is full, and has a waiting list. */
  isModalListaEspera?: boolean;
  /** The trip is sold through the shop. */
  propostaVelmor?: boolean;
  propostaWM?: { id: number };
  proposta?: ShopProposal;
  data?: { isModalNonoAno?: boolean; cupomDisney?: Record<string, string> };
}

/** A trip as the shop sells it, with its payment plans of two regions; or why it can't be sold. */
export interface ShopProposal {
  planoPagamentoRegiaoA?: unknown;
  planoPagamentoRegiaoB?: unknown;
  propostaWM?: { id: number };
  pedidoApp?: { status?: number } | null;
  error?: unknown;
  mensagem?: string;
  message?: string;
}

/** Where the class of a person without a commission goes to school; each may be unknown. */
export interface ProposalSchool {
  estado: number | null;
  cidade: number | null;
  colegio: number | null;
}

/** A trip that is bought without the class. */
export interface DirectSale {
  idUsuario: number;
  telefone: string;
  comissaoId: number;
  codigoMunicipio: number;
  viagemId: number;
  codigoColegio?: number;
}

/** Finding a trip, joining it, and what was ordered for it. */
@Injectable({ providedIn: 'root' })
export class TripsRoutes {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  async getDestinations(): Promise<DestinationEntry[]> {
    return listOf(this.http.get(`${environment.Tormi}/destinos`, { headers: this.headerRoute.headerUserApp() }));
  }

  /** Where a city's schools, or one of them, travel. */
  async getDestinySchool(codigoMunicipio: number, codigoColegio?: number): Promise<SchoolDestinationList | null> {
    return this.http.get(`${environment.Tormi}/colegios/destinos`, {
      headers: this.headerRoute.headerUserApp(),
      params: { codigoMunicipio, codigoColegio: codigoColegio || undefined },
    });
  }

  async getProposalSchool(query: SchoolProposalQuery): Promise<SchoolProposalList | null> {
    const { codigoMunicipio, idDestino, ano, codigoColegio } = query;
    return this.http.get(`${environment.Tormi}/colegios/proposta`, {
      headers: this.headerRoute.headerUserApp(),
      params: { codigoMunicipio, idDestino, anoViagem: ano, codigoColegio: codigoColegio || undefined },
    });
  }

  async registerProposalNotComission(body: ProposalRegistrationPayload): Promise<ProposalRegistrationResponse | null> {
    return this.http.post(`${environment.Tormi}/proposta/semComissao-velmor-wm`, body, {
      headers: this.headerRoute.headerUserApp(),
    });
  }

  putProposal(sale: DirectSale): Promise<unknown> {
    const body = { ...sale, telefone: Utils.clearText(sale.telefone), codigoColegio: sale.codigoColegio || undefined };
    return this.http.put(`${environment.Tormi}/usuario/vendaDireta/registrar`, body, {
      headers: this.headerRoute.header(),
    });
  }

  /** Asks for the place in the school's group ("1"), or declines it ("0"), after buying the same trip alone. */
  async registerGenericProposal(body: { idVendaDireta: number; idTransferencia: string }): Promise<unknown> {
    return this.http.post(`${environment.Tormi}/usuario/vendaDireta/transferencia/registrar`, body, {
      headers: this.headerRoute.headerUserApp(),
    });
  }

  async getProsalLocal(idUsuario: number, idProposta: number): Promise<ProposalSchool[]> {
    const options = { headers: this.headerRoute.headerUserApp(), params: { idUsuario, idProposta } };
    return listOf(this.http.get(`${environment.Tormi}/usuarios/propostaSemComissao`, options));
  }

  /** The shop's proposal for the passenger the person acts for, by a trip's id or locator. */
  async getPropostaVelmor(idViagem: number | string): Promise<ShopProposal | null> {
    const idUsuario = this.session.getTraveller()?.id;
    return this.http.get(`${environment.Tormi}/compra/proposta-localizador-novo`, {
      headers: this.headerRoute.headerUserApp(),
      params: { idViagem, idUsuario },
    });
  }

  /** The latest purchase comes first. */
  getStatusPayment(viagemId: number | string, usuarioId: number): Promise<TripOrder[]> {
    return listOf(
      this.http.get(`${environment.Tormi}/usuarios/viagem/pedidos`, {
        headers: this.headerRoute.header(),
        params: { viagemId, usuarioId, order: 'dataCompra-DESC' },
      }),
    );
  }

  /** The financial additive to sign, as a document prepared for that day, "YYYY-MM-DD". */
  getFinancialAdditive(paxId: number, data: string, propostaId: number): Promise<{ link?: string } | null> {
    return this.http.get(`${environment.Vasku}/pax/${encodeURIComponent(paxId)}/aditivos-financeiros/pdf`, {
      headers: this.headerRoute.header(),
      params: { data, propostaId },
    });
  }

  inserirListaEspera(body: object): Promise<{ mensagem?: string; error?: unknown } | null> {
    return this.http.post(`${environment.Tormi}/inserir-lista-espera`, body, { headers: this.headerRoute.header() });
  }
}
