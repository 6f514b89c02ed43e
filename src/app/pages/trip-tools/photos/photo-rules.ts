import type { PlatformName } from '../../../core/device/device-information';

export interface FotovraFilter {
  /** A type of photo, or 0 for all. */
  id: number;
  titulo: string;
}

export const NO_FILTER: Readonly<FotovraFilter> = { id: 0, titulo: 'Filtrar' };

export function photosOfType<T extends { type?: number }>(photos: readonly T[], typeId: number): T[] {
  return photos.filter(({ type }) => typeId === NO_FILTER.id || type === typeId);
}

/** Only the path names the kind of file, and nothing of the address may lead into another folder. */
export function sharedFileName(url: string): string {
  const path = url.replace(/[?#].*/s, '').replace(/^([a-z]+:)?\/\/[^/]*/i, '');
  return `imageShare.${/\.([a-z\d]+)$/i.exec(path)?.[1] ?? 'jpg'}`;
}

/** What is encoded already stays so: encoded twice, it would name another file than the one on screen. */
export function downloadAddress(url: string): string {
  return encodeURI(url).replace(/%25([\da-f]{2})/gi, '%$1');
}

export function sharedText(platform: PlatformName, caption: string | undefined, url: string): string | undefined {
  return platform === 'iOS' ? [caption, url].filter(Boolean).join(': ') : caption;
}
