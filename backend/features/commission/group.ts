/*
 * Shows a trip's commission and lets people join or leave it. Membership is kept on the place as
 * comissao, so the member list is a filter over places and joining goes through joinTrip. A
 * commission has no record of its own: its number is derived from the trip, and tripAsked finds
 * the way back. Whoever changes membership must keep a user in one commission at a time, since
 * membershipOf takes the first it finds.
 */
import { picturePath, SCENES } from '../../files/paths.ts';
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { PHONE, WHOLE } from '../../http/shapes.ts';
import { joinTrip, placesOf, stepOf } from '../../world/places.ts';
import { type Place, RESPONSIBLE, type State, type Trip, type User } from '../../world/state.ts';
import { lookUp, where } from '../../world/table.ts';
import { commissionIdOf } from './accounts.ts';

declare module '../../world/state.ts' {
  interface Place {
    /** Set while the traveller is in the trip's commission; nobody is in two. */
    comissao?: { salaId?: number };
    /**
     * Cleared together with comissao, so nobody leads a group after leaving it.
     */
    lider?: boolean;
  }
}

/**
 * The status numbers that addToGroup answers with; finding nobody or having bought elsewhere is an
 * ordinary answer here, not a thrown refusal.
 */
const ADDED = 1;
const NOT_FOUND = 2;
const HAS_BOUGHT = 3;
/**
 * The same three rooms, 71 to 73, serve every commission.
 */
const ROOMS = ['A', 'B', 'C'].map((letter, index) => ({ salaId: 71 + index, nome: `Sala ${letter}` }));

export function membershipOf(state: State, usuarioId: number): Place | undefined {
  return placesOf(state, usuarioId).find(({ comissao }) => comissao);
}

export function groupRoutes({ Tormi, Quendo }: Services): void {
  Tormi.get('/usuarios/:id/comissao', { auth: 'service' }, (call) => {
    const { state } = call;
    const user = call.find(state.users);
    // A deleted account leaves its place behind.
    const places = where(state.places, ({ comissao, usuarioId }) => comissao && state.users[usuarioId]);
    // A responsible sees the group of his passenger.
    const own = places.find(({ usuarioId }) => call.mayActFor(state.users[usuarioId]!, user));
    // Without a place of his own the trip is undefined, which matches no member, and the list is
    // empty.
    const members = places.filter(({ viagemId }) => viagemId === own?.viagemId);
    return { passageiros: members.map((place) => participant(state, place)), urlBucket: call.url('/') };
  });

  Quendo.get('/drive/comissao/proposta/:id', { auth: 'service' }, (call) => {
    const trip = lookUp(call.state.trips, call.text('id'));
    return trip ? [{ comissaoId: commissionIdOf(trip.id) }] : [];
  });

  // tripAsked is called for its 404 on an unknown commission; the trip itself is not used.
  Quendo.get('/drive/comissao/:comissaoId/salas', { auth: 'service' }, (call) => tripAsked(call) && ROOMS);

  const byId = { comissaoId: WHOLE, vinculoId: WHOLE };
  const byPhone = { comissaoId: WHOLE, telefone: PHONE, 'cardSalaId?': WHOLE };
  const update = '/drive/comissao/participantes/updateApp';
  // Two routes share this path: a body with vinculoId comes here, another goes to the one by
  // telephone.
  Quendo.put(update, { auth: 'service', body: byId, when: ({ body }) => 'vinculoId' in body }, (call) =>
    addToGroup(call, lookUp(call.state.users, call.text('vinculoId'))),
  );
  // Takes the first user with this number; with no match, addToGroup gets undefined and answers
  // NOT_FOUND.
  Quendo.put(update, { auth: 'service', body: byPhone }, (call) =>
    addToGroup(call, where(call.state.users, ({ celular }) => celular === call.text('telefone'))[0]),
  );

  Quendo.delete('/drive/comissao/participantes/:id', { auth: 'service' }, (call) => {
    const place = call.find(call.state.places);
    if (!place.comissao) return { error: { mensagem: 'Este participante já saiu do grupo.' } };
    leaveGroup(place);
    return { status: 1 };
  });
}

function tripAsked(call: Call): Trip {
  const [trip] = where(call.state.trips, ({ id }) => commissionIdOf(id) === call.number('comissaoId'));
  if (!trip) throw new Refusal(404, { mensagem: 'Comissão não encontrada.' });
  return trip;
}

function addToGroup(call: Call, user: User | undefined) {
  const { state } = call;
  const trip = tripAsked(call);
  if (!user || user.tipo === RESPONSIBLE) return { status: NOT_FOUND };
  const former = membershipOf(state, user.id);
  // A member of this same trip skips the block and just has the room set anew. One from another
  // trip stays there from step 4 on; before that the old membership ends first, so that there are
  // never two.
  if (former && former.viagemId !== trip.id) {
    if (stepOf(state, former) >= 4) return { status: HAS_BOUGHT };
    leaveGroup(former);
  }
  // A missing room, or 0, is stored as undefined.
  joinTrip(state, user.id, trip.id).comissao = { salaId: call.number('cardSalaId') || undefined };
  return { status: ADDED, nome: `${user.nome} ${user.sobrenome}` };
}

function leaveGroup(place: Place): void {
  delete place.comissao;
  delete place.lider;
}

function participant(state: State, { id, usuarioId, viagemId, lider }: Place) {
  const user = state.users[usuarioId]!;
  return {
    id,
    vinculoId: usuarioId,
    nome: user.nome,
    sobrenome: user.sobrenome,
    image: photoOf(user).slice(1),
    apelidoColegio: state.trips[viagemId]?.colegio,
    permissao: lider ? 1 : 0,
    lider: lider ? 1 : 0,
    comissaoId: commissionIdOf(viagemId),
    propostaId: viagemId,
  };
}

/** Of those who sent no photo of their own, every other one has a holiday picture. */
function photoOf({ id, foto }: User): string {
  // Keeps just the path of an address, whether relative or absolute; participant then drops the
  // leading slash, as urlBucket already stands for the root.
  if (foto) return new URL(foto, 'http://localhost').pathname;
  // Odd ids get a picture: 9001 >> 1 is 4500, and its remainder picks the scene, so neighbouring
  // odd ids differ. Even ids get an empty text.
  return id % 2 ? picturePath(SCENES[(id >> 1) % SCENES.length]!, { variant: id, width: 200, height: 200 }) : '';
}
