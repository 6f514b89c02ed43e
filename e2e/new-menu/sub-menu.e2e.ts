/*
 * Drives the submenu page, the menu search, the trip selection and the note modal in a browser,
 * each time on top of an opened home. The constants form one menu tree that the list and search
 * tests hand over as parameters, and pageParams holds the link targets which its entries name by
 * key. Where the result of a modal matters, answerOf catches it from the dismiss event in the
 * document and hands it back to the test.
 */
import type { Page } from '@playwright/test';
import { accounts, expect, openHome, openPage, test } from '../support.ts';

/**
 * `params.link` is a key into pageParams, not an address: 'contrato' leads to the logo picture,
 * which is what the popup check of the first test looks for.
 */
const contract = {
  id: 11,
  controller: 'ContractLink',
  descricao: 'Contrato',
  icone: 'doc',
  params: { link: 'contrato' },
};
/**
 * The spread keeps the controller ContractLink, so the id, the description and the link key are
 * what tell the three link entries apart.
 */
const guide = { ...contract, id: 12, descricao: 'Guia de embarque', params: { link: 'guia' } };
/**
 * Its key leads to a javascript: address in pageParams, for which the first test expects a message
 * and no new tab.
 */
const broken = { ...contract, id: 13, descricao: 'Aditivo', params: { link: 'aditivo' } };
const kit = { id: 70, controller: 'GiftIntroPage', descricao: 'Kit exclusivo', icone: 'giftBox' };
const noProposal = { id: 1, controller: 'NoProposalPage', descricao: 'Minha proposta', icone: 'sad' };
const param = {
  id: 35,
  controller: 'Preparations',
  descricao: 'Preparativos',
  subMenu: [contract, guide, broken, kit, noProposal],
};

/** The links lead to this app's own pictures: the tests have no other network. */
function pageParams(page: Page): object {
  // Resolved against the current address of the page, so the app has to be open already; on a
  // blank page the URL constructor would throw.
  const address = (name: string): string => new URL(`assets/images/${name}.svg`, page.url()).href;
  return {
    viagemId: 902,
    status: 0,
    contrato: address('logo'),
    guia: address('empty'),
    aditivo: 'javascript:alert(1)',
  };
}

/** What the next modal is closed with. */
async function answerOf(page: Page, act: () => Promise<void>): Promise<unknown> {
  // The listener has to stand before `act` runs, or a modal that closes at once would be missed.
  // The promise is parked on window instead of being returned, because evaluate waits for a
  // returned promise and this one can't settle until `act` has run.
  await page.evaluate(() => {
    // `once` removes the listener after the first dismissal, so a later call gets its own event.
    // Missing data becomes null, which lets the tests check for a single value when nothing was
    // chosen.
    const closed = new Promise((resolve) =>
      document.addEventListener('ionModalDidDismiss', (event) => resolve((event as CustomEvent).detail.data ?? null), {
        once: true,
      }),
    );
    Object.assign(window, { modalAnswer: closed });
  });
  await act();
  // This time the promise is returned, so evaluate waits for the dismissal. The data arrives as a
  // serialised copy, to be compared by value.
  return page.evaluate(() => (window as unknown as { modalAnswer: Promise<unknown> }).modalAnswer);
}

test('a list of the home leads to messages, links and pages, and back', async ({ page }) => {
  await openHome(page, accounts.step5);
  await openPage(page, 'NewSubMenuPage', { param, pageParams: pageParams(page) });
  await expect(page.getByRole('heading', { name: 'Preparativos' })).toBeVisible();
  const message = page.locator('ion-modal');

  await page.getByRole('button', { name: 'Kit exclusivo' }).click();
  await expect(message.getByRole('heading', { name: 'Ficha médica' })).toBeVisible();
  await expect(message).toContainText(
    'Para solicitar o kit é necessário que o seu responsável preencha a ficha médica.',
  );
  await message.getByRole('button', { name: 'Ok' }).click();
  await expect(message).toHaveCount(0);

  // The wait for the popup starts before the click, since an event that fires earlier than the
  // wait would be lost.
  const tab = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Contrato' }).click();
  await expect(await tab).toHaveURL(/\/assets\/images\/logo\.svg$/);

  await page.getByRole('button', { name: 'Aditivo' }).click();
  await expect(message).toBeVisible();
  await message.getByRole('button', { name: 'Ok' }).click();
  await expect(message).toHaveCount(0);
  // The two pages are the app and the tab of the contract, so the javascript: link has opened
  // nothing.
  expect(page.context().pages()).toHaveLength(2);

  await page.getByRole('button', { name: 'Minha proposta' }).click();
  await expect(page.getByRole('heading', { name: 'Parece que você ainda não tem uma proposta' })).toBeVisible();
  // Stacked pages can each hold a 'Voltar' button, so the button is looked up within the page that
  // is to be left.
  await page.locator('page-no-proposal').getByRole('button', { name: 'Voltar' }).click();
  await page.locator('page-new-sub-menu').getByRole('button', { name: 'Voltar' }).click();
  await expect(page.getByRole('navigation')).toBeVisible();
  await expect(page.locator('page-new-sub-menu')).toHaveCount(0);
});

