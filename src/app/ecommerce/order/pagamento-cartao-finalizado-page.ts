/*
 * Shows that the card order was sent and is still awaited, with a button back to the home page. It
 * takes no inputs: the card payment page names it as the ending once the server has answered with
 * an order. Its one piece of logic is to leave the purchase on start.
 */
import { Component, OnInit, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { CardAwaited } from '../../shared/components/checkout/card-awaited';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResultScreen } from '../../shared/components/result-screen';
import { SalesHelp } from '../components/sales-help';
import { CheckoutPedidoService } from './checkout-pedido-service';

/** The end of a purchase by card. */
@Component({
  selector: 'page-pagamento-cartao-finalizado',
  imports: [CardAwaited, IonContent, PageHeader, ResultScreen, SalesHelp],
  template: `
    <page-header salesHelp [help]="true" />
    <ion-content>
      <result-screen tone="waiting" icon="warning" heading="Pedido enviado">
        <card-awaited />
        <button type="button" class="button" (click)="stack.backToHome()">Voltar para a Home</button>
      </result-screen>
    </ion-content>
  `,
})
export class PagamentoCartaoFinalizadoPage implements OnInit {
  private readonly checkout = inject(CheckoutPedidoService);
  protected readonly stack = inject(PageStack);

  /**
   * Runs once for each time the page is created, not each time it comes into view again.
   */
  ngOnInit(): void {
    this.checkout.leavePurchase();
  }
}
