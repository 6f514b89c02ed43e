/*
 * Lets a traveller find a trip, join it or ask for its waiting list, and later adds a school or a
 * transfer answer to the place he got. Both searches by school draw on schoolTrips, and the routes
 * that act for a named traveller check the caller's right before they touch his places. The places
 * in state are what the routes share: join and wait create them, the others look them up. Outcomes
 * a user can act on, such as a full trip, come back as a normal answer with error true, while
 * Refusal is thrown for a lacking right or record.
 */
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { DIGITS, TEXT, WHOLE, isRecord } from '../../http/shapes.ts';
import { moneyText } from '../../world/money.ts';
import { joinTrip, placeOf } from '../../world/places.ts';
import type { Trip, User } from '../../world/state.ts';
import { add, lookUp, nextId, where } from '../../world/table.ts';
import { FLORIPA, OLDER_TRIP } from './accounts.ts';
import { GRAMADO, PORTO } from '../../world/trips.ts';
import { DESTINATIONS, destinationOf, periodOf } from './records.ts';

/** The trips that a school's students may join, by its `codigoColegio`. The class has booked the first. */
const SCHOOL_TRIPS: Record<string, number[]> = { 7001: [PORTO, OLDER_TRIP, GRAMADO], 7002: [FLORIPA] };
/**
 * A search for this year finds nothing, whatever the school. Other years are not compared with the
 * trips' dates.
 */
const CLOSED_YEAR = 2020;
/**
 * The value of tipo with which join also stores the school from the body. With 1 it leaves the
 * place as joinTrip returned it.
 */
const BY_SCHOOL = 2;

/** Finding a trip by its id or by the school, joining it or its waiting list. */
export function findingRoutes({ Tormi }: Services): void {
  // The id goes out in a list of one, the same form in which join takes idsDestino back.
  Tormi.get('/destinos', { auth: 'user' }, () =>
    DESTINATIONS.map(({ id, destino, subtitulo }) => ({ destino, subtitulo, idsDestino: [id] })),
  );

  // The question mark lets a field be left out. The search itself goes by codigoColegio alone.
  const school = { codigoMunicipio: DIGITS, 'codigoColegio?': DIGITS };
  Tormi.get('/colegios/destinos', { auth: 'user', query: school }, (call) => {
    const trips = schoolTrips(call);
    // Filters the destinations, not the trips, so two trips to destination 1 show it once. The
    // order is that of DESTINATIONS, and a trip whose destinoId is not listed there adds nothing.
    const offered = DESTINATIONS.filter(({ id }) => trips.some(({ destinoId }) => destinoId === id));
    return {
      textos: {
        titulo: 'Para onde vamos?',
        subtitulo: 'Estes são os destinos do seu colégio.',
        button: 'Ver propostas',
      },
      data: offered.map(({ id, destino, subtitulo }) => ({ id, destino, subtitulo, idsDestino: [id] })),
      mensagem: offered.length ? '' : 'Ainda não temos viagens para este colégio.',
    };
  });

  Tormi.get(
    '/colegios/proposta',
    { auth: 'user', query: { ...school, idDestino: DIGITS, anoViagem: DIGITS } },
    (call) => {
      // The full list is kept beside the filtered one, because signal below is measured against
      // its first entry.
      const all = call.number('anoViagem') === CLOSED_YEAR ? [] : schoolTrips(call);
      const trips = all.filter(({ destinoId }) => destinoId === call.number('idDestino'));
      if (!trips[0]) return { data: [], mensagem: 'Não há propostas para este ano.' };
      // The options share one destinoId, so the first can speak for all of them on nights and
      // airport.
      const { destino, nights, airport } = destinationOf(trips[0]);
      // The signal marks the school's first trip overall, not the first option shown. If the
      // school's trips go to destinations 1, 1 and 2, a search for 1 marks its first option and a
      // search for 2 marks none.
      const options = trips.map((trip) => ({
        id: trip.id,
        signal: trip === all[0],
        periodoGenerico: periodOf(trip),
        aeroporto: airport ? `Saída de ${airport}` : 'Saída do colégio, de ônibus',
        preco: moneyText(trip.price),
      }));
      return {
        textos: {
          titulo: 'Escolha a sua viagem',
          subtitulo: 'Encontramos estas datas.',
          subtitulo2: 'Os preços são por passageiro, à vista.',
        },
        data: [{ destino, noites: nights, subtitulo: 'Vagas sujeitas à disponibilidade.', data: options }],
      };
    },
  );

  // Optional for the route as a whole, since join reads them just when tipo is 2.
  const place = { 'idCidade?': WHOLE, 'idEstado?': WHOLE, 'idColegio?': WHOLE };
  Tormi.post(
    '/proposta/semComissao-velmor-wm',
    { auth: 'user', body: { idUsuario: WHOLE, idViagem: TEXT, 'idsDestino?': [WHOLE], tipo: /^[12]$/, ...place } },
    join,
  );

  Tormi.get(
    '/usuarios/propostaSemComissao',
    { auth: 'user', query: { idUsuario: DIGITS, idProposta: DIGITS } },
    (call) => {
      const found = placeOf(call.state, traveller(call).id, call.number('idProposta'));
      // Keeps two cases apart: no place on the trip gives an empty list, while a place whose
      // school is not named yet gives one row of nulls.
      return found ? [found.school ?? { estado: null, cidade: null, colegio: null }] : [];
    },
  );

  Tormi.put(
    '/proposta/atualizar-dados-colegio',
    { auth: 'service', body: { cidade: WHOLE, estado: WHOLE, escola: WHOLE, viagemId: WHOLE, usuarioId: WHOLE } },
    (call) => {
      const { state } = call;
      // A responsible names himself, and means his passengers on that trip.
      const user = call.find(state.users, 'usuarioId');
      // A user who is no responsible has no respId, falls through to an empty list and so reaches
      // just his own place.
      const paxIds = state.responsibles[user.respId ?? 0]?.paxIds ?? [];
      // Passengers are matched through their user: with paxIds [5], a place of user 9 counts if
      // user 9 has paxId 5 and the trip is the one asked for.
      const places = where(
        state.places,
        ({ usuarioId, viagemId }) =>
          viagemId === call.number('viagemId') &&
          (usuarioId === user.id || paxIds.includes(state.users[usuarioId]?.paxId ?? 0)),
      );
      if (!places.length) throw new Refusal(404, { mensagem: 'Proposta não encontrada.' });
      // Several children on one trip are updated together, and each place gets a school object of
      // its own instead of sharing one.
      for (const each of places) {
        each.school = { estado: call.number('estado'), cidade: call.number('cidade'), colegio: call.number('escola') };
      }
      return { mensagem: 'Dados do colégio atualizados!' };
    },
  );

  Tormi.post(
    '/usuario/vendaDireta/transferencia/registrar',
    { auth: 'user', body: { idVendaDireta: WHOLE, idTransferencia: /^[01]$/ } },
    (call) => {
      // The id of the sale is the id of the place, which params in index.ts hands out as idTransf.
      const { directSale, usuarioId } = call.find(call.state.places, 'idVendaDireta');
      // One answer covers both a place that was not bought alone and a caller without rights over
      // its traveller.
      if (!directSale || !call.mayActFor(call.state.users[usuarioId]!))
        throw new Refusal(403, { mensagem: 'Acesso negado.' });
      // A 0 is stored as false, which counts as answered just like true: params in index.ts sends
      // idTransf while this is undefined, and stops from here on.
      directSale.wantsTransfer = call.text('idTransferencia') === '1';
      return { status: 1 };
    },
  );

  Tormi.post('/inserir-lista-espera', { auth: 'service', body: { passageiro: isRecord, resp: isRecord } }, wait);
}

