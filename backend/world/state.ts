import type { Day } from './days.ts';
import type { Centavos } from './money.ts';
import type { Table } from './table.ts';

/**
 * What the services know. Plain JSON, keyed by id, so that a test can change any of it with one patch.
 * Here stand the records that all features share; a feature adds its own with `declare module`.
 */
export interface State extends SharedRecords {
  /** Features that are paused, with the message shown instead. */
  paused: Table<string>;
}

export interface SharedRecords {
  users: Table<User>;
  passengers: Table<Passenger>;
  responsibles: Table<Responsible>;
  /** By the passenger's id. */
  secondResponsibles: Table<SecondResponsible>;
  trips: Table<Trip>;
  places: Table<Place>;
  orders: Table<Order>;
  slips: Table<Slip>;
  documents: Table<PaxDocument>;
  /** Texts kept by number. */
  contents: Table<Content>;
  notifications: Table<Notification>;
}

export const PASSENGER = 0;
export const RESPONSIBLE = 1;
export const TEACHER = 3;

export interface User {
  id: number;
  tipo: number;
  nome: string;
  sobrenome: string;
  celular: string;
  senha: string;
  email?: string;
  apelido?: string;
  foto?: string;
  /** Where the app resumes: 1 to 5 for passengers, 6 to 9 for responsibles. */
  etapaId: number;
  /** A responsible's `etapaId` for each passenger, by the passenger's user id. */
  etapas?: Table<number>;
  receberPush: boolean;
  /** Whether the phone was confirmed with the access code. */
  confirmado: boolean;
  codigo?: string;
  /** Set for passengers and teachers. */
  paxId?: number;
  /** Set for responsibles. */
  respId?: number;
  /** The access of some passengers names who pays for them, as a responsible's does. */
  namesPayer?: boolean;
  /** Used to enter with CPF and birth date, and has no password of his own choice yet. */
  cadastrarSenha?: boolean;
  fcmToken?: string;
  /** In milliseconds; the demo people were always there. */
  createdAt?: number;
}

export interface Passenger {
  id: number;
  nome: string;
  sobrenome: string;
  /** 1 male, 2 female. */
  sexo: number;
  nascimentoData: Day;
  rg: string;
  cpf: string;
  celular?: string;
  email?: string;
  /** The names between the first and the last. */
  sobrenomeCompleto?: string;
  fone?: string;
  cep?: string;
  logradouro?: string;
  numero?: string;
  complemento?: string;
  bairro?: string;
  cidade?: string;
  estado?: string;
}

export interface Responsible {
  id: number;
  nome: string;
  sobrenome: string;
  sexo: number;
  cpf: string;
  rg: string;
  nascimentoData: Day;
  respTel: string;
  respEmail: string;
  parentescoId: number;
  paxIds: number[];
}

/** A further contact for emergencies, who has no account. */
export interface SecondResponsible {
  resp2Nome: string;
  resp2Celular: string;
  resp2Email: string;
  resp2GrauParentescoId: number;
}

/** A class's trip. Its id is also the id of its proposal: `viagemId` and `propostaId` are one number. */
export interface Trip {
  id: number;
  destinoId: number;
  destino: string;
  preposicao: string;
  colegio: string;
  turma: string;
  embarque: Day;
  /** For one passenger, paid at once, without the guarantee plan. */
  price: Centavos;
}

/** A person's place on a trip, from the proposal to the journey. Its id is the `checkinId`. */
export interface Place {
  id: number;
  /** The traveller's user, who need not be a registered passenger yet. */
  usuarioId: number;
  viagemId: number;
  /** Only for proposals that are sold through the shop. */
  localizador?: string;
  /** When the passenger's registration for this trip came in. */
  registeredOn?: Day;
  listaEspera?: boolean;
  /** Parameters of the home's menu that hold for this place alone, over the computed ones. */
  params?: Record<string, unknown>;
}

/** How one payment is made. A voucher is paid at an agency. */
export type Means = 'slip' | 'pix' | 'card' | 'voucher';

export interface Order {
  id: number;
  /** What the shop sells is a trip too. */
  kind: 'trip' | 'party';
  placeId: number;
  /** One of `OrderStatus`. */
  statusId: number;
  placedOn: Day;
  /** Of the first payment. */
  means: Means;
  /** The way of paying as the app named it. */
  methodId: number;
  total: Centavos;
  /** The share of the total that pays the cancellation guarantee. */
  guarantee: Centavos;
  /** The number of payments, the first included. */
  instalments: number;
  pixCode?: string;
  voucherUntil?: Day;
}

/** One payment of an order, by whatever means. The first has the order's own id. */
export interface Slip {
  id: number;
  orderId: number;
  /** From 1. */
  number: number;
  means: Means;
  amount: Centavos;
  due: Day;
  paidOn?: Day;
  /** What it said before it was reissued. */
  original?: { amount: Centavos; due: Day };
}

export interface PaxDocument {
  id: number;
  paxId: number;
  tipoId: number;
  /** On the stand-in's own address. */
  path: string;
}

export interface Content {
  id: number;
  titulo: string;
  /** Markup. */
  texto: string;
}

export interface Notification {
  id: number;
  usuarioId: number;
  mensagem: string;
  data: Day;
  acao?: string;
  acaoParametros?: Record<string, unknown> | null;
  acaoExecutada?: boolean;
}
