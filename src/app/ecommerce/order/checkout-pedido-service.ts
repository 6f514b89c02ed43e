import { Injectable, inject } from '@angular/core';
import { recordOf } from '../../core/http/answers';
import { MeioPagamentoEnum } from '../../core/ids';
import { OneOrder, SentMark, sentMarks } from '../../core/payment/one-order';
import { SHOP_ORDERS_IN_DOUBT } from '../../core/session/belongings';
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
  private readonly sentFor = sentMarks(SHOP_ORDERS_IN_DOUBT);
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
      const localizador = this.session.getCustom('localizador');
      // Not the locator: brothers on one trip share it, and it may be typed in other letters.
      const sent = this.sentFor(`${this.session.getTraveller()?.id}/${this.session.getProposal()?.id}`);
      if (localizador) await this.refuseSecond(localizador, sent);
      const answer = await this.oneOrder.send(sent, () => this.shop.finalizarCompra(pix, cartao, cartaoDois));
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

  /** The other parent may have ordered, or this phone, whose answer was lost: the proposal says whether it has an order. */
  private async refuseSecond(localizador: string, sent: SentMark): Promise<void> {
    const proposal = await this.oneOrder.earlier(sent, () => recordOf(this.trips.getPropostaVelmor(localizador)));
    if (!proposal || !isOrdered(proposal)) return;
    this.dropCart();
    this.oneOrder.refuse();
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
