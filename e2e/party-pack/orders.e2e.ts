/*
 * Takes party orders through buying, cancelling, paying and refunding, and checks that the hub,
 * the status page and the refund pages agree on how an order stands. The helpers move between
 * those pages and hand back locators, which look the page up afresh at each use and so stay valid
 * after it is left and opened again. Answers are scripted before the step that asks for them. What
 * reached the backend is then read from the recorded requests, so a double tap or a repeated try
 * shows up as an extra entry.
 */
import type { Locator, Page } from '@playwright/test';
import { davi, renata } from '../../backend/features/party-orders/accounts.ts';
import { lara } from '../../backend/features/party-purchase/accounts.ts';
import { orderIdOf, placeIdOf } from '../../backend/world/families.ts';
import { doubleTap, expect, frontModal, frontPage, homeOf, leaveModal, openHome } from '../support.ts';
import { openPage, settled, stackNames, tapEntry, test, button } from '../support.ts';
import { PARTIES, acceptRules, at, choose, confirmChoice, expectTotal, fillCard } from './steps.ts';
import { openRules, pickExtras, pickOption, tickContract, told } from './steps.ts';

const CANCEL = `${PARTIES}/pedido/cancelar`;
const REFUND = `${PARTIES}/reembolso`;

async function openHub(page: Page): Promise<Locator> {
  await settled(page);
  await tapEntry(page, 'Festas e Opcionais', 'Pedidos de festas');
  return at(page, 'page-waiting');
}

async function openStatus(hub: Locator): Promise<Locator> {
  await button(hub, 'Acompanhar status').click();
  return at(hub.page(), 'party-pack-status');
}

async function openRefund(hub: Locator): Promise<Locator> {
  await button(hub, 'Solicitar reembolso').click();
  return at(hub.page(), 'page-party-pack-available-refund');
}

/**
 * `to` is the name the page has in the stack, such as 'WaitingPage', not its element. Waiting
 * until it is the last entry keeps the next step from acting on the page being left.
 */
async function goBack(page: Page, to: string): Promise<void> {
  await button(frontPage(page), 'Voltar').click();
  await expect.poll(async () => (await stackNames(page)).at(-1)).toBe(to);
  await settled(page);
}

/** From the choice to the placed order, without extras, and back to the home. */
async function buy(page: Page, method: 'Boleto' | 'PIX' | 'Cartão', parties?: string[]): Promise<void> {
  await confirmChoice(await choose(page, parties));
  // The four pages of extras come in this order, and each is passed without a choice.
  for (const heading of ['Fotos', 'Acesso VIP', 'Atrações', 'Passeios']) {
    await button(await pickExtras(page, heading), 'Continuar').click();
  }
  await button(await at(page, 'page-party-pack-purchase-summary'), 'Continuar').click();
  await (await tickContract(page)).click();
  await button(await pickOption(page, 'generic-payment-method', method), 'Continuar').click();
  // PIX has no page of instalments, so waiting for one would hang.
  if (method !== 'PIX') await button(await pickOption(page, 'generic-installments-payment', '2x'), 'Continuar').click();
  const byCard = method === 'Cartão';
  const last = await at(page, byCard ? 'generic-credit-card-payment' : 'generic-bank-slip-payment');
  if (byCard) await fillCard(last);
  // Found by its place because the label depends on the method, for instance 'Gerar código PIX' or
  // 'Continuar'. The click needs the footer to hold exactly one button.
  await last.locator('footer').getByRole('button').click();
  const end = await at(page, byCard ? 'page-payment-sent' : 'generic-bank-slip-payment-success');
  await end.getByRole('button', { name: /Home/i }).click();
  await expect(homeOf(page)).toBeVisible();
}

/** Each word answers one asking. */
async function cancelSlip(status: Locator, ...words: string[]): Promise<void> {
  const page = status.page();
  // The second tap must not open a second dialogue: the test that gives up expects no modal to
  // remain after closing one.
  await doubleTap(button(status, 'Cancelar pedido'));
  await button(frontModal(page), 'Prosseguir').click();
  for (const [index, word] of words.entries()) {
    const prompt = page
      .locator('ion-alert', { hasText: 'Digite "ALTERAR"' })
      .filter({ hasText: index ? 'Ops!' : 'Atenção' });
    await prompt.getByRole('textbox').fill(word);
    await button(prompt, 'Alterar forma de pagamento').click();
  }
}

