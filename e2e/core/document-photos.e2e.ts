/*
 * Follows a passenger's document photos from the camera to the server and into a shared picture.
 * The server is played by `serveDocuments`, which keeps what was posted in memory, so a later GET
 * lists it and the cards can show it as stored. `photograph` leaves a card with a photo that is
 * not sent yet; the tests then send, repeat, delete or share it. Routes have to be in place before
 * the cards open.
 */
import { readFile } from 'node:fs/promises';
import { Locator, Page } from '@playwright/test';
import { expect, openApp, test } from '../support.ts';

async function openCards(page: Page): Promise<Locator> {
  await openApp(page);
  await expect(page.locator('page-verify-user')).toBeVisible();
  await page.evaluate('openSpecimens()');
  return page.locator('photo-card');
}

/** Answers the camera that a tap on `button` opens. */
async function shoot(page: Page, button: Locator): Promise<void> {
  // The wait starts before the tap, as a chooser that opens at once would otherwise be missed.
  const chooser = page.waitForEvent('filechooser');
  await button.click();
  await (await chooser).setFiles('e2e/photo.png');
}

async function photograph(page: Page, card: Locator): Promise<void> {
  await shoot(page, card.getByRole('button').first());
  await page.getByRole('button', { name: 'Usar esta' }).click();
  await expect(card).toContainText('Falta enviar');
}

/** A passenger's file that refuses the first photo of the type `refuse`. Gives the types that were posted. */
async function serveDocuments(page: Page, url: string, refuse?: number): Promise<number[]> {
  // The caller gets this very array, which goes on growing with each post, so it can be read again
  // after later steps.
  const posted: number[] = [];
  const stored: object[] = [];
  await page.route('**/pax/1/documentos', (route) => {
    if (route.request().method() === 'GET') return route.fulfill({ json: stored });
    // In the multipart body a blank line parts the value from its header, and `\s+` spans it.
    const tipoId = Number(/name="tipoId"\s+(\d+)/.exec(route.request().postData() ?? '')?.[1]);
    // Has to be worked out before the push: the first 1078 is not in `posted` yet and is refused,
    // the second one is, and gets stored under id 2078.
    const refused = tipoId === refuse && !posted.includes(tipoId);
    posted.push(tipoId);
    if (!refused) stored.push({ id: tipoId + 1000, tipoId, url });
    return route.fulfill({ json: refused ? { error: { message: 'Ilegível' } } : {} });
  });
  return posted;
}

test('each photo is sent once, a refused one again, and a stored one is replaced or deleted', async ({ page }) => {
  const posted = await serveDocuments(page, 'assets/images/welcome-1.svg', 1078);
  const cards = await openCards(page);
  const [front, back] = [cards.nth(0), cards.nth(1)];
  const send = page.getByRole('button', { name: 'Enviar documentos' });
  await send.click();
  await expect(page.getByText('Selecione todos os documentos para continuar.')).toBeVisible();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();

  await photograph(page, front);
  await photograph(page, back);
  await send.click();
  await page.locator('ion-modal').getByText('Ilegível').waitFor();
  await page.keyboard.press('Escape');
  await expect(front).toContainText('Enviada');
  await expect(back).toContainText('Falta enviar');
  await send.click();
  await expect(page.getByRole('button', { name: 'Deletar documentos' })).toHaveCount(2);
  // `toSorted` makes a copy, so `posted` keeps its order of arrival and the later `slice(3)` holds
  // just what came after these three. The front's 1075 occurs once, as the second send left it
  // out.
  expect(posted.toSorted()).toEqual([1075, 1078, 1078]);

  await photograph(page, front);
  await send.click();
  await expect(front).toContainText('Enviada');
  expect(posted.slice(3)).toEqual([1075]);

  // The back's photo was stored under 1078 + 1000. The list that GET answers still holds it, so
  // the card has to end up empty without relying on a fresh list.
  await page.route('**/passageiro/documento/2078', (route) => route.fulfill({ json: {} }));
  await back.getByRole('button', { name: 'Deletar documentos' }).click();
  await page.getByRole('button', { name: 'Deletar', exact: true }).click();
  await expect(back.locator('img')).toHaveCount(0);
});

test('"Repetir" opens the camera again for the same card', async ({ page }) => {
  const cards = await openCards(page);
  await shoot(page, cards.nth(1).getByRole('button'));
  await shoot(page, page.getByRole('button', { name: 'Repetir' }));
  await page.getByRole('button', { name: 'Usar esta' }).click();
  await expect(cards.nth(1)).toContainText('Falta enviar');
});

test('a region is shared without its buttons, also when a picture in it may not be read', async ({ page }) => {
  // Such a picture shows in a page, but a script that asks for it gets nothing.
  await page.route('https://pictures.example/**', (route) =>
    route.request().resourceType() === 'image' ? route.fulfill({ path: 'e2e/photo.png' }) : route.abort(),
  );
  await serveDocuments(page, 'https://pictures.example/rg.png');
  const cards = await openCards(page);
  await photograph(page, cards.first());
  await page.getByRole('button', { name: 'Enviar documentos' }).click();
  await expect(cards.first().locator('img')).toHaveAttribute('src', /^https:/);
  // This one stays unsent, so the shared region holds a local photo beside one from another
  // origin.
  await photograph(page, cards.nth(1));

  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Mostrar aos outros' }).click();
  const jpeg = await readFile(await (await download).path(), 'base64');
  const { width, darkestAtFoot } = await page.evaluate(async (data) => {
    const picture = new Image();
    picture.src = `data:image/jpeg;base64,${data}`;
    await picture.decode();
    const drawing = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
    drawing.drawImage(picture, 0, 0);
    // One row of pixels, 60 above the lower edge, which is 30 px of the page as the picture has
    // twice its size. Buttons drawn there would bring dark values into the row.
    const foot = drawing.getImageData(0, picture.height - 60, picture.width, 1).data;
    return { width: picture.width, darkestAtFoot: Math.min(...foot) };
  }, jpeg);
  expect(width).toBe(2 * (await cards.first().boundingBox())!.width);
  expect(darkestAtFoot).toBeGreaterThan(200);
  await expect(page.getByText('Meus documentos')).toBeHidden();
});
