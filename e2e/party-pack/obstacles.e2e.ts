/*
 * Takes the purchase of party packs through its obstacles: refused or failing requests, missing
 * input, pending orders, changed prices and expired codes. The tests open the home with an
 * account, then script an answer with `world` or alter a real one with page.route, and walk on
 * with the shared steps, where `at` yields the page in front and `told` expects a message.
 * Scripted answers are used up by the requests that meet them, so they are placed right before
 * that step; `times: 0` keeps one in force. The names on the stack show which pages a step has
 * left behind.
 */
import type { Locator } from '@playwright/test';
import { igor, lara, paula, theo } from '../../backend/features/party-purchase/accounts.ts';
import { DECLINED_CARD } from '../../backend/features/trip-checkout/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import type { PartyPacksResponse } from '../../src/app/core/party-pack/party-pack-records.ts';
import {
  doubleTap,
  expect,
  frontModal,
  frontPage,
  openHome,
  openPage,
  setSession,
  settled,
  stackNames,
  test,
  button,
} from '../support.ts';
import { PARTIES, acceptRules, applyCoupon, at, choose, confirmChoice, expectTotal } from './steps.ts';
import { fillCard, igorsSummary, orderPath, pickExtras, pickOption, tickContract, told } from './steps.ts';

/**
 * The refusal lies in the body and no status is given, unlike in the scripts that answer with 500.
 */
const refusal = (message: string) => ({ error: { message } });

test('without a free pass the rules take the description’s place, and both statements must be accepted', async ({
  page,
  world,
}) => {
  // The name holds markup and `$&`, which String.replace would expand to the matched text. Found
  // unchanged in the rules, it shows that the name is put in neither as HTML nor as a replacement
  // pattern.
  const nome = 'Theo <i>jr</i> $&';
  await world.patch({ users: { [theo.id]: { nome } } });
  await openHome(page, theo);
  // All that the description needs to know.
  await world.script({ path: `${PARTIES}/pacotes`, body: { viagensPacotes: [{ isFreepassAtivo: false }] } });
  await openPage(page, 'PartyPackDescriptionPage');
  const rules = await at(page, 'page-purchase-rules');
  // The first name is the home and is cut off. What is left shows that the rules have replaced the
  // description instead of covering it.
  await expect.poll(async () => (await stackNames(page)).slice(1)).toEqual(['PurchaseRulesPage']);
  await expect(rules).toContainText(`Confirmo que ${nome} tem`);

  await rules.getByRole('checkbox').first().click();
  await button(rules, 'Continuar').click();
  await told(page, 'Para continuar você deve aceitar os termos!');
  // Unticks the box again, so that acceptRules finds both as they were at the start.
  await rules.getByRole('checkbox').first().click();

  const path = '/permissoes/aceitar';
  await world.script({ path, body: refusal('Permissão vencida.') });
  await acceptRules(rules);
  await told(page, 'Permissão vencida.');
  // A refusal must not count as having read the description; the flag is 'true' only after both
  // statements have gone through.
  expect(await page.evaluate(() => localStorage.getItem('readPartyDescription'))).not.toBe('true');
  await doubleTap(button(rules, 'Continuar'));
  const choice = await at(page, 'page-party-pack-purchase');
  // The first attempt stopped at the refused 7001, and the second sent 7001 and 7002. Three
  // requests therefore mean that the statements go one after the other and that the double tap has
  // sent nothing twice.
  expect((await world.requests(path)).map(({ body }) => body)).toEqual(
    [7001, 7001, 7002].map((permissaoId) => ({ permissaoId, usuarioId: theo.id })),
  );
  expect(await page.evaluate(() => localStorage.getItem('readPartyDescription'))).toBe('true');

  await expect(choice).toContainText('Você ainda não selecionou nenhuma festa =(');
  await expect(choice).not.toContainText('FREE PASS');
  await expect(choice.locator('.tiers b')).toHaveText(['2º LOTE', '3º LOTE']);
});