test('a free pass by slip is cancelled, bought again by PIX, and paid', async ({ page, world }) => {
  test.slow();
  await openHome(page, lara);
  await acceptRules(await openRules(page));
  await buy(page, 'Boleto');

  const hub = await openHub(page);
  await expect(button(hub, 'Solicitar reembolso')).toHaveCount(0);
  const status = await openStatus(hub);
  await expect(status).toContainText(/\d\d\/\d\d\/\d{4}, às \d\dh\d\d no Boleto/);
  // The trailing space makes the first word wrong, which brings the second asking. Case doesn't
  // matter: other tests get through with 'alterar' and 'Alterar'.
  await cancelSlip(status, 'alterar ', 'ALTERAR');
  await at(page, 'page-party-pack-purchase');
  // One request for two words: the refused word sends nothing.
  expect((await world.requests(CANCEL)).map(({ body }) => body)).toEqual([
    { pedidoId: expect.any(Number), paxId: lara.paxId, checkinId: placeIdOf(lara) },
  ]);

  // The hub has not loaded again, and knows all the same that no free pass is pending.
  await goBack(page, 'PartyPackStatusPage');
  await expect(status.getByRole('img', { name: 'Negado' })).toBeVisible();
  await expect(button(status, 'Cancelar pedido')).toHaveCount(0);
  await goBack(page, 'WaitingPage');
  await button(hub, 'Ver festas').click();
  await buy(page, 'PIX');

  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await button(await openStatus(await openHub(page)), 'Copiar código PIX').click();
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toMatch(/^000201/);
  await page.request.post('/backend/pay', { data: { usuarioId: lara.id } });
  // The payment was posted straight to the backend, behind the page's back. This event stands for
  // the user returning to the app, upon which the page must notice that the order is paid.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(button(status, 'Copiar código PIX')).toHaveCount(0);
  await goBack(page, 'WaitingPage');
  // Opened anew from the hub, the status page must still show the order as paid, so the hub has to
  // have learnt of it as well.
  await button(hub, 'Acompanhar status').click();
  await expect(status).toBeVisible();
  await expect(button(status, 'Copiar código PIX')).toHaveCount(0);
  await goBack(page, 'WaitingPage');
  await button(hub, 'Ver festas').click();
  const mine = await at(page, 'page-my-parties');
  // A list given to `toHaveText` fixes both number and order: exactly these five headings.
  await expect(mine.getByRole('heading')).toHaveText([/Luau/, /cores/, /neon/, /despedida/, /histórico/]);
  await expect(mine.locator('party-poster').first()).toContainText(/Cortesia\s*\d\d\/\d\d\/\d{4} 22:00/);
  await mine.getByRole('heading', { name: 'Centro histórico' }).scrollIntoViewIfNeeded();
  await expect(mine.getByRole('img', { name: 'Passo 5 de 5' })).toBeVisible();
  await button(mine, 'Comprar mais festas').click();
  // With parties bought, that option shows only when the page is told of the free pass.
  await expect(button(await at(page, 'page-party-pack-purchase'), 'FREE PASS')).toBeDisabled();
});

test('single parties by card are refunded to the card, once', async ({ page, world }) => {
  test.slow();
  await openHome(page, lara);
  await acceptRules(await openRules(page));
  await buy(page, 'Cartão', ['Festa das cores', 'Noite neon', 'Baile de despedida']);

  const hub = await openHub(page);
  const refund = await openRefund(hub);
  // 89.90 + 79.90 + 99.90 = 269.70, the three prices sent in the request below.
  await expectTotal(refund, '269,70');
  await doubleTap(button(refund, 'Continuar'));
  await expect(await at(page, 'page-party-pack-refund-success')).toContainText('Estorno solicitado com sucesso');

  // The browser's own way back returns to the refund page with its button still usable, so a
  // second asking has to be refused there, and then at the hub too.
  await page.goBack();
  await button(refund, 'Continuar').click();
  await told(page, 'você já solicitou seu reembolso');
  await goBack(page, 'WaitingPage');
  await button(hub, 'Solicitar reembolso').click();
  await told(page, 'você já solicitou seu reembolso');
  // A single entry covers the double tap, the repeat on the refund page and the one from the hub.
  expect((await world.requests(REFUND)).map(({ body }) => body)).toEqual([
    {
      checkinId: placeIdOf(lara),
      pedidoId: expect.any(Number),
      solicitarDadosCartao: false,
      baladas: [
        { passeioBalada: 'Festa das cores', valor: 89.9 },
        { passeioBalada: 'Noite neon', valor: 79.9 },
        { passeioBalada: 'Baile de despedida', valor: 99.9 },
      ],
    },
  ]);
});

