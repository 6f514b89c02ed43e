/*
 * Drives the screens of the payment slips in a browser against a test backend: reading, copying,
 * sharing and reissuing a slip, and giving up an order. A test signs in as one of the prepared
 * accounts, goes to the list and acts on it as a user would. The world fixture then tells which
 * requests came in, and can also script an answer or change the stored data. A scripted answer
 * serves one request, so the same tap can fail first and succeed when repeated.
 */
import { Page } from '@playwright/test';
import {
  alice,
  bruno,
  carolina,
  claudia,
  denise,
  diego,
  elisa,
  sergio,
} from '../../backend/features/bank-slips/accounts.ts';
import { day, dayText } from '../../backend/world/days.ts';
import { orderIdOf } from '../../backend/world/families.ts';
import { PORTO, PORTO_SOON } from '../../backend/world/trips.ts';
import { reserveKit } from '../gift/steps.ts';
import { choose, declineGuarantee, expectAboveHome, postedOrders, summaryOf } from '../payment/road.ts';
import { acceptTerms, buyButton, turnCover } from '../proposal/steps.ts';
import { answer, giveStreet, submit } from '../pax-registration/steps.ts';
import { doubleTap, expect, frontModal, openAsResponsible, openHome, openPage, setSession } from '../support.ts';
import { settled, stackNames, tapEntry, test, button } from '../support.ts';
import { closeErrorModal, closeModal, openSlips, watchOpened } from './support.ts';

const CHANGE = 'Quero alterar minha forma de pagamento';
/**
 * Finds a slip by its number and the number of slips, as in (2/10). The name is matched as a part
 * of the button's name, so the brackets matter: without them 2/10 would also fit 12/10.
 */
const slip = (page: Page, label: string) => page.locator('slip-item').getByRole('button', { name: `(${label})` });

/**
 * Goes through the whole dialogue up to the request for cancellation. What follows is left to the
 * caller, as the answer may be a refusal, an error or success. The word is typed as Alterar
 * although the label shows capitals, so the app has to accept it in either case.
 */
async function confirmChange(page: Page): Promise<void> {
  await page.getByRole('button', { name: CHANGE }).click();
  await page.getByRole('button', { name: 'Prosseguir' }).click();
  await page.getByLabel('Digite "ALTERAR"').fill('Alterar');
  await page.getByRole('button', { name: 'Alterar forma de pagamento', exact: true }).click();
}

