/*
 * Drives the ordering of a kit through the browser: size, address, last look, status and list of
 * orders. Each test signs in, walks the pages with the shared steps, then compares the page stack
 * and the recorded requests with what the walk should have left. Answers that differ from the
 * usual are scripted before the tap that asks for them. Several tests open a second check-in on
 * top of the first, to see that address, kit and order stay with their own.
 */
import type { Page } from '@playwright/test';
import { caio, enzo, lia, maite, nina, otavio } from '../../backend/features/kit/accounts.ts';
import { CANCELLED } from '../../backend/features/kit/delivery.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { choosePassenger, doubleTap, expect, frontModal, frontPage, leaveModal, settled, test } from '../support.ts';
import { openAsResponsible, openHome, openPage, stackNames, tapEntry, button } from '../support.ts';
import { confirmSize, openKitForm, tickAddress } from './steps.ts';

/**
 * The earlier orders and the address are asked for under longer paths that start with this one.
 * The exact lists expected below hold only while a lookup by this path leaves those out.
 */
const ORDERS = '/pedidos';
/**
 * Drops the two lowest pages of the stack, so a stack of four yields its upper two. Tests that
 * begin at the home page and enter through the menu can then compare kit pages alone.
 */
const kitPages = async (page: Page): Promise<string[]> => (await stackNames(page)).slice(2);

/** Through both steps of the change, with a postal code that is known. */
async function changeAddress(page: Page): Promise<void> {
  // The street step must already be open when this is called. It ends on the address confirmation,
  // with nothing ordered yet.
  const street = page.locator('page-gift-udpate-address');
  // The number is filled only after the street has arrived, which shows that the answer for the
  // postal code is in.
  await street.getByLabel('CEP').fill('30130010');
  await expect(street.getByLabel('Logradouro')).toHaveValue('Avenida Afonso Pena');
  await street.getByLabel('Número').fill('77');
  await doubleTap(button(street, 'Continuar'));
  // The state came with the postal code, and brings its cities along.
  const place = page.locator('page-gift-update-address-to');
  const cities = page.locator('select-searchable-page');
  await place.getByRole('button', { name: /^Cidade/ }).click();
  await button(cities, 'Belo Horizonte').click();
  // The list of cities has to be gone before the next tap, as it lies over the button.
  await expect(cities).toHaveCount(0);
  await doubleTap(button(place, 'Finalizar pedido'));
  await expect(page.locator('page-gift-confirm-address')).toContainText('Avenida Afonso Pena, 77');
  // One modal is the confirmation itself. A second would mean that one of the double taps had
  // opened a step twice or left one behind.
  await expect(page.locator('ion-modal')).toHaveCount(1);
}

