/*
 * Gives a trip's orders in two forms: a short summary in the home's parameters, and a fuller list
 * from two addresses that share tripOrders. Both find the passenger's place first and then read
 * its trip orders, so party orders stay out.
 */
import type { Feature } from '../../feature.ts';
import type { Call } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';
import { isFrozen, ordersOf } from '../../world/orders.ts';
import { placeOf } from '../../world/places.ts';

/** What the home and the proposal pages learn of a trip's orders, wherever these were placed. */
export const orders: Feature = {
  params({ state, place }) {
    // The newest order comes first, so all[0] sets statusPedido. Without a place the list is empty
    // and the status undefined.
    const all = place ? ordersOf(state, place, 'trip') : [];
    return {
      statusPedido: all[0]?.statusId,
      congeladoStatus: place && isFrozen(state, place) ? 1 : undefined,
      pedido: all.map(({ pixCode, methodId, statusId }) => ({ codigoPix: pixCode, tipoPedido: methodId, statusId })),
    };
  },
  routes({ Tormi }) {
    Tormi.get(
      '/usuarios/viagem/pedidos',
      { auth: 'service', query: { usuarioId: DIGITS, viagemId: DIGITS, 'order?': /^dataCompra-DESC$/ } },
      tripOrders,
    );
    Tormi.get('/usuarios/:usuarioId/viagem/pedidos', { auth: 'service', query: { viagemId: DIGITS } }, tripOrders);
  },
};

/**
 * Both routes supply usuarioId and viagemId, one from the query and one from the path. An unknown
 * place gives an empty list, not an error.
 */
function tripOrders(call: Call) {
  const place = placeOf(call.state, call.number('usuarioId'), call.number('viagemId'));
  return (place ? ordersOf(call.state, place, 'trip') : []).map((order) => ({
    id: order.id,
    statusId: order.statusId,
    dataCompra: order.placedOn,
    dataValidade: order.voucherUntil ?? null,
    tipoPagamento: order.methodId,
    respPagamento: 1,
    valorTotal: order.total,
    qtdeParcelas: order.instalments,
    valorPgcTavrin: order.guarantee,
  }));
}
