/*
 * Drives the settings pages in a browser: photo, push switch, password, profile and consents. What
 * the screen shows is checked against the requests the server received, and for the profile also
 * against the encrypted record in localStorage. Each test prepares the world, opens the home and
 * goes on to the settings from there, and the checks of the page stack count on that order. Small
 * helpers hold back or lose a server answer, so that a test can look at the app in the time
 * between.
 */
import type { Locator, Page } from '@playwright/test';
import { placeIdOf } from '../../backend/world/families.ts';
import { decryptText } from '../../src/app/core/session/passphrase-cipher.ts';
import type { LoginResponse } from '../../src/app/core/session/session-records.ts';
import { environment } from '../../src/environments/environment.ts';
import { PASSWORD, accounts, choosePhoto, doubleTap, expect, frontModal, frontPage, homeOf } from '../support.ts';
import { leaveModal, openAsResponsible, openHome, openPage, settled, stackNames, test, button } from '../support.ts';

const { step4: camila, family: marcos, daughter } = accounts;
const USER = `/usuarios/${camila.id}`;
/**
 * Builds only the body of a refusal; the scripts that use it set no status with it.
 */
const refusal = (message: string) => ({ error: { message } });
/**
 * Goes in by the home's own button and returns once the page is at rest, so that late requests do
 * not disturb the caller's next step.
 */
async function openSettings(page: Page): Promise<Locator> {
  await button(homeOf(page), 'Minha conta').click();
  await expect(button(page.locator('page-settings'), 'Alterar senha')).toBeVisible();
  await settled(page);
  return page.locator('page-settings');
}

/**
 * Reads the message in the front modal and closes it. Waiting until no modal is left keeps the
 * next `frontModal` from finding this one on its way out.
 */
async function told(page: Page, text: string): Promise<void> {
  await expect(frontModal(page)).toContainText(text);
  await leaveModal(page);
  await expect(page.locator('ion-modal')).toHaveCount(0);
}

async function back(page: Page): Promise<void> {
  await button(frontPage(page), 'Voltar').click();
  await settled(page);
}

/**
 * What lies under `signedIn` is a JSON string around encrypted text. It is therefore parsed once
 * in the browser, decrypted here, and parsed a second time to give the record.
 */
async function storedRecord(page: Page): Promise<LoginResponse> {
  const text = await page.evaluate(() => JSON.parse(localStorage.getItem('signedIn')!) as string);
  return JSON.parse(decryptText(text, environment.Storage)) as LoginResponse;
}

/** Keeps the calls to an address from the server until the given function is called. */
async function hold(page: Page, path: string): Promise<() => void> {
  // The empty function is only a start value for the compiler. A promise runs its callback at
  // once, so `release` is the real resolver before it is returned.
  let release = (): void => undefined;
  const released = new Promise<void>((resolve) => (release = resolve));
  // The glob has to match the whole address, so holding `/usuarios/7` does not hold
  // `/usuarios/7/comissao`. The route stays in place after the release, but the promise is then
  // resolved and later calls pass straight through.
  await page.route(`**${path}`, (route) => released.then(() => route.continue()));
  return release;
}

/** Looks at another page and comes back, while the server is slow to say what it has on file. */
async function returnOnSlowLine(page: Page, look: () => Promise<void>): Promise<void> {
  await button(frontPage(page), 'Termos de uso').click();
  await expect(page.locator('page-content')).toContainText('A senha é pessoal.');
  // Held only after the terms have loaded, so that the delay meets just what the settings page
  // asks for when it is shown again.
  const release = await hold(page, USER);
  await button(frontPage(page), 'Voltar').click();
  await expect(page.locator('page-content')).toHaveCount(0);
  // Runs before the release: what it sees must come from what the app already knows, not from a
  // fresh answer.
  await look();
  release();
  await settled(page);
}

