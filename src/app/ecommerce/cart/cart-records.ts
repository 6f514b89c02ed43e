/*
 * Describes the cart's summary and its items, as the cart's pages and rules pass them around.
 */
import { Reais } from '../../core/money/money';
import { CartEntry } from '../product/product-records';
import { CouponRemovalImpact, Occurrence } from '../purchase/occurrence-records';
import { ProductId, YesNo } from '../purchase/shop-tables';

export interface CartSummary {
  itens?: CartItem[] | null;
  valorTotal?: Reais;
  planoPagamento?: {
    /** Markup. */
    descricao?: string;
    quantidadeParcelas?: number;
    utilizaDoisCartoes?: YesNo;
    valorMinimoCartao?: Reais;
  } | null;
  cupom?: CouponRemovalImpact | null;
  ocorrencias?: Occurrence[] | null;
  mensagemErro?: string | null;
}

export interface CartItem {
  id: ProductId;
  /**
   * Goes along with id when the item is deleted.
   */
  idProdutoComplementado?: ProductId | null;
  nomeComercial: string;
  quantidade: number;
  valorUnitario: Reais;
  lancamentos?: CartEntry[] | null;
  permiteExcluir: YesNo;
  /**
   * Shown when permiteExcluir is 'N'; if it is empty or missing, the summary page uses a general
   * text instead.
   */
  motivoBloqueioExclusao?: string | null;
  permiteVisualizar: YesNo;
}
