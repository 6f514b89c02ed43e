/*
 * Drives the home in a browser: what different accounts see on it, what its entries, search, trip
 * switch and PIX button do, and how it copes with pauses, refusals, errors, slow answers and a
 * lost network. Tests open it with openHome, openAsResponsible or openSignedIn and steer the
 * backend by world.patch, which changes its data, or world.script, which sets the coming answers
 * for a path. A script must stand before the request it is meant for, and world.requests tells
 * afterwards what was really asked.
 */
import type { Page } from '@playwright/test';
import { placeIdOf } from '../../backend/world/families.ts';
import {
  accounts,
  callSession,
  expect,
  homeEntry,
  homeOf,
  leaveModal,
  openAsResponsible,
  openHome,
  openPage,
  openSignedIn,
  setSession,
  settled,
  tap,
  tapEntry,
  test,
} from '../support.ts';

/**
 * The star stands for the user's id, so one script fits whichever account a test signs in.
 */
const MENU = '/usuarios/*/menu';

/**
 * Waits until no loading sign is left. It also passes when loading has not begun yet, so call it
 * after the step that starts the loading has taken effect.
 */
async function loaded(page: Page): Promise<void> {
  await expect(page.getByRole('status', { name: 'Carregando' })).toHaveCount(0);
}

test.describe('the home of', () => {
  // Each row holds an account's key, which is also the test's name, then the texts its home must
  // show and those it must not.
  const cases: [keyof typeof accounts, string[], string[]][] = [
    [
      'step1',
      ['Lucas', 'Você esta na viagem: Porto Seguro', 'Próximo passo: faça sua inscrição', 'em Porto Seguro'],
      ['PIX', 'Minha reunião'],
    ],
    ['step2', ['Próximo passo: preencher dados do responsável'], ['Em lista de espera']],
    ['step3', ['STATUS DA SUA VIAGEM', 'Aguardando responsável'], ['dias!']],
    ['step4', ['Aguardando pagamento', 'Copiar código PIX'], ['Pedido pendente']],
    [
      'step5',
      ['Faltam 18 dias!', 'Enviar documentos', 'Minha reunião FALTAM 12 DIAS', 'Preparativos'],
      ['STATUS', 'PIX', 'Prencher ficha médica'],
    ],
    ['waiting', ['Em lista de espera', 'Proposta'], ['STATUS']],
    ['frozen', ['Faltam 163 dias!', 'Meu pedido, bloqueado'], ['Enviar documentos', 'A Tavrin, bloqueado']],
    ['twoTrips', ['Porto Seguro', 'Minhas Viagens'], ['Enviar documentos']],
    ['teacher', ['Renata', 'Sou professor'], ['Meus passageiros']],
  ];
  for (const [name, shown, hidden] of cases) {
    test(name, async ({ page }) => {
      const home = await openHome(page, accounts[name]);
      // The texts to be shown come first because they wait for the menu. The hidden ones would be
      // absent from an unfinished home too.
      for (const text of shown) await expect(home).toContainText(text);
      for (const text of hidden) await expect(home).not.toContainText(text);
      await expect(home).not.toContainText(/TEXT\.|undefined|\[object/);
    });
  }

  test('a responsible, about the passenger he chose', async ({ page }) => {
    // His own name, Marcos, stands beside texts about Sofia: he stays the person signed in while
    // the trip shown is hers.
    const home = await openAsResponsible(page, accounts.family, accounts.daughter);
    for (const text of [
      'Marcos',
      'STATUS DA VIAGEM da Sofia',
      'Próximo passo: finalizar pagamento',
      'Viagem da Sofia',
      'Informações de Sofia',
      'Meus passageiros',
    ]) {
      await expect(home).toContainText(text);
    }
    await expect(page.getByRole('navigation')).toBeVisible();
  });

  test('a responsible whose payments are overdue', async ({ page }) => {
    await openAsResponsible(page, accounts.family, accounts.son);
    // toHaveText compares the whole text, so a plain name means that the entry is open. Only
    // Preparativos carries the addition that it is blocked.
    await expect(homeEntry(page, 'Boletos')).toHaveText('Boletos');
    await expect(homeEntry(page, 'Meu pedido')).toHaveText('Meu pedido');
    await expect(homeEntry(page, 'Preparativos')).toHaveText('Preparativos, bloqueado');
    // A blocked entry still takes the click, and answers with the reason instead of its page.
    await homeEntry(page, 'Preparativos').click();
    await expect(page.locator('ion-modal')).toContainText('Olá Marcos,');
    await expect(page.locator('ion-modal')).toContainText('constam boletos vencidos');
  });
});

test('a responsible without a password of her own is invited to create one', async ({ page }) => {
  await openAsResponsible(page, accounts.newPassword, accounts.helenasSon);
  const invitation = page.locator('ion-modal');
  await expect(invitation).toContainText('O Tavrin APP foi atualizado!');
  await invitation.getByRole('button', { name: 'Já tenho uma senha' }).click();
  await expect(invitation).toHaveCount(0);

  // Saying that a password exists closes the invitation for now only. Leaving the tab and coming
  // back brings it up again.
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await page.getByRole('button', { name: 'Início' }).click();
  await invitation.getByRole('button', { name: 'Criar nova senha' }).click();
  await expect(page.locator('page-create-responsible-password')).toBeVisible();
});

test('an entry waits while selling is paused, and opens once it goes on', async ({ page, world }) => {
  await openHome(page, accounts.step5);
  // The pause is set after the home has loaded, so it meets the entry and not the home itself.
  await world.patch({ paused: { proposta: 'As vendas voltam às 14h.' } });
  const message = page.locator('ion-modal');

  await homeEntry(page, 'Meu pedido').click();
  await expect(message).toContainText('As vendas voltam às 14h.');
  await leaveModal(page);
  await expect(message).toHaveCount(0);
  // Closing the message gives the entry up: the home settles and the message does not return by
  // itself.
  await loaded(page);
  await expect(message).toHaveCount(0);

  await homeEntry(page, 'Meu pedido').click();
  await message.getByRole('button', { name: 'Tentar novamente' }).click();
  // The message goes, and comes again with the answer.
  await settled(page);
  await expect(message).toContainText('As vendas voltam às 14h.');
  // The retry remembers which entry was asked for. Under the pause it brings the message back, and
  // after the pause it goes on to the entry's page without another click on the home.
  await world.patch({ paused: { proposta: null } });
  await message.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.locator('page-new-sub-menu')).toBeAttached();
  await expect(page.getByRole('navigation')).toHaveCount(0);
});

