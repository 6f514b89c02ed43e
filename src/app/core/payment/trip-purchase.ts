import { Injectable, inject } from '@angular/core';
import { SessionStore } from '../session/session-store';
import { CheckoutCoupon, PaymentCache } from './payment-records';

type Cached = Omit<PaymentCache, 'propostaId' | 'paxId'>;

/**
 * What is remembered of the purchase under way: prices, contract, signature, coupon. It belongs to one proposal and
 * one passenger; for any other, an upgrade included, there is nothing.
 */
@Injectable({ providedIn: 'root' })
export class TripPurchase {
  private readonly session = inject(SessionStore);

  cache(): Readonly<Cached> {
    return this.own();
  }

  updateCache(patch: Cached): void {
    Object.assign(this.own(), patch);
  }

  /** Loads once for each purchase. A late answer stays with the purchase that asked. */
  async cached<Field extends keyof Cached>(
    field: Field,
    load: () => Promise<NonNullable<Cached[Field]>>,
  ): Promise<NonNullable<Cached[Field]>> {
    const cache: Cached = this.own();
    return (cache[field] ??= await load());
  }

  /** The coupon chosen for this purchase. A party pack's, or one left over from another purchase, is none. */
  coupon(): CheckoutCoupon | undefined {
    const { cupom } = this.own();
    return cupom === this.session.getCustom('cupom') ? cupom : undefined;
  }

  setCoupon(cupom: CheckoutCoupon | null | undefined): void {
    this.session.setCustom('cupom', cupom ?? null);
    this.updateCache({ cupom: cupom ?? undefined });
  }

  /** All that decides an order's price, as one text. A price on a screen holds only as long as this stays the same. */
  terms(): string {
    const { propostaId, paxId } = this.own();
    const { paymentMethodId, installments, aliquota, pgc } = this.session.getCustom('paymentOptions') ?? {};
    return JSON.stringify([propostaId, paxId, paymentMethodId, installments, aliquota, pgc, this.coupon()]);
  }

  private own(): PaymentCache {
    const propostaId = this.session.getProposal()?.id;
    const paxId = this.session.getCustom('passenger')?.paxId ?? this.session.getSessionUser()?.paxId;
    const held = this.session.getCustom('paymentCache');
    if (held && held.propostaId === propostaId && held.paxId === paxId) return held;
    const fresh = { propostaId, paxId };
    this.session.setCustom('paymentCache', fresh);
    return fresh;
  }
}
