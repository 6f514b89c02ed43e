/*
 * Closes a purchase with the finished screen and lets the customer open the first slip from it. On
 * start it tells the checkout service that the purchase is left. The order answer comes in as an
 * input and goes back unchanged to the user service when the slip is asked for. What returns is
 * shown elsewhere or in a modal.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { nameText } from '../../core/text/pipes';
import { SlipElsewhere } from '../../core/ticket/slip-elsewhere';
import { EnrolmentDone } from '../../shared/components/checkout/enrolment-done';
import { ModalErrorService } from '../purchase/modal-error-service';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { UsuarioService } from '../purchase/usuario-service';
import { CheckoutPedidoService } from './checkout-pedido-service';
import { EcommerceOrderAnswer } from './order-records';

/** The end of a purchase by bank slip, and of one with nothing left to pay. */
@Component({
  selector: 'page-pagamento-boleto',
  imports: [EnrolmentDone],
  template: `
    <enrolment-done
      [traveller]="name"
      [free]="isCupomTotal()"
      [firstSlipDue]="!isCupomTotal()"
      (slipAsked)="abrirBoleto()"
    />
  `,
})
export class PagamentoBoletoPage implements OnInit {
  private readonly checkout = inject(CheckoutPedidoService);
  private readonly elsewhere = inject(SlipElsewhere);
  private readonly errors = inject(ModalErrorService);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly usuarios = inject(UsuarioService);

  readonly dadosBoleto = input<EcommerceOrderAnswer>();
  /** A coupon has covered all of it. */
  readonly isCupomTotal = input(false);

  /**
   * Built with the page, so before ngOnInit calls leavePurchase. The initializer reads
   * this.usuarios and must stay below that field. The logged-in user's name serves only when the
   * list of beneficiaries has no first entry.
   */
  protected readonly name =
    inject(SessionCarrinho).getBeneficiarios()[0] ?? nameText(this.usuarios.getUsuarioLogado()?.nome ?? '');

  ngOnInit(): void {
    this.checkout.leavePurchase();
  }

  protected async abrirBoleto(): Promise<void> {
    await this.requests.send(
      () => this.usuarios.getBoletoEntrada(this.dadosBoleto()),
      ({ data }) => {
        if (!data) this.errors.open();
        else if (data.linhaDigitavel || !this.elsewhere.openIfAny(data)) {
          // A slip with a linhaDigitavel goes straight to the modal, without asking openIfAny. One
          // without it comes here only when openIfAny returns false.
          this.modals.presentOnce('ModalInformacoesBoletoPage', { params: data });
        }
      },
      this.errors.asAlert,
    );
  }
}
