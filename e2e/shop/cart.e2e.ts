/*
 * Takes purchases through the app, from the proposal over products, plan and coupon to the summary
 * and the order, and checks what is told and what is sent when something changes or fails on the
 * way. The world fixture plays the backend: script fixes the reply for a path, patch changes the
 * stored state, and sentOrders lists the orders that arrived, refused ones included. A scripted
 * reply has to be set before the tap that triggers its request. The page stack is the other thing
 * watched: START is its base, and the summary lies directly on top of it.
 */
import type { Page } from '@playwright/test';
import { heitor, manuela, roberto, vera, yuri } from '../../backend/features/shop/accounts.ts';
import { Products } from '../../backend/features/shop/catalog.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { reserveKit } from '../gift/steps.ts';
import { callSession, choosePassenger, expect, frontModal, frontPage, openAsResponsible } from '../support.ts';
import { openPage, settled, stackNames, tapSubEntry, test, button } from '../support.ts';
import { CART, ORDER, acceptTerms, answer, applyCoupon, beginPurchase, choose, choosePlan } from './steps.ts';
import { fillCard, product } from './steps.ts';
import { decide, openSummary, removeItem, sentOrders, shopPage, summaryFromHome, tapIn, toSummary } from './steps.ts';

/**
 * The stack below the summary. With two names here, the summary is the third page.
 */
const START = ['NewMenuPage', 'NewSubMenuPage'];

// Triples the timeout of the tests in this file, as they walk through many screens.
test.beforeEach(() => test.slow());

/**
 * Goes back page by page until the summary is on top. From six pages it taps at depths 6, 5 and 4
 * and stops at 3; at the summary itself it taps nothing. It has to start from a stack that
 * contains the summary, as it counts pages and does not look at their names.
 */
async function backToSummary(page: Page): Promise<void> {
  // During a transition the stack may still change, and the starting depth is read just once.
  await settled(page);
  for (let depth = (await stackNames(page)).length; depth > START.length + 1; depth--) {
    await button(frontPage(page), 'Voltar').last().click();
    // Exactly one page may go per tap. A button that closed two would otherwise make the loop go
    // past the summary.
    await expect.poll(async () => (await stackNames(page)).length).toBe(depth - 1);
    await settled(page);
  }
}

/**
 * Starts a purchase again after one was abandoned. The stack must have come back to START first,
 * or the menu entry could not be tapped.
 */
async function beginAgain(page: Page): Promise<void> {
  await expect.poll(() => stackNames(page)).toEqual(START);
  await tapSubEntry(page, 'Proposta');
  await acceptTerms(await product(page, 'Porto Seguro'));
  await answer(page, 'Confirmação de Grupo', 'Prosseguir');
}

