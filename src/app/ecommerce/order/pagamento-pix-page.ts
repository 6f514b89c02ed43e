/*
 * Shows the PIX code of an order just placed, or a notice that no code is available. Heading, tone
 * and icon all hang on one value, the pixCopiaECola of the order answer passed in. On start it
 * leaves the purchase, and the header has no back button, so the way on is the button to the home
 * page.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { PixAwaited } from '../../shared/components/checkout/pix-awaited';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResultScreen } from '../../shared/components/result-screen';
import { CheckoutPedidoService } from './checkout-pedido-service';
import { EcommerceOrderAnswer } from './order-records';

/** The end of a purchase by PIX: the code to pay. */
@Component({
  selector: 'page-pagamento-pix',
  imports: [IonContent, PageHeader, PixAwaited, ResultScreen],
  template: `
    <page-header [back]="false" />
    <ion-content>
      @let code = dadosBoleto()?.pixCopiaECola;
      <result-screen
        [heading]="code ? 'Sucesso!' : 'Código PIX indisponível'"
        [tone]="code ? 'ok' : 'waiting'"
        [icon]="code ? undefined : 'warning'"
      >
        @if (code) {
          <pix-awaited [code]="code" />
        }
        <button type="button" class="button outlined" (click)="stack.backToHome()">Voltar para a Home</button>
      </result-screen>
    </ion-content>
  `,
})
export class PagamentoPixPage implements OnInit {
  private readonly checkout = inject(CheckoutPedidoService);
  protected readonly stack = inject(PageStack);

  /**
   * Optional: with no answer at all, or one whose code is null or empty, the template takes the
   * waiting branch and draws no pix-awaited.
   */
  readonly dadosBoleto = input<EcommerceOrderAnswer>();

  ngOnInit(): void {
    this.checkout.leavePurchase();
  }
}