test('a home that is closed without a word can be asked again', async ({ page, world }) => {
  // The answer closes the home but holds no text to show. A message must appear all the same, and
  // after it a way to try again.
  await world.script({ path: '/verificarPermissao', body: { ativo: false } });
  await openSignedIn(page, accounts.step1);
  await expect(page.locator('ion-modal')).toBeVisible();
  await leaveModal(page);
  await homeOf(page).getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(homeEntry(page, 'Proposta')).toBeVisible();
});

test('the choice of the passenger waits for the tab it belongs to', async ({ page }) => {
  const other = page.locator('page-functionalities');
  // Each script file is fetched and read before it is passed on. The home's file is held until the
  // other tab is on screen, which forces the order this test is about.
  await page.route('**/chunk-*.js', async (route) => {
    const response = await route.fetch();
    // The home's own file comes last.
    if (/page-new-menu\W\]/.test(await response.text())) await other.waitFor();
    await route.fulfill({ response });
  });
  await openSignedIn(page, accounts.family);
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await other.waitFor();
  await page.waitForLoadState('networkidle');
  // With the network quiet the home's file has arrived too, and the choice of the passenger must
  // not have pushed itself over the tab now open.
  await expect(other).toBeVisible();
  await page.getByRole('button', { name: 'Início' }).click();
  // Files that are still fetched in advance are of no concern any more.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await page.getByRole('button', { name: 'Sofia' }).click();
  await expect(homeEntry(page, 'A Tavrin')).toBeVisible();
});