test('a passenger reads the terms, takes a photo that the home shows, and deletes the account', async ({
  page,
  world,
}) => {
  await world.patch({ places: { [placeIdOf(camila)]: { comissao: {} } } });
  const home = await openHome(page, camila);
  // The failure meets the first visit, so the first list has no 'Deletar conta'. Coming back from
  // the terms makes the page ask again, and the second list has the row between the other two
  // groups.
  await world.script({ path: '/usuarios/desativar', status: 500 });
  const settings = await openSettings(page);
  await expect(settings).toContainText(/Camila\s*Colégio Monte Verde/);
  const rows = ['Alterar informações', 'Alterar senha', 'Notificações de push', 'Uso de dados'];
  const further = ['Convidar amigos para o app', 'Site', 'Política de Privacidade', 'Termos de uso'];
  await expect(settings.getByRole('listitem')).toHaveText([...rows, ...further]);
  await button(settings, 'Termos de uso').click();
  await expect(page.locator('page-content')).toContainText('A senha é pessoal.');
  await back(page);
  await expect(settings.getByRole('listitem')).toHaveText([...rows, 'Deletar conta', ...further]);

  // The test answers for the site itself. The route belongs to the context and not to the page,
  // because the popup is a page of its own and its first request would slip past a page route.
  await page.context().route(`${environment.site}/**`, (route) => route.fulfill({ body: 'site' }));
  // The wait for the popup starts together with the click; started after it, it could miss the
  // event.
  const [site] = await Promise.all([page.waitForEvent('popup'), button(settings, 'Site').click()]);
  await expect(site).toHaveURL(environment.site);
  await site.close();

  await button(settings, 'Alterar foto').click();
  await choosePhoto(page, () => button(frontModal(page), 'Tirar Foto').click());
  await button(frontModal(page), 'Usar').click();
  // A local preview with a `blob:` or `data:` address would not match.
  await expect(settings.locator('.person img')).toHaveAttribute('src', /^http/);
  // The home lies below, and has not loaded again.
  await expect(home.locator('person-photo img')).toHaveAttribute('src', /^http/);
  // The new photo must also be there while the user's record is still held back.
  await returnOnSlowLine(page, () => expect(settings.locator('.person img')).toHaveAttribute('src', /^http/));

  await button(settings, 'Deletar conta').click();
  await button(frontModal(page), 'Sim, certeza').click();
  await expect(page.locator('page-verify-user')).toBeVisible();
});

test('notifications go off only after a question, and on at once', async ({ page, world }) => {
  await world.patch({ places: { [placeIdOf(camila)]: { comissao: {} } } });
  await openHome(page, camila);
  const answers = [];
  // Three holds are needed, since the one for the user's address does not cover the address below
  // it. Each entry in `answers` is the function that lets its calls go.
  for (const path of ['/usuarios/desativar', `${USER}/comissao`, USER]) answers.push(await hold(page, path));
  await button(homeOf(page), 'Minha conta').click();
  const settings = page.locator('page-settings');
  // Four rows and four further ones: the full list but for 'Deletar conta', whose answer is still
  // held.
  await expect(settings.getByRole('listitem')).toHaveCount(8);
  // The question hides it from screen readers.
  const push = settings.getByRole('switch', { includeHidden: true });
  await push.click();
  await button(frontModal(page), 'Manter ativadas').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  const invitation = button(settings, 'Convidar amigos para o app');
  // Measured while the answers are held, to be compared once they are in.
  const place = await invitation.boundingBox();
  for (const answer of answers) answer();
  // Both late pieces, the row and the school's name, have to be on the page before the second
  // measurement; without this wait the comparison could pass simply because nothing had arrived
  // yet.
  await expect(button(settings, 'Deletar conta')).toBeVisible();
  await expect(settings).toContainText('Colégio Monte Verde');
  expect(await invitation.boundingBox(), 'nothing moves under a finger').toEqual(place);
  await settled(page);

  await push.click();
  // The switch is locked while the question is open, so a second tap cannot ask again.
  await expect(push).toBeDisabled();
  await button(frontModal(page), 'Manter ativadas').click();
  await expect(push).toBeChecked();
  await push.click();
  await button(frontModal(page), 'Desativar').click();
  // Waits for the switch to be unlocked, so that the next line reads the outcome and not a state
  // in between.
  await expect(push).toBeEnabled();
  await expect(push).not.toBeChecked();
  // The user's record is held here, so the switch must show the last choice without help from the
  // server.
  await returnOnSlowLine(page, () => expect(push).not.toBeChecked());

  await world.script({ method: 'PUT', path: USER, body: refusal('Tente mais tarde.') });
  await push.click();
  await told(page, 'Tente mais tarde.');
  await expect(push).toBeChecked();
  await expect(push).toBeEnabled();
  // Just two calls in the whole test: answering 'Manter ativadas', which happened twice, sends
  // nothing.
  expect((await world.requests(USER, 'PUT')).map(({ body }) => body)).toEqual([
    { receberPush: false },
    { receberPush: true },
  ]);
});

