import { PageList, full } from '../../core/navigation/page-table';

export const WELCOME_PAGES: PageList = {
  WelcomePage: full(() => import('./welcome-page')),
};
