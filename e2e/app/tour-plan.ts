import { FEATURES } from '../../backend/features.ts';
import type { Entry } from '../../backend/menu-entries.ts';
import { accountsOf, seed } from '../../backend/seed.ts';
import { createBackend } from '../../backend/server.ts';
import type { Account } from '../../backend/world/people.ts';
import { RESPONSIBLE } from '../../backend/world/state.ts';
import { environment } from '../../src/environments/environment.ts';

/** One thing to tap, on the home or in one of the other tabs. */
export type Stop =
  /** The home gives its entries titles of its own, so they are told by their place. */
  | { on: 'home'; index: number; name: string; inList?: string }
  | { on: 'more'; name: string }
  | { on: 'messages'; name: string; opens?: string };

export interface Tour {
  account: Account;
  /** Whose home a responsible looks at. */
  child?: Account;
  frozen: boolean;
  stops: Stop[];
}

export const MORE = ['A Tavrin', 'FAQ', 'SAC', 'Configurações', 'Permissões', 'Sair'];

/** All that the demo offers to tap: a tour for each account, and for a responsible one with each child. */
export async function allTours(): Promise<Tour[]> {
  const state = seed(FEATURES);
  const backend = createBackend({});
  const people = [...new Set(FEATURES.flatMap(accountsOf))];
  const tours: Tour[] = [];
  for (const account of people) {
    const { respId = 0, confirmado, cadastrarSenha } = state.users[account.id]!;
    // These two meet a form before any home; the journeys of signing in walk it.
    if (!confirmado || cadastrarSenha) continue;
    const children = people.filter(({ paxId }) => state.responsibles[respId]?.paxIds.includes(paxId));
    const messages = Object.values(state.notifications).filter(({ usuarioId }) => usuarioId === account.id);
    for (const child of account.tipo === RESPONSIBLE ? children : [undefined]) {
      const answer = await backend.inject({
        url: `${environment.Tormi}/usuarios/${(child ?? account).id}/menu`,
        query: { versao: '1', usuarioIdResponsavel: String(account.id) },
        headers: { authorization: environment.Token },
      });
      const { menuSuperior, params } = answer.json<{ menuSuperior: Entry[]; params: { congeladoStatus?: number } }>();
      const frozen = Boolean(params.congeladoStatus);
      const stops: Stop[] = [
        ...menuSuperior.flatMap((entry, index) => homeStops(entry, index, frozen)),
        ...MORE.map((name) => ({ on: 'more' as const, name })),
        ...messages.map(({ mensagem, acao }) => ({ on: 'messages' as const, name: mensagem, opens: acao })),
      ];
      tours.push({ account, child, frozen, stops });
    }
  }
  await backend.close();
  return tours;
}

/** A frozen home keeps its lists shut, or changes them. */
function homeStops({ descricao: name, subMenu }: Entry, index: number, frozen: boolean): Stop[] {
  if (!subMenu || frozen) return [{ on: 'home', index, name }];
  return subMenu.map(({ descricao }) => ({ on: 'home', index, name, inList: descricao }));
}

export function titleOf(stop: Stop): string {
  return [stop.on, stop.name, stop.on === 'home' && stop.inList].filter(Boolean).join(' > ');
}

/** Few tours that leave nothing out: each stop once for a responsible, once for a traveller, and once frozen. */
export function shortest(tours: readonly Tour[]): Tour[] {
  const seen = new Set<string>();
  const keyOf = ({ child, frozen }: Tour, stop: Stop): string => [!child, frozen, titleOf(stop)].join();
  const chosen: Tour[] = [];
  for (;;) {
    const [next] = tours
      .map((tour) => ({ ...tour, stops: tour.stops.filter((stop) => !seen.has(keyOf(tour, stop))) }))
      .sort((a, b) => b.stops.length - a.stops.length);
    if (!next?.stops.length) return chosen;
    for (const stop of next.stops) seen.add(keyOf(next, stop));
    chosen.push(next);
  }
}