test('going back and forth between plan and summary, the order is for the plan that is shown', async ({
  page,
  world,
}) => {
  const summary = await openSummary(page);

  // A card plan that has reached its preview is the cart's.
  await button(summary, 'Alterar').click();
  await choosePlan(page, 'Parcelado', 'Cartão sem juros');
  await choose(page, 'opcoes-parcelamento', '3x');
  // Seeing the preview is what matters: its Continuar is not tapped, and the plan counts as chosen
  // all the same.
  await expect(button(shopPage(page, 'preview-pagamentos'), 'Continuar')).toBeVisible();
  await backToSummary(page);
  await expect(summary).toContainText('no cartão de crédito');
  await expect(button(summary, 'Continuar')).toBeVisible();

  // After a gateway has given up nobody knows which plan holds: it is asked for again.
  await button(summary, 'Alterar').click();
  // The timeout leaves open whether the plan was stored, so finishing must lead to the choice of a
  // plan and not to an order.
  await world.script({ path: `/compra/plano-pagamento/${CART}`, status: 504 });
  await choosePlan(page, 'À vista', 'PIX com');
  await answer(page, 'Desculpe, algo deu errado.');
  await backToSummary(page);
  await button(summary, 'Finalizar compra').click();
  await answer(page, 'Selecione a forma de pagamento');

  // The summary could not be loaded again, and shows the total of another plan.
  await choosePlan(page, 'À vista', 'PIX com');
  // The preview proves that the backend now holds the PIX plan; the failing summary request then
  // keeps the page from learning of it.
  await expect(button(shopPage(page, 'preview-pagamentos'), 'Continuar')).toBeVisible();
  await world.script({ path: '/compra/resumo', status: 500 });
  await backToSummary(page);
  await answer(page, 'Desculpe, algo deu errado.');
  // The old total is still on show, while the cart already stands at 2.750,00.
  await expect(summary).toContainText(/Total\sR\$\s2\.890,00/);
  await button(summary, 'Finalizar compra').click();
  // The tap finds that cart and page disagree: no order goes out, and the summary is brought up to
  // date with the new total.
  await answer(page, 'A compra mudou');
  await expect(summary).toContainText(/Total\sR\$\s2\.750,00.*PIX/s);
  expect(await sentOrders(world)).toEqual([]);

  // A plan that was left before its preview changes nothing.
  await button(summary, 'Alterar').click();
  await choosePlan(page, 'À vista', 'Boleto ou cartão');
  // Reaching the choice of payment means is one step short of the preview, so the cart keeps its
  // PIX plan.
  await expect(shopPage(page, 'selecao-meio-pagamento')).toBeVisible();
  await backToSummary(page);
  // An empty body is a reply without a usable order in it. It is told as an error, and the next
  // tap sends the order again.
  await world.script({ path: ORDER, body: {} });
  await button(summary, 'Finalizar compra').click();
  await answer(page, 'Ocorreu um erro interno, tente novamente.');
  await button(summary, 'Finalizar compra').click();
  await expect(shopPage(page, 'pagamento-pix')).toContainText('Sucesso!');
  // Both attempts carry PIX, so the slip plan that was left halfway did not get through.
  // toMatchObject also fixes the length at two.
  expect(await sentOrders(world)).toMatchObject([{ pix: true }, { pix: true }]);
});

test('an order whose answer was lost is not sent again; one that never arrived is', async ({ page, world }) => {
  const finish = button(await openSummary(page), 'Finalizar compra');
  let arrives = false;
  await page.route(`**${ORDER}`, async (route) => {
    // With arrives set, the order reaches the backend and its reply is thrown away. Without it,
    // the request is cut off before it gets there. To the app both look like the same network
    // error.
    if (arrives) await route.fetch();
    await route.abort();
  });
  await finish.click();
  await answer(page, 'Ocorreu um erro interno');
  arrives = true;
  await finish.click();
  await answer(page, 'Ocorreu um erro interno');
  // Two taps and one order: the first never arrived, so the second was right to send it again.
  expect(await sentOrders(world)).toHaveLength(1);

  // The app now has to find out whether its order landed, and that lookup fails. While the doubt
  // lasts, a tap ends in an error and sends nothing.
  await world.script({ path: '/compra/proposta-localizador-novo', status: 500 });
  await finish.click();
  await answer(page, 'Ocorreu um erro interno');
  await finish.click();
  await answer(page, 'Já recebemos um pedido');
  // Once the lookup works, the known order ends the purchase, and the stack falls back to the
  // menu.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage']);
  expect(await sentOrders(world)).toHaveLength(1);
});

test('an order in doubt is asked about after a restart too, and holds up no brother', async ({ page, world }) => {
  const proposal = '/compra/proposta-localizador-novo';
  // Puts both passengers under one responsible, so that the doubt about one could be mixed up with
  // the other.
  await world.patch({ responsibles: { [roberto.respId]: { paxIds: [manuela.paxId, heitor.paxId] } } });
  await openSummary(page);
  // The order is counted by the backend, but its reply is dropped.
  await world.script({ path: ORDER, drop: true });
  await tapIn(page, 'resumo-compra', 'Finalizar compra');
  await answer(page, 'Ocorreu um erro interno');

  // A reload clears whatever was held in memory, so the doubt has to outlast it to be noticed
  // below.
  await page.reload();
  await choosePassenger(page, manuela);
  await summaryFromHome(page);
  // The reply is held back for a while. The app has to wait for it and not take the silence as
  // leave to send.
  await world.script({ path: proposal, delay: 7000, body: { pedidoApp: { status: 858 } } });
  await tapIn(page, 'resumo-compra', 'Finalizar compra');
  await answer(page, 'Já recebemos um pedido');
  expect(await sentOrders(world)).toHaveLength(1);

  await openPage(page, 'MyPaxPage');
  await choosePassenger(page, heitor);
  await summaryFromHome(page);
  // The same lookup fails for Heitor, but no order of his is in doubt, so his purchase goes
  // through.
  await world.script({ path: proposal, status: 500 });
  await tapIn(page, 'resumo-compra', 'Finalizar compra');
  await expect(shopPage(page, 'pagamento-pix')).toContainText('Sucesso!');
});

