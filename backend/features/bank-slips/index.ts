import type { Feature } from '../../feature.ts';
import { pdfPath } from '../../files/paths.ts';
import { page } from '../../menu-entries.ts';
import { dayText } from '../../world/days.ts';
import { moneyText } from '../../world/money.ts';
import { slipRoutes } from './slip-routes.ts';

/** The slips of all orders, and the papers of a bought trip. */
export const bankSlips: Feature = {
  entries: ({ order }) => [
    order && page(10, 'MyTicketListPage', 'Boletos', 'ticket', { group: 'MyOrder' }),
    order &&
      page(11, 'ContractLink', 'Contrato', 'doc', { group: 'MyOrder', params: { link: 'contrato', share: true } }),
    order && page(12, 'FinancialAdditivePage', 'Aditivo financeiro', 'pdf', { group: 'MyOrder' }),
  ],
  menu: () => ({ modalNovoVencimentoBoleto: true }),
  routes: slipRoutes,
  params({ call, user, trip, order }) {
    if (!trip || !order) return undefined;
    const contract = pdfPath('contrato', 'Contrato de viagem', [
      `Passageiro: ${user.nome} ${user.sobrenome}`,
      `Destino: ${trip.destino}, com embarque em ${dayText(trip.embarque)}`,
      `Pedido ${order.id}, no valor de ${moneyText(order.total)}`,
    ]);
    return { contrato: call.url(contract) };
  },
};