test('a closed home says so and opens at the next try', async ({ page, world }) => {
  await world.patch({ paused: { menu: 'Voltamos já.' } });
  await openSignedIn(page, accounts.step1);
  const message = page.locator('ion-modal');
  await expect(message).toContainText('Voltamos já.');
  // The pause is noticed before the menu is asked for, so no menu request may have been sent.
  expect(await world.requests(`/usuarios/${accounts.step1.id}/menu`)).toEqual([]);

  await leaveModal(page);
  await expect(message).toHaveCount(0);
  await world.patch({ paused: { menu: null } });
  await homeOf(page).getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(homeEntry(page, 'Proposta')).toBeVisible();
  // The text of the pause must not linger on the home once it has loaded.
  await expect(homeOf(page)).not.toContainText('Voltamos já.');
});

test('a frozen entry tells whom to call, also when the search found it', async ({ page }) => {
  const home = await openHome(page, accounts.frozen);
  const modal = page.locator('ion-modal');
  await homeEntry(page, 'Preparativos').click();
  await expect(modal).toContainText('Ops, peça para que seu responsável entre em contato com o nosso SAC:');
  await modal.getByRole('button', { name: 'Ok' }).click();
  await expect(modal).toHaveCount(0);

  await home.getByRole('button', { name: 'Buscar no menu' }).click();
  await modal.getByRole('searchbox').fill('preparativos');
  // The search must not be a way around the block. The exact name picks the entry itself and not a
  // longer result that contains the word.
  await modal.getByRole('button', { name: 'Preparativos', exact: true }).click();
  await expect(modal).toContainText('Olá Gustavo,');
});

test('the PIX code is copied, or it is said that it was not', async ({ page, context }) => {
  // Copying and reading back both need the browser's permission, and the test reads the clipboard
  // to see what really arrived.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const home = await openHome(page, accounts.step4);
  await home.getByRole('button', { name: 'Copiar código PIX' }).click();
  await expect(page.locator('ion-toast')).toContainText('Código PIX copiado com sucesso.');
  // The pattern fixes the start, one part in the middle and the closing four hexadecimal digits,
  // and leaves the rest open.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^00020126.*54072890\.00.*6304[\dA-F]{4}$/);
  // Waits for the first success notice to go. Otherwise the check at the end could mistake it for
  // one from the failed attempt.
  await expect(page.locator('ion-toast')).toHaveCount(0);

  // Both ways of copying are made to fail, so that the second one cannot quietly succeed when the
  // first is refused.
  await page.evaluate(() => {
    navigator.clipboard.writeText = () => Promise.reject(new Error());
    document.execCommand = () => false;
  });
  await home.getByRole('button', { name: 'Copiar código PIX' }).click();
  await expect(page.locator('ion-modal')).toContainText('Ops');
  await expect(page.locator('ion-toast')).toHaveCount(0);
});

test('the search makes room for itself and leads through the lists below the entries', async ({ page }) => {
  const home = await openHome(page, accounts.step5);
  const search = home.getByRole('button', { name: 'Buscar no menu' });
  const modal = page.locator('ion-modal');
  await search.click();
  await expect(search).toHaveCount(0);
  await modal.getByRole('button', { name: 'Fechar' }).click();
  // Focus returns to the button that opened the search, both after its close button and after
  // leaving it the other way. The key press below relies on that.
  await expect(search).toBeFocused();

  await search.press('Enter');
  await leaveModal(page);
  await expect(search).toBeFocused();

  await search.click();
  await modal.getByRole('searchbox').fill('qr');
  // The result's name shows the way to it, from the entry to the item in its list. That list's
  // page stays attached beneath the one opened.
  await modal.getByRole('button', { name: 'Minhas informações > Meu QR Code' }).click();
  await expect(page.locator('page-my-qr-code')).toBeVisible();
  await expect(page.locator('page-new-sub-menu')).toBeAttached();
});

