/*
 * Holds the table of payment methods that the rest of the checkout works from. A row says how the
 * first payment and the later ones are made, and names the fields of the prices where its plans
 * and its rate are found. The order code and the coupons look rows up by id, while methodGroups
 * turns them into the lists shown to the buyer.
 */
import type { Plan, Prices } from '../../world/prices.ts';
import type { Means } from '../../world/state.ts';

/**
 * The names of those fields of Prices that hold a list of plans; other fields become never and
 * drop out of the union. A row that names an unsuitable field therefore doesn't compile.
 */
type PlanList = { [Field in keyof Prices]-?: Prices[Field] extends Plan[] ? Field : never }[keyof Prices];

export interface Method {
  id: number;
  name: string;
  type: 'all' | 'cash' | 'installments';
  /** Of the first payment. */
  means: Means;
  /**
   * Set where the instalments after the first payment go by slip, whatever the first one was.
   */
  laterMeans?: 'slip';
  /**
   * Where a number of instalments is looked up. A method without it, such as pix, can only be paid
   * at once.
   */
  plans?: PlanList;
  /**
   * The field of the prices that the order's aliquota has to equal. Without it the order must send
   * 0 or leave it out.
   */
  rate?: 'aliquota' | 'aliquotaPlus';
  descricaoApp?: string;
  twoCards?: boolean;
}

export const CARD = 1;
export const SLIP = 7;
const PIX = 13;

/**
 * The type matters to purchaseOf: with it, even an order of 1 instalment is looked up in the plans
 * and doesn't get the cash price.
 */
const ON_TERMS = { type: 'installments', laterMeans: 'slip' } as const;
const SPECIAL = { ...ON_TERMS, plans: 'parcelamentosFracionado', rate: 'aliquota' } as const;
const PLUS = { ...ON_TERMS, means: 'slip', rate: 'aliquotaPlus' } as const;
const ONE_REAL = { ...ON_TERMS, plans: 'parcelamentoFracionadoUmReal' } as const;

/** In the order in which they are offered. */
export const METHODS: readonly Method[] = [
  { id: PIX, name: 'pix', type: 'cash', means: 'pix' },
  { id: CARD, name: 'creditCard', type: 'all', means: 'card', plans: 'parcelamentos', twoCards: true },
  { id: SLIP, name: 'ticket', type: 'all', means: 'slip', plans: 'parcelamentosBoleto' },
  { id: 2, name: 'ticketAndCreditCard', ...ON_TERMS, means: 'card', plans: 'parcelamentosBoleto' },
  {
    id: 15,
    name: 'valorAVistaParceladoCartao',
    type: 'cash',
    means: 'card',
    plans: 'parcelamentosValorTotalAVistaCartao',
    twoCards: true,
  },
  {
    id: 14,
    name: 'valorAVistaParceladoBoleto',
    type: 'cash',
    means: 'slip',
    plans: 'parcelamentosValorTotalAVistaBoleto',
  },
  {
    id: 9,
    name: 'fractionedCreditTicket',
    ...SPECIAL,
    means: 'card',
    descricaoApp: 'Entrada de 5% no cartão + {{parcelas}}x no boleto',
  },
  {
    id: 10,
    name: 'fractionedTicket',
    ...SPECIAL,
    means: 'slip',
    descricaoApp: 'Entrada de 5% no boleto + {{parcelas}}x no boleto',
  },
  { id: 11, name: 'fractionedTicketPlus', ...PLUS, plans: 'parcelamentoFracionadoPlus' },
  { id: 12, name: 'fractionedTicketPlusTo', ...PLUS, plans: 'parcelamentoFracionadoPlusTo' },
  { id: 16, name: 'entradaUmRealCartao', ...ONE_REAL, means: 'card' },
  { id: 17, name: 'entradaUmRealBoleto', ...ONE_REAL, means: 'slip' },
  { id: 8, name: 'agency', type: 'all', means: 'voucher', plans: 'parcelasAgencia' },
];

/** `metodo` 1 is cash, 2 instalments. */
export const WAITING_LIST_METHODS = [
  { metodo: 1, idPagamento: PIX },
  { metodo: 1, idPagamento: CARD },
  { metodo: 2, idPagamento: CARD },
  { metodo: 2, idPagamento: SLIP },
];

/** Both modes get the whole list: each row says where it belongs. Who gave up a voucher is offered no other. */
export function methodGroups(appOnly: boolean) {
  // Splits the table in two by comparing two booleans: vouchers belong to the store, the rest to
  // the app. Each half keeps the order of the table.
  const rows = (inStore: boolean) =>
    METHODS.filter(({ means }) => (means === 'voucher') === inStore).map(({ id, name, type, descricaoApp }) => ({
      value: id,
      name,
      type,
      descricaoApp,
    }));
  return [
    { title: 'optionTitleApp', options: rows(false) },
    ...(appOnly ? [] : [{ title: 'optionTitleAgency', options: rows(true) }]),
  ];
}
