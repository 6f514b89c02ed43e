/*
 * Follows the notification list from its loading to what a message leads to: a page, a link, or a
 * notice while payments are overdue. The tests shape the data or the answers of the backend
 * through `world`, enter the list with openNotifications, and in part read back the requests that
 * `world` has recorded. A scripted answer has to be in place before the visit that is to meet it.
 */
import { Page } from '@playwright/test';
import { day } from '../../backend/world/days.ts';
import { orderIdOf, placeIdOf } from '../../backend/world/families.ts';
import {
  accounts,
  expect,
  leaveModal,
  openAsResponsible,
  openPage,
  openSignedIn,
  settled,
  stackNames,
  tap,
  test,
} from '../support.ts';

/**
 * Belongs to the account step1, so it fits just the tests that sign in with it. It serves both to
 * script answers and to count requests.
 */
const LIST = `/usuarios/${accounts.step1.id}/notificacoes`;

async function openNotifications(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Notificações' }).click();
  // The welcome text also shows when the list request fails, so a return from here doesn't mean
  // that the messages have arrived.
  await expect(page.getByText('Seja bem-vindo ao Tavrin App! : )')).toBeVisible();
}

test('a message opens its page or its link, also when the server cannot be told', async ({ page, context, world }) => {
  // Notifications are keyed by their id: 1 and 2 give just some fields, whereas 90 brings its own
  // id and owner.
  await world.patch({
    notifications: {
      1: { mensagem: 'A sua viagem mudou.', data: '2024-03-05', acao: 'MinhaViagemPage', acaoParametros: { a: 1 } },
      2: { mensagem: 'Só para saber.', data: '2024-03-07T01:30:00.000Z' },
      90: {
        id: 90,
        usuarioId: accounts.step1.id,
        mensagem: 'Como fazer a mala',
        data: '2024-03-08T10:00:00',
        acao: 'ConteudoPage',
        acaoParametros: { url: 'https://tavrin.example/mala' },
      },
    },
  });
  // Set on the context, because a route on `page` would not catch the request of the tab that the
  // link opens.
  await context.route('https://tavrin.example/**', (route) => route.fulfill({ body: 'mala' }));
  await openSignedIn(page, accounts.step1);
  await openNotifications(page);
  const rows = page.locator('page-notification').getByRole('listitem');
  // Dates appear in local time: 01:30 UTC on 7 March is still 6 March in a zone a few hours behind
  // UTC. A date without a time keeps its day, although Date would read it as midnight UTC and so
  // move it to the 4th there.
  await expect(rows).toHaveText([
    /A sua viagem mudou\.\s*05\/03\/2024/,
    /Só para saber\.\s*06\/03\/2024/,
    /Como fazer a mala\s*08\/03\/2024/,
    /Tavrin Viagens/,
  ]);
  expect(await world.requests(LIST)).toMatchObject([{ auth: 'service' }]);

  const popup = page.waitForEvent('popup');
  await rows.nth(2).getByRole('button').click();
  expect((await popup).url()).toBe('https://tavrin.example/mala');
  await rows.nth(1).getByRole('button').click();
  // Neither the link nor the message without an action is reported to the server; just the message
  // that opens a page is, further down.
  expect(await world.requests('/usuarios/notificacoes/90')).toEqual([]);
  expect(await world.requests('/usuarios/notificacoes/2')).toEqual([]);

  const confirmations = () => world.requests('/usuarios/notificacoes/1', 'PUT');
  // Looks in the visible tab only, because the home tab has a page-new-menu of its own that stays
  // in the document while hidden.
  const home = page.locator('tab-stack:not([hidden]) page-new-menu');
  const tabs = page.getByRole('navigation', { name: 'Principal' });
  // In the first round the server refuses the confirmation, in the second it takes it. The page
  // has to open both times, and the refusal must not bring up a modal.
  for (const status of [500, 200]) {
    if (status === 500) await world.script({ path: '/usuarios/notificacoes/1', status });
    await rows.first().getByRole('button').click();
    await expect(home).toBeVisible();
    await expect(tabs).toBeVisible();
    await settled(page);
    // By the second round the first confirmation is in the record as well, so the last one is
    // taken.
    expect((await confirmations()).at(-1)).toMatchObject({ auth: 'service', body: { acaoExecutada: true }, status });
    await expect(page.locator('ion-modal')).toHaveCount(0);
    await home.getByRole('button', { name: 'Voltar' }).click();
    await expect(home).toHaveCount(0);
  }
  await expect(tabs).toBeVisible();
  // One request was made before the loop and the two rounds add two more. It is polled, since the
  // last one may still be under way.
  await expect.poll(async () => (await world.requests(LIST)).length).toBe(3);
});

