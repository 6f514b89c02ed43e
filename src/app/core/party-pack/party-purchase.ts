import { Reais } from '../money/money';
import { PartyItem, PartyPaymentForms, PartyRefusal } from './party-pack-records';

/** What is about to be bought. */
export interface PartyPackSelection {
  /** The day on which the prices hold. */
  offeredOn?: string;
  /** Parties and extras: the offer's own records, with their marks. */
  parties: PartyItem[];
  paymentForms?: PartyPaymentForms;
  checkinId: number;
  freepass: boolean;
  passeiosBaladasCortesias?: unknown[];
  passeioBaladaPacoteId: number;
  cortesiaTotal?: boolean;
  toggleExibicaoDataFestas?: boolean;
  /** All extras of the pack. */
  ingressos?: PartyItem[];
}

/** What the pages of the payment hand to each other. */
export interface GenericPaymentData {
  methods: GenericPaymentMethod[];
  /** To be paid, after any coupon. */
  totalValue: Reais;
  /** Its `totalValue` is the one that the order names. */
  metadata: PartyPackSelection & { totalValue: Reais; cupom?: string };
  /** The total that a coupon left, and what it took off. */
  valorCupom?: Reais;
  cupomValor?: Reais;
  installment?: number;
  /** A text with two decimals, or a number for the one discounted payment. Absent where no row was chosen. */
  installmentValue?: string | Reais;
}

export interface GenericPaymentMethod {
  /** 392 card, 18 bank slip, 1505 PIX. */
  id: number;
  /** Translation key. */
  title: string;
  /** The most instalments. */
  installments: number;
  finishPage: 'GenericCreditCardPaymentPage' | 'GenericBankSlipPaymentPage';
  /** Resolves only for an order that was taken. */
  payMethod: (request: GenericPaymentRequest) => Promise<PartyOrderAnswer>;
  selected?: boolean;
}

export interface GenericPaymentRequest {
  paymentId: number;
  installments: number;
  installmentValue?: GenericPaymentData['installmentValue'];
  metadata: GenericPaymentData['metadata'];
  /** Stays in memory, and leaves it only inside the sealed order. */
  creditCardInfos?: { number: string; cvv: string; expired: string; name: string };
}

export interface PartyPackOrderPayload {
  checkinId: number;
  paxId?: number;
  freepass: boolean;
  /** The `passeioBaladaId` of each party and extra. */
  passeiosBaladas: number[];
  passeiosBaladasCortesias?: unknown[];
  passeioBaladaPacoteId: number;
  /** Absent when there is nothing to pay. */
  dadosPagamento?: PartySlipPayment | PartyCardPayment;
  cupom?: string;
}

/** By bank slip or PIX. */
export interface PartySlipPayment {
  valorTotal: Reais;
  pagamentoTipoId: number;
  qtdeParcelas: number;
  valorParcela?: GenericPaymentData['installmentValue'];
}

export interface PartyCardPayment {
  pagamentoTipoId: number;
  numero: string;
  cvv: string;
  validade: string;
  valorTotal: Reais;
  nome: string;
  qtdeParcelas: number;
}

/** Unless it is a refusal, the order is placed. */
export interface PartyOrderAnswer extends PartyRefusal {
  pedido?: { pagamentoId: number; paxId: number; viagemId: number };
  pedidoPIX?: { pixCopiaECola?: string };
}
