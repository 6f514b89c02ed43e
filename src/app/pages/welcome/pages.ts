/*
 * Maps the name `WelcomePage` to its lazy import, wrapped by `full`.
 */
import { PageList, full } from '../../core/navigation/page-table';

export const WELCOME_PAGES = {
  WelcomePage: full(() => import('./welcome-page')),
} satisfies PageList;