test('a trip that comes without a consent to messages can be bought', async ({ page }) => {
  // The trailing * lets the pattern match with a query string as well.
  await page.route('**/compra/proposta-localizador-novo*', async (route) => {
    const response = await route.fetch();
    const json = (await response.json()) as object;
    // JSON has no undefined, so the field is missing from the body altogether.
    await route.fulfill({ response, json: { ...json, propostaWM: undefined } });
  });
  // Needs no further check: openSummary fails by itself if the purchase cannot get that far.
  await openSummary(page);
});

test("the other parent's order is told before another goes out", async ({ page, world, anotherPhone }) => {
  // This summary must be loaded before the other phone orders; otherwise the app would have
  // learned of that order on the way here. The locator is kept and looked up again when tapped.
  const finish = button(await openSummary(page), 'Finalizar compra');
  const other = await anotherPhone();
  await button(await openSummary(other), 'Finalizar compra').click();
  await expect(shopPage(other, 'pagamento-pix')).toContainText('Sucesso!');
  await finish.click();
  await answer(page, 'Já recebemos um pedido');
  // The one order is the other phone's.
  expect(await sentOrders(world)).toHaveLength(1);
});

test('the card page charges nothing once a refusal has changed the cart', async ({ page, world }) => {
  const summary = await openSummary(page);
  await button(summary, 'Alterar').click();
  await choosePlan(page, 'Parcelado', 'Cartão sem juros');
  await choose(page, 'opcoes-parcelamento', '3x');
  await button(await toSummary(page), 'Continuar').click();
  await fillCard(shopPage(page, 'pagamento-cartao'), '4111111111111111');
  const ocorrencias = [{ codigo: 'COMPRA001', descricao: 'O cupom foi removido.' }];
  // Refuses the order and reports in the same reply that the coupon was removed, so the amount on
  // the card page may no longer hold.
  await world.script({ path: ORDER, status: 409, body: { message: 'Recusado.', ocorrencias } });
  await tapIn(page, 'pagamento-cartao', 'Continuar');
  await answer(page, 'O cupom foi removido.');
  // The second tap must not charge on old amounts: it tells of the change and leads back to the
  // summary.
  await tapIn(page, 'pagamento-cartao', 'Continuar');
  await answer(page, 'A compra mudou');
  expect(await stackNames(page)).toEqual([...START, 'ResumoCompraPage']);
  // This is the refused order; the second tap added none.
  expect(await sentOrders(world)).toHaveLength(1);
});

test('what comes of a refresh is told on every page, and a preview shows the new amounts after one', async ({
  page,
  world,
}) => {
  // Used twice below. A script without times answers one request, so the next refresh gets through
  // to the backend.
  const refused = { path: '/compra/atualizar-carrinho', status: 503, body: { message: 'Tente mais tarde.' } };
  await openAsResponsible(page, roberto, manuela);
  await beginPurchase(page);
  // The cart takes the price that holds as it is made.
  await product(page, 'Plano de Garantia');
  // Changed after the cart was made, so the cart is out of date from here on.
  await world.patch({ trips: { [PORTO]: { price: 299_000 } } });
  await decide(page, 'Plano de Garantia', 'Não, obrigado');
  await decide(page, 'Kit Exclusivo', 'Não, obrigado');
  await decide(page, 'Passeio de Escuna');
  // Set before the notice is answered, because its button sends the refresh at once.
  await world.script(refused);
  await answer(page, 'O preço da viagem mudou.', 'Atualizar carrinho');
  await answer(page, 'Tente mais tarde.');
  await decide(page, 'Álbum Digital', 'Avançar');
  // The refused refresh left the cart as it was, so the next product page has to bring the notice
  // again.
  await expect(frontModal(page)).toContainText('O preço da viagem mudou.');
  // Patched while the notice is still open: the refresh behind its button then meets the sold-out
  // product and tells that the coupon went with it.
  await world.patch({ carts: { [CART]: { coupon: 'ESCUNA5', soldOut: Products.SCHOONER } } });
  await answer(page, 'O preço da viagem mudou.', 'Atualizar carrinho');
  await answer(page, 'O cupom ESCUNA5 foi removido.');

  await world.patch({ trips: { [PORTO]: { price: 301_000 } } });
  await world.script(refused);
  await choosePlan(page, 'À vista', 'PIX com');
  await answer(page, 'O preço da viagem mudou.', 'Atualizar carrinho');
  await answer(page, 'Tente mais tarde.');
  // Leaving the preview and coming in again asks a second time. This refresh succeeds, and the
  // preview must show the amount for the new price without being reopened.
  await tapIn(page, 'preview-pagamentos', 'Voltar');
  await tapIn(page, 'planos-pagamento', 'Continuar');
  await answer(page, 'O preço da viagem mudou.', 'Atualizar carrinho');
  await expect(shopPage(page, 'preview-pagamentos')).toContainText('2.864,00');
});

