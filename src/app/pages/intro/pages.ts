/*
 * Registers the splash page, whose code is imported on demand.
 */
import { PageList } from '../../core/navigation/page-table';

export const INTRO_PAGES = {
  IntroPage: () => import('./intro-page'),
} satisfies PageList;
