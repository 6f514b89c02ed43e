/*
 * Shows one product and passes the person's decision to `ProductBuying`, which fills the cart and
 * opens the next page. The product comes from the inputs if there is a proposal with an id, and
 * otherwise from a request by `idProdutoFatura`. Both ways end in the `produtoFatura` signal, from
 * which the template, the background and the cover's state follow. If the request fails, the page
 * goes back, goes on to the next product or stays, depending on the failure and on
 * `isVisualizacao`.
 */
import { Component, OnInit, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { soon } from '../../core/feedback/soon';
import { isClearNo } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { CoverSlides } from '../../shared/components/cover-slides';
import { LoadingRing } from '../../shared/components/loading/loading-ring';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { NaoEncontradoComponent } from '../components/nao-encontrado-component';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { ProductId } from '../purchase/shop-tables';
import { BannerComponent } from './banner-component';
import { CabecalhoComponent } from './cabecalho-component';
import { NextPageButtonComponent } from './next-page-button-component';
import { ProductBuying } from './product-buying';
import { EcommerceProduct, EcommerceProposal, PlanHighlight, ProductTemplate } from './product-records';
import { isPriced } from './product-rules';
import { ProposalConsent, ProposalPurchase } from './proposal-purchase';
import { SecaoComponent } from './secao-component';
import { ValorPagamentoComponent } from './valor-pagamento-component';

/** One thing that the shop sells: the trip, which opens a purchase, or a product on the walk that follows it. */
@Component({
  selector: 'page-ecommerce-produto',
  templateUrl: './ecommerce-produto-page.html',
  styleUrl: './ecommerce-produto-page.css',
  imports: [
    BannerComponent,
    CabecalhoComponent,
    CoverSlides,
    IonContent,
    LoadingRing,
    NaoEncontradoComponent,
    NextPageButtonComponent,
    NotLoaded,
    PageHeader,
    ProposalPurchase,
    SecaoComponent,
    ValorPagamentoComponent,
  ],
})
export class EcommerceProdutoPage implements OnInit {
  private readonly errors = inject(ModalErrorService);
  private readonly loading = inject(LoadingEvent);
  protected readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly shop = inject(EcommerceProdutoService);
  private readonly stack = inject(PageStack);
  /**
   * Made in a field initialiser because `ProductBuying` calls `inject()` itself. The input goes in
   * as a function, since it has no bound value yet; it is read when the next product page opens,
   * as `step() + 1`.
   */
  private readonly buying = new ProductBuying(() => this.nextPage());

  /** With an `id` the page is the trip's; then the next five count. */
  readonly proposta = input<EcommerceProposal | null>();
  readonly produtoProsta = input<EcommerceProduct | null>();
  readonly planoPagamentoRegiaoA = input<PlanHighlight | null>();
  readonly planoPagamentoRegiaoB = input<PlanHighlight | null>();
  readonly localizador = input<string>();
  readonly propostaWM = input<ProposalConsent | null>();
  readonly idProdutoFatura = input<ProductId>();
  /** Counts the pages of a walk. */
  readonly nextPage = input(0);
  readonly removerTelaAnterior = input(false);
  /** For a product that is in the cart: no price, and nothing to decide. */
  readonly isVisualizacao = input(false);

  /**
   * A proposal without an id counts as none, which sends `ngOnInit` to the request.
   */
  protected readonly propostaFatura = computed(() => (this.proposta()?.id ? this.proposta()! : undefined));
  protected readonly produtoFatura = signal<EcommerceProduct | undefined>(undefined);
  protected readonly delayed = signal(false);
  /**
   * Empty while nothing is loaded, so what derives from it needs no check for a missing product.
   */
  protected readonly template = computed<ProductTemplate>(() => this.produtoFatura()?.template ?? {});
  /**
   * The colour is stored without its hash: "ffcc00" becomes "#ffcc00", and an empty or missing one
   * becomes null.
   */
  protected readonly background = computed(() => (this.template().corFundo ? `#${this.template().corFundo}` : null));
  private readonly slides = viewChild(CoverSlides);
  /**
   * Slides that aren't rendered yet count as unturned, so a product with a cover starts on it.
   */
  protected readonly onCover = computed(() => !!this.template().imagemCapa && !this.slides()?.turned());
  /**
   * A template sees only members of its class, not imported functions.
   */
  protected readonly isPriced = isPriced;

  ngOnInit(): void {
    // Each product page starts with the mark cleared; `ProductBuying` sets it once a kit is
    // wanted.
    this.session.setCustom('reservaBrinde', false);
    const tripId = this.propostaWM()?.id;
    // Written only if there is an id, so a page without a consent leaves the stored one alone.
    if (tripId) this.session.setCustom('viagemIdPropostaFatura', tripId);
    // A product handed in beside the proposal is shown in preference to the proposal itself.
    if (this.propostaFatura()) this.produtoFatura.set(this.produtoProsta() ?? this.propostaFatura());
    else void this.loadProduct();
    // `leaveBehind` asks for this, so nobody comes back to a product that was taken; `decline`
    // doesn't.
    if (this.removerTelaAnterior()) void this.stack.removeBelow('EcommerceProdutoPage');
  }

  /**
   * Ionic calls this on each entry, also on coming back to the page; the slides may not exist yet.
   */
  ionViewWillEnter(): void {
    this.slides()?.restore();
  }

  /**
   * `wanted` is true or undefined, just as `NextPageButtonComponent` emits it.
   */
  protected readonly avacarProximoProdutoFatura = singleRun((product: EcommerceProduct, wanted: boolean | undefined) =>
    this.buying.avacarProximoProdutoFatura(product, wanted),
  );

  private async loadProduct(): Promise<void> {
    const id = this.idProdutoFatura();
    if (!id) {
      void this.stack.back();
      return this.errors.open();
    }
    await this.requests.load(() => this.getProduct(id), this.produtoFatura.set, {
      overlay: false,
      // The error is shown in any case, but the page moves only while `requests.shown` holds. A
      // mere view goes back, as it has no walk to continue. Otherwise only a clear no skips the
      // product; after other failures the person stays here.
      failed: async (failure) => {
        this.errors.open(failure);
        if (!this.requests.shown) return;
        if (this.isVisualizacao()) await this.stack.back();
        else if (isClearNo(failure)) await this.goOnWithout();
      },
    });
  }

  /** Holds nobody up for long, since the trip can be bought without it. */
  private getProduct(id: ProductId): Promise<EcommerceProduct> {
    // One promise serves two ends: `soon` limits how long the loading sign waits, while the caller
    // awaits the product itself. If the wait runs out, `delayed` is set and the request goes on.
    const product = this.shop.getProdutoFatura(id, this.isVisualizacao());
    void this.loading.during(() => soon(product)).catch(() => this.delayed.set(true));
    return product;
  }

  /**
   * Drops the product from the walk, unlike a decline. It needs an id, which `loadProduct` has
   * checked before it calls this.
   */
  protected readonly goOnWithout = singleRun(() => this.buying.leaveBehind(this.idProdutoFatura()!));
}
