import { ProductId } from '../purchase/shop-tables';
import { SuggestedProduct } from './product-records';

/** The products that are still to be offered, in their order. Each stands in it once, or the walk would go in circles. */
export class ProductWalk {
  private idsProdutosFatura: ProductId[] = [];
  private produtosComplementares: SuggestedProduct[] = [];

  setIdsProdutosFatura(ids: readonly ProductId[]): void {
    this.idsProdutosFatura = [...new Set([...this.idsProdutosFatura, ...ids])];
  }

  getIdsProdutosFatura(): readonly ProductId[] {
    return this.idsProdutosFatura;
  }

  setProdutosComplementares(entries: readonly SuggestedProduct[]): void {
    this.produtosComplementares.push(...entries);
  }

  getProdutosComplementares(): readonly SuggestedProduct[] {
    return this.produtosComplementares;
  }

  /** The product that this one complements. */
  getProdutoComplementar(id: ProductId): ProductId | null {
    return this.produtosComplementares.find(({ idProduto }) => idProduto === id)?.idProdutoComplementado ?? null;
  }

  /** Complements come right behind their product; those of a product outside the walk become the walk. */
  setIdsProdutosFaturaComplementares(id: ProductId, ids: readonly ProductId[]): void {
    const complements = new Set(ids);
    if (!this.idsProdutosFatura.includes(id)) {
      this.idsProdutosFatura = [...complements];
      return;
    }
    complements.delete(id);
    this.idsProdutosFatura = this.idsProdutosFatura
      .filter((each) => !complements.has(each))
      .flatMap((each) => (each === id ? [each, ...complements] : [each]));
  }

  removerProdutoFatura(id: ProductId): void {
    this.idsProdutosFatura = this.idsProdutosFatura.filter((each) => each !== id);
    this.produtosComplementares = this.produtosComplementares.filter(({ idProduto }) => idProduto !== id);
  }

  isUltimoProdutoExibido(id: ProductId): boolean {
    return this.getProximoProdutoExibido(id) === undefined;
  }

  /** The first one for a product outside the walk; nothing after the last. */
  getProximoProdutoExibido(id: ProductId): ProductId | undefined {
    return this.idsProdutosFatura[this.idsProdutosFatura.indexOf(id) + 1];
  }

  limparProdutos(): void {
    this.idsProdutosFatura = [];
    this.produtosComplementares = [];
  }

  setProdutoFaturaResponseAPI(items: readonly SuggestedProduct[]): void {
    this.setIdsProdutosFatura(items.map(({ idProduto }) => idProduto));
    this.setProdutosComplementares(items.filter(({ idProdutoComplementado }) => idProdutoComplementado));
  }
}
