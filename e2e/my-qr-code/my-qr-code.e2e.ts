import { createHash } from 'node:crypto';
import { Page } from '@playwright/test';
import jsQR from 'jsqr';
import { environment } from '../../src/environments/environment.ts';
import { accounts, expect, openPage, openSignedIn, test } from '../support.ts';

/** What a scanner in front of the code reads. */
async function scan(page: Page): Promise<string | undefined> {
  const picture = await page.getByRole('img', { name: 'QR Code' }).screenshot();
  const { pixels, width, height } = await page.evaluate(async (base64) => {
    const image = new Image();
    image.src = `data:image/png;base64,${base64}`;
    await image.decode();
    const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
    canvas.drawImage(image, 0, 0);
    const { data, width, height } = canvas.getImageData(0, 0, image.width, image.height);
    return { pixels: btoa(Array.from(data, (byte) => String.fromCharCode(byte)).join('')), width, height };
  }, picture.toString('base64'));
  return jsQR(Uint8ClampedArray.from(Buffer.from(pixels, 'base64')), width, height)?.data;
}

/** The id in plain sight, signed so that nobody can make up another's. */
function codeOf({ id }: { id: number }): string {
  const text = Buffer.from(String(id)).toString('base64');
  const digest = createHash('md5').update(text + environment.SecretKeyCommission);
  return `${digest.digest('hex')}.${text}`;
}

test('the person’s own code, with a network and without', async ({ page, world }) => {
  await openSignedIn(page, accounts.step5);
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await expect(page.getByRole('button', { name: 'Sair' })).toBeVisible();
  await openPage(page, 'MyQrCodePage');
  await expect(page.getByRole('heading', { name: 'Meu QR Code' })).toBeVisible();
  expect(await scan(page)).toBe(codeOf(accounts.step5));

  await page.getByRole('button', { name: 'Voltar para a Home' }).click();
  await expect(page.getByRole('button', { name: 'Início' })).toHaveAttribute('aria-current', 'page');
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await expect(page.getByRole('button', { name: 'Sair' })).toBeVisible();

  await world.script({ path: '*', drop: true, times: 0 });
  await page.reload();
  await expect(page.locator('page-new-menu')).toContainText('Tentar novamente');
  await openPage(page, 'MyQrCodePage');
  expect(await scan(page)).toBe(codeOf(accounts.step5));
});

test('the files of the code come with the home, before the network can go', async ({ page, world }) => {
  expect(world).toBeDefined();
  // Words by which the files of the page and of the drawing are known.
  const fetched = ['page-my-qr-code', 'No input text'].map((words) =>
    page.waitForResponse(async (file) => file.url().endsWith('.js') && (await file.text()).includes(words)),
  );
  await openSignedIn(page, accounts.step5);
  for (const file of await Promise.all(fetched)) await page.route(file.url(), (route) => route.abort());
  await openPage(page, 'MyQrCodePage');
  expect(await scan(page)).toBe(codeOf(accounts.step5));
});
