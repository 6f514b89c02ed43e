/*
 * Checks the map of the party schedule, the route to a party and the list of who is going. The
 * first group lets the browser report a set position. The test of refused and late positions
 * replaces the browser's call instead, so that it can decide when and how each question is
 * answered.
 */
import type { Locator, Page } from '@playwright/test';
import { renata } from '../../backend/features/party-orders/accounts.ts';
import { expect, frontModal, leaveModal, openHome, openPage, settled, tapEntry, test, button } from '../support.ts';
import { AT_THE_HOTEL } from './after-purchase-samples.ts';
import { at, told } from './steps.ts';

/**
 * The name is markup on purpose: if it were parsed, the window would show only "& cia".
 */
const party = { festa: '<img src=x> & cia', lat: '-16.43', log: '-39.06' };

async function openMap(page: Page, name: string): Promise<Locator> {
  await tapEntry(page, 'Festas e Opcionais', 'Programação de festas');
  await button(await at(page, 'page-party-schedule-list'), name).click();
  return at(page, 'page-party-schedule');
}

test.describe('with a position', () => {
  // Holds for this group only; the tests below get no position this way.
  test.use({ permissions: ['geolocation'], geolocation: AT_THE_HOTEL });

  test('the schedule leads to the map, and the map to a route from where one is now', async ({ page, world }) => {
    await openHome(page, renata);
    const map = await openMap(page, 'Festa das cores');
    await expect(frontModal(page).getByRole('heading')).toHaveText('Festa das cores');
    await expect(map.locator('.leaflet-tile-loaded').first()).toBeVisible();
    await leaveModal(page);
    await expect(frontModal(page)).toHaveCount(0);
    // Opening the map draws no route; that takes a tap on the marker and then on the button.
    await expect(map.locator('.route')).toHaveCount(0);

    await button(map, 'Festa das cores').click();
    await button(frontModal(page), 'Ir até lá').click();
    await expect(map.locator('.route')).toHaveCount(1);
    await expect(map.locator('.own-position')).toBeInViewport();
    // Longitude comes before latitude here, and the start before the destination.
    const asked = await world.requests('/route/v1/driving/-39.0718,-16.4452;-39.061,-16.4315');
    // One request, and without the app's credentials, as it goes to a routing service.
    expect(asked.map(({ auth }) => auth)).toEqual(['none']);

    // Across the Atlantic from the party, so that no road leads there.
    await page.context().setGeolocation({ latitude: 38.72, longitude: -9.14 });
    // The app takes a position of up to three seconds ago. Asking for a fresh one replaces it.
    await page.evaluate(
      () => new Promise((done, fail) => navigator.geolocation.getCurrentPosition(() => done(true), fail)),
    );
    await button(map, 'Festa das cores').click();
    await button(frontModal(page), 'Ir até lá').click();
    await told(page, 'Directions request failed due toNoRoute');
    // The failed request leaves the earlier route in place and adds none.
    await expect(map.locator('.route')).toHaveCount(1);
  });

  test('a party’s name is text in the marker’s window', async ({ page }) => {
    await openHome(page, renata);
    await openPage(page, 'PartyScheduleMapPage', { party });
    await expect(page.locator('.leaflet-popup-content')).toHaveText(party.festa);
  });
});

test('a refused position leaves the party on its map; one that comes after the page was left opens nothing', async ({
  page,
}) => {
  // Must be registered before the app opens, as it runs ahead of the page's own scripts. The call
  // only stores its two callbacks, which leaves each question open until the test answers it.
  await page.addInitScript(() => {
    navigator.geolocation.getCurrentPosition = (give, refuse) => Object.assign(window, { asked: { give, refuse } });
  });
  // Deleting the stored callbacks makes the next answer wait for a new question instead of
  // replying to the old one again.
  const answer = async (call: string): Promise<void> => {
    await page.waitForFunction('window.asked');
    await page.evaluate(`asked.${call}; delete window.asked`);
    await settled(page);
  };
  await openHome(page, renata);
  const map = await openMap(page, 'Noite neon');
  // Code 1 is the standard's "permission denied".
  await answer('refuse({ code: 1 })');
  await expect(map.locator('.leaflet-popup-content')).toHaveText('Noite neon');
  await expect(map.locator('.own-position')).toHaveCount(0);
  await expect(frontModal(page)).toHaveCount(0);
  await button(map, 'Noite neon').click();
  await button(frontModal(page), 'Ir até lá').click();
  await answer(`give({ coords: ${JSON.stringify(AT_THE_HOTEL)} })`);
  await expect(map.locator('.route')).toHaveCount(1);
  await expect(map.locator('.own-position')).toBeInViewport();

  // This second map asks for the position too, and another page covers it before the answer comes.
  await openPage(page, 'PartyScheduleMapPage', { party });
  await openPage(page, 'WaitingPage');
  await at(page, 'page-waiting');
  await answer(`give({ coords: ${JSON.stringify(AT_THE_HOTEL)} })`);
  // One window for each of the two maps still in the stack; the late answer adds neither a window
  // nor a modal.
  await expect(page.locator('.leaflet-popup-content')).toHaveCount(2);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('a notification shows who goes to a party', async ({ page }) => {
  await openHome(page, renata);
  await page.getByRole('button', { name: 'Notificações' }).click();
  await page.getByRole('button', { name: /quem já confirmou/ }).click();
  const list = await at(page, 'page-party-schedule-confirmed-passengers');
  // An array demands exactly these names in this order.
  await expect(list.getByRole('listitem')).toHaveText(['Davi Monteiro', 'Paula Siqueira', 'Renata Campos']);
  await expect(list.locator('li img').last()).toHaveAttribute('src', new RegExp(`/portraits/${renata.id}\\.png$`));

  await openPage(page, 'PartyScheduleConfirmedPassengersPage');
  await told(page, 'Ops');
  // The locator looks for the last such page each time it is used, so it now means the one just
  // opened without parameters.
  await expect(list).toContainText('Confirmados');
  await expect(list).not.toContainText('não está disponível');
});
