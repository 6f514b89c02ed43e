/*
 * Draws a class photo as a PNG, either a beach scene or a party, out of a few painted shapes.
 * Everything that varies comes from one generator fed with the photo's number, so nothing has to
 * be kept between requests. Positions and lengths are fractions of the picture, with y growing
 * downwards, and the size matters to the canvas alone. Shapes are painted from back to front, so
 * their order decides what covers what.
 */
import type { StoredFile } from '../../world/world.ts';
import { Canvas, type Colour, type Point } from './canvas.ts';

type Between = (from: number, to: number) => number;

const LIGHTS = [0xff4fa3, 0x3fe0ff, 0xffd23f, 0x9b6bff, 0x4dffb0];
/** Sky above, sky at the horizon, sun, sea, shallows, sand, people. */
const SHORES = [
  [0x4a3580, 0xffa066, 0xfff0c2, 0xb3547a, 0x7c3f78, 0x3d2a5c, 0x1c1230],
  [0x2f9fe0, 0xdff5fb, 0xfff3b8, 0x1596ad, 0x52cfc9, 0xf4dcaa, 0x0d3b47],
  [0xff7a59, 0xffe29a, 0xffffff, 0x1f8a99, 0x58b8b0, 0xf0c58a, 0x3a1f2b],
] as const;

/** A monitor's photo of the class: the same one for the same number, at any size. */
export function snapshot(id: number, atTheParty: boolean, size: number): StoredFile {
  // The counter makes each draw differ from the last. Results depend on the order of the calls:
  // one more draw in the middle changes all that come after it, in every photo.
  let drawn = 0;
  const between: Between = (from, to) =>
    from + (Math.abs(Math.sin(id * 127.1 + ++drawn * 311.7) * 43_758.5) % 1) * (to - from);
  const canvas = new Canvas(size);
  (atTheParty ? party : shore)(canvas, between, id);
  return canvas.png();
}

function shore(canvas: Canvas, between: Between, id: number): void {
  // The palettes take turns: photos 1, 2 and 3 get one each, and photo 4 starts over.
  const [above, horizon, sun, sea, shallows, sand, people] = SHORES[(id - 1) % SHORES.length]!;
  sky(canvas, above, horizon);
  const centre: Point = [between(0.2, 0.8), between(0.2, 0.48)];
  canvas.stroke(sun, centre, centre, 0.16, 0.25);
  canvas.stroke(sun, centre, centre, 0.1);
  canvas.wave(sea, between(0.54, 0.6), 0, 0);
  canvas.wave(shallows, 0.68, 0.012, between(0, 6));
  canvas.wave(sand, 0.78, 0.02, between(0, 6));
  // Gives two to five people. The more there are, the smaller they get: 0.44 of the picture's
  // height for two, 0.32 for five.
  const count = Math.floor(between(2, 6));
  for (let at = 1; at <= count; at++) {
    // Dividing by one more than the count leaves room at both sides; two people stand at a third
    // and two thirds.
    person(canvas, between, people, [at / (count + 1), between(0.62, 0.76)], 0.52 - count * 0.04);
  }
}

function party(canvas: Canvas, between: Between, id: number): void {
  // The photo's number shifts the start in the list of lights, and the remainder brings it round
  // again.
  const light = (at: number): Colour => LIGHTS[(id + at) % LIGHTS.length]!;
  sky(canvas, 0x120c2e, [0x7a1fa2, 0x1747b8, 0xb81d6b][id % 3]!);
  for (let at = 0; at < 4; at++) {
    const [source, lean] = [between(0, 1), between(-0.6, 0.6)];
    // A beam starts at the top edge, moves sideways by lean and widens to 0.13 on either side at
    // the bottom. The value is negative outside it and reaches its limit of 0.3 at 0.01 inside the
    // edge, which softens the border.
    canvas.paint(light(at), [0, 0], [1, 1], (x, y) => Math.min(0.3, (y * 0.13 - Math.abs(x - source - lean * y)) * 30));
  }
  for (let at = 0; at < 36; at++) {
    const spot: Point = [between(0, 1), between(0, 0.7)];
    canvas.stroke(light(at), spot, spot, between(0.004, 0.011));
  }
  // The hips are near the lower edge and the knees 0.133 below them, so the crowd is cut off by
  // the picture.
  for (let at = 0; at < 6; at++) person(canvas, between, 0x0c0820, [0.05 + at * 0.18, between(0.94, 1.04)], 0.7);
}

function sky(canvas: Canvas, above: Colour, below: Colour): void {
  canvas.paint(above, [0, 0], [1, 1], () => 1);
  // Grows from 0 at the top to 1 at 0.62 of the height, about where the sea begins on the beach.
  canvas.paint(below, [0, 0], [1, 1], (_, y) => y / 0.62);
}

/** Somebody who jumps, arms in the air; the point is the hip. */
function person(canvas: Canvas, between: Between, colour: Colour, [x, y]: Point, height: number): void {
  // Measures are shares of the body's height from the hip. Up is subtracted because y grows
  // downwards.
  const at = (right: number, up: number): Point => [x + right * height, y - up * height];
  canvas.stroke(colour, at(0, 0.45), at(0, 0.45), height * 0.08);
  canvas.stroke(colour, at(0, 0.27), at(0, 0.03), height * 0.08);
  // The left side and then the right, with four draws each, so the two arms and legs differ.
  for (const side of [-1, 1]) {
    const elbow = at(side * 0.17, between(0.34, 0.44));
    const knee = at(side * between(0.07, 0.15), -0.19);
    canvas.stroke(colour, at(side * 0.04, 0.3), elbow, height * 0.033);
    canvas.stroke(colour, elbow, at(side * between(0.16, 0.28), 0.59), height * 0.028);
    canvas.stroke(colour, at(side * 0.035, 0), knee, height * 0.044);
    canvas.stroke(colour, knee, at(side * between(0.05, 0.24), -0.38), height * 0.035);
  }
}
