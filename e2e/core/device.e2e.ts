/*
 * Drives the photo, sharing, screen capture, scanner and clipboard features in a real browser. The
 * first three tests press buttons on the specimens page, while the last opens a page of the app
 * itself. Results are judged by pixels, a file name, the camera stream or the clipboard's text,
 * not only by what the screen says.
 */
import { holdBeforeCamera } from '../qr-codes.ts';
import { choosePhoto, expect, openApp, openPage, openSpecimens, test } from '../support.ts';

test('a photo is cut to a square, shared, and still there after a new start', async ({ page }) => {
  const specimens = await openSpecimens(page);
  const photo = { name: 'foto.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await choosePhoto(page, () => specimens.getByRole('button', { name: 'Tirar foto' }).click(), photo);
  await page.getByRole('button', { name: 'Usar' }).click();
  const path = await specimens.getByAltText('Foto', { exact: true }).getAttribute('src');

  const download = page.waitForEvent('download');
  await specimens.getByRole('button', { name: 'Compartilhar' }).click();
  expect((await download).suggestedFilename()).toBe('tavrin.jpg');

  // The address read before the reload has to work in a new document: `decode` rejects if the
  // photo lived only in the old one.
  await page.reload();
  // Scaled to 600 high, the 390 wide screenshot becomes 390 × 600 / 844 = 277 wide, and this
  // shorter side sets the square.
  const size = await page.evaluate(async (address) => {
    const picture = new Image();
    picture.src = address!;
    await picture.decode();
    return [picture.naturalWidth, picture.naturalHeight];
  }, path);
  // The screen is 390 × 844, and no photo is higher than 600.
  expect(size).toEqual([277, 277]);
});

test('a capture of the screen looks like the screen, icons included, but without shadows', async ({ page }) => {
  const specimens = await openSpecimens(page);
  // An inset shadow of 99 px paints the button black, so a capture that kept shadows would have a
  // dark corner.
  await specimens
    .locator('page-header button')
    .evaluate((button) => (button.style.boxShadow = 'inset 0 0 0 99px black'));
  await specimens.getByRole('button', { name: 'Capturar a tela' }).click();
  const icon = await specimens.locator('page-header asset-icon').boundingBox();
  const colours = await specimens.getByAltText('Foto', { exact: true }).evaluate(async (image, { x, y, width }) => {
    const picture = image as HTMLImageElement;
    await picture.decode();
    const drawing = new OffscreenCanvas(picture.naturalWidth, picture.naturalHeight).getContext('2d')!;
    drawing.drawImage(picture, 0, 0);
    const { data } = drawing.getImageData(x, y, width, width);
    // Pixels are four bytes, red, green, blue and alpha, so the indexes 1, 5, 9 and so on are
    // greens, and `greens[0]` belongs to the icon's top left corner.
    const greens = data.filter((_, index) => index % 4 === 1);
    return { corner: greens[0]!, darkest: Math.min(...greens) };
  }, icon!);
  // The arrow is dark, the corner beside it is not.
  expect(colours.corner).toBeGreaterThan(200);
  expect(colours.darkest).toBeLessThan(100);
});

test('the scanner reads the code that the camera sees, then lets go of the camera', async ({ page }) => {
  const specimens = await openSpecimens(page);
  await holdBeforeCamera(page, 'Código de São João.42');
  await specimens.getByRole('button', { name: 'Ler QR code' }).click();
  await expect(specimens.getByText('Código de São João.42')).toBeVisible();
  await expect(page.locator('video')).toHaveCount(0);
  // The video element may be gone while the camera still runs; a stream turns inactive only once
  // all its tracks have ended.
  expect(await page.evaluate('stream.active')).toBe(false);
});

test('a coupon is copied where the browser keeps the clipboard from the page', async ({ context, page }) => {
  await context.grantPermissions(['clipboard-read']);
  await openApp(page);
  await expect(page.locator('page-verify-user')).toBeVisible();
  // Writing fails from here on, so the coupon reaches the clipboard only if the app copies in
  // another way. Reading was granted for the last line of the test.
  await page.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject(new Error('refused'))));
  await openPage(page, 'GenericMessagePage', { message: 'Seu cupom', cupom: 'PORTO10' });
  await page.getByRole('button', { name: 'Copiar cupom' }).click();
  await expect(page.getByRole('status').filter({ hasText: 'Copiado' })).toBeAttached();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('PORTO10');
});
