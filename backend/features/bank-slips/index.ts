/*
 * Joins the slip, e-voucher, transfer and additive routes into one feature and adds their entries
 * to the home. What a person sees there depends on the order, the payment and the transfers of the
 * trip. The seed relies on the families being in place, because it changes their slips and
 * attaches a transfer to Diego's place.
 */
import type { Feature } from '../../feature.ts';
import { pdfPath } from '../../files/paths.ts';
import { page } from '../../menu-entries.ts';
import { day, dayText } from '../../world/days.ts';
import { placeIdOf } from '../../world/families.ts';
import { moneyText } from '../../world/money.ts';
import { add } from '../../world/table.ts';
import { bruno, claudia, diego } from './accounts.ts';
import { additiveRoutes } from './additive.ts';
import { families, seedSlips } from './demo-slips.ts';
import { eVoucherRoutes } from './e-voucher.ts';
import { slipRoutes } from './slip-routes.ts';
import { transferRoutes, transfersOf } from './transfers.ts';

/** The slips of all orders, and the papers of a bought trip. */
export const bankSlips: Feature = {
  // The table must exist before `seed` adds Diego's transfer to it.
  records: () => ({ transfers: {} }),
  families,
  seed(state) {
    seedSlips(state);
    const transfer = { askedOn: day(-2), embarque: day(25), hotel: 'Resort Costa do Sol' };
    add(state.transfers, { id: 5001, placeId: placeIdOf(diego), ...transfer });
    const mensagem = 'Recebemos a sua inscrição para Porto Seguro.';
    add(state.notifications, { id: 5001, usuarioId: bruno.id, mensagem, data: day(), acao: 'DownPaymentSentPage' });
    add(state.notifications, {
      id: 5002,
      usuarioId: claudia.id,
      mensagem: 'Um boleto da Alice venceu e pode ser reemitido.',
      data: day(-1),
      acao: 'ModalConfirmacaoReemissaoPage',
    });
  },
  // An open order brings entries 10 to 12, and a paid trip adds 5001. Entry 5002 asks only for a
  // place with a transfer, so it can show without an order.
  entries: ({ state, place, order, paid }) => [
    order && page(10, 'MyTicketListPage', 'Boletos', 'ticket', { group: 'MyOrder' }),
    order &&
      page(11, 'ContractLink', 'Contrato', 'doc', { group: 'MyOrder', params: { link: 'contrato', share: true } }),
    order && page(12, 'FinancialAdditivePage', 'Aditivo financeiro', 'pdf', { group: 'MyOrder' }),
    paid && page(5001, 'EVoucher', 'E-voucher', 'airplane', { group: 'MyOrder' }),
    place &&
      transfersOf(state, place).length > 0 &&
      page(5002, 'TransfTripPage', 'Transferência de viagem', 'calendar', { group: 'MyOrder' }),
  ],
  menu: () => ({ modalNovoVencimentoBoleto: true }),
  routes(services) {
    for (const routes of [slipRoutes, eVoucherRoutes, transferRoutes, additiveRoutes]) routes(services);
  },
  params({ call, user, trip, order }) {
    // Without a trip or a standing order there is nothing to put into a contract, and the menu
    // gets no `contrato`.
    if (!trip || !order) return undefined;
    const contract = pdfPath('contrato', 'Contrato de viagem', [
      `Passageiro: ${user.nome} ${user.sobrenome}`,
      `Destino: ${trip.destino}, com embarque em ${dayText(trip.embarque)}`,
      `Pedido ${order.id}, no valor de ${moneyText(order.total)}`,
    ]);
    // The key has to stay equal to the `link` that entry 11 passes to its page.
    return { contrato: call.url(contract) };
  },
};
