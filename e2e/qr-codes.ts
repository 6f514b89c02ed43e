import { createHash } from 'node:crypto';
import { Page } from '@playwright/test';
import jsQR from 'jsqr';
import QRCode from 'qrcode';
import { environment } from '../src/environments/environment.ts';

/** What a scanner in front of the code reads. */
export async function scan(page: Page): Promise<string | undefined> {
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
export function codeOf({ id }: { id: number }): string {
  const text = Buffer.from(String(id)).toString('base64');
  const digest = createHash('md5').update(text + environment.SecretKeyCommission);
  return `${digest.digest('hex')}.${text}`;
}

/** From now on the camera sees this picture, or a code of this text. Its last stream is `window.stream`. */
export async function holdBeforeCamera(page: Page, code: Buffer | string): Promise<void> {
  const png = typeof code === 'string' ? await QRCode.toBuffer(code, { width: 300 }) : code;
  await page.evaluate((base64) => {
    navigator.mediaDevices.getUserMedia = async () => {
      const picture = new Image();
      picture.src = `data:image/png;base64,${base64}`;
      await picture.decode();
      const canvas = document.createElement('canvas');
      [canvas.width, canvas.height] = [1280, 720];
      const drawing = canvas.getContext('2d')!;
      const stream = canvas.captureStream();
      // First nothing but a wall.
      let frame = 0;
      const filming = setInterval(() => {
        if (!stream.active) clearInterval(filming);
        drawing.fillRect(0, 0, 1280, 720);
        if (++frame > 10) drawing.drawImage(picture, 500, 200);
      }, 50);
      Object.assign(window, { stream });
      return stream;
    };
  }, png.toString('base64'));
}
