import { day } from './days.ts';
import type { Trip } from './state.ts';

export const PORTO = 901;
export const PORTO_SOON = 902;
export const GRAMADO = 903;

/** A trip to Porto Seguro in some months, but for what is said. */
export function trip(id: number, changes: Partial<Trip> = {}): Trip {
  return {
    id,
    destinoId: 1,
    destino: 'Porto Seguro',
    preposicao: 'em',
    colegio: 'Colégio Monte Verde',
    turma: '3º B',
    embarque: day(163),
    price: 289_000,
    ...changes,
  };
}
