import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { NoticeBox } from '../../shared/components/notice-box';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResultScreen } from '../../shared/components/result-screen';
import { capitalizeWords } from '../cart/cart-rules';
import { ModalErrorService } from '../purchase/modal-error-service';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { UsuarioService } from '../purchase/usuario-service';
import { CheckoutPedidoService } from './checkout-pedido-service';
import { EcommerceOrderAnswer } from './order-records';

/** The end of a purchase by bank slip, and of one with nothing left to pay. */
@Component({
  selector: 'page-pagamento-boleto',
  imports: [IonContent, NoticeBox, PageHeader, ResultScreen],
  template: `
    <page-header />
    <ion-content>
      <result-screen icon="thumb" heading="Inscrição concluída!">
        @if (!isCupomTotal()) {
          <p>Agora, é só ficar atento às datas de vencimento dos boletos e contar os dias com {{ name }}</p>
          <notice-box tone="waiting">
            A vaga na viagem só estará garantida após o pagamento do primeiro boleto dentro da data de vencimento.
          </notice-box>
        }
        @if (!isCupomTotal()) {
          <button type="button" class="button" (click)="abrirBoleto()">Informações boleto</button>
        }
        <button type="button" class="button" [class.outlined]="!isCupomTotal()" (click)="stack.backToFirst()">
          Home
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class PagamentoBoletoPage implements OnInit {
  private readonly checkout = inject(CheckoutPedidoService);
  private readonly errors = inject(ModalErrorService);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly usuarios = inject(UsuarioService);
  protected readonly stack = inject(PageStack);

  readonly dadosBoleto = input<EcommerceOrderAnswer>();
  /** A coupon has covered all of it. */
  readonly isCupomTotal = input(false);

  protected readonly name =
    inject(SessionCarrinho).getBeneficiarios()[0] ?? capitalizeWords(this.usuarios.getUsuarioLogado()?.nome ?? '');

  ngOnInit(): void {
    this.checkout.leavePurchase();
  }

  protected async abrirBoleto(): Promise<void> {
    await this.requests.send(
      () => this.usuarios.getBoletoEntrada(this.dadosBoleto()),
      ({ data }) =>
        data ? this.modals.presentOnce('ModalInformacoesBoletoPage', { params: data }) : this.errors.open(),
      this.errors.asAlert,
    );
  }
}