test('the other trip takes over, whatever the first one still answers', async ({ page, world }) => {
  const home = await openHome(page, accounts.twoTrips);
  // Reads the unfinished medical form from the device, or null once it has been removed.
  const draft = (): Promise<string | null> => page.evaluate(() => localStorage.getItem('medicalTemp'));
  await page.evaluate(() => localStorage.setItem('medicalTemp', '{"peso":60}'));
  // Chooses a trip, confirms it and waits until the window is closed and the home has loaded, so
  // the next step starts from a settled page.
  const switchTo = async (trip: string): Promise<void> => {
    await home.getByRole('button', { name: 'Minhas Viagens' }).click();
    const modal = page.locator('ion-modal');
    await modal.getByText(trip).click();
    await modal.getByRole('button', { name: 'Trocar viagem' }).click();
    await expect(modal).toHaveCount(0);
    await loaded(page);
  };

  // Porto Seguro is the trip already shown. Choosing it again changes nothing, so the draft must
  // survive; the real change further down removes it.
  await switchTo('Porto Seguro');
  expect(await draft()).toBe('{"peso":60}');

  await world.script({ path: MENU, delay: 4000 });
  // The two events make the home renew itself as after a lost connection, while the network in
  // fact stays up. This request meets the delayed answer.
  await page.evaluate(() => {
    for (const event of ['offline', 'online']) window.dispatchEvent(new Event(event));
  });
  await expect(home).toContainText('Atualizando…');
  // The slow answer is the first trip's.
  const path = `/usuarios/${accounts.twoTrips.id}/menu`;
  // The slow request must have been sent before the trip is changed. Otherwise the change could
  // use up the delayed answer itself.
  await expect.poll(() => world.requests(path)).toHaveLength(3);
  await switchTo('TVR4109');
  await expect(home).toContainText('Você esta na viagem: Gramado');
  await expect(home).not.toContainText('Atualizando…');
  expect(await draft()).toBeNull();

  // Waits for the late answer of the first trip to be finished, and only then looks again whether
  // Gramado is still shown.
  await expect.poll(async () => (await world.requests(path)).every(({ status }) => status === 200)).toBe(true);
  await expect(home).toContainText('Você esta na viagem: Gramado');
  const asked = (await world.requests(path)).map(({ query }) => query['viagemId']);
  // The four requests in turn: the opening without a trip, the choice of Porto Seguro, the renewal
  // of it, and the change to Gramado.
  expect(asked).toEqual([undefined, '901', '901', '903']);
});

test('back at the home, what is known can be used while it is renewed', async ({ page, world }) => {
  const home = await openHome(page, accounts.teacher);
  const status = await home.locator('.status').innerText();
  await homeEntry(page, 'Sou professor').click();
  await settled(page);
  // Eight seconds keep the renewal open long enough to read the old status and open another entry
  // meanwhile.
  await world.script({ path: MENU, delay: 8000 });
  await tap(page, 'Voltar');
  await expect(home).toContainText('Atualizando…');
  // Read once and without waiting: the earlier status has to be there already, not come back with
  // the answer.
  expect(await home.locator('.status').innerText()).toBe(status);
  await tapEntry(page, 'A Tavrin', 'Segurança');
  await expect(page.locator('page-conteudo')).toContainText('Segurança');
  // The entry that was opened before is about the destination, this page is not.
  expect((await world.requests('/tavrin/conteudo/3')).map(({ query }) => query)).toEqual([{}]);
});

test('a trip that does not load is not mistaken for the one before', async ({ page, world }) => {
  const home = await openHome(page, accounts.twoTrips);
  // One failure, which meets the change of the trip. The retry at the end gets the normal answer.
  await world.script({ path: MENU, status: 500 });
  await home.getByRole('button', { name: 'Minhas Viagens' }).click();
  await page.locator('ion-modal').getByText('TVR4109').click();
  await page.locator('ion-modal').getByRole('button', { name: 'Trocar viagem' }).click();
  await expect(home).toContainText('Não foi possível carregar as informações.');
  // Entries of the former trip must be gone as well, since they would lead to the wrong trip. Just
  // the person's own information stays.
  await expect(home.getByRole('listitem')).toHaveText(['Minhas informações']);
  await expect(home).not.toContainText('Porto Seguro');
  await home.getByRole('button', { name: 'Minhas Viagens' }).click();
  // The choice holds although its menu failed, so the retry loads Gramado and does not fall back
  // to Porto Seguro.
  await expect(page.locator('ion-modal').getByLabel('TVR4109')).toBeChecked();
  await leaveModal(page);
  await home.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(home).toContainText('Você esta na viagem: Gramado');
});

