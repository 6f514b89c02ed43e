import { PAGE_TABLE } from '../app/core/navigation/page-table';
import { PAGES } from '../app/pages';

/** What the app hands to `core/` at its start, for every unit test. */
export default [{ provide: PAGE_TABLE, useValue: PAGES }];
