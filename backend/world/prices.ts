import { type Day, day, dayText, daysUntil } from './days.ts';
import { type Centavos, split } from './money.ts';
import type { Trip } from './state.ts';

declare module './state.ts' {
  interface Trip {
    /** What payments in instalments cost more than cash, in per cent. The app calls those by card free of interest. */
    surcharge?: number;
    /** The seller's discount, which `price` has had already. */
    discount?: Centavos;
    /** The part of `price` that is the boarding fee, where it is not the usual one. */
    boardingFee?: Centavos;
    /** The last day on which the proposal takes orders; two weeks from today unless said. */
    validUntil?: Day;
  }
}

/** Inside a trip's price. */
export const BOARDING_FEE: Centavos = 9_000;
export const GUARANTEE: Centavos = 18_900;
export const GUARANTEE_DAYS = 30;
export const CARD_MINIMUM: Centavos = 30_000;
const FEWEST = 2;
const MOST = 10;
const MOST_AT_CASH_PRICE = 3;
const AGENT_SHARE = 0.12;
/** The down payments of the special conditions, in per cent. */
const RATE = 5;
const RATE_PLUS = 25;
const RATE_PLUS_TO = 50;

export interface Plan {
  /** The number of payments, the first included. */
  parcelas: number;
  entrada: Centavos;
  demais: Centavos;
  total: Centavos;
}

export type Prices = ReturnType<typeof pricesOf>;

export function validUntil(trip: Trip): Day {
  return trip.validUntil ?? day(14);
}

/**
 * What a trip costs today and every way to pay it, in the words of the price service. The offer, the checkout and the
 * order all read this. `reduce` gives what a coupon leaves of a total.
 */
export function pricesOf(trip: Trip, withGuarantee = false, reduce = (total: Centavos): Centavos => total) {
  const guarantee = withGuarantee ? GUARANTEE : 0;
  const taxaEmbarque = trip.boardingFee ?? BOARDING_FEE;
  const extras = taxaEmbarque + guarantee;
  const desconto = trip.discount ?? 0;
  const fullCash = trip.price + guarantee;
  const fullOnTerms = Math.round(trip.price * (1 + (trip.surcharge ?? 0) / 100)) + guarantee;
  const cash = reduce(fullCash);
  const onTerms = reduce(fullOnTerms);
  // The last slip is due before the departure.
  const slips = Math.min(Math.max(Math.floor(daysUntil(trip.embarque) / 30), 1), MOST);
  const share = (percent: number): Centavos => Math.round((onTerms * percent) / 100);
  const oneReal = Math.min(100, onTerms);
  const block = (valorTotal: Centavos) => {
    const net = Math.max(valorTotal - extras, 0);
    const margemAgente = Math.round(net * AGENT_SHARE);
    return { valorTotal, valorNeto: net - margemAgente, margemAgente };
  };

  return {
    destinoId: trip.destinoId,
    validade: dayText(validUntil(trip)),
    validadePromocao: dayText(validUntil(trip)),
    aVista: block(cash),
    aPrazo: block(onTerms),
    valorTotalAVistaSemCupom: fullCash,
    valorTotalPacerlSemCupom: fullOnTerms,
    taxaEmbarque,
    desconto,
    ...(withGuarantee && { pgc: { valorTotal: guarantee } }),
    pgcDisponivel: daysUntil(trip.embarque) > GUARANTEE_DAYS,
    diasPgc: GUARANTEE_DAYS,
    cupomAtivo: true,

    minimoParcelas: FEWEST,
    qtdParcelas: MOST,
    qtdAgencia: MOST,
    qtdParcelasBoleto: slips,
    qtdParcelasValorTotalAVistaBoleto: MOST_AT_CASH_PRICE,
    qtdParcelasValorTotalAVistaCartao: MOST_AT_CASH_PRICE,
    parcelamentos: plans(onTerms, MOST),
    parcelasAgencia: plans(onTerms, MOST),
    parcelamentosBoleto: plans(onTerms, slips),
    parcelamentosValorTotalAVistaBoleto: plans(cash, MOST_AT_CASH_PRICE),
    parcelamentosValorTotalAVistaCartao: plans(cash, MOST_AT_CASH_PRICE),

    aliquota: RATE,
    aliquotaPlus: RATE_PLUS,
    entradaFracionada: { entrada: share(RATE) },
    entradaFracionadaPlus: { entrada: share(RATE_PLUS) },
    entradaFracionadaPlusTo: { entrada: share(RATE_PLUS_TO) },
    entradaFracionadaUmReal: { entrada: oneReal },
    parcelamentosFracionado: plans(onTerms, slips, share(RATE)),
    parcelamentoFracionadoPlus: plans(onTerms, slips, share(RATE_PLUS)),
    parcelamentoFracionadoPlusTo: plans(onTerms, slips, share(RATE_PLUS_TO)),
    parcelamentoFracionadoUmReal: plans(onTerms, slips, oneReal),

    valorMinimoCartao: CARD_MINIMUM / 100,
    pagamentoDoisCartoes: true,
    isPagamentoDoisCartoesAVista: true,
    isPagamentoDoisCartoesAPrazo: true,
  };
}

/** Without a down payment of its own, a plan's first payment takes the centavos that don't divide. */
function plans(total: Centavos, most: number, downPayment?: Centavos): Plan[] {
  return Array.from({ length: most - FEWEST + 1 }, (_, index) => {
    const parcelas = FEWEST + index;
    const entrada = downPayment ?? split(total, parcelas)[0]!;
    return { parcelas, entrada, demais: Math.floor((total - entrada) / (parcelas - 1)), total };
  });
}