test('a changed password signs in, and none is taken that could not', async ({ page, world }) => {
  await openHome(page, camila);
  await button(await openSettings(page), 'Alterar senha').click();
  const form = page.locator('page-change-password');
  // Fills the inputs from the first on, as many as there are texts, and leaves the others as they
  // are. So `submit(PASSWORD)` replaces only the current password, and `submit()` sends the form
  // again unchanged. The double tap must count as one, which the number of requests at the end
  // confirms.
  const submit = async (...texts: string[]): Promise<void> => {
    for (const [at, text] of texts.entries()) await form.locator('input').nth(at).fill(text);
    await doubleTap(button(form, 'Alterar'));
  };
  await submit(PASSWORD, 'abc', 'abc');
  await expect(form).toContainText('digite uma senha válida');
  // The two differ only in the capital M. Like the short password before, this is stopped in the
  // form and adds no request.
  await submit(PASSWORD, 'mar azul', 'Mar azul');
  await expect(form).toContainText('os campos de nova senha devem ser iguais');
  await submit(' x', 'mar azul', 'mar azul');
  await told(page, 'A senha atual está incorreta.');
  // The request does reach the server, which changes the password, but the app sees a broken
  // connection. With `times: 1` the route is gone for the next attempt.
  await page.route(
    `**${USER}/alterarSenha`,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await submit(PASSWORD);
  await leaveModal(page);
  // The old password is no longer the current one on the server, so the same form is refused at
  // first. The app must still arrive at the message of success.
  await submit();
  await told(page, 'Senha alterada com sucesso');
  expect(await stackNames(page)).toEqual(['NewMenuPage', 'SettingsPage']);
  // One for the wrong password, one whose answer was lost, and two for the last submit: the
  // refusal that the lost change caused, and the one that led to success.
  expect(await world.requests(`${USER}/alterarSenha`), 'refused, lost, refused for it, and told').toHaveLength(4);

  // Signs out and in again with the new password, the proof that the server really holds it.
  await openPage(page, 'QuitPage');
  await button(frontModal(page), 'Sim, certeza').click();
  await page.getByLabel('Número de celular').fill(camila.celular);
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  await page.locator('page-login input[type=password]').fill('mar azul');
  await page.keyboard.press('Enter');
  await expect(homeOf(page)).toContainText('Camila');
});

test("a responsible's profile is stored only once the server has taken it", async ({ page, world }) => {
  const path = `/usuarios/${marcos.id}`;
  // Camila gets an address here so that the form can later be refused for using it.
  await world.patch({ users: { [marcos.id]: { apelido: 'Marcão' }, [camila.id]: { email: 'camila@exemplo.com' } } });
  await openAsResponsible(page, marcos, daughter);
  // What the session knows of the person holds also where the fresh record is short.
  await world.script({ path, body: { id: marcos.id, nome: 'Marcos' } });
  const settings = await openSettings(page);
  await expect(settings).not.toContainText(/Convidar|Colégio/);
  // Kept to show below that a refused change leaves the stored record alone, and that an accepted
  // one alters just the changed fields.
  const before = await storedRecord(page);
  const form = page.locator('page-change-info');

  await test.step('leaving during the check of the address sends nothing', async () => {
    await button(settings, 'Alterar informações').click();
    // The answer to the check comes only after the form has gone. A save that carried on
    // regardless would then appear among the PUT requests.
    const release = await hold(page, '/mailer/verify');
    await button(form, 'Alterar').click();
    await button(form, 'Voltar').click();
    await expect(form).toHaveCount(0);
    release();
    await settled(page);
    expect(await world.requests(path, 'PUT')).toEqual([]);
  });

  await button(settings, 'Alterar informações').click();
  await form.getByLabel('Nome', { exact: true }).fill('Marco');
  await form.getByLabel('Apelido').clear();
  await form.getByLabel('E-mail').fill('marco@exemplo.invalid');
  await button(form, 'Alterar').click();
  await expect(form).toContainText('digite um e-mail válido');
  await form.getByLabel('E-mail').fill('camila@exemplo.com');
  await button(form, 'Alterar').click();
  await told(page, 'Este e-mail já está em uso.');
  expect(await storedRecord(page)).toEqual(before);

  // The space inside the address is deliberate: the body expected below has it removed.
  await form.getByLabel('E-mail').fill('marco @exemplo.com');
  await doubleTap(button(form, 'Alterar'));
  await told(page, 'Dados alterados com sucesso.');
  await expect(settings.getByRole('heading', { level: 1 })).toHaveText('Marco');
  expect(await stackNames(page)).toEqual(['NewMenuPage', 'SettingsPage']);
  const changed = { nome: 'Marco', sobrenome: 'Ferreira', email: 'marco@exemplo.com' };
  // `slice(1)` drops the attempt with Camila's address, which was refused. One entry is left, so
  // the double tap sent the change only once.
  expect((await world.requests(path, 'PUT')).slice(1).map(({ body }) => body)).toEqual([changed]);
  expect(await storedRecord(page)).toEqual({ ...before, usuario: { ...before.usuario, ...changed } });
});

test('a consent that is taken back at once ends taken back, also after the page was left', async ({ page, world }) => {
  await world.patch({ dataConsents: { [camila.id]: [13_002] } });
  await openHome(page, camila);
  const settings = await openSettings(page);
  await button(settings, 'Uso de dados').click();
  const consents = page.locator('page-data-usage-authorization');
  const box = (name: string): Locator => consents.getByRole('checkbox', { name });
  await expect(box('fotos e vídeos')).toBeChecked();

  await world.script({ path: '/permissoes/aceitar', body: refusal('Não.') });
  await box('parceiros').click();
  await expect(page.getByText('Falha ao salvar dados...')).toBeVisible();
  await expect(box('parceiros')).toBeChecked();

  // From here on an acceptance hangs until the release, while refusals, which have another
  // address, go through.
  const release = await hold(page, '/permissoes/aceitar');
  // On and off again: the acceptance is held, and taking it back has to wait for it.
  await doubleTap(box('novidades'));
  await box('fotos e vídeos').click();
  await expect(page.getByText('Preferência salva com sucesso.')).toBeVisible();
  // The page is left while the acceptance still hangs, so the refusal that follows it must not
  // depend on the page being open.
  await button(consents, 'Feito!').click();
  await expect(consents).toHaveCount(0);
  release();
  const refused = async () => (await world.requests('/permissoes/recusar', 'PUT')).map(({ body }) => body);
  // The order tells the story: the refusal for the box tapped once went out at once, the one for
  // the box tapped twice only after its acceptance was through. It is polled because the second is
  // sent some time after the release.
  await expect.poll(refused).toEqual([13_002, 13_001].map((permissaoId) => ({ permissaoId, usuarioId: camila.id })));
  await settled(page);
  // Had the held acceptance reached the server after its refusal, a consent would be left here.
  expect((await world.records<{ dataConsents: object }>()).dataConsents).toEqual({ [camila.id]: [] });

  await world.script({ path: '/permissoes', body: refusal('Cadastro em análise.') });
  await openPage(page, 'DataUsageAuthorizationPage', { navDestination: 'ChangePasswordPage' });
  await told(page, 'Cadastro em análise.');
  // The page that could not load its consents must still lead on to the one named in
  // `navDestination`.
  await button(consents, 'Continuar').click();
  // `slice(2)` leaves out the home and the settings page, which have lain below since the start.
  // Polled, because the new page takes a moment to arrive.
  await expect
    .poll(async () => (await stackNames(page)).slice(2))
    .toEqual(['DataUsageAuthorizationPage', 'ChangePasswordPage']);
});
