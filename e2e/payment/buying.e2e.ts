/*
 * Buys a trip in the browser by each kind of payment and compares three things: the total on the
 * screen, the order that was posted, and the order as the backend keeps it. The usual road is
 * prices, means of payment, plan, guarantee, summary and, for cards, the card page. `openCheckout`
 * starts at the beginning of that road, while `openWithChoice` puts a stored choice in place and
 * opens a later page directly. Other tests change prices, dates or answers midway, to see that
 * nothing is ordered on outdated terms.
 */
import { UPGRADE, upgrader, upgraderParent } from '../../backend/features/proposals/accounts.ts';
import { manuela, patricia } from '../../backend/features/responsible-data/accounts.ts';
import { DECLINED_CARD, caio, denise } from '../../backend/features/trip-checkout/accounts.ts';
import { elisa, fabio, gilberto } from '../../backend/features/trip-checkout/accounts.ts';
import { day } from '../../backend/world/days.ts';
import { pricesOf } from '../../backend/world/prices.ts';
import { PORTO, trip } from '../../backend/world/trips.ts';
import { reserveKit } from '../gift/steps.ts';
import { callSession, expect, frontModal, frontPage, homeOf, openAsResponsible, openHome } from '../support.ts';
import { leaveModal, setSession, test, tap } from '../support.ts';
import { CARD, cardPageOf, choose, declineGuarantee, dismiss, enterCoupon, expectAboveHome, fillCard } from './road.ts';
import { openCheckout, openWithChoice, ordersOf, pick, postedOrders, shownTotal, summaryOf } from './road.ts';
import { acceptOffer, buyOffer, holdBack, totalText } from './road.ts';

/**
 * The plainest order, which tests spread and then override. Since they mostly compare with
 * `toEqual`, a field left over from an earlier choice, such as a rate or a number of installments,
 * makes the test fail.
 */
const ORDER = { respPagamento: 1, propostaId: PORTO, tipoPedido: 2, pgc: false, aliquota: 0, qtdParcelas: 1 };
/**
 * The card as it is expected in a posted order: only the last four digits of the number are left,
 * and the security code is masked.
 */
const SEALED_CARD = { numero: '**** 1111', nome: 'CLAUDIA MENEZES', validade: '12/31', cvv: '***' };

test('by slips, with a down payment and the guarantee', async ({ page, world }) => {
  await world.patch({ trips: { [PORTO]: { discount: 10_000 } } });
  await openCheckout(page);
  await expect(page.locator('page-payment-method')).toContainText('ou R$ 3.121,20 em até 10x de R$ 312,12');
  await choose(page, 'Parcelado', /Entrada de 25%/);
  const plans = page.locator('page-payment-installment');
  // Going on without a plan must be answered on the page itself and must not leave it, since
  // `pick` works on the same page right after.
  await tap(plans, 'Continuar');
  await expect(plans).toContainText('Por favor, selecione a quantidade de parcelas.');
  await pick(plans, /780,30 \+\s3x/);

  const guarantee = page.locator('page-payment-pgc');
  await expect(guarantee).toContainText('R$ 189,00');
  await expect(guarantee).toContainText('até 30 dias antes');
  await tap(guarantee, 'Quero adquirir');
  const terms = page.locator('page-payment-pgc-terms');
  await expect(terms).toContainText('por qualquer motivo');
  // The first tap comes before the box is ticked, to show that the guarantee cannot be bought
  // without accepting its terms.
  await tap(terms, 'Continuar com PGC');
  await dismiss(page, 'É necessário aceitar os termos');
  await terms.getByRole('checkbox').click();
  await tap(terms, 'Continuar com PGC');

  // The lines add up: 3,131.20 + 90.00 + 189.00 - 100.00 = 3,310.20. That is the installment price
  // of 3,121.20 seen at the start, which already includes the fee and the discount, plus the
  // guarantee.
  await expect(summaryOf(page).locator('value-line')).toContainText([
    'Viagem de Alice (conforme proposta) R$ 3.131,20',
    'Taxa de embarque R$ 90,00',
    'Plano Garantia Cancelamento R$ 189,00',
    'Desconto aplicado pelo vendedor R$ 100,00',
    'Total R$ 3.310,20',
  ]);
  // Read before the order goes out, because the summary is left afterwards; the stored order is
  // later compared with this very text.
  const shown = await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  // "+ 3x" becomes four installments, as the down payment counts as one of them.
  expect(await postedOrders(world)).toEqual([{ ...ORDER, tipoPagamento: 11, qtdParcelas: 4, aliquota: 25, pgc: true }]);
  expect((await ordersOf(world)).map((order) => totalText(order))).toEqual([shown]);
  await tap(frontPage(page), 'Informações boleto');
  // The down payment is a quarter of the total including the guarantee: 3,310.20 × 0.25 = 827.55.
  // On the plan page, without it, the quarter was still 780.30.
  await expect(frontModal(page)).toContainText('827,55');
  await leaveModal(page);
  await tap(frontPage(page), 'Voltar');
  await expectAboveHome(page);
});

