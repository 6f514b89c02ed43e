/*
 * Checks that one party order is placed exactly once when its answer or its end screen is lost.
 * The shared setup goes through the summary and the contract, so a test starts where the way of
 * paying is chosen. Failures are made either in the browser's routing or by a scripted backend
 * answer, and the count of requests the backend saw on `path` decides the result.
 */
import type { Locator, Page } from '@playwright/test';
import { igor } from '../../backend/features/party-purchase/accounts.ts';
import { expect, openHome, stackNames, test, button } from '../support.ts';
import { PARTIES, at, fillCard, igorsSummary, orderPath, pickOption, tickContract, told } from './steps.ts';

const path = orderPath(igor);
const NOT_PAID = 'Erro ao efetuar o pagamento!';

test.beforeEach(async ({ page }) => {
  test.slow();
  await openHome(page, igor);
  await button(await igorsSummary(page), 'Continuar').click();
  await (await tickContract(page)).click();
});

/**
 * Returned unclicked, so that a test can set up its failure first and tap the same button again
 * later.
 */
async function pixButton(page: Page): Promise<Locator> {
  await button(await pickOption(page, 'generic-payment-method', 'PIX'), 'Continuar').click();
  return button(await at(page, 'generic-bank-slip-payment'), 'Gerar código PIX');
}

test('an order whose answer was lost is not sent again, by whichever way of paying', async ({ page, world }) => {
  await page.route('**/pedido', async (route) => {
    // Fetching before aborting lets the order reach the backend while the page sees only a failed
    // request.
    await route.fetch();
    await route.abort();
  });
  await (await pixButton(page)).click();
  await told(page, NOT_PAID);

  await button(await at(page, 'generic-bank-slip-payment'), 'Voltar').click();
  await button(await pickOption(page, 'generic-payment-method', 'Cartão'), 'Continuar').click();
  await button(await pickOption(page, 'generic-installments-payment', '2x de'), 'Continuar').click();
  const form = await at(page, 'generic-credit-card-payment');
  await fillCard(form);
  // While the orders can't be listed, nobody knows.
  await world.script({ path: `${PARTIES}/pacotesComprados`, drop: true });
  await button(form, 'Continuar').click();
  await told(page, NOT_PAID);
  await button(form, 'Continuar').click();
  // With the list back, the first order is found, so the card order is never sent and the count
  // stays at one.
  await told(page, 'Já recebemos um pedido');
  await expect.poll(() => stackNames(page)).toHaveLength(1);
  expect(await world.requests(path)).toHaveLength(1);
});

test('one that never arrived is, and stands even when its end screen cannot be fetched', async ({ page, world }) => {
  const order = await pixButton(page);
  await world.script({ path, drop: true });
  await order.click();
  await told(page, NOT_PAID);

  await page.route('**/chunk-*.js', async (route) => {
    const response = await route.fetch();
    // The chunk is picked by a text inside it, so each one requested from here on is read before
    // it is passed on.
    await ((await response.text()).includes('textBankSlip1') ? route.abort() : route.fulfill({ response }));
  });
  await order.click();
  await told(page, 'Pedido enviado');
  await expect.poll(() => stackNames(page)).toHaveLength(1);
  // The dropped order counts too: one that was lost and one that went through.
  expect(await world.requests(path)).toHaveLength(2);
});
