/*
 * Gives four pages and one modal of the new menu the account or parameters they are shown with,
 * keyed by page name. One menu entry with two children serves both the search modal, inside a
 * whole menu, and the submenu page.
 */
import { LONG, MENU_PARAMS, Samples } from '../sample.ts';
import { accounts } from '../support.ts';

const ENTRY = {
  id: 34,
  controller: 'MyOrder',
  descricao: 'Meu pedido',
  icone: 'bag',
  subMenu: [
    { id: 10, controller: 'MyTicketListPage', descricao: 'Boletos', icone: 'ticket' },
    { id: 3, controller: 'ProposalPage', descricao: `Proposta ${LONG}`, icone: 'proposalSchool' },
  ],
};
const MENU = { etapa: 2, controller: 'Step2', menuSuperior: [ENTRY], params: MENU_PARAMS };

export const samples: Samples = {
  ModalProgramacaoPortoPage: { params: { params: { modalPromocao: { hobilitado: true, diasPromocao: 12 } } } },
  NewMenuPage: { as: accounts.step5 },
  NewMenuSearchModalPage: { params: { menu: MENU, top: 20 } },
  NewSubMenuPage: { params: { param: ENTRY, pageParams: MENU_PARAMS } },
  TravelSelectionPage: { as: accounts.twoTrips, params: { travelId: 1 } },
};