test('coupons come and go, a failed refresh keeps the cart, and one coupon covers it all', async ({ page, world }) => {
  const summary = await openSummary(page);
  // Three characters are fewer than the required six, so the field itself refuses the code. It is
  // absent from the requests listed below.
  await applyCoupon(page, 'abc');
  const sheet = page.locator('page-ecommerce-cupom');
  await expect(sheet).toContainText('campo deve ter no mínimo 6 caracteres');
  await sheet.getByRole('textbox').fill('naoexiste');
  await button(sheet, 'Validar').click();
  await answer(page, 'Cupom inválido ou expirado.');
  await sheet.getByRole('textbox').fill('escuna5');
  await button(sheet, 'Validar').click();
  await answer(page, 'Este cupom só vale com: Passeio de Escuna.');
  await sheet.getByRole('textbox').fill('formando10');
  await button(sheet, 'Validar').click();
  await answer(page, /2 x Copo Oficial\s*Válido até \d\d\/\d\d\/\d{4} 23:59/);
  await expect(summary).toContainText(/Total\sR\$\s2\.470,00/);
  // The backend sees the codes in the order and spelling in which they were typed.
  expect((await world.requests('/compra/aplicar-cupom')).map(({ body }) => body)).toEqual([
    { codigoCupom: 'naoexiste' },
    { codigoCupom: 'escuna5' },
    { codigoCupom: 'formando10' },
  ]);
  // A product that came with the coupon cannot be taken out by itself; it leaves when the coupon
  // is removed, as the next step shows.
  await removeItem(page, 'Copo Oficial');
  await answer(page, 'Exclusão do item não permitida.');

  await button(summary, 'Remover cupom').click();
  await answer(page, 'Os produtos vinculados ao cupom serão removidos.', 'Sim');
  await expect(summary).toContainText(/Total\sR\$\s2\.750,00/);

  await applyCoupon(page, 'DESATUALIZA');
  // With times: 0 the script keeps dropping refreshes until unscript is called. It is set before
  // the notice is answered, as that tap starts the refresh.
  await world.script({ path: '/compra/atualizar-carrinho', drop: true, times: 0 });
  await answer(page, 'O preço da viagem mudou.', 'Atualizar carrinho');
  await answer(page, 'Desculpe, algo deu errado.');
  await world.unscript();
  // The failed refresh left the cart in place but out of date, so finishing brings the notice back
  // and no order.
  await button(summary, 'Finalizar compra').click();
  await answer(page, 'O preço da viagem mudou.', 'Atualizar carrinho');
  await expect(summary).toContainText(/Total\sR\$\s2\.722,00/);
  await button(summary, 'Remover cupom').click();
  // The question differs from the one above, which warned of products that go with the coupon.
  await answer(page, 'Deseja realmente remover o cupom?', 'Sim');

  await applyCoupon(page, 'CORTESIA');
  await expect(summary).toContainText(/Total\sR\$\s0,00/);
  await button(summary, 'Finalizar compra').click();
  const end = shopPage(page, 'pagamento-boleto');
  // With nothing left to pay, the purchase ends on the slip page, which must then not speak of a
  // slip. The order is still sent.
  await expect(end).toContainText('Inscrição concluída!');
  await expect(end).not.toContainText('boleto');
  expect(await sentOrders(world)).toHaveLength(1);
});

