/*
 * Follows a travel group through its life: friends join by QR code, by phone number or by the id
 * of the proposal, and the leader removes one. The accounts come from the same module as the
 * backend's data, so ids and names agree. All three ways of joining end in a request to UPDATE,
 * which added reads back to prove who was sent and how often. Several tests also compare the stack
 * of pages, because a wrong return would leave pages lying under the group.
 */
import { Page } from '@playwright/test';
import {
  CLASS_TRIP,
  classmate,
  commissionIdOf,
  joiner,
  leader,
  outsider,
} from '../../backend/features/commission/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { codeOf, holdBeforeCamera } from '../qr-codes.ts';
import { World, accounts, doubleTap, expect, frontModal, frontPage, homeOf, openHome, openPage } from '../support.ts';
import { leaveModal, openSignedIn, settled, stackNames, tapEntry, test, button } from '../support.ts';

const UPDATE = '/drive/comissao/participantes/updateApp';
const GROUP = 'Quem vai';
const HOME = 'NewMenuPage';
const comissaoId = commissionIdOf(CLASS_TRIP);
const REFUSAL = { error: { mensagem: 'O grupo está fechado.' } };

const rows = (page: Page) => page.locator('page-my-group').getByRole('listitem');
/**
 * Bodies in the order of arrival, refused attempts included.
 */
const added = async (world: World) => (await world.requests(UPDATE)).map(({ body }) => body);

/**
 * Also waits until the modal is gone, so that the next step cannot hit the old one.
 */
async function expectTold(page: Page, text: string, answer = 'Ok'): Promise<void> {
  await expect(frontModal(page)).toContainText(text);
  await frontModal(page).getByRole('button', { name: answer }).click();
  await expect(frontModal(page)).toHaveCount(0);
}

/** With a page between the home and the group, as a list of the home would be. */
async function openGroupFurtherUp(page: Page): Promise<string[]> {
  await openHome(page, leader);
  await openPage(page, 'MyQrCodePage');
  await openPage(page, 'MyGroupPage');
  return [HOME, 'MyQrCodePage', 'MyGroupPage'];
}

test('one shows her code, the leader scans it, and she is in the group', async ({ page, world, browser }) => {
  // The world's cookie puts the second phone on the same stand-in.
  const phone = await browser.newContext({ storageState: { cookies: await page.context().cookies(), origins: [] } });
  const friend = await phone.newPage();
  // Her phone has its own context and so its own session, which lets both stay signed in side by
  // side.
  await openSignedIn(friend, outsider);
  await tapEntry(friend, GROUP);
  await expect(friend.getByText('você ainda não faz parte de nenhum grupo')).toBeVisible();
  // Without a group, the same entry leads to her own code instead of the list.
  await expect.poll(() => stackNames(friend)).toEqual([HOME, 'QrcodeAddPage']);
  // The code is photographed as drawn on her screen, so the scan also proves that the picture can
  // be read.
  const picture = await friend.getByRole('img', { name: 'QR Code' }).screenshot();

  await openHome(page, leader);
  // The picture has to be in place before the scanner opens and asks for the camera.
  await holdBeforeCamera(page, picture);
  await tapEntry(page, GROUP);
  await button(page, 'Adicionar amigo').click();
  await button(page, 'Escanear QR Code').click();
  await expect(frontPage(page)).toContainText('Júlia Camargo foi adicionado ao seu grupo.');
  expect(await added(world)).toEqual([{ comissaoId, vinculoId: outsider.id }]);
  // The string is evaluated inside the page, where stream is a global. Once the code has been
  // read, the camera must be off.
  expect(await page.evaluate('stream.active')).toBe(false);
  await button(page, 'Voltar para lista').click();
  await expect(rows(page).filter({ hasText: 'Júlia Camargo' })).toBeVisible();

  await button(friend, 'Voltar').click();
  await expect(homeOf(friend)).toBeVisible();
  await tapEntry(friend, GROUP);
  // The leader's list has six rows before anyone is added, so with her it has seven. As an
  // ordinary member she gets no buttons to add or delete.
  await expect(rows(friend)).toHaveCount(7);
  await expect(button(friend, 'Adicionar amigo')).toHaveCount(0);
  await expect(button(friend, 'Excluir')).toHaveCount(0);
  await phone.close();
});

