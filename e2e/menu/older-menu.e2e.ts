/*
 * Checks the older home, MenuPage, which is opened by name on top of the new home after signing
 * in. One table of accounts compares what the page shows, a longer test feeds it a scripted menu
 * and follows its rows, and the last one watches which trip the requests name. The backend is
 * steered through world, so a patch or script has to stand before the page asks for its menu.
 */
import {
  VERSION,
  Account,
  accounts,
  expect,
  openAsResponsible,
  openPage,
  openSignedIn,
  settled,
  test,
} from '../support.ts';

/**
 * Texts in shows must appear, and hides must not: the status block of step1 and the countdown of
 * step5 exclude each other.
 */
const rows: { who: Account; shows: (string | RegExp)[]; hides?: string }[] = [
  { who: accounts.step1, shows: ['STATUS DA SUA VIAGEM', 'Próximo passo: faça sua inscrição'], hides: 'Faltam' },
  { who: accounts.step5, shows: [/Faltam\s+18\s+dias!/], hides: 'STATUS DA SUA VIAGEM' },
  { who: accounts.teacher, shows: ['renata', 'STATUS DA SUA VIAGEM'] },
];

for (const { who, shows, hides } of rows) {
  test(`the older home of a ${who.about}`, async ({ page, world }) => {
    await openSignedIn(page, who);
    await expect(page.locator('page-new-menu')).toContainText('Minhas informações');
    await openPage(page, 'MenuPage');
    const screen = page.locator('page-menu');
    // The expected texts are awaited first. The checks for absence below would pass at once on a
    // page that is still empty.
    for (const text of shows) await expect(screen).toContainText(text);
    if (hides) await expect(screen).not.toContainText(hides);
    await expect(screen).not.toContainText(/TEXT\.|undefined|\{\{/);
    const menus = await world.requests(`/usuarios/${who.id}/menu`);
    // The menu may be asked for more than once, so the request is picked by its service auth. If
    // there is none, find gives undefined and the match fails.
    expect(menus.find(({ auth }) => auth === 'service')?.query).toMatchObject({ versao: VERSION });
  });
}

test('an order’s status, the rows and where they lead', async ({ page, context, world }) => {
  const { family, daughter } = accounts;
  // The link of the first row opens outside the app, so its host is answered here and the test
  // needs no outside network.
  await context.route('https://tavrin.example/**', (route) => route.fulfill({ body: 'x' }));
  // A person may have no name there.
  await world.patch({ users: { [family.id]: { nome: null } } });
  // Only a responsible is told how the order stands.
  await openAsResponsible(page, family, daughter);
  const option = { icone: 'pgc', cor: '#ffffff', corTexto: '#10242b' };
  const body = {
    id: 4,
    propostaId: 901,
    controller: 'Step4',
    etapa: 3,
    opcoes: [
      { ...option, controller: 'ProposalVersionPage', params: { tituloUnico: true, url: 'https://tavrin.example/a' } },
      { ...option, controller: 'NoSuchPage', params: { incompleto: true } },
      { ...option, controller: 'SouProfessorPage', params: {} },
      { ...option, controller: 'NoProposalPage', params: { status: 3 } },
    ],
    params: { statusPedido: 860 },
  };
  // The first menu request fails and the later ones get the body, so the rows can only come from a
  // second load.
  await world.script({ path: '/usuarios/*/menu', status: 500 }, { path: '/usuarios/*/menu', body, times: 0 });
  await openPage(page, 'MenuPage');
  const screen = page.locator('page-menu');
  const message = page.locator('ion-modal');
  await message.getByRole('button').first().click();
  await expect(message).toBeHidden();
  await expect(screen.getByRole('listitem')).toHaveCount(0);

  // A drag of 400 pixels down, in 20 steps of 20, pulls the page to load it again.
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 700, { steps: 20 });
  await page.mouse.up();
  // A row that no text names is left out.
  await expect(screen.getByRole('listitem')).toHaveText(['Viagem', 'Sou professor', 'Viagem']);
  await expect(screen).toContainText('Pedido cancelado');
  await expect(screen).toContainText('Entre em contato para inserir seu nome na lista de espera');

  // The wait starts before the click, or a popup that opens quickly could be missed.
  const popup = page.waitForEvent('popup');
  await screen.getByRole('listitem').first().getByRole('button').click();
  expect((await popup).url()).toBe('https://tavrin.example/a');
  await screen.getByRole('button', { name: 'Sou professor' }).click();
  await expect(page.getByRole('heading', { name: 'Solicitações' })).toBeVisible();
});

test('a look at the older home leaves the other trip in focus', async ({ page, world }) => {
  const { twoTrips } = accounts;
  await openSignedIn(page, twoTrips, async () => {
    // An init script runs before the page's own scripts, so the app already finds trip 903 in the
    // storage when it starts.
    await page.addInitScript(() => localStorage.setItem('TRAVEL_ON_FOCUS', '903'));
  });
  await expect(page.locator('page-new-menu')).toContainText('Gramado');
  await openPage(page, 'MenuPage');
  await settled(page);
  await page.locator('page-menu').getByRole('button', { name: 'Voltar' }).click();
  await settled(page);
  await openPage(page, 'MyTicketListPage');
  await settled(page);
  const asked = [`/usuarios/${twoTrips.id}/menu`, '/boletos'].map((path) => world.requests(path));
  const trips = (await Promise.all(asked)).map((requests) => requests.map(({ query }) => query['viagemId']));
  // Promise.all keeps the order of the paths: three menu requests first, then one for the tickets,
  // and each still names trip 903.
  expect(trips).toEqual([['903', '903', '903'], ['903']]);
});
