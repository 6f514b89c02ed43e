import { samples as checkList } from '../check-list/samples.ts';
import { samples as functionalities } from '../functionalities/samples.ts';
import { samples as paxRegistration } from '../pax-registration/samples.ts';
import { samples as proposal } from '../proposal/samples.ts';
import { samples as roomList } from '../room-list/samples.ts';
import { samples as shop } from '../shop/samples.ts';
import { accounts, choosePassenger, expect, frontPage, openPage, openSignedIn } from '../support.ts';
import { homeOf, settled, test } from '../support.ts';
import { samples as tripTools } from '../trip-tools/samples.ts';

const SAMPLES = {
  ...checkList,
  ...functionalities,
  ...paxRegistration,
  ...proposal,
  ...roomList,
  ...shop,
  ...tripTools,
};

/** An answer as it was, but for its lists, which hold nothing. */
const emptied = (text: string): unknown => JSON.parse(text, (_, value) => (Array.isArray(value) ? [] : value));

for (const name of [
  'ChecklistPage',
  'ChecklistCategoriasPage',
  'ConfirmedPassengersPage',
  'ConteudoPage',
  'FaqKitViagemPage',
  'FotovraPage',
  'InformativeHotelPage',
  'KinshipPage',
  'ListDestinyPage',
  'PreviewPagamentosPage',
  'ProposalPage',
  'RoomListAddPassengersPage',
  'RoomListPassengersRemainingPage',
] as const) {
  test(`${name} shows that it waits, and calls its list empty only once it is`, async ({ page, world }) => {
    const { as, child, prepare, before, params } = SAMPLES[name]!;
    const stage = { page, world };
    await prepare?.(stage);
    await openSignedIn(page, as ?? accounts.step4);
    if (child) await choosePassenger(page, child);
    await expect(homeOf(page)).toBeVisible();
    await settled(page);
    await before?.(stage);
    await settled(page);
    const given = typeof params === 'function' ? await params(stage) : params;

    let answer!: () => void;
    const answered = new Promise<void>((resolve) => (answer = resolve));
    await page.route('**/services/**', async (route) => {
      const [response] = await Promise.all([route.fetch(), answered]);
      await route.fulfill({ response, json: emptied(await response.text()) });
    });
    await openPage(page, name, given);
    await expect(page.locator('app > loading-component, .loading-ring').first()).toBeAttached();
    await expect(frontPage(page).locator('empty-state')).toHaveCount(0);
    answer();
    await expect(frontPage(page).locator('empty-state')).toHaveText(/\.\s*$/);
  });
}