test('who chooses in the evening and goes on in the morning is shown the new price first', async ({ page, world }) => {
  // `Date.now()` runs in the test process, whose clock is not touched, so the days count from the
  // real present and do not add up: 1 and then 2 means two days on, not three.
  const sleepUntil = (days: number): Promise<void> => page.clock.setFixedTime(Date.now() + days * 86_400_000);
  await openCheckout(page);
  await choose(page, 'Parcelado', /Entrada de 25%/);
  await world.patch({ trips: { [PORTO]: { price: 300_000 } } });
  await sleepUntil(1);
  // The price changed while the plans were on screen. Picking one must lead back to the prices,
  // with the page of payment means closed, because the plans shown were worked out from the old
  // price.
  await pick(page.locator('page-payment-installment'), /\+\s3x/);
  await dismiss(page, 'A compra mudou');
  const prices = page.locator('page-payment-method');
  await expect(prices).toContainText('R$ 3.000,00');
  await expect(page.locator('page-payment-method-options')).toHaveCount(0);

  await choose(page, 'À vista', /PIX/);
  await declineGuarantee(page);
  await expect(summaryOf(page)).toContainText('Total R$ 3.000,00');
  await world.patch({ trips: { [PORTO]: { price: 310_000 } } });
  await sleepUntil(2);
  // A PIX payment has no plan to choose anew, so this time the summary stays open and just takes
  // over the new total. The tap itself must not order anything.
  await tap(summaryOf(page), 'Continuar');
  await dismiss(page, 'A compra mudou');
  await expect(summaryOf(page)).toContainText('Total R$ 3.100,00');
  expect(await postedOrders(world)).toEqual([]);
});

for (const reading of ['the summary', 'a coupon']) {
  test(`a plan of the evening before goes out with the rate of the prices of ${reading}`, async ({ page, world }) => {
    // Prices with the old rate of 20, otherwise equal to the current ones. In the coupon case the
    // summary is served these first, and only the prices fetched with the coupon bring the rate of
    // 25.
    const yesterdays = { ...pricesOf(trip(PORTO)), aliquotaPlus: 20 };
    if (reading === 'a coupon') await world.script({ path: `/propostas/${PORTO}/checkout`, body: yesterdays });
    // The stored choice has the old rate in both cases, so an order that simply copied it would go
    // out with 20 and fail the check for 25.
    await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 11, installments: 4, aliquota: 20 });
    await shownTotal(summaryOf(page));
    if (reading === 'a coupon') {
      await enterCoupon(page, 'TURMA10');
      await expect(summaryOf(page)).toContainText('Desconto da turma');
    }
    await tap(summaryOf(page), 'Continuar');
    await expectAboveHome(page, 'SubscriptionCompletedPage');
    expect(await postedOrders(world)).toMatchObject([{ qtdParcelas: 4, aliquota: 25 }]);
  });
}