test('an offer that is refused, incomplete or held up by a pending order', async ({ page, world }) => {
  await openHome(page, lara);
  await world.script({ path: `${PARTIES}/pacotes`, body: refusal('As vendas terminaram.') });
  await openPage(page, 'PartyPackPurchasePage');
  await told(page, 'As vendas terminaram.');
  // A single name is the home alone, so the purchase page has gone away by itself after the
  // message.
  await expect.poll(() => stackNames(page)).toHaveLength(1);

  await openPage(page, 'MyPartiesPage');
  await told(page, 'Houve um erro ao listar os pacotes!');
  await expect(await at(page, 'page-my-parties')).not.toContainText('não está disponível');
  await page.goBack();

  // These pages depend on what the steps before them have gathered. Opened on their own, each has
  // to give a message and leave the stack.
  for (const name of ['IngressosListPage', 'PartyPackPurchaseSummaryPage', 'GenericCreditCardPaymentPage']) {
    await openPage(page, name, { params: { checkinId: 1 } });
    await told(page, 'Ops');
    await expect.poll(() => stackNames(page)).toHaveLength(1);
  }

  // Nobody waits for the list of earlier orders.
  await world.script({ path: `${PARTIES}/pacotesComprados`, status: 500 });
  await openPage(page, 'PartyPackPurchasePage');
  await expectTotal(await at(page, 'page-party-pack-purchase'), '209,70');
  await page.goBack();
  await expect.poll(() => stackNames(page)).toHaveLength(1);

  const pending = [{ id: 1, status: 858, freepass: true }];
  // One visit meets both answers: the failed tiers cost just the tier labels, while the price
  // stays, and the pending free pass stops the purchase at 'Comprar'.
  await world.script(
    { path: `${PARTIES}/lote`, status: 500 },
    { path: `${PARTIES}/pacotesComprados`, body: { pacotesPendentes: pending } },
  );
  await openPage(page, 'PartyPackPurchasePage');
  await told(page, 'Houve um erro ao listar os lotes!');
  const choice = await at(page, 'page-party-pack-purchase');
  await expect(choice).toContainText('R$ 69,90');
  await expect(choice).not.toContainText('LOTE');
  await button(choice, 'Comprar').click();
  await told(page, 'Há uma compra pendente');

  // Without any party the extras open at once, and can't be left with empty hands.
  await choose(page, []);
  await button(choice, 'Continuar').click();
  await button(await pickExtras(page, 'Fotos'), 'Continuar').click();
  const vip = await pickExtras(page, 'Acesso VIP');
  await expect(vip).toContainText('Acesso VIP disponível apenas para pacote Freepass');
  // The extras come in the order Fotos, Acesso VIP, Passeios. The first two may be passed without
  // a choice; the message about empty hands comes at the last.
  await button(vip, 'Continuar').click();
  const tours = await pickExtras(page, 'Passeios');
  await button(tours, 'Continuar').click();
  await told(page, 'Você não selecionou nenhum produto!');
  await button(tours, 'Saiba mais').first().click();
  await expect(frontModal(page).getByRole('heading')).toHaveText('Passeio de escuna');
  await told(page, 'Três horas no mar');
  await pickExtras(page, 'Passeios', ['Passeio de escuna']);
  // The tour chosen in the last step outlasts the way back: its 90,00 is in the total of the step
  // before.
  await button(tours, 'Voltar').click();
  await expectTotal(await pickExtras(page, 'Acesso VIP'), '90,00');
});

