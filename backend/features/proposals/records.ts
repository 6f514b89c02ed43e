import type { Scene } from '../../files/paths.ts';
import { type Day, addDays, dayText } from '../../world/days.ts';
import type { Trip } from '../../world/state.ts';
import type { Table } from '../../world/table.ts';

declare module '../../world/state.ts' {
  interface State {
    waitingRequests: Table<{ id: number; viagemId: number; passageiro: unknown; resp: unknown }>;
  }
  interface Trip {
    /** Presented in blocks, for the older page. */
    olderProposal?: boolean;
    /** Has no places left, only its waiting list. */
    soldOut?: boolean;
    /** Improves a trip that is bought already. */
    upgrade?: boolean;
  }
  interface Place {
    /** The upgrade that this traveller is offered. */
    upgradeId?: number;
    /** The traveller's school, where no commission has named it. */
    school?: { estado: number; cidade: number; colegio: number };
    /** Bought alone: whether he asked for a place in the school's group, once he has answered. */
    directSale?: { wantsTransfer?: boolean };
  }
}

export interface Destination {
  id: number;
  destino: string;
  subtitulo: string;
  nights: number;
  /** Where its flights leave from; the others go by coach. */
  airport?: string;
  cover: Scene;
  scene: Scene;
  hotel: string;
  outings: string[];
  parties: string[];
}

export const DESTINATIONS: Destination[] = [
  {
    id: 1,
    destino: 'Porto Seguro',
    subtitulo: 'Praia de dia, festa à noite',
    nights: 7,
    airport: 'Guarulhos (GRU)',
    cover: 'sunset',
    scene: 'beach',
    hotel: 'Resort pé na areia em Taperapuã',
    outings: ['Escuna até o Recife de Fora', 'Dia de praia em Arraial d’Ajuda', 'Centro histórico com guia'],
    parties: ['Luau de boas-vindas', 'Festa do Branco', 'Noite Neon', 'Baile de formatura'],
  },
  {
    id: 2,
    destino: 'Gramado',
    subtitulo: 'Serra, chocolate e parques',
    nights: 4,
    airport: 'Congonhas (CGH)',
    cover: 'mountains',
    scene: 'mountains',
    hotel: 'Hotel de serra a cinco minutos do centro',
    outings: ['Parque de neve', 'Fábrica de chocolate', 'Tirolesa sobre o vale'],
    parties: ['Noite do fondue', 'Festa à fantasia', 'Baile de formatura'],
  },
  {
    id: 3,
    destino: 'Florianópolis',
    subtitulo: 'Dunas, trilhas e surfe',
    nights: 5,
    cover: 'sunset',
    scene: 'beach',
    hotel: 'Hotel de frente para o mar em Canasvieiras',
    outings: ['Sandboard nas dunas da Joaquina', 'Aula de surfe', 'Barco pela Costa da Lagoa'],
    parties: ['Pôr do sol com DJ', 'Festa das Cores', 'Baile de formatura'],
  },
];

/** A trip to a place that is not described here is told as the first one, under its own name. */
export function destinationOf({ destinoId, destino }: Trip): Destination {
  return { ...(DESTINATIONS.find(({ id }) => id === destinoId) ?? DESTINATIONS[0]!), destino };
}

export function lastDayOf(trip: Trip): Day {
  return addDays(trip.embarque, destinationOf(trip).nights);
}

export function periodOf(trip: Trip): string {
  return `${dayText(trip.embarque).slice(0, 5)} a ${dayText(lastDayOf(trip))}`;
}
