/*
 * Plays a responsible who chooses the passenger whose trip the app shows. openPassengers signs the
 * family account in and returns the list's page, from which the tests click a name, which posts to
 * ACCESS, or make LIST slow, paused or failing. The thread through them is that a passenger is
 * taken over completely or not at all: a refused choice leaves the stored record alone, and a
 * successful one drops what belonged to the former passenger. Answers have to be scripted before
 * the click that asks for them.
 */
import { Locator, Page } from '@playwright/test';
import { accounts, expect, leaveModal, openSignedIn, Script, settled, test } from '../support.ts';

const ACCESS = '/usuarios/responsavel/acesso';
const LIST = `/usuarios/${accounts.family.id}/passageiros`;
const { daughter, son } = accounts;

/** The passengers' user ids and their ids as passengers lie this far apart. */
const paxId = ({ id }: { id: number }): number => id + 400;

/** The choice of the passenger is a responsible's first home. */
async function openPassengers(page: Page): Promise<Locator> {
  // The family account lands on the choice itself, so no page has to be opened by name.
  await openSignedIn(page, accounts.family);
  const screen = page.locator('page-my-pax');
  // A message may have come at once, and hides the page from screen readers.
  await expect(screen.getByRole('heading', { includeHidden: true })).toHaveText('Compras');
  return screen;
}

/**
 * Gives the raw text of the stored record, or null if there is none, so that two readings can be
 * compared character by character.
 */
const stored = (page: Page): Promise<string | null> => page.evaluate(() => localStorage.getItem('signedIn'));

test('a responsible chooses the passenger whose trip the app shows, and another one later', async ({ page, world }) => {
  await world.patch({ users: { [son.id]: { foto: '/services/tormi/fotos/none' } } });
  const screen = await openPassengers(page);
  await expect(screen.getByRole('listitem')).toHaveText(['Sofia Ferreira', 'Theo Ferreira']);
  // A photo that does not load gives way to the plain picture.
  await expect(screen.locator('img[src="assets/images/avatar-thumb.svg"]')).toHaveCount(2);
  // Exactly one request for the list is allowed, and it must carry the user's own auth.
  expect(await world.requests(LIST)).toMatchObject([{ auth: 'user' }]);
  await expect(screen.getByRole('button', { name: 'Voltar' })).toBeHidden();
  // Before a passenger is chosen there is neither a way back nor a tab bar; the bar appears with
  // the home.
  await expect(page.getByRole('navigation')).toHaveCount(0);

  await screen.getByRole('button', { name: 'Sofia' }).click();
  const home = page.locator('page-new-menu');
  await expect(home).toContainText('Informações de Sofia');
  await expect(page.getByRole('navigation')).toBeVisible();
  // Puts a trip in focus by hand, so that the end of the test can show that changing the passenger
  // removes it.
  await page.evaluate(() => localStorage.setItem('TRAVEL_ON_FOCUS', '901'));

  const question = page.locator('ion-alert');
  // Buying a new trip leads back to the same list, but there a name first raises a question
  // instead of switching at once.
  await home.getByRole('button', { name: 'Comprar nova viagem' }).click();
  await screen.getByRole('button', { name: 'Theo' }).click();
  await expect(question).toContainText('Deseja prosseguir para comprar uma nova viagem para Theo');
  await question.getByRole('button', { name: 'Cancelar' }).click();
  await expect(question).toBeHidden();
  // The one request is the earlier choice of Sofia. Cancelling must not have asked for access to
  // Theo.
  expect(await world.requests(ACCESS)).toHaveLength(1);

  await screen.getByRole('button', { name: 'Theo' }).click();
  await question.getByRole('button', { name: 'Continuar' }).click();
  await expect(home).toContainText('Informações de Theo');
  // Two requests in the order of the choices, Sofia's before Theo's. The body names the passenger
  // by the passenger id, not by the user id.
  expect(await world.requests(ACCESS)).toMatchObject(
    [daughter, son].map((passenger) => ({
      body: { paxId: paxId(passenger), respUsuarioId: accounts.family.id, deviceId: '000', ip: '0.0.0.0.0' },
    })),
  );
  // Nothing of the former passenger's stays on the device.
  expect(await page.evaluate(() => localStorage.getItem('TRAVEL_ON_FOCUS'))).toBeNull();
});

/**
 * The path is left out of the answers because the loop below adds ACCESS to each. A refusal with a
 * text shows that text, and the other failures show the general message.
 */
const refusals: { name: string; answer: Omit<Script, 'path'>; text: string }[] = [
  {
    name: 'refuses',
    answer: { body: { error: { mensagem: 'Fale com a operadora.' } } },
    text: 'Fale com a operadora.',
  },
  { name: 'answers nothing', answer: { body: null }, text: 'Ops' },
  { name: 'answers a record without a token', answer: { body: { usuario: { id: 109 } } }, text: 'Ops' },
  { name: 'fails', answer: { status: 500 }, text: 'Ops' },
  { name: 'is out of reach', answer: { drop: true }, text: 'Ops' },
];

