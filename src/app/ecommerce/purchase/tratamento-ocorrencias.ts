import { Injectable, inject } from '@angular/core';
import { PageStack } from '../../core/navigation/page-stack';
import { CartItem } from '../cart/cart-records';
import { ModalErrorService } from './modal-error-service';
import { Occurrence, outcomeOf } from './occurrences';
import { TratamentoStackViews } from './tratamento-stack-views';

/** Tells what the server says has happened to the cart. Both calls give true when the caller's step must stop. */
@Injectable({ providedIn: 'root' })
export class TratamentoOcorrencias {
  private readonly errors = inject(ModalErrorService);
  private readonly stack = inject(PageStack);
  private readonly views = inject(TratamentoStackViews);

  tratamentoOcorrencias(
    occurrences: Occurrence[] | null | undefined,
    simple = false,
    fallback?: string | null,
  ): boolean {
    const outcome = outcomeOf(occurrences, simple, fallback);
    if (!outcome) return false;
    const { action, stops, title, text, subtitle } = outcome;
    if (action === 'choosePlan') void this.stack.push('MetodosPagamentoPage');
    if (action === 'refresh') void this.errors.showAlertCarrinhoDesatualizado(title, text);
    else this.errors.showAlert(title, text, subtitle);
    return stops;
  }

  tratamentoCarrinhoVazio(items: CartItem[] | null | undefined, errorMessage?: string | null): boolean {
    if (items?.length) return false;
    if (!items && errorMessage) {
      this.errors.showAlert(errorMessage);
    } else {
      void this.views.voltarInicioCompra();
      this.errors.showAlert('Seu carrinho está vazio.');
    }
    return true;
  }
}