test('products are added, viewed and removed, and take their coupon and their plan along', async ({ page, world }) => {
  const summary = await openSummary(page);
  await button(summary, 'Adicionar mais produtos').click();
  await decide(page, 'Plano de Garantia', 'Não, obrigado');
  await decide(page, 'Kit Exclusivo', 'Não, obrigado');
  await decide(page, 'Passeio de Escuna');
  await decide(page, 'Álbum Digital', 'Avançar');
  await choosePlan(page, 'Parcelado', 'Especial');
  await toSummary(page);

  // Opens a product that is already in the cart from its line in the summary.
  const view = async (): Promise<void> => {
    await summary.getByRole('button', { name: 'Passeio De Escuna' }).click();
    await answer(page, 'Visualizar', 'Visualizar');
  };
  await view();
  const viewed = await product(page, 'Passeio de Escuna');
  // A product that is just viewed shows neither a price nor the button to buy it.
  await expect(viewed).not.toContainText(/R\$|Eu quero/);
  // The last two requests are the visit at which the product could be bought and the one for
  // viewing, which asks to leave the values out.
  expect((await world.requests(`/compra/produto/${Products.SCHOONER}`)).map(({ query }) => query).slice(-2)).toEqual([
    { idSessaoCompra: String(CART) },
    { idSessaoCompra: String(CART), montarComValores: 'N' },
  ]);
  await viewed.locator('#voltar1').click();
  await expect(viewed).toHaveCount(0);
  await world.script({ path: `/compra/produto/${Products.SCHOONER}`, status: 500 });
  await view();
  await answer(page, 'Desculpe, algo deu errado.');
  // When the product cannot be loaded, no empty page may stay on top of the summary.
  await expect.poll(() => stackNames(page)).toEqual([...START, 'ResumoCompraPage']);

  await applyCoupon(page, 'ESCUNA5');
  // Checked before the coupon's own message is answered: both notices come from one change of the
  // cart, and the one about the plan is answered second.
  await expect(page.locator('ion-alert')).toContainText(
    'O plano escolhido não vale para este carrinho.\nEscolha outro.',
  );
  await answer(page, 'Este cupom da direito à:');
  await answer(page, 'O plano escolhido');
  // Backing out leaves a cart without a plan: it is told, and only a tap leads to the choice again.
  for (let visits = 0; visits < 2; visits++) {
    await backToSummary(page);
    await answer(page, 'O plano escolhido');
    expect(await stackNames(page)).toEqual([...START, 'ResumoCompraPage']);
    await expect(button(summary, 'Remover cupom')).toBeVisible();
    await button(summary, 'Finalizar compra').click();
    await answer(page, 'O plano escolhido');
  }
  expect(await sentOrders(world)).toEqual([]);
  await choosePlan(page, 'À vista', 'PIX com');
  await toSummary(page);
  await removeItem(page, 'Passeio De Escuna');
  // The product was the reason for the coupon, so removing it takes the coupon and its gift along.
  // The s flag lets the dots run across line breaks.
  await answer(page, /O cupom ESCUNA5 foi removido.*vinculados ao cupom.*1 x COPO OFICIAL/s);
  await expect(summary.getByRole('listitem')).toHaveCount(1);

  // A cart cannot do without its trip, so removing that asks whether to abandon the purchase.
  await removeItem(page, 'Viagem Porto Seguro');
  await answer(page, 'Deseja realmente abandonar a compra?', 'Sim');
  await expect.poll(() => stackNames(page)).toEqual(START);
  // Once everything has come to rest, a message that belongs to the closed summary would have
  // shown.
  await settled(page);
  await expect(frontModal(page)).toHaveCount(0);
});