// Three groups hold the slips, and the one to pay next lies in the last. Permission for the
// clipboard comes first, since the test reads back what the app has copied.
test('among 24 slips the next is found, copied, shared and given a new date', async ({ page, context, world }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openAsResponsible(page, claudia, alice);
  const list = await openSlips(page);
  const query = { usuarioId: `${alice.id}`, paxId: `${alice.paxId}`, tipoPagamentoId: '18', viagemId: `${PORTO}` };
  // Matching against a list also checks its length, so this proves that a single request brought
  // the slips. The ids are strings because they come from the query.
  expect(await world.requests('/boletos')).toMatchObject([{ auth: 'service', query }]);
  // The end of the second pattern leaves room for blanks alone after the count, so a mark for
  // overdue slips in that group would fail here. Groups start closed, hence no slip is on the page
  // yet.
  await expect(list.locator('slip-group')).toHaveText([/Porto Seguro\s+3 de 12/, /1 de 6 pagos\s*$/, /1 vencido/]);
  await expect(list.locator('slip-item')).toHaveCount(0);
  await expect(list.locator('next-slip')).toContainText('Pacote de festas (2/6)');

  await list.getByRole('button', { name: 'Pacote de festas' }).click();
  // With just this group open, index 1 is its second slip, the (2/6) that was announced as the
  // next.
  const overdue = list.locator('slip-item').nth(1);
  await expect(overdue).toContainText('boleto de 2ª via');
  await expect(overdue.getByRole('img', { name: 'Vencido' })).toBeVisible();

  // The second tap must not open or ask for anything more. The list of requests further down is
  // compared as a whole and would show it.
  await doubleTap(button(list, 'Ver boleto'));
  const details = page.locator('page-modal-informacoes-boleto');
  await expect(details).toContainText('Valor (Inclui multas e juros)');
  await expect(details).toContainText('Valor original da parcela R$ 90,00');
  await button(details, 'Copiar código de barras').click();
  await expect(details.getByRole('status')).toHaveText('Copiado');
  await expect(button(details, 'Copiar código de barras')).toBeFocused();
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe(await details.locator('.line').innerText());

  await button(details, 'Gerar novo vencimento').click();
  await page.getByRole('button', { name: 'Emitir nova parcela' }).click();
  await expect(details).toContainText(`Vencimento ${dayText(day(5))}`);
  await expect(details).toContainText('Vencimento original da parcela');
  await expect(button(details, 'Gerar novo vencimento')).toHaveCount(0);
  // Ids of slips run on from the id of their order, starting at zero: slip 2 has the order's id
  // plus 1. This group is Alice's order at index 1, and its slips go out with -1 for the trip,
  // while those of a trip carry the trip's id.
  const asked = { idPagamento: orderIdOf(alice, 1) + 1, parcela: 2, paxId: alice.paxId, viagemId: -1 };
  // Opening the slip asks without simulation, and the wish for a new date asks again with it.
  // Issuing goes to a separate address, checked next, which takes no more than the id of the
  // payment.
  expect((await world.requests('/sv/pagamentos')).map(({ body }) => body)).toEqual([
    { ...asked, simularReemissao: false },
    { ...asked, simularReemissao: true },
  ]);
  expect(await world.requests('/sv/reemitir')).toMatchObject([
    { auth: 'user', body: { idPagamento: asked.idPagamento } },
  ]);

  // The wait has to begin before the click, or a quick download would be over before anybody
  // listens. The file is named after the new date without its slashes: 10/02/2027 would give
  // boleto-10022027.pdf.
  const download = page.waitForEvent('download');
  await button(details, 'Compartilhar boleto').click();
  expect((await download).suggestedFilename()).toBe(`boleto-${dayText(day(5)).replaceAll('/', '')}.pdf`);
  await button(details, 'Fechar').click();
  // The list behind the modal has to learn of the new date too, not just the details that were
  // open.
  await expect(list.locator('slip-group').last()).not.toContainText('vencido');
});

// Denise's list has ten slips, and the server's answer differs from slip to slip: a contact, a
// reissue, a file, a chat, a message or an error. The test taps them in turn and keeps count of
// the addresses that the app opens.
test('each of the server’s steps leads where it should', async ({ page, world }) => {
  await openAsResponsible(page, denise, carolina);
  await openSlips(page, { frozen: true });
  // This replaces window.open in the page as it now stands, so it must come after the list is
  // reached and before the first tap that opens something. Loading the page anew would lose both
  // the replacement and the addresses kept.
  const opened = await watchOpened(page);
  await expect(slip(page, '1/10')).toBeDisabled();
  await expect(page.getByRole('button', { name: CHANGE })).toHaveCount(0);

  await slip(page, '2/10').click();
  await expect(frontModal(page)).toContainText('Horário de atendimento');
  // The call to all() takes the rows that are there at that moment and does not wait. The check of
  // the text before it makes sure that the modal has been filled.
  for (const row of await frontModal(page).locator('.row').all()) await row.click();
  expect(await opened()).toEqual([
    'tel:(11) 4000-1234',
    expect.stringMatching(/^mailto:atend/),
    'tel:(11) 9 4000-1234',
  ]);
  await closeModal(page, 'Para emitir a 2ª via', 'Fechar');

  await slip(page, '3/10').click();
  await closeModal(page, 'Valor anterior da parcela R$ 289,00', 'Cancelar');
  // To look at the new amount and cancel must issue nothing. After that the scripted 500 fails one
  // attempt, and the same slip has to be ready for another.
  expect(await world.requests('/sv/reemitir')).toEqual([]);
  await world.script({ path: '/sv/reemitir', status: 500 });
  await slip(page, '3/10').click();
  await page.getByRole('button', { name: 'Emitir nova parcela' }).click();
  await closeErrorModal(page);
  await slip(page, '3/10').click();
  await page.getByRole('button', { name: 'Emitir nova parcela' }).click();
  await closeModal(page, 'Código de barras', 'Fechar');
  await expect(slip(page, '3/10')).toContainText('Novo vencimento para');

  await slip(page, '6/10').click();
  // Polled, because the address is opened after the server has answered, which the click does not
  // wait for.
  await expect.poll(async () => (await opened()).at(-1)).toContain('/files/pdf/boleto.pdf');

  await slip(page, '8/10').click();
  await button(frontModal(page), 'Ir para o WhatsApp').click();
  // The number is the mobile one from the contact rows, (11) 9 4000-1234, stripped to its digits
  // and with the country code 55 in front. The help for slip 7/10 also offers to correct the
  // postal code, and this one must not.
  expect((await opened()).at(-1)).toContain('phone=5511940001234');
  await expect(button(frontModal(page), 'Atualizar CEP')).toHaveCount(0);
  await closeModal(page, 'Precisa de ajuda?', 'Fechar');

  await slip(page, '9/10').click();
  await closeModal(page, 'Há parcelas anteriores em aberto.');

  // An empty answer and an address that is a script both have to end in the error modal. The count
  // below proves that neither was opened: three contacts, one PDF and one chat make five.
  for (const body of [null, { data: { etapaPagamento: 'E', urlExibicaoBoleto: 'javascript:alert(1)' } }]) {
    await world.script({ path: '/sv/pagamentos', body });
    await slip(page, '10/10').click();
    await closeErrorModal(page);
  }
  expect(await opened()).toHaveLength(5);
});

