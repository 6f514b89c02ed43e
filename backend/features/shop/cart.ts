/*
 * Holds the cart's rules: who may use it, what it costs, which plans fit and what has changed
 * since it was filled. Prices are computed on demand in centavos, from `linesOf` through
 * `amountOf` to `totalOf`, and turned into reais in `summaryOf`. `review` compares the cart with
 * its coupon, plan and trip, and it changes the cart as well as reporting. `summaryOf` therefore
 * calls it before reading anything else, so that the figures match the occurrences.
 */
import { type Call, Refusal } from '../../http/service.ts';
import { day } from '../../world/days.ts';
import { type Centavos, toReais } from '../../world/money.ts';
import { isFrozen } from '../../world/orders.ts';
import { placesOf, tripOf } from '../../world/places.ts';
import { BOARDING_FEE, CARD_MINIMUM } from '../../world/prices.ts';
import type { State, Trip } from '../../world/state.ts';
import { type Table, lookUp } from '../../world/table.ts';
import { COUPONS, type Coupon, Products, productOf } from './catalog.ts';
import { type Choice, PLANS, type Plan, choiceText, planOf } from './plans.ts';

declare module '../../world/state.ts' {
  interface State {
    carts: Table<Cart>;
  }
}

/** Its id is the `idSessaoCompra`. */
export interface Cart {
  id: number;
  placeId: number;
  /** The trip's id, then those of the products. */
  items: number[];
  coupon?: string;
  choice?: Choice;
  /** The plan that was chosen does not hold, and no other was chosen since. */
  planGone?: true;
  /** The trip's price when it was put in. Once the two differ, the cart is out of date. */
  tripPrice: Centavos;
  /** An item that can no longer be had. */
  soldOut?: number;
  orderId?: number;
}

export interface Occurrence {
  codigo: string;
  descricao: string;
  cupom?: object;
}

export function refuse(message: string, status = 400): never {
  throw new Refusal(status, { message });
}

/** The caller's open cart. */
export function cartOf(call: Call, id: unknown = call.text('idSessaoCompra')): Cart {
  const { carts, places, users } = call.state;
  const cart = lookUp(carts, String(id));
  // An unknown cart and somebody else's get the same answer, so the caller can't tell them apart.
  if (!cart || !call.mayActFor(users[places[cart.placeId]!.usuarioId]!)) refuse('Carrinho não encontrado.', 404);
  if (cart.orderId) refuse('O pedido deste carrinho já foi realizado. Acompanhe-o na Home.', 409);
  return cart;
}

export const tripOfCart = (state: State, cart: Cart): Trip => tripOf(state, state.places[cart.placeId]!);

export const couponOf = (cart: Cart): Coupon | undefined => lookUp(COUPONS, cart.coupon ?? '');

/**
 * Gives an empty object when there are no cups, so callers can spread the result as it is.
 */
export function bonusOf(cart: Cart) {
  const cups = couponOf(cart)?.cups;
  if (!cups) return {};
  // The day ends at 23:59 in UTC-3, which `toISOString` writes as 02:59 UTC on the following day.
  const dataFimVigencia = new Date(`${day(7)}T23:59:00-03:00`).toISOString();
  return { produtosBonificados: [{ quantidade: cups, nomeComercial: 'COPO OFICIAL', dataFimVigencia }] };
}

/** What the product with this id goes with, if anything. */
export function complemented(id: number, trip: Trip): number | undefined {
  const complements = productOf(id)?.complements;
  // Turns the marker `'trip'` into the id of this cart's trip; a numeric id or `undefined` passes
  // through.
  return complements === 'trip' ? trip.id : complements;
}

interface Line {
  id: number;
  name: string;
  price: Centavos;
  entries: [name: string, amount: Centavos][];
}

/**
 * Splits each item into a base price and signed entries that `amountOf` adds up. The plan is a
 * parameter so that a total can be tried for plans the cart has not chosen.
 */
function linesOf(state: State, cart: Cart, plan: Plan | undefined): Line[] {
  const trip = tripOfCart(state, cart);
  const coupon = couponOf(cart);
  // Rounds first and negates after: 10 percent of 123455 is 12345.5, which becomes -12346. With no
  // percentage the result is zero, and the entry is filtered out below.
  const off = (amount: Centavos, percent = 0): Centavos => -Math.round((amount * percent) / 100);
  return cart.items.map((id) => {
    const product = productOf(id);
    // The boarding fee is taken out of the trip's price and comes back as an entry, so discounts
    // given in percent don't touch it. The remembered `tripPrice` is used, so a changed price
    // counts only after the cart is refreshed.
    const price = product?.price ?? cart.tripPrice - BOARDING_FEE;
    const entries: Line['entries'] = product
      ? [['PROMOÇÃO', (product.promotion ?? price) - price]]
      : [
          ['TAXA DE EMBARQUE', BOARDING_FEE],
          ['DESCONTO DO PLANO', off(price, plan?.discount)],
        ];
    // A full coupon cancels whatever the earlier entries leave on each line, products included, so
    // it has to come last. Any other coupon applies to the trip alone and is figured on the same
    // base as the plan's discount: 10 and 5 percent make 15, apart from rounding.
    if (coupon?.percent === 100) entries.push(['CUPOM', -amountOf({ price, entries })]);
    else if (!product) entries.push(['CUPOM', off(price, coupon?.percent)]);
    const name = product?.name ?? `Viagem ${trip.destino}`;
    return { id, name, price, entries: entries.filter(([, amount]) => amount) };
  });
}