test('the picture makes room while the list is scrolled', async ({ page }) => {
  await openHome(page, accounts.step5);
  // The index replaces the id of the kit. Names are matched by substring, yet 'Item 0' finds one
  // button, because no label from 'Item 1' to 'Item 19' contains it.
  const subMenu = Array.from({ length: 20 }, (_, id) => ({ ...kit, id, descricao: `Item ${id}` }));
  await openPage(page, 'NewSubMenuPage', { param: { ...param, subMenu }, pageParams: {} });
  const first = page.getByRole('button', { name: 'Item 0' });
  const drawing = page.locator('page-new-sub-menu .picture > div');
  await expect(first).toBeInViewport();
  await expect(drawing).toHaveCSS('opacity', '1');
  // Scrolling to the last of the 20 entries takes the drawing from opacity 1 to 0, while the
  // heading has to stay in view.
  await page.getByRole('button', { name: 'Item 19' }).scrollIntoViewIfNeeded();
  await expect(first).not.toBeInViewport();
  await expect(drawing).toHaveCSS('opacity', '0');
  await expect(page.getByRole('heading', { name: 'Preparativos' })).toBeInViewport();
});

test('a list that is opened again stands right above the home', async ({ page }) => {
  await openHome(page, accounts.step5);
  await openPage(page, 'NewSubMenuPage', { param, pageParams: {} });
  await openPage(page, 'NoProposalPage');
  // The stack was home, list, NoProposalPage. Opened with removePage, the list is there once and
  // the page above it is gone, so a single 'Voltar' reaches the home.
  await openPage(page, 'NewSubMenuPage', { param, pageParams: {}, removePage: true });
  await expect(page.locator('page-new-sub-menu')).toHaveCount(1);
  await expect(page.locator('page-no-proposal')).toHaveCount(0);
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect(page.getByRole('navigation')).toBeVisible();

  // Whoever opens it again may not know which list it was.
  await openPage(page, 'NoProposalPage');
  // Without `param` there is nothing to list, so the bare home is expected: no new list, and the
  // page that lay on top is gone too.
  await openPage(page, 'NewSubMenuPage', { removePage: true });
  await expect(page.getByRole('navigation')).toBeVisible();
  await expect(page.locator('page-new-sub-menu, page-no-proposal')).toHaveCount(0);
});

test('the search finds an entry, which opens by itself', async ({ page }) => {
  await openHome(page, accounts.step5);
  // One entry has children, which the search reports as 'parent > child', and the other is a leaf
  // with an accent in its name.
  const menu = { menuSuperior: [param, { id: 2, controller: 'Destiny', descricao: 'Saúde' }] };
  await openPage(page, 'NewMenuSearchModalPage', { menu, top: 200 });
  const search = page.getByLabel('Pesquisar no menu');
  const results = page.locator('ion-modal').getByRole('listitem');
  await expect(search).toBeFocused();
  await expect(results).toHaveCount(0);
  // Typed in lower case and without the accent, it still has to find 'Saúde'.
  await search.fill('saude');
  await expect(results).toHaveText(['Saúde']);
  await search.fill('guia');
  await expect(results).toHaveText(['Preparativos > Guia de embarque']);
  const option = await answerOf(page, () => results.getByRole('button').click());
  // The modal closes with the whole entry and its parent, the same fields that optionNavigate
  // takes below.
  expect(option).toEqual({ name: 'Preparativos > Guia de embarque', entry: guide, parent: param });

  // The first entry with the same controller is the contract.
  const tab = page.waitForEvent('popup');
  await openPage(page, 'NewSubMenuPage', {
    param,
    pageParams: pageParams(page),
    optionNavigate: { name: '', entry: guide, parent: param },
  });
  // empty.svg is the target of the guide; logo.svg would mean that the entry had been looked up by
  // its controller alone.
  await expect(await tab).toHaveURL(/\/assets\/images\/empty\.svg$/);
  await expect(page.getByRole('heading', { name: 'Preparativos' })).toBeVisible();
});

