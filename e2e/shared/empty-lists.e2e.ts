/*
 * Checks that an empty list is called empty only when the server has said so. Pages with samples
 * are opened while the answers are held, and must show that they wait; then the answers arrive
 * with their lists emptied. Other pages are opened alone while every call fails, and must not
 * claim to be empty. A last test tells a text that does not exist from one that failed to load.
 */
import type { PageName } from '../../src/app/core/navigation/page-names.ts';
import { samples as checkList } from '../check-list/samples.ts';
import { samples as functionalities } from '../functionalities/samples.ts';
import { samples as paxRegistration } from '../pax-registration/samples.ts';
import { samples as proposal } from '../proposal/samples.ts';
import { samples as roomList } from '../room-list/samples.ts';
import { samples as shop } from '../shop/samples.ts';
import { emptyLists } from '../screen-faults.ts';
import { accounts, choosePassenger, expect, frontPage, openHome, openPage, openSignedIn } from '../support.ts';
import { homeOf, settled, test } from '../support.ts';
import { samples as tripTools } from '../trip-tools/samples.ts';

/**
 * Spread in turn, so for a page named in two areas the later entry would win.
 */
const SAMPLES = {
  ...checkList,
  ...functionalities,
  ...paxRegistration,
  ...proposal,
  ...roomList,
  ...shop,
  ...tripTools,
};

/** What menus and messages can open by its name, without all that the page before it would have handed over. */
const OPENED_ALONE: Partial<Record<PageName, object>> = {
  ChecklistItemsPage: { category: { categoriaId: 1, titulo: 'Roupas' } },
  GiftMyOrderListPage: {},
  GiftTheOrderPage: {},
  OpcoesParcelamentoPage: {},
  PartyPackStatusPage: {},
  PaymentInstallmentPage: {},
  PaymentServiceVoucherPage: {},
  PlanosPagamentoPage: {},
  SelecaoMeioPagamentoPage: {},
  SouProfessorViewPage: {},
};

/** An answer as it was, but for its lists, which hold nothing. */
const emptied = (text: string): unknown => JSON.parse(text, (_, value) => (Array.isArray(value) ? [] : value));

// `as const` keeps the names as literals, which lets them index `SAMPLES` and be passed on as page
// names.
for (const name of [
  'ChecklistPage',
  'ChecklistCategoriasPage',
  'ConfirmedPassengersPage',
  'ConteudoPage',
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
    // The order matters: `prepare` runs before anyone signs in, `before` once the home is at rest,
    // and `params` last, as it may be a function of what those two have set up.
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
    // Installed only now, so that signing in and the home still got their real answers. Each call
    // is fetched at once, but handed over only after `answer()`, with every list in it, however
    // deep, made empty.
    await page.route('**/services/**', async (route) => {
      const [response] = await Promise.all([route.fetch(), answered]);
      await route.fulfill({ response, json: emptied(await response.text()) });
    });
    await openPage(page, name, given);
    await expect(page.locator('app > loading-component, .loading-ring').first()).toBeAttached();
    // Nothing has been answered yet, so the page may not call anything empty.
    await expect(frontPage(page).locator('empty-state')).toHaveCount(0);
    answer();
    // The text has to end in a full stop.
    await expect(frontPage(page).locator('empty-state')).toHaveText(/\.\s*$/);
  });
}

test('only what a server has told of is called empty', async ({ page, world }) => {
  await openHome(page, accounts.step5);
  await world.script({ path: '/checklist/categoria/detalhes/1', body: [{ categoriaId: 1 }] });
  for (const name of ['ChecklistItemsPage', 'PartyPackStatusPage'] as const) {
    await openPage(page, name, OPENED_ALONE[name]);
    await settled(page);
    expect(await emptyLists(frontPage(page)), name).toHaveLength(1);
  }

  // One standing failure for all calls, as the loop opens ten pages under it.
  await world.script({ path: '*', times: 0, status: 500, body: null });
  for (const [name, params] of Object.entries(OPENED_ALONE)) {
    // A page that did not open would show no empty list either and pass the check below unseen.
    expect(await openPage(page, name, params), `${name} opens`).toBe(true);
    await settled(page);
    // Soft, so that one failing page does not hide the others.
    expect.soft(await emptyLists(frontPage(page)), name).toEqual([]);
  }
});

test('a text that the server does not have is not told as one that did not load', async ({ page, world }) => {
  await openHome(page, accounts.step4);
  // An empty answer gives no note, a failed one exactly one on each page.
  for (const [answer, notes] of [
    [{ body: [] }, 0],
    [{ status: 500 }, 1],
  ] as const) {
    await world.script({ path: '*', times: 0, ...answer });
    for (const [name, params] of Object.entries({
      ContentPage: { id: 8 },
      DataUsageAuthorizationPage: {},
      FaqInfoPage: {},
      FaqKitViagemPage: {},
    })) {
      await openPage(page, name, params);
      await settled(page);
      await expect(frontPage(page).getByText('Este conteúdo não está disponível'), name).toHaveCount(notes);
    }
    // Takes the standing answer away before the next round sets its own.
    await world.unscript();
  }
});