for (const night of ['the summary', 'the guarantee']) {
  test(`a plan that is no longer on offer after a night on ${night} is chosen anew`, async ({ page, world }) => {
    // Moves the departure and the clock together. The caller first waits for a figure on the page,
    // so that the old terms are loaded before the night begins.
    const sleep = async (): Promise<void> => {
      await world.patch({ trips: { [PORTO]: { embarque: day(100) } } });
      await page.clock.setFixedTime(Date.now() + 86_400_000);
    };
    await openCheckout(page);
    await choose(page, 'Parcelado', /^Boleto/, /^5x/);
    // The night falls at a different page in each case: on the guarantee, before it is declined,
    // or on the summary, just before ordering. Both must end in the same notice and the same new
    // choice.
    if (night === 'the guarantee') {
      await expect(page.locator('page-payment-pgc')).toContainText('R$ 189,00');
      await sleep();
      await declineGuarantee(page);
    } else {
      await declineGuarantee(page);
      await expect(summaryOf(page)).toContainText('+ 4x de R$ 624,24');
      await sleep();
      await tap(summaryOf(page), 'Continuar');
    }
    await dismiss(page, 'A compra mudou');
    await choose(page, 'Parcelado', /^Boleto/);
    // The plan in 5 installments was picked before the night; now only two plans are left to
    // choose from.
    await expect(page.locator('page-payment-installment').getByRole('radio')).toHaveCount(2);
    expect(await postedOrders(world)).toEqual([]);
  });
}

test('by PIX, after looking at a plan with a rate', async ({ page, world }) => {
  await openCheckout(page);
  await choose(page, 'Parcelado', /Entrada de 50%/, /\+\s2x/);
  // The pages lie on top of each other, so they are left from the top down. Each must be gone
  // before the next is tapped, or the tap could meet a page still covered.
  for (const left of ['payment-pgc', 'payment-installment', 'payment-method-options']) {
    await tap(page.locator(`page-${left}`), 'Voltar');
    await expect(page.locator(`page-${left}`)).toHaveCount(0);
  }
  await choose(page, 'À vista', /PIX/);
  await declineGuarantee(page);
  const shown = await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');

  await expectAboveHome(page, 'GenericBankSlipPaymentSuccess');
  await expect(frontPage(page).locator('qr-code')).toBeVisible();
  // `ORDER` brings a rate of 0 and one installment, so this also proves that nothing of the
  // abandoned plan with its 50% down payment has stuck.
  expect(await postedOrders(world)).toEqual([{ ...ORDER, tipoPagamento: 13 }]);
  expect((await ordersOf(world)).map((order) => totalText(order))).toEqual([shown]);
  // The guarantee is reached twice on this road, once for the plan and once for PIX, yet its price
  // may be asked for only once.
  const prices = await world.requests(`/propostas/${PORTO}/checkout`);
  expect(prices.filter(({ query }) => query['pgc'] === 'true')).toHaveLength(1);
});

test('a responsible who still has to give her data gets to the end of the purchase', async ({ page, world }) => {
  await acceptOffer(page, patricia, manuela);
  const form = page.locator('page-responsible-personal-data');
  await form.getByLabel('Nome completo').fill('Patrícia Siqueira');
  await form.getByLabel('Data de nascimento').fill('17041981');
  await form.getByLabel('RG', { exact: true }).fill('234567890');
  await tap(form, 'Continuar');
  await reserveKit(page);
  // A plan with two means: one real on the card, then four slips. The stored order is expected to
  // list them in just that order, the card first.
  await choose(page, 'Parcelado', /R\$ 1,00 no cartão/, /\+\s4x/);
  await declineGuarantee(page);
  await expect(summaryOf(page)).toContainText('Pagamento Cartão + Boleto');
  const shown = await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');
  await fillCard(cardPageOf(page));
  await tap(cardPageOf(page), 'Continuar');

  await expectAboveHome(page, 'PaymentSentPage');
  const orders = await ordersOf(world, manuela);
  expect(orders.map((order) => totalText(order))).toEqual([shown]);
  expect(orders[0]!.slips.map(({ means }) => means)).toEqual(['card', 'slip', 'slip', 'slip', 'slip']);
});

