import { Reais, Sent } from '../money/money';

/** The kit services send ids now as numbers, now as texts. */
export type KitId = number | string;

/** What every call about the kit answers. */
export interface KitAnswer {
  /** Set when the call was refused. The text stands in here or in `message`, by the call. */
  errors?: unknown;
  message?: string;
  data?: { produtos?: KitProduct[]; pedidos?: KitOrder[]; endereco?: KitAddress } | null;
  /** Above the form of a reservation: a heading and two paragraphs. */
  textos?: { textoUm?: string; textoDois?: string; textoTres?: string };
}

export interface KitProduct {
  idModelo: KitId;
  /** Two products may have the same. */
  nome: string;
  sku?: string;
  urls?: KitPicture[];
  opcoes?: KitOption[];
  /** The app keeps the `id` of each chosen value here, under its option's name in lower case. */
  [choice: string]: unknown;
}

export interface KitOption {
  /** Its name, such as "TAMANHO". */
  opcao: string;
  valores?: KitValue[];
  urls?: KitPicture[];
}

export interface KitValue {
  id: KitId;
  descricao?: string;
  opcao: string;
  idOpcao: KitId;
  /** What of the kit is not paid back when the trip is cancelled. */
  valorReembolso?: Sent<Reais>;
}

export interface KitPicture {
  url: string;
  descricao?: string;
  /** "T" marks a size table. */
  funcao?: string;
}

/** Where a kit goes. Whatever else the service sends in it goes back with the order. */
export interface KitAddress {
  logradouro?: string;
  numero?: string | number;
  complemento?: string | null;
  bairro?: string;
  cidade?: string;
  uf?: string;
  cep?: string | number;
  idCheckin?: KitId;
  paxId?: KitId;
  enderecoValido?: boolean;
  /** Otherwise only the customer service changes it. */
  permiteEdicao?: boolean;
}

export interface KitOrder {
  id: KitId;
  /** Begins with the day, "YYYY-MM-DD". */
  dataInclusao?: string;
  statusPedido?: { descricaoApp?: string };
  nomeTransportadora?: string;
  urlRastreio?: string;
  /** With `loja` the kit is collected at the agency. */
  endereco: KitAddress & { loja?: unknown };
  produtos: KitOrderProduct[];
}

export interface KitOrderProduct {
  id?: KitId;
  nome: string;
  sku?: string;
  /** Each chosen option under its name, as `{ descricao }`. */
  [option: string]: unknown;
}

/** What was chosen for one product. */
export interface KitChoice {
  idModelo: KitId;
  valores: Pick<KitValue, 'id' | 'opcao' | 'idOpcao'>[];
}

export interface GiftOrderPayload {
  idCheckin: KitId;
  endereco: KitAddress;
  opcoes: KitChoice[];
}

/** A kit chosen inside a purchase, before there is a check-in to order it for. */
export interface KitReservation {
  idPax: number;
  idViagem: number;
  opcoes: KitChoice[];
}

declare module '../session/session-keys' {
  interface SessionCustom {
    /** The last answer with products or orders. */
    products: KitAnswer;
    /** The trip that the shop is selling. */
    viagemIdPropostaFatura: number;
    /** The shop sends it inside its order. */
    reservaKit: KitReservation;
  }
}