for (const { name, answer, text } of refusals) {
  test(`the present passenger stays when the server ${name}`, async ({ page, world }) => {
    const screen = await openPassengers(page);
    // Read before the answer is scripted, as the measure for what a failed choice must leave
    // untouched.
    const before = await stored(page);
    await world.script({ path: ACCESS, ...answer });
    await screen.getByRole('button', { name: 'Sofia' }).click();
    const message = page.locator('ion-modal');
    await expect(message).toContainText(text);
    await expect(page.locator('loading-component')).toHaveCount(0);
    // The message is up and the loading sign gone by now, so the attempt is over and the record
    // can be compared.
    expect(await stored(page)).toBe(before);

    await message.getByRole('button').first().click();
    await expect(message).toBeHidden();
    // The scripted answer served one request. The same click now gets the normal one, which shows
    // that the failure left the list usable.
    await screen.getByRole('button', { name: 'Sofia' }).click();
    await expect(screen).toHaveCount(0);
    expect((await world.requests(ACCESS)).at(-1)).toMatchObject({ body: { paxId: paxId(daughter) }, status: 200 });
  });
}

test('a storage that fails after the clearing starts the app again', async ({ page }) => {
  const screen = await openPassengers(page);
  await page.evaluate(() => {
    // The original is kept and called with the right this, so other keys are still written and
    // only signedIn fails. The swap comes after the list has opened, so that signing in works with
    // an intact storage.
    const set = Storage.prototype.setItem;
    Storage.prototype.setItem = function (key, value) {
      if (key === 'signedIn') throw new Error('full');
      set.call(this, key, value);
    };
  });
  await screen.getByRole('button', { name: 'Sofia' }).click();
  // A message may still lie over it, under which nothing has a role.
  await expect(page.locator('page-verify-user')).toBeAttached();
  await expect(page.locator('loading-component')).toHaveCount(0);
});

// A single passenger is not chosen automatically; the list still asks. With the empty list the
// loop at the end of the test has nothing to click.
for (const [passengers, text] of [
  [[{ paxId: paxId(son), nome: 'Theo' }], 'Escolha o passageiro.'],
  [[], 'Você ainda não tem passageiros.'],
] as const) {
  test(`a list of ${passengers.length} that takes long comes all the same`, async ({ page }) => {
    // The clock has to be replaced before the app starts its timers, or fastForward could not
    // reach them.
    await page.clock.install();
    let answer = (): void => undefined;
    // The executor runs at once, so answer is already the resolve function when the route is set
    // up. The empty function before it only gives the variable a value.
    const held = new Promise<void>((resolve) => (answer = resolve));
    await page.route(`**${LIST}`, (route) => held.then(() => route.fulfill({ json: passengers })));
    // Listening starts before the page opens, because the request goes out while the page is
    // coming up.
    const asked = page.waitForRequest(`**${LIST}`);
    const screen = await openPassengers(page);
    await asked;
    await expect(page.locator('loading-component')).toHaveCount(1);
    // Eleven seconds pass without real waiting. By then the loading sign must have given way to a
    // notice, although the request is still open.
    await page.clock.fastForward(11_000);
    await expect(page.locator('loading-component')).toHaveCount(0);
    await expect(screen).toContainText('A lista de passageiros está demorando.');
    // The late answer is still used: it brings the list in although the page had already reported
    // the delay.
    answer();
    await expect(screen).toContainText(text);
    for (const { nome } of passengers) {
      await screen.getByRole('button', { name: nome }).click();
      await expect(page.locator('page-new-menu')).toContainText(`Informações de ${nome}`);
    }
  });
}

test('a list that is paused, refused or failed can be asked for again', async ({ page, world }) => {
  await world.patch({ paused: { listagemPassageiros: 'Voltamos já.' } });
  const screen = await openPassengers(page);
  const message = page.locator('ion-modal');
  await expect(message).toContainText('Voltamos já.');
  await message.getByRole('button', { name: 'Tentar novamente' }).click();
  // Trying again must really ask the server, not just show the old text once more, so the test
  // waits for at least three permission requests.
  await expect.poll(async () => (await world.requests('/verificarPermissao')).length).toBeGreaterThan(2);
  // The message goes, and comes again with the answer.
  await settled(page);
  // One message, not two on top of each other.
  await expect(message).toHaveCount(1);
  await expect(message).toContainText('Voltamos já.');
  await leaveModal(page);
  await expect(message).toBeHidden();

  await world.patch({ paused: { listagemPassageiros: null } });
  // The two answers are used up in this order, which the loop follows: first the refusal with its
  // own text, then the plain failure. After them the list loads normally.
  await world.script({ path: LIST, body: { error: { message: 'Conta em análise.' } } }, { path: LIST, status: 500 });
  for (const text of ['Conta em análise.', 'Ops']) {
    await screen.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(message).toContainText(text);
    await message.getByRole('button').first().click();
    await expect(message).toBeHidden();
  }
  await screen.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(screen.getByRole('listitem')).toHaveCount(2);

  await screen.getByRole('button', { name: 'Sair' }).click();
  // Leaving asks for confirmation first, and the test stops at that question.
  await expect(message.getByRole('button', { name: 'Sim, certeza' })).toBeVisible();
});
