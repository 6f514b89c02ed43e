/*
 * Handles the shop's cart from the first item to the choice of a payment plan. `addTrip` opens or
 * resumes a cart, and the other routes reach it through `cartOf`, which turns away a cart that has
 * been ordered. Handlers change the cart in place and mostly answer with `summaryOf` or `review`,
 * which also drop a coupon or plan that no longer holds. What may be added comes from
 * `suggestions`, so the offer and the check in `addProduct` follow the same rule.
 */
import type { Call, Services } from '../../http/service.ts';
import { DIGITS, TEXT, WHOLE, orNull } from '../../http/shapes.ts';
import { tripOrderOf } from '../../world/orders.ts';
import { placesOf, tripOf } from '../../world/places.ts';
import { add, lookUp, nextId } from '../../world/table.ts';
import { type Cart, IN_DEFAULT, bonusOf, cartOf, complemented, lacksCredit, plansFor, refuse } from './cart.ts';
import { removeItem, review, summaryOf, totalOf, tripOfCart } from './cart.ts';
import { COUPONS, productOf, productsOf } from './catalog.ts';
import { type MeansCode, optionId, planView, previewOf } from './plans.ts';
import { productView, tripView } from './product-views.ts';

const FIRST_CART = 600_001;
const MEANS_CODE = /^[BCP]$/;
const OF_CART = { auth: 'user', query: { idSessaoCompra: DIGITS } } as const;
/** How much the trip goes up when a coupon is used to outdate the cart. */
const RISE = 5_000;

