import { Injectable, inject } from '@angular/core';
import { MeioPagamentoEnum } from '../../core/ids';
import { SessionStore } from '../../core/session/session-store';
import { CartSummary } from '../cart/cart-records';
import { InstallmentOption, MetodoPagamentoEnum, PaymentParams, PaymentPlan } from '../plan/plan-records';
import { EcommerceProduct } from '../product/product-records';
import { isKit } from '../product/product-rules';
import { CartId, ProductId } from './shop-tables';

/** What the person chose on the way through the shop; the cart itself is on the server. It goes with the trip. */
@Injectable({ providedIn: 'root' })
export class SessionCarrinho {
  private idSessaoCompra: CartId | null = null;
  private produtosFaturaSelecionados: EcommerceProduct[] = [];
  private planoPagamentoSelecionado: PaymentPlan | null = null;
  private opcaoParcelamentoSelecionado: InstallmentOption | null = null;
  private meioPagamentoSelecionadoPrimeiraParcela: MeioPagamentoEnum | null = null;
  private meioPagamentoSelecionadoDemaisParcelas: MeioPagamentoEnum | null = null;
  private metodoPagamentoSelecioonado: MetodoPagamentoEnum | null = null;
  private beneficiarios: string[] = [];
  private resumoCompra: CartSummary | null = null;

  /**
   * The first installment's means as the server has it, which is what an order is placed with. The selected one
   * changes with every tap on the plan pages, whether or not the person goes through with it.
   */
  acceptedMeans: MeioPagamentoEnum | null = null;
  /** An occurrence has led to the choice of a plan, and no summary was accepted since. */
  planAsked = false;

  constructor() {
    inject(SessionStore).onTripChange(() => this.forget());
  }

  setIdSessaoCompra(id: CartId): void {
    if (id === this.idSessaoCompra) return;
    this.idSessaoCompra = id;
    this.acceptedMeans = null;
    this.limparProdutosFaturaSelecionados();
  }

  getIdSessaoCompra(): CartId | null {
    return this.idSessaoCompra;
  }

  getProdutosFaturaSelecionados(): readonly EcommerceProduct[] {
    return this.produtosFaturaSelecionados;
  }

  getIdsProdutosSugeridosSelecionados(): ProductId[] {
    return this.produtosFaturaSelecionados.map(({ id }) => id);
  }

  adicionarProdutoFatura(product: EcommerceProduct): void {
    if (!this.getIdsProdutosSugeridosSelecionados().includes(product.id)) this.produtosFaturaSelecionados.push(product);
  }

  removerProdutoFatura(product: EcommerceProduct): void {
    this.produtosFaturaSelecionados = this.produtosFaturaSelecionados.filter(({ id }) => id !== product.id);
  }

  limparProdutosFaturaSelecionados(): void {
    this.produtosFaturaSelecionados = [];
  }

  setMetodoPagamento(method: MetodoPagamentoEnum): void {
    this.metodoPagamentoSelecioonado = method;
  }

  getMetodoPagamento(): MetodoPagamentoEnum | null {
    return this.metodoPagamentoSelecioonado;
  }

  setPlanoPagamento(plan: PaymentPlan | null): void {
    this.planoPagamentoSelecionado = plan;
  }

  getPlanoPagamentoSelecionado(): PaymentPlan | null {
    return this.planoPagamentoSelecionado;
  }

  setOpcaoParcelamentoSelecionado(option: InstallmentOption | null): void {
    this.opcaoParcelamentoSelecionado = option;
  }

  getOpcaoParcelamento(): InstallmentOption | null {
    return this.opcaoParcelamentoSelecionado;
  }

  /** Always both, so that none is left over from another plan. */
  setMeiosPagamento(first: MeioPagamentoEnum | null, others: MeioPagamentoEnum | null = null): void {
    this.meioPagamentoSelecionadoPrimeiraParcela = first;
    this.meioPagamentoSelecionadoDemaisParcelas = others;
  }

  getMeioPagamentoSelecionadoPrimeiraParcela(): MeioPagamentoEnum | null {
    return this.meioPagamentoSelecionadoPrimeiraParcela;
  }

  getMeioPagamentoSelecionadooDemaisParcelas(): MeioPagamentoEnum | null {
    return this.meioPagamentoSelecionadoDemaisParcelas;
  }

  /** Nothing before a plan was chosen. */
  getParamsPagamento(): PaymentParams | null {
    if (!this.planoPagamentoSelecionado) return null;
    return {
      idOpcaoPagamento: this.planoPagamentoSelecionado.opcaoPagamento.id,
      meioPagamentoPrimeiraParcela: this.meioPagamentoSelecionadoPrimeiraParcela,
      meioPagamentoDemaisParcelas: this.meioPagamentoSelecionadoDemaisParcelas,
      numeroParcela: this.opcaoParcelamentoSelecionado?.opcaoParcela,
    };
  }

  adicionarBeneficiario(name: string): void {
    this.beneficiarios = [...this.beneficiarios, name];
  }

  getBeneficiarios(): readonly string[] {
    return this.beneficiarios;
  }

  limparBeneficiarios(): void {
    this.beneficiarios = [];
  }

  setResumoCompra(summary: CartSummary): void {
    this.resumoCompra = summary;
    this.planAsked = false;
  }

  /** The one summary that an order would be for; none while the server's cart may be another. */
  getResumoCompra(): CartSummary | null {
    return this.resumoCompra;
  }

  /** To be called whenever the server's cart may have changed. */
  outdateSummary(): void {
    this.resumoCompra = null;
  }

  /** Whether the cart has a kit that was put into it here, and so has its sizes. */
  hasKit(): boolean {
    const kits = this.produtosFaturaSelecionados.filter(isKit).map(({ id }) => String(id));
    return !!this.resumoCompra?.itens?.some(({ id }) => kits.includes(String(id)));
  }

  /** Beneficiaries stay, for the screen that ends the purchase. */
  limparCarrinho(): void {
    this.idSessaoCompra = this.metodoPagamentoSelecioonado = this.acceptedMeans = null;
    this.planoPagamentoSelecionado = this.opcaoParcelamentoSelecionado = null;
    this.planAsked = false;
    this.setMeiosPagamento(null);
    this.limparProdutosFaturaSelecionados();
    this.outdateSummary();
  }

  forget(): void {
    this.limparCarrinho();
    this.limparBeneficiarios();
  }
}
