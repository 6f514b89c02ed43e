/*
 * Follows a voucher, an order to be paid at an agency, from its making through its replacement to
 * its cancellation. Replacing one takes two requests, a cancellation and then a new order, and the
 * tests break that chain at different points by refusing, delaying or losing an answer. After each
 * break the screen must agree with the backend: a voucher still valid stays, a cancelled one
 * disappears, and no second replacement is made.
 */
import { UPGRADE, upgrader, upgraderParent } from '../../backend/features/proposals/accounts.ts';
import { bruno, sergio } from '../../backend/features/trip-checkout/accounts.ts';
import { day, dayText } from '../../backend/world/days.ts';
import { orderIdOf } from '../../backend/world/families.ts';
import { OrderStatus } from '../../backend/world/orders.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { expect, frontModal, openAsResponsible, tap, tapEntry, test } from '../support.ts';
import { buyOffer, choose, declineGuarantee, dismiss, enterCoupon, expectAboveHome, openCheckout } from './road.ts';
import { holdBack, ordersOf, postedOrders, shownTotal, summaryOf, totalText } from './road.ts';

const { AGENCY, CANCELLED } = OrderStatus;

test('a voucher is ordered, made anew, and given up to pay in the app', async ({ page, world }) => {
  await openCheckout(page);
  await choose(page, 'À vista', /Dinheiro \/ Cheque/);
  await declineGuarantee(page);
  await enterCoupon(page, 'TURMA10');
  await expect(summaryOf(page)).toContainText('Desconto da turma');
  // Kept so that the order can be compared with the price that the buyer agreed to, word for word.
  const shown = await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');

  await expectAboveHome(page, 'PaymentServiceVoucherPage');
  const voucher = page.locator('page-payment-service-voucher');
  const [first] = await ordersOf(world);
  // The stored 260_100 cents have to read as the summary did: "Total R$ 2.601,00".
  expect(totalText(first!)).toBe(shown);
  await expect(voucher.locator('.amount')).toHaveText(String(first!.id));
  await expect(voucher).toContainText(`Voucher válido até ${dayText(day(3))}`);

  // The price rises while the voucher is out, so the replacement can't simply copy the old amount.
  await world.patch({ trips: { [PORTO]: { price: 299_000 } } });
  await tap(voucher, 'Cancelar voucher');
  await expect(frontModal(page)).toContainText('alterações de preços');
  // The warning speaks of prices alone because the coupon goes along to the new voucher, as the
  // second post shows.
  await expect(frontModal(page)).not.toContainText('cupom');
  await tap(frontModal(page), 'Gerar novo voucher');
  await expect(voucher.locator('.amount')).toHaveText(String(first!.id + 100));
  await expect(voucher).toContainText('O valor deste voucher é diferente do anterior');
  const again = { qtdParcelas: 1, pgc: false, respPagamento: 1, tipoPagamento: 8, propostaId: PORTO, tipoPedido: 4 };
  // The first post is skipped. The replacement repeats the choices of the cancelled order, coupon
  // included, though the buyer enters nothing again.
  expect((await postedOrders(world)).slice(1)).toMatchObject([{ ...again, cupom: { tipoCupom: 'PD' } }]);
  // Both totals carry the 10% discount: 289_000 less 28_900 gives 260_100, and 299_000 less 29_900
  // gives 269_100.
  expect((await ordersOf(world)).map(({ total }) => total)).toEqual([260_100, 269_100]);

  await tap(voucher, 'Cancelar voucher');
  await tap(frontModal(page), 'Pagar pelo app');
  await expectAboveHome(page, 'PaymentResponsiblePage');
  expect(await ordersOf(world)).toMatchObject([{ statusId: CANCELLED }, { statusId: CANCELLED }]);
  await page.locator('page-payment-responsible .button').first().click();
  await page.locator('page-payment-explanation .button').first().click();
  await choose(page, 'À vista', /^Boleto$/);
  // The buyer has just chosen to pay in the app, so the way that leads to another voucher is no
  // longer offered.
  await expect(page.locator('page-payment-method-options')).not.toContainText('Cheque');
  await declineGuarantee(page);
  await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  // The two cancelled vouchers come first in the list. The slip costs the full 299_000, since no
  // coupon was entered for this new purchase.
  expect((await ordersOf(world)).slice(2)).toMatchObject([{ means: 'slip', total: 299_000 }]);
});

