import { Injectable, inject } from '@angular/core';
import { recordOf } from '../../core/http/answers';
import { MeioPagamentoEnum } from '../../core/ids';
import { OneOrder } from '../../core/payment/one-order';
import { SessionStore } from '../../core/session/session-store';
import { Texts } from '../../core/text/texts';
import { TripsRoutes } from '../../core/trips/trips-routes';
import { isOrdered } from '../product/product-rules';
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
  private readonly oneOrder = inject(OneOrder);
  private readonly produtos = inject(SessionProdutoFatura);
  private readonly session = inject(SessionStore);
  private readonly shop = inject(EcommerceProdutoService);
  private readonly texts = inject(Texts);
  private readonly trips = inject(TripsRoutes);
  private readonly views = inject(TratamentoStackViews);

  /** The order that was taken; or nothing, and then the person has been told why. */
  async finalizar(
    cartao?: EcommerceCardPayload,
    cartaoDois?: EcommerceCardPayload,
  ): Promise<EcommerceOrderAnswer | undefined> {
    try {
      const pix = this.carrinho.acceptedMeans === MeioPagamentoEnum.PIX;
      // The other parent may have ordered, or this phone, whose answer was lost.
      if (await this.isPlaced()) this.oneOrder.refuse();
      const answer = await this.shop.finalizarCompra(pix, cartao, cartaoDois);
      this.dropCart();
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

  /** The proposal says whether it has an order. Without a locator to ask by, only the server can refuse a second one. */
  private async isPlaced(): Promise<boolean> {
    const localizador = this.session.getCustom('localizador');
    const placed = !!localizador && isOrdered(await recordOf(this.trips.getPropostaVelmor(localizador)));
    if (placed) this.dropCart();
    return placed;
  }

  private dropCart(): void {
    this.carrinho.limparCarrinho();
    this.produtos.limparProdutos();
    this.session.setCustom('reservaKit', null);
  }

  private tellRefusal(failure: unknown): void {
    const { message, inner, ocorrencias } = readFailure(failure);
    if (changesCart(ocorrencias)) this.carrinho.outdateSummary();
    if (ocorrencias.length) this.ocorrencias.tratamentoOcorrencias(ocorrencias, inner);
    else this.errors.showAlert('', this.texts.of(message) || 'Ocorreu um erro interno, tente novamente.');
  }
}
