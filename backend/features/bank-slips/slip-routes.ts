/*
 * Serves a user's bank slips to the app: the list per trip, the next step for one open slip, its
 * reissue, and the cancelling of an order. Both POST routes pass through openSlip, which finds the
 * slip, checks access and turns away what is paid or has no slip, so slip-steps works on open
 * slips. Refusals on business grounds go out with status 200 and an error object; wrong fields and
 * denied access get 400 and 403.
 */
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { BOOLEAN, DIGITS, WHOLE } from '../../http/shapes.ts';
import { OrderStatus, cancelOrder } from '../../world/orders.ts';
import { paxIdOf, placeOf, placesOf } from '../../world/places.ts';
import type { Order, Slip } from '../../world/state.ts';
import { lookUp } from '../../world/table.ts';
import { SLIP_TYPE, isIssued, slipGroups } from './slip-list.ts';
import { canReissue, reissue, slipStep } from './slip-steps.ts';

export function slipRoutes({ Tormi }: Services): void {
  const query = { usuarioId: DIGITS, 'paxId?': DIGITS, tipoPagamentoId: RegExp(`^${SLIP_TYPE}$`), 'viagemId?': DIGITS };
  Tormi.get('/boletos', { auth: 'service', query }, (call) => {
    const [usuarioId, viagemId] = [call.number('usuarioId'), call.number('viagemId')];
    // With a viagemId there is one candidate, which may be missing; the flatMap below turns that
    // into an empty list.
    const places = viagemId ? [placeOf(call.state, usuarioId, viagemId)] : placesOf(call.state, usuarioId);
    return places.flatMap((place) => (place ? slipGroups(call.state, place) : []));
  });

  // The shop sends its order's whole answer, of which only the payment's id is sure.
  const body = { idPagamento: WHOLE, 'parcela?': WHOLE, 'paxId?': WHOLE, 'simularReemissao?': BOOLEAN };
  Tormi.post('/sv/pagamentos', { auth: 'user', body }, (call) => ({
    data: slipStep(call, openSlip(call), call.body['simularReemissao'] === true),
  }));

  Tormi.post('/sv/reemitir', { auth: 'user', body: { idPagamento: WHOLE } }, (call) => {
    const slip = openSlip(call);
    // reissue() itself checks nothing, so this test must come first: it would move the due date of
    // a slip that is not late, too.
    if (!canReissue(call.state, slip)) throw refusal('Este boleto não pode ser reemitido.');
    reissue(slip);
    return { data: slipStep(call, slip) };
  });

  Tormi.put('/payments/app/pedido/:id/cancelar', { auth: 'user' }, (call) => {
    const order = lookUp(call.state.orders, call.text('id'));
    // An order already cancelled is answered like an unknown one.
    if (!order || order.statusId === OrderStatus.CANCELLED) return { status: 2, message: 'Pedido não encontrado.' };
    checkAccess(call, order);
    if (order.statusId === OrderStatus.APPROVED) return { status: 3, message: 'O pagamento já foi confirmado.' };
    cancelOrder(call.state, order);
    return { status: 1 };
  });
}

function openSlip(call: Call): Slip {
  const slip = call.find(call.state.slips, 'idPagamento');
  const order = call.state.orders[slip.orderId]!;
  checkAccess(call, order);
  // An omitted parcela takes the slip's own number and so passes; one that is sent must match.
  const { parcela = slip.number, paxId } = call.body;
  if (parcela !== slip.number) throw new Refusal(400, { mensagem: 'Campo inválido: parcela' });
  if (paxId !== undefined && paxId !== paxIdOf(call.state, call.state.places[order.placeId]!)) {
    throw new Refusal(400, { mensagem: 'Campo inválido: paxId' });
  }
  // Tested before the means, so a paid instalment gets this message however it was paid.
  if (slip.paidOn) throw refusal('Esta parcela já foi paga.');
  if (slip.means !== 'slip' || !isIssued(order, slip)) throw refusal('Não há boleto para esta parcela.');
  return slip;
}

function checkAccess(call: Call, { placeId }: Order): void {
  // Access is judged by the traveller who holds the place.
  const traveller = call.state.users[call.state.places[placeId]!.usuarioId]!;
  if (!call.mayActFor(traveller)) throw new Refusal(403, { mensagem: 'Acesso negado.' });
}

function refusal(message: string): Refusal {
  return new Refusal(200, { error: { message } });
}