test('who owns a free pass that is off sale chooses among the later parties', async ({ page, world }) => {
  await openHome(page, paula);
  // The real answer is fetched and changed in two places, so the rest stays as the backend gave
  // it: the free pass goes off sale, and the last party but one is no longer marked as bought.
  await page.route(/passeiosBaladas\/pacotes\?/, async (route) => {
    const response = await route.fetch();
    const body = (await response.json()) as PartyPacksResponse;
    const offer = body.viagensPacotes![0]!;
    offer.isFreepassAtivo = false;
    offer.pacoteDisponivel.passeiosBaladas!.at(-2)!.comprada = false;
    await route.fulfill({ response, json: body });
  });
  await openPage(page, 'PartyPackPurchasePage');
  await expectTotal(await at(page, 'page-party-pack-purchase'), '179,80');
  const choice = await choose(page, ['Baile de despedida']);
  // 'Baile de despedida' alone costs 99,90, so 79,90 of the earlier 179,80 belonged to what is no
  // longer chosen.
  await expectTotal(choice, '99,90');
  await confirmChoice(choice);
  await expectTotal(await pickExtras(page, 'Fotos'), '99,90');

  // Not knowing of the free pass is no reason to withhold what comes with it.
  await world.script({ path: `${PARTIES}/pacotesComprados`, status: 500, times: 0 });
  await openPage(page, 'PartyPackPurchasePage');
  await (await at(page, 'page-party-pack-purchase')).getByRole('checkbox', { name: 'Baile de despedida' }).check();
  await confirmChoice(frontPage(page));
  await told(page, 'Houve um erro ao listar os pacotes!');
  await button(await pickExtras(page, 'Fotos'), 'Continuar').click();
  await told(page, 'Houve um erro ao listar os pacotes!');
  const vip = await pickExtras(page, 'Acesso VIP');
  await expect(vip).not.toContainText('apenas para pacote Freepass');
  // The steps without such extras have no need of the list.
  await button(vip, 'Continuar').click();
  await button(await pickExtras(page, 'Passeios'), 'Voltar').click();
  // Lifted before the retry, which then reads the real list and lets the VIP extra be chosen.
  await world.unscript();
  await button(vip, 'Tentar novamente').click();
  await expectTotal(await pickExtras(page, 'Acesso VIP', ['Camarote']), '279,90');
});

test('a card that is incomplete or declined; then PIX, and no second free pass', async ({ page, world }) => {
  // Triples the time limit, since the test walks the whole purchase forward, goes back from the
  // card form and finishes with PIX.
  test.slow();
  await openHome(page, igor);
  await button(await igorsSummary(page), 'Continuar').click();
  await button(await at(page, 'page-party-pack-contract'), 'Continuar').click();
  await told(page, 'Para continuar é necessário aceitar os termos!');
  await (await tickContract(page)).click();

  const methods = await at(page, 'generic-payment-method');
  await button(methods, 'Continuar').click();
  await told(page, 'Selecione uma forma de pagamento!');
  await pickOption(page, 'generic-payment-method', 'À vista com desconto de 10% ou em até 6 vezes');
  await button(methods, 'Continuar').click();
  const rows = await at(page, 'generic-installments-payment');
  await button(rows, 'Continuar').click();
  await told(page, 'Selecione a quantidade de parcelas!');
  await pickOption(page, 'generic-installments-payment', '6x de');
  await button(rows, 'Continuar').click();

  const form = await at(page, 'generic-credit-card-payment');
  await fillCard(form, DECLINED_CARD);
  // Two kinds of incomplete input: the missing date is marked at its field, while the CVV with two
  // digits brings a message. Neither may send an order, which the empty record of requests
  // confirms.
  await form.getByPlaceholder('validade').fill('');
  await button(form, 'Continuar').click();
  await expect(form.getByRole('alert')).toHaveText('campo obrigatório');
  await form.getByPlaceholder('validade').fill('12/39');
  await form.getByPlaceholder('CVV').fill('12');
  await button(form, 'Continuar').click();
  await told(page, 'Identificamos um problema');
  expect(await world.requests(orderPath(igor))).toEqual([]);

  await form.getByPlaceholder('CVV').fill('987');
  await expect(button(form, 'Digitalizar cartão')).toHaveCount(0);
  // Joins the address, the history state and both storages into one text, so that card data kept
  // in any of them would be found.
  const kept = await page.evaluate(() => JSON.stringify([location.href, history.state, localStorage, sessionStorage]));
  // The optional space finds the number with its groups apart or run together.
  expect(kept).not.toMatch(/4000 ?0000|MAURO/);
  await form.getByPlaceholder('CVV').press('Enter');
  await told(page, 'O pagamento não foi autorizado');
  // The declined card was answered with a reason of its own; a plain status 400 has to fall back
  // on the general message.
  await world.script({ path: orderPath(igor), status: 400 });
  await button(form, 'Continuar').click();
  await told(page, 'Erro ao efetuar o pagamento!');

  await button(form, 'Voltar').click();
  await button(await at(page, 'generic-installments-payment'), 'Voltar').click();
  await button(await pickOption(page, 'generic-payment-method', 'PIX'), 'Continuar').click();
  await button(await at(page, 'generic-bank-slip-payment'), 'Gerar código PIX').click();
  await button(await at(page, 'generic-bank-slip-payment-success'), 'Voltar para a Home').click();
  // The attempts by card come first in the record, so the order by PIX is the last one.
  const { pedido } = (await world.requests(orderPath(igor))).at(-1)!.body as { pedido: { dadosPagamento: object } };
  // The six instalments chosen for the card must not carry over: the order by PIX has one.
  expect(pedido.dadosPagamento).toEqual({ valorTotal: 209.7, pagamentoTipoId: 1505, qtdeParcelas: 1 });

  // The way to the home has to clear the whole purchase off the stack before the next one is
  // opened.
  await expect.poll(() => stackNames(page)).toHaveLength(1);
  await settled(page);
  await world.script({ path: `${PARTIES}/pacotesComprados`, status: 500 });
  await openPage(page, 'PartyPackPurchasePage');
  const choice = await at(page, 'page-party-pack-purchase');
  await expect(choice).toContainText('O FREE PASS não está disponível no momento.');
  await choice.getByRole('checkbox', { name: 'Baile de despedida' }).check();
  await expectTotal(choice, '99,90');
  // The retry reads the earlier orders again, and the PIX order just placed now counts as pending.
  // Until then a single party could be chosen, but no free pass.
  await button(choice, 'Tentar novamente').click();
  await button(await choose(page), 'Comprar').click();
  await told(page, 'Há uma compra pendente');
});

