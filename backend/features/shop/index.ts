/*
 * Sells proposals through a cart, reached by a locator instead of a trip number. A request's
 * locator is resolved to some place on the trip, and the trip of that place then leads to the
 * asking user's own place, which proposalView turns into the answer. The GET serves users who
 * already hold such a place, while the POST first joins the user to the trip. Cart and order
 * routes are registered along with these.
 */
import type { Feature } from '../../feature.ts';
import type { Call, Services } from '../../http/service.ts';
import { DIGITS, TEXT, WHOLE } from '../../http/shapes.ts';
import { page } from '../../menu-entries.ts';
import { family } from '../../world/families.ts';
import { joinTrip, placesOf } from '../../world/places.ts';
import type { Place } from '../../world/state.ts';
import { where } from '../../world/table.ts';
import { GRAMADO } from '../../world/trips.ts';
import { LOCATOR, heitor, manuela, roberto, simone, vera, yuri } from './accounts.ts';
import { cartRoutes } from './cart-routes.ts';
import { orderRoutes } from './order.ts';
import { proposalView } from './product-views.ts';

/**
 * All three families below share one locator, so a lookup by it can land on another person's
 * place.
 */
const IN_SHOP = { step: 3, localizador: LOCATOR } as const;
/**
 * An unknown locator and a user whom the caller may not act for get the same answer in the GET
 * below.
 */
const NOT_FOUND = { error: true, mensagem: 'Proposta não encontrada.' };

/** Proposals that are sold with a cart, named by their locator. */
export const shop: Feature = {
  records: () => ({ carts: {} }),
  families: [
    family(manuela, { ...IN_SHOP, responsible: roberto, responsibleStep: 8 }),
    family(heitor, { ...IN_SHOP, responsible: simone, responsibleStep: 7 }),
    family(yuri, { ...IN_SHOP, responsible: vera, responsibleStep: 8 }, { step: 5, viagemId: GRAMADO, overdue: true }),
  ],
  // Before the order the proposals' own entry leads here.
  entries: ({ place, order }) => [
    !!place?.localizador && order && page(6001, 'TripOfferPage', 'Proposta', 'pgc', { group: 'MyOrder' }),
  ],
  menu: ({ place }) => ({ localizador: place?.localizador ?? null }),
  hints: [
    `Shop: the proposal id ${LOCATOR} opens it. Coupons: FORMANDO10 brings a bonus, CORTESIA covers everything.`,
    'Shop: ESCUNA5 goes with the schooner, the plan of 12 installments with the extras; DESATUALIZA outdates the cart,' +
      ' ESGOTADO sells its last extra out.',
  ],
  routes(services) {
    proposalRoutes(services);
    cartRoutes(services);
    orderRoutes(services);
  },
};

/** Somebody's place on the trip that the call's locator names. */
function located(call: Call): Place | undefined {
  // The typed locator is upper-cased before the comparison, so its case doesn't matter. Only the
  // first match counts, whoever it belongs to, which is why callers take just the trip and the
  // locator from it.
  return where(call.state.places, ({ localizador }) => localizador === call.text('idViagem').toUpperCase())[0];
}

function proposalRoutes({ Tormi }: Services): void {
  Tormi.get(
    '/compra/proposta-localizador-novo',
    { auth: 'user', query: { idViagem: TEXT, idUsuario: DIGITS } },
    (call) => {
      const user = call.find(call.state.users, 'idUsuario');
      // With an unknown locator the right side is undefined, so no place on a trip matches.
      const place = placesOf(call.state, user.id).find(({ viagemId }) => viagemId === located(call)?.viagemId);
      return place?.localizador && call.mayActFor(user) ? proposalView(call, place) : NOT_FOUND;
    },
  );

  Tormi.post(
    '/proposta/semComissao-velmor-wm',
    { auth: 'user', body: { idUsuario: WHOLE, idViagem: TEXT }, when: (call) => !!located(call) },
    (call) => {
      const user = call.find(call.state.users, 'idUsuario');
      if (!call.mayActFor(user)) return NOT_FOUND;
      // The assertion rests on the route's `when` condition, which makes the same lookup.
      const { viagemId, localizador } = located(call)!;
      // The locator is written onto the object that joinTrip returns. Without it the GET above
      // would answer NOT_FOUND for a place that lacks one.
      const place = Object.assign(joinTrip(call.state, user.id, viagemId), { localizador });
      const proposta = proposalView(call, place);
      return { propostaVelmor: true, proposta, propostaWM: proposta.propostaWM };
    },
  );
}
