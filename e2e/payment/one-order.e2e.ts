/*
 * Checks that one purchase ends in at most one order, whatever happens to the request, the answer,
 * the app or a second phone. Each test brings a page to the point of ordering, disturbs the
 * network or the session, and then compares two records: `postedOrders` for what the app sent and
 * `ordersOf` for what the backend kept. They differ on purpose, since a refused post is sent but
 * not kept. The scripts and routes are set after the page is ready, so they don't disturb the way
 * there.
 */
import type { Locator, Page } from '@playwright/test';
import { UPGRADE } from '../../backend/features/proposals/accounts.ts';
import { alice } from '../../backend/features/trip-checkout/accounts.ts';
import { pricesOf } from '../../backend/world/prices.ts';
import { PORTO, trip } from '../../backend/world/trips.ts';
import {
  choosePassenger,
  doubleTap,
  expect,
  frontModal,
  homeOf,
  openPage,
  restartApp,
  setSession,
  test,
  tap,
} from '../support.ts';
import {
  beginPurchase,
  cardPageOf,
  dismiss,
  expectAboveHome,
  fillCard,
  openWithChoice,
  ordersOf,
  postedOrders,
} from './road.ts';
import { declineGuarantee, enterCoupon, shownTotal, sign, summaryOf } from './road.ts';

/**
 * The star stands for the user's id in the scripted path.
 */
const path = '/usuarios/*/pedido';
const checkout = pricesOf(trip(PORTO));

/** The pages that post a first order; `ready` gives the button that does. The voucher's page has its own journeys. */
const PLACES: Record<string, { end: string; ready(page: Page): Promise<Locator> }> = {
  'the summary': {
    end: 'SubscriptionCompletedPage',
    async ready(page) {
      await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7 });
      // Waits for the total, so that the button is not tapped before the price is on the screen.
      await shownTotal(summaryOf(page));
      return summaryOf(page).getByRole('button', { name: 'Continuar' });
    },
  },
  'the card page': {
    end: 'PaymentSentPage',
    async ready(page) {
      await openWithChoice(page, 'PaymentCreditCardPage', { paymentMethodId: 1 }, { checkout });
      await fillCard(cardPageOf(page));
      return cardPageOf(page).getByRole('button', { name: 'Continuar' });
    },
  },
  'the signature': {
    end: 'SubscriptionCompletedPage',
    async ready(page) {
      await openWithChoice(page, 'RespSignaturePage', { paymentMethodId: 7 }, { proposalCheckout: checkout });
      await tap(page.locator('page-resp-signature'), 'Clique aqui para assinar');
      await sign(page);
      return page.locator('page-resp-signature').getByRole('button', { name: 'Enviar' });
    },
  },
};

/**
 * Checks for the page of a failed request first, because the pattern `/./` afterwards would accept
 * a modal with any text.
 */
async function dismissFailure(page: Page): Promise<void> {
  await expect(page.locator('page-request-erro')).toBeVisible();
  await dismiss(page, /./);
}

for (const [place, { end, ready }] of Object.entries(PLACES)) {
  test(`${place}: a refusal, a dropped line and two taps on a slow answer leave one order`, async ({ page, world }) => {
    const button = await ready(page);
    // The answers are used up in this order, one for each post: the refusal, the dropped line,
    // then the slow success.
    await world.script(
      { path, body: { error: { message: 'Sem vagas.' } } },
      { path, drop: true },
      { path, delay: 400 },
    );
    await button.click();
    await dismiss(page, 'Sem vagas.');
    await button.click();
    await dismissFailure(page);
    // Neither failure may leave an order behind; otherwise the count at the end would prove
    // nothing about the double tap.
    expect(await ordersOf(world)).toEqual([]);

    await doubleTap(button);
    await expectAboveHome(page, end);
    // Three posts are the refusal, the drop and one slow order. A fourth would mean that the
    // second tap got through while the first was waiting.
    expect(await postedOrders(world)).toHaveLength(3);
    expect(await ordersOf(world)).toHaveLength(1);
  });

  test(`${place}: an order whose answer was lost is not sent again`, async ({ page, world }) => {
    const button = await ready(page);
    // Fetching before aborting lets the backend take the order while the page sees a broken
    // connection. Aborting alone would test an order that never arrived.
    await page.route('**/pedido', async (route) => {
      await route.fetch();
      await route.abort();
    });
    await button.click();
    await dismissFailure(page);
    await button.click();
    // The second tap finds the earlier order and tells of it, so the number of posts stays at one.
    await dismiss(page, 'Já recebemos um pedido');
    await expectAboveHome(page);
    expect(await postedOrders(world)).toHaveLength(1);
  });
}

