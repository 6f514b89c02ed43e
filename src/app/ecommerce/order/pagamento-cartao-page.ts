/*
 * Takes the details of one or two cards for the cart in the session and sends them as the order.
 * The summary is read once, when the page is built, and the text of what is bought, the split
 * offer and the amount due derive from it. On submit it is compared with the session's current
 * summary before anything is sent. An order that was taken leads to the finished page for cards.
 */
import { Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { onTopic } from '../../core/feedback/event-bus';
import { pageRequests } from '../../core/feedback/page-requests';
import { ReaisPipe } from '../../core/money/money-pipes';
import { PageStack } from '../../core/navigation/page-stack';
import { SplitOffer } from '../../core/payment/card-split';
import { OrderEnding } from '../../core/payment/order-ending';
import { CardModel } from '../../core/payment/payment-records';
import { TranslatePipe } from '../../core/text/texts';
import { cardPaymentForm, cardsOf } from '../../shared/components/card/card-forms';
import { CardPayment } from '../../shared/components/card/card-payment';
import { AmountDue } from '../../shared/components/checkout/amount-due';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../shared/components/server-markup';
import { CartSummary } from '../cart/cart-records';
import { boughtText } from '../cart/cart-rules';
import { ModalErrorService } from '../purchase/modal-error-service';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { CART_REFRESHED } from '../purchase/shop-tables';
import { CheckoutPedidoService } from './checkout-pedido-service';
import { EcommerceCardPayload } from './order-records';

/**
 * Gives the terms for sharing the total between two cards, or undefined unless the plan's flag is
 * exactly 'S'. With a total of 900, a minimum of 100 and no installment count the offer is total
 * 900, minimum 100, installments 1.
 */
function splitOffer(summary: CartSummary | null): SplitOffer | undefined {
  if (summary?.planoPagamento?.utilizaDoisCartoes !== 'S') return undefined;
  const { valorMinimoCartao, quantidadeParcelas } = summary.planoPagamento;
  return { total: summary.valorTotal ?? 0, minimum: valorMinimoCartao ?? 0, installments: quantidadeParcelas ?? 1 };
}

/**
 * Renames the form's fields to the server's. A valorParcial that is undefined stays undefined.
 */
function cardPayload({ number, name, expiry, cvv, valorParcial }: CardModel): EcommerceCardPayload {
  return { numero: number, nome: name, validade: expiry, cvv, valorParcial };
}

/** Pays the cart with one card or two. The fields only point out what looks wrong: the server decides. */
@Component({
  selector: 'page-pagamento-cartao',
  imports: [
    AmountDue,
    CardPayment,
    EmptyState,
    IonContent,
    PageHeader,
    ReactiveFormsModule,
    ReaisPipe,
    ServerMarkup,
    TranslatePipe,
  ],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>Pagamento com cartão</h1>
        @if (summary) {
          <form [formGroup]="form" (ngSubmit)="onSubmit()" novalidate>
            <amount-due class="card" [subject]="bought" [total]="summary.valorTotal | reais">
              @if (summary.planoPagamento; as plan) {
                <server-markup [html]="plan.descricao" />
              }
            </amount-due>
            <card-payment namePlaceholder="Nomes" [form]="form" [offer]="offer" />
            <div class="page-footer">
              <button type="submit" class="button">{{ 'TEXT.continue' | translate }}</button>
            </div>
          </form>
        } @else {
          <empty-state text="ERRORS.session" />
        }
      </div>
    </ion-content>
  `,
})
export class PagamentoCartaoPage {
  private readonly carrinho = inject(SessionCarrinho);
  private readonly checkout = inject(CheckoutPedidoService);
  private readonly ending = inject(OrderEnding);
  private readonly errors = inject(ModalErrorService);
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);

  protected readonly summary = this.carrinho.getResumoCompra();
  /**
   * This and the offer read this.summary, so they must stay below it. Without a summary the list
   * of items is empty and the template shows the session error in place of the form.
   */
  protected readonly bought = boughtText(this.summary?.itens ?? [], this.carrinho.getBeneficiarios());
  protected readonly offer = splitOffer(this.summary);
  protected readonly form = cardPaymentForm({ expiryOptional: true });

  /**
   * A refresh that comes while requests.shown is false does nothing here, which is why onSubmit
   * compares the summaries again.
   */
  constructor() {
    // Total and shares were those of the cart as it was before; the summary below loads the new one.
    onTopic(CART_REFRESHED, () => this.requests.shown && this.stack.back());
  }

  protected async onSubmit(): Promise<void> {
    // Compares the objects themselves: a reloaded summary counts as changed even with equal
    // contents. Nothing is sent then, and the message appears only if going back succeeded.
    if (this.summary !== this.carrinho.getResumoCompra()) {
      if (await this.stack.back()) this.errors.showCartChanged();
      return;
    }
    // The second card is undefined when one card pays, and then finalizar gets undefined for it
    // too.
    const [first, second] = cardsOf(this.form);
    // An empty answer shows no ending, so the customer stays on the form.
    await this.requests.send(
      () => this.checkout.finalizar(cardPayload(first), second && cardPayload(second)),
      (order) => order && this.ending.show({ page: 'PagamentoCartaoFinalizadoPage', params: {} }),
    );
  }
}
