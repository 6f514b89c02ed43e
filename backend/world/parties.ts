import { daysUntil } from './days.ts';
import type { Centavos } from './money.ts';
import { OrderStatus, ordersOf } from './orders.ts';
import { tripOf } from './places.ts';
import { type Order, type Place, type State, TEACHER } from './state.ts';

declare module './state.ts' {
  interface Order {
    /** What an order of the kind "party" holds. */
    party?: PartyOrder;
  }
}

export interface PartyOrder {
  freepass: boolean;
  /** Parties and extras by their `id`, at the prices of that day, before any coupon and discount. */
  items: { id: number; amount: Centavos; courtesy: boolean }[];
  /** The parties that came free with single ones. They don't count as bought. */
  gifts: number[];
  coupon?: string;
  /** When it was placed, HH:MM on the operator's clock. */
  time?: string;
}

/** A party (group "B") or an extra. */
export interface PackItem {
  id: number;
  name: string;
  group: 'B' | 'C' | 'E' | 'F' | 'I' | 'L' | 'P' | 'R' | 'T' | 'U';
  about: string;
  /** In the first tier; 0 is a courtesy. */
  single: Centavos;
  freepass: Centavos;
  /** Days after the departure. */
  day?: number;
  /** The attractions stand at this party. */
  attractions?: boolean;
  category?: number;
}

export interface Pack {
  parties: PackItem[];
  extras: PackItem[];
  tiers: 1 | 3;
  /** The one on sale. */
  tier: number;
  freepassOnSale: boolean;
  /** The free pass is a gift. */
  courtesy: boolean;
}

/** The category of what is sold with the free pass only. */
export const FREEPASS_ONLY = 7;
/** The two destinations whose extras the app offers in an order of their own. */
export const TOURS_ONLY = 54;
export const WITH_STORE = 55;
/** Days before the departure on which the second and the third tier begin. */
export const TIERS_BEGIN = [120, 45] as const;
const RISE_PER_TIER = 1500;

const item = (
  id: number,
  group: PackItem['group'],
  name: string,
  [single, freepass]: [Centavos, Centavos],
  about: string,
  more: Partial<PackItem> = {},
): PackItem => ({ id, group, name, single, freepass, about, ...more });

const PARTIES = [
  item(1, 'B', 'Luau de boas-vindas', [0, 0], 'Fogueira e violão na primeira noite.', { day: 0 }),
  item(2, 'B', 'Festa das cores', [8990, 6990], 'Vá de branco e volte colorido.', { day: 1 }),
  item(3, 'B', 'Noite neon', [7990, 5990], 'Luz negra, tinta e três DJs.', { day: 2, attractions: true }),
  item(4, 'B', 'Baile de despedida', [9990, 7990], 'A última noite da turma.', { day: 4 }),
];
const PHOTOS = [item(11, 'F', 'Pacote de fotos', [12_000, 9000], 'Todas as suas fotos da viagem, em alta resolução.')];
const AT_THE_PARTIES = [
  item(12, 'C', 'Camarote', [18_000, 15_000], 'Área coberta, com água e frutas em todas as festas.', {
    category: FREEPASS_ONLY,
  }),
  item(13, 'I', 'Atrações ilimitadas', [7000, 5500], 'Todos os brinquedos, quantas vezes quiser.'),
  item(14, 'U', 'Roda-gigante', [2500, 2000], 'Uma volta com vista para a pista.'),
  item(15, 'U', 'Tirolesa', [3000, 2400], 'Uma descida de 200 metros.'),
];
const TOURS = [
  item(16, 'P', 'Passeio de escuna', [9000, 7500], 'Três horas no mar, com parada para mergulho.', { day: 3 }),
  item(17, 'P', 'Centro histórico', [4000, 0], 'Uma tarde a pé, com guia.', { day: 2 }),
];
const STORE = [
  item(18, 'L', 'Camiseta da turma', [5900, 4900], 'De algodão, com o nome da turma nas costas.'),
  item(19, 'L', 'Copo térmico', [3900, 2900], 'De 500 ml, com cordão.'),
];
const FREIGHT = item(20, 'T', 'Frete', [1990, 1990], 'Os produtos chegam em casa antes da viagem.');
const TRANSFER = item(21, 'R', 'Transfer do aeroporto', [6000, 5000], 'Ida e volta entre o aeroporto e o hotel.');
const DELIVERY = item(22, 'E', 'Entrega no hotel', [1500, 1000], 'Os produtos da loja esperam por você no quarto.');

/** Whatever an order may name. */
export const PACK_ITEMS = [...PARTIES, ...PHOTOS, ...AT_THE_PARTIES, ...TOURS, ...STORE, FREIGHT, TRANSFER, DELIVERY];

export const isNinthGrade = ({ turma }: { turma: string }): boolean => turma.startsWith('9');

/** What is on sale for a place today. */
export function packOf(state: State, place: Place): Pack {
  const trip = tripOf(state, place);
  const courtesy = state.users[place.usuarioId]?.tipo === TEACHER;
  const tiers = trip.destinoId === TOURS_ONLY ? 1 : 3;
  const tier = Math.min(tiers, 1 + TIERS_BEGIN.filter((days) => daysUntil(trip.embarque) <= days).length);
  const parties = courtesy ? PARTIES.map((party) => ({ ...party, freepass: 0 })) : PARTIES;
  const pack = { parties, tiers, tier, courtesy, freepassOnSale: true } as const;
  if (isNinthGrade(trip)) return { ...pack, freepassOnSale: false, extras: [...PHOTOS, ...STORE, FREIGHT] };
  if (trip.destinoId === TOURS_ONLY) return { ...pack, extras: TOURS };
  const extras = [...PHOTOS, ...AT_THE_PARTIES, ...TOURS];
  return { ...pack, extras: trip.destinoId === WITH_STORE ? [...extras, ...STORE, TRANSFER, DELIVERY] : extras };
}

/** Only parties get dearer from tier to tier. */
export function priceOf(item: PackItem, freepass: boolean, tier: number): Centavos {
  const first = freepass ? item.freepass : item.single;
  return first && item.group === 'B' ? first + (tier - 1) * RISE_PER_TIER : first;
}

/** What is ordered but not paid for doesn't count: the app has to keep people from ordering it again. */
export function paidPartyOrders(state: State, place: Place): Order[] {
  return ordersOf(state, place, 'party').filter(({ statusId }) => statusId === OrderStatus.APPROVED);
}

export function boughtIds(state: State, place: Place): number[] {
  return paidPartyOrders(state, place).flatMap(({ party }) => party?.items.map(({ id }) => id) ?? []);
}
