import { PAGE_TABLE } from '../app/core/navigation/page-table';

// The table brings the start page and the framework's forms with it, which must come after the runner's compiler.
const { PAGES } = await import('../app/pages');

/** What the app hands to `core/` at its start, for every unit test. */
export default [{ provide: PAGE_TABLE, useValue: PAGES }];
