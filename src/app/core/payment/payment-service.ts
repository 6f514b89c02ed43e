import { Injectable, inject } from '@angular/core';
import { CommissionService } from '../commission/commission-service';
import { isTeacher } from '../session/profiles';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { SessionStore } from '../session/session-store';
import { Utils } from '../text/utils';
import { TripOrder } from '../trips/trips-routes';
import { encryptOrder } from './order-envelope';
import { ContractClause, PaymentMethodGroup, ProposalCheckout, RespRecord } from './payment-records';
import { TripOrderAnswer, TripOrderPayload } from './payment-records';
import { CouponQuery, PaymentRoute } from './payment-route';
import { TripPurchase } from './trip-purchase';

const ORDER_TYPE = { plain: 2, waitingList: 3, newVoucher: 4, coupon: 5 } as const;

/**
 * Prices and orders of the session's trip. Calls that take nothing from the session are `PaymentRoute`'s alone.
 * Failures, refusals included, are for `PaymentErrorHandler`.
 */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly commissions = inject(CommissionService);
  private readonly purchase = inject(TripPurchase);
  private readonly route = inject(PaymentRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);

  /** The ways to pay today, in cash or in installments. They are always asked without the cancellation guarantee. */
  async getMtehodPayment(hasInstallments: boolean): Promise<PaymentMethodGroup[]> {
    return this.route.getMethodPayment({
      propostaId: this.proposalId(),
      tipoPagamento: hasInstallments,
      dataCompra: Utils.getCurrentDate(),
      pgc: false,
      app: !!this.session.getCustom('voucher'),
      listaEspera: !!this.session.getCustom('listaEspera'),
    });
  }

  async getProposalCheckout(pgc: boolean): Promise<ProposalCheckout> {
    return this.route.getProposalCheckout(this.proposalId(), pgc);
  }

  /** The prices with a coupon. It reaches the order once `TripPurchase` was given it. */
  async getProposalCheckoutCupom(query: Omit<CouponQuery, 'idUsuarioApp'>): Promise<ProposalCheckout> {
    return this.route.getProposalCheckoutCupom(this.proposalId(), { ...query, idUsuarioApp: await this.orderUserId() });
  }

  async getAgreementTerms(paxId: number, pgc: boolean): Promise<ContractClause[]> {
    return this.route.getAgreementTerms(this.proposalId(), paxId, pgc);
  }

  /** A responsible must be reachable by a phone of his own. */
  async validateRespPayload({ respTel }: RespRecord): Promise<void> {
    const { passageiro } = await this.secureStorageProvider.storageDecrypt();
    const phone = Utils.clearText(respTel);
    if (phone && phone === Utils.clearText(passageiro?.celular)) throw new Error('ERRORS.respCellphoneError');
  }

  /** Whom an order is for. Nobody but a teacher buys for himself. */
  async orderUserId(): Promise<number> {
    const [traveller, user] = [this.session.getTraveller(), this.session.getSessionUser()];
    if (!traveller || (traveller === user && !isTeacher(user))) {
      throw new Error('ERRORS.session');
    }
    return traveller.id;
  }

  /** Completes, seals and posts an order. It resolves only for one that was taken. */
  async postOrder(payload: TripOrderPayload, userId: number, newVoucher = false): Promise<TripOrderAnswer> {
    const place = this.session.getCustom('local');
    const cupom = newVoucher ? this.purchase.orderedCoupon() : this.purchase.coupon();
    const order: TripOrderPayload = {
      ...payload,
      // The order service wants the responsible here, also when somebody else pays.
      respPagamento: 1,
      propostaId: newVoucher ? await this.voucherTripId(userId) : this.proposalId(),
      ...(place && { cidade: place.cidade, estado: place.estado, escola: place.escola }),
      cupom,
      tipoPedido: this.orderType(newVoucher, !!cupom),
    };
    return this.route.postOrder(encryptOrder(order), userId);
  }

  /** The orders among which a store's voucher is looked for. */
  async getPaymentOrder(userId: number): Promise<TripOrder[]> {
    return this.route.getPaymentOrder(userId, await this.voucherTripId(userId));
  }

  /** Who pays. */
  getPaymentResponsible(): object | null {
    const options = this.purchase.options();
    if (!options) throw new Error('ERRORS.session');
    if (options.paymentResp === 1) return this.session.getResponsible();
    return options.paymentResp === 2 ? (this.purchase.cache().financialResp ?? null) : null;
  }

  clearCache(): void {
    this.purchase.end();
  }

  private orderType(newVoucher: boolean, coupon: boolean): number {
    if (this.session.getCustom('listaEspera')) return ORDER_TYPE.waitingList;
    if (newVoucher) return ORDER_TYPE.newVoucher;
    return coupon ? ORDER_TYPE.coupon : ORDER_TYPE.plain;
  }

  private proposalId(): number {
    const id = this.session.getProposal()?.id;
    if (!id) throw new Error('ERRORS.proposalId');
    return id;
  }

  /** One trip for the voucher that is shown and the one that replaces it: that in view, else that of the class. */
  private async voucherTripId(userId: number): Promise<number> {
    return this.session.getProposal()?.id || this.commissions.getProposalId(userId);
  }
}
