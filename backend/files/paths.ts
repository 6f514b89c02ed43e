// Such a path says all that is in its file, so records can hold one and nothing has to be stored.
// `call.url(path)` makes the address that the app gets.

export const SCENES = ['beach', 'sunset', 'mountains', 'party'] as const;
export type Scene = (typeof SCENES)[number];

export interface PictureOptions {
  /** Another number, another picture of the same scene. */
  variant?: number;
  /** 800 × 600 unless said. */
  width?: number;
  height?: number;
  /** With these it is a flyer. */
  title?: string;
  subtitle?: string;
}

export function picturePath(scene: Scene, options: PictureOptions = {}): string {
  const given = Object.entries(options).filter(([, value]) => value !== undefined);
  return withQuery(`/files/pictures/${scene}.svg`, given);
}

/** A number and ".png" behind it name a drawn face. */
export const PORTRAITS = '/files/portraits/';

/** A picture of a table, such as sizes; the first row is its head. */
export function tablePath(title: string, rows: readonly (readonly string[])[]): string {
  return withQuery('/files/table.svg', [['title', title], ...rows.map((row) => ['row', row.join('|')])]);
}

/** A PDF of one page; `name` is that of the file, without its ending. */
export function pdfPath(name: string, title: string, lines: readonly string[] = []): string {
  const query = [['title', title], ...lines.map((line) => ['line', line])];
  return withQuery(`/files/pdf/${encodeURIComponent(name)}.pdf`, query);
}

function withQuery(path: string, pairs: unknown[][]): string {
  const query = pairs.map(([key, value]) => `${String(key)}=${encodeURIComponent(String(value))}`).join('&');
  return query ? `${path}?${query}` : path;
}
