/*
 * Tests the way to a meeting: confirming a companion, showing the code for the door, and joining
 * the video. The tests steer what the app gets to see, by scripted answers, held requests, a clock
 * they move and a page they hide or show. The button's state is read from localStorage, where
 * atualizar turns false once a confirmation has counted. The later tests cover confirmations left
 * half-way, a missing network, a home that failed to load and accounts without a meeting.
 */
import { Page } from '@playwright/test';
import { leader } from '../../backend/features/commission/accounts.ts';
import { day } from '../../backend/world/days.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { scan } from '../qr-codes.ts';
import { accounts, doubleTap, expect, frontModal, frontPage, homeOf, openHome, settled } from '../support.ts';
import { openPage, openSignedIn, stackNames, test, button } from '../support.ts';

/**
 * The code is 41 followed by the place id, so place 7 would give 417. The confirmation path ends
 * in the same code that the QR code holds.
 */
const CODE = `41${placeIdOf(leader)}`;
const CONFIRM = `/drive/comissao/participantes/${CODE}`;
const PRESENCE = '/usuario/presenca/virtual';

const openMeeting = (page: Page) => homeOf(page).getByRole('button', { name: 'Minha reunião' }).click();
const stored = (page: Page) => page.evaluate(() => localStorage.getItem('NewMenuPage-MeetingButton'));

async function fillCompanion(page: Page): Promise<void> {
  await page.getByLabel('Nome do responsável').fill('Ana Siqueira');
  await page.getByLabel('Celular do responsável').fill('11987654321');
}

function setHidden(page: Page, value: boolean): Promise<void> {
  return page.evaluate((value) => {
    // An own property covers the browser's read-only document.hidden. It must stay configurable,
    // or the second call could not change the value. The event has to be sent by hand, as nothing
    // really became hidden.
    Object.defineProperty(document, 'hidden', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, value);
}

test('the companion, the code for the door, and the video with its presence', async ({ page, world }) => {
  await openHome(page, leader);
  await openMeeting(page);
  await button(page, 'Ver dados da reunião').click();
  await expect(page.getByText('campo obrigatório')).toHaveCount(2);
  await fillCompanion(page);
  await world.script({ path: CONFIRM, body: { error: { mensagem: 'As confirmações estão suspensas.' } } });
  await button(page, 'Ver dados da reunião').click();
  await expect(frontModal(page)).toContainText('As confirmações estão suspensas.');
  await frontModal(page).getByRole('button', { name: 'Ok' }).click();
  // A refusal that comes in the body must leave the meeting unconfirmed, so the flag is still
  // true.
  expect(await stored(page)).toContain('"atualizar":true');

  await doubleTap(button(page, 'Ver dados da reunião'));
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'MeetingQrcodePage']);
  const companion = { nomeResponsavel: 'Ana Siqueira', telefoneResponsavel: '(11) 9 8765-4321' };
  // Two requests in all: the refused one and a single one for the double tap. The phone number is
  // typed as bare digits and sent formatted.
  expect((await world.requests(CONFIRM)).map(({ body }) => body)).toEqual([companion, companion]);
  expect(await stored(page)).toContain('"atualizar":false');
  await expect(frontPage(page)).toContainText('Auditório do Colégio Monte Verde');
  expect(await scan(page)).toBe(CODE);

  // Lists a visit's start by its method, as that body has no id, and its end by the id it reports.
  // ['POST', 1] is one visit, begun and ended.
  const presence = async () => (await world.requests(PRESENCE)).map(({ method, body }) => body?.['id'] ?? method);
  await button(page, 'Entrar na reunião').click();
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Reunião com as famílias');
  await expect(page.locator('iframe')).toHaveAttribute('src', /\?agenda=31&transparent=0$/);
  await settled(page);
  // Hiding the page ends the presence although the video stays open. Showing it again starts a
  // second one.
  await setHidden(page, true);
  await expect.poll(presence).toEqual(['POST', 1]);
  await setHidden(page, false);
  await settled(page);
  await button(page, 'Voltar').click();
  await expect(page.locator('iframe')).toHaveCount(0);
  // With the video closed, hiding and showing the page must add nothing: the list still holds two
  // visits.
  await setHidden(page, true);
  await setHidden(page, false);
  await settled(page);
  expect(await presence()).toEqual(['POST', 1, 'POST', 2]);
  const [entry] = await world.requests(PRESENCE);
  expect(entry?.body).toEqual({ agendaId: 31, participanteId: placeIdOf(leader), usuarioId: leader.id });
});