test('prices that change during the day are read anew once an order is refused for them', async ({ page, world }) => {
  await openHome(page, igor);
  await button(await igorsSummary(page), 'Continuar').click();
  await (await tickContract(page)).click();
  await button(await pickOption(page, 'generic-payment-method', 'PIX'), 'Continuar').click();
  const last = await at(page, 'generic-bank-slip-payment');
  // Set up after the summary has been passed, so the last page still works with the old prices and
  // just a new reading of the offer brings the changed ones.
  await page.route(/passeiosBaladas\/pacotes\?/, async (route) => {
    const response = await route.fetch();
    const body = (await response.json()) as PartyPacksResponse;
    const pack = body.viagensPacotes![0]!.pacoteDisponivel;
    // The pack rises by 45, from 209,70 to 254,70, and each party in it by 15.
    pack.valorFreepass = 254.7;
    for (const party of pack.passeiosBaladas!) party.valorFreepass! += 15;
    await route.fulfill({ response, json: body });
  });
  await world.script({ path: orderPath(igor), body: { error: true, message: 'Os valores mudaram.' } });
  await button(last, 'Gerar código PIX').click();
  await told(page, 'A compra mudou');
  await expectTotal(await at(page, 'page-party-pack-purchase'), '254,70');
  // Two names are the home and one purchase page: the refused order has taken the later steps off
  // the stack.
  await expect.poll(() => stackNames(page)).toHaveLength(2);
});

test('a refused order that costs nothing is no success, and an earlier coupon stays behind', async ({
  page,
  world,
}) => {
  await openHome(page, igor);
  const summary = await igorsSummary(page);
  await applyCoupon(summary, 'MENOS20');
  await applyCoupon(summary, 'FESTA100');
  const lookups = await world.requests(`/usuarios/${placeIdOf(igor)}/passeiosBaladas/cupom`);
  // Both coupons are looked up with the full 209.7, so the second is not reckoned from a price
  // that the first has already lowered.
  expect(lookups.map(({ query }) => query['valor'])).toEqual(['209.7', '209.7']);
  await button(summary, 'Continuar').click();
  await world.script({ path: orderPath(igor), body: refusal('Cupom esgotado.') });
  await (await tickContract(page)).click();
  await told(page, 'Cupom esgotado.');
  // An order for nothing is sent from the contract page, and its refusal has to leave the buyer
  // there.
  expect((await stackNames(page)).at(-1)).toBe('PartyPackContractPage');

  await button(await at(page, 'page-party-pack-contract'), 'Voltar').click();
  await button(await at(page, 'page-party-pack-purchase-summary'), 'Voltar').click();
  await button(await pickExtras(page, 'Passeios'), 'Continuar').click();
  await button(await at(page, 'page-party-pack-purchase-summary'), 'Continuar').click();
  await (await tickContract(page)).click();
  // 188,73 is 209,70 less 10 percent, with no coupon in it. The way back past the summary and
  // forward again has dropped FESTA100, and MENOS20 has not come back.
  await expectTotal(await pickOption(page, 'generic-payment-method', 'PIX'), '188,73');
});