test('a passenger orders one kit to a changed address and finds it among the orders', async ({ page, world }) => {
  await openHome(page, nina);
  const form = await openKitForm(page);
  // Sent without a size on purpose: the alert has to name both the product and the option still to
  // be chosen.
  await button(form, 'Finalizar pedido').click();
  await expect(page.locator('.alert-gift')).toHaveText(
    /Selecione todas as opções\s*CAMISETA PORTO SEGURO\s*tamanho\s*Ok/,
  );
  await button(frontModal(page), 'Ok').click();
  await button(form, 'Ver tabela de medidas').click();
  await expect(frontModal(page).getByAltText('Tabela de medidas')).toHaveAttribute('src', /table\.svg/);
  await button(frontModal(page), 'Ok').click();

  await form.getByRole('radio', { name: 'P', exact: true }).check();
  // If the second tap opened another size page, `size` would match two elements and the text check
  // below would fail.
  await doubleTap(button(form, 'Finalizar pedido'));
  const size = page.locator('page-tamanho-produto');
  await expect(size).toContainText(/Você selecionou a camiseta:\s*P\s*Obs\.:.*R\$\s89,90/);
  // The size goes from P to G by way of the form, so the order must carry the later choice.
  await button(size, 'Alterar').click();
  await expect(size).toHaveCount(0);
  await confirmSize(page, 'G');

  const address = page.locator('page-gift-confirm-address');
  await expect(address.getByRole('checkbox')).toHaveCount(5);
  // Pressed with none of the five boxes ticked. The alert has to appear now and vanish once
  // `tickAddress` has ticked them.
  await button(address, 'Continuar').click();
  await expect(address.getByRole('alert')).toHaveText('Confirme todas as informações');
  // `tickAddress` hands back the button to go on with, unpressed, which leaves room to look at the
  // page first.
  const next = await tickAddress(page);
  await expect(address.getByRole('alert')).toHaveCount(0);
  await next.click();
  const lastLook = page.locator('page-warning-update-address');
  // Correcting from the last look leads into the same two steps as changing the address earlier,
  // and back to the confirmation, whose boxes are then ticked afresh.
  await doubleTap(button(lastLook, 'Quero corrigir'));
  await changeAddress(page);
  await doubleTap(await tickAddress(page));
  await expect(lastLook).toContainText('Cidade: Belo Horizonte, MG');
  await doubleTap(button(lastLook, 'Ok, pode mandar'));

  const done = page.locator('page-gift-order-status');
  await expect(done).toContainText('Pedido realizado com sucesso!');
  // The form has left the stack, so going back from the status reaches the introduction and not an
  // order already sent.
  await expect.poll(() => kitPages(page)).toEqual(['GiftIntroPage', 'GiftOrderStatusPage']);
  // The whole list is compared, so the double tap on the last button must yield one order. Size G
  // travels as value 13 of model 301, and the address is the changed one.
  expect((await world.requests(ORDERS)).map(({ body }) => body)).toEqual([
    {
      idCheckin: placeIdOf(nina),
      endereco: {
        cep: '30130010',
        logradouro: 'Avenida Afonso Pena',
        numero: '77',
        bairro: 'Centro',
        uf: 'MG',
        cidade: 'Belo Horizonte',
      },
      opcoes: [
        { idModelo: 301, valores: [{ id: 13, opcao: 'TAMANHO', idOpcao: 1 }] },
        { idModelo: 302, valores: [{ id: 20, opcao: 'COR', idOpcao: 2 }] },
      ],
    },
  ]);
  expect(await world.requests('/maps/cep')).toHaveLength(1);
  // Matching an array also demands equal length: the kit was asked for once in the whole walk, and
  // the session id stands masked in the record.
  expect(await world.requests('/buscar-kit')).toMatchObject([{ query: { sessionId: '***' } }]);

  await button(done, 'Meus pedidos').click();
  await expect.poll(() => kitPages(page)).toEqual(['GiftIntroPage', 'GiftMyOrderListPage']);
  const list = page.locator('page-gift-my-order-list');
  await list.getByRole('button', { name: 'Pedido #' }).click();
  const order = page.locator('page-gift-the-order');
  await expect(order).toContainText('Logradouro: Avenida Afonso Pena, 77');
  await expect(order).toContainText('TAMANHO : G');
  // A fresh order has no carrier to follow, and no complement was entered, so neither label may
  // appear with an empty value.
  await expect(order).not.toContainText(/Rastrear|Transportadora|Complemento/);
  await button(order, 'Voltar').click();
  await button(list, 'Solicitar kit exclusivo').click();
  await expect(page.locator('page-no-gift')).toContainText('Não há kit exclusivo a ser solicitado');
  // The list gave way to this page instead of staying below it. Nothing is left to request because
  // the kit has just been ordered.
  await expect.poll(() => kitPages(page)).toEqual(['GiftIntroPage', 'NoGiftPage']);
});

