/*
 * Loads the cart's summary each time the page is entered, and lets the person remove items, add
 * products, change the coupon or plan, and place the order. Summaries from loading, removing an
 * item or changing the coupon go through setResumo, where the handling of occurrences can keep
 * them off the screen. Before ordering, finalizarCompra calls mayOrder, which compares the summary
 * on the screen with the one in SessionCarrinho and loads again if they differ. The order then
 * goes by the card page or straight to the checkout service.
 */
import { Component, OnInit, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../core/feedback/alerts';
import { onTopic } from '../../core/feedback/event-bus';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { QUIETLY, Sending, pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { MeioPagamentoEnum } from '../../core/ids';
import { ReaisPipe } from '../../core/money/money-pipes';
import { PageStack } from '../../core/navigation/page-stack';
import { OrderEnding } from '../../core/payment/order-ending';
import { AssetIcon } from '../../shared/components/asset-icon';
import { AmountDue } from '../../shared/components/checkout/amount-due';
import { SummaryScreen } from '../../shared/components/checkout/summary-screen';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../shared/components/server-markup';
import { CheckoutPedidoService } from '../order/checkout-pedido-service';
import { SuggestedProduct } from '../product/product-records';
import { SessionProdutoFatura } from '../product/session-produto-fatura';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { CouponRemovalImpact } from '../purchase/occurrence-records';
import { outcomeOf } from '../purchase/occurrences';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { CART_REFRESHED, PaginaEcommerceEnum } from '../purchase/shop-tables';
import { TratamentoOcorrencias } from '../purchase/tratamento-ocorrencias';
import { TratamentoStackViews } from '../purchase/tratamento-stack-views';
import { CartItem, CartSummary } from './cart-records';
import { isSameDeal } from './cart-rules';
import { ConfirmacaoRemoverCupom } from './confirmacao-remover-cupom';
import { ListaProdutosFaturaComponent } from './lista-produtos-fatura-component';

/** Between the coupon's sheet and the new total, so that the change is seen. */
const COUPON_PAUSE = 1000;

/** The cart as the server has it: the last look, and the last changes, before the order. */
@Component({
  selector: 'page-resumo-compra',
  templateUrl: './resumo-compra-page.html',
  styleUrl: './resumo-compra-page.css',
  imports: [
    AmountDue,
    AssetIcon,
    EmptyState,
    IonContent,
    ListaProdutosFaturaComponent,
    PageHeader,
    ReaisPipe,
    ServerMarkup,
    SummaryScreen,
  ],
})
export class ResumoCompraPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly carrinho = inject(SessionCarrinho);
  private readonly checkout = inject(CheckoutPedidoService);
  private readonly ending = inject(OrderEnding);
  private readonly errors = inject(ModalErrorService);
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly ocorrencias = inject(TratamentoOcorrencias);
  private readonly requests = pageRequests();
  private readonly shop = inject(EcommerceProdutoService);
  private readonly stack = inject(PageStack);
  private readonly views = inject(TratamentoStackViews);
  private readonly walk = inject(SessionProdutoFatura);

  protected readonly resumoCompra = signal<CartSummary | undefined>(undefined);
  /**
   * Tells that loading has ended, not that it brought a summary: resumoCompra can still be
   * undefined, for instance when setResumo held the summary back.
   */
  protected readonly asked = signal(false);
  protected readonly beneficiarios = signal<readonly string[]>([]);
  /** As of this summary: the plan pages above it may try out others. */
  protected readonly ehPrimeiraParcelaCartao = computed(
    () => !!this.resumoCompra() && this.carrinho.acceptedMeans === MeioPagamentoEnum.CARTAO_CREDITO,
  );

  constructor() {
    // A summary published elsewhere is taken as it is, without setResumo, and only while this page
    // is shown. Otherwise it can be dropped, since entering the page loads a new one.
    onTopic<CartSummary>(CART_REFRESHED, (summary) => this.requests.shown && this.resumoCompra.set(summary));
  }

  ngOnInit(): void {
    void this.views.limparTelasAnteriores();
  }

  async ionViewWillEnter(): Promise<void> {
    // Ionic calls this hook on each return to the page, unlike ngOnInit, so names changed on other
    // pages are picked up here.
    this.beneficiarios.set(this.carrinho.getBeneficiarios());
    await this.getResumoCompra(true);
  }

  protected async getResumoCompra(entering = false): Promise<void> {
    await this.requests.load(
      () => this.shop.getResumoCompra(),
      (summary) => this.setResumo(summary, entering),
      { ...this.errors.asAlert, key: 'summary', whileShown: true },
    );
    this.asked.set(true);
  }

  protected async removerProdutoCarrinho(item: CartItem): Promise<void> {
    if (item.permiteExcluir === 'N') {
      // The || also replaces an empty reason, not just a missing one.
      this.errors.showAlert('Ops!', item.motivoBloqueioExclusao || 'Exclusão do item não permitida.');
    } else if (this.resumoCompra()?.itens?.length === 1) {
      // Counts entries, not pieces: a single item with quantidade 3 is still the last one, and
      // removing it means giving up the purchase.
      await this.confirmacaoAbandonarCompra(item);
    } else {
      await this.change(() => this.shop.deletarProdutoCarrinho(item.id, item.idProdutoComplementado));
    }
  }

  /** Without an item the cart stays on the server, to be taken up again. */
  protected readonly confirmacaoAbandonarCompra = singleRun(async (lastItem?: CartItem) => {
    const abandons = await this.alerts.choose({
      title: 'Deseja realmente abandonar a compra?',
      options: [
        { text: 'Sim', value: true },
        { text: 'Não', value: false },
      ],
      dismissable: false,
    });
    if (!abandons) return;
    if (!lastItem) return this.views.voltarInicioCompra();
    await this.requests.send(
      () => this.shop.deletarProdutoCarrinho(lastItem.id, lastItem.idProdutoComplementado),
      ({ ocorrencias, itens, mensagemErro }) => {
        // A told outcome takes precedence over mensagemErro, so at most one alert is shown.
        const told = outcomeOf(ocorrencias, true);
        // For an emptied cart (itens of length 0) mensagemErro is passed over, as that is what the
        // person asked for. A missing list is not taken as empty, so the message is shown then.
        if (told) this.errors.showAlert(told.title);
        else if (mensagemErro && itens?.length !== 0) this.errors.showAlert(mensagemErro);
        // Reached after an alert too: the purchase is left whichever message came up.
        return this.views.voltarInicioCompra();
      },
      this.changing,
    );
  });

  protected async adicionarProdutos(): Promise<void> {
    await this.requests.send(
      () => this.shop.getProdutosSugerido('A'),
      (products) => this.avancarListagemProdutos(products),
      this.errors.asAlert,
    );
  }

  protected pushPlanosPagamento(): void {
    void this.stack.push('MetodosPagamentoPage');
  }

  protected readonly manipularCupom = async (): Promise<void> => {
    // With a coupon in place, the impact of its removal is fetched first, since the question has
    // to name the bonus products that would go.
    if (!this.resumoCompra()?.cupom) return this.adicionarCupom();
    await this.requests.load(
      () => this.shop.getConfirmarRemocaoCupom(),
      (impact) => this.confirmacaoRemoverCupom(impact),
      this.errors.asAlert,
    );
  };

  protected readonly finalizarCompra = async (): Promise<void> => {
    if (!(await this.mayOrder())) return;
    // Only an exact 0 counts. A missing total is undefined, not 0, so a card purchase then still
    // goes to the card page.
    const isCupomTotal = this.resumoCompra()?.valorTotal === 0;
    // With a total of 0 there is nothing to charge, so even a purchase by credit card skips the
    // card page and is sent without card data.
    if (this.ehPrimeiraParcelaCartao() && !isCupomTotal) {
      await this.stack.push(PaginaEcommerceEnum.PAGAMENTO_CARTAO);
      return;
    }
    await this.requests.send(
      () => this.checkout.finalizar(),
      (dadosBoleto) => {
        // Only an answer that carries a Pix code opens the Pix page; the others open the boleto
        // page.
        const page = dadosBoleto?.pixCopiaECola ? 'PagamentoPixPage' : PaginaEcommerceEnum.PAGAMENTO_BOLETO;
        // finalizar gives undefined once it has told the person why the order was refused, and
        // then no ending is shown.
        return dadosBoleto && this.ending.show({ page, params: { dadosBoleto, isCupomTotal } });
      },
    );
  };

  /** An order is only ever for what the screen shows. After a call that failed, the cart may be something else. */
  private async mayOrder(): Promise<boolean> {
    // Taken before the load below, which may replace the signal's value; read later, it would be
    // compared with itself. There has to be a summary on the screen by now.
    const shown = this.resumoCompra()!;
    // Compares identity, not content: another object with the same items also leads to a new load,
    // and isSameDeal then judges the content.
    if (shown !== this.carrinho.getResumoCompra()) {
      await this.getResumoCompra();
      const now = this.carrinho.getResumoCompra();
      // No summary in the session, or one with occurrences, stops the order here without a further
      // message from this method.
      if (!now || now.ocorrencias?.length) return false;
      // Ids, quantities, total and plan have to match. If an item went from 1 to 2 pieces, the
      // person is told and has to order again.
      if (!isSameDeal(shown, now)) {
        this.errors.showCartChanged();
        return false;
      }
    }
    if (this.carrinho.acceptedMeans) return true;
    await this.stack.push('MetodosPagamentoPage');
    // Comes after the push, so the person is already on the page where the choice is made.
    this.errors.showAlert('', 'Selecione a forma de pagamento');
    return false;
  }

  private setResumo(summary: CartSummary, entering = false): void {
    // A true result means that the summary should not simply be shown. The handling runs first in
    // any case, even when the exception below lets the summary through.
    const stops = this.ocorrencias.tratamentoCarrinho(summary, entering);
    // A cart that waits for another plan is there to be seen and changed, but can't be ordered.
    if (!stops || (entering && this.carrinho.planAsked && summary.itens?.length)) this.resumoCompra.set(summary);
  }

  /**
   * Spreads errors.asAlert while the fields are being set up, so it has to stay below errors.
   * confirmacaoAbandonarCompra, further up, can use it because it reads it only when run.
   */
  private readonly changing: Sending = {
    ...this.errors.asAlert,
    // A summary with items is shown without the handling of occurrences; one that is empty or has
    // no list goes through setResumo, where that handling decides.
    renew: () =>
      this.requests.load(
        () => this.shop.getResumoCompra(),
        // Not accepted: the change may still be carried out, so the order asks once more.
        (summary) => (summary.itens?.length ? this.resumoCompra.set(summary) : this.setResumo(summary, true)),
        { ...QUIETLY, key: 'summary', whileShown: true },
      ),
  };

  private async change(work: () => Promise<CartSummary>): Promise<void> {
    // Passes no entering flag, so the exception for a cart that waits for another plan does not
    // apply: a summary that stops leaves the screen as it was.
    await this.requests.send(work, (summary) => this.setResumo(summary), this.changing);
  }

  private async avancarListagemProdutos(products: readonly SuggestedProduct[]): Promise<void> {
    const [first] = products;
    // An empty list leaves first undefined; the person gets a message, and the products of an
    // earlier walk are kept.
    if (!first)
      return this.modals.presentOnce('AlertMessageComponent', { message: 'Não hà produtos a serem exibidos' });
    // Clears the earlier walk before the new products are stored, and both happen before the page
    // that opens on the first of them.
    this.walk.limparProdutos();
    this.walk.setProdutoFaturaResponseAPI(products);
    await this.stack.push('EcommerceProdutoPage', { idProdutoFatura: first.idProduto });
  }

  private async adicionarCupom(): Promise<void> {
    const summary = await this.modals.present<CartSummary>('EcommerceCupomPage');
    // The sheet was closed without applying a coupon, so there is nothing to show.
    if (!summary) return;
    await this.loading.during(() => new Promise((resolve) => setTimeout(resolve, COUPON_PAUSE)));
    // The page may have been left during the pause. Then neither the summary nor the bonus sheet
    // may appear over another page.
    if (!this.requests.shown) return;
    this.setResumo(summary);
    const produtosBonificados = summary.cupom?.produtosBonificados;
    if (produtosBonificados) this.modals.presentOnce('EcommerceProdutoBonificadoPage', { produtosBonificados });
  }

  private async confirmacaoRemoverCupom(confirmacaoRemocaoCupom: CouponRemovalImpact): Promise<void> {
    const params = { confirmacaoRemocaoCupom };
    const removes = await this.modals.presentComponent<boolean>(ConfirmacaoRemoverCupom, params, { look: 'sheet' });
    // Não gives false and the cross nothing, and both leave the coupon in place.
    if (removes) await this.change(() => this.shop.removerCupom());
  }
}