// An empty list can mean a failed request or slips of another trip, and the app must tell the two
// apart. The first offers to try again, and the second gets a message of its own.
test('slips that did not load are asked for again; those of another child are not called missing', async ({
  page,
  world,
}) => {
  await openAsResponsible(page, sergio, bruno);
  await world.script({ path: '/boletos', drop: true });
  await tapEntry(page, 'Meu pedido', 'Boletos');
  await closeErrorModal(page);
  // Pages opened later are stacked on this one and have the same tag. The locator is looked up
  // again at each use, so last() follows the newest of them.
  const list = page.locator('page-my-ticket-list').last();
  await button(list, 'Tentar novamente').click();
  await expect(list.locator('slip-item').first()).toBeVisible();

  const asked = await world.requests('/boletos');
  for (const params of [{ viagemId: PORTO_SOON, paxId: elisa.paxId }, { viagemId: PORTO_SOON }]) {
    await openPage(page, 'MyTicketListPage', { params });
    await expect(list).toContainText('Estes boletos não são da viagem selecionada.');
  }
  // The two openings may cost one request between them. The count is compared with the one taken
  // before, so the failed try and its repetition do not matter here.
  expect(await world.requests('/boletos')).toHaveLength(asked.length + 1);
});

// Leads from the refusal through the registration and back. The stack must end with the list
// directly above the home, without the registration's pages, and the same slip must then show its
// bar code.
test('a slip that the bank refused is issued once the postal code is corrected', async ({ page }) => {
  await openAsResponsible(page, denise, carolina);
  await openSlips(page, { frozen: true });
  await slip(page, '7/10').click();
  await closeModal(page, 'O banco não aceitou o CEP', 'Atualizar CEP');
  await submit(page, 'pax-contact-informations');
  await answer(page, 'SIM');
  await giveStreet(page);
  await submit(page, 'pax-address');
  await closeModal(page, 'Dados do passageiro atualizados.');
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'MyTicketListPage']);
  await slip(page, '7/10').click();
  await expect(frontModal(page)).toContainText('Código de barras');
});