test('a purchase that a message opens takes no coupon from this one; a code that did not come is not to be paid', async ({
  page,
  world,
}) => {
  await openHome(page, igor);
  const summary = await igorsSummary(page);
  await applyCoupon(summary, 'MENOS20');
  await button(summary, 'Continuar').click();
  await (await tickContract(page)).click();
  await button(await pickOption(page, 'generic-payment-method', 'PIX'), 'Continuar').click();
  // Opened from outside, the summary has no purchase of its own: it gives a message and goes, and
  // the page below keeps its total and its coupon.
  await openPage(page, 'PartyPackPurchaseSummaryPage');
  await told(page, 'Ops');
  const last = await at(page, 'generic-bank-slip-payment');
  // 10 percent off 209,70 gives 188,73, and MENOS20 takes off another 20. The order matters: with
  // the coupon first it would be 189,70 less 10 percent, or 170,73.
  await expectTotal(last, '168,73');
  // The order is taken but no code comes back, so the plain page for a sent order has to follow
  // instead of the one that shows a code.
  await world.script({ path: orderPath(igor), body: { pedido: {}, pedidoPIX: {} } });
  await button(last, 'Gerar código PIX').click();
  await expect(page.locator('page-payment-sent')).toContainText('Pedido enviado');
  expect(await world.requests(orderPath(igor))).toMatchObject([{ body: { pedido: { cupom: 'MENOS20' } } }]);
});

test('a description with a single advantage, the help that lies over it, and a single statement to accept', async ({
  page,
  world,
}) => {
  await openHome(page, lara);
  await world.script(
    { path: `${PARTIES}/lote`, body: { textoPromocao: { vantagens: [{ texto: 'Só uma' }] } } },
    { path: '/permissoes/regrasCompra', body: [{ id: 7002, permissao: 'Li e aceito as regras de compra.' }] },
  );
  await openPage(page, 'PartyPackDescriptionPage');
  const description = await at(page, 'page-party-pack-description');
  await expect(description).toContainText('Só uma');
  await button(description, 'Ajuda').click();
  await told(page, 'Precisa de ajuda?');
  await button(description, 'Ajuda').click();
  // The double tap may open the page just once: after a single way back no page-faq-info is left.
  await doubleTap(button(frontModal(page), 'Ver FAQ'));
  await expect(frontModal(page)).toHaveCount(0);
  await button(await at(page, 'page-faq-info'), 'Voltar para a compra').click();
  await expect(page.locator('page-faq-info')).toHaveCount(0);
  await button(description, 'Ok, entendi').click();
  // With a free pass on sale the description stays below the rules; in the first test the rules
  // had taken its place.
  await expect
    .poll(async () => (await stackNames(page)).slice(1))
    .toEqual(['PartyPackDescriptionPage', 'PurchaseRulesPage']);
  await acceptRules(await at(page, 'page-purchase-rules'));
  await at(page, 'page-party-pack-purchase');
});