test("one child's changed address does not become the other's; a refused order is sent again", async ({
  page,
  world,
}) => {
  await openAsResponsible(page, otavio, nina);
  await openKitForm(page);
  await confirmSize(page);
  const address = page.locator('page-gift-confirm-address');
  await button(address, 'Alterar endereço').click();
  await changeAddress(page);
  // The changed address is left behind without an order, so it lives on in the app alone when the
  // brother's turn comes.
  await leaveModal(page);
  await expect(address).toHaveCount(0);

  await openPage(page, 'MyPaxPage');
  await choosePassenger(page, caio);
  await openKitForm(page);
  await confirmSize(page);
  // His saved address must show here, not the Avenida Afonso Pena just entered for his sister. The
  // same button then brings him an alert where she got a form.
  await expect(address).toContainText('Alameda dos Ipês, 1578');
  await button(address, 'Alterar endereço').click();
  const alert = page.locator('.alert-gift');
  await expect(alert).toContainText('entre em contato com o SAC');
  await button(alert, 'Meu endereço já foi alterado').click();

  // The refusal comes in the body, and its tags must appear as plain characters. Were they
  // rendered as markup, the heading's text would be just "Sem estoque".
  await world.script({ path: ORDERS, body: { errors: { message: '<b>Sem estoque</b>' } } });
  await (await tickAddress(page)).click();
  await button(page.locator('page-warning-update-address'), 'Ok, pode mandar').click();
  await expect(alert.getByRole('heading')).toHaveText('<b>Sem estoque</b>');
  await button(alert, 'Entrar em contato com o SAC').click();
  // The contact hours come in an alert of the same class, hence the filter by text. Closing it is
  // the last tap before the status page, and by then the second order has gone out.
  await button(alert.filter({ hasText: 'Horário de atendimento' }), 'Ok').click();

  await button(page.locator('page-gift-order-status'), 'Voltar para a Home').click();
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage']);
  const [refused, again] = await world.requests(ORDERS);
  // Equal bodies show that the repeat lost nothing on the way through the alerts, neither the size
  // nor the child it is for.
  expect(again!.body).toEqual(refused!.body);
  expect(again!.body).toMatchObject({
    idCheckin: placeIdOf(caio),
    isResp: true,
    idUsuario: caio.id,
    endereco: { logradouro: 'Alameda dos Ipês', cep: '01310100' },
  });
});