test('without the list of earlier orders a first one goes out, and none after one that is in doubt or was taken', async ({
  page,
  world,
}) => {
  // This failure has to outlast several reads of the list, until `unscript` lifts it.
  const list = { path: '/usuarios/viagem/pedidos', status: 500, times: 0 };
  const button = await PLACES['the summary']!.ready(page);
  await world.script(list);
  // Only the first post loses its answer; the upgrade's order later in this test needs a working
  // one.
  await page.route('**/pedido', (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await button.click();
  await dismissFailure(page);
  expect(await ordersOf(world)).toHaveLength(1);

  // People close an app that seems to hang.
  await page.reload();
  // The reload drops the page's state, so the passenger and the purchase are set up again. What
  // must survive it is the app's memory of an order in doubt.
  await choosePassenger(page, alice);
  await beginPurchase(page, { paymentMethodId: 7 });
  await openPage(page, 'PurchaseSummaryPage');
  await shownTotal(summaryOf(page));
  // With the list failing and an order in doubt, the app can't tell whether a new one would be a
  // duplicate, so it shows a failure and posts nothing.
  await button.click();
  await dismissFailure(page);
  await world.unscript();
  // Now that the list can be read, the doubt is settled: the order is there, and the tap ends in a
  // message.
  await button.click();
  await dismiss(page, 'Já recebemos um pedido');
  expect(await postedOrders(world)).toHaveLength(1);

  // The answer never came, so the mark stays: it is that trip's alone.
  await world.script(list);
  await setSession(page, { upgradeProposal: { id: UPGRADE } });
  // The first round orders the upgrade although the list fails, as no order for that trip is in
  // doubt. The second round is stopped, because the first was taken.
  for (const isTaken of [true, false]) {
    await beginPurchase(page, { paymentMethodId: 7 });
    await openPage(page, 'PurchaseSummaryPage');
    await shownTotal(summaryOf(page));
    await button.click();
    await (isTaken ? expectAboveHome(page, 'SubscriptionCompletedPage') : dismissFailure(page));
  }
  expect(await postedOrders(world)).toMatchObject([{ propostaId: PORTO }, { propostaId: UPGRADE }]);
});

test('a purchase that changed behind a price is shown anew before it is ordered', async ({ page, world }) => {
  await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 1, pgc: true });
  await enterCoupon(page, 'TURMA10');
  await expect(summaryOf(page)).toContainText('Desconto da turma');
  await tap(summaryOf(page), 'Continuar');
  await fillCard(cardPageOf(page));

  // A message opens a page of the same purchase over the card's.
  await openPage(page, 'PaymentPgcPage');
  // Declining changes `pgc` from true to false underneath the card page, which was opened for the
  // earlier price. It also puts a second summary on the stack, hence the count of two.
  await declineGuarantee(page);
  await expect(summaryOf(page)).toHaveCount(2);
  await tap(summaryOf(page).last(), 'Voltar');
  await expect(summaryOf(page)).toHaveCount(1);
  await tap(page.locator('page-payment-pgc'), 'Voltar');
  // The card page is in front again with its old purchase. The tap must notice the change and lead
  // back to the summary without posting.
  await tap(cardPageOf(page), 'Continuar');
  await dismiss(page, 'A compra mudou');
  await expectAboveHome(page, 'PurchaseSummaryPage');
  // The cash price without the class discount: with the coupon's 10% off it would read R$
  // 2.601,00.
  await expect(summaryOf(page)).toContainText('Total R$ 2.890,00');
  expect(await postedOrders(world)).toEqual([]);
});

