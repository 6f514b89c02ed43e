import { PaymentConstants as Id } from '../ids';
import { DownPayment, InstallmentCount, PlanList } from './payment-records';

export type EndPage = 'SubscriptionCompletedPage' | 'GenericBankSlipPaymentSuccess' | 'PaymentSentPage';

/** What the checkout needs to know of a way to pay the trip. Texts in quotes name fields of `ProposalCheckout`. */
export interface PaymentMethod {
  /** How the first payment is made; none for the methods that the app does not sell. */
  readonly paidBy?: 'card' | 'slip' | 'pix' | 'agency';
  /** The plans to choose from. */
  readonly plans?: PlanList;
  readonly downPayment?: DownPayment;
  /** The most installments; without it the list of plans is the bound. */
  readonly bound?: InstallmentCount;
  /** The count that the list of methods names, where the server sends one for it. */
  readonly advertised?: InstallmentCount;
  readonly rate?: 'aliquota' | 'aliquotaPlus';
  /** The cash price, paid in installments. */
  readonly cashPrice?: true;
  /** Not offered in installments once there is time for only one slip. */
  readonly needsSlips?: true;
  readonly twoCards?: true;
  /** The card pays the down payment alone. */
  readonly restBySlips?: true;
  /** Key of the text before the down payment. */
  readonly label?: string;
  /** Where an order ends that is complete with its post; `PaymentSentPage` when none is named. */
  readonly end?: EndPage;
}

const label = (number: number): string => `TEXT.mthodPaymentText.txt${number}`;

const SLIPS = { needsSlips: true, end: 'SubscriptionCompletedPage' } as const;
const CARD_THEN_SLIPS = { paidBy: 'card', restBySlips: true } as const;
const BOLETO = { plans: 'parcelamentosBoleto', bound: 'qtdParcelasBoleto' } as const;
const FRACTIONED = { plans: 'parcelamentosFracionado', downPayment: 'entradaFracionada', rate: 'aliquota' } as const;
const ONE_REAL = { plans: 'parcelamentoFracionadoUmReal', downPayment: 'entradaFracionadaUmReal' } as const;

const METHODS: Readonly<Record<number, PaymentMethod>> = {
  [Id.ID_PAYMENT_METHOD_CREDIT_CARD]: {
    paidBy: 'card',
    plans: 'parcelamentos',
    bound: 'qtdParcelas',
    advertised: 'qtdParcelas',
    twoCards: true,
    label: label(1),
  },
  [Id.ID_PAYMENT_METHOD_CREDIT_BOLETO]: { ...CARD_THEN_SLIPS, ...BOLETO, needsSlips: true, label: label(1) },
  [Id.ID_PAYMENT_METHOD_CHECK]: { label: label(3) },
  [Id.ID_PAYMENT_METHOD_MONEY_BOLETO]: { label: label(2) },
  [Id.ID_PAYMENT_METHOD_BOLETO]: { paidBy: 'slip', ...BOLETO, ...SLIPS, label: label(4) },
  [Id.ID_PAYMENT_METHOD_AGENCY]: {
    paidBy: 'agency',
    plans: 'parcelasAgencia',
    bound: 'qtdAgencia',
    advertised: 'qtdAgencia',
    label: label(5),
  },
  [Id.ID_PAYMENT_METHOD_CREDIT_BOLETO_FRACTIONED]: { ...CARD_THEN_SLIPS, ...FRACTIONED, label: label(6) },
  [Id.ID_PAYMENT_METHOD_BOLETO_FRACTIONED]: { paidBy: 'slip', ...FRACTIONED, ...SLIPS, label: label(7) },
  [Id.ID_PAYMENT_METHOD_BOLETO_FRACTIONED_PLUS]: {
    paidBy: 'slip',
    plans: 'parcelamentoFracionadoPlus',
    downPayment: 'entradaFracionadaPlus',
    rate: 'aliquotaPlus',
    ...SLIPS,
  },
  [Id.ID_PAYMENT_METHOD_BOLETO_FRACTIONED_PLUSTO]: {
    paidBy: 'slip',
    plans: 'parcelamentoFracionadoPlusTo',
    downPayment: 'entradaFracionadaPlusTo',
    rate: 'aliquotaPlus',
    ...SLIPS,
  },
  [Id.ID_PAYMENT_METHOD_PIX]: { paidBy: 'pix', end: 'GenericBankSlipPaymentSuccess' },
  [Id.ID_PAYMENT_METHOD_BOLETO_VALOR_AVISTA_PARCELADO]: {
    paidBy: 'slip',
    plans: 'parcelamentosValorTotalAVistaBoleto',
    advertised: 'qtdParcelasValorTotalAVistaBoleto',
    cashPrice: true,
    ...SLIPS,
  },
  [Id.ID_PAYMENT_METHOD_CARTAO_VALOR_AVISTA_PARCELADO]: {
    paidBy: 'card',
    plans: 'parcelamentosValorTotalAVistaCartao',
    advertised: 'qtdParcelasValorTotalAVistaCartao',
    cashPrice: true,
    twoCards: true,
  },
  [Id.ID_PAYMENT_METHOD_CARTAO_ENTRADA_UM_REAL]: { ...CARD_THEN_SLIPS, ...ONE_REAL, ...SLIPS },
  [Id.ID_PAYMENT_METHOD_BOLETO_ENTRADA_UM_REAL]: { paidBy: 'slip', ...ONE_REAL, ...SLIPS },
};

type MethodId = number | null | undefined;

/** An unknown method has nothing: no plans, and no way to be paid. */
export function paymentMethod(id: MethodId): PaymentMethod {
  return METHODS[Number(id)] ?? {};
}

export const isAgencyPaymentMethod = (id: MethodId): boolean => paymentMethod(id).paidBy === 'agency';

/** Whatever is paid from within the app: slips and PIX too. */
export const isCreditPaymentMethod = (id: MethodId): boolean =>
  !!paymentMethod(id).paidBy && !isAgencyPaymentMethod(id);

export const isTicketPaymentMethodAgency = (id: MethodId): boolean => id === Id.ID_PAYMENT_METHOD_CHECK_BOLETO;

export const isTicketPaymentMethodApp = (id: MethodId): boolean => id === Id.ID_PAYMENT_METHOD_CREDIT_BOLETO;

/** The method at a position of the older form. */
export function valuePayment(index: number | undefined): number | undefined {
  return [1, 2, 7, 3, 5, 4, 7][index ?? -1];
}

export function mergeModelPayment<Model extends { paymentMethodId?: number }>(model: Model): Model {
  return Object.assign(model, { paymentMethodId: valuePayment(model.paymentMethodId) });
}