test('the end of a purchase asks for an overdue slip again, and for none without an order', async ({ page, world }) => {
  const path = '/sv/pagamentos';
  const showSlip = async (params: object): Promise<void> => {
    await openPage(page, 'GenericBankSlipPaymentSuccess', { params });
    await button(await at(page, 'generic-bank-slip-payment-success'), 'Ver boleto').click();
  };
  await openHome(page, lara);
  // Without `pedido` there is no order to ask a slip for. The record at the end holds no request
  // from this visit.
  await showSlip({ pedidoPIX: { pixCopiaECola: '' } });
  await told(page, 'Ops');

  await setSession(page, { modalNovoVencimentoBoleto: true });
  // The first has no line yet.
  await world.script(
    { path, body: { data: { boletoVencido: true } } },
    { path, body: { data: { linhaDigitavel: '2222' } } },
  );
  await showSlip({ pedido: { pagamentoId: 5, paxId: 6, viagemId: 7 } });
  await button(frontModal(page), 'Gerar novo vencimento').click();
  await expect(frontModal(page)).toContainText('2222');
  const asked = { idPagamento: 5, parcela: 1, paxId: 6, viagemId: 7, simularReemissao: false };
  // Both requests are the same: 'Gerar novo vencimento' repeats the first question, with the
  // payment, passenger and trip taken from `pedido` and the instalment set to 1.
  expect((await world.requests(path)).map(({ body }) => body)).toEqual([asked, asked]);
});

test('a PIX code whose time is over is not to be paid any more, and leads to its order', async ({ page }) => {
  // The clock has to be replaced before the app starts its timers, so this comes before the home
  // is opened.
  await page.clock.install();
  await openHome(page, lara);
  const pedidoPIX = { pixCopiaECola: '000201' };
  const waitFor = async (params: object): Promise<Locator> => {
    await openPage(page, 'GenericBankSlipPaymentSuccess', { params });
    const end = await at(page, 'generic-bank-slip-payment-success');
    // '14:00' means 14 minutes, just inside the limit of 15. The jump of two hours that follows
    // lies far beyond it.
    await page.clock.fastForward('14:00');
    await expect(end).toContainText('dentro de 15 minutos');
    await page.clock.fastForward('02:00:00');
    await expect(end).toContainText('o prazo para pagar este código PIX terminou');
    await expect(button(end, 'Copiar código PIX')).toHaveCount(0);
    return end;
  };
  await expect(await waitFor({ pedidoPIX })).toContainText('Acompanhe o seu pedido na Home.');
  // With an order the expired page offers a way to it, while without one it can just point to the
  // home. The page then leaves the stack, so no way back leads to the dead code.
  await button(await waitFor({ pedidoPIX, pedido: { pagamentoId: 1 } }), 'Ver pedido').click();
  await at(page, 'party-pack-status');
  await expect.poll(() => stackNames(page)).not.toContain('GenericBankSlipPaymentSuccess');
});

test('a message opens the prices by tier; the older home skips the description once the rules are accepted', async ({
  page,
  world,
}) => {
  await openHome(page, lara);
  await page.getByRole('button', { name: 'Notificações' }).click();
  await page.getByText('O free pass das festas está no 1º lote').click();
  await expect((await at(page, 'page-tickets-per-tier')).getByRole('img', { name: 'Tabela' })).toBeVisible();

  const opcoes = [{ controller: 'PartyPackPurchasePage', icone: 'pgc', params: {} }];
  const body = { id: 5, controller: 'Step5', opcoes, params: { checkinId: placeIdOf(lara), paxId: lara.paxId } };
  // `times: 0` keeps this menu for both visits that openParties makes.
  await world.script({ path: '/usuarios/*/menu', body, times: 0 });
  const openParties = async (): Promise<void> => {
    await openPage(page, 'MenuPage');
    await (await at(page, 'page-menu')).getByRole('listitem').getByRole('button').click();
  };
  await openParties();
  await button(await at(page, 'page-party-pack-description'), 'Ok, entendi').click();
  await acceptRules(await at(page, 'page-purchase-rules'));
  await at(page, 'page-party-pack-purchase');
  await openParties();
  // The second visit has put a new purchase page straight above the first, with neither the
  // description nor the rules in between.
  await expect(page.locator('page-party-pack-purchase')).toHaveCount(2);
  const choice = await at(page, 'page-party-pack-purchase');
  await expectTotal(choice, '209,70');
  const party = choice.getByRole('checkbox', { name: 'Noite neon' });
  // The name of the box carries the party and its price in the pass, and the description carries
  // the dearer tiers, so both can be told apart without seeing the layout.
  await expect(party).toHaveAccessibleName('Noite neon R$ 59,90');
  await expect(party).toHaveAccessibleDescription('2º LOTE R$ 74,90 3º LOTE R$ 89,90');
});
