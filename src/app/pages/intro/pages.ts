import { PageList } from '../../core/navigation/page-table';

export const INTRO_PAGES: PageList = {
  IntroPage: () => import('./intro-page'),
};
