/*
 * Draws scenes and tables as SVG text. A scene is a list of shapes on a square of 800, with
 * positions taken from a generator that the variant starts; the picture then fits that square into
 * the size asked for and may lay a title over it. Shapes are listed from back to front. Since the
 * generator hands out its numbers in turn, the order of the calls is part of how a variant looks.
 */
import type { StoredFile } from '../world/world.ts';
import type { PictureOptions, Scene } from './paths.ts';

/** A number between the two; the same ones in turn for the same picture. */
type Between = (from: number, to: number) => number;

/**
 * With the anchor in the middle, the x of a text is its centre, which the titles and the table
 * cells count on.
 */
const FONT = 'font-family="system-ui, Roboto, Helvetica, Arial, sans-serif" text-anchor="middle"';

/** Each is drawn on a square of 800, of which a picture shows what fits. */
const DRAWINGS: Record<Scene, (between: Between) => string[]> = {
  beach: (between) => [
    sky('#3fa9e0', '#dff5fb'),
    sun(between(180, 620), between(190, 280), '#fff3b8'),
    ...times(3, () => cloud(between(40, 760), between(150, 320))),
    ridge(between, 410, 0, '#1596ad'),
    ridge(between, 470, 14, '#3fc1c4'),
    ridge(between, 560, 22, '#f2fbf8'),
    ridge(between, 590, 16, '#f4dcaa'),
    palm(between(110, 240), between(640, 690), 1, '#1d7a56'),
    palm(between(590, 700), between(660, 720), -0.8, '#23926a'),
  ],
  sunset: (between) => [
    sky('#4a3580', '#ff8a5c', '#ffd58a'),
    sun(between(280, 520), between(390, 450), '#fff0c2'),
    ridge(between, 480, 0, '#b3547a'),
    ridge(between, 540, 12, '#7c3f78'),
    ridge(between, 630, 24, '#2b1e45'),
    palm(between(110, 220), 690, 1.1, '#2b1e45'),
    palm(between(600, 700), 690, -0.85, '#2b1e45'),
  ],
  // The far ridges swing more than the near ones, from 110 down to 40, so peaks lie behind hills.
  // The twelve firs come last and stand in front.
  mountains: (between) => [
    sky('#79bde8', '#fdeed6'),
    sun(between(160, 640), between(200, 280), '#fffbe6'),
    ...times(2, () => cloud(between(40, 760), between(160, 280))),
    ridge(between, 370, 110, '#9dbfd3'),
    ridge(between, 460, 80, '#5f9aa3'),
    ridge(between, 560, 40, '#3a7d6b'),
    ...times(
      12,
      () =>
        `<path transform="translate(${between(0, 800)} ${between(600, 720)})" d="M0-120l30 60h-14l26 60h-84l26-60h-14z" fill="#1c5144"/>`,
    ),
  ],
  party: (between) => {
    // One hue is drawn for the whole party, and the lights stay within 140 degrees of it. Values
    // over 360 are fine, as hues go round in a circle.
    const hue = between(0, 360);
    const light = (): string => `hsl(${hue + between(0, 140)} 95% 68%)`;
    return [
      sky('#120c2e', `hsl(${hue} 70% 38%)`),
      ...times(
        6,
        () => `<path d="M${between(0, 800)} 0L${between(-100, 700)} 800h190z" fill="${light()}" opacity=".2"/>`,
      ),
      ...times(
        50,
        () => `<circle cx="${between(0, 800)}" cy="${between(0, 580)}" r="${between(2, 7)}" fill="${light()}"/>`,
      ),
      ...times(
        12,
        (at) =>
          `<g transform="translate(${at * 72} ${between(580, 630)})" fill="#0c0820"><circle r="24"/><rect x="-42" y="26" width="84" height="220" rx="32"/><path d="M30 50L${between(35, 65)} -50" stroke="#0c0820" stroke-width="15" stroke-linecap="round"/></g>`,
      ),
    ];
  },
};

export function picture(
  scene: Scene,
  { variant, width, height, title, subtitle }: Required<PictureOptions>,
): StoredFile {
  const drawing = DRAWINGS[scene](numbers(variant)).join('');
  const line = (text: string, y: number, largest: number, weight: number): string => {
    // Long texts shrink so that they fit the width: at 800 wide, 20 letters get size 60 and 10
    // letters stay at the largest size. An empty text counts as one letter to avoid dividing by
    // zero.
    const size = Math.min(largest, (1.5 * width) / (text.length || 1));
    return `<text x="50%" y="${y}" font-size="${size}" font-weight="${weight}" fill="#fff" ${FONT}>${escaped(text)}</text>`;
  };
  // An eighth of the shorter side is the title's largest size: 75 for 800 by 600. The subtitle
  // gets half of that.
  const unit = Math.min(width, height) / 8;
  const words = `<rect width="100%" height="100%" fill="#10242b" opacity=".3"/>${line(title, height / 2, unit, 800)}${line(subtitle, height / 2 + unit * 0.8, unit / 2, 500)}`;
  // The inner square covers the whole frame and loses what sticks out, evenly on both sides. At
  // 800 by 600 it shows 100 to 700 from top to bottom; at 600 by 1100, about 182 to 618 from left
  // to right. Without a title the words are left out, the subtitle included.
  return svg(
    width,
    height,
    `<svg viewBox="0 0 800 800" preserveAspectRatio="xMidYMid slice">${drawing}</svg>${title && words}`,
  );
}