test('a responsible gives up an order for another way of paying', async ({ page, world }) => {
  // The path holds the id of the order, so scripts and checks on it concern Bruno's order and no
  // other.
  const cancellation = `/payments/app/pedido/${orderIdOf(bruno)}/cancelar`;
  await openAsResponsible(page, sergio, bruno);
  const list = await openSlips(page);
  await expect(list).toContainText('Atenção!');
  await expect(list.getByRole('heading', { level: 3 })).toHaveText(['Entrada', 'Parcelas (indisponível)']);
  // While the down payment is open the instalments are listed but cannot be used.
  await expect(slip(page, '2/10')).toBeDisabled();

  await button(list, CHANGE).click();
  await page.getByRole('button', { name: 'Prosseguir' }).click();
  // The blank after the word and the Enter key are both on purpose: they must not send the
  // cancellation. The modal is still there to be cancelled, and the backend has seen no request.
  await page.getByLabel('Digite "ALTERAR"').fill('ALTERAR ');
  await page.keyboard.press('Enter');
  await closeModal(page, 'Ops!', 'Cancelar');
  expect(await world.requests(cancellation)).toEqual([]);

  // A refusal that brings a message shows that message, and one without falls back to the general
  // error modal. The list stays in place after both, which is why the dialogue can be started
  // again.
  await world.script({ path: cancellation, body: { status: 3, message: 'O pagamento já foi confirmado.' } });
  await confirmChange(page);
  await closeModal(page, 'O pagamento já foi confirmado.');
  await world.script({ path: cancellation, body: { status: 3 } });
  await confirmChange(page);
  await closeErrorModal(page);

  await confirmChange(page);
  await expect(list).toHaveCount(0);
  expect((await world.requests(cancellation)).at(-1)).toMatchObject({ method: 'PUT', auth: 'user', body: {} });
  // Reads the order as the backend has stored it, so that the cancellation is proved by more than
  // a change of screen.
  const { orders } = await world.records<{ orders: Record<number, { statusId: number }> }>();
  expect(orders[orderIdOf(bruno)]?.statusId).toBe(860);
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'TripOfferPage']);

  const offer = await turnCover(page);
  await acceptTerms(offer);
  await buyButton(offer).click();
  await button(frontModal(page), 'Prosseguir').click();
  await reserveKit(page);
  // The pattern is tied at both ends, so that another option whose name merely contains Boleto is
  // not taken.
  await choose(page, 'À vista', /^Boleto$/);
  await declineGuarantee(page);
  await button(summaryOf(page), 'Continuar').click();
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  // The new order has to be for the same trip and in one payment, as chosen above. The first slip
  // is then opened from the page that ends the purchase.
  expect(await postedOrders(world, bruno)).toMatchObject([{ propostaId: PORTO, qtdParcelas: 1 }]);
  await page.getByRole('button', { name: 'Informações boleto' }).click();
  await expect(frontModal(page)).toContainText('Código de barras');
});

test('a cancelled trip of the shop is bought again from the home', async ({ page }) => {
  await openAsResponsible(page, sergio, elisa);
  const list = await openSlips(page);
  await expect(list.getByRole('heading', { level: 3 })).toHaveText(['À vista']);
  await confirmChange(page);
  await expect(list).toHaveCount(0);
  // Here the stack is read once and after all has come to rest. A poll could pass on the bare home
  // for a moment, just before an unwanted page opened above it.
  await settled(page);
  expect(await stackNames(page)).toEqual(['NewMenuPage']);
  await expect(page.getByRole('button', { name: 'Meu pedido' })).toHaveCount(0);
});

// Elisa's cancellation alone ends at the home, as in the test before. With the menu entry of the
// proposal handed over in param, it goes on to a submenu, whose one item is the one given here.
test('opened with the list of the proposal, a cancellation leads on to that list', async ({ page }) => {
  await openAsResponsible(page, sergio, elisa);
  const param = {
    id: 36,
    controller: 'MyProposal',
    subMenu: [{ id: 30, controller: 'TripOfferPage', descricao: 'Ver' }],
  };
  await openPage(page, 'MyTicketListPage', { param, pageParams: {} });
  await confirmChange(page);
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'NewSubMenuPage']);
  await expect(page.locator('page-new-sub-menu').getByRole('listitem')).toHaveCount(1);
});

