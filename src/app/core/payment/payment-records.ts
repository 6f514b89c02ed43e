import type { Centavos, Reais } from '../money/money';

/** The price in cash or in installments. The total includes the boarding fee. */
export interface PriceBlock {
  valorTotal: Centavos;
  valorNeto?: Centavos;
  margemAgente?: Centavos;
}

/** One plan. Where it has a down payment, that counts as one of `parcelas`. */
export interface CheckoutInstallment {
  parcelas: number;
  entrada?: Centavos;
  /** Each further installment. */
  demais?: Centavos;
  total?: Centavos;
}

export interface CheckoutCoupon {
  id?: number;
  tipoCupom?: string;
  /** The coupon's line and its value, worded by the server. */
  fraseApoio?: string;
  valorApoio?: string;
}

export type PlanList =
  | 'parcelamentos'
  | 'parcelamentosBoleto'
  | 'parcelasAgencia'
  | 'parcelamentosFracionado'
  | 'parcelamentoFracionadoPlus'
  | 'parcelamentoFracionadoPlusTo'
  | 'parcelamentosValorTotalAVistaBoleto'
  | 'parcelamentosValorTotalAVistaCartao'
  | 'parcelamentoFracionadoUmReal';

export type DownPayment =
  'entradaFracionada' | 'entradaFracionadaPlus' | 'entradaFracionadaPlusTo' | 'entradaFracionadaUmReal';

export type InstallmentCount =
  | 'qtdParcelas'
  | 'qtdAgencia'
  | 'qtdParcelasBoleto'
  | 'qtdParcelasValorTotalAVistaBoleto'
  | 'qtdParcelasValorTotalAVistaCartao';

/** What a trip costs today, and every way to pay it. */
export interface ProposalCheckout
  extends
    Partial<Record<PlanList, CheckoutInstallment[]>>,
    Partial<Record<DownPayment, { entrada: Centavos }>>,
    Partial<Record<InstallmentCount, number>> {
  aVista?: PriceBlock;
  aPrazo?: PriceBlock;
  taxaEmbarque?: Centavos;
  /** The seller's discount, already taken off. */
  desconto?: Centavos;
  /** Until when the prices and the promotion hold, worded by the server. */
  validade?: string;
  validadePromocao?: string;
  destinoId?: number;
  minimoParcelas?: number;
  aliquota?: number;
  aliquotaPlus?: number;
  /** The cancellation guarantee, when it was asked for. */
  pgc?: { valorTotal: Centavos };
  pgcDisponivel?: boolean;
  diasPgc?: number;
  cupom?: CheckoutCoupon;
  cupomAtivo?: boolean;
  valorTotalPacerlSemCupom?: Centavos;
  valorTotalAVistaSemCupom?: Centavos;
  /** The one amount of this record that comes in reais. */
  valorMinimoCartao?: Reais;
  pagamentoDoisCartoes?: boolean;
  isPagamentoDoisCartoesAVista?: boolean;
  isPagamentoDoisCartoesAPrazo?: boolean;
}

export interface ContractClause {
  ordem?: number;
  tituloContrato?: string;
  tituloTexto?: string;
  /** Markup. */
  texto?: string;
  /** 1 marks the terms of the cancellation guarantee. */
  pgc?: number;
}

export interface PaymentMethodOption {
  /** The method's id. */
  value: number;
  /** Last part of the keys of its texts. */
  name: string;
  /** "all", "cash" or "installments"; none counts as all. */
  type?: string;
  descricaoApp?: string;
}

export interface PaymentMethodGroup {
  title?: string;
  options?: PaymentMethodOption[];
}

export interface WaitingListMethods {
  /** `metodo` 1 is cash, 2 installments. */
  metodos: { metodo: number; idPagamento: number }[];
}

export interface PartyCoupon {
  /** The code as typed. */
  cupom?: string;
  valor?: Reais;
  novoValor?: Reais;
  fraseApoio?: string;
  valorApoio?: string;
}

/** Whose purchase something belongs to. */
export interface PurchaseOwner {
  propostaId?: number;
  paxId?: number;
}

/** What was chosen on the way to a trip's order. */
export interface PaymentOptions extends PurchaseOwner {
  /** 1 the responsible pays, 2 a financial responsible. */
  paymentResp?: number;
  paymentMethodId?: number;
  /** 1 for cash. */
  installments?: number;
  aliquota?: number;
  pgc?: boolean;
}

/** What the pages of one purchase fetched or made. */
export interface PaymentCache extends PurchaseOwner {
  /** The day on which its prices and terms hold. */
  day?: string;
  agreementTerms?: ContractClause[];
  pgcProposal?: ProposalCheckout;
  pgcTerms?: ContractClause;
  financialResp?: object;
  /** A JPEG as a data address. */
  signature?: string;
  cupom?: CheckoutCoupon;
}

/** The school that was confirmed for a purchase. */
export interface OrderPlace {
  cidade?: number;
  estado?: number;
  escola?: number;
}

/** A card as it was typed. It stays in memory: no log, address or storage gets it. */
export interface CardModel {
  number?: string;
  name?: string;
  expiry?: string;
  cvv?: string;
  /** This card's share when two pay. */
  valorParcial?: Reais;
}

export interface CardPayload {
  numero: string;
  nome?: string;
  /** "MM/YY" */
  validade: string;
  cvv?: string;
  valorParcial?: Centavos;
}

export interface TripOrderPayload extends OrderPlace {
  qtdParcelas?: number;
  pgc?: boolean;
  respPagamento?: number;
  tipoPagamento?: number;
  aliquota?: number;
  cartao?: CardPayload;
  cartaoDois?: CardPayload;
  propostaId?: number;
  cupom?: CheckoutCoupon;
  tipoPedido?: number;
}

/** An order that was taken. */
export interface TripOrderAnswer {
  pedidoRealizado?: { id?: number; pixCopiaECola?: string };
}

/** The responsible as the pages edit him: the date "DD/MM/YYYY", phone and CPF with their masks. */
export interface RespForm {
  birthDate?: string;
  cellphone?: string;
  kinshipId?: number;
  name?: string;
  email?: string;
  rg?: string;
  cpf?: string;
  /** What the form was filled with. Where the person has left it, what is on file by then counts. */
  asRead?: RespForm;
}

/** The responsible as the passenger service has him: the date "YYYY-MM-DD", numbers as digits alone. */
export interface RespRecord {
  nascimentoData?: string;
  respTel?: string;
  parentescoId?: number;
  nome?: string;
  respEmail?: string;
  rg?: string;
  cpf?: string;
}

declare module '../session/session-keys' {
  interface SessionCustom {
    /** These are read and written through `TripPurchase`, which knows whose they are. */
    paymentOptions: PaymentOptions;
    paymentCache: PaymentCache;
    orderedCoupon: PurchaseOwner & { cupom?: CheckoutCoupon };
    /** A trip's coupon, set through `TripPurchase`. A party pack's goes with its purchase, from page to page. */
    cupom: CheckoutCoupon;
    local: OrderPlace;
    destinoId: number;
  }
}
