/** A place on the flat map of the world: both from 0 to 1, from the north-west. */
export interface MapPoint {
  x: number;
  y: number;
}

export type Degrees = [longitude: number, latitude: number];

/** Blocks along a tile's side. Each zoom halves the blocks, so a street of one zoom is a street of all closer ones. */
export const BLOCKS = 4;

export function toMap([longitude, latitude]: Degrees): MapPoint {
  return { x: longitude / 360 + 0.5, y: 0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI) };
}

export function toDegrees({ x, y }: MapPoint): Degrees {
  return [(x - 0.5) * 360, (Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) * 180) / Math.PI];
}

const BEACH = toMap([-39.0565, -16.43]);

/** The sea begins east of this. The line runs roughly as Brazil's coast does, and passes Porto Seguro. */
export const coastAt = (y: number): number => BEACH.x - (y - BEACH.y) * 0.5;

/** A way along the drawn streets, with a few turns, that keeps to the land side. */
export function drive(from: Degrees, to: Degrees): Degrees[] {
  const [start, end] = [toMap(from), toMap(to)];
  const span = Math.max(Math.abs(end.x - start.x), Math.abs(end.y - start.y));
  if (!span) return [from, to];
  const block = 2 ** Math.floor(Math.log2(span / BLOCKS));
  const crossing = (share: number): MapPoint => ({
    x: Math.floor((start.x + (end.x - start.x) * share) / block) * block,
    y: Math.round((start.y + (end.y - start.y) * share) / block) * block,
  });
  const stops = [start, crossing(0), crossing(0.4), crossing(1), end];
  const turns = stops.slice(1).flatMap((next, index) => {
    const last = stops[index]!;
    return [last.x < next.x ? { x: last.x, y: next.y } : { x: next.x, y: last.y }, next];
  });
  return [from, ...turns.slice(0, -1).map(toDegrees), to];
}
