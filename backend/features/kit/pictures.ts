/*
 * Draws the product pictures as SVG from shapes kept in code. A name selects a drawing, which is
 * put into a common frame and returned as bytes with its content type.
 */
import { lookUp } from '../../world/table.ts';
import type { StoredFile } from '../../world/world.ts';

/**
 * The outline that both sides of the shirt share. SVG paints in document order, so it has to come
 * first in a drawing for the lettering to lie on top.
 */
const SHIRT =
  '<path d="M245 55q55 45 110 0l65 22 65 78-55 42-35-38v191H205V159l-35 38-55-42 65-78z" fill="#006d77" stroke="#00474e" stroke-width="4" stroke-linejoin="round"/>';

/**
 * The x of 300 is the middle of the 600 wide frame, whose text-anchor centres the line there. The
 * text goes in as markup, so a character such as & must be written as an entity.
 */
const words = (y: number, size: number, text: string): string =>
  `<text x="300" y="${y}" font-size="${size}" font-weight="700" fill="#fff">${text}</text>`;

/**
 * The keys must equal the picture names in the catalog, which end up in the links of the offer.
 */
const DRAWINGS = {
  'camiseta-frente': `${SHIRT}<path d="M258 200a42 42 0 0 1 84 0z" fill="#ffc857"/><path d="M246 214q13-10 27 0t27 0 27 0 27 0" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/>${words(252, 19, 'PORTO SEGURO')}`,
  'camiseta-costas': `${SHIRT}${words(170, 30, 'EU FUI!')}${words(202, 17, 'formatura Tavrin')}`,
  mochila: `<path d="M265 85q0-42 35-42t35 42" fill="none" stroke="#10242b" stroke-width="10"/><rect x="172" y="215" width="256" height="110" rx="22" fill="#d9502f"/><path d="M195 175q0-100 105-100t105 100v155q0 25-25 25H220q-25 0-25-25z" fill="#ff6b4a"/><rect x="228" y="235" width="144" height="92" rx="16" fill="#d9502f"/><path d="M228 262h144m-28 0v20" stroke="#ffc857" stroke-width="5"/>${words(185, 30, 'Tavrin')}`,
};

export function productPicture(name: string): StoredFile | undefined {
  const drawing = lookUp(DRAWINGS, name);
  // An unknown name gives undefined, leaving the answer to the caller.
  if (!drawing) return undefined;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 400" font-family="sans-serif" text-anchor="middle">${drawing}</svg>`;
  return { type: 'image/svg+xml', bytes: Buffer.from(svg) };
}