test("an upgrade's voucher is made anew, and given up, for the upgrade", async ({ page, world }) => {
  await openAsResponsible(page, upgraderParent, upgrader);
  await buyOffer(page, 'Comprar upgrade');
  // An upgrade goes from the payment method straight to the summary, with no guarantee to decline.
  await choose(page, 'À vista', /Dinheiro \/ Cheque/);
  await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Continuar');
  const voucher = page.locator('page-payment-service-voucher');
  // The order matters: the first choice leaves a new voucher on the same page, and the second
  // cancels that one and leads to the payment pages.
  for (const choice of ['Gerar novo voucher', 'Pagar pelo app']) {
    await tap(voucher, 'Cancelar voucher');
    await tap(frontModal(page), choice);
  }
  await page.locator('page-payment-responsible .button').first().click();
  await page.locator('page-payment-explanation .button').first().click();
  await choose(page, 'À vista', /^Boleto$/);
  expect(await shownTotal(summaryOf(page))).toBe('Total R$ 690,00');
  await tap(summaryOf(page), 'Continuar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  const propostaId = UPGRADE;
  // The voucher, its replacement and the slip: each must name the upgrade and not fall back to the
  // passenger's first trip.
  expect(await postedOrders(world, upgrader)).toMatchObject([{ propostaId }, { propostaId }, { propostaId }]);
});

test('a refused cancellation keeps the voucher; a slow one that is asked twice makes one new', async ({
  page,
  world,
}) => {
  const cancellation = '/usuarios/viagem/pedidos/*/cancelar';
  await openAsResponsible(page, sergio, bruno);
  await tapEntry(page, 'Voucher de atendimento');
  const voucher = page.locator('page-payment-service-voucher');
  // The refusal is used up by the first attempt, so the later cancellations reach the backend.
  await world.script({ path: cancellation, body: { errors: { message: 'O voucher já está em atendimento.' } } });
  await tap(voucher, 'Cancelar voucher');
  await expect(frontModal(page)).toContainText('ele não passa para o novo voucher');
  await tap(frontModal(page), 'Gerar novo voucher');
  await dismiss(page, 'já está em atendimento');
  await expect(voucher.locator('.amount')).toHaveText(String(orderIdOf(bruno)));
  // The new order may go out only after the cancellation succeeded; otherwise the passenger would
  // hold two vouchers.
  expect(await postedOrders(world, bruno)).toEqual([]);

  // With the cancellation held back, the second request is made while the first is still under
  // way.
  const release = await holdBack(page, /cancelar$/);
  for (let time = 0; time < 2; time++) {
    // Past the overlay, which would take a finger's tap.
    await voucher.locator('.link').dispatchEvent('click');
    await tap(frontModal(page), 'Gerar novo voucher');
    await expect(page.locator('ion-modal')).toHaveCount(0);
  }
  // Both rounds are over by now, so whatever they sent is answered from here on.
  release();
  await expect(voucher.locator('.amount')).toHaveText(/^5\d{7}$/);
  await expect(voucher.locator('notice-box')).toHaveCount(0);
  // One cancelled order and one valid one: asking twice gave a single replacement.
  expect(await ordersOf(world, bruno)).toMatchObject([{ statusId: CANCELLED }, { statusId: AGENCY }]);
  // From now on this phone buys that trip only with the list of its orders.
  const marks = await page.evaluate(() => localStorage.getItem('tripOrdersInDoubt'));
  // The stored marks are pairs whose key joins the passenger's id and the trip. The mark stays
  // although this order was answered.
  expect(marks).toBe(JSON.stringify([[`${bruno.id}/${PORTO}`, true]]));
  // The refused attempt and one for the two later requests; a third would mean that the repeated
  // tap was sent as well.
  expect(await world.requests(`/usuarios/viagem/pedidos/${orderIdOf(bruno)}/cancelar`)).toHaveLength(2);
});

test('a voucher whose cancellation went through unanswered is no longer shown', async ({ page, world }) => {
  await openAsResponsible(page, sergio, bruno);
  await tapEntry(page, 'Voucher de atendimento');
  const voucher = page.locator('page-payment-service-voucher');
  // The backend cancels the order, but the phone sees only a broken connection.
  await page.route('**/cancelar', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await tap(voucher, 'Cancelar voucher');
  await tap(frontModal(page), 'Gerar novo voucher');
  // The phone can't know whether the voucher still holds, so it shows none rather than one that an
  // agency would turn down.
  await expect(voucher).toContainText('Este conteúdo não está disponível no momento.');
  expect(await ordersOf(world, bruno)).toMatchObject([{ statusId: CANCELLED }]);
});

// Both ways of failing come after a successful cancellation, so they must end alike: no voucher on
// the screen.
for (const [trouble, answer] of Object.entries({
  refused: { body: { error: { message: 'Sem vagas.' } } },
  dropped: { drop: true },
})) {
  test(`a cancelled voucher is no longer shown when its replacement is ${trouble}`, async ({ page, world }) => {
    await openAsResponsible(page, sergio, bruno);
    await tapEntry(page, 'Voucher de atendimento');
    const voucher = page.locator('page-payment-service-voucher');
    // Only the new order is scripted to fail; the cancellation before it goes through as usual.
    await world.script({ path: '/usuarios/*/pedido', ...answer });
    await tap(voucher, 'Cancelar voucher');
    await tap(frontModal(page), 'Gerar novo voucher');
    await expect(voucher).toContainText('Este conteúdo não está disponível no momento.');
    // The two troubles bring different messages, and the pattern accepts either.
    await dismiss(page, /Sem vagas|Ok|Tentar|Voltar|Fechar/i);
    // Searching again asks for the orders anew. Only a cancelled one is left, so the answer is
    // that there is none and the old voucher doesn't return.
    await tap(voucher, 'Buscar de novo');
    await dismiss(page, 'nenhum pedido feito em agência');
    expect(await ordersOf(world, bruno)).toMatchObject([{ statusId: CANCELLED }]);
  });
}