test('an order whose answer was lost is not sent again, and holds up no brother', async ({ page, world }) => {
  // Triples the time limit, as the test makes four attempts at an order and one list is held back
  // for 2.5 seconds.
  test.slow();
  const order = async (): Promise<void> => {
    await confirmSize(page);
    await (await tickAddress(page)).click();
    await button(page.locator('page-warning-update-address'), 'Ok, pode mandar').click();
  };
  // A cancelled order of the same check-in, present from the start. It must not be taken for the
  // new one when the app looks for an order whose answer was lost.
  const lastYears = { id: 47_000, placeId: placeIdOf(nina), placedOn: '2019-07-05', status: CANCELLED, produtos: [] };
  await world.patch({ kitOrders: { [lastYears.id]: lastYears } });
  await openAsResponsible(page, otavio, nina);
  await openKitForm(page);
  // The first order waits for the list of earlier ones, or the next could not tell it from last year's.
  await world.script({ path: `${ORDERS}/checkin/${placeIdOf(nina)}`, delay: 2500 }, { path: ORDERS, drop: true });
  await order();
  await expect(page.locator('page-request-erro')).toBeVisible();
  await leaveModal(page);

  // The first never arrived, so the next goes out; of that one only the answer is lost.
  await page.route('**/delivery/pedidos', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await order();
  await expect(page.locator('page-request-erro')).toBeVisible();
  await leaveModal(page);
  // From here on answers get through again, so the brother's order can be confirmed.
  await page.unrouteAll();

  await openPage(page, 'MyPaxPage');
  await choosePassenger(page, caio);
  await openKitForm(page);
  await order();
  await button(page.locator('page-gift-order-status'), 'Voltar para a Home').click();

  await openPage(page, 'MyPaxPage');
  await choosePassenger(page, nina);
  // A service that has yet to take note of the order still offers a kit.
  const offer = { data: { produtos: [{ idModelo: 1, nome: 'BONÉ' }] } };
  // This kit has no options, so the form goes straight to the address without asking for a size.
  await world.script({ path: '/buscar-kit', body: offer });
  await tapEntry(page, 'Preparativos', 'Kit exclusivo');
  await button(page.locator('page-gift-intro'), 'Solicitar kit exclusivo').click();
  await button(page.locator('page-gift-order'), 'Finalizar pedido').click();
  await (await tickAddress(page)).click();
  await button(page.locator('page-warning-update-address'), 'Ok, pode mandar').click();
  // The order whose answer was lost is recognised in the list, so the app tells of it and returns
  // to the home page instead of sending another.
  await expect(frontModal(page)).toContainText('Já recebemos um pedido deste kit');
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage']);
  const [sister, brother] = [placeIdOf(nina), placeIdOf(caio)];
  // Nina appears twice, for the order that was dropped and the one whose answer was lost, then
  // Caio. Her third attempt adds no entry, otherwise there would be four.
  const asked = (await world.requests(ORDERS)).map(({ body }) => body?.['idCheckin']);
  expect(asked).toEqual([sister, sister, brother]);
});

test('a message between the questions neither holds up the order nor leads it to another trip', async ({
  page,
  world,
}) => {
  await openHome(page, nina);
  await openKitForm(page);
  await confirmSize(page);
  // The button is taken from the open question before the other check-in's page comes in, then
  // pressed after it. The order must still name Nina's check-in, not 7.
  const next = await tickAddress(page);
  await openPage(page, 'GiftIntroPage', { params: { checkinId: 7 } });
  await next.click();
  await button(page.locator('page-warning-update-address'), 'Ok, pode mandar').click();
  await button(page.locator('page-gift-order-status'), 'Meus pedidos').click();
  await expect(page.locator('page-gift-my-order-list')).toContainText('Pedido #');
  expect(await world.requests(ORDERS)).toMatchObject([{ body: { idCheckin: placeIdOf(nina) } }]);
});

test("a kit's pages stay with their own child after a message has opened another's above them", async ({
  page,
  world,
}) => {
  const openOther = () => openPage(page, 'GiftIntroPage', { params: { checkinId: 7 } });
  // Waits for the page to settle on both sides of the tap: before it, so that the front page is
  // the one meant, and after it, so that the next step does not act during the transition.
  const goBack = async (to: string): Promise<void> => {
    await settled(page);
    await button(frontPage(page), 'Voltar').click();
    await expect.poll(async () => (await stackNames(page)).at(-1)).toBe(to);
    await settled(page);
  };
  await openHome(page, nina);
  await tapEntry(page, 'Preparativos', 'Kit exclusivo');
  await settled(page);
  await openOther();
  await goBack('GiftIntroPage');
  await button(frontPage(page), 'Solicitar kit exclusivo').click();
  await expect(frontPage(page)).toContainText('Tabela de medidas');
  // The top page is Nina's introduction again, and its button must ask with her check-in although
  // 7 was opened last. Query values are text, hence `String`.
  expect(await world.requests('/buscar-kit')).toMatchObject([{ query: { idCheckin: String(placeIdOf(nina)) } }]);

  // The other kit is asked for, and its address changed.
  await openOther();
  // The kit without options skips the size, and an address that is empty but may be edited opens
  // the change form at once. That is why `changeAddress` can follow the order button directly.
  await world.script(
    { path: '/buscar-kit', body: { data: { produtos: [{ idModelo: 1, nome: 'BONÉ' }] } } },
    { path: '/pedidos/checkin/endereco/7', body: { data: { endereco: { permiteEdicao: true } } } },
  );
  await button(frontPage(page), 'Solicitar kit exclusivo').click();
  await button(page.locator('page-gift-order'), 'Finalizar pedido').click();
  await changeAddress(page);
  await leaveModal(page);
  // Two steps back, first from the other child's order form to that child's introduction, then to
  // Nina's pages of pictures, which lay beneath both.
  await goBack('GiftIntroPage');
  await goBack('GiftImagesSlideItensPage');

  await button(frontPage(page), 'Continuar').click();
  await confirmSize(page);
  // Her saved street, although the address changed last was Avenida Afonso Pena for check-in 7.
  await expect(page.locator('page-gift-confirm-address')).toContainText('Avenida Paulista, 1578');
  await (await tickAddress(page)).click();
  await button(page.locator('page-warning-update-address'), 'Ok, pode mandar').click();
  await expect(page.locator('page-gift-order-status')).toBeVisible();
  expect(await world.requests(ORDERS)).toMatchObject([{ body: { idCheckin: placeIdOf(nina) } }]);
});

test('a changed address lasts as long as its check-in', async ({ page, world }) => {
  await openHome(page, enzo);
  await openKitForm(page);
  await confirmSize(page);
  // For Enzo the change form comes right after the size, with no confirmation before it. Leaving
  // afterwards keeps the new address without an order.
  await changeAddress(page);
  await leaveModal(page);

  const offer = { data: { produtos: [{ idModelo: 1, nome: 'BONÉ' }] } };
  const other = { data: { endereco: { logradouro: 'Rua do Outro', numero: 1 } } };
  // The kit is asked for in both rounds below, so its answer has to last. The address is scripted
  // for check-in 7 alone.
  await world.script(
    { path: '/buscar-kit', body: offer, times: 0 },
    { path: '/pedidos/checkin/endereco/7', body: other },
  );
  // Enzo's check-in has to bring back the street he entered, while 7 must show the scripted one.
  // An address kept without its check-in would show Avenida Afonso Pena both times.
  for (const [checkinId, street] of [
    [placeIdOf(enzo), 'Avenida Afonso Pena'],
    [7, 'Rua do Outro'],
  ] as const) {
    // The confirmation of the previous round must be gone, or its text could be read in place of
    // the new one.
    await expect(page.locator('ion-modal')).toHaveCount(0);
    await openPage(page, 'GiftIntroPage', { params: { checkinId } });
    await button(frontPage(page), 'Solicitar kit exclusivo').click();
    await expect(frontPage(page)).toContainText('BONÉ');
    await button(frontPage(page), 'Finalizar pedido').click();
    await expect(page.locator('page-gift-confirm-address')).toContainText(street);
    await leaveModal(page);
  }
});

test('an address is never put together from two places', async ({ page, world }) => {
  await openHome(page, enzo);
  await openKitForm(page);
  await confirmSize(page);
  const street = page.locator('page-gift-udpate-address');
  await button(street, 'Continuar').click();
  await expect(street.getByText('campo obrigatório')).toHaveCount(3);

  // A town with one code for all brings no street.
  await street.getByLabel('Logradouro').fill('Rua Sete');
  await street.getByLabel('CEP').fill('13390000');
  await settled(page);
  // Checked only after the answer has come in: a code without a street must leave the typed one as
  // it was.
  await expect(street.getByLabel('Logradouro')).toHaveValue('Rua Sete');

  // The answer for the first code comes when the field holds the second.
  let release = (): void => undefined;
  // The promise runs its function at once, so `release` is the real resolver before the route
  // below can need it.
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/maps/cep?termo=13010041', (route) => held.then(() => route.continue()));
  await street.getByLabel('CEP').fill('13010041');
  await street.getByLabel('CEP').fill('01310100');
  await expect(street.getByLabel('Logradouro')).toHaveValue('Avenida Paulista');
  release();
  // Without this wait the check below could pass before the late answer had a chance to overwrite
  // the street.
  await settled(page);
  await expect(street.getByLabel('Logradouro')).toHaveValue('Avenida Paulista');

  // This code brings neither state nor city, so the second step starts with its three required
  // fields empty.
  await street.getByLabel('CEP').fill('99999999');
  await street.getByLabel('Número').fill('5');
  await button(street, 'Continuar').click();
  const place = page.locator('page-gift-update-address-to');
  await button(place, 'Finalizar pedido').click();
  await expect(place.getByText('campo obrigatório')).toHaveCount(3);

  const list = page.locator('select-searchable-page');
  // The fields are found by how their names begin, because the name of the button goes on after
  // the label. Waiting for the list to close keeps the next field within reach.
  const pick = async (field: RegExp, entry: string): Promise<void> => {
    await place.getByRole('button', { name: field }).click();
    await button(list, entry).click();
    await expect(list).toHaveCount(0);
  };
  await pick(/^Estado/, 'RJ');
  await pick(/^Cidade/, 'Niterói');
  // Scripted after Niterói has been chosen, so the failure hits the cities of the second state.
  // The old city must then vanish from the field and from the list, or it would be paired with PR.
  await world.script({ path: '/maps/cidades', status: 500, body: null });
  await pick(/^Estado/, 'PR');
  await expect(page.locator('page-request-erro')).toBeVisible();
  await leaveModal(page);
  await expect(place).not.toContainText('Niterói');
  await place.getByRole('button', { name: /^Cidade/ }).click();
  await expect(list).toBeVisible();
  await expect(list).not.toContainText('Niterói');
  await leaveModal(page);

  await button(place, 'Voltar').click();
  // Going back a step keeps what was typed there.
  await expect(street.getByLabel('Número')).toHaveValue('5');
  await button(street, 'Fechar').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  expect(await world.requests(ORDERS)).toEqual([]);
});

test('an order is followed to its carrier, or to the agency', async ({ page, world }) => {
  // Sets only the date of an existing order: 2019-07-05 has to read 05/07/2019 in the list.
  await world.patch({ kitOrders: { 48210: { placedOn: '2019-07-05' } } });
  await openHome(page, lia);
  await tapEntry(page, 'Preparativos', 'Kit exclusivo');
  await button(page.locator('page-gift-intro'), 'Meus pedidos').click();
  const list = page.locator('page-gift-my-order-list');
  const order = page.locator('page-gift-the-order');

  await list.getByRole('button', { name: 'Pedido #48210 Data de solicitação: 05/07/2019' }).click();
  await expect(order).toContainText('Retirado na agência');
  // An order collected at the agency is not delivered, so no address is shown for it.
  await expect(order).not.toContainText('Logradouro');
  await button(order, 'Voltar').click();
  await expect(order).toHaveCount(0);

  await list.getByRole('button', { name: 'Pedido #48377' }).click();
  await expect(order).toContainText('Transportadora: Rota Sul Entregas');
  // Routed on the context because the tracking opens in a page of its own, which a route set on
  // this page would not cover.
  await page.context().route('**/rastreio.pdf*', (route) => route.fulfill({ body: 'A caminho' }));
  // Starts waiting for the popup before the tap, as it could otherwise open before anyone listens.
  const [tracking] = await Promise.all([page.waitForEvent('popup'), button(order, 'Rastrear pedido').click()]);
  await expect(tracking).toHaveURL(/rastreio/);
  await button(order, 'Precisa de ajuda?').click();
  await expect.poll(() => kitPages(page)).toContain('ContactCenterPage');
});

test('without a kit the two requests lead to each other, and do not pile up', async ({ page }) => {
  await openHome(page, maite);
  await tapEntry(page, 'Preparativos', 'Kit exclusivo');
  await button(page.locator('page-gift-intro'), 'Meus pedidos').click();
  const nothing = page.locator('page-no-gift');
  await expect(nothing).toContainText('Você ainda não realizou nenhum pedido');
  await button(nothing, 'Solicitar kit exclusivo').click();
  // The array form compares all matching elements, so it holds only once a single such page is
  // left and carries the new text.
  await expect(nothing).toContainText(['Não há kit exclusivo a ser solicitado']);
  await expect.poll(() => kitPages(page)).toEqual(['GiftIntroPage', 'NoGiftPage']);
  await button(nothing, 'Voltar para a Home').click();
  await expect.poll(() => kitPages(page)).toEqual(['GiftIntroPage']);
});

test('an address that cannot be had orders nothing; behind the order no page says that there is none', async ({
  page,
  world,
}) => {
  const path = `/pedidos/checkin/endereco/${placeIdOf(nina)}`;
  // Two answers for one path, used in turn: the first attempt finds no address in the body, the
  // second gets an error message. The third, after the alert, reaches the usual answer.
  await world.script({ path, body: { data: {} } }, { path, body: { errors: { message: 'Cadastro em análise' } } });
  await openHome(page, nina);
  await tapEntry(page, 'Preparativos', 'Kit exclusivo');
  await button(page.locator('page-gift-intro'), 'Meus pedidos').click();
  await settled(page);
  // Nor does a first order need the list of earlier ones.
  await world.script({ path: `/pedidos/checkin/${placeIdOf(nina)}`, status: 500, times: 0 });
  await button(page.locator('page-no-gift'), 'Solicitar kit exclusivo').click();
  await button(page.locator('page-gift-images-slide-itens'), 'Continuar').click();
  await confirmSize(page);
  await expect(page.locator('page-request-erro')).toBeVisible();
  await leaveModal(page);
  // The failed attempt must leave the form free, since the size is confirmed from it again right
  // after.
  await expect(page.locator('ion-modal')).toHaveCount(0);

  await confirmSize(page);
  const alert = page.locator('.alert-gift');
  await button(alert.filter({ hasText: 'Cadastro em análise' }), 'Entrar em contato com o SAC').click();
  await button(alert, 'Meu endereço já foi alterado').click();
  await (await tickAddress(page)).click();
  // Even with the address ticked nothing is sent before the last question is answered.
  expect(await world.requests(ORDERS)).toEqual([]);
  await button(page.locator('page-warning-update-address'), 'Ok, pode mandar').click();
  // The page that said there were no orders was passed on the way and must not lie beneath the
  // status.
  await expect.poll(() => kitPages(page)).toEqual(['GiftIntroPage', 'GiftOrderStatusPage']);
});
