/*
 * Answers three questions about parties: which ones a trip has and when, who goes to one of them
 * on a given night, and how to drive between two points. The first two are tied by
 * `passeioBaladaId` and `passeioBaladaData`. The schedule hands both out through `orderedId` and
 * `beginOf`, and the list of passengers recomputes them the same way to find matching orders, so
 * both sides must change together.
 */
import { PORTRAITS, picturePath } from '../../files/paths.ts';
import { type Call, Refusal } from '../../http/service.ts';
import { OrderStatus } from '../../world/orders.ts';
import { TOURS_ONLY, WITH_STORE, packOf } from '../../world/parties.ts';
import { placesOf, stepOf, tripOf } from '../../world/places.ts';
import type { Place, State } from '../../world/state.ts';
import { where } from '../../world/table.ts';
import { type Degrees, drive } from '../../world/town.ts';
import { orderedId } from '../party-purchase/offer.ts';
import { beginOf, heldBy, itemOf } from './orders.ts';

const PICTURES = '/files/pictures/';
/**
 * Longitude comes first in each pair, as `scheduledParties` unpacks it and as a GeoJSON LineString
 * orders it.
 */
const PORTO_SEGURO: Degrees = [-39.0625, -16.4345];
const OTHER_TOWNS: Record<number, Degrees> = { [TOURS_ONLY]: [-48.549, -27.596], [WITH_STORE]: [-48.635, -26.99] };
/** Degrees from one party's place to the next one's. */
const APART = 0.003;
/** Degrees between two places that no road joins. */
const OVERSEAS = 45;

export function scheduledParties(state: State, place: Place) {
  const trip = tripOf(state, place);
  const [longitude, latitude] = OTHER_TOWNS[trip.destinoId] ?? PORTO_SEGURO;
  // The points are spread along a slanted line: at Porto Seguro, index 2 gives latitude -16.428500
  // and longitude -39.059500, both as strings. `imagem` loses the `PICTURES` prefix because the
  // answer sends that prefix apart, as `url`.
  return packOf(state, place).parties.map((party, index) => ({
    festa: party.name,
    imagem: picturePath('party', { variant: party.id, height: 400 }).slice(PICTURES.length),
    lat: (latitude + index * APART).toFixed(6),
    log: (longitude + (index * APART) / 2).toFixed(6),
    passeioBaladaId: orderedId(party),
    passeioBaladaData: beginOf(party, trip),
  }));
}

/** One schedule for each trip that is bought; a responsible gets those of the passengers. */
export function scheduleAnswer(call: Call) {
  const { state } = call;
  const asker = call.find(state.users, 'usuarioId');
  return where(state.users, (user) => call.mayActFor(user, asker))
    .flatMap(({ id }) => placesOf(state, id))
    .filter((place) => stepOf(state, place) === 5)
    .map((place) => ({ url: call.url(PICTURES), festas: scheduledParties(state, place) }));
}

/** Whoever has paid for that party on that night. */
export function confirmedAnswer(call: Call) {
  const { state } = call;
  const going = where(state.orders, ({ statusId }) => statusId === OrderStatus.APPROVED).flatMap((order) => {
    const place = state.places[order.placeId]!;
    const item = heldBy(order)
      .map(({ id }) => itemOf(id))
      .find((each) => orderedId(each) === call.number('passeioBaladaId'));
    // The night is compared too, since the same party id can occur on several trips with other
    // departure days.
    return item && beginOf(item, tripOf(state, place)) === call.text('passeioBaladaData') ? [place.usuarioId] : [];
  });
  return {
    url: call.url(PORTRAITS),
    passageiros: where(state.users, ({ id }) => going.includes(id))
      .map(({ id, nome, sobrenome }) => ({ usuarioId: id, nome, sobrenome }))
      .sort((a, b) => a.nome.localeCompare(b.nome, 'pt-BR')),
  };
}

export function directionsAnswer(call: Call) {
  const ends = call.text('ends');
  if (!/^-?[\d.]+,-?[\d.]+;-?[\d.]+,-?[\d.]+$/.test(ends)) throw new Refusal(400, { code: 'InvalidUrl' });
  const [from, to] = ends.split(';').map((end) => end.split(',').map(Number)) as [Degrees, Degrees];
  // A straight distance in degrees: two points 49 degrees of longitude apart on one latitude are
  // refused, while exactly 45 still passes.
  if (Math.hypot(from[0] - to[0], from[1] - to[1]) > OVERSEAS) throw new Refusal(400, { code: 'NoRoute' });
  return { code: 'Ok', routes: [{ geometry: { type: 'LineString', coordinates: drive(from, to) } }] };
}