export function cartRoutes({ Tormi }: Services): void {
  // `L` adds the trip, with its locator as `id`; `P` adds a product, with its numeric id.
  const item = { id: TEXT, tipo: /^[LP]$/, 'idProdutoComplementado?': WHOLE };
  Tormi.post(
    '/compra/carrinho/adicionar-item/:idSessaoCompra',
    { auth: 'user', query: { idUsuario: DIGITS }, body: item },
    (call) => {
      const cart = call.text('tipo') === 'L' ? addTrip(call) : addProduct(call);
      const added = call.text('tipo') === 'L' ? tripOfCart(call.state, cart).id : call.number('id');
      // Narrows the offer to what goes with the item just added: after the schooner (6103), that
      // is the album (6104).
      const complementos = suggestions(call, cart).filter((each) => each.idProdutoComplementado === added);
      return { idSessaoCompra: cart.id, complementos, ocorrencias: review(call.state, cart) };
    },
  );

  Tormi.get('/compra/produto/:id', { ...OF_CART, query: { ...OF_CART.query, 'montarComValores?': /^N$/ } }, (call) => {
    const trip = tripOfCart(call.state, cartOf(call));
    // The trip is not in the product catalog, so its id has to be recognised before `productOf` is
    // asked.
    if (call.number('id') === trip.id) return tripView(call, trip);
    const product = productOf(call.number('id')) ?? refuse('Produto não encontrado.', 404);
    return productView(call, product, !call.text('montarComValores'));
  });

  const filter = { ...OF_CART.query, 'listarComplementares?': /^[SNA]$/ };
  Tormi.get('/compra/produto-sugerido', { ...OF_CART, query: filter }, (call) => {
    const wanted = call.text('listarComplementares') || 'N';
    // `A` lets everything through, `S` keeps products that complement something and `N` those that
    // stand alone. The guarantee (6101) complements the trip and is listed under `S`, the schooner
    // (6103) under `N`.
    return suggestions(call, cartOf(call)).filter(
      ({ idProdutoComplementado }) => wanted === 'A' || (wanted === 'S') === !!idProdutoComplementado,
    );
  });

  Tormi.get('/compra/resumo', OF_CART, (call) => summaryOf(call.state, cartOf(call)));

  Tormi.delete('/compra/carrinho/excluir-item/:id', OF_CART, (call) => {
    const cart = cartOf(call);
    const [id, trip] = [call.number('id'), tripOfCart(call.state, cart)];
    // The request must also name the item that this one complements, exactly as the catalog has
    // it, and name none for the trip or a product that stands alone.
    if (!cart.items.includes(id) || call.body['idProdutoComplementado'] !== complemented(id, trip)) {
      refuse('Item não encontrado no carrinho.', 404);
    }
    // The trip carries the cart, so it can go only as the last item left.
    if (id === trip.id && cart.items.length > 1) refuse('Exclusão do item não permitida.');
    removeItem(call.state, cart, id);
    return summaryOf(call.state, cart);
  });

  Tormi.patch('/compra/atualizar-carrinho', OF_CART, (call) => {
    const cart = cartOf(call);
    // Accepting the current price and dropping the sold-out item removes the causes of `COMPRA003`
    // and `COMPRA005`, so the summary below no longer reports them.
    cart.tripPrice = tripOfCart(call.state, cart).price;
    // Has to run before the mark is deleted, since the mark holds the id to remove.
    if (cart.soldOut) removeItem(call.state, cart, cart.soldOut);
    delete cart.soldOut;
    return summaryOf(call.state, cart);
  });

  Tormi.post('/compra/aplicar-cupom', { ...OF_CART, body: { codigoCupom: TEXT } }, applyCoupon);

  Tormi.get('/carrinho/cupom/impacto-remocao/:idSessaoCompra', { auth: 'user' }, (call) => bonusOf(cartOf(call)));

  Tormi.delete('/compra/carrinho/cupom', OF_CART, (call) => {
    const cart = cartOf(call);
    delete cart.coupon;
    return summaryOf(call.state, cart);
  });

  Tormi.get('/compra/planos-pagamento', OF_CART, (call) => {
    const cart = cartOf(call);
    // A plan that can be paid in one installment counts as cash. Each total is worked out with
    // that plan's own discount, not with the one chosen so far.
    const views = (cash: boolean) =>
      plansFor(call.state, cart)
        .filter(({ counts }) => counts.includes(1) === cash)
        .map((plan) => planView(plan, totalOf(call.state, cart, plan)));
    return { planosPagamentoAVista: views(true), planosPagamentoParcelado: views(false) };
  });

  const choice = {
    idOpcaoPagamento: WHOLE,
    numeroParcela: WHOLE,
    meioPagamentoPrimeiraParcela: MEANS_CODE,
    'meioPagamentoDemaisParcelas?': orNull(MEANS_CODE),
  };
  Tormi.post('/compra/plano-pagamento/:idSessaoCompra', { auth: 'user', body: choice }, choosePlan);
}

/** Opens a cart, or takes up the one that is named if it is this passenger's, for this trip, and still open. */
function addTrip(call: Call): Cart {
  const { state } = call;
  const user = call.find(state.users, 'idUsuario');
  const place = placesOf(state, user.id).find(({ localizador }) => localizador === call.text('id').toUpperCase());
  if (!place || !call.mayActFor(user)) refuse('Proposta não encontrada.', 404);
  // An order already placed for this trip blocks a new cart, even when the request names an old
  // one.
  if (tripOrderOf(state, place)) refuse('Este passageiro já tem um pedido para esta viagem.', 409);
  const { id, price } = tripOf(state, place);
  const named = lookUp(state.carts, call.text('idSessaoCompra'));
  // A cart emptied by removing its trip is not resumed; a new one is opened instead.
  if (named?.placeId === place.id && !named.orderId && named.items.length) return named;
  // Ids start at 600001, however low the next free id in the table is.
  const cartId = Math.max(FIRST_CART, nextId(state.carts));
  return add(state.carts, { id: cartId, placeId: place.id, items: [id], tripPrice: price });
}

