/*
 * Assembles the feature of buying parties: its own table in the state, two extra trips, families
 * for its accounts, seeded content, menu entries and routes. The families are what gives each
 * account a place, and `seed` then builds on those places, so it needs them to exist already. The
 * `partyConsents` table that starts empty here is filled by the routes and read again when an
 * order is taken.
 */
import type { Feature } from '../../feature.ts';
import { tablePath } from '../../files/paths.ts';
import { page } from '../../menu-entries.ts';
import { day } from '../../world/days.ts';
import { family, orderIdOf, placeIdOf } from '../../world/families.ts';
import { placeOrder } from '../../world/orders.ts';
import { TOURS_ONLY, WITH_STORE, isNinthGrade, packOf } from '../../world/parties.ts';
import type { State } from '../../world/state.ts';
import { type Table, add } from '../../world/table.ts';
import { GRAMADO, trip } from '../../world/trips.ts';
import { igor, lara, mauro, paula, theo, wagner, yasmin } from './accounts.ts';
import { routes } from './routes.ts';
import { RULES } from './texts.ts';

/**
 * Declaration merging adds the table to the shared `State` type; the matching value comes from
 * `records`, so the two must keep the same name.
 */
declare module '../../world/state.ts' {
  interface State {
    /** The permissions and party contracts that a user has accepted, by the user's id. */
    partyConsents: Table<number[]>;
  }
}

const CALDAS_NOVAS = 7001;
const CAMBORIU = 7002;
/**
 * Step 5 is the one that `paidPlace` demands, so without it the party routes would refuse these
 * accounts.
 */
const READY = { step: 5, documents: true, medicalRecord: true } as const;

/** Buying party packs and single tickets. */
export const partyPurchase: Feature = {
  records: () => ({ partyConsents: {} }),
  trips: () => [
    trip(CALDAS_NOVAS, { destinoId: TOURS_ONLY, destino: 'Caldas Novas', turma: '3º C' }),
    trip(CAMBORIU, { destinoId: WITH_STORE, destino: 'Balneário Camboriú', turma: '3º D', embarque: day(95) }),
  ],
  families: [
    family(lara, { ...READY, responsible: mauro }),
    family(igor, { ...READY, viagemId: CALDAS_NOVAS }),
    family(yasmin, { ...READY, viagemId: CAMBORIU }),
    family(theo, { ...READY, viagemId: GRAMADO }),
    family(paula, READY),
    family(wagner, READY),
  ],
  seed(state) {
    // The spread hands over a copy, so that a change to the state's record leaves the `RULES`
    // constant as it is.
    add(state.contents, { ...RULES });
    seedEarlyFreePass(state);
    const prices = [
      ['Lote', 'Free pass'],
      ['1º lote', 'R$ 209,70'],
      ['2º lote', 'R$ 254,70'],
      ['3º lote', 'R$ 299,70'],
    ];
    add(state.notifications, {
      id: 7001,
      usuarioId: lara.id,
      mensagem: 'O free pass das festas está no 1º lote. Veja os valores.',
      data: day(-3),
      acao: 'TicketsPerTierPage',
      acaoParametros: { link: tablePath('Valores por lote', prices) },
    });
  },
  entries: ({ place, paid }) => [
    paid &&
      page(80, 'PartyPackPurchasePage', 'Pacote de festas', 'mirrorBall', {
        group: 'Party',
        params: { checkinId: place?.id },
      }),
    paid && page(40, 'IngressosListPage', 'Opcionais', 'coconut'),
  ],
  // Without a trip the result is the falsy `trip` itself, so neither parameter is worked out.
  params: ({ trip }) =>
    trip && { etapaBalada: trip.destinoId === TOURS_ONLY ? 'P' : 'F', isNonoAno: isNinthGrade(trip) },
  hints: ['Party coupons: FESTA15 (15 %), MENOS20 (R$ 20 off), FESTA100 (free).'],
  routes,
};

/** Bought before the last party was announced. */
function seedEarlyFreePass(state: State): void {
  const place = state.places[placeIdOf(paula)]!;
  const parties = packOf(state, place).parties.slice(0, -1);
  // The amount is the item's own `freepass` price, read without a tier; a price of 0 marks the
  // item as a courtesy.
  const items = parties.map(({ id, freepass }) => ({ id, amount: freepass, courtesy: !freepass }));
  const total = items.reduce((sum, { amount }) => sum + amount, 0);
  const purchase = { id: orderIdOf(paula, 5), total, instalments: 2, placedOn: day(-30) };
  const order = placeOrder(state, place, { ...purchase, kind: 'party', means: 'card', methodId: 392 });
  // The party part is attached after `placeOrder` has returned, in the same way as `takeOrder`
  // does it.
  order.party = { freepass: true, items, gifts: [] };
}
