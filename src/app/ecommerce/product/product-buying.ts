import { inject } from '@angular/core';
import { EVENTS } from '../../core/app-constants';
import { onTopic } from '../../core/feedback/event-bus';
import { pageRequests } from '../../core/feedback/page-requests';
import { soon } from '../../core/feedback/soon';
import { isClearNo } from '../../core/http/answers';
import { HttpFailure } from '../../core/http/http-interceptor';
import { pagePresence } from '../../core/navigation/page-hooks';
import { PageParams } from '../../core/navigation/page-loader';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { outcomeOf } from '../purchase/occurrences';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { ProductId } from '../purchase/shop-tables';
import { TratamentoOcorrencias } from '../purchase/tratamento-ocorrencias';
import { CartItemAnswer, EcommerceProduct } from './product-records';
import { isKit } from './product-rules';
import { SessionProdutoFatura } from './session-produto-fatura';

/** Pages of other features that have a say before something goes into the cart, by the topic that they answer on. */
const DETOURS = {
  [EVENTS.continueShopProcess]: ['ResponsiblePersonalDataPage', { isFluxoVelmor: true }],
  adicionarProdutoCarrinho: ['PaymentPgcTermsPage', { isVelmor: true }],
  adicionarVestuarioCarrinho: ['GiftOrderPage', { isVelmor: true }],
} satisfies Record<string, [string, PageParams]>;
type Detour = keyof typeof DETOURS;

const GUARANTEE = 'PGC';

/** Puts what one product page shows into the cart, and moves the walk on. To be made while the page is constructed. */
export class ProductBuying {
  private readonly carrinho = inject(SessionCarrinho);
  private readonly errors = inject(ModalErrorService);
  private readonly ocorrencias = inject(TratamentoOcorrencias);
  private readonly page = pagePresence();
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly shop = inject(EcommerceProdutoService);
  private readonly stack = inject(PageStack);
  private readonly walk = inject(SessionProdutoFatura);
  /** Declined products stay in the stack and hear the topics too: only the page that asked takes the answer. */
  private awaited?: { topic: string; then: (answer: unknown) => unknown };
  /** The product could not be taken, but the next try may go well. */
  private wasHeldUp = false;

  constructor(private readonly step: () => number) {
    for (const topic of Object.keys(DETOURS)) {
      onTopic(topic, (answer) => {
        const { awaited } = this;
        if (awaited?.topic !== topic) return;
        this.awaited = undefined;
        awaited.then(answer);
      });
    }
  }

  async registerResponsible(localizador: string | undefined): Promise<void> {
    await this.detour(EVENTS.continueShopProcess, () => this.adicionarProposta(localizador));
  }

  async adicionarProposta(localizador: string | undefined): Promise<void> {
    const add = (): Promise<CartItemAnswer> => {
      this.walk.limparProdutos();
      return this.shop.adicionarItemCarrinhoCompra({ id: localizador, tipo: 'L' });
    };
    await this.requests.send(add, (answer) => this.beginWalk(answer), this.errors.asAlert);
  }

  async avacarProximoProdutoFatura(product: EcommerceProduct, wanted: boolean | undefined): Promise<void> {
    const answered = (accepted: unknown): Promise<unknown> => (accepted ? this.add(product) : this.decline(product.id));
    if (wanted && product.codigoCategoria === GUARANTEE) {
      await this.detour('adicionarProdutoCarrinho', () => this.add(product));
    } else if (wanted && isKit(product)) {
      this.session.setCustom('reservaBrinde', true);
      await this.detour('adicionarVestuarioCarrinho', (accepted) =>
        accepted === undefined ? this.holdUp(product) : answered(accepted),
      );
    } else {
      await answered(wanted);
    }
  }

  private async detour(topic: Detour, then: (answer: unknown) => unknown): Promise<void> {
    const [page, params] = DETOURS[topic];
    this.awaited = { topic, then };
    await this.stack.push(page, params);
  }

  private async beginWalk(answer: CartItemAnswer): Promise<void> {
    // What an occurrence leads to is about this cart.
    if (answer.idSessaoCompra) this.carrinho.setIdSessaoCompra(answer.idSessaoCompra);
    if (this.ocorrencias.tratamentoOcorrencias(answer.ocorrencias)) return;
    if (!answer.idSessaoCompra) throw new HttpFailure(200, answer);
    this.walk.setProdutoFaturaResponseAPI(answer.complementos ?? []);
    // The trip can be bought without suggestions too, but then they are never offered.
    await this.requests.load(
      () => soon(this.shop.getProdutosSugerido(), 15_000),
      (suggested) => this.walk.setProdutoFaturaResponseAPI(suggested),
      this.errors.asAlert,
    );
    await this.open(this.walk.getIdsProdutosFatura()[0], false);
  }

  private add(product: EcommerceProduct): Promise<boolean> {
    const { id } = product;
    const idProdutoComplementado = this.walk.getProdutoComplementar(id) ?? undefined;
    const added = async ({ ocorrencias, complementos }: CartItemAnswer): Promise<void> => {
      if (this.ocorrencias.tratamentoOcorrencias(ocorrencias)) {
        if (outcomeOf(ocorrencias)?.action === 'refresh') await this.holdUp(product);
        return;
      }
      if (complementos?.length) {
        const ids = complementos.map(({ idProduto }) => idProduto);
        this.walk.setIdsProdutosFaturaComplementares(id, ids);
        this.walk.setProdutosComplementares(complementos);
      }
      await this.leaveBehind(id);
    };
    const failed = async (failure: unknown): Promise<void> => {
      this.errors.open(failure);
      await this.holdUp(product, isClearNo(failure));
    };
    // Noted before the answer, which may be lost although the product is in; the summary has the last word.
    this.carrinho.adicionarProdutoFatura(product);
    return this.requests.send(
      () => this.shop.adicionarItemCarrinhoCompra({ id, tipo: 'P', idProdutoComplementado }),
      added,
      { failed },
    );
  }

  /** A gift has no "Não, obrigado". What is refused, or fails again, must not keep the trip from being bought. */
  private async holdUp({ id, bonificado }: EcommerceProduct, refused = false): Promise<void> {
    const isOver = refused || this.wasHeldUp;
    this.wasHeldUp = true;
    if (bonificado === 'S' && isOver) await this.decline(id);
  }

  /** The person can come back to what was declined. */
  decline(id: ProductId): Promise<void> {
    return this.open(this.walk.getProximoProdutoExibido(id), false);
  }

  /** What was taken, or can't be had, is not offered again. */
  leaveBehind(id: ProductId): Promise<void> {
    const next = this.walk.getProximoProdutoExibido(id);
    this.walk.removerProdutoFatura(id);
    return this.open(next, true);
  }

  private async open(next: ProductId | undefined, removerTelaAnterior: boolean): Promise<void> {
    this.awaited = undefined;
    if (this.page.gone) return;
    await (next === undefined
      ? this.stack.push('MetodosPagamentoPage', { removerTelaAnterior })
      : this.stack.push('EcommerceProdutoPage', {
          idProdutoFatura: next,
          removerTelaAnterior,
          nextPage: this.step() + 1,
        }));
  }
}