test('a refund by deposit asks for the account, and keeps it through a refusal and a failure', async ({
  page,
  world,
}) => {
  await openHome(page, davi);
  // As a message about another child would.
  await openPage(page, 'WaitingPage', { params: { checkinId: placeIdOf(lara) } });
  const refund = await openRefund(await at(page, 'page-waiting'));
  await expectTotal(refund, '299,70');
  await button(refund, 'Continuar').click();
  const form = await at(page, 'page-party-pack-available-data-refund');
  await form.getByLabel('banco').fill('Banco do Litoral');
  await form.getByLabel('agência').fill('0123');
  // Sixteen nines exceed 9007199254740991, the largest integer up to which a JavaScript number is
  // exact, and the account is sent as a number.
  await form.getByLabel('Conta', { exact: true }).fill('9'.repeat(16));
  await form.getByLabel('nome completo do favorecido').fill('Ana Monteiro');
  await form.getByLabel('cpf do favorecido').fill('11111111111');
  await button(form, 'Continuar').click();
  // Three alerts for the three things put right below: the account, its type, which was not
  // chosen, and the cpf.
  await expect(form.getByRole('alert')).toHaveCount(3);
  await form.getByLabel('Conta', { exact: true }).fill('12345-6');
  await form.getByRole('radio', { name: 'conta poupança' }).check();
  await form.getByLabel('cpf do favorecido').fill('01234567890');
  expect(await world.requests(REFUND)).toEqual([]);

  // Used in this order: the first try gets the refusal, the second the 500, and the third reaches
  // the ordinary answer. Nothing is filled in again between them, so the form must keep its
  // values.
  await world.script({ path: REFUND, body: { error: 'Conta inválida.' } }, { path: REFUND, status: 500, body: null });
  await button(form, 'Continuar').click();
  await told(page, 'Conta inválida.');
  await button(form, 'Continuar').click();
  await told(page, 'Ops');
  await doubleTap(button(form, 'Continuar'));
  const end = await at(page, 'page-party-pack-refund-success');
  await expect(end).toContainText('o depósito será realizado no prazo de 30 dias');
  const sent = await world.requests(REFUND);
  expect(sent).toHaveLength(3);
  // The hub was opened with lara's place, yet the refund must go out for davi, whose account is
  // open.
  expect(sent[2]?.body?.['checkinId']).toBe(placeIdOf(davi));
  // Numbers lose leading zeros and the dash: '0123' becomes 123, '12345-6' becomes 123456, and the
  // cpf '01234567890' becomes 1234567890.
  expect(sent[2]?.body?.['dadosCartao']).toEqual({
    agencia: 123,
    conta: 123_456,
    favorecido: { nome: 'Ana Monteiro', cpf: 1_234_567_890 },
    nomeBanco: 'Banco do Litoral',
    tipoConta: 'P',
  });
  await button(end, 'Voltar para a Home').click();
  await button(await openHub(page), 'Solicitar reembolso').click();
  await told(page, 'você já solicitou seu reembolso');
});

test('a refund whose answer was lost is not asked for again', async ({ page, world }) => {
  await openHome(page, renata);
  const refund = await openRefund(await openHub(page));
  await page.route('**/reembolso', async (route) => {
    await route.fetch();
    await route.abort();
  });
  // The first goes out also without the list of earlier ones. Once one is in doubt, nobody knows without it.
  const unlisted = { path: `${PARTIES}/pacotesComprados`, drop: true };
  // Scripted only once the hub is open, since the hub asks for the same list when it loads and
  // would use up the dropped answer.
  await world.script(unlisted);
  await button(refund, 'Continuar').click();
  await told(page, 'Ops');
  await world.script(unlisted);
  // This try must be held back: the first is in doubt and the list that could settle it is dropped
  // again. The next one gets the list and learns that the refund was already asked for.
  await button(refund, 'Continuar').click();
  await told(page, 'Ops');
  await button(refund, 'Continuar').click();
  await told(page, 'você já solicitou seu reembolso');
  expect(await world.requests(REFUND)).toHaveLength(1);
  // No later refund has to wait for the list because of this one.
  expect(await page.evaluate(() => localStorage.getItem('partyRefundsInDoubt'))).toBe('[]');
});