test('by one card with a coupon, after a wrong code and a declined card', async ({ page, world }) => {
  await openCheckout(page);
  await choose(page, 'Parcelado', /Cartão de crédito/, /^7x/);
  await declineGuarantee(page);
  await enterCoupon(page, 'NADA');
  await dismiss(page, 'Cupom inválido');
  // Typed in small letters on purpose: the code must be accepted however it is written.
  await enterCoupon(page, 'turma10');
  await expect(summaryOf(page)).toContainText('Desconto da turma - 10%');
  const shown = await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');

  const card = cardPageOf(page);
  expect(await shownTotal(card)).toBe(shown);
  await fillCard(card, DECLINED_CARD);
  // Month 13 does not exist, so the date is refused on the page. The next try has a valid date but
  // still the declined number, so that refusal comes from the payment.
  await card.getByLabel('Validade').fill('1331');
  await tap(card, 'Continuar');
  await dismiss(page, 'Data de validade inválida');
  await card.getByLabel('Validade').fill('1231');
  await tap(card, 'Continuar');
  await dismiss(page, 'não foi autorizado');
  await card.getByLabel('Número do cartão').fill(CARD);
  await tap(card, 'Continuar');

  await expectAboveHome(page, 'PaymentSentPage');
  await expect(frontPage(page)).toContainText('Estamos aguardando a aprovação do pagamento');
  const cupom = expect.objectContaining({ tipoCupom: 'PD' });
  // The first posted order is the one with the declined card and is cut off. Exactly one may
  // remain, which also shows that the attempt with the impossible date was never posted.
  expect((await postedOrders(world)).slice(1)).toEqual([
    { ...ORDER, tipoPagamento: 1, qtdParcelas: 7, tipoPedido: 5, cupom, cartao: SEALED_CARD },
  ]);
  expect((await ordersOf(world)).map((order) => totalText(order, 'Entrada no cartão:'))).toEqual([shown]);
  // The full card number may end up neither in the local storage nor in the address of the page.
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }) + location.href)).not.toContain(CARD);
  await tap(frontPage(page), 'Voltar para a Home');
  await expectAboveHome(page);
  // The choice of payment must be cleared once the purchase is over, so that a later one does not
  // start from it.
  expect(await callSession(page, 'getCustom', 'paymentOptions')).toBeNull();
});

test('by two cards, at the cash price in installments', async ({ page, world }) => {
  await openCheckout(page);
  await choose(page, 'À vista', /Cartão \(valor à vista\)/, /^3x/);
  await declineGuarantee(page);
  const shown = await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');

  const screen = cardPageOf(page);
  await screen.getByLabel('Quero pagar com dois cartões').check();
  await fillCard(screen.locator('credit-card').nth(0));
  await fillCard(screen.locator('credit-card').nth(1), '5555555555554444');
  // Amounts are typed in cents: 5000 stands for R$ 50.00, which is below the minimum of R$ 300.00
  // for a card.
  await screen.getByLabel('Valor cartão 1').fill('5000');
  await tap(screen, 'Continuar');
  await expect(screen).toContainText('valor mínimo: R$ 300,00');
  // The second amount follows from the first: 2,890.00 - 1,000.01 = 1,889.99. The odd cent shows
  // that nothing is lost in rounding, and both parts are posted in cents.
  await screen.getByLabel('Valor cartão 1').fill('100001');
  await expect(screen.getByLabel('Valor cartão 2')).toHaveValue('1.889,99');
  await tap(screen, 'Continuar');

  await expectAboveHome(page, 'PaymentSentPage');
  const cartao = { ...SEALED_CARD, valorParcial: 100_001 };
  const cartaoDois = { ...SEALED_CARD, numero: '**** 4444', valorParcial: 188_999 };
  expect(await postedOrders(world)).toEqual([{ ...ORDER, tipoPagamento: 15, qtdParcelas: 3, cartao, cartaoDois }]);
  expect((await ordersOf(world)).map((order) => totalText(order))).toEqual([shown]);
});

