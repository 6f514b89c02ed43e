/*
 * Lists the coupons and works out what a trip costs with one of them. Most take a percentage off
 * while the prices are computed; type DE instead waives the down payment of a single slip plan.
 * The price query and the order both come through here, so they reckon alike, and each turns
 * undefined into its own refusal.
 */
import { moneyText } from '../../world/money.ts';
import { type Prices, pricesOf } from '../../world/prices.ts';
import type { Trip } from '../../world/state.ts';
import { METHODS } from './methods.ts';

export interface Coupon {
  id: number;
  code: string;
  tipoCupom: 'PD' | 'PI' | 'CA' | 'CP' | 'DE';
  fraseApoio: string;
  /** Off the whole order. */
  percent: number;
}

export const COUPONS: readonly Coupon[] = [
  { id: 4001, code: 'TURMA10', tipoCupom: 'PD', fraseApoio: 'Desconto da turma', percent: 10 },
  { id: 4002, code: 'BOLSA100', tipoCupom: 'PI', fraseApoio: 'Bolsa integral', percent: 100 },
  { id: 4003, code: 'CONVIDADO', tipoCupom: 'CA', fraseApoio: 'Cortesia de convidado', percent: 100 },
  { id: 4004, code: 'CONVIDADO50', tipoCupom: 'CP', fraseApoio: 'Meia cortesia de convidado', percent: 50 },
  { id: 4005, code: 'SEMENTRADA', tipoCupom: 'DE', fraseApoio: 'Entrada por nossa conta', percent: 0 },
];

export interface Choice {
  withGuarantee: boolean;
  methodId: number;
  instalments: number;
}

type CouponPrices = Prices & { cupom: Pick<Coupon, 'id' | 'tipoCupom' | 'fraseApoio'> & { valorApoio: string } };

/** The prices with a coupon; nothing where it doesn't hold for this way of paying. */
export function couponPrices(trip: Trip, coupon: Coupon, choice: Choice): CouponPrices | undefined {
  const { id, tipoCupom, fraseApoio, percent } = coupon;
  // Rounds to whole centavos: 10 % off 12345 is 11110.5, which becomes 11111. A coupon of 0
  // percent leaves the total as it is.
  const prices = pricesOf(trip, choice.withGuarantee, (total) => Math.round((total * (100 - percent)) / 100));
  const cupom = { id, tipoCupom, fraseApoio, valorApoio: `- ${percent}%` };
  if (tipoCupom !== 'DE') return { ...prices, cupom };

  // The first slip is waived. That shows in the plan alone: the totals still count it.
  const method = METHODS.find(({ id }) => id === choice.methodId);
  const plan = method?.plans && prices[method.plans].find(({ parcelas }) => parcelas === choice.instalments);
  if (method?.means !== 'slip' || !plan) return undefined;
  // Must read the down payment before the next line sets it to 0. A plan of 100000 with 20000 down
  // shows 20000 as the discount and ends as 80000 with nothing down.
  cupom.valorApoio = `- ${moneyText(plan.entrada)}`;
  Object.assign(plan, { entrada: 0, total: plan.total - plan.entrada });
  return { ...prices, cupom };
}