test('a cancellation that is given up or fails leaves the order as it is; one that is refused says how it stands', async ({
  page,
  world,
}) => {
  await openHome(page, renata);
  // Has to come before the hub opens, so that its first load is the one that fails; 'Tentar
  // novamente' then gets the real list.
  await world.script({ path: `${PARTIES}/pacotesComprados`, status: 500, body: null });
  const hub = await openHub(page);
  await told(page, 'Houve um erro ao listar os pacotes!');
  await expect(button(hub, 'Ver festas')).toBeDisabled();
  await expect(button(hub, 'Acompanhar status')).toBeDisabled();
  await button(hub, 'Tentar novamente').click();

  const status = await openStatus(hub);
  const cards = status.locator('party-pack-status-collapsed');
  await expect(cards).toContainText(['no PIX', 'no Boleto', 'no Cartão', 'no Boleto']);
  const slip = cards.nth(1);
  await expect(slip).toContainText('Baile de despedida');
  // Tapping the order's number folds the card, which hides its parties.
  await slip.getByRole('button', { name: `Pedido #${orderIdOf(renata, 7)}` }).click();
  await expect(slip).not.toContainText('Baile de despedida');

  // Without words the prompt stays open, so the right word can be typed and the prompt still
  // dismissed. Only the button may send the cancellation.
  await cancelSlip(status);
  await frontModal(page).getByRole('textbox').fill('alterar');
  await button(frontModal(page), 'Cancelar').click();
  await expect(frontModal(page)).toHaveCount(0);
  expect(await world.requests(CANCEL)).toEqual([]);

  for (const answer of [{ drop: true }, { body: null }]) {
    // The failure stays in force for the whole pass and is lifted by `unscript()`, so the two
    // kinds don't mix and the final attempt meets the real backend.
    await world.script({ path: CANCEL, ...answer, times: 0 });
    await cancelSlip(status, 'alterar');
    await expect(page.locator('page-request-erro')).toBeVisible();
    await leaveModal(page);
    await world.unscript();
  }
  await settled(page);
  // Paid while the page still shows the slip as pending, so the cancellation is offered but the
  // backend turns it down.
  await page.request.post('/backend/pay', { data: { usuarioId: renata.id } });
  await cancelSlip(status, 'Alterar');
  await told(page, 'O pagamento deste pedido já foi aprovado.');
  // Looked up by number instead of position, so it holds wherever the card stands in the list.
  const paid = cards.filter({ hasText: `#${orderIdOf(renata, 7)}` });
  await expect(paid.getByRole('img', { name: 'Pago' })).toBeVisible();

  // A message opens the hub above, which can't show the orders.
  await settled(page);
  await world.script({ path: `${PARTIES}/pacotesComprados`, status: 500, body: null });
  await openPage(page, 'WaitingPage');
  await told(page, 'Houve um erro ao listar os pacotes!');
  // The failed load of the upper hub must not wipe the orders of the status page beneath it.
  await goBack(page, 'PartyPackStatusPage');
  await expect(paid).toBeVisible();
});

test('the hub learns of every cancellation, from whichever list and after a reload', async ({ page, world }) => {
  const slip = (id: number, status = 858) => ({
    id,
    status,
    pagamentoTipoId: 18,
    pedidoData: '2030-03-05T14:30:00Z',
  });
  const pix = { ...slip(3), pagamentoTipoId: 1505 };
  const orders = { path: `${PARTIES}/pacotesComprados` };
  await openHome(page, renata);
  // Answers for one path are used up in order: first a list with orders 1, 2 and 3, then twice one
  // without 3 and with 2 at status 860, then a failure. Both cancellations succeed.
  await world.script(
    { ...orders, body: { pacotesPendentes: [slip(1), pix], pacotesCancelados: [slip(2)] } },
    { ...orders, body: { pacotesPendentes: [slip(1)], pacotesCancelados: [slip(2, 860)] }, times: 2 },
    { ...orders, status: 500, body: null },
    { path: CANCEL, body: {}, times: 2 },
  );
  const hub = await openHub(page);
  const status = await openStatus(hub);
  const card = (id: number): Locator => status.locator('party-pack-status-collapsed', { hasText: `Pedido #${id}` });
  // Its code has not come yet.
  await expect(button(card(3), 'Copiar código PIX')).toBeDisabled();
  // Order 2 comes from `pacotesCancelados`, yet at status 858 it can still be cancelled. Passing
  // the card keeps the tap off the other orders' buttons.
  await cancelSlip(card(2), 'alterar');
  await at(page, 'page-party-pack-purchase');
  await goBack(page, 'PartyPackStatusPage');
  await cancelSlip(card(1), 'alterar');
  await told(page, 'Houve um erro ao listar os pacotes!');
  // The list could not be loaded after this cancellation, so the card has to change on the
  // strength of the cancellation alone.
  await expect(card(1).getByRole('img', { name: 'Negado' })).toBeVisible();

  await goBack(page, 'WaitingPage');
  await openStatus(hub);
  // These are orders 1 and 2. Each scripted list has order 1 as pending, so it shows 'Negado' here
  // only if the hub itself kept the cancellation.
  await expect(status.getByRole('img', { name: 'Negado' })).toHaveCount(2);
});
