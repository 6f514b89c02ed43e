/*
 * Serves the pictures of the trip tools as SVG: skies from fixed drawings, icons read from the
 * app's assets, a flyer where a film would be, and portraits worked out from a number. Skies,
 * icons and portraits are drawn on a square of 100 by 100 units, which svg wraps into a file.
 * Nothing is kept between requests.
 */
import { readFileSync } from 'node:fs';
import { environment } from '../../../src/environments/environment.ts';
import { picture } from '../../files/pictures.ts';
import type { Service } from '../../http/service.ts';
import { lookUp } from '../../world/table.ts';
import type { StoredFile } from '../../world/world.ts';

/** Where the tools' own pictures lie. */
export const PICTURES = `${environment.Tormi}/imagens`;

/**
 * A request is matched against these names before a file is read, so a new icon needs an entry
 * here as well as its file.
 */
const ICONS = ['aviao', 'bed', 'coconut', 'cutlery', 'lock', 'medkit', 'mirrorBall', 'music', 'van'];

/**
 * The ring is declared 48 units long, and each dash and gap take 1.2 + 2.8 = 4, which makes 12
 * rays.
 */
const SUN =
  '<circle cx="50" cy="50" r="21" fill="#ffc233"/><circle cx="50" cy="50" r="35" fill="none" stroke="#ffc233" stroke-width="13" pathLength="48" stroke-dasharray="1.2 2.8"/>';
/**
 * A positive y moves the cloud down. The rain below uses -12, which lifts its lower edge from 76
 * to 64 and leaves room for drops starting at 72.
 */
const cloud = (colour: string, y = 0): string =>
  `<path transform="translate(0 ${y})" d="M27 76a15 15 0 0 1 1-30a22 22 0 0 1 42-3a16.5 16.5 0 0 1 3 33z" fill="${colour}"/>`;
/** A sky over land or water, each layer from a wavy line down. */
const view = (above: string, below: string, ...layers: [line: string, colour: string][]): string =>
  `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${above}"/><stop offset=".8" stop-color="${below}"/></linearGradient><rect width="100" height="100" fill="url(#sky)"/>` +
  layers.map(([line, colour]) => `<path d="${line}V100H0z" fill="${colour}"/>`).join('');
/**
 * The keys are the last part of the address, ending included.
 */
const SKIES = {
  'beach.svg': view(
    '#0a84e0',
    '#35b6f0',
    ['M0 79H100', '#0b8fb0'],
    ['M0 85q25-4 50 0t50-1', '#35d0cf'],
    ['M0 92q25 3 50-1t50 0', '#ffffff'],
    ['M0 94q25 3 50-1t50 1', '#ffe0a0'],
  ),
  'mountains.svg': view(
    '#2a66b8',
    '#6fa8dc',
    ['M0 84l16-12 14 10 12-4 18 6 22-16 18 14', '#bcd6ea'],
    ['M0 88q25-8 50 0t50-2', '#4f9a94'],
    ['M0 95q25 2 50-2t50 1', '#1f6b55'],
  ),
  'sol.svg': SUN,
  'parcial.svg': `<g transform="translate(28) scale(.72)">${SUN}</g>${cloud('#c3dcea', 4)}`,
  'nublado.svg': cloud('#a9c1cf'),
  'chuva.svg': `${cloud('#8fa9ba', -12)}<path d="M36 72l-5 14M53 72l-5 14M70 72l-5 14" stroke="#3fa9e0" stroke-width="5" stroke-linecap="round"/>`,
};

export function drawingRoutes(Tormi: Service): void {
  Tormi.file('/imagens/clima/:name', (call) => {
    const sky = lookUp<string>(SKIES, call.text('name'));
    return sky ? svg(sky) : undefined;
  });

  Tormi.file('/imagens/icones/:name', (call) => {
    const name = ICONS.find((each) => `${each}.svg` === call.text('name'));
    if (!name) return undefined;
    // Nests the icon in the drawing: 22 units of margin on both sides of 56 make 100, so it sits
    // in the middle of the disc. The first replacement touches only the root tag, the second
    // recolours every black part.
    const icon = readFileSync(new URL(`../../../src/assets/icons/${name}.svg`, import.meta.url), 'utf8')
      .replace('<svg ', '<svg x="22" y="22" width="56" height="56" ')
      .replaceAll('#000', '#00474e');
    return svg(`<circle cx="50" cy="50" r="50" fill="#ffc857"/>${icon}`);
  });

  // There are no films here: a flyer fills the frame.
  Tormi.file('/imagens/videos/:variant', (call) => {
    const look = { variant: call.number('variant') || 0, title: call.text('title'), subtitle: '' };
    const { type, bytes } = picture('party', { ...look, width: 500, height: 252 });
    // The text searched for has to repeat the size asked for one line above; otherwise nothing is
    // replaced and the flyer keeps its fixed size. With slice it covers the frame and is cropped
    // where it doesn't fit.
    const filling = bytes.toString().replace('width="500" height="252"', 'preserveAspectRatio="xMidYMid slice"');
    return { type, bytes: Buffer.from(filling) };
  });

  Tormi.file('/imagens/retratos/:sexo/:id', (call) => portrait(call.number('id') || 0, call.number('sexo') === 2));
}

/** The same face for the same number. */
function portrait(seed: number, longHair: boolean): StoredFile {
  // Seed 12 gives 12 + 1 = 13, so the second of four skins and the fourth of five backgrounds.
  // Adding the tens keeps 0 and 10 from sharing a background.
  const pick = (...colours: string[]): string => colours[(seed + Math.floor(seed / 10)) % colours.length] ?? '#000';
  const skin = pick('#f3c9a5', '#8d5a3b', '#d9a377', '#b87a50');
  const hair = pick('#2b1b14', '#7a4420', '#17121a');
  // Later shapes cover earlier ones: long hair lies behind the body and face, the fringe and the
  // features on top.
  return svg(
    `<rect width="100" height="100" fill="${pick('#ffe2a8', '#cfe8e6', '#ffd3c7', '#d9d6f5', '#d3ecc9')}"/>` +
      (longHair ? `<rect x="24" y="17" width="52" height="66" rx="26" fill="${hair}"/>` : '') +
      `<ellipse cx="50" cy="104" rx="35" ry="29" fill="${pick('#006d77', '#ff6b4a', '#4a3580', '#e8a317', '#2f7fc1', '#c2437b', '#17663a')}"/>` +
      `<rect x="43" y="60" width="14" height="22" rx="7" fill="${skin}"/><ellipse cx="50" cy="47" rx="19" ry="22" fill="${skin}"/>` +
      `<path d="M30 47C24 12 76 12 70 47Q66 36 58 32Q46 40 34 37z" fill="${hair}"/>` +
      '<path d="M43 47v2M57 47v2M44 57q6 6 12 0" fill="none" stroke="#2b1b14" stroke-width="2.6" stroke-linecap="round"/>',
  );
}

function svg(content: string): StoredFile {
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100" viewBox="0 0 100 100">${content}</svg>`;
  return { type: 'image/svg+xml', bytes: Buffer.from(text) };
}