export function table(title: string, rows: readonly string[][]): StoredFile {
  // Leaves 100 above for the heading and 30 below the last row. Three rows make a height of 322.
  const height = 130 + rows.length * 64;
  const lines = rows.map((cells, row) => {
    const y = 100 + row * 64;
    // Row 0 is the head and has its own colour; the others alternate.
    const ground = row ? (row % 2 ? '#fff' : '#f7f4ef') : '#006d77';
    const texts = cells.map(
      (cell, at) => `<text x="${30 + (660 * (at + 0.5)) / cells.length}" y="${y + 41}">${escaped(cell)}</text>`,
    );
    return `<rect x="30" y="${y}" width="660" height="64" rx="10" fill="${ground}"/><g fill="${row ? '#10242b' : '#fff'}">${texts.join('')}</g>`;
  });
  const heading = `<text x="360" y="62" font-size="34" font-weight="700" fill="#10242b">${escaped(title)}</text>`;
  return svg(
    720,
    height,
    `<rect width="720" height="${height}" fill="#fff"/><g font-size="27" ${FONT}>${heading}${lines.join('')}</g>`,
  );
}

/**
 * The content goes in as markup, so callers escape their texts beforehand.
 */
export function svg(width: number, height: number, content: string): StoredFile {
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;
  return { type: 'image/svg+xml', bytes: Buffer.from(text) };
}

function sky(...colours: string[]): string {
  // The colours are spread over the upper 62 percent, and the last one fills the rest. Three
  // colours stop at 0, 0.31 and 0.62. At least two are needed, because the division is by one less
  // than their number.
  const stops = colours.map(
    (colour, at) => `<stop offset="${(0.62 * at) / (colours.length - 1)}" stop-color="${colour}"/>`,
  );
  return `<linearGradient id="sky" x2="0" y2="1">${stops.join('')}</linearGradient><rect width="800" height="800" fill="url(#sky)"/>`;
}

function sun(x: number, y: number, colour: string): string {
  return `<g transform="translate(${x} ${y})" fill="${colour}"><circle r="95" opacity=".25"/><circle r="58"/></g>`;
}

function cloud(x: number, y: number): string {
  return `<path transform="translate(${x} ${y})" d="M-60 20a22 22 0 0 1 6-43a38 38 0 0 1 72-6a26 26 0 1 1 22 49z" fill="#fff" opacity=".85"/>`;
}

/** Land or water from a wavy line down. */
function ridge(between: Between, y: number, swing: number, colour: string): string {
  // Four curves of 200 each span the square, and the S command continues the previous bend, so the
  // joints are smooth. The ends move by half the swing at most. A swing of 0 gives a straight line
  // but still uses up eight numbers.
  const waves = times(
    4,
    (at) => `S${at * 200 + 110} ${y + between(-swing, swing)} ${at * 200 + 200} ${y + between(-swing, swing) / 2}`,
  );
  return `<path d="M0 ${y}${waves.join('')}V800H0z" fill="${colour}"/>`;
}

/** A negative size leans it the other way. */
function palm(x: number, y: number, size: number, colour: string): string {
  // Six copies of one leaf are turned around the top of the trunk.
  const leaves = [-195, -155, -115, -70, -25, 20].map(
    (angle) => `<path transform="translate(45 -290) rotate(${angle})" d="M0 0Q70-42 140 14Q70-2 0 0z"/>`,
  );
  // The size keeps its sign just for the width: a negative one mirrors the palm, while the
  // absolute value keeps it upright.
  return `<g transform="translate(${x} ${y}) scale(${size} ${Math.abs(size)})" fill="${colour}"><path d="M-12 0Q-10-170 41-292h9Q10-160 14 0z"/>${leaves.join('')}</g>`;
}

function times(count: number, make: (at: number) => string): string[] {
  return Array.from({ length: count }, (_, at) => make(at));
}

/**
 * Each call starts a new sequence at its beginning, so one generator has to serve a whole picture.
 * The results are rounded to whole numbers, and both ends of the range can occur.
 */
export function numbers(variant: number): Between {
  let drawn = 0;
  return (from, to) => {
    const share = Math.abs(Math.sin(variant * 127.1 + ++drawn * 311.7) * 43_758.5453) % 1;
    return Math.round(from + share * (to - from));
  };
}

function escaped(text: string): string {
  // Turns the signs that markup is made of into number codes, so < becomes &#60;. Quotes stay as
  // they are, which suits text between tags but not attribute values.
  return text.replace(/[<>&]/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
