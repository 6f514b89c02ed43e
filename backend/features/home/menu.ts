/*
 * Builds the home answer for one passenger out of what the features contribute. The state is first
 * condensed into a Home record with place, trip, step and order. That record then goes to the
 * entries, params and menu functions of the features, and the results are merged into one object.
 * The order of the parts matters, because later ones win, and the state is only read.
 */
import type { Feature, Home } from '../../feature.ts';
import type { Call } from '../../http/service.ts';
import { isRecord } from '../../http/shapes.ts';
import { arrange } from '../../menu-entries.ts';
import { daysUntil } from '../../world/days.ts';
import { tripOrderOf } from '../../world/orders.ts';
import { placeOf, placesOf, stepOf, tripOf } from '../../world/places.ts';
import { RESPONSIBLE, type User } from '../../world/state.ts';

const WAITING_LIST = 7;

/** The home of one person: for a passenger's own eyes, or for the responsible who looks after the passenger. */
export function homeOf(call: Call, user: User, viewer: User): Home {
  const { state } = call;
  // The trip asked for comes first, then the first of the user's places. Someone without a place
  // gets step 1 and an undefined trip and order, which the features have to allow for.
  const place = placeOf(state, user.id, call.number('viagemId')) ?? placesOf(state, user.id)[0];
  const step = place ? stepOf(state, place) : 1;
  return {
    call,
    state,
    user,
    viewer,
    forResponsible: viewer.tipo === RESPONSIBLE,
    place,
    trip: place && tripOf(state, place),
    step,
    order: place && tripOrderOf(state, place),
    paid: step === 5,
  };
}

export function menu(features: readonly Feature[], home: Home): Record<string, unknown> {
  const { step, place, viewer } = home;
  // A feature may put false or undefined in its list where a condition fails; these gaps are
  // filtered out before the entries are arranged.
  const entries = features.flatMap((feature) => feature.entries?.(home) ?? []);
  // The etapa stops at 4 while the controller takes the real step: a paid trip at step 5 gives
  // etapa 4, Step5 and textDias true. Parameters of the place come last and so override those of
  // the features.
  return merged([
    {
      id: viewer.etapaId,
      etapa: Math.min(step, 4),
      controller: `Step${step}`,
      textDias: home.paid,
      propostaId: place?.viagemId ?? 0,
      menuSuperior: arrange(entries.filter((entry) => !!entry)),
      opcoes: options(home),
      params: merged([params(home), ...features.map((feature) => feature.params?.(home)), place?.params]),
    },
    ...features.map((feature) => feature.menu?.(home)),
  ]);
}

function params({ state, user, place, trip }: Home): Record<string, unknown> {
  // Status 0 marks a user without a trip, and the fields about the trip are left out altogether.
  if (!place || !trip) return { status: 0, paxId: user.paxId };
  // A departure three days ago counts as -3 and is answered as 0. The artigo falls back to 'do'
  // when the passenger has no record.
  return {
    viagemId: trip.id,
    propostaId: trip.id,
    paxId: user.paxId,
    checkinId: place.id,
    status: place.listaEspera ? WAITING_LIST : 1,
    artigo: state.passengers[user.paxId ?? 0]?.sexo === 2 ? 'da' : 'do',
    preposicao: trip.preposicao,
    destinoNome: trip.destino,
    dias: Math.max(0, daysUntil(trip.embarque)),
  };
}

/** The list of the older home. */
function options({ trip }: Home) {
  const controllers = [
    [trip?.olderProposal ? 'ProposalPage' : 'TripOfferPage', 'pgc'],
    ['MedicalRecordIntroPage', 'medicalRecord'],
    ['MyGroupPage', 'group'],
    ['MyQrCodePage', 'qrCode'],
  ];
  // Ids follow the position, 1 to 4, so moving a row changes its id. Without a trip the first row
  // is TripOfferPage.
  return controllers.map(([controller, icone], index) => ({
    id: index + 1,
    controller,
    icone,
    cor: '#ffffff',
    corTexto: '#10242b',
    params: {},
  }));
}

/** Later ones win, but two features may each bring a part of one record, as with `uploadDocs`. */
function merged(parts: (Record<string, unknown> | undefined)[]): Record<string, unknown> {
  const all: Record<string, unknown> = {};
  for (const [key, value] of parts.flatMap((part) => Object.entries(part ?? {}))) {
    const known = all[key];
    // Records are joined one level deep: { a: 1, b: 1 } followed by { b: 2 } gives { a: 1, b: 2 }.
    // Other values replace what was there, and a key that is present with undefined replaces it
    // too.
    all[key] = isRecord(known) && isRecord(value) ? { ...known, ...value } : value;
  }
  return all;
}