test('a scan that adds nobody says why and returns to the group', async ({ page, world }) => {
  const toGroup = await openGroupFurtherUp(page);
  const scan = async (code: string): Promise<void> => {
    await holdBeforeCamera(page, code);
    await button(page, 'Adicionar amigo').click();
    await button(page, 'Escanear QR Code').click();
    await expect(frontModal(page)).toBeVisible();
    // The scanner must be off the stack already while the message is still in front, so that
    // closing it shows the group.
    await expect.poll(() => stackNames(page)).toEqual(toGroup);
  };

  // Put together by hand instead of by codeOf, this text opens the error page, and nobody is sent
  // to the server although the id belongs to an account.
  await scan(`${'0'.repeat(32)}.${btoa(String(outsider.id))}`);
  await expect(page.locator('page-request-erro')).toBeVisible();
  await leaveModal(page);
  expect(await added(world)).toEqual([]);

  await scan(codeOf({ id: 77 }));
  await expectTold(page, 'Esse numero não está cadastrado no app');
  // A script without times answers one request, so it is set right before the scan that it is
  // meant for.
  await world.script({ path: UPDATE, body: REFUSAL });
  await scan(codeOf(outsider));
  await expectTold(page, 'O grupo está fechado.');
});

test('a refused camera leads to the permissions, and leaving the scanner stops it', async ({ page }) => {
  await openHome(page, leader);
  await page.evaluate(() => {
    // The second argument of DOMException is its name, by which a refused permission is told from
    // other camera errors.
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'));
  });
  await openPage(page, 'QrScannerPage', { comissionId: comissaoId });
  await expectTold(page, 'precisamos autorizar a utilização da câmera');
  await expect(page.locator('page-permission')).toBeVisible();

  // A picture without a code in it.
  await holdBeforeCamera(page, await page.screenshot());
  await page.locator('page-permission').getByRole('button', { name: 'Voltar' }).first().click();
  await expect(page.locator('page-qr-scanner video')).toBeVisible();
  await expect(page.locator('page-permission')).toHaveCount(0);
  await button(page, 'Voltar').click();
  await expect.poll(() => page.evaluate('stream.active')).toBe(false);
});

test('the leader adds friends by phone', async ({ page, world }) => {
  const toGroup = await openGroupFurtherUp(page);
  const add = async (celular: string): Promise<void> => {
    await page.getByLabel('Número de celular').fill(celular);
    // Each number is sent with a double tap, so the requests counted below also prove that the
    // second tap adds none.
    await doubleTap(page.locator('page-phone-add').getByRole('button', { name: 'Adicionar' }));
  };
  await button(page, 'Adicionar amigo').click();
  await button(page, 'Digitar nº de celular').click();
  await settled(page);
  // One digit short: the page itself objects, and no request goes out.
  await add('1190000900');
  await expect(page.getByText('digite um celular válido')).toBeVisible();
  await add('11988887777');
  await expectTold(page, 'Esse numero não está cadastrado no app');
  await add(accounts.step5.celular);
  await expectTold(page, 'já fechou sua viagem');
  await world.script({ path: UPDATE, body: REFUSAL });
  await add(outsider.celular);
  await expectTold(page, 'O grupo está fechado.');

  await button(page, /Selecionar sala/).click();
  await page.getByRole('button', { name: 'Sala B' }).click();
  await expect(button(page, /Selecionar sala/)).toContainText('Sala B');
  await add(outsider.celular);
  await button(page, 'Adicionar outro').click();
  await expect.poll(() => stackNames(page)).toEqual([...toGroup, 'AddPaxPage']);
  // Four requests have arrived by now: the unknown number, the traveller whose trip is closed, and
  // the friend twice. Leaving out the first two shows that the room is sent only once chosen.
  expect((await added(world)).slice(2)).toEqual([
    { comissaoId, telefone: outsider.celular },
    { comissaoId, telefone: outsider.celular, cardSalaId: 72 },
  ]);

  await button(page, 'Digitar nº de celular').click();
  await settled(page);
  await add(joiner.celular);
  await expect(frontPage(page)).toContainText('Felipe Andrade');
  // The earlier success page must not be left underneath, so the stack holds a single one.
  await expect.poll(() => stackNames(page)).toEqual([...toGroup, 'AddPaxPage', 'PaxAddSuccessPage']);
  await button(page, 'Voltar para lista').click();
  // Six at the start, plus the two friends added here.
  await expect(rows(page)).toHaveCount(8);
});