test('tickets that cannot be had leave the home usable, and say so', async ({ page, world }) => {
  await openHome(page, accounts.step5);
  const path = '/usuarios/passeiosBaladas/pacotes';
  // Two answers count as having nothing to sell: an empty list of trips, and a trip that comes
  // without packages.
  const empty = [[], [{ checkinId: 7 }]].map((viagensPacotes) => ({ body: { viagensPacotes } }));
  for (const script of [...empty, { status: 500 }, { drop: true }]) {
    await world.script({ path, ...script });
    await homeEntry(page, 'Opcionais').last().click();
    const modal = page.locator('ion-modal');
    // Answers with a body are valid but empty and get the friendly text; the error and the dropped
    // connection get the general one.
    await expect(modal).toContainText('body' in script ? 'Ainda não há opcionais à venda' : 'Ops');
    await modal.getByRole('button', { name: 'Ok' }).click();
    await expect(modal).toHaveCount(0);
  }
  // When the server gives a reason, that text is shown in place of the two used above.
  await world.script({ path, body: { error: { message: 'As festas abrem em maio.' } } });
  await homeEntry(page, 'Opcionais').last().click();
  await expect(page.locator('ion-modal')).toContainText('As festas abrem em maio.');
});

test.describe('a home that cannot load', () => {
  const failed = 'Não foi possível carregar as informações.';
  const refusal = { error: { message: 'A sua viagem está em revisão.' } };
  // Each row holds a name, the scripted answer, the text of the message or null for none, and the
  // text expected on the home.
  const cases: [string, object, string | null, string][] = [
    ['a refusal', { body: refusal }, 'A sua viagem está em revisão.', ''],
    ['a refusal about a trip', { body: { ...refusal, params: { status: 7 } } }, 'A sua viagem está em revisão.', ''],
    ['an error', { status: 500, body: 'stack' }, null, failed],
    ['no answer', { drop: true }, null, failed],
    ['an answer without a trip', { body: {} }, null, failed],
  ];
  for (const [name, script, message, text] of cases) {
    test(name, async ({ page, world }) => {
      await world.script({ path: MENU, ...script });
      await openSignedIn(page, accounts.step3);
      const home = homeOf(page);
      const modal = page.locator('ion-modal');
      // A refusal with a text must be closed before the home can be used. The other failures show
      // no message and tell it on the home itself.
      if (message) {
        await expect(modal).toContainText(message);
        await modal.getByRole('button', { name: 'Ok' }).click();
      }
      await expect(home).toContainText(text);
      await expect(modal).toHaveCount(0);
      await expect(home.getByRole('listitem')).toHaveText(['Minhas informações']);
      // The failure was scripted for one request, so trying again gets the real menu, and the
      // retry button leaves with the error.
      await home.getByRole('button', { name: 'Tentar novamente' }).click();
      await expect(homeEntry(page, 'Proposta')).toBeVisible();
      await expect(home.getByRole('button', { name: 'Tentar novamente' })).toHaveCount(0);
    });
  }
});

test("without a menu a responsible finds her own code, not the passenger's", async ({ page, world }) => {
  await world.script({ path: MENU, status: 500 });
  const home = await openAsResponsible(page, accounts.family, accounts.daughter);
  // With a menu this account reads 'Informações de Sofia'. Without one the entry keeps the wording
  // for the person who is signed in.
  await expect(home.getByRole('listitem')).toHaveText(['Minhas informações']);
});

