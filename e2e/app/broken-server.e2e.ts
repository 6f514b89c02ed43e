/*
 * Puts the app before servers and networks that fail, and checks what the person is told and can
 * still do. The two tests in the loop run once for each row of `BROKEN`, with the failure scripted
 * in the backend through `world`. The three after it stand alone: one takes the browser offline,
 * one aborts a file on its way, and one scripts a logout that is answered far too late.
 */
import { accounts, expect, leaveModal, openApp, openSignedIn, PASSWORD, Script, settled, test } from '../support.ts';

const BROKEN: Record<string, Omit<Script, 'path'>> = {
  'a server error': { status: 500, body: { error: 'ER_CON_COUNT_ERROR' } },
  'an empty record': { body: null },
  'a page of markup': { text: '<html><body>Bad gateway</body></html>' },
  'no answer': { drop: true },
};

for (const [name, answer] of Object.entries(BROKEN)) {
  // The rows leave `path` out; it is added here, so that one answer breaks both the sign-in and
  // the signed-in test.
  const all = { ...answer, path: '*', times: 0 };

  test(`${name}: signing in says so and can be tried again`, async ({ page, world }) => {
    await world.script(all);
    await openApp(page);
    const error = page.locator('ion-modal');

    await page.getByLabel('Número de celular').fill('11900000003');
    await page.getByRole('button', { name: 'Buscar usuário' }).click();
    await expect(error).toContainText('Desculpe, algo deu errado.');
    // Neither the server's own words nor its markup may reach the person: `ER_CON` would come from
    // the first row, `html` from the third.
    await expect(error).not.toContainText(/ER_CON|html|undefined|TEXT\./);
    await leaveModal(page);
    await expect(error).toBeHidden();

    // The search for the user has to succeed once to reach the password. The failure is therefore
    // lifted here and scripted again below, so that each of the two steps meets it.
    await page.request.delete('/backend/script');
    await page.getByRole('button', { name: 'Buscar usuário' }).click();
    await page.getByLabel('Senha').fill(PASSWORD);
    await world.script(all);
    await page.getByRole('button', { name: 'Entrar', exact: true }).click();
    await expect(error).toContainText('Desculpe, algo deu errado.');
    await error.getByRole('button', { name: 'Ok' }).click();
    await expect(error).toBeHidden();
    // What was typed outlives the failure, so trying again takes one tap.
    await expect(page.getByLabel('Senha')).toHaveValue(PASSWORD);
  });

  test(`${name}: whoever is signed in keeps the QR code, and can leave`, async ({ page, world }) => {
    await openSignedIn(page, accounts.step3, () => world.script(all));
    await expect(page.locator('page-new-menu')).toContainText('Minhas informações');

    // Starts the app anew. Nothing in this test takes the script back, so the home and the way out
    // have to do without a proper answer.
    await page.reload();
    await expect(page.locator('page-new-menu')).toContainText('Minhas informações');

    await page.getByRole('button', { name: 'Mais opções' }).click();
    await page.getByRole('button', { name: 'Sair' }).click();
    await page.getByRole('button', { name: 'Sim, certeza' }).click();
    await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  });
}

test('a network that is lost is told, and signing in goes on once it is back', async ({ page, context, world }) => {
  // The error's own files come once the start page stands, and so does what the framework fetches for keys and taps.
  const files = ['page-request-erro', 'ion-modal', 'startFocusVisible'].map((content) =>
    page.waitForResponse(async (answer) => answer.url().includes('chunk-') && (await answer.text()).includes(content)),
  );
  // The waits above are set up before the app opens, because a response that had already come
  // would not be caught.
  await openApp(page);
  await Promise.all(files);
  await settled(page);
  await page.getByLabel('Número de celular').fill(accounts.step3.celular);
  const error = page.locator('ion-modal');
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await expect(error).toContainText('Parece que você está sem internet');
  await error.getByRole('button', { name: 'Ok' }).click();
  await expect(error).toBeHidden();

  await context.setOffline(false);
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await page.getByLabel('Senha').fill(PASSWORD);
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  await expect(page.locator('page-new-menu')).toContainText('Minhas informações');
  // The attempt made offline ended at the search for the user, so the one login is that of the
  // second attempt.
  expect(await world.requests('/usuarios/login')).toHaveLength(1);
});

test('a tab whose page did not come is there at the next visit', async ({ browser, page, world }) => {
  // Seen to fail with version 150 and to pass with 156.
  const isOlder = parseInt(browser.version()) < 156;
  // `parseInt` stops at the first dot: a version such as 150.0.1 gives 150, which is below 156,
  // and the test is skipped.
  test.skip(isOlder, 'An older Chromium asks for a file that failed only after the page was loaded anew');
  await openSignedIn(page, accounts.step3);
  await expect(page.locator('page-new-menu')).toContainText('Minhas informações');
  // File names do not tell which chunk holds the page, so each is fetched and searched for the
  // page's name. The others are passed on from the answer already fetched, without a second
  // request. Set up after the home has come, so that the start itself is not disturbed.
  await page.route('**/chunk-*.js', async (route) => {
    const answer = await route.fetch();
    if ((await answer.text()).includes('page-functionalities')) await route.abort();
    else await route.fulfill({ response: answer });
  });
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Ok' }).click();
  await expect(page.locator('ion-modal')).toBeHidden();
  await page.getByRole('button', { name: 'Início' }).click();
  // A handler may still be at work on a file, and its late error must not fail the test.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await expect(page.getByRole('button', { name: 'Sair' })).toBeVisible();
  // A page that could not be loaded must not sign anyone out.
  expect(await world.requests('/usuarios/logout')).toHaveLength(0);
});

test('who leaves does not wait for a server that never answers', async ({ page, world }) => {
  // Runs before the app's own scripts, so they find the shortened timeouts: 30 s become 1.5 s. The
  // original is held in `timeout` first, or the replacement would call itself.
  await page.addInitScript(() => {
    const timeout = AbortSignal.timeout.bind(AbortSignal);
    AbortSignal.timeout = (ms) => timeout(ms / 20);
  });
  await openSignedIn(page, accounts.step3);
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await page.getByRole('button', { name: 'Sair' }).click();
  // Ten minutes, so the start page below cannot be owed to the answer. Scripted just before the
  // confirmation, when all that leads there has loaded.
  await world.script({ path: '/usuarios/logout', delay: 600_000 });
  await page.getByRole('button', { name: 'Sim, certeza' }).click();
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
});