test('a guest accepts every rule and pays nothing', async ({ page, world }) => {
  await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 1 });
  const message = { tituloModal: 'Um presente', conteudoModal: '<b>Aproveite</b>', cupom: 'PARQUE' };
  // The message is put into the session by hand and must come up only after the order, once all
  // the rules are accepted.
  await setSession(page, { openModalCupomDisney: true, modalCupomDisney: message });
  await enterCoupon(page, 'CONVIDADO');
  await expect(summaryOf(page)).toContainText('Total R$ 0,00');

  const rules = page.locator('page-cupom-authorization');
  await tap(summaryOf(page), 'Continuar');
  // Closing the rules returns to the summary without ordering, and they can be opened again from
  // there.
  await tap(rules, 'Fechar');
  await expect(rules).toHaveCount(0);
  await tap(summaryOf(page), 'Continuar');
  // Four boxes are ticked and the fifth is left out, so the first attempt to go on must fail. The
  // order list is checked just before the attempt that may succeed.
  for (const index of [0, 1, 2, 3]) await rules.getByRole('checkbox').nth(index).click();
  await tap(rules, 'Continuar');
  await rules.getByRole('checkbox').nth(4).click();
  expect(await postedOrders(world)).toEqual([]);
  await tap(rules, 'Continuar');

  await dismiss(page, 'Um presente');
  await expectAboveHome(page, 'PaymentSentPage');
  await expect(frontPage(page)).toContainText('Inscrição concluída!');
  expect(await ordersOf(world)).toMatchObject([{ total: 0 }]);
});

test('a waived down payment shows in the total', async ({ page, world }) => {
  await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7, installments: 5 });
  await enterCoupon(page, 'SEMENTRADA');
  await expect(summaryOf(page)).toContainText('Entrada por nossa conta');
  // Of five installments of 624.24 the first falls away: 4 × 624.24 = 2,496.96. The stored order
  // therefore counts four installments and not five.
  expect(await shownTotal(summaryOf(page))).toBe('Total R$ 2.496,96 Entrada em boleto: R$ 0,00 + 4x de R$ 624,24');
  await tap(summaryOf(page), 'Continuar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect(await ordersOf(world)).toMatchObject([{ total: 249_696, instalments: 4 }]);
});

test('no order without a price on the screen, and none with a coupon that came too late', async ({ page, world }) => {
  const prices = `/propostas/${PORTO}/checkout`;
  // The first request for prices fails. The next tap on the button may only fetch them, since
  // nobody has yet seen what they would be paying; hence a total on the screen but no order.
  await world.script({ path: prices, status: 500, body: null });
  await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7 });
  await dismiss(page, /./);
  await tap(summaryOf(page), 'Continuar');
  expect(await shownTotal(summaryOf(page))).toBe('Total R$ 2.890,00');
  expect(await postedOrders(world)).toEqual([]);

  // Keeps back the answer to the coupon until `release` is called, so that the user can leave the
  // modal while it is still on its way.
  const release = await holdBack(page, /cupom=TURMA10/);
  await enterCoupon(page, 'TURMA10');
  await expect(frontModal(page).getByRole('button', { name: 'Fechar' })).toHaveCount(0);
  await leaveModal(page);
  // The wait is set up before the release; otherwise the answer could pass before anyone listens
  // for it. Only when it has fully arrived does the test go on to order.
  const answer = page.waitForResponse(/cupom=TURMA10/);
  release();
  await (await answer).finished();
  await tap(summaryOf(page), 'Continuar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  // The exact comparison has no `cupom`: an answer that arrives after the modal was left may not
  // change the order.
  expect(await postedOrders(world)).toEqual([{ ...ORDER, tipoPagamento: 7 }]);
});

