/*
 * Tests the tools for a trip in a browser: photos, weather, countdown, programme, hotel and
 * passengers. What is shared is caught as a download, and a picture drawn from the screen is
 * compared with a screenshot at a chosen point. The countdown runs on a clock that the test sets,
 * and the world fixture shows what the backend was asked.
 */
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from '@playwright/test';
import { luana } from '../../backend/features/trip-tools/accounts.ts';
import { PHOTOS } from '../../backend/features/trip-tools/feed.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import {
  expect,
  frontModal,
  frontPage,
  openHome,
  openPage,
  settled,
  tapEntry,
  tapSubEntry,
  test,
  tapAndSettle,
} from '../support.ts';

/**
 * The entry of the home under which the tools for this trip are found.
 */
const DESTINY = 'em Porto Seguro';

/** A browser without a share sheet saves the file. */
async function shared(page: Page): Promise<{ name: string; bytes: Buffer }> {
  // Both start together, as the download may come before the tap has settled. With SHOTS set, a
  // copy is also kept in that folder for a look by eye.
  const [file] = await Promise.all([page.waitForEvent('download'), tapAndSettle(page, 'Compartilhar')]);
  if (process.env['SHOTS']) await file.saveAs(`${process.env['SHOTS']}/shared-${Date.now()}.jpg`);
  return { name: file.suggestedFilename(), bytes: readFileSync(await file.path()) };
}

/** How far the colours of a picture and of the screen lie apart at a point, of 255. */
async function difference(page: Page, picture: Buffer, x: number, y: number): Promise<number> {
  // The screenshot is taken at this moment, so the page must still look as it did when shared. The
  // bytes travel as base64 because the page takes arguments as plain data.
  const files = [picture, await page.screenshot()].map((bytes) => bytes.toString('base64'));
  return page.evaluate(
    async ([files, x, y]) => {
      const [one, other] = await Promise.all(
        files.map(async (file) => {
          const image = await createImageBitmap(new Blob([Uint8Array.from(atob(file), (sign) => sign.charCodeAt(0))]));
          // The point is given in pixels of the layout, but either picture may be larger. For one
          // 1080 wide on a window of 360 the scale is 3, and the point 8, 420 is read at 24, 1260.
          const scale = image.width / innerWidth;
          // The canvas is a single pixel, and the picture is shifted until the wanted point lies
          // on it.
          const pen = new OffscreenCanvas(1, 1).getContext('2d')!;
          pen.drawImage(image, -x * scale, -y * scale);
          return [...pen.getImageData(0, 0, 1, 1).data];
        }),
      );
      // Takes the channel that differs most, so a strong change in one colour is not averaged
      // away: 10, 40 and 5 apart gives 40.
      return Math.max(...one!.map((value, channel) => Math.abs(value - other![channel]!)));
    },
    [files, x, y] as const,
  );
}

test('the feed fetches only the photos near the screen, filters them and shares one', async ({ page, world }) => {
  // A set counts each address once, however often it is asked for. It listens before the home
  // opens so that no early photo is missed.
  const fetched = new Set<string>();
  page.on('request', (request) => request.url().includes('/mini/') && fetched.add(request.url()));
  await openHome(page, luana);
  await tapEntry(page, DESTINY, 'Fotovra');
  const tiles = page.locator('page-fotovra .grid button');
  await expect(tiles).toHaveCount(PHOTOS);
  // The lower bound shows that photos do load and are noticed, and the upper one that far fewer
  // are fetched than there are tiles. Settling between the two gives late requests time to be
  // counted.
  await expect.poll(() => fetched.size).toBeGreaterThan(8);
  await settled(page);
  expect(fetched.size).toBeLessThan(PHOTOS / 3);

  await tiles.nth(30).scrollIntoViewIfNeeded();
  await tapAndSettle(page, 'Filtrar');
  await tapAndSettle(page, 'Na balada');
  await expect(tiles).toHaveCount(PHOTOS * 0.4);
  // The list had been scrolled to the tile at index 30, so a filter has to bring it back to the
  // start.
  await expect(tiles.first()).toBeInViewport();
  await tapAndSettle(page, 'Foto 1');
  await expect(frontPage(page)).toContainText('Essa música é da turma!');
  const shown = await page.request.get((await frontPage(page).getByRole('img').getAttribute('src'))!);
  const { name, bytes } = await shared(page);
  expect(name).toBe('imageShare.png');
  // A photo is shared as the very file on show, byte for byte, not as a new drawing of it.
  expect(bytes.equals(await shown.body())).toBe(true);

  await page.route('**/grande/*', (route) => route.abort());
  await tapAndSettle(page, 'Compartilhar');
  await expect(frontModal(page)).toContainText('Não foi possivel compartilhar a imagem');
  await frontModal(page).getByRole('button').first().click();
  await tapAndSettle(page, 'Fechar');
  await tapAndSettle(page, 'Na balada');
  await tapAndSettle(page, 'Todas');
  await expect(tiles).toHaveCount(PHOTOS);
  // Filtering and going back to all photos must work on the list already loaded, without asking
  // the backend again.
  expect(await world.requests(`/fotovra/fotos/checkin/${placeIdOf(luana)}`)).toHaveLength(1);
});

