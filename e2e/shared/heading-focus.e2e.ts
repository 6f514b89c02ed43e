/*
 * Checks where the keyboard focus goes when pages, modals, tabs and messages come and go. What
 * arrives starts at its heading, and what closes gives the focus back to the control that was used
 * before. Controls are mostly worked with Enter, as by someone without a pointer. Where pages lie
 * on top of each other, `frontPage` and `frontModal` pick the one on top, so that a focused
 * heading further down does not count.
 */
import { manuela, roberto } from '../../backend/features/shop/accounts.ts';
import { MENU_PARAMS } from '../sample.ts';
import { accounts, expect, frontModal, frontPage, leaveModal, openHome, openPage, settled, test } from '../support.ts';
import { choosePassenger, homeOf, openAsResponsible, openSignedIn, tapEntry } from '../support.ts';

/**
 * Matches a heading only while it has the focus. Put after a page's selector, it also tells which
 * page the focus is in.
 */
const HEADING = ':is(h1, h2):focus';

test('each tab starts at its heading, at the first visit and at the next', async ({ page }) => {
  await openHome(page, accounts.step4);
  const tabs = page.getByRole('navigation', { name: 'Principal' });
  // 'Mais opções' comes twice, so that its second visit is covered as well as its first.
  for (const [tab, first] of [
    ['Mais opções', 'page-functionalities'],
    ['Notificações', 'page-notification'],
    ['Início', 'page-new-menu'],
    ['Mais opções', 'page-functionalities'],
  ]) {
    await tabs.getByRole('button', { name: tab }).press('Enter');
    await expect(page.locator(`${first} ${HEADING}`)).toBeVisible();
  }
});

test('a modal starts at its heading, and gives the focus back to the button that opened it', async ({ page }) => {
  await openHome(page, accounts.step4);
  await openPage(page, 'AddProposalPage');
  await expect(frontPage(page).locator(HEADING)).toHaveText('Inserir ID da proposta:');
  const button = page.getByRole('button', { name: 'Não tenho proposta' });
  await button.press('Enter');
  await expect(frontModal(page).locator(HEADING)).toBeVisible();
  // Meanwhile nobody reads the page below it.
  await expect(page.getByRole('heading', { name: 'Inserir ID da proposta:' })).toHaveCount(0);
  await leaveModal(page);
  await expect(button).toBeFocused();
  await expect(page.getByRole('heading', { name: 'Inserir ID da proposta:' })).toHaveCount(1);
});

test('after a request and its message the focus is where it was', async ({ page, world }) => {
  await openHome(page, accounts.step4);
  await openPage(page, 'AddProposalPage');
  const screen = frontPage(page);
  const [field, button] = [screen.getByLabel('ID da proposta'), screen.getByRole('button', { name: 'Validar' })];
  await field.fill('123');
  // Each way of sending is paired with the control that must have the focus afterwards: the button
  // after a tap or Enter on it, the field after Enter inside it.
  for (const [control, act] of [
    [button, () => button.click()],
    [button, () => button.press('Enter')],
    [field, () => field.press('Enter')],
  ] as const) {
    // Scripted inside the loop, so that each of the three attempts meets a failure and its
    // message.
    await world.script({ path: '/proposta/semComissao-velmor-wm', status: 500 });
    await act();
    await frontModal(page).getByRole('button', { name: 'Ok', exact: true }).click();
    await expect(control).toBeFocused();
  }
});