test('pulling the home down loads it anew', async ({ page, world }) => {
  const home = await openHome(page, accounts.step3);
  await expect(home.locator('ion-refresher')).toBeAttached();
  // The order is added after the home has loaded, so the new status can only appear through
  // another load.
  const order = { id: 1, kind: 'trip', placeId: placeIdOf(accounts.step3), statusId: 858 };
  await world.patch({ orders: { 1: order } });
  // The pull is sent as touch events through the browser's debugging protocol, which Playwright
  // offers for Chromium only.
  const touch = await page.context().newCDPSession(page);
  const move = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number): Promise<unknown> =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] });
  // The pull goes from 200 to 500 in 30 moves of 10 pixels. If the new status does not come within
  // two seconds, the whole gesture is repeated, starting with a fresh touch.
  await expect(async () => {
    await move('touchStart', 200);
    for (let y = 210; y <= 500; y += 10) await move('touchMove', y);
    await move('touchEnd');
    await expect(home).toContainText('Aguardando pagamento', { timeout: 2000 });
  }).toPass();
});

test('without a network the last home stays, and it loads by itself once the network is back', async ({
  page,
  context,
}) => {
  const home = await openHome(page, accounts.step5);
  // On a phone the app's own files are always at hand; a browser has those of the tabs that were opened.
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await expect(page.getByRole('button', { name: 'Sair' })).toBeVisible();
  await page.getByRole('button', { name: 'Início' }).click();
  // The countdown shows that the home is complete again, so the position measured next is the
  // final one.
  await expect(home).toContainText('Faltam 18 dias!');
  const place = () => homeEntry(page, 'Preparativos').boundingBox();
  const before = await place();
  // This cuts the whole browser context off, not just the backend, so files not yet loaded cannot
  // be fetched either.
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await page.getByRole('button', { name: 'Início' }).click();
  await expect(home).toContainText('Sem conexão com a internet!');
  await expect(home).toContainText('Minha reunião');
  // Nothing moves under a finger.
  expect(await place()).toEqual(before);

  // Nothing is clicked from here on: the return of the network alone must clear the notice.
  await context.setOffline(false);
  await expect(home).not.toContainText('Sem conexão com a internet!');
  await expect(home).toContainText('Faltam 18 dias!');
});

for (const name of ['NewMenuPage', 'MenuPage']) {
  test(`${name}, opened by name above another page, has the tab bar`, async ({ page }) => {
    await openHome(page, accounts.step3);
    const bar = page.getByRole('navigation', { name: 'Principal' });
    // The mark is set before either home is opened by name, so the last check can tell which of
    // the two clears it.
    await setSession(page, { voucher: true });
    await openPage(page, 'MyQrCodePage');
    await expect(bar).toBeHidden();
    await openPage(page, name);
    await loaded(page);
    await bar.getByRole('button', { name: 'Mais opções' }).click();
    await bar.getByRole('button', { name: 'Início' }).click();
    await loaded(page);
    await expect(bar).toBeVisible();
    // Pages below stay in the document, so the last button belongs to the page on top. The exact
    // name keeps out 'Voltar para a Home' on the code page.
    await page.getByRole('button', { name: 'Voltar', exact: true }).last().click();
    await expect(page.getByRole('heading', { name: 'Meu QR Code' })).toBeVisible();
    await expect(bar).toBeHidden();
    // Who has given up a voucher is offered the ways to pay in the app, until the older home is seen.
    expect(await callSession(page, 'getCustom', 'voucher')).toBe(name === 'NewMenuPage');
  });
}

test('the focus starts at the heading of each page, also of one that loads under the overlay', async ({ page }) => {
  const home = await openHome(page, accounts.step3);
  await expect(home.locator('h1')).toBeFocused();
  // Enter is used in place of a click, so the page is reached as someone with a keyboard would
  // reach it.
  await homeEntry(page, 'A Tavrin').press('Enter');
  const heading = page.locator('page-new-sub-menu :is(h1, h2):focus');
  // The locator matches only a focused heading, so waiting for its style also proves where the
  // focus went. The heading shows no outline, as it is no control.
  await expect(heading).toHaveCSS('outline-style', 'none');
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().press('Enter');
  await expect(home.locator('h1')).toBeFocused();
});