// The weather is scrolled to its last day before sharing, so the picture must match the page as it
// then stands, not as it opened. A small difference is allowed for scaling and compression.
test('weather and countdown are shared as they are seen', async ({ page }) => {
  await openHome(page, luana);
  await tapEntry(page, DESTINY, 'Clima');
  await expect(frontPage(page).getByRole('definition')).toHaveText([
    /05\s*h\s*42/,
    /17\s*h\s*58/,
    /^\s*12\s*km\/h\s*$/,
    /74\s*%/,
  ]);
  await frontPage(page).locator('.day').last().scrollIntoViewIfNeeded();
  await expect(frontPage(page).getByRole('img', { name: 'Passo 5 de 5' })).toBeVisible();
  expect(await difference(page, (await shared(page)).bytes, 370, 20)).toBeLessThan(20);
  await expect(frontPage(page).locator('.day img')).toHaveCount(7);

  await page.goto('/');
  await tapEntry(page, 'Preparativos', 'Contagem regressiva');
  // Either count of days will do, so the test does not hang on one exact number.
  await expect(frontPage(page).getByRole('timer')).toContainText(/16[23] Dias/);
  expect(await difference(page, (await shared(page)).bytes, 8, 420)).toBeLessThan(20);
});

test('a poster waits for its picture, and is never shared without it', async ({ page }) => {
  // The clock has to be in place before the app loads, so that the timers the app sets can be
  // moved on by hand.
  await page.clock.install();
  await openHome(page, luana);
  await tapEntry(page, 'Preparativos', 'Contagem regressiva');
  await settled(page);
  const picture = (await frontPage(page).locator('.backdrop').getAttribute('src'))!;
  let send!: () => void;
  // The function given to a promise runs at once, so send is set before anything can call it.
  const sent = new Promise<void>((resolve) => (send = resolve));
  const asked = page.waitForRequest((request) => request.url() === picture && request.resourceType() === 'fetch');
  await page.route(picture, async (route) => {
    // Just the fetch made for the poster is held back. The same picture loaded as an image goes
    // through.
    if (route.request().resourceType() === 'fetch') await sent;
    await route.continue();
  });
  // Not awaited yet, since sharing cannot end before the picture is released. The order is needed:
  // see the request, let 50 seconds pass, then send. A wait that gave up sooner would leave the
  // picture out.
  const sharing = shared(page);
  await asked;
  await page.clock.fastForward(50_000);
  send();
  expect(await difference(page, (await sharing).bytes, 8, 420)).toBeLessThan(20);

  // The route added last is tried first, so this one takes over from the one above. Sharing must
  // then end in a message, not in a poster without its picture.
  await page.route(picture, (route) => route.abort());
  await tapAndSettle(page, 'Compartilhar');
  await expect(frontModal(page)).toContainText('Tente novamente em alguns minutos');
});

test('a picture of another server is in what is shared', async ({ page }) => {
  // As such servers do: only to whoever says where he asks from do they say that he may read it.
  const pictures = createServer(({ headers }, answer) => {
    // The answer may be kept for an hour. The image on the page can be stored without the
    // permission to read it, and a later read by script must not be content with that copy.
    answer.setHeader('Content-Type', 'image/png').setHeader('Cache-Control', 'max-age=3600');
    if (headers.origin) answer.setHeader('Access-Control-Allow-Origin', '*');
    // Port 0 lets the system pick a free one. It can be read once the server listens, for which
    // the opening of the home below leaves time.
    answer.end(readFileSync(`${import.meta.dirname}/../photo.png`));
  }).listen(0, '127.0.0.1');
  await openHome(page, luana);
  const banner = `http://127.0.0.1:${(pictures.address() as AddressInfo).port}/banner.png`;
  await openPage(page, 'DaysToTravelPage', { params: { dataProposta: '2031-07-10', diasViagem: { banner } } });
  await settled(page);
  expect(await difference(page, (await shared(page)).bytes, 8, 420)).toBeLessThan(20);
  pictures.close();
});

