import { Component, OnInit, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResultScreen } from '../../shared/components/result-screen';
import { SalesHelp } from '../components/sales-help';
import { CheckoutPedidoService } from './checkout-pedido-service';

/** The end of a purchase by card: the issuer has yet to approve it. */
@Component({
  selector: 'page-pagamento-cartao-finalizado',
  imports: [IonContent, PageHeader, ResultScreen, SalesHelp],
  template: `
    <page-header salesHelp [help]="true" />
    <ion-content>
      <result-screen tone="waiting" heading="Pedido recebido">
        <p>Estamos aguardando a aprovação do pagamento para dar andamento ao seu pedido.</p>
        <p class="muted">
          Fique atento ao seu email: em breve, você receberá a confirmação de compra junto à operadora do seu cartão de
          crédito (com a aprovação ou não do pagamento).
        </p>
        <p class="muted">Você pode acompanhar o status do pedido clicando no botão abaixo.</p>
        <button type="button" class="button" (click)="stack.backToFirst()">Voltar para a Home</button>
      </result-screen>
    </ion-content>
  `,
})
export class PagamentoCartaoFinalizadoPage implements OnInit {
  private readonly checkout = inject(CheckoutPedidoService);
  protected readonly stack = inject(PageStack);

  ngOnInit(): void {
    this.checkout.leavePurchase();
  }
}
