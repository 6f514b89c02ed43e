/*
 * Joins a user with the passenger, responsibles and first trip that the world holds for them; a
 * part that isn't found leaves its key out of the answer.
 */
import { TEACHER, type Responsible, type User, type World } from './world.ts';

/** What signing in answers: the person, a new token and, where one is chosen, the passenger. */
export function session(world: World, user: User, chosenPaxId = user.paxId): Record<string, unknown> {
  const { state } = world;
  const pax = user.tipo === TEACHER ? undefined : state.passengers[chosenPaxId ?? 0];
  const own = state.responsibles[user.respId ?? 0];
  const [first, second] = pax ? world.responsiblesOf(pax.id) : [];
  const place = pax && world.placesOf(pax.id)[0];
  // Every call registers one more token in the world, and earlier ones stay valid until they are
  // signed out.
  return {
    status: 1,
    usuario: sessionUser(user),
    token: world.signIn(user),
    ...(pax && {
      passageiro: {
        id: world.userOfPassenger(pax.id)?.id,
        paxId: pax.id,
        nome: pax.nome,
        sobrenome: pax.sobrenome,
        sexo: pax.sexo,
        celular: pax.celular,
        email: pax.email,
      },
    }),
    ...withResponsible('responsavel', own ?? first),
    ...withResponsible('responsavel2', second),
    ...(place && { proposta: { id: place.viagemId } }),
  };
}

/**
 * Fields are picked by name, which keeps `senha` and `codigo` out of the answer.
 */
export function sessionUser(user: User): Record<string, unknown> {
  const { id, tipo, paxId, etapaId, nome, sobrenome, celular, email, apelido, foto, receberPush } = user;
  return { id, tipo, paxId, etapaId, nome, sobrenome, celular, email, apelido, foto: foto ?? null, receberPush };
}

/**
 * The spread makes a copy, so blanking `paxIds`, which JSON then drops, leaves the record intact.
 */
function withResponsible(name: string, person?: Responsible): Record<string, unknown> {
  return person ? { [name]: { ...person, paxIds: undefined } } : {};
}
