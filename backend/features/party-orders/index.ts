import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';

/** Party packs after the purchase: orders, refunds, the programme. */
export const partyOrders: Feature = {
  entries: ({ paid }) => [
    paid && page(81, 'MyPartiesPage', 'Minhas festas', 'festas', { group: 'Party' }),
    paid && page(82, 'PartySchedulePage', 'Programação de festas', 'calendar', { group: 'Party' }),
  ],
};
