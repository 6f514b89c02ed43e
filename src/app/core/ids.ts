/** Ids that the server owns and the app only compares. */

interface StatusPayment {
  readonly statusId: number;
  /** Translation key of the status. Whoever shows it translates a copy: all pages read this one list. */
  readonly text: string;
  /** Whether a follow-up button goes with the status. */
  readonly button: boolean;
}

const STATUS_PAYMENTS: readonly StatusPayment[] = [
  { statusId: 1, text: 'TEXT.paymentStatus.text1', button: false },
  { statusId: 860, text: 'TEXT.paymentStatus.text2', button: false },
  { statusId: 858, text: 'TEXT.paymentStatus.text3', button: true },
  { statusId: 859, text: 'TEXT.paymentStatus.text4', button: true },
  { statusId: 1358, text: 'TEXT.paymentStatus.text5', button: true },
  { statusId: 879, text: 'TEXT.paymentStatus.text6', button: true },
];

/** `statusId` of a trip order. */
export const OrderStatus = {
  APP: 1,
  CANCELED: 860,
  PENDING: 858,
  APROVED: 859,
  AGENCY: 1358,
  HANDLING: 879,
  StatusPayments: STATUS_PAYMENTS,
  /** Topics of the event bus, spelled as both sides expect them. */
  VOUCHER_EVENTS: { CANCEL_VOUCH: 'CENCEL_VOUCHER', GENERT_VOUCH: 'GENERATE_NEW_VOUCHER' },
} as const;

/** Payment means of the shop. */
export const MeioPagamentoEnum = { CARTAO_CREDITO: 'C', BOLETO: 'B', DINHEIRO: 'D', PIX: 'P' } as const;
export type MeioPagamentoEnum = (typeof MeioPagamentoEnum)[keyof typeof MeioPagamentoEnum];

/** `etapaId` of the user: where a passenger's (1 to 5) or a responsible's (6 to 9) journey resumes. */
export const UserSteps = {
  STEP_1_PAX: 1,
  STEP_2_PAX: 2,
  STEP_3_PAX: 3,
  STEP_4_PAX: 4,
  STEP_5_PAX: 5,
  STEP_1_RESP: 6,
  STEP_2_RESP: 7,
  STEP_3_RESP: 8,
  STEP_4_RESP: 9,
} as const;

/** `tipoId` of an uploaded document. */
export const DocumentTypes = {
  /** Identity card of the passenger. */
  Front: 1075,
  Back: 1078,
  /** Proof of schooling. */
  Receipt: 1080,
  /** Identity document and signature of the responsible. */
  FrontResp: 1076,
  BackResp: 1079,
  SignatureResp: 1077,
  /** Financial additive. */
  FirstPage: 1086,
  LastPage: 1087,
} as const;

/** Payment methods of a trip; each name tells how the down payment and the rest are paid. */
export const PaymentConstants = {
  ID_PAYMENT_METHOD_CREDIT_CARD: 1,
  ID_PAYMENT_METHOD_CREDIT_BOLETO: 2,
  ID_PAYMENT_METHOD_MONEY: 3,
  ID_PAYMENT_METHOD_CHECK: 4,
  ID_PAYMENT_METHOD_MONEY_BOLETO: 5,
  ID_PAYMENT_METHOD_CHECK_BOLETO: 6,
  ID_PAYMENT_METHOD_BOLETO: 7,
  ID_PAYMENT_METHOD_AGENCY: 8,
  ID_PAYMENT_METHOD_CREDIT_BOLETO_FRACTIONED: 9,
  ID_PAYMENT_METHOD_BOLETO_FRACTIONED: 10,
  ID_PAYMENT_METHOD_BOLETO_FRACTIONED_PLUS: 11,
  ID_PAYMENT_METHOD_BOLETO_FRACTIONED_PLUSTO: 12,
  ID_PAYMENT_METHOD_PIX: 13,
  ID_PAYMENT_METHOD_BOLETO_VALOR_AVISTA_PARCELADO: 14,
  ID_PAYMENT_METHOD_CARTAO_VALOR_AVISTA_PARCELADO: 15,
  ID_PAYMENT_METHOD_CARTAO_ENTRADA_UM_REAL: 16,
  ID_PAYMENT_METHOD_BOLETO_ENTRADA_UM_REAL: 17,
} as const;

/** Look of the wrapper of a field that is wrong or was left empty. */
export const ValidatorWrapClass = { Class: 'validator-wrap invalid' } as const;