test('the seconds of the last day are counted, and then the wait is over', async ({ page }) => {
  await page.clock.install();
  await openHome(page, luana);
  // From here to midnight at the start of 10 July are 1 day, 0 hours, 0 minutes and 30 seconds.
  // The date is handed over in UTC but has to be taken as a day of the calendar: as a moment it
  // would fall at 21:00 on the 9th.
  await page.clock.setSystemTime('2031-07-08T23:59:30-03:00');
  await openPage(page, 'DaysToTravelPage', { params: { dataProposta: '2031-07-10T00:00:00.000Z', push: true } });
  const numbers = frontPage(page).getByRole('timer').locator('p');
  await expect(numbers).toHaveText(['1 Dia', '0 Hora', '0 Minuto']);
  // One minute later 23 hours, 59 minutes and some seconds are left. Days give way to seconds,
  // which then have to change by themselves.
  await page.clock.fastForward(60_000);
  await expect(numbers).toHaveText(['23 Horas', '59 Minutos', /Segundos/]);
  const seconds = (await numbers.last().textContent())!;
  await expect(numbers.last()).not.toHaveText(seconds);
  // A fixed time keeps the remaining seconds still while timers go on, so exactly 2 can be
  // expected. One second past midnight the count must stand at zero and not turn negative.
  await page.clock.setFixedTime('2031-07-09T23:59:58-03:00');
  await expect(numbers).toHaveText(['0 Hora', '0 Minuto', '2 Segundos']);
  await expect(frontPage(page)).toContainText('Sua viagem está chegando!');
  await page.clock.setFixedTime('2031-07-10T00:00:01-03:00');
  await expect(numbers).toHaveText(['00 Horas', '00 Minutos', '00 Segundos']);
  await expect(frontPage(page)).toContainText('A espera acabou!');
});

test('the programme by day, the hotel, and who is going', async ({ page, world }) => {
  await openHome(page, luana);
  await tapEntry(page, DESTINY, 'Programação');
  // The locator is worked out at each use, so it serves all the pages that come to the front in
  // this test.
  const front = frontPage(page);
  const days = front.getByRole('group', { name: 'Dias' });
  await tapAndSettle(page, 'Bagagem');
  await expect(front.getByText('Uma mala de até 23 kg')).toBeVisible();
  await expect(front.getByText('RG original')).toHaveCount(0);
  // A day without an embedded frame must not keep that of another day. Turning the wheel over the
  // row of days moves on to one that has it.
  await expect(front.locator('iframe')).toHaveCount(0);
  await days.hover();
  await page.mouse.wheel(100, 0);
  await expect(front.getByRole('heading', { name: 'Noite Neon' })).toBeVisible();
  await expect(front.locator('iframe')).toHaveCount(1);
  await days.getByRole('button').first().click();
  await expect(front.getByText('Uma mala de até 23 kg')).toBeVisible();
  await tapAndSettle(page, 'Voltar');

  await tapSubEntry(page, 'Informativo de Hotel');
  await tapAndSettle(page, 'Refeições');
  await expect(front.getByText('Almoço')).toHaveCount(0);
  await expect(front.getByText('cofre gratuito')).toBeVisible();
  await tapAndSettle(page, 'Voltar');
  // Whatever is asked next gets this answer. The text for the user is the outer message, not the
  // code inside error.
  await world.script({ path: '*', body: { error: { message: 'E42' }, message: 'Hotel a definir.' } });
  await tapSubEntry(page, 'Informativo de Hotel');
  await expect(frontModal(page)).toContainText('Hotel a definir.');

  await page.goto('/');
  await tapEntry(page, 'Preparativos', 'Passageiros Confirmados');
  await expect(front.getByRole('listitem').filter({ hasText: 'Luana Siqueira' })).toHaveCount(1);
  await world.script({ path: '/checkin/confirmados', body: { passageiros: [{}] } });
  await openPage(page, 'ConfirmedPassengersPage', { params: { viagemId: 1, propostaId: 2 } });
  await expect(front.getByRole('listitem').locator('img')).toHaveAttribute('src', /avatar-thumb/);
  // The backend's viagemId has to be filled from propostaId, here 2, and not from the page's own
  // viagemId, which is 1.
  expect((await world.requests('/checkin/confirmados')).at(-1)?.query).toEqual({ viagemId: '2' });

  await openPage(page, 'SchedulePage', { params: { viagemId: 0 } });
  await expect(frontModal(page)).toContainText('ainda não foi publicada');
  // A trip id of 0 must not be sent on as it is: the query carries a real one in its place.
  expect((await world.requests('/programacao/atividades')).at(-1)?.query).toEqual({ viagemId: '78424' });
});
