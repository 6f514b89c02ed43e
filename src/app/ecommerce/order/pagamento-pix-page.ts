import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PixCode } from '../../shared/components/pix-code';
import { ResultScreen } from '../../shared/components/result-screen';
import { CheckoutPedidoService } from './checkout-pedido-service';
import { EcommerceOrderAnswer } from './order-records';

/** The end of a purchase by PIX: the code to pay. */
@Component({
  selector: 'page-pagamento-pix',
  imports: [IonContent, PageHeader, PixCode, ResultScreen],
  template: `
    <page-header [back]="false" />
    <ion-content>
      @let code = dadosBoleto()?.pixCopiaECola;
      <result-screen
        [heading]="code ? 'Sucesso!' : 'Código PIX indisponível'"
        [tone]="code ? 'ok' : 'waiting'"
        [icon]="code ? 'thumb' : 'warning'"
      >
        @if (code) {
          <pix-code [code]="code">
            <p>Agora é só efetuar o pagamento via PIX dentro de 15 minutos.</p>
            <p class="muted">Depois disso, você receberá um e-maill com a confirmação de compra.</p>
          </pix-code>
        }
        <button type="button" class="button outlined" (click)="stack.backToFirst()">Voltar para a Home</button>
      </result-screen>
    </ion-content>
  `,
})
export class PagamentoPixPage implements OnInit {
  private readonly checkout = inject(CheckoutPedidoService);
  protected readonly stack = inject(PageStack);

  readonly dadosBoleto = input<EcommerceOrderAnswer>();

  ngOnInit(): void {
    this.checkout.leavePurchase();
  }
}