test('an abandoned cart is taken up again with its kit, but goes with the trip', async ({ page, world }) => {
  await openAsResponsible(page, roberto, manuela);
  await beginPurchase(page);
  await decide(page, 'Plano de Garantia', 'Não, obrigado');
  await decide(page, 'Kit Exclusivo');
  await reserveKit(page);
  await decide(page, 'Passeio de Escuna', 'Não, obrigado');
  await choosePlan(page, 'À vista', 'PIX com');
  await toSummary(page);
  const asked = await world.asked();
  await tapIn(page, 'resumo-compra', 'Abandonar a compra');
  await answer(page, 'Deseja realmente abandonar a compra?', 'Sim');
  await expect.poll(() => stackNames(page)).toEqual(START);
  // The count is the same as before, so abandoning sends nothing and the cart stays with the
  // backend.
  expect(await world.asked()).toBe(asked);

  await beginAgain(page);
  await decide(page, 'Plano de Garantia', 'Não, obrigado');
  // Kit Exclusivo is not offered between these two products, because it is still in the cart.
  await decide(page, 'Passeio de Escuna', 'Não, obrigado');
  await choosePlan(page, 'À vista', 'PIX com');
  await expect(await toSummary(page)).toContainText('Kit Exclusivo');
  await world.script({ path: ORDER, status: 503, body: { message: 'Tente mais tarde.' } });
  await tapIn(page, 'resumo-compra', 'Finalizar compra');
  await answer(page, 'Tente mais tarde.');
  // The refused order counts as sent, and it carries the reservation made before the cart was
  // abandoned.
  expect(await sentOrders(world)).toMatchObject([{ idSessaoCompra: CART, reservaKit: { idPax: manuela.paxId } }]);

  // Read before clearTrip and put back after it, so the trip can be opened again while the rest of
  // its state is gone.
  const localizador = await callSession(page, 'getCustom', 'localizador');
  await tapIn(page, 'resumo-compra', 'Abandonar a compra');
  await answer(page, 'Deseja realmente abandonar a compra?', 'Sim');
  await callSession(page, 'clearTrip');
  await callSession(page, 'setCustom', 'localizador', localizador);
  await beginAgain(page);
  await product(page, 'Plano de Garantia');
  // The path ends in null when there is no cart yet. That happened at the first start and after
  // clearTrip, but not when the abandoned cart was taken up again.
  expect(await world.requests('/compra/carrinho/adicionar-item/null')).toHaveLength(2);
});

test('a family in default gets no installments by slip; a product that sold out leaves the cart', async ({
  page,
  world,
}) => {
  // The first item's answer brings the cart and what stands in its way at once.
  await openAsResponsible(page, vera, yuri);
  await beginPurchase(page);
  await answer(page, 'Há boletos em atraso.');
  await choosePlan(page, 'Parcelado', 'Entrada + parcelas');
  await choose(page, 'opcoes-parcelamento', '2x');
  await choose(page, 'selecao-meio-pagamento', 'PIX', 'Boleto');
  await answer(page, 'Há boletos em atraso.');
  // The plan is stopped before its preview, so there is nothing to go on with; paying in full by
  // PIX is still allowed.
  await expect(button(shopPage(page, 'preview-pagamentos'), 'Continuar')).toHaveCount(0);
  await choosePlan(page, 'À vista', 'PIX com');
  const summary = await toSummary(page);

  // Choices of before the default are refused as long as it lasts, and coming back from the plans is no way round it.
  await world.patch({ carts: { [CART]: { choice: { later: 'B' } } } });
  await button(summary, 'Finalizar compra').click();
  await answer(page, 'Há boletos em atraso.');
  await backToSummary(page);
  await answer(page, 'Há boletos em atraso.');
  await button(summary, 'Finalizar compra').click();
  await answer(page, 'Há boletos em atraso.');
  // Finalizar compra was tapped twice but one request went out: after the refusal, the second tap
  // is stopped within the app.
  expect(await world.requests(`/usuarios/${yuri.id}/pedido-ecommerce`)).toHaveLength(1);
  await choosePlan(page, 'À vista', 'PIX com');
  await toSummary(page);

  await button(summary, 'Adicionar mais produtos').click();
  await decide(page, 'Plano de Garantia', 'Não, obrigado');
  await decide(page, 'Kit Exclusivo');
  await reserveKit(page);
  // Waiting for the next product makes sure that the kit has been put into the cart before going
  // back.
  await product(page, 'Passeio de Escuna');
  await backToSummary(page);
  await expect(summary).toContainText('Kit Exclusivo');
  await applyCoupon(page, 'ESGOTADO');
  await answer(page, 'Kit Exclusivo esgotou.', 'Atualizar carrinho');
  // The coupon makes the kit sell out, and the refresh that was agreed to takes it off the list.
  await expect(summary).not.toContainText('Kit Exclusivo');
});
