import { Reais } from '../../core/money/money';
import { Occurrence } from '../purchase/occurrence-records';
import { CartId, ProductId, YesNo } from '../purchase/shop-tables';

/** How the server wants a product to be shown. All texts are markup, but for a section's `descricao`. */
export interface ProductTemplate {
  imagemCapa?: string | null;
  imagemCabecalho?: string | null;
  /** A hex colour without its "#". */
  corFundo?: string | null;
  descricao?: string | null;
  secoes?: ProductSection[] | null;
  descricaoRodape?: string | null;
}

export interface ProductSection {
  titulo?: string;
  iconeTitulo?: string | null;
  descricao?: string | null;
  imagens?: { endereco: string }[] | null;
  marcadores?: { descricao: string }[] | null;
}

export interface PlanHighlight {
  /** Markup. */
  descricaoDestaque?: string;
  valorSemDesconto?: Reais | null;
}

/** A line that makes up a price; negative for a discount. */
export interface CartEntry {
  tipo: { nome: string };
  valor: Reais;
}

/** A price of 0 counts as none. */
export interface EcommerceProduct {
  id: ProductId;
  template?: ProductTemplate | null;
  planoPagamentoRegiaoA?: PlanHighlight | null;
  planoPagamentoRegiaoB?: PlanHighlight | null;
  valorUnitario?: Reais | null;
  valorComDescontoPromocao?: Reais | null;
  descricaoCondicaoGarantida?: string | null;
  terminoCondicaoGarantidaCliente?: string | null;
  lancamentos?: CartEntry[] | null;
  bonificado?: YesNo;
  /** "PGC" the cancellation guarantee, "KITP3" the kit, "TXEMB" the boarding fee. */
  codigoCategoria?: string;
}

/** The trip, as the first product of a purchase. */
export interface EcommerceProposal extends EcommerceProduct {
  pedidoApp?: { status?: number } | null;
  /** `tipoTransporte` is "A" by air, "R" by road, "T" a transfer. */
  contrato?: { tipoTransporte?: string; cidadeEmbarque?: string; publicoAlvo?: string } | null;
}

export interface SuggestedProduct {
  idProduto: ProductId;
  idProdutoComplementado?: ProductId | null;
}

/** The trip by its locator, or a product. */
export type CartItemPayload =
  { id: string | undefined; tipo: 'L' } | { id: ProductId; tipo: 'P'; idProdutoComplementado?: ProductId };

export interface CartItemAnswer {
  idSessaoCompra?: CartId;
  complementos?: SuggestedProduct[] | null;
  ocorrencias?: Occurrence[] | null;
}
