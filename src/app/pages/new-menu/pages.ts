/*
 * Ties page names to dynamic imports, so page code loads on demand; satisfies checks the table and
 * keeps its exact keys.
 */
import { PageList, full, sheet } from '../../core/navigation/page-table';

export const NEW_MENU_PAGES = {
  ModalProgramacaoPortoPage: sheet(() => import('./modal-programacao-porto-page')),
  NewMenuPage: () => import('./new-menu-page'),
  NewMenuSearchModalPage: full(() => import('./new-menu-search-modal-page')),
  NewSubMenuPage: () => import('./new-sub-menu-page'),
  TravelSelectionPage: sheet(() => import('./travel-selection-page')),
} satisfies PageList;
