import { chromium } from '@playwright/test';
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { findChromium, installChromium } from '../chromium.mjs';

const LOGO = readFileSync('src/assets/images/logo.svg', 'utf8');
// Without its round edge the scene fills the square, which each phone cuts to a shape of its own.
const SCENE = LOGO.replaceAll(/ clip-path="[^"]*"/g, '');

export const COLOURS = { ocean: colour('ocean'), sand: colour('sand') };

/** A picture of the app: the drawing's part of the width, and the ground, without which it is transparent. */
export const PICTURES = {
  logo: { drawing: LOGO, part: 1 },
  icon: { drawing: SCENE, part: 1, ground: COLOURS.ocean },
  // Android shows two thirds of the width, and may move a little beyond.
  iconForeground: { drawing: SCENE, part: 0.74 },
  splash: { drawing: LOGO, part: 0.19, ground: COLOURS.sand },
  // Android cuts a circle of two thirds out of it.
  splashIcon: { drawing: LOGO, part: 0.5 },
};

/** Opens a drawing board for `work`: the browser of the tests, which draws as the app's own screens are drawn. */
export async function drawing(work) {
  if (!findChromium()) installChromium();
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const page = await browser.newPage();
    await work(async ({ drawing, part, ground = 'transparent' }, size) => {
      await page.setViewportSize({ width: size, height: size });
      const source = `data:image/svg+xml;base64,${Buffer.from(drawing).toString('base64')}`;
      await page.setContent(
        `<body style="margin: 0; height: 100vh; display: grid; place-items: center; background: ${ground}">` +
          `<img src="${source}" style="width: ${part * 100}%">`,
      );
      return page.screenshot({ omitBackground: ground === 'transparent' });
    });
  } finally {
    await browser.close();
  }
}

/** Draws over the template's pictures of that name, each in its own size. */
export async function redraw(draw, folder, name, picture) {
  const files = readdirSync(folder, { recursive: true }).filter((file) => name.test(file));
  if (!files.length) throw new Error(`${folder}: the template has changed, there is no picture ${name} any more`);
  for (const file of files) {
    const path = `${folder}/${file}`;
    writeFileSync(path, await draw(picture, readFileSync(path).readUInt32BE(16)));
  }
}

function colour(name) {
  return readFileSync('src/theme/theme.css', 'utf8').match(new RegExp(`--${name}: (#\\w{6});`))[1];
}
