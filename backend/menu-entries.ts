/** The lists of the home, by the key that the app titles them with. One without entries is not sent. */
export const GROUPS = {
  MyProposal: { id: 36, descricao: 'Proposta', icone: 'pgc' },
  MyOrder: { id: 34, descricao: 'Meu pedido', icone: 'shoppingBag' },
  Destiny: { id: 38, descricao: 'Destino', icone: 'destination' },
  Preparations: { id: 35, descricao: 'Preparativos', icone: 'backpack' },
  Party: { id: 37, descricao: 'Festas e Opcionais', icone: 'festas' },
  Information: { id: 33, descricao: 'Minhas informações', icone: 'pax' },
  TheTavrin: { id: 39, descricao: 'A Tavrin', icone: 'theTavrin' },
} as const;

export interface Entry {
  id: number;
  controller: string;
  descricao: string;
  icone: string;
  /** Whether a tap opens the page at once, rather than the list below the entry. */
  showController: boolean;
  subMenu?: Entry[];
  params?: Record<string, unknown>;
  /** The list it stands in; without one, on the home itself. */
  group?: keyof typeof GROUPS;
}

/** On the home the trip comes first and the person last; any other entry stands between them, by its id. */
const FIRST = [31, 30, 36, 34, 38, 35, 37];
const LAST = [33, 32, 41, 42, 39];

export function page(
  id: number,
  controller: string,
  descricao: string,
  icone: string,
  more: Pick<Entry, 'group' | 'params'> = {},
): Entry {
  return { id, controller, descricao, icone, showController: true, ...more };
}

/** The entries as the app gets them. Within a list they go by id, whichever features they come from. */
export function arrange(entries: readonly Entry[]): Entry[] {
  const of = (name?: string): Entry[] =>
    entries
      .filter(({ group }) => group === name)
      .map((entry) => ({ ...entry, group: undefined }))
      .sort((a, b) => a.id - b.id);
  const lists = Object.entries(GROUPS)
    .map(([controller, group]) => ({ ...group, controller, showController: false, subMenu: of(controller) }))
    .filter(({ subMenu }) => subMenu.length);
  return [...of(), ...lists].sort((a, b) => rank(a) - rank(b));
}

function rank({ id }: Entry): number {
  return FIRST.includes(id) ? FIRST.indexOf(id) - FIRST.length : LAST.indexOf(id) + 1;
}