function addProduct(call: Call): Cart {
  const cart = cartOf(call);
  const id = call.number('id');
  // Adding a product twice changes nothing, so an item never has a quantity above one.
  if (cart.items.includes(id)) return cart;
  const offered = suggestions(call, cart).find(({ idProduto }) => idProduto === id);
  // Covers hidden products, those whose base item is not in the cart, and a request that names the
  // wrong base item.
  if (!offered || offered.idProdutoComplementado !== call.body['idProdutoComplementado']) {
    refuse('Este produto não está disponível para o seu carrinho.');
  }
  cart.items.push(id);
  return cart;
}

/**
 * With just the trip in the cart, this offers the guarantee, the schooner and, where the
 * destination has one, the kit. The album appears once the schooner is in. Hidden products and
 * items already in the cart are left out.
 */
function suggestions({ state }: Call, cart: Cart) {
  const trip = tripOfCart(state, cart);
  return productsOf(trip)
    .filter(({ id, hidden }) => !hidden && !cart.items.includes(id))
    .map(({ id }) => ({ idProduto: id, idProdutoComplementado: complemented(id, trip) }))
    .filter(({ idProdutoComplementado }) => !idProdutoComplementado || cart.items.includes(idProdutoComplementado));
}

function applyCoupon(call: Call) {
  const cart = cartOf(call);
  const code = call.text('codigoCupom').trim().toUpperCase();
  const { needs, sideEffect } = lookUp(COUPONS, code) ?? refuse('Cupom inválido ou expirado.', 404);
  // Refused like this, a coupon leaves the cart as it was, and the answer holds all of it.
  if (needs && !cart.items.includes(needs)) {
    return { ...summaryOf(call.state, cart), mensagemErro: `Este cupom só vale com: ${productOf(needs)?.name}.` };
  }
  // A cart holds one coupon, so a new code takes the place of the earlier one.
  cart.coupon = code;
  // Lowering the remembered price has the same effect as a rise of the real one: 300000 becomes
  // 295000, differs from the trip's price, and `review` reports `COMPRA003`.
  if (sideEffect === 'outdates') cart.tripPrice -= RISE;
  // Skips the trip in first place and marks the last product; with no product in the cart, nothing
  // is marked.
  if (sideEffect === 'sellsOut') cart.soldOut = cart.items.slice(1).at(-1);
  return summaryOf(call.state, cart);
}

function choosePlan(call: Call) {
  const { state } = call;
  const cart = cartOf(call);
  // Plans are worked out afresh, because the cart may have changed since they were listed.
  const plan = plansFor(state, cart).find(({ id }) => id === call.number('idOpcaoPagamento'));
  if (!plan) return { ocorrencias: [{ codigo: 'COMPRA002', descricao: 'Este plano não está mais disponível.' }] };
  // `numeroParcela` carries an option id, not a number of installments, so it is matched against
  // the id of each count.
  const count = plan.counts.find((each) => optionId(plan, each) === call.number('numeroParcela'));
  const first = call.text('meioPagamentoPrimeiraParcela') as MeansCode;
  const later = (call.text('meioPagamentoDemaisParcelas') || undefined) as MeansCode | undefined;
  // Means for later installments must be given exactly when the plan has them: a missing one is
  // refused, and so is a superfluous one.
  if (!count || !plan.first.includes(first) || (later ? !plan.later?.includes(later) : plan.later)) {
    refuse('Esta forma de pagamento não faz parte do plano.');
  }
  const chosen = { planId: plan.id, count, first, later };
  // Checked before the choice is stored, so a refused plan leaves the earlier choice in place.
  if (lacksCredit(state, cart, chosen)) return { ocorrencias: [IN_DEFAULT] };
  // A cart that has lost an item takes no plan until it was refreshed.
  if (cart.soldOut) return { ocorrencias: review(state, cart).filter(({ codigo }) => codigo === 'COMPRA005') };
  cart.choice = chosen;
  // Cleared before `review` runs, or the answer would still say that the plan does not hold.
  delete cart.planGone;
  return { ocorrencias: review(state, cart), ...previewOf(chosen, totalOf(state, cart)) };
}