test('the search is left without a choice', async ({ page }) => {
  await openHome(page, accounts.step5);
  const modal = page.locator('ion-modal');
  // The ways out are functions, so that answerOf can set up its listener before it runs one. The
  // result of goBack is dropped to fit the Promise<void> that answerOf takes.
  for (const leave of [
    () => modal.getByRole('button', { name: 'Fechar' }).click(),
    () => modal.locator('.beside').click({ position: { x: 200, y: 700 } }),
    () => page.goBack().then(() => undefined),
  ]) {
    await openPage(page, 'NewMenuSearchModalPage', { menu: { menuSuperior: [param] }, top: 200 });
    await expect(page.getByLabel('Pesquisar no menu')).toBeFocused();
    expect(await answerOf(page, leave)).toBeNull();
    await expect(modal).toHaveCount(0);
  }
});

test('another trip is chosen and remembered', async ({ page, world }) => {
  const home = await openHome(page, accounts.twoTrips);
  const modal = page.locator('ion-modal');
  const remembered = (): Promise<string | null> => page.evaluate(() => localStorage.getItem('TRAVEL_ON_FOCUS'));
  // A message opens it for nobody.
  await openPage(page, 'TravelSelectionPage', { travelId: 903 });
  await expect(page.getByLabel('TVR4109')).toBeChecked();
  // Confirming has no effect here: nothing is stored and the home stays with Porto Seguro. The
  // same choice counts further down, where the home itself has opened the modal, and is then
  // stored as the string '903'.
  await modal.getByRole('button', { name: 'Trocar viagem' }).click();
  await modal.getByRole('button', { name: 'Voltar' }).click();
  await expect(modal).toHaveCount(0);
  expect(await remembered()).toBeNull();
  await expect(home).toContainText('Você esta na viagem: Porto Seguro');

  await home.getByRole('button', { name: 'Minhas Viagens' }).click();
  await page.getByLabel('TVR4109').check();
  await modal.getByRole('button', { name: 'Trocar viagem' }).click();
  await expect(home).toContainText('Você esta na viagem: Gramado');
  expect(await remembered()).toBe('903');
  const [request] = await world.requests(`/usuarios/${accounts.twoTrips.id}/viagens`);
  expect(request).toMatchObject({ auth: 'service' });

  // With no trips to choose from, the loading sign still has to go away, 'Trocar viagem' has to
  // leave the modal open, and 'Voltar' has to close it.
  await world.script({ path: '/usuarios/*/viagens', status: 500 });
  await openPage(page, 'TravelSelectionPage', { travelId: 903 });
  await expect(page.getByText('Falha ao carregar dados. Por favor, tente novamente mais tarde.')).toBeVisible();
  await page.getByRole('button', { name: 'Okay!' }).click();
  await expect(page.getByRole('status', { name: 'Carregando' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Trocar viagem' }).click();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('the home asks with a note that also leads to customer service', async ({ page }) => {
  await openHome(page, accounts.step5);
  const note = { title: 'Atenção!', info: 'Olá,\ntudo bem?', buttonTitle: 'Sim!', destroyButtonTitle: 'Não' };
  const modal = page.locator('ion-modal');

  // infoEmail is shown as HTML: the bold text has to come through while its onclick attribute is
  // dropped.
  await openPage(page, 'InfoModalPage', { ...note, infoEmail: 'ou <b onclick="alert(1)">por e-mail</b>' });
  // destroyButtonTitle alone brings no second button; it takes showDismiss as well, as the second
  // opening shows. The two buttons close the modal with true and false.
  await expect(modal.getByRole('button', { name: 'Não' })).toHaveCount(0);
  await expect(modal.locator('b')).toHaveText('por e-mail');
  await expect(modal.locator('b')).not.toHaveAttribute('onclick');
  expect(await answerOf(page, () => modal.getByRole('button', { name: 'Sim!' }).click())).toBe(true);

  await openPage(page, 'InfoModalPage', { ...note, showDismiss: true });
  expect(await answerOf(page, () => modal.getByRole('button', { name: 'Não' }).click())).toBe(false);
});