test('a message opens the meeting of the home, which can be entered once it opens', async ({ page, world }) => {
  const change = (reuniao: object) => world.patch({ places: { [placeIdOf(leader)]: { reuniao } } });
  const asked = async () => (await world.requests(`/usuarios/${leader.id}/menu`)).length;
  await change({ virtual: false });
  // Installed before the home opens, so that the app's timers already run on the clock that the
  // test moves.
  await page.clock.install();
  await openHome(page, leader);
  await openPage(page, 'MeetingDataConfirmationPage');
  await fillCompanion(page);
  await button(page, 'Ver dados da reunião').click();
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'MeetingQrcodePage']);
  await openPage(page, 'MeetingQrcodePage');
  await expect(frontPage(page)).toContainText('Auditório do Colégio Monte Verde');
  expect(await scan(page)).toBe(CODE);
  await expect(button(page, 'Entrar na reunião')).toHaveCount(0);
  const before = await asked();
  // While the meeting is not today, a minute of waiting must not ask for the menu again.
  await page.clock.fastForward(60_000);
  await settled(page);
  expect(await asked()).toBe(before);

  await change({ dia: day(0) });
  // The page was never hidden here. The event alone makes the app look again, exactly once.
  await setHidden(page, false);
  await expect.poll(asked).toBe(before + 1);
  await settled(page);
  await change({ virtual: true });
  // The meeting is today now, so waiting is enough: within the minute the app asks again and the
  // button appears.
  await page.clock.fastForward(60_000);
  await button(page, 'Entrar na reunião').click();
  await expect(page.locator('iframe')).toHaveAttribute('src', /\?agenda=31&transparent=0$/);
});

test('a confirmation that is answered after the page was left opens nothing, but counts', async ({ page }) => {
  await openHome(page, leader);
  // The promise runs its function at once, so answer is set before anyone calls it.
  let answer!: () => void;
  const held = new Promise<void>((resolve) => (answer = resolve));
  // Keeps the confirmation waiting until answer() is called. The wider route added below is asked
  // first, as the newest one, and hands this request back here through fallback.
  await page.route(`**${CONFIRM}`, (route) => held.then(() => route.continue()));
  await openMeeting(page);
  await fillCompanion(page);
  await button(page, 'Ver dados da reunião').click();
  await expect(button(page, 'Ver dados da reunião')).toHaveAttribute('aria-busy', 'true');
  // Without its menu the home keeps the stored meeting.
  await page.route('**/services/**', (route) =>
    route.request().url().endsWith(CONFIRM) ? route.fallback() : route.abort(),
  );
  await button(page, 'Voltar').click();
  await expect(page.locator('page-meeting-data-confirmation')).toHaveCount(0);
  answer();
  await expect.poll(() => stored(page)).toContain('"atualizar":false');
  await settled(page);
  // The late answer is stored, but it must not open the code's page over the home.
  expect(await stackNames(page)).toEqual(['NewMenuPage']);
});

