import { Injectable, inject } from '@angular/core';
import { SessionStore } from '../session/session-store';
import { Utils } from '../text/utils';
import { CheckoutCoupon, PaymentCache, PaymentOptions, PurchaseOwner } from './payment-records';

type Cached = Omit<PaymentCache, keyof PurchaseOwner | 'day'>;

/**
 * The purchase of a trip that is under way: what was chosen for it, and what is remembered of it. It belongs to one
 * proposal and one passenger; for any other, an upgrade included, there is none. Every page of the checkout asks here,
 * since a message can open each of them by its name.
 */
@Injectable({ providedIn: 'root' })
export class TripPurchase {
  private readonly session = inject(SessionStore);

  /** What was chosen so far; nothing when no purchase is under way for this passenger and this proposal. */
  options(): Readonly<PaymentOptions> | undefined {
    const held = this.session.getCustom('paymentOptions');
    return held && this.isOwn(held) ? held : undefined;
  }

  /** A purchase begins with who pays. What an earlier one chose is gone. */
  begin(choice: PaymentOptions): void {
    this.session.setCustom('paymentOptions', { ...choice, ...this.owner() });
  }

  choose(choice: PaymentOptions): void {
    this.begin({ ...this.options(), ...choice });
  }

  /** It was ordered or left. An upgrade stays the one on sale up to the home: its voucher can be replaced, or given up. */
  end(): void {
    for (const key of ['paymentOptions', 'paymentCache', 'cupom'] as const) this.session.setCustom(key, null);
  }

  /** It was ordered. Its coupon goes along when the order's voucher is made anew. */
  ordered(): void {
    this.session.setCustom('orderedCoupon', { ...this.owner(), cupom: this.coupon() });
    this.end();
  }

  orderedCoupon(): CheckoutCoupon | undefined {
    const held = this.session.getCustom('orderedCoupon');
    return held && this.isOwn(held) ? held.cupom : undefined;
  }

  cache(): Readonly<Cached> {
    return this.own();
  }

  updateCache(patch: Cached): void {
    Object.assign(this.own(), patch);
  }

  /** Loads once for each purchase, and anew on another day. A late answer stays with the purchase that asked. */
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

  /**
   * All that decides an order's price, the day included, as one text. A price on a screen holds only as long as this
   * stays the same.
   */
  terms(): string {
    const { propostaId, paxId, day } = this.own();
    const { paymentMethodId, installments, aliquota, pgc } = this.options() ?? {};
    return JSON.stringify([propostaId, paxId, day, paymentMethodId, installments, aliquota, pgc, this.coupon()]);
  }

  private own(): PaymentCache {
    const day = Utils.currentDate0();
    const held = this.session.getCustom('paymentCache');
    if (!held || !this.isOwn(held)) {
      const fresh = { ...this.owner(), day };
      this.session.setCustom('paymentCache', fresh);
      return fresh;
    }
    // Prices, contract and coupon hold for the day on which they were asked for.
    const outdated = { agreementTerms: undefined, pgcProposal: undefined, pgcTerms: undefined, cupom: undefined };
    return Utils.isOver(held.day) ? Object.assign(held, outdated, { day }) : held;
  }

  private owner(): PurchaseOwner {
    return {
      propostaId: this.session.getProposal()?.id,
      paxId: this.session.getCustom('passenger')?.paxId ?? this.session.getSessionUser()?.paxId,
    };
  }

  private isOwn(held: PurchaseOwner): boolean {
    const { propostaId, paxId } = this.owner();
    return held.propostaId === propostaId && held.paxId === paxId;
  }
}
