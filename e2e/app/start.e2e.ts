/*
 * Starts the app under difficult conditions: a blocked version, overlapping starts, several tabs,
 * no storage, late answers and a lost network. The conditions are set through `world`, through
 * Playwright's routes or by scripts inside the page; then the screens, the requests and the
 * storage are compared with what should be left. The session lies encrypted under `signedIn`, and
 * one test writes that record itself to decide who is signed in. Conditions meant for the first
 * start have to be in place before the app is opened.
 */
import { decryptText, encryptText } from '../../src/app/core/session/passphrase-cipher.ts';
import { environment } from '../../src/environments/environment.ts';
import {
  PASSWORD,
  accounts,
  expect,
  homeOf,
  leaveModal,
  openApp,
  openAsResponsible,
  openSignedIn,
  restartApp,
  tapSubEntry,
  test,
} from '../support.ts';

test('a blocked version has no way past it', async ({ page, world }) => {
  await world.patch({ version: { bloqueio: true, atualizacao: true, mensagem: 'Atualize o app para continuar.' } });
  await openSignedIn(page, accounts.step3);

  const block = page.locator('page-init-app');
  await expect(block).toContainText('Atualize o app para continuar.');
  // The answer is given here, so the test does not depend on the real store. The route belongs to
  // the context because the store opens in a new page, which a route of `page` would not cover.
  await page.context().route(environment.store.Android, (route) => route.fulfill({ body: 'Loja' }));
  // The waiting begins before the tap; begun after it, it could miss the page.
  const opened = page.context().waitForEvent('page');
  await block.getByRole('button', { name: 'Atualizar' }).click();
  await expect(await opened).toHaveURL(environment.store.Android);
  await (await opened).close();
  // Neither Escape nor the back key, the usual ways to close a modal, may remove the block.
  await page.keyboard.press('Escape');
  await page.goBack();
  await expect(block).toHaveCount(1);
  await expect(block).toBeVisible();

  // Marks the present block, so that the one raised by the restart can be told from it. Afterwards
  // an unmarked one must be visible and the count still be one: the old one was replaced, not
  // covered.
  await block.evaluate((element) => element.classList.add('former'));
  await restartApp(page);
  await expect(page.locator('page-init-app:not(.former)')).toBeVisible();
  await expect(block).toHaveCount(1);
});

test('the way out of a blocked version can be reached under a long message', async ({ page, world }) => {
  // 40 times 31 characters make 1240, meant to be more than a screen holds.
  const mensagem = 'Atualize o app para continuar. '.repeat(40);
  await world.patch({ version: { bloqueio: true, atualizacao: true, mensagem } });
  await openApp(page);
  const update = page.getByRole('button', { name: 'Atualizar' });
  await update.scrollIntoViewIfNeeded();
  await expect(update).toBeInViewport();
});

test('a start that another one overtakes leaves one home, and nothing over it', async ({ page, world }) => {
  await openSignedIn(page, accounts.step3);
  const home = page.locator('page-new-menu');
  await expect(home).toContainText('Minhas informações');
  expect(await world.requests('/usuarios/logout')).toHaveLength(0);
  // The pauses in milliseconds let the second start meet the first at different stages; even 0
  // leaves one turn of the timer between them.
  for (const pause of [0, 5, 40, 150]) {
    // Both starts are called within one script, since a round trip from the test for each would
    // blur pauses this short.
    await page.evaluate(async (ms) => {
      const { restartApp } = window as unknown as { restartApp: () => void };
      restartApp();
      await new Promise((resolve) => setTimeout(resolve, ms));
      restartApp();
    }, pause);
    await expect(home).toContainText('Minhas informações');
    await expect(page.locator('loading-component')).toHaveCount(0);
    await expect(page.locator('page-tab-menu')).toHaveCount(1);
  }
});

test('signing out and in holds for every tab of the browser', async ({ page, context, world }) => {
  await openSignedIn(page, accounts.step3);
  await expect(page.locator('page-new-menu')).toContainText(accounts.step3.nome);
  // Same context, so both pages share one `localStorage`.
  const other = await context.newPage();
  await other.goto('/');
  await other.getByRole('button', { name: 'Mais opções' }).click();
  await other.getByRole('button', { name: 'Sair' }).click();
  await other.getByRole('button', { name: 'Sim, certeza' }).click();
  // Nobody has touched the first page: it has to notice the sign-out by itself, and further down
  // the new person too.
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();

  await other.getByLabel('Número de celular').fill(accounts.step5.celular);
  await other.getByRole('button', { name: 'Buscar usuário' }).click();
  await other.getByLabel('Senha').fill(PASSWORD);
  await other.getByRole('button', { name: 'Entrar', exact: true }).click();
  await expect(page.locator('page-new-menu')).toContainText(accounts.step5.nome);
  // The first page takes over the session of the other tab; if it signed in on its own, there
  // would be more.
  expect(await world.requests('/usuarios/login')).toHaveLength(2);
});

test('a browser that keeps nothing: the start works, and signing in says that it failed', async ({ page, world }) => {
  // Merely touching `localStorage` throws here, as in a browser that blocks site data. The script
  // runs before any code of the app.
  await page.addInitScript(() => {
    Object.defineProperty(window, 'localStorage', {
      get: () => {
        throw new DOMException('Denied', 'SecurityError');
      },
    });
  });
  await page.goto('/');
  await page.getByLabel('Número de celular').fill(accounts.step3.celular);
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await page.getByLabel('Senha').fill(PASSWORD);
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  await expect(page.locator('ion-modal')).toContainText('Desculpe, algo deu errado.');
  // The server was asked once: what failed was keeping the session, and the app did not try the
  // login again.
  expect(await world.requests('/usuarios/login')).toHaveLength(1);
});

