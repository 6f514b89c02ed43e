import type { Page } from '@playwright/test';
import { PORTO } from '../backend/world/trips.ts';
import type { PageName } from '../src/app/core/navigation/page-names.ts';
import type { Account, World } from './support.ts';

export interface Stage {
  page: Page;
  world: World;
}

/** What the every-page test opens a page with. */
export interface Sample {
  /** Who is signed in, a passenger at step 4 unless said; `null` for pages from before the sign-in. */
  as?: Account | null;
  /** The passenger whom a responsible has chosen. */
  child?: Account;
  /** Changes the world, once, before the app starts. */
  prepare?: (stage: Stage) => Promise<unknown>;
  /** Runs at the home before each opening, while the server still works: sets session keys, or passes other pages. */
  before?: (stage: Stage) => Promise<unknown>;
  params?: Record<string, unknown> | ((stage: Stage) => Promise<object>);
}

/** What `e2e/<family>/samples.ts` exports as `samples`. */
export type Samples = Partial<Record<PageName, Sample>>;

export const LONG = 'Maria Eduarda Nascimento de Albuquerque Vasconcelos';
export const MENU_PARAMS = {
  viagemId: PORTO,
  propostaId: PORTO,
  artigo: 'da',
  preposicao: 'em',
  destinoNome: 'Porto Seguro',
};

export const visitor = (params?: Sample['params']): Sample => ({ params, as: null });
