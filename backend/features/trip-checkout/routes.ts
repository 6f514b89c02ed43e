/*
 * Binds the addresses of the checkout to the code that answers them, on the services Tormi and
 * Vasku. Reading routes find the trip in the state and pass it to the prices, the contract or the
 * term; the order routes hand the whole call over. Flags arrive as text, so they are compared with
 * 'true'.
 */
import type { Call, Services } from '../../http/service.ts';
import { DAY, DIGITS, TEXT } from '../../http/shapes.ts';
import { placeOf } from '../../world/places.ts';
import { pricesOf } from '../../world/prices.ts';
import { clausesOf, termsOf } from './contract.ts';
import { COUPONS, couponPrices } from './coupons.ts';
import { WAITING_LIST_METHODS, methodGroups } from './methods.ts';
import { SEALED_ORDER, cancelVoucher, takeOrder } from './order.ts';

const FLAG = /^(true|false)$/;
/** The offer writes its day without leading zeros. */
const LOOSE_DAY = /^\d{4}-\d\d?-\d\d?$/;
const auth = 'service';

export function routes({ Tormi, Vasku }: Services): void {
  const priceQuery = { dataCompra: LOOSE_DAY, pgc: FLAG, versaoApp: TEXT, 'paxId?': DIGITS };
  Vasku.get('/propostas/:id/checkout', { auth, query: priceQuery }, (call) =>
    pricesOf(call.find(call.state.trips), call.text('pgc') === 'true'),
  );
  // The same path as above, for a query that carries a coupon. It also asks for the method and the
  // number of instalments, because a waived down payment depends on both.
  Vasku.get(
    '/propostas/:id/checkout',
    {
      auth,
      query: { ...priceQuery, idUsuarioApp: DIGITS, metodoPagamento: DIGITS, parcela: DIGITS },
      when: (call) => !!call.text('cupom'),
    },
    pricesWithCoupon,
  );

  Tormi.get(
    '/metodos/pagamento',
    { auth, query: { ...priceQuery, dataCompra: DAY, propostaId: DIGITS, tipoPagamento: FLAG, app: FLAG } },
    (call) => {
      // The trip found here isn't used further: the methods offered don't depend on it.
      call.find(call.state.trips, 'propostaId');
      return methodGroups(call.text('app') === 'true');
    },
  );
  Vasku.get('/listaEspera/proposta/disponivel', { auth, query: { viagemId: DIGITS, usuarioId: DIGITS } }, (call) => {
    const place = placeOf(call.state, call.number('usuarioId'), call.number('viagemId'));
    // Someone without a place and someone whose place isn't on the waiting list both get an empty
    // list, not an error.
    return { metodos: place?.listaEspera ? WAITING_LIST_METHODS : [] };
  });

  Tormi.post('/usuarios/:id/pedido', { auth, sealed: SEALED_ORDER }, takeOrder);
  Tormi.put('/usuarios/viagem/pedidos/:id/cancelar', { auth }, cancelVoucher);

  Vasku.get(
    '/juridico/contrato/vigente',
    { auth, query: { dataValidade: DAY, pgc: FLAG, paxId: DIGITS, propostaId: DIGITS } },
    (call) => clausesOf(call.find(call.state.trips, 'propostaId'), call.text('pgc') === 'true'),
  );
  Tormi.get('/exibirTermos', { auth, query: { paxId: DIGITS, viagemId: DIGITS } }, (call) => {
    const pax = call.find(call.state.passengers, 'paxId');
    const trip = call.find(call.state.trips, 'viagemId');
    // Places are kept by user and not by passenger, so the user is looked up first; 0 is used
    // where the passenger has none.
    const place = placeOf(call.state, call.world.userOfPassenger(pax.id)?.id ?? 0, trip.id);
    // The term needs a place that is registered and off the waiting list.
    return place?.registeredOn && !place.listaEspera
      ? { exibirTermo: true, termo: termsOf(trip, pax) }
      : { exibirTermo: false, texto: 'O termo ficará disponível assim que a vaga for confirmada.' };
  });
}

function pricesWithCoupon(call: Call) {
  // Case and outer spaces don't matter: ' turma10 ' finds TURMA10. The codes in the table must
  // therefore be in capitals.
  const coupon = COUPONS.find(({ code }) => code === call.text('cupom').trim().toUpperCase());
  if (!coupon) return { error: { message: 'Cupom inválido ou expirado.' } };
  const prices = couponPrices(call.find(call.state.trips), coupon, {
    withGuarantee: call.text('pgc') === 'true',
    methodId: call.number('metodoPagamento'),
    instalments: call.number('parcela'),
  });
  // Only a coupon of type DE can give undefined, so the message can speak of slips in instalments.
  return prices ?? { error: { message: 'Este cupom vale só para compras parceladas no boleto.' } };
}
