/*
 * Checks what becomes of a push message that the person taps: when the page named in `acao` opens,
 * how often, and for which passenger. Each test brings the app into a state, lets the fake phone
 * deliver the tap, and compares the pages on the stack with the requests that reached `world`.
 * Where a test proves that nothing more happened, it waits with `settled` first, as an early look
 * would pass without proving anything.
 */
import { placeIdOf } from '../../backend/world/families.ts';
import {
  PASSWORD,
  accounts,
  expect,
  homeEntry,
  openAsResponsible,
  openLogin,
  openPage,
  openSignedIn,
  settled,
  stackNames,
  tap,
} from '../support.ts';
import { dismiss, openWithChoice } from '../payment/road.ts';
import { shownTotal, summaryOf } from '../payment/road.ts';
import { test } from './phone.ts';

const { family, daughter, son, step4: camila } = accounts;
const slips = (id: string, acaoRequerida = 'false') => ({
  title: 'Seus boletos',
  body: 'Veja quando vence o próximo',
  data: { id, acao: 'MyTicketListPage', acaoRequerida },
});

test.describe('a tapped message', () => {
  test.beforeEach(({ world }) => world.patch({ notifications: { 90: { id: 90 }, 91: { id: 91 }, 92: { id: 92 } } }));

  test('waits for the passenger and the home, then opens once', async ({ page, phone, world }) => {
    const list = page.locator('page-my-ticket-list');
    // Gives one entry for each request for slips, with the passenger's id under either query name,
    // so its length counts the loads of the list.
    const asked = async (): Promise<unknown[]> =>
      (await world.requests('/boletos')).map(({ query }) => query['usuarioId'] ?? query['paxId']);

    await openSignedIn(page, family);
    await expect(page.locator('page-my-pax').getByRole('button', { name: daughter.nome })).toBeVisible();
    // Neither may choose for the person, also not by starting the app anew.
    await phone.tapPush(slips('90', 'true'));
    await settled(page);
    await expect(page.locator('page-my-pax')).toBeVisible();
    expect(await asked()).toEqual([]);
    expect(await world.requests('/usuarios/notificacoes/90')).toEqual([]);

    // Holds the daughter's home back for a second, so the message still has to wait after she is
    // chosen. A list opened a second time would show in the counts and in the stack below.
    await world.script({ path: `/usuarios/${daughter.id}/menu`, delay: 1000 });
    await page.locator('page-my-pax').getByRole('button', { name: daughter.nome }).click();
    await expect(page.locator('page-my-pax')).toHaveCount(0);
    await expect(list).toHaveCount(1);
    await settled(page);
    expect(await asked()).toHaveLength(1);
    expect(await stackNames(page)).toEqual(['NewMenuPage', 'MyTicketListPage']);
    await expect.poll(() => world.requests('/usuarios/notificacoes/90')).toHaveLength(1);

    await list.getByRole('button', { name: 'Ir para a Home' }).click();
    await expect(list).toHaveCount(0);
    await settled(page);
    await phone.tapPush(slips('91'));
    await expect(list).toBeVisible();
  });

  test("names the chosen child also after a long road, and over that page not for the brother's", async ({
    page,
    phone,
  }) => {
    await openAsResponsible(page, family, daughter);
    for (const name of ['FaqPage', 'ContactCenterPage']) await openPage(page, name);
    const whose = page.locator('.whose:visible');
    await phone.tapPush(slips('90'));
    // The list takes the pages out that it doesn't need.
    await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'FaqPage', 'MyTicketListPage']);
    await settled(page);
    await expect(whose).toHaveText(`Passageiro: ${daughter.nome}`);

    // The place is the son's while the daughter is the chosen passenger, so the page that opens
    // must show no name at all, rather than hers.
    const acaoParametros = JSON.stringify({ checkinId: placeIdOf(son) });
    const pickup = { id: '91', acao: 'TipoRetiradaPage', acaoRequerida: 'false', acaoParametros };
    await phone.tapPush({ ...slips('91'), data: pickup });
    await expect(page.locator('page-tipo-retirada')).toBeVisible();
    await settled(page);
    await expect(whose).toHaveCount(0);
  });

  test('opens its page after the end of an order has been read', async ({ page, phone, world }) => {
    await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7 });
    await shownTotal(summaryOf(page));
    // The refusal takes 500 ms, so the message is tapped while the order is still under way. The
    // list may cover the summary only after the refusal has been shown and dismissed.
    await world.script({ path: '/usuarios/*/pedido', body: { error: { message: 'Sem vagas.' } }, delay: 500 });
    await tap(summaryOf(page), 'Continuar');
    await phone.tapPush(slips('90', 'true'));
    await dismiss(page, 'Sem vagas.');
    await expect(page.locator('page-my-ticket-list')).toBeVisible();
  });

  test('that comes while nobody is signed in opens nothing for the next one', async ({ page, phone, world }) => {
    await openLogin(page, camila.celular);
    // Comes between the phone number and the password, so the app has no user to open it for.
    await phone.tapPush(slips('92'));
    await page.getByLabel('Senha').fill(PASSWORD);
    await page.getByRole('button', { name: 'Entrar', exact: true }).click();
    await expect(homeEntry(page, 'Minhas informações')).toBeVisible();
    await settled(page);
    expect(await stackNames(page)).toEqual(['NewMenuPage']);
    expect(await world.requests('/usuarios/notificacoes/92')).toEqual([]);
  });
});
