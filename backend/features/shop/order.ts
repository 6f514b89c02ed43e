/*
 * Takes the order that closes a cart. The handler loads the cart and its place, turns away a wrong
 * passenger, a second order or a cart that review objects to, and then compares the sealed payment
 * data with the plan chosen earlier. Only after these checks does it store the kit reservation,
 * place the order and note its id on the cart. The amount is computed from the cart and not taken
 * from the request.
 */
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { BOOLEAN, type Fields, NUMBER, TEXT, WHOLE, orNull } from '../../http/shapes.ts';
import { type Centavos, moneyText, toCentavos, toReais } from '../../world/money.ts';
import { placeOrder, tripOrderOf } from '../../world/orders.ts';
import { paxIdOf } from '../../world/places.ts';
import { CARD_MINIMUM, GUARANTEE } from '../../world/prices.ts';
import { CHOICES, type Choice as KitChoice, itemsOf } from '../kit/catalog.ts';
import { DECLINED_CARD } from '../trip-checkout/accounts.ts';
import { cartOf, refuse, review, totalOf } from './cart.ts';
import { Products } from './catalog.ts';
import { MEANS, paymentsOf, planOf } from './plans.ts';

/** As it was typed: any field may be missing, and the number has its blanks. */
interface Card {
  numero?: string;
  nome?: string;
  validade?: string;
  cvv?: string;
  valorParcial?: number;
}

/**
 * The view of call.order that takeOrder casts to. The cast checks nothing itself, so these fields
 * have to agree with ORDER below.
 */
interface SealedOrder {
  idSessaoCompra: number;
  pix: boolean;
  cartao?: Card;
  cartaoDois?: Card;
  reservaKit: { opcoes: KitChoice[] } | null;
}

/**
 * Only the partial amount has its type declared here. Number, name, expiry and security code are
 * left to checkCards.
 */
const CARD: Fields = { 'valorParcial?': NUMBER };
const ORDER: Fields = {
  idSessaoCompra: WHOLE,
  'localizador?': TEXT,
  pix: BOOLEAN,
  listaEspera: BOOLEAN,
  'cartao?': CARD,
  'cartaoDois?': CARD,
  reservaKit: orNull({ idPax: WHOLE, idViagem: WHOLE, opcoes: CHOICES }),
};

export function orderRoutes({ Tormi }: Services): void {
  Tormi.post('/usuarios/:id/pedido-ecommerce', { auth: 'user', sealed: ORDER }, takeOrder);
}

function takeOrder(call: Call) {
  const { state } = call;
  const sealed = call.order as unknown as SealedOrder;
  const cart = cartOf(call, sealed.idSessaoCompra);
  const place = state.places[cart.placeId]!;
  if (place.usuarioId !== call.number('id')) refuse('Este carrinho é de outro passageiro.', 403);
  // One trip order for each place: a repeated request ends here with 409.
  if (tripOrderOf(state, place)) refuse('Este passageiro já tem um pedido para esta viagem.', 409);
  const ocorrencias = review(state, cart);
  if (ocorrencias.length) throw new Refusal(409, { message: { message: 'O pedido não foi realizado.', ocorrencias } });
  const { choice } = cart;
  if (!choice || !cart.items.length) refuse('Escolha um plano de pagamento.');

  const total = totalOf(state, cart);
  // A total of zero needs no card, even where the chosen plan is paid by card.
  const byCard = choice.first === 'C' && total > 0;
  // Both flags must agree with the chosen plan. A first payment by 'B', for example, requires pix
  // false and no cartao, and a 'C' plan with a zero total requires the same.
  if (sealed.pix !== (choice.first === 'P') || !!sealed.cartao !== byCard) {
    refuse('A forma de pagamento não é a do plano escolhido.');
  }
  if (byCard) checkCards(sealed, total, !!planOf(choice.planId)?.twoCards);
  const kit = sealed.reservaKit && itemsOf(sealed.reservaKit.opcoes);
  // This works both ways: a kit in the cart needs a reservation with valid items, and a
  // reservation without a kit in the cart is refused too.
  if (cart.items.includes(Products.KIT) ? !kit : sealed.reservaKit)
    refuse('A reserva do kit não confere com o carrinho.');

  const paxId = paxIdOf(state, place);
  // Written after the checks above, so an order refused by them leaves no reservation behind. The
  // key joins passenger and trip, so each pair has one entry.
  if (kit) state.kitReservations[`${paxId}/${place.viagemId}`] = kit;
  const order = placeOrder(
    state,
    place,
    total
      ? {
          kind: 'trip',
          total,
          means: MEANS[choice.first],
          laterMeans: (choice.later ?? choice.first) === 'C' ? 'card' : 'slip',
          schedule: paymentsOf(choice, total),
          guarantee: cart.items.includes(Products.GUARANTEE) ? GUARANTEE : 0,
        }
      : // Nothing is left to pay: settled at once, as by a card.
        { kind: 'trip', total, means: 'card' },
  );
  cart.orderId = order.id;
  return { idPagamento: order.id, parcela: 1, paxId, viagemId: place.viagemId, pixCopiaECola: order.pixCode };
}

/**
 * Checks the card data first, then the division between two cards, and the declined number last. A
 * single card isn't asked for valorParcial.
 */
function checkCards({ cartao, cartaoDois }: SealedOrder, total: Centavos, twoAllowed: boolean): void {
  const cards = [cartao, cartaoDois].filter((card) => !!card);
  // A missing number becomes the text "undefined", which fails the digits test and so counts as
  // incomplete.
  const digits = (card: Card): string => String(card.numero).replaceAll(' ', '');
  const complete = (card: Card): boolean =>
    /^\d{13,19}$/.test(digits(card)) &&
    !!card.nome &&
    /^(0[1-9]|1[0-2]) ?\/ ?\d\d$/.test(card.validade ?? '') &&
    /^\d{3,4}$/.test(card.cvv ?? '');
  if (!cards.every(complete)) refuse('Confira os dados do cartão.');
  if (cartaoDois) {
    const shares = cards.map(({ valorParcial = 0 }) => toCentavos(valorParcial));
    // An amount has to survive the trip to centavos and back, so 100.005 fails. A missing amount
    // counts as 0 in shares but is still undefined here, and fails as well.
    const whole = cards.every(({ valorParcial }, index) => valorParcial === toReais(shares[index]!));
    if (!twoAllowed) refuse('Este plano não aceita dois cartões.');
    // For a total of 300_000 centavos, shares of 1000 and 2000 reais pass, since 100_000 + 200_000
    // matches exactly.
    if (!whole || shares[0]! + shares[1]! !== total) refuse('Os valores dos cartões não correspondem ao total.');
    if (Math.min(...shares) < CARD_MINIMUM) refuse(`O valor mínimo por cartão é ${moneyText(CARD_MINIMUM)}.`);
  }
  if (cards.some((card) => digits(card) === DECLINED_CARD)) refuse('Pagamento recusado pela operadora do cartão.', 402);
}
