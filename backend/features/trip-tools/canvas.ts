import { crc32, deflateSync } from 'node:zlib';
import type { StoredFile } from '../../world/world.ts';

/** 0xRRGGBB */
export type Colour = number;
export type Point = readonly [x: number, y: number];

/** A square of pixels, measured from 0 to 1. A shared photo has to be one that other apps open, which an SVG is not. */
export class Canvas {
  /** Each line begins with one byte that names its PNG filter: none. */
  private readonly lines: Buffer;

  constructor(private readonly size: number) {
    this.lines = Buffer.alloc(size * (size * 3 + 1));
  }

  /** Paints within a box; `cover` says how much of the colour a point gets. */
  paint(colour: Colour, [left, top]: Point, [right, bottom]: Point, cover: (x: number, y: number) => number): void {
    const { size, lines } = this;
    const pixel = (share: number): number => Math.max(0, Math.min(size, Math.round(share * size)));
    for (let row = pixel(top); row < pixel(bottom); row++) {
      for (let column = pixel(left); column < pixel(right); column++) {
        const share = Math.min(1, cover(column / size, row / size));
        if (share <= 0) continue;
        for (let channel = 0; channel < 3; channel++) {
          const at = row * (size * 3 + 1) + 1 + column * 3 + channel;
          lines[at] = lines[at]! + (((colour >> (16 - 8 * channel)) & 255) - lines[at]!) * share;
        }
      }
    }
  }

  /** A stroke with round ends; from a point to itself, a disc. */
  stroke(colour: Colour, [ax, ay]: Point, [bx, by]: Point, radius: number, opacity = 1): void {
    const reach = radius + 0.01;
    const [dx, dy] = [bx - ax, by - ay];
    const from: Point = [Math.min(ax, bx) - reach, Math.min(ay, by) - reach];
    this.paint(colour, from, [Math.max(ax, bx) + reach, Math.max(ay, by) + reach], (x, y) => {
      const along = Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1)));
      const distance = Math.sqrt((x - ax - along * dx) ** 2 + (y - ay - along * dy) ** 2);
      return opacity * Math.min(1, (radius - distance) * this.size);
    });
  }

  /** Everything below a wavy line. */
  wave(colour: Colour, level: number, swing: number, phase: number): void {
    this.paint(colour, [0, level - swing], [1, 1], (x, y) => (y - level - swing * Math.sin(x * 7 + phase)) * this.size);
  }

  png(): StoredFile {
    const head = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 2, 0, 0, 0]);
    head.writeUInt32BE(this.size, 0);
    head.writeUInt32BE(this.size, 4);
    const chunks = [chunk('IHDR', head), chunk('IDAT', deflateSync(this.lines)), chunk('IEND', Buffer.alloc(0))];
    return { type: 'image/png', bytes: Buffer.concat([Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'), ...chunks]) };
  }
}

function chunk(type: string, content: Buffer): Buffer {
  const bytes = Buffer.concat([Buffer.alloc(4), Buffer.from(type), content, Buffer.alloc(4)]);
  bytes.writeUInt32BE(content.length, 0);
  bytes.writeUInt32BE(crc32(bytes.subarray(4, -4)), bytes.length - 4);
  return bytes;
}
