/*
 * Gathers the sign-in answer from the world's records. The traveller is settled first, because
 * both the place and the step to resume at depend on who that is.
 */
import { placesOf, responsiblesOf } from './places.ts';
import { RESPONSIBLE, type User } from './state.ts';
import type { World } from './world.ts';

/**
 * What signing in answers: the person and a new token. Only a responsible's access names a passenger: the app takes
 * whoever has one for a parent.
 */
export function session(world: World, user: User, chosenPaxId?: number): Record<string, unknown> {
  const { state } = world;
  // When no passenger is found, the responsible counts as the traveller and the answer has no
  // `passageiro`.
  const pax = user.tipo === RESPONSIBLE ? state.passengers[chosenPaxId ?? 0] : undefined;
  const traveller = pax ? world.userOfPassenger(pax.id) : user;
  const own = user.namesPayer ? responsiblesOf(state, user.paxId ?? 0)[0] : state.responsibles[user.respId ?? 0];
  const second = pax && state.secondResponsibles[pax.id];
  const place = traveller && placesOf(state, traveller.id)[0];
  // Changes the stored user, and has to run before `sessionUser` copies `etapaId`. Without an
  // entry for this traveller, the step stored last stays.
  if (pax) user.etapaId = user.etapas?.[traveller?.id ?? 0] ?? user.etapaId;
  return {
    status: 1,
    usuario: sessionUser(user),
    token: world.tokens.issue(user),
    ...(pax && {
      passageiro: {
        id: traveller?.id,
        paxId: pax.id,
        nome: pax.nome,
        sobrenome: pax.sobrenome,
        sexo: pax.sexo,
        celular: pax.celular,
        email: pax.email,
      },
    }),
    ...(own && { responsavel: { ...own, paxIds: undefined } }),
    ...(second && { responsavel2: second }),
    ...(place && { proposta: { id: place.viagemId } }),
  };
}

/**
 * Picks fields by name, which keeps `senha` and `codigo` out of the answer; a missing `foto`
 * becomes null.
 */
export function sessionUser(user: User): Record<string, unknown> {
  const { id, tipo, paxId, etapaId, nome, sobrenome, celular, email, apelido, foto, receberPush } = user;
  return { id, tipo, paxId, etapaId, nome, sobrenome, celular, email, apelido, foto: foto ?? null, receberPush };
}