/**
 * An unknown school gives an empty list, and an id without a trip in state is dropped by flatMap.
 * Callers therefore get existing trips, in the order of SCHOOL_TRIPS, and need not test for gaps.
 */
function schoolTrips(call: Call): Trip[] {
  return (lookUp(SCHOOL_TRIPS, call.text('codigoColegio')) ?? []).flatMap((id) => call.state.trips[id] ?? []);
}

/**
 * The traveller named in the request need not be the caller: a responsible may act for his
 * passenger if mayActFor allows it. Call this before reading or changing anything of that user.
 */
function traveller(call: Call): User {
  const user = call.find(call.state.users, 'idUsuario');
  if (!call.mayActFor(user)) throw new Refusal(403, { mensagem: 'Acesso negado.' });
  return user;
}

/**
 * Tests the right, the trip, the destination and the free places in that order, and creates the
 * place last, so an answer with error true has changed nothing. A full trip also carries
 * isModalListaEspera, which sets it apart from the other errors.
 */
function join(call: Call) {
  const user = traveller(call);
  // The id is free text from the user, so an unknown one is looked up and answered with a message.
  const trip = lookUp(call.state.trips, call.text('idViagem'));
  const destinations = call.body['idsDestino'] as number[] | undefined;
  if (!trip) return { error: true, mensagem: 'Não encontramos uma proposta com este ID.' };
  // With idsDestino [3] a trip to destination 1 is turned down. Without the list, a trip to any
  // destination is accepted.
  if (destinations && !destinations.includes(trip.destinoId)) {
    return { error: true, mensagem: 'Esta proposta é de outro destino.' };
  }
  if (trip.soldOut) return { error: true, isModalListaEspera: true, mensagem: 'Esta viagem está lotada.' };
  const place = joinTrip(call.state, user.id, trip.id);
  if (call.number('tipo') === BY_SCHOOL) {
    place.school = {
      estado: call.number('idEstado'),
      cidade: call.number('idCidade'),
      colegio: call.number('idColegio'),
    };
  }
  return { error: false, data: { isModalNonoAno: false } };
}

/**
 * Checks the trip and both persons before it writes. The request is stored even if the passenger
 * has no user; in that case no place is created and the request is the sole trace of him.
 */
function wait(call: Call) {
  const { state } = call;
  const { passageiro, resp } = call.body as Record<'passageiro' | 'resp', Record<string, unknown>>;
  const trip = lookUp(state.trips, call.text('idViagem'));
  if (!trip) return { error: true, mensagem: 'Viagem não encontrada.' };
  // Gives the last value tested, not a strict boolean, so use it for its truth alone. The phone
  // must have ten or eleven digits: a number with 55 in front has at least twelve and fails.
  const reachable = ({ nome, sobrenome, email, celular }: Record<string, unknown>): unknown =>
    nome && sobrenome && String(email).includes('@') && /^\d{10,11}$/.test(String(celular));
  if (!reachable(passageiro) || !reachable(resp) || !passageiro['sexo']) {
    return { error: true, mensagem: 'Confira os dados e tente novamente.' };
  }
  add(state.waitingRequests, { id: nextId(state.waitingRequests), viagemId: trip.id, passageiro, resp });
  const user = lookUp(state.users, String(passageiro['id']));
  // A traveller who already has a place on this trip keeps it unchanged; otherwise a booked place
  // would turn into a waiting one.
  if (user && !placeOf(state, user.id, trip.id)) joinTrip(state, user.id, trip.id).listaEspera = true;
  return { mensagem: 'Você está na lista de espera!' };
}
