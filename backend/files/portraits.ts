/*
 * Draws a face as SVG from a number alone: remainders pick its skin, hair and background, so
 * nothing is stored.
 */
import type { StoredFile } from '../world/world.ts';
import { svg } from './pictures.ts';

const SKINS = ['#f3c9a5', '#c98d5f', '#8a5a3b', '#e5b088', '#6b4229'];
const HAIRS = ['#2b1e17', '#6a3f1f', '#141414', '#b9822f'];

/** A drawn face; the same one for the same number. */
export function portrait(number: number): StoredFile {
  // Needs a whole number from 0 up, since a negative remainder finds no colour. 7 takes skin 2,
  // hair 3, hue 469 % 360 = 109 and, being odd, the long hair.
  const skin = SKINS[number % SKINS.length];
  const hair = HAIRS[number % HAIRS.length];
  const hue = (number * 67) % 360;
  return svg(
    96,
    96,
    `<rect width="96" height="96" fill="hsl(${hue} 60% 86%)"/>
    <rect x="25" y="15" width="46" height="${number % 2 ? 62 : 38}" rx="22" fill="${hair}"/>
    <ellipse cx="48" cy="98" rx="34" ry="28" fill="hsl(${hue} 50% 42%)"/>
    <path d="M41 58h14v14a7 7 0 0 1-14 0zM30 42q14-2 22-13q5 10 14 13a18 22 0 0 1-36 0z" fill="${skin}"/>
    <path d="M41 46v1M55 46v1M43 54q5 4 10 0" fill="none" stroke="#2b1e17" stroke-width="2.5" stroke-linecap="round"/>`,
  );
}