test('a button tapped on an iPhone has the focus after a message, with a ring only for who goes on by key', async ({
  page,
  world,
}) => {
  await openHome(page, accounts.step4);
  await openPage(page, 'AddProposalPage');
  const screen = frontPage(page);
  await screen.getByLabel('ID da proposta').fill('123');
  // Imitates a browser that does not focus a button when it is tapped: the default action is
  // stopped, and whatever had the focus loses it. The app has to remember the button by other
  // means.
  await page.evaluate(() =>
    document.addEventListener('mousedown', (event) => {
      event.preventDefault();
      (document.activeElement as HTMLElement).blur();
    }),
  );
  await world.script({ path: '/proposta/semComissao-velmor-wm', status: 500 });
  const button = screen.getByRole('button', { name: 'Validar' });
  await button.tap();
  await frontModal(page).getByRole('button', { name: 'Ok', exact: true }).tap();
  await expect(button).toBeFocused();
  // The focus is back, but without a ring, as the person used a finger.
  await expect(button).toHaveCSS('outline-style', 'none');
  // Shift moves no focus and types nothing, yet it is a key, and that is enough for the ring to
  // appear.
  await page.keyboard.press('Shift');
  await expect(button).toHaveCSS('outline-style', 'solid');

  const field = screen.getByLabel('ID da proposta');
  await field.clear();
  // With the field empty, the tap leads to the field that needs correcting and not back to the
  // button.
  await button.tap();
  await expect(field, 'what is wrong comes first').toBeFocused();
});

test('a page that arrives under a modal starts at its heading once that has gone', async ({ page }) => {
  await openHome(page, accounts.step4);
  await openPage(page, 'InformationPage');
  await expect(frontModal(page).locator(HEADING)).toBeVisible();
  // The new page is placed under the open modal, so its heading has to wait.
  await openPage(page, 'AddProposalPage');
  await settled(page);
  // Checked after the app has come to rest, so that a late jump of the focus to the page below
  // would be noticed.
  await expect(frontModal(page).locator(HEADING)).toBeVisible();
  await leaveModal(page);
  await expect(frontPage(page).locator(HEADING)).toHaveText('Inserir ID da proposta:');
});

// Two pages that take the focus at different moments; in both the overlay must not swallow the
// step to the heading.
for (const [name, when] of [
  ['ChecklistPage', 'as it opens'],
  ['SettingsPage', 'only after it has arrived'],
]) {
  test(`a page that waits under the overlay ${when} starts at its heading`, async ({ page }) => {
    const home = await openHome(page, accounts.step4);
    // The home has the focus first, so the check at the end shows that it moved on to the new
    // page.
    await expect(home.locator(HEADING)).toBeVisible();
    await openPage(page, name!);
    await settled(page);
    await expect(frontPage(page).locator(HEADING)).toBeVisible();
  });
}

test('a page that shows only a picture starts at a heading for screen readers, and so does what it covers', async ({
  page,
}) => {
  await openSignedIn(page, accounts.family);
  await choosePassenger(page, accounts.daughter);
  await expect(homeOf(page)).toBeVisible();
  await settled(page);
  await openPage(page, 'TripOfferPage', { params: MENU_PARAMS });
  await expect(frontPage(page).locator(HEADING)).toHaveText('Proposta de viagem');
  await frontPage(page).getByRole('button', { name: 'Continuar' }).press('Enter');
  // The selector names the part behind the picture, so the heading that had the focus before would
  // not do.
  await expect(frontPage(page).locator(`.offer ${HEADING}`)).toBeVisible();
});

test("a product's cover is named, and leads to the product; a slide to the next one's heading", async ({ page }) => {
  await openAsResponsible(page, roberto, manuela);
  await tapEntry(page, 'Proposta', 'Proposta');
  const cover = frontPage(page).locator('banner-component');
  await expect(cover.locator(HEADING)).toHaveText('Porto Seguro');
  await cover.getByRole('button', { name: 'Continuar' }).press('Enter');
  await expect(frontPage(page).locator(`.content ${HEADING}`)).toHaveText('Porto Seguro');

  await openPage(page, 'WelcomePage');
  const slides = frontModal(page).locator('section');
  await slides.first().getByRole('button', { name: 'Continuar' }).press('Enter');
  // The slides are all in the document at once, so being in the viewport is what shows that this
  // one was moved to.
  await expect(slides.nth(1).locator(HEADING)).toBeInViewport();
});
