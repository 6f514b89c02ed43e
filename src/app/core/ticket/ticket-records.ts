export type SlipClass = 'pago' | 'vencimentoProximo' | 'vencido' | 'ativo';

/** The slips of one purchase. For a trip the first is the down payment, or the only payment. */
export interface BankSlipGroup {
  destino?: string;
  boletos?: BankSlip[];
  isBoletoNegociado?: boolean;
  mensagemBoletoNegociado?: string;
  /** Added by the app. True means folded away; a list that is renewed leaves it as it stands. */
  expanded?: boolean;
}

/** What names a payment to the server, which spells the passenger differently from the second instalment on. */
export interface SlipReference {
  id: number;
  paxId?: number;
  Paxid?: number;
  viagemId?: number;
}

/** A slip, or an instalment that is paid in another way. */
export interface BankSlip extends SlipReference {
  class?: SlipClass;
  vencido?: boolean;
  /** Stands for an instalment that was not issued yet. */
  fake?: boolean;
  /** Of a party pack; its instalment is `numeroParcela`. */
  balada?: boolean;
  entrada?: boolean;
  qtdeParcelas?: number;
  /** "3/10" */
  parcela?: string;
  numeroParcela?: number;
  pagamentoTipo?: number;
  /** The due date. */
  SaleDeadline?: string;
  /** The due date before it was moved. */
  vencimentoDataOriginal?: string | null;
  /** Ready to show. */
  valor?: string;
  /** Its date was moved, and that is no cause for alarm. */
  reemisaoWM?: boolean;
}

/** What the server wants done with a slip. */
export const EtapaPagamentoEnum = {
  INFORMACAO_BOLETO: 'I',
  EXIBIR_BOLETO: 'E',
  REEMISSAO_BOLETO: 'R',
  LIGAR_SAC: 'L',
  PARCELAS_EM_ABERTO: 'P',
  MENSAGEM_GENERICA: 'M',
} as const;

/** The ways to customer service. */
export interface SacContacts {
  /** In place of the usual first line. */
  textoFichaMedica?: string;
  telefone?: string | null;
  email?: string | null;
  zap?: string | null;
  /** Markup. */
  horarioAtendimento?: string;
}

/** `etapaPagamento` says which of the other fields are there. Amounts come ready to show. */
export interface BankSlipInfo extends SacContacts {
  etapaPagamento?: string;
  boletoVencido?: boolean;
  linhaDigitavel?: string;
  vencimento?: string;
  vencimentoOriginal?: string | null;
  valor?: string | number;
  /** Set when `valor` includes a fine and interest. */
  valorOriginal?: string | number | null;
  urlCompartilharBoleto?: string;
  urlExibicaoBoleto?: string;
  mensagem?: string;
  valorAnterior?: string;
  valorAtualizado?: string;
  /** Exactly false: only the chat is offered. */
  abrirSac?: boolean;
}

export interface BankSlipAnswer {
  data: BankSlipInfo;
}

/** What `ModalInformacoesBoletoPage` closes with when a new due date is wanted. */
export interface SlipDetailsResult {
  reemissao: true;
}

export interface CancellationAnswer {
  /** One of `CancellationStatus`, or a number without a meaning. */
  status?: number;
  message?: string;
}

export const CancellationStatus = { ORDER_SUCCESS: 1, ORDER_NOTFOUND: 2 } as const;

/** `ticketId` is the payment type of bank slips. */
export const TicketTypes = { ticketId: 18 } as const;