test('a list that cannot be had is asked for again at the next visit', async ({ page, world }) => {
  // Answers for the same path are used up in order: the first visit meets the status 500, the
  // second a null body, and the third the real list.
  await world.script({ path: LIST, status: 500 }, { path: LIST, body: null });
  await openSignedIn(page, accounts.step1);
  for (let visit = 1; visit <= 2; visit++) {
    await openNotifications(page);
    const message = page.locator('ion-modal');
    await expect(message).toContainText('Ops');
    await message.getByRole('button').first().click();
    await expect(message).toBeHidden();
    // One item is shown although no list has arrived, so this row doesn't come from the server.
    await expect(page.locator('page-notification').getByRole('listitem')).toHaveCount(1);
    await page.getByRole('button', { name: 'Início' }).click();
  }
  await openNotifications(page);
  await expect(page.getByText('A reunião com as famílias')).toBeVisible();

  // It comes while the app lies in a pocket, with the list in front.
  const late = { id: 90, usuarioId: accounts.step1.id, mensagem: 'O ônibus mudou de porta.', data: '2024-03-05' };
  await world.patch({ notifications: { 90: late } });
  // Sent by hand, the event stands for the return to the app and has to bring the new message
  // without a change of tab.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('O ônibus mudou de porta.')).toBeVisible();
});

