import type { PageName } from '../src/app/core/navigation/page-names.ts';
import type { Account } from './support.ts';

/** What the every-page test opens a page with. */
export interface Sample {
  params?: object;
  /** Who is signed in; `null` for pages from before the sign-in. */
  as?: Account | null;
}

/** What `e2e/<family>/samples.ts` exports as `samples`. */
export type Samples = Partial<Record<PageName, Sample>>;

export const LONG = 'Maria Eduarda Nascimento de Albuquerque Vasconcelos';
export const MENU_PARAMS = {
  viagemId: 7001,
  propostaId: 7001,
  artigo: 'da',
  preposicao: 'em',
  destinoNome: 'Porto Seguro',
};

export const visitor = (params?: object): Sample => ({ params, as: null });