test("nothing is ordered while the coupon's sheet is on its way", async ({ page, world }) => {
  const button = await PLACES['the summary']!.ready(page);
  // The second tap lands on Continuar before the sheet has opened. `enterCoupon` then finds the
  // sheet there and doesn't tap for it again.
  await doubleTap(summaryOf(page).getByRole('button', { name: 'Inserir cupom?' }), button);
  await expect(page.locator('page-cupom')).toBeVisible();
  await enterCoupon(page, 'TURMA10');
  await expect(summaryOf(page)).toContainText('Desconto da turma');
  await button.click();
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  // Matching against a list of one also checks its length, so this proves that the early tap
  // posted nothing.
  expect(await postedOrders(world)).toMatchObject([{ tipoPedido: 5 }]);
});

test("a restart takes the guests' rules along with the order that they belong to", async ({ page, world }) => {
  await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 1 });
  await enterCoupon(page, 'CONVIDADO');
  // The coupon brings the price to zero, and the guests' rules have to be accepted before anything
  // is ordered. The restart comes at exactly that point.
  await expect(summaryOf(page)).toContainText('Total R$ 0,00');
  await tap(summaryOf(page), 'Continuar');
  await expect(page.locator('page-cupom-authorization')).toBeVisible();
  await restartApp(page);
  await expect(frontModal(page)).toHaveCount(0);
  await expect(homeOf(page)).toBeVisible();
  await expectAboveHome(page);
  expect(await postedOrders(world)).toEqual([]);
});

test('an order stands even when its end screen cannot be fetched', async ({ page, world }) => {
  const button = await PLACES['the card page']!.ready(page);
  // The chunk is found by the page tag in its text, as its file name doesn't tell what it holds.
  // All other chunks are passed on unchanged.
  await page.route('**/chunk-*.js', async (route) => {
    const response = await route.fetch();
    await ((await response.text()).includes('page-payment-sent') ? route.abort() : route.fulfill({ response }));
  });
  await button.click();
  // A message takes the place of the end screen, so that a failed download isn't mistaken for a
  // failed order and the buyer doesn't try again.
  await dismiss(page, 'Pedido enviado');
  await expectAboveHome(page);
  expect(await ordersOf(world)).toHaveLength(1);
});

test('an order of the other parent is told before another goes out, also to who came by a message', async ({
  page,
  world,
  anotherPhone,
}) => {
  // This summary is opened before the other phone orders, so it can't know of that order until its
  // own button is tapped.
  await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7 });
  await shownTotal(summaryOf(page));
  const other = await anotherPhone();
  await openWithChoice(other, 'PurchaseSummaryPage', { paymentMethodId: 13 });
  await shownTotal(summaryOf(other));
  await tap(summaryOf(other), 'Continuar');
  await expectAboveHome(other, 'GenericBankSlipPaymentSuccess');

  // The first round uses the summary that was already open; the second starts a purchase anew and
  // opens the summary directly. Both must be stopped.
  for (let attempt = 0; attempt < 2; attempt++) {
    await tap(summaryOf(page), 'Continuar');
    await dismiss(page, 'Já recebemos um pedido');
    await expectAboveHome(page);
    await beginPurchase(page, { paymentMethodId: 7 });
    await openPage(page, 'PurchaseSummaryPage');
    await shownTotal(summaryOf(page));
  }
  // The backend's log covers both phones, so the single post is the other phone's.
  expect(await postedOrders(world)).toHaveLength(1);
});