test('a list that fails late disturbs nobody who has gone on', async ({ page, world }) => {
  await openSignedIn(page, accounts.step1);
  await expect(page.locator('page-new-menu')).toContainText('A Tavrin');
  // The delay of 1.5 seconds leaves time to go back to the home before the failure arrives.
  await world.script({ path: LIST, status: 500, delay: 1500 });
  await openNotifications(page);
  await page.getByRole('button', { name: 'Início' }).click();
  // The 500 has to be recorded and the network quiet before the modal is looked for; checked any
  // earlier, its absence would prove nothing.
  await expect.poll(async () => (await world.requests(LIST))[0]?.status).toBe(500);
  await page.waitForLoadState('networkidle');
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('while payments are overdue, every message leads to customer service', async ({ page, world }) => {
  const { frozen } = accounts;
  // The message has an action of its own, so the notice shows that overdue payments come before
  // it.
  const message = { id: 90, usuarioId: frozen.id, mensagem: 'Veja a proposta', data: '2024-03-05', acao: 'PgcPage' };
  // The name is stored in lower case and greeted as 'Gustavo'.
  await world.patch({ notifications: { 90: message }, users: { [frozen.id]: { nome: 'gustavo' } } });
  await openSignedIn(page, frozen);
  await expect(page.locator('page-new-menu')).toContainText('bloqueado');
  await openNotifications(page);
  const row = page.getByRole('button', { name: 'Veja a proposta' });
  await row.click();
  const notice = page.locator('ion-modal');
  await expect(notice.getByRole('heading')).toHaveText('Atenção!');
  await expect(notice).toContainText('Olá Gustavo, Ops, peça para que seu responsável entre em contato');
  await expect(notice).not.toContainText('se preferir');
  await notice.getByRole('button', { name: 'Ok' }).click();
  expect(await world.requests('/usuarios/notificacoes/90')).toEqual([]);

  // The family has paid: the next load of the home sets the messages free as well.
  const [second, third] = [orderIdOf(frozen) + 1, orderIdOf(frozen) + 2];
  await world.patch({ slips: { [second]: { paidOn: day() }, [third]: { paidOn: day() } } });
  await page.getByRole('button', { name: 'Início' }).click();
  await expect(page.locator('page-new-menu')).not.toContainText('bloqueado');
  await openNotifications(page);
  await row.click();
  // The same row now goes through, which its one confirmation shows; while blocked it had sent
  // none.
  await expect.poll(() => world.requests('/usuarios/notificacoes/90')).toHaveLength(1);
});

test('a responsible with overdue payments is told where to write', async ({ page, world }) => {
  await world.patch({});
  await openSignedIn(page, accounts.family);
  await page.getByRole('button', { name: 'Theo' }).click();
  await expect(page.locator('page-new-menu')).toContainText('bloqueado');
  await openNotifications(page);
  await page.getByRole('button', { name: 'Veja como ajudar' }).click();
  const notice = page.locator('ion-modal');
  await expect(notice).toContainText('Olá Marcos, Tudo bem ? Verificamos aqui que constam boletos vencidos.');
  // The notice for the student in the test before must not contain this part.
  await expect(notice).toContainText('ou se preferir');
});

test('what a message has opened, and what opens from there, says whose it is, where there are several', async ({
  page,
  world,
}) => {
  const { daughter, family, son } = accounts;
  // Wraps the message in an object keyed by its id, so that Object.assign can join several of them
  // into one patch.
  const message = (id: number, acao: string, acaoParametros?: object): object => ({
    [id]: { id, usuarioId: family.id, mensagem: `Mensagem ${id}`, data: '2024-03-05', acao, acaoParametros },
  });
  // The page, and whom it names when the message is about the son.
  const ofSon = [['PaxDocumentsPage', 'Passageiro: Sofia'], ['TipoRetiradaPage'], ['MyQrCodePage']] as const;
  // The index gives the ids 91, 92 and 93; the loop below finds the rows by the same sum.
  const sons = ofSon.map(([acao], index) => message(91 + index, acao, { checkinId: placeIdOf(son), paxId: son.paxId }));
  await world.patch({
    notifications: Object.assign(message(90, 'MyTicketListPage'), message(89, 'InformationPage'), ...sons),
  });
  await openAsResponsible(page, family, daughter);
  await openPage(page, 'MyTicketListPage');
  await expect(page.locator('page-my-ticket-list')).toBeVisible();
  const whose = page.locator('.whose:visible');
  // Opened without a message, the page bears no label. This is what the check after message 90 is
  // to be compared with.
  await expect(whose).toHaveCount(0);
  await page.getByRole('button', { name: 'Voltar' }).last().click();

  await openNotifications(page);
  await tap(page, /Mensagem 90/);
  await expect(whose).toHaveText('Passageiro: Sofia');
  await openPage(page, 'FaqPage');
  await expect(page.locator('page-faq .whose')).toBeVisible();
  await page.locator('page-faq').getByRole('button', { name: 'Voltar' }).click();
  await page.locator('page-my-ticket-list').getByRole('button', { name: 'Voltar' }).click();
  await expect(page.locator('page-my-ticket-list')).toHaveCount(0);

  for (const [index, [acao, named]] of ofSon.entries()) {
    await tap(page, new RegExp(`Mensagem ${91 + index}`));
    await expect.poll(() => stackNames(page)).toEqual(['NotificationPage', acao]);
    await settled(page);
    // An empty array asks for no match at all, so where no name is given, no label may be visible.
    await expect(whose).toHaveText(named ? [named] : []);
    await tap(page, 'Voltar');
    await expect.poll(() => stackNames(page)).toEqual(['NotificationPage']);
  }

  // A sheet is gone before anything else opens.
  await tap(page, /Mensagem 89/);
  await leaveModal(page);
  await openPage(page, 'FaqPage');
  await settled(page);
  await expect(whose).toHaveCount(0);
});