test('paused sales are asked again; an upgrade has its own prices and no guarantee', async ({ page, world }) => {
  await world.patch({ paused: { pagamento: 'Voltamos às 14h.' } });
  await openAsResponsible(page, upgraderParent, upgrader);
  // While sales are paused no price may be shown. The pause is lifted behind the open modal, and
  // trying again must then load the prices without starting over.
  await buyOffer(page, 'Comprar upgrade');
  await expect(frontModal(page)).toContainText('Voltamos às 14h.');
  await expect(page.locator('page-payment-method price-tag')).toHaveCount(0);
  await world.patch({ paused: { pagamento: null } });
  await tap(frontModal(page), 'Tentar novamente');

  await choose(page, 'À vista', /^Boleto$/);
  // The summary follows the choice directly, with no guarantee to decline in between.
  expect(await shownTotal(summaryOf(page))).toBe('Total R$ 690,00');
  await tap(summaryOf(page), 'Continuar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect(await postedOrders(world, upgrader)).toEqual([{ ...ORDER, tipoPagamento: 7, propostaId: UPGRADE }]);
  await tap(frontPage(page), 'Informações boleto');
  await expect(frontModal(page)).toContainText('690,00');
});

test('the waiting list has fewer ways to pay', async ({ page, world }) => {
  await openAsResponsible(page, fabio, elisa);
  await page.getByRole('button', { name: 'Notificações' }).click();
  await page.getByRole('button', { name: 'já pode escolher como pagar' }).click();
  await tap(page.locator('page-payment-method'), 'Parcelado');
  const methods = page.locator('page-payment-method-options');
  // The whole list is compared, so PIX and the mixed plans may not be offered here. The posted
  // order has its own `tipoPedido` of 3 as well.
  await expect(methods.locator('label strong')).toHaveText(['Cartão de crédito', 'Boleto']);
  await pick(methods, /Boleto/);
  await pick(page.locator('page-payment-installment'), /^2x/);
  await declineGuarantee(page);
  await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect(await postedOrders(world, elisa)).toMatchObject([{ tipoPedido: 3 }]);
});

test('terms that do not load keep nobody from the guarantee', async ({ page, world }) => {
  await world.script({ path: '/juridico/contrato/vigente', status: 500, body: null });
  await openWithChoice(page, 'PaymentPgcTermsPage', { paymentMethodId: 7 });
  // The pattern accepts any text, as only the fact that an error is reported matters here. The
  // duty to tick the box still holds although the terms are missing.
  await dismiss(page, /./);
  const terms = page.locator('page-payment-pgc-terms');
  await tap(terms, 'Continuar com PGC');
  await dismiss(page, 'É necessário aceitar os termos');
  await terms.getByRole('checkbox').click();
  await tap(terms, 'Continuar com PGC');
  await expectAboveHome(page, 'PaymentPgcTermsPage', 'PurchaseSummaryPage');
});

test('a teacher orders under his own user', async ({ page, world }) => {
  await openHome(page, gilberto);
  await buyOffer(page);
  await tap(frontModal(page), 'Prosseguir');
  await reserveKit(page);
  await choose(page, 'À vista', /^Boleto$/);
  await tap(page.locator('page-payment-pgc'), 'Saiba mais.');
  await expect(page.locator('page-payment-pgc-terms')).toContainText('por qualquer motivo');
  // Leaves the terms without buying, so that the guarantee page beneath them can still be
  // declined.
  await page.locator('page-payment-pgc-terms .outlined').click();
  await declineGuarantee(page);
  await expect(summaryOf(page)).toContainText('Viagem de Gilberto');
  await enterCoupon(page, 'TURMA10');
  // Ten percent off the cash price: 2,890.00 - 289.00 = 2,601.00, which the stored order holds as
  // 260,100 cents.
  await expect(summaryOf(page)).toContainText('Total R$ 2.601,00');
  await tap(summaryOf(page), 'Continuar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect(await ordersOf(world, gilberto)).toMatchObject([{ total: 260_100 }]);
  await tap(frontPage(page), 'Home');
  await expect(homeOf(page)).toBeVisible();
});

test('a proposal that has run out leads back to the offer, in plain words', async ({ page, world }) => {
  await openCheckout(page, denise, caio);
  await choose(page, 'À vista', /^Boleto$/);
  await declineGuarantee(page);
  await shownTotal(summaryOf(page));
  // The road is open up to the summary, and only the attempt to order reveals that the proposal
  // has expired. The checkout pages are then replaced by the offer, and no order may be left
  // behind.
  await tap(summaryOf(page), 'Continuar');
  await dismiss(page, 'Esta proposta venceu');
  await expectAboveHome(page, 'TripOfferPage');
  expect(await ordersOf(world, caio)).toEqual([]);
});
