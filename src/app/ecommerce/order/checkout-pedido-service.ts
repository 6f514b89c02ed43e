import { Injectable, inject } from '@angular/core';
import { HttpFailure } from '../../core/http/http-interceptor';
import { MeioPagamentoEnum } from '../../core/ids';
import { SessionStore } from '../../core/session/session-store';
import { SessionProdutoFatura } from '../product/session-produto-fatura';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { changesCart, readFailure } from '../purchase/occurrences';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { TratamentoOcorrencias } from '../purchase/tratamento-ocorrencias';
import { TratamentoStackViews } from '../purchase/tratamento-stack-views';
import { EcommerceCardPayload, EcommerceOrderAnswer } from './order-records';

/** Turns the cart into an order. */
@Injectable({ providedIn: 'root' })
export class CheckoutPedidoService {
  private readonly carrinho = inject(SessionCarrinho);
  private readonly errors = inject(ModalErrorService);
  private readonly ocorrencias = inject(TratamentoOcorrencias);
  private readonly produtos = inject(SessionProdutoFatura);
  private readonly session = inject(SessionStore);
  private readonly shop = inject(EcommerceProdutoService);
  private readonly views = inject(TratamentoStackViews);

  /** The order that was taken; or nothing, and then the person has been told why. */
  async finalizar(
    cartao?: EcommerceCardPayload,
    cartaoDois?: EcommerceCardPayload,
  ): Promise<EcommerceOrderAnswer | undefined> {
    try {
      const pix = this.carrinho.acceptedMeans === MeioPagamentoEnum.PIX;
      const answer = await this.shop.finalizarCompra(pix, cartao, cartaoDois);
      if (!answer.idPagamento) throw new HttpFailure(200, answer);
      this.carrinho.limparCarrinho();
      this.produtos.limparProdutos();
      this.session.setCustom('reservaKit', null);
      return answer;
    } catch (failure) {
      this.tellRefusal(failure);
      return undefined;
    }
  }

  /** For the screens that end a purchase, once they have what they need: no way leads back into it. */
  leavePurchase(): void {
    this.carrinho.forget();
    void this.views.limparTelasAnteriores();
  }

  private tellRefusal(failure: unknown): void {
    const { message, inner, ocorrencias } = readFailure(failure);
    if (changesCart(ocorrencias)) this.carrinho.outdateSummary();
    if (ocorrencias.length) this.ocorrencias.tratamentoOcorrencias(ocorrencias, false, inner);
    else this.errors.showAlert('', message ?? 'Ocorreu um erro interno, tente novamente.');
  }
}
