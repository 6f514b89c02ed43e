/*
 * Builds the addresses, headers and queries of the calls that price a trip, list its payment
 * methods, and post, look up or cancel orders. Calls go through the shared HTTP wrapper, and most
 * answers then pass `recordOf`, `listOf` or `accepted`, which settle what counts as a usable
 * answer. Prices and methods are asked for the passenger in secure storage, so a login must have
 * been stored before them. The class itself keeps nothing between calls.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { AppConstants } from '../app-constants';
import { accepted, listOf, recordOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor, RequestOptions } from '../http/http-interceptor';
import { Reais } from '../money/money';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { Utils } from '../text/utils';
import { TripOrder } from '../trips/trips-routes';
import { ContractClause, PartyCoupon, PaymentMethodGroup, ProposalCheckout } from './payment-records';
import { RespRecord, TripOrderAnswer, WaitingListMethods } from './payment-records';

export interface CouponQuery {
  /**
   * Left undefined, this says nothing about the guarantee; the other price call demands a plain
   * yes or no.
   */
  pgc?: boolean;
  /** The code as typed. */
  cupom: string;
  /**
   * Whom the order is for, which need not be the user who is signed in: a parent's query carries
   * the child's id.
   */
  idUsuarioApp: number;
  metodoPagamento?: number;
  parcela?: number;
}

export interface MethodQuery {
  propostaId: number;
  /** In installments. */
  tipoPagamento: boolean;
  /**
   * The day for which the methods are asked; `PaymentService` fills in the current one.
   */
  dataCompra: string;
  pgc: boolean;
  /** A store's voucher was given up to pay in the app. */
  app: boolean;
  listaEspera: boolean;
}

const versaoApp = AppConstants.VERSION_APP;
/**
 * Encoding keeps an id within its own path segment, whatever characters it holds.
 */
const checkoutAddress = (propostaId: number): string =>
  `${environment.Vasku}/propostas/${encodeURIComponent(propostaId)}/checkout`;
const paxAddress = (paxId: number): string => `${environment.Vasku}/pax/${encodeURIComponent(paxId)}`;
const userAddress = (userId: number): string => `${environment.Tormi}/usuarios/${encodeURIComponent(userId)}`;
const ORDERS = `${environment.Tormi}/usuarios/viagem/pedidos`;

/** The calls on the way to paying a trip. A refusal is a failure, also where it comes with status 200. */
@Injectable({ providedIn: 'root' })
export class PaymentRoute {
  private readonly headerRoute = inject(HeaderRoute);
  private readonly http = inject(HttpInterceptor);
  private readonly secureStorageProvider = inject(SecureStorageProvider);

  async getProposalCheckout(propostaId: number, pgc: boolean): Promise<ProposalCheckout> {
    // The passenger id comes from storage, not from the caller, so prices cannot be asked here for
    // somebody else by argument.
    const query = { dataCompra: Utils.getCurrentDate(), pgc, versaoApp, paxId: await this.storedPaxId() };
    return recordOf(this.get<ProposalCheckout>(checkoutAddress(propostaId), query));
  }

  async getProposalCheckoutCupom(
    propostaId: number,
    { pgc, cupom, ...choice }: CouponQuery,
  ): Promise<ProposalCheckout> {
    const paxId = await this.storedPaxId();
    // The coupon code goes as a query parameter and not into the address by hand, so that a typed
    // "A&B" arrives whole. `choice` holds the user, the method and the installment count.
    const query = { dataCompra: Utils.getCurrentDate(), pgc, versaoApp, cupom, paxId, ...choice };
    return recordOf(this.get<ProposalCheckout>(checkoutAddress(propostaId), query));
  }

  getAgreementTerms(propostaId: number, paxId: number, pgc: boolean): Promise<ContractClause[]> {
    const query = { dataValidade: Utils.getCurrentDate(), pgc, paxId, propostaId };
    return listOf(this.get(`${environment.Vasku}/juridico/contrato/vigente`, query));
  }

  /**
   * Resolves to the number from `http.status`, not to a record as the neighbouring calls do.
   */
  putResp(body: RespRecord, paxId: number): Promise<number> {
    return this.http.status('PUT', `${paxAddress(paxId)}/resp`, body, { headers: this.headerRoute.header() });
  }

  async postOrder(pedido: string | undefined, userId: number): Promise<TripOrderAnswer> {
    // Posting an order is the one call here that switches the timeout off, and an empty body is
    // allowed for it.
    const options = { headers: this.headerRoute.header(), mayBeEmpty: true, timeout: false } as const;
    // An accepted but empty answer becomes `{}`, so callers can read `pedidoRealizado` without a
    // check for null.
    return (
      (await accepted(this.http.post<TripOrderAnswer | null>(`${userAddress(userId)}/pedido`, { pedido }, options))) ??
      {}
    );
  }

  getPaymentOrder(usuarioId: number, viagemId: number): Promise<TripOrder[]> {
    return listOf(this.get(ORDERS, { usuarioId, viagemId }));
  }

  async getMethodPayment({ listaEspera, ...choice }: MethodQuery): Promise<PaymentMethodGroup[]> {
    // `listaEspera` is sent only when true, since undefined leaves it out of the query. `app` and
    // `pgc` are sent as false too.
    const query = { ...choice, listaEspera: listaEspera || undefined, paxId: await this.storedPaxId(), versaoApp };
    return listOf(this.get(`${environment.Tormi}/metodos/pagamento`, query));
  }

  /** The methods that are open to a place on the waiting list. */
  async getMethodPaymentList(viagemId: number, usuarioId: number): Promise<WaitingListMethods> {
    const answer = this.get(`${environment.Vasku}/listaEspera/proposta/disponivel`, { viagemId, usuarioId });
    // `listOf` gets the key under which the list lies, and the result is wrapped again to fit
    // `WaitingListMethods`.
    return { metodos: await listOf(answer, 'metodos') };
  }

  cancelVoucher(pedidoId: number | string): Promise<unknown> {
    const options = { headers: this.headerRoute.header(), mayBeEmpty: true };
    return accepted(this.http.put(`${ORDERS}/${encodeURIComponent(pedidoId)}/cancelar`, {}, options));
  }

  buscarCupomFestas(checkinId: number, cupom: string, valor: Reais): Promise<PartyCoupon> {
    return recordOf(this.get<PartyCoupon>(`${userAddress(checkinId)}/passeiosBaladas/cupom`, { cupom, valor }));
  }

  private get<T>(url: string, params: RequestOptions['params']): Promise<T | null> {
    return this.http.get(url, { headers: this.headerRoute.header(), params });
  }

  /** A passenger's own record names no other passenger. */
  private async storedPaxId(): Promise<number | undefined> {
    // The choice is between records, not ids: where a passenger is stored, his `paxId` counts even
    // if it is undefined, and the user's is not taken instead.
    const { passageiro, usuario } = await this.secureStorageProvider.storageDecrypt();
    return (passageiro ?? usuario).paxId;
  }
}
