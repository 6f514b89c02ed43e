/*
 * Turns each step of the shop into one HTTP call: reading products, changing the cart, handling
 * coupons, choosing a plan and placing the order. The cart's id is read from `SessionCarrinho` at
 * each call and travels in the path, among the parameters or in the order itself. Calls that go
 * through `change` also mark the summary at hand as outdated. No answer is stored here, so taking
 * over a new cart id or summary falls to the caller.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf, recordOf } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpFailure, HttpInterceptor, RequestOptions } from '../../core/http/http-interceptor';
import { encryptOrder } from '../../core/payment/order-envelope';
import { SessionStore } from '../../core/session/session-store';
import { CartSummary } from '../cart/cart-records';
import { EcommerceCardPayload, EcommerceOrderAnswer, EcommerceOrderPayload } from '../order/order-records';
import { PaymentParams, PaymentPlanSet, PaymentsPreview } from '../plan/plan-records';
import { CartItemAnswer, CartItemPayload, EcommerceProduct, SuggestedProduct } from '../product/product-records';
import { CouponRemovalImpact } from './occurrence-records';
import { SessionCarrinho } from './session-carrinho';
import { CartId, ProductId, YesNo } from './shop-tables';
import { UsuarioService } from './usuario-service';

const SHOP = `${environment.Tormi}/compra`;

/** Before the first item there is no cart, and the server wants the word "null" in its place. */
const piece = (id: CartId | null | undefined): string => encodeURIComponent(String(id));

/** The shop's calls, all about the cart of `SessionCarrinho`. Occurrences inside an answer are left to the caller. */
@Injectable({ providedIn: 'root' })
export class EcommerceProdutoService {
  private readonly carrinho = inject(SessionCarrinho);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly http = inject(HttpInterceptor);
  private readonly session = inject(SessionStore);
  private readonly usuarios = inject(UsuarioService);

  async getProdutoFatura(id: ProductId, viewOnly = false): Promise<EcommerceProduct> {
    // `viewOnly` sends "N" for `montarComValores`; otherwise the parameter is left undefined.
    const options = this.withCart({ montarComValores: viewOnly ? 'N' : undefined });
    const product = await recordOf(this.http.get<EcommerceProduct>(`${SHOP}/produto/${piece(id)}`, options));
    // An answer with neither id nor template holds no product, so it is raised as a failure
    // although the request itself succeeded. Either one of them is enough to pass.
    if (!product.id && !product.template) throw new HttpFailure(200, product);
    // The walk knows it by this id: the answer may lack it, or have it as a text.
    return { ...product, id };
  }

  async adicionarItemCarrinhoCompra(item: CartItemPayload): Promise<CartItemAnswer> {
    // Goes along as a parameter, and is undefined when nobody is logged in.
    const idUsuario = this.usuarios.getUsuarioLogado()?.id;
    const address = `${SHOP}/carrinho/adicionar-item/${this.cartPiece()}`;
    return this.change(this.http.post(address, item, this.options({ idUsuario })));
  }

  /** "A" lists complements and other products alike. */
  async getProdutosSugerido(listarComplementares?: YesNo | 'A'): Promise<SuggestedProduct[]> {
    // Reads only, so the summary at hand stays valid.
    return listOf(this.http.get(`${SHOP}/produto-sugerido`, this.withCart({ listarComplementares })));
  }

  /**
   * Even this read outdates the summary at hand: from the moment it is asked for, the old one no
   * longer counts, and the new one has to be taken over by the caller.
   */
  async getResumoCompra(): Promise<CartSummary> {
    return this.change(this.http.get(`${SHOP}/resumo`, this.withCart()));
  }

  async aplicarCupomCarrinhoCompra(codigoCupom: string): Promise<CartSummary> {
    return this.change(this.http.post(`${SHOP}/aplicar-cupom`, { codigoCupom }, this.withCart()));
  }

  /**
   * Only asks what removing the coupon would bring about; the cart changes with `removerCupom`.
   * That is why it does not go through `change`.
   */
  async getConfirmarRemocaoCupom(): Promise<CouponRemovalImpact> {
    const address = `${environment.Tormi}/carrinho/cupom/impacto-remocao/${this.cartPiece()}`;
    return recordOf(this.http.get<CouponRemovalImpact>(address, this.options()));
  }

