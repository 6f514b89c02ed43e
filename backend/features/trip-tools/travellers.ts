/*
 * Puts together the confirmed travellers of a trip and serves them as a list of names and photos.
 * The invented classmates are on each trip; to them come the places of that trip that have reached
 * step 5. Both kinds are brought to one shape and sorted together. The room list builds on the
 * same function, so a change here also changes who needs a bed.
 */
import type { Call, Service } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';
import { stepOf } from '../../world/places.ts';
import type { Trip } from '../../world/state.ts';
import { lookUp, where } from '../../world/table.ts';
import { PICTURES } from './drawings.ts';
import { refusal } from './refusal.ts';

export interface Traveller {
  checkinId: number;
  /** In capitals, as the operator keeps names. */
  nome: string;
  /**
   * 1 for the boys' list and 2 for the girls'; the room numbers are built from it.
   */
  sexo: number;
  photo: string;
}

/**
 * The position in a list sets the check-in id, from 9000100 for boys and 9000200 for girls. A name
 * put in the middle would shift the ids after it, and the first six of each list start with a
 * room.
 */
const BOYS = [
  'Arthur de Lima',
  'Bernardo Reis',
  'Caio dos Santos',
  'Diego Tavares',
  'Enzo Farias',
  'Felipe Mota',
  'Heitor da Cunha',
  'Igor Peixoto',
  'Murilo Braga',
];
const GIRLS = [
  'Alice Monteiro',
  'Bianca do Vale',
  'Clara Fontes',
  'Elisa Ramos',
  'Giovana Leal',
  'Júlia das Neves',
  'Lívia Campos',
  'Manuela Dias',
  'Maria Eduarda de Albuquerque Vasconcelos',
  'Yasmin Assis',
];

/** Every class has these besides the demo people; their check-ins lie beyond all others. */
export const CLASSMATES = [BOYS, GIRLS].flatMap((names, index) =>
  names.map((nome, at) => ({ checkinId: 9_000_000 + (index + 1) * 100 + at, nome, sexo: index + 1, foto: undefined })),
);

/** Who is confirmed for a trip, by name. */
export function travellersOf(call: Call, trip: Trip): Traveller[] {
  const { state } = call;
  const paid = where(state.places, (place) => place.viagemId === trip.id && stepOf(state, place) === 5).map((place) => {
    // A user without a passenger record, or with one that has no sex noted, counts as 1.
    const { nome, sobrenome, paxId = 0, foto } = state.users[place.usuarioId]!;
    return { checkinId: place.id, nome: `${nome} ${sobrenome}`, sexo: state.passengers[paxId]?.sexo ?? 1, foto };
  });
  // Sorting comes after the change to capitals and by Portuguese rules, so accented letters stand
  // beside their plain ones. A traveller without a photo gets the address of a drawn portrait.
  return [...CLASSMATES, ...paid]
    .map(({ checkinId, nome, sexo, foto }) => ({
      checkinId,
      sexo,
      nome: nome.toUpperCase(),
      photo: foto ?? call.url(`${PICTURES}/retratos/${sexo}/${checkinId}`),
    }))
    .sort((a, b) => a.nome.localeCompare(b.nome, 'pt-BR'));
}

export function confirmedRoutes(Tormi: Service): void {
  Tormi.get('/checkin/confirmados', { auth: 'service', query: { viagemId: DIGITS } }, (call) => {
    const trip = lookUp(call.state.trips, call.text('viagemId'));
    if (!trip) return refusal('Viagem não encontrada.');
    return {
      nome: `${trip.colegio} ${trip.turma}`.toUpperCase(),
      passageiros: travellersOf(call, trip).map(({ nome, photo }) => ({ nome, foto: photo })),
    };
  });
}