test("a confirmation that is left while the code's page still comes takes no other page away", async ({
  page,
  world,
}) => {
  let arrive!: () => void;
  const held = new Promise<void>((resolve) => (arrive = resolve));
  // Set before the app opens, so that the script is caught however early it is fetched. Only the
  // file that contains the code's page is held, and the others pass.
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    if ((await response.text()).includes('page-meeting-qrcode')) await held;
    await route.fulfill({ response });
  });
  await openSignedIn(page, leader);
  await openMeeting(page);
  await fillCompanion(page);
  // The answer is plain text instead of JSON and must still count as a confirmation.
  await world.script({ path: CONFIRM, text: 'OK' });
  await button(page, 'Ver dados da reunião').click();
  await expect.poll(() => stored(page)).toContain('"atualizar":false');
  await button(page, 'Voltar').click();
  await expect(page.locator('page-meeting-data-confirmation')).toHaveCount(0);
  arrive();
  await settled(page);
  // The held page may arrive only now, after the user has left. Opening another page shows that
  // nothing late replaces it or lands on top.
  await openPage(page, 'MyQrCodePage');
  expect(await stackNames(page)).toEqual(['NewMenuPage', 'MyQrCodePage']);
});

test('without a network the code opens at once, also unconfirmed', async ({ page, context }) => {
  // The wait starts before the home opens, or the script could come by unnoticed. Offline, the
  // page can only open if its script was fetched beforehand.
  const fetched = page.waitForResponse(
    async (file) => file.url().endsWith('.js') && (await file.text()).includes('page-meeting-qrcode'),
  );
  await openHome(page, accounts.step5);
  await fetched;
  await settled(page);
  await context.setOffline(true);
  // The app can learn of the lost network from navigator.onLine, so the test goes on only when the
  // browser reports it.
  await page.waitForFunction(() => !navigator.onLine);
  await openMeeting(page);
  await expect(frontPage(page)).toContainText('Esperamos você!');
  expect(await scan(page)).toBe(`41${placeIdOf(accounts.step5)}`);
  await expect(button(page, 'Entrar na reunião')).toHaveCount(0);
});

test('whoever waits since yesterday is asked for until the line is good', async ({ page, world }) => {
  const change = (reuniao: object) => world.patch({ places: { [placeIdOf(leader)]: { reuniao } } });
  const menu = `/usuarios/${leader.id}/menu`;
  await change({ virtual: false });
  await page.clock.install();
  await openHome(page, leader);
  await openPage(page, 'MeetingQrcodePage');
  await expect(frontPage(page)).toContainText('Esperamos você!');
  await setHidden(page, true);
  // A day passes while the page is hidden, so what it knows about the meeting is from yesterday
  // when it shows again.
  await page.clock.fastForward('24:00:00');
  await settled(page);
  await change({ dia: day(0), virtual: true });
  await world.script({ path: menu, status: 500 });
  await setHidden(page, false);
  // Waits until the failed answer has really come. Moving the clock earlier could pass over the
  // app's next try before it was planned.
  await expect.poll(async () => (await world.requests(menu)).at(-1)?.status).toBe(500);
  await settled(page);
  // One failed reading must not end the asking: within thirty seconds the menu is read again and
  // the button appears.
  await page.clock.fastForward(30_000);
  await expect(button(page, 'Entrar na reunião')).toBeVisible();
});

test('a reminder over a home that could not load does not say that there is no meeting', async ({ page, world }) => {
  // A failed menu leaves it unknown whether there is a meeting, so the page must say that the
  // content is unavailable.
  await world.script({ path: `/usuarios/${leader.id}/menu`, status: 500 });
  await openHome(page, leader);
  await openPage(page, 'MeetingQrcodePage');
  await expect(frontPage(page)).toContainText('Este conteúdo não está disponível no momento.');
});

test('the reminder of a meeting that is over says that there is none', async ({ page }) => {
  await openHome(page, accounts.step1);
  for (const name of ['MeetingQrcodePage', 'MeetingDataConfirmationPage']) {
    await openPage(page, name);
    // Given a string, toHaveText compares the whole text, so neither page may show a form or a
    // code beside the message.
    await expect(frontPage(page).locator('ion-content')).toHaveText('Não há nenhuma reunião marcada.');
  }
});