// Proves that a return to the app refreshes the payments without undoing what the user did: the
// closed group stays closed, and the notice already dismissed does not come back.
test('back from the bank’s app, the list knows what is paid, and all else is as it was left', async ({
  page,
  world,
}) => {
  await openHome(page, diego);
  await tapEntry(page, 'Meu pedido', 'Boletos');
  await closeModal(page, 'Suas parcelas foram renegociadas');
  const group = page.locator('slip-group');
  await expect(group).toContainText('4 de 6 pagos');
  await group.getByRole('button', { expanded: true }).click();

  // Index 4 is the fifth slip of the order, so 4 of 6 paid become 5 of 6. The backend changes
  // silently, and the app has to ask again when the page reports a change of visibility.
  await world.patch({ slips: { [orderIdOf(diego) + 4]: { paidOn: day() } } });
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  // Waiting for the new count comes first. The two checks after it would otherwise pass before the
  // refresh had a chance to do harm.
  await expect(group).toContainText('5 de 6 pagos');
  await expect(group.locator('slip-item')).toHaveCount(0);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('a passenger is told of a renegotiation, and of a copy or a download that failed', async ({ page }) => {
  await openHome(page, diego);
  await tapEntry(page, 'Meu pedido', 'Boletos');
  await closeModal(page, 'Suas parcelas foram renegociadas');
  await expect(slip(page, '1/6')).toContainText('No cartão');
  await slip(page, '6/6').click();

  // Both ways of copying are made to fail, the newer clipboard call and the older command. With
  // one of them left, the app could still copy and no alert would be due.
  await page.evaluate(
    'navigator.clipboard.writeText = () => Promise.reject(); void (document.execCommand = () => false)',
  );
  await page.route('**/files/pdf/**', (route) => route.abort());
  await button(frontModal(page), 'Copiar código de barras').click();
  await expect(frontModal(page).getByRole('alert')).toContainText('Não foi possível copiar');
  await expect(frontModal(page)).not.toContainText('Copiado');
  await button(frontModal(page), 'Compartilhar boleto').click();
  await expect(frontModal(page).getByRole('alert')).toContainText('Não foi possível compartilhar');
  // A failed download must leave the button usable for another try.
  await expect(button(frontModal(page), 'Compartilhar boleto')).toBeEnabled();
});

test('the end of a purchase has the first slip at hand, also after a failure', async ({ page, world }) => {
  await openHome(page, bruno);
  const screen = page.locator('page-subscription-completed');
  // The session asks for the coupon's modal but has no content for it. Closing the error modal
  // also checks that no modal is left, so an empty coupon would be noticed.
  await setSession(page, { openModalCupomDisney: true, modalCupomDisney: null });
  await world.script({ path: '/boletos', status: 500 });
  await openPage(page, 'SubscriptionCompletedPage');
  await closeErrorModal(page);
  await expect(screen).toContainText('contar os dias com Bruno');

  // The answer names a step but brings no slip, which has to count as a failure. The next press
  // gets the ordinary answer.
  await world.script({ path: '/sv/pagamentos', body: { data: { etapaPagamento: 'P' } } });
  await button(screen, 'Informações boleto').click();
  await closeErrorModal(page);
  await button(screen, 'Informações boleto').click();
  await closeModal(page, `Vencimento ${dayText(day(3))}`, 'Fechar');
  // The first slip has the id of the order itself and goes out with the trip's id.
  const first = { idPagamento: orderIdOf(bruno), parcela: 1, paxId: bruno.paxId, viagemId: PORTO };
  expect((await world.requests('/sv/pagamentos')).at(-1)?.body).toEqual({ ...first, simularReemissao: false });
  await button(screen, 'Home').click();
  await expect(screen).toHaveCount(0);

  await openSlips(page);
  // The passenger sees the same list as the responsible, but without the way to change the
  // payment.
  await expect(page.getByRole('button', { name: CHANGE })).toHaveCount(0);
  // The markup in the name must appear as plain text on both closing pages, while the markup in
  // the coupon's content is rendered: its text is found without the tags.
  await setSession(page, {
    passenger: { id: bruno.id, paxId: bruno.paxId, nome: '<i>Bruno</i>', sexo: 1 },
    openModalCupomDisney: true,
    modalCupomDisney: { tituloModal: 'Presente', conteudoModal: 'Um <b>cupom</b> seu', cupom: 'NONO' },
  });
  await openPage(page, 'SubscriptionCompletedPage', { cupom: true, tipoCupom: { tipoCupom: 'DE' } });
  await closeModal(page, 'Um cupom seu');
  await expect(screen).toContainText('com <i>bruno</i>');
  // With this coupon the page leaves Home as the sole button in its content, so the slip is not
  // offered.
  await expect(screen.locator('ion-content').getByRole('button')).toHaveText(['Home']);

  await openPage(page, 'DownPaymentSentPage');
  await expect(page.locator('like')).toContainText('com o <i>Bruno</i>!');
  await page.getByRole('button', { name: 'Finalizar' }).click();
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage']);
});
