import { Reais } from '../money/money';

/** What is on sale for the parties and outings of a trip, or why nothing is. */
export interface PartyPacksResponse extends PartyRefusal {
  /** The first one counts. */
  viagensPacotes?: PartyPackOffer[];
  toggleCupomBaladasLiberado?: boolean;
  /** The extras are on sale. */
  toggleVendaIngressos?: boolean;
  toggleExibicaoDataFestas?: boolean;
  /** Categories of extras that are sold with the free pass only. */
  ingressoOnlyFreepass?: number[];
  /** Percent off a free pass that is paid at once. */
  porcentagemDesconto?: number;
}

/** Any answer may be a refusal instead. */
export interface PartyRefusal {
  error?: unknown;
  message?: string;
}

export interface PartyPackOffer {
  /** The day on which its prices hold; noted by the app. */
  offeredOn?: string;
  checkinId: number;
  /** Counts where the pack names none. */
  destinoId?: number;
  isFreepassAtivo?: boolean;
  toggleExibicaoDataFestas?: boolean;
  pacoteDisponivel: PartyPack;
}

export interface PartyPack {
  id: number;
  destinoId?: number;
  /** The server spells the field so. */
  opcoesPagameto?: PartyPaymentForms;
  passeiosBaladas?: PartyItem[];
  /** The extras. */
  passeiosBaladasAdicionais?: PartyItem[];
  /** What comes free with single parties, and with the free pass. Goes into the order as it came. */
  passeiosBaladasCortesias?: unknown[];
  passeiosBaladasCortesiasFreepass?: unknown[];
  cortesiaTotal?: boolean;
  valorFreepass?: Reais;
  valorFreepassFormatado?: string;
  /** One instalment by card. */
  valorFreepassParcelado?: Reais;
}

export interface PartyPaymentForms {
  cartao?: boolean;
  boleto?: boolean;
  pix?: boolean;
  /** The most instalments; `cartao` is for the free pass. */
  parcelas?: { cartao?: number; cartaoIndividual?: number; boleto?: number; pix?: number };
}

/** `grupo` of a party or an extra. */
export const ExtraGroup = {
  BALADAS: 'B',
  CAMAROTE: 'C',
  FOTOS: 'F',
  ILIMITADO: 'I',
  PASSEIOS: 'P',
  UNITARIO: 'U',
  LOJA_TAVRIN: 'L',
  FRETE: 'T',
  TRANSFER: 'R',
  ENTREGA: 'E',
} as const;
export type ExtraGroup = (typeof ExtraGroup)[keyof typeof ExtraGroup];

/** A party or an extra. The odd spellings are the server's. */
export interface PartyItem {
  id: number;
  /** The id that an order names. */
  passeioBaladaId: number;
  passeioBaladaComercial?: string;
  passeioBaladaData?: string;
  grupo?: ExtraGroup;
  categoria?: number | string;
  comprada?: boolean;
  cortesiaInidividual?: boolean;
  cortesiaFreepass?: boolean;
  ordemCortesia?: number;
  /** "S" on a party that comes with attractions. */
  atracoesVinculadas?: string;
  /** Prices in the tier on sale, then in the second and the third. */
  valorIndividual?: Reais;
  valorFreepass?: Reais;
  valorIndividualSegundoLote?: Reais;
  valorFrepassSegundoLote?: Reais;
  valorIndividualTerceiroLote?: Reais;
  valorFrepassTerceiroLote?: Reais;
  /** One instalment by card; `totalBlr` is the price when paid at once. */
  valorIndividualFront?: SplitAmount;
  valorFreepassFront?: SplitAmount & { totalBlr?: SplitAmount };
  urlCard?: string;
  flyerUrl?: string;
  /** Markup. */
  descricao?: string;
  descricaoFreepass?: string;
  saibaMais?: string;
  saibaMaisUrl?: string;
  /** The marks of the purchase pages: ticked, locked, not shown. */
  checked?: boolean;
  disabled?: boolean;
  hide?: boolean;
}

/** An amount to print: what stands before the comma, and what behind it. */
export interface SplitAmount {
  valor?: number | string;
  centavos?: number | string;
}

/** The sales tiers of a pack, with the texts that advertise it. */
export interface PartyPackTiers extends PartyRefusal {
  lotes?: PartyPackTier[];
  textoPromocao?: PartyPromotion;
  /** A picture of the prices by tier. */
  link?: string;
}

export interface PartyPromotion {
  /** These two are markup. */
  titulo?: string;
  subtitulo?: string;
  textoFreePass?: Partial<Record<`parte${'Um' | 'Dois' | 'Tres' | 'Quatro' | 'Cinco' | 'Seis' | 'Sete'}`, string>>;
  textoIndividual?: { textoUm?: string; textoDois?: string; textoTres?: string };
  vantagens?: { imagem?: string; texto?: string }[];
  textoCortesia?: string[];
  imgValorFreepass?: string;
}

export interface PartyPackTier {
  /** 1, 2 or 3. */
  lote: number;
  /** 1 for the tier on sale. */
  ativo?: number;
  texto1?: string;
  texto2?: string;
  validade?: string;
  qtdParcela?: number;
  valorParcelaFormatada?: string;
  valorAVistaFormatada?: string;
}

/** What a passenger has ordered. */
export interface PurchasedPacks extends PartyRefusal {
  pacotesPendentes?: PurchasedPack[];
  pacotesAprovados?: PurchasedPack[];
  pacotesCancelados?: PurchasedPack[];
  /** More can be bought. */
  pacoteAtivo?: boolean;
  toggleExibicaoDataFestas?: boolean;
  reembolso?: RefundInfo;
}

export interface PurchasedPack {
  id: number;
  /** One of `OrderStatus`. */
  status: number;
  freepass?: boolean;
  /** 18 bank slip, 1505 PIX, 392 card. */
  pagamentoTipoId?: number;
  pedidoData?: string;
  codigoPix?: string;
  passeiosBaladas?: {
    passeioBaladaComercial?: string;
    passeioBaladaData?: string;
    cortesia?: boolean;
    fotoUrl?: string;
  }[];
}

export interface RefundInfo {
  reembolsoSolicitado?: boolean;
  reembolsoHabilitado?: boolean;
  pedidoId?: number;
  /** The money is deposited, so a bank account is needed; otherwise it goes back to the card. */
  solicitarDadosCartao?: boolean;
  baladas?: { passeioBalada?: string; valor: Reais }[];
  /** The refund pages add these two. */
  checkinId?: number;
  dadosCartao?: RefundBankData;
}

/** A bank account as it was typed. */
export interface RefundBankData {
  /** Checking or savings. */
  tipoConta: 'C' | 'P';
  nomeBanco: string;
  agencia: string;
  conta: string;
  favorecido: { nome: string; cpf: string };
}

export interface RefundRequest extends Pick<RefundInfo, 'checkinId' | 'pedidoId' | 'baladas' | 'solicitarDadosCartao'> {
  dadosCartao?: Pick<RefundBankData, 'nomeBanco' | 'tipoConta'> & {
    agencia: number;
    conta: number;
    favorecido: { nome: string; cpf: number };
  };
}

declare module '../session/session-keys' {
  interface SessionCustom {
    toggleCupomBaladasLiberado: boolean;
    toggleVendaIngressos: boolean;
    toggleExibicaoDataFestas: boolean;
    ingressoOnlyFreepass: number[];
    porcentagemDescontoBalada: number;
  }
}