test('nothing that opens the account lies open in the browser', async ({ page, world }) => {
  const lines: string[] = [];
  page.on('console', (message) => lines.push(message.text()));
  await openApp(page);
  await page.getByLabel('Número de celular').fill('11900000003');
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await page.getByLabel('Senha').fill(PASSWORD);
  const answer = page.waitForResponse('**/usuarios/login');
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  const { token } = (await (await answer).json()) as { token: string };
  await expect(page.locator('page-new-menu')).toBeVisible();

  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  // Shows that there is a session in what is searched; an empty storage would pass the checks
  // below without proving anything.
  expect(stored).toContain('signedIn');
  for (const secret of [PASSWORD, token, 'passphrase']) {
    expect(stored).not.toContain(secret);
    expect(lines.join('\n')).not.toContain(secret);
  }
  expect(await world.requests('/usuarios/login')).toHaveLength(1);
});

test('the back key closes what is in front and never leaves the app', async ({ page, world }) => {
  await openApp(page);
  await page.getByLabel('Número de celular').fill('11900000003');
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await page.locator('page-login').getByRole('button', { name: 'Ajuda' }).click();
  await expect(page.locator('ion-modal')).toContainText('Área de login do passageiro');

  await expect(page.locator('ion-modal')).toBeVisible();
  // The first step back closes only the help and leaves the password page standing; the second one
  // leaves that page for the search by number.
  await page.goBack();
  await expect(page.locator('ion-modal')).toBeHidden();
  await expect(page.getByLabel('Senha')).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('Senha')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  expect(await world.requests('/usuarios/login')).toHaveLength(0);
});

test('a late answer of the splash does not reach whoever is signed in by then', async ({ page, world }) => {
  const [first, next] = [accounts.step3, accounts.step5];
  // Builds a record as the app stores it: JSON, encrypted, and made JSON once more. The end of the
  // test undoes this in reverse order.
  const recordOf = ({ id }: { id: number }): string =>
    JSON.stringify(encryptText(JSON.stringify({ usuario: { id, tipo: 0 }, token: `of-${id}` }), environment.Storage));
  // Without its menu the home stops at `Tentar novamente`, which is awaited below as the sign that
  // the next person's home has come up.
  await world.script({ path: '/usuarios/*/menu', drop: true, times: 0 });
  let answer!: () => void;
  const released = new Promise<void>((resolve) => (answer = resolve));
  const address = `**/usuarios/${first.id}`;
  // Holds the request about the first person back until `answer` is called, after the session has
  // changed hands.
  await page.route(address, (route) => released.then(() => route.continue()));
  await page.addInitScript((record) => localStorage.setItem('signedIn', record), recordOf(first));
  const asked = page.waitForRequest(address);
  await openApp(page);
  // The session may change only once this request is under way, or there would be no late answer
  // to test.
  await asked;

  // A browser does not send `storage` to the page that wrote the change, so the event is
  // dispatched by hand, as if another tab had signed in.
  await page.evaluate((record) => {
    localStorage.setItem('signedIn', record);
    window.dispatchEvent(new Event('storage'));
  }, recordOf(next));
  await expect(page.locator('page-new-menu')).toContainText('Tentar novamente');
  const answered = page.waitForResponse(address);
  answer();
  await (await answered).finished();
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await expect(page.getByRole('button', { name: 'Sair' })).toBeVisible();

  const stored = await page.evaluate(() => JSON.parse(localStorage.getItem('signedIn')!) as string);
  // If the late answer had been saved, the id of the first person would stand here again.
  expect(JSON.parse(decryptText(stored, environment.Storage))).toMatchObject({ usuario: { id: next.id } });
});

test('a line that stalls locks nobody out: the own QR code, kept for such a place, can be shown', async ({ page }) => {
  await openSignedIn(page, accounts.step4, async () => {
    // A handler that neither answers nor continues leaves the request hanging: the app sees no
    // error, only silence.
    await page.route('**/services/**', () => undefined);
  });
  const own = page.getByRole('button', { name: 'Minhas informações' });
  // A trial click does not tap; it waits until the button could be tapped, with nothing lying over
  // it.
  await own.click({ trial: true, timeout: 20_000 });
  // Read once and without waiting: the name must be there as soon as the button is free.
  expect(await homeOf(page).innerText()).toContain(accounts.step4.nome);
  await own.click();
  await tapSubEntry(page, 'QR Code do usuário');
  await expect(page.locator('page-my-qr-code qr-code')).toBeVisible();
});

test('a responsible without a network still reaches the home of the last passenger', async ({ page, world }) => {
  await openAsResponsible(page, accounts.family, accounts.daughter);
  // Only after the first visit, so that the app already knows a last passenger when the list of
  // passengers fails at the reload.
  await world.script({ path: `/usuarios/${accounts.family.id}/passageiros`, drop: true, times: 0 });
  await page.reload();
  await leaveModal(page);
  await page.getByRole('button', { name: 'Continuar com Sofia' }).click();
  await expect(homeOf(page)).toContainText('Informações de Sofia');
  await expect(page.getByRole('navigation', { name: 'Principal' })).toBeVisible();
});
