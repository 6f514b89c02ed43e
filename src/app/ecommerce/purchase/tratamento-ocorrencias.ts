import { Injectable, inject } from '@angular/core';
import { EventBus } from '../../core/feedback/event-bus';
import { PageStack } from '../../core/navigation/page-stack';
import { CartItem, CartSummary } from '../cart/cart-records';
import { ModalErrorService } from './modal-error-service';
import { Occurrence } from './occurrence-records';
import { OccurrenceCode, outcomeOf } from './occurrences';
import { SessionCarrinho } from './session-carrinho';
import { CART_REFRESHED } from './shop-tables';
import { TratamentoStackViews } from './tratamento-stack-views';

/** Tells what the server says has happened to the cart. Each call gives true when the caller's step must stop. */
@Injectable({ providedIn: 'root' })
export class TratamentoOcorrencias {
  private readonly bus = inject(EventBus);
  private readonly carrinho = inject(SessionCarrinho);
  private readonly errors = inject(ModalErrorService);
  private readonly stack = inject(PageStack);
  private readonly views = inject(TratamentoStackViews);

  /** All that an answer with the whole cart has to tell. Only a cart that nothing stops can be ordered. */
  tratamentoCarrinho(summary: CartSummary, entering = false): boolean {
    const { ocorrencias, itens, mensagemErro } = summary;
    if (this.tratamentoOcorrencias(ocorrencias, mensagemErro, entering)) return true;
    if (this.tratamentoCarrinhoVazio(itens, mensagemErro)) return true;
    if (mensagemErro && !ocorrencias?.length) this.errors.showAlert(mensagemErro);
    this.carrinho.setResumoCompra(summary);
    return false;
  }

  /** `entering` says that nobody has tapped: the caller's page has just come to the front. */
  tratamentoOcorrencias(
    occurrences: Occurrence[] | null | undefined,
    fallback?: string | null,
    entering = false,
  ): boolean {
    const outcome = outcomeOf(occurrences, false, fallback);
    if (!outcome) return false;
    const { action, stops, title, text, subtitle } = outcome;
    // Who backs out of the new choice must not order with the plan that has gone.
    if (occurrences?.some(({ codigo }) => codigo === OccurrenceCode.PLANO_REMOVIDO)) this.carrinho.acceptedMeans = null;
    if (action === 'choosePlan') {
      // The cause may last. Who has backed out of the choice is told so, and not led there again for ever.
      if (!entering || !this.carrinho.planAsked) void this.stack.push('MetodosPagamentoPage');
      this.carrinho.planAsked = true;
    }
    if (action === 'refresh') void this.offerRefresh(title, text);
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

  /** Any page may have led here, so the pages hear only of a cart that they can go on with. */
  private async offerRefresh(title: string, text?: string): Promise<void> {
    const cart = await this.errors.showAlertCarrinhoDesatualizado(title, text);
    if (cart && !this.tratamentoCarrinho(cart)) this.bus.publish(CART_REFRESHED, cart);
  }
}
