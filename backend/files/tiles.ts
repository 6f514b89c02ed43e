/*
 * Draws one map tile as SVG, from the bottom up: a white ground, blocks of houses or park, avenues
 * along the edges, and the sea over them. One number source, seeded from the tile's zoom and
 * position, is handed from block to block, so one more draw in a block shifts what the later ones
 * get.
 */
import { BLOCKS, coastAt } from '../world/town.ts';
import type { StoredFile } from '../world/world.ts';
import { numbers, svg } from './pictures.ts';

const SIDE = 256;
const BLOCK = SIDE / BLOCKS;

/** A piece of the map of an endless town by the sea. */
export function tile(zoom: number, x: number, y: number): StoredFile | undefined {
  // NaN from an unreadable path value ends here too, as no tile.
  if (![zoom, x, y].every(Number.isInteger)) return undefined;
  const between = numbers((x % 997) * 31 + (y % 991) + zoom);
  const blocks = Array.from({ length: BLOCKS ** 2 }, (_, at) => {
    const place = `translate(${(at % BLOCKS) * BLOCK} ${Math.floor(at / BLOCKS) * BLOCK})`;
    return `<g transform="${place}">${between(0, 7) ? houses(between) : park(between)}</g>`;
  });
  // The stroke is centred on the tile's edge, so half of its 9 units fall outside and the
  // neighbouring tile draws the other half.
  const avenues = `<path d="M0 0V${SIDE}H${SIDE}V0z" fill="none" stroke="#fbe3a6" stroke-width="9"/>`;
  return svg(
    SIDE,
    SIDE,
    `<rect width="100%" height="100%" fill="#fff"/>${blocks.join('')}${avenues}${sea(zoom, x, y)}`,
  );
}

type Between = ReturnType<typeof numbers>;

const ground = (colour: string): string =>
  `<rect x="3" y="3" width="${BLOCK - 6}" height="${BLOCK - 6}" rx="5" fill="${colour}"/>`;

function houses(between: Between): string {
  const roofs = [9, 34].flatMap((x) =>
    [9, 34].map((y) => `<rect x="${x}" y="${y}" width="${between(11, 21)}" height="${between(11, 21)}" rx="2"/>`),
  );
  // Sizes are drawn for all four roofs first; then a draw of 0 leaves a roof out.
  return `${ground('#efebe3')}<g fill="#e0dacd">${roofs.filter(() => between(0, 4)).join('')}</g>`;
}

function park(between: Between): string {
  const trees = Array.from({ length: 6 }, () => `<circle cx="${between(13, 51)}" cy="${between(13, 51)}" r="6"/>`);
  return `${ground('#cfe8c6')}<g fill="#b2d9a8">${trees.join('')}</g>`;
}

/** With its beach. The shape reaches beyond the tile, so that only the shore's outline shows. */
function sea(zoom: number, x: number, y: number): string {
  const tiles = 2 ** zoom;
  // How far right of the tile's left edge the coast lies. At zoom 3, a coast at 0.4 is 3.2 tiles
  // in, so column 3 gets 0.2 * 256 = 51.2. The limit of 1024 keeps the shore left of the shape's
  // right side at 1280.
  const shore = (row: number): number =>
    Math.max(-4 * SIDE, Math.min(4 * SIDE, (coastAt((y + row) / tiles) * tiles - x) * SIDE));
  const outline = `M${shore(-1)} ${-SIDE}L${shore(2)} ${2 * SIDE}H${5 * SIDE}V${-SIDE}z`;
  return `<path d="${outline}" fill="#a9dbe6" stroke="#f6e7bf" stroke-width="26"/>`;
}