test('the leader removes somebody, after a question', async ({ page, world }) => {
  const path = `/drive/comissao/participantes/${placeIdOf(classmate)}`;
  // Points to a picture that cannot be loaded, so the row must fall back to the thumbnail avatar
  // checked below.
  await world.patch({ users: { [classmate.id]: { foto: '/files/uploads/gone.png' } } });
  await openHome(page, leader);
  await tapEntry(page, GROUP);
  await expect(rows(page)).toHaveCount(6);
  await expect(button(page, /Excluir Marina/)).toHaveCount(0);
  await expect(rows(page).filter({ hasText: 'Otávio' }).locator('img')).toHaveAttribute('src', /avatar-thumb/);

  await button(page, /Excluir Otávio/).click();
  await expectTold(page, 'Otávio', 'Voltar para a lista');
  expect(await world.requests(path)).toEqual([]);

  await world.script({ path, body: REFUSAL });
  await button(page, /Excluir Otávio/).click();
  await page.getByRole('button', { name: 'Sim, certeza' }).click();
  await expectTold(page, 'O grupo está fechado.');
  // A refused removal must leave the row where it was.
  await expect(rows(page)).toHaveCount(6);

  // The row is measured next, and a position taken during an animation would make the swipe miss
  // it.
  await settled(page);
  const { y, height } = (await rows(page).filter({ hasText: 'Otávio' }).boundingBox())!;
  await page.mouse.move(260, y + height / 2);
  await page.mouse.down();
  // Moves 140 pixels to the left in ten small steps, because a single jump may not be recognised
  // as a swipe. This uncovers the second way to delete.
  await page.mouse.move(120, y + height / 2, { steps: 10 });
  await page.mouse.up();
  await button(page, 'x excluir').click();
  await page.getByRole('button', { name: 'Sim, certeza' }).click();
  await expect(rows(page)).toHaveCount(5);
  await expect(frontPage(page)).not.toContainText('Otávio');
  // One from the refused attempt and one from the swipe; the question answered with a return to
  // the list sent none.
  expect(await world.requests(path, 'DELETE')).toHaveLength(2);
});

test('joining by the id of the proposal leads to the proposal', async ({ page, world }) => {
  await openHome(page, joiner);
  await tapEntry(page, 'Proposta', 'Entrar no grupo da turma');
  await button(page, 'Validar').click();
  await expect(page.getByText('digite o ID da proposta')).toBeVisible();

  const id = page.getByLabel('ID da proposta');
  // Everything but digits is dropped, so a text that could have changed the path of the request
  // becomes 77. Enter tidies the field without looking the proposal up.
  await id.fill('../7 7a');
  await id.press('Enter');
  await expect(id).toHaveValue('77');
  await settled(page);
  expect(await world.requests('/drive/comissao/proposta/77')).toEqual([]);
  await button(page, 'Validar').click();
  await expectTold(page, 'Não encontramos nenhuma proposta', 'Corrigir');

  await id.fill(String(CLASS_TRIP));
  // The last line expects a single request, so the second tap must not join again.
  await doubleTap(button(page, 'Validar'));
  await expectTold(page, 'Agora é só acessar a proposta', 'Ver proposta');
  // The page with the form is gone from the stack, so going back from the proposal leads home.
  await expect.poll(() => stackNames(page)).toEqual([HOME, 'ProposalPage']);
  await expect(frontPage(page)).toContainText('Porto Seguro');
  expect(await added(world)).toEqual([{ comissaoId, telefone: joiner.celular }]);
});
