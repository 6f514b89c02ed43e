/*
 * Keeps one set of payment plans in memory, as it was handed in, and orders a list each time it is
 * read. The getters for a single plan take the head of the ordered list.
 */
import { Injectable, inject } from '@angular/core';
import { SessionStore } from '../../core/session/session-store';
import { PaymentPlan, PaymentPlanSet } from './plan-records';
import { cheapestFirst, longestFirst } from './plan-rules';

/** The plans that the server last offered for the cart, each list with its best one first. They go with the trip. */
@Injectable({ providedIn: 'root' })
export class SessionPlanosPagamento {
  /**
   * An empty object rather than undefined stands for "no plans", so the getters can read its
   * fields unchecked.
   */
  private planosPagamentoCompra: PaymentPlanSet = {};

  constructor() {
    inject(SessionStore).onTripChange(() => this.limparPlanoPagamentoCompra());
  }

  limparPlanoPagamentoCompra(): void {
    this.planosPagamentoCompra = {};
  }

  /**
   * Replaces the set whole: a list that the new one lacks doesn't linger from the old one.
   */
  setPlanosPagamentoCompra(plans: PaymentPlanSet): void {
    this.planosPagamentoCompra = plans;
  }

  getPlanosPagamentoAVista(): PaymentPlan[] {
    return cheapestFirst(this.planosPagamentoCompra.planosPagamentoAVista);
  }

  getPlanosPagamentoParcelado(): PaymentPlan[] {
    return longestFirst(this.planosPagamentoCompra.planosPagamentoParcelado);
  }

  /**
   * Undefined if the list is empty.
   */
  getPlanoAvistaMenorValor(): PaymentPlan | undefined {
    return this.getPlanosPagamentoAVista()[0];
  }

  getPlanoParceladoMaiorParcelamento(): PaymentPlan | undefined {
    return this.getPlanosPagamentoParcelado()[0];
  }
}