  async removerCupom(): Promise<CartSummary> {
    return this.change(this.http.delete(`${SHOP}/carrinho/cupom`, this.withCart()));
  }

  async deletarProdutoCarrinho(id: ProductId, idProdutoComplementado?: ProductId | null): Promise<CartSummary> {
    // Names the product that the removed one complements, if there is one; without it an empty
    // object is sent. The body is added to the options because `delete` gets no body argument of
    // its own here.
    const body = idProdutoComplementado ? { idProdutoComplementado } : {};
    return this.change(this.http.delete(`${SHOP}/carrinho/excluir-item/${piece(id)}`, { ...this.withCart(), body }));
  }

  async atualizarCarrinho(): Promise<CartSummary> {
    return this.change(this.http.patch(`${SHOP}/atualizar-carrinho`, {}, this.withCart()));
  }

  /**
   * Lists the plans without choosing one, so the summary is left alone; `getPagamentos` is the
   * call that outdates it.
   */
  async getPlanosPagamento(): Promise<PaymentPlanSet> {
    return recordOf(this.http.get<PaymentPlanSet>(`${SHOP}/planos-pagamento`, this.withCart()));
  }

  /** Not only asks: the plan becomes the cart's. */
  async getPagamentos(params: PaymentParams): Promise<PaymentsPreview> {
    return this.change(this.http.post(`${SHOP}/plano-pagamento/${this.cartPiece()}`, params, this.options()));
  }

  /** Resolves only for an order that was taken. */
  async finalizarCompra(
    pix: boolean,
    cartao?: EcommerceCardPayload,
    cartaoDois?: EcommerceCardPayload,
  ): Promise<EcommerceOrderAnswer> {
    // `reservaKit` is filled only when the cart has a kit and the session holds a value for it; a
    // value kept from before is sent as null once the kit is gone. `listaEspera` becomes a plain
    // true or false, whatever the session holds.
    const order: EcommerceOrderPayload = {
      idSessaoCompra: this.carrinho.getIdSessaoCompra(),
      cartao,
      localizador: this.session.getCustom('localizador') ?? undefined,
      pix,
      cartaoDois,
      reservaKit: (this.carrinho.hasKit() && this.session.getCustom('reservaKit')) || null,
      listaEspera: !!this.session.getCustom('listaEspera'),
    };
    const address = `${environment.Tormi}/usuarios/${piece(this.usuarios.getUsuarioLogado()?.id)}/pedido-ecommerce`;
    // The one call here that sets `timeout` to false.
    const options = { headers: this.headerRoute.headerUserApp(), timeout: false } as const;
    const answer = await recordOf(
      this.http.post<EcommerceOrderAnswer>(address, { pedido: encryptOrder(order) }, options),
    );
    // An answer without a payment id does not count as an order, even if the request succeeded;
    // the failure carries the answer, so the caller can still look into it. Nothing here empties
    // the cart after a success.
    if (!answer.idPagamento) throw new HttpFailure(200, answer);
    return answer;
  }

  /** Whatever comes of such a call, the summary at hand counts for nothing until the next one is taken. */
  private change<T>(answer: Promise<T>): Promise<T> {
    // Runs at once, before the answer is awaited, so the summary is outdated even if the call
    // fails: the server may have changed the cart all the same.
    this.carrinho.outdateSummary();
    return recordOf(answer);
  }

  private cartPiece(): string {
    return piece(this.carrinho.getIdSessaoCompra());
  }

  /**
   * For addresses that take the cart as a parameter; those that carry it in the path use
   * `cartPiece` with plain `options`. The extra parameters are spread last and would win over the
   * cart's id under the same name.
   */
  private withCart(params?: RequestOptions['params']): RequestOptions {
    return this.options({ idSessaoCompra: this.carrinho.getIdSessaoCompra(), ...params });
  }

  /**
   * Asks for the headers anew on each call, so they are not kept from one request to the next.
   */
  private options(params?: RequestOptions['params']): RequestOptions {
    return { headers: this.headerRoute.headerUserApp(), params };
  }
}