function amountOf({ price, entries }: Pick<Line, 'price' | 'entries'>): Centavos {
  return entries.reduce((sum, [, amount]) => sum + amount, price);
}

/**
 * Leaving out `plan` means the one chosen in the cart, or no plan if there is none.
 */
export function totalOf(state: State, cart: Cart, plan = planOf(cart.choice?.planId)): Centavos {
  return linesOf(state, cart, plan).reduce((sum, line) => sum + amountOf(line), 0);
}

export function plansFor(state: State, cart: Cart): Plan[] {
  // Each plan is measured by the total after its own discount, so a discount can take the cart
  // below that plan's minimum.
  return PLANS.filter((plan) => totalOf(state, cart, plan) >= (plan.from ?? 0));
}

/** Whether the buyer is in default, and would pay later installments by slip all the same, or has yet to choose. */
export function lacksCredit(state: State, { placeId }: Cart, choice: Choice | undefined): boolean {
  return (
    (!choice || choice.later === 'B') &&
    placesOf(state, state.places[placeId]!.usuarioId).some((place) => isFrozen(state, place))
  );
}

export const IN_DEFAULT = {
  codigo: 'COMPRA004',
  descricao: 'Há boletos em atraso.<br>Escolha um plano sem parcelas no boleto.',
};

/**
 * What has happened to the cart, told as long as its cause lasts. A coupon that no longer holds is taken off, and told
 * once; the place of a plan stays empty until another is chosen.
 */
export function review(state: State, cart: Cart): Occurrence[] {
  const found: Occurrence[] = [];
  const needs = couponOf(cart)?.needs;
  // The coupon is settled before the plan, because losing it changes the total that decides which
  // plans remain.
  if (needs && !cart.items.includes(needs)) {
    const descricao = `O cupom ${cart.coupon} foi removido.`;
    found.push({ codigo: 'COMPRA001', descricao, cupom: bonusOf(cart) });
    // Deleted after the message and `bonusOf` have read it; this is also why the removal is told
    // just once.
    delete cart.coupon;
  }
  if (cart.choice && !plansFor(state, cart).some(({ id }) => id === cart.choice?.planId)) {
    // The mark outlives the deleted choice, so later reviews keep reporting it until a new plan is
    // chosen.
    cart.planGone = true;
    delete cart.choice;
  }
  if (cart.items.length && cart.planGone) {
    found.push({ codigo: 'COMPRA002', descricao: 'O plano escolhido não vale para este carrinho.<br>Escolha outro.' });
  }
  if (cart.items.length && lacksCredit(state, cart, cart.choice)) found.push(IN_DEFAULT);
  if (cart.tripPrice !== tripOfCart(state, cart).price) {
    found.push({ codigo: 'COMPRA003', descricao: 'O preço da viagem mudou.' });
  }
  if (cart.soldOut) found.push({ codigo: 'COMPRA005', descricao: `${productOf(cart.soldOut)?.name} esgotou.` });
  return found;
}

/** Its complements go with an item. */
export function removeItem(state: State, cart: Cart, id: number): void {
  const trip = tripOfCart(state, cart);
  // Removing the schooner takes the album along. This goes one level deep: complements of a
  // removed complement are not followed.
  cart.items = cart.items.filter((each) => each !== id && complemented(each, trip) !== id);
}

export function summaryOf(state: State, cart: Cart) {
  const ocorrencias = review(state, cart);
  // Read after `review`, which may have deleted the choice.
  const { choice } = cart;
  const trip = tripOfCart(state, cart);
  const plan = planOf(choice?.planId);
  const total = totalOf(state, cart);
  const itens = linesOf(state, cart, plan).map(({ id, name, price, entries }) => {
    // Mirrors the rule of the route that removes items: the trip is locked while anything else is
    // in the cart.
    const holdsOthers = id === trip.id && cart.items.length > 1;
    return {
      id,
      idProdutoComplementado: complemented(id, trip),
      nomeComercial: name.toUpperCase(),
      quantidade: 1,
      valorUnitario: toReais(price),
      lancamentos: entries.map(([nome, amount]) => ({ tipo: { nome }, valor: toReais(amount) })),
      permiteExcluir: holdsOthers ? 'N' : 'S',
      motivoBloqueioExclusao: holdsOthers ? 'Remova os adicionais antes de remover a viagem.' : undefined,
      permiteVisualizar: 'S',
    };
  });
  // An emptied cart shows no cups, even if its coupon is still there.
  const cups = (itens.length && bonusOf(cart).produtosBonificados) || [];
  // Cups are shown as extra lines without being in `cart.items`, so they don't affect the total
  // and can't be removed.
  const bonus = { id: Products.CUP, valorUnitario: 0, lancamentos: [], permiteExcluir: 'N', permiteVisualizar: 'N' };
  return {
    itens: [...itens, ...cups.map(({ nomeComercial, quantidade }) => ({ ...bonus, nomeComercial, quantidade }))],
    valorTotal: toReais(total),
    planoPagamento: choice && {
      descricao: choiceText(choice, total),
      quantidadeParcelas: choice.count,
      utilizaDoisCartoes: plan?.twoCards ? 'S' : 'N',
      valorMinimoCartao: toReais(CARD_MINIMUM),
    },
    cupom: cart.coupon ? { codigo: cart.coupon, ...bonusOf(cart) } : null,
    ocorrencias,
  };
}
