import { Injectable } from '@angular/core';
import type { Options } from 'modern-screenshot';
import { PATIENCE } from '../http/http-interceptor';
import { DeviceFailure } from './device-failure';
import { READABLE } from './file-path-plugin';

/** One transparent dot. */
const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** Pictures of what is shown, as data addresses. Elements with `data-no-capture` are left out. */
@Injectable({ providedIn: 'root' })
export class ScreenshotPlugin {
  /** The screen as it is. */
  takeScreenshot(): Promise<string> {
    return draw(document.querySelector('ion-app')!, { quality: 0.8 });
  }

  /**
   * A region whole, also what is scrolled out of sight, and sharp enough to be passed on. A picture in it that does not
   * come, or may not be read, leaves its place empty, or with `needsPictures` makes the capture fail.
   */
  async captureRegion(region: Element, needsPictures = false): Promise<string> {
    // A picture that waits to be scrolled to would never come.
    for (const picture of region.querySelectorAll('img')) picture.loading = 'eager';
    let missing = false;
    const drawn = await draw(region, {
      quality: 1,
      scale: 2,
      width: region.scrollWidth,
      height: region.scrollHeight,
      fetch: {
        requestInit: { cache: READABLE },
        placeholderImage: () => {
          missing = true;
          return NOTHING;
        },
      },
    });
    if (missing && needsPictures) throw new DeviceFailure(false);
    return drawn;
  }
}

async function draw(part: Element, options: Options): Promise<string> {
  const { domToJpeg } = await import('modern-screenshot');
  return domToJpeg(part, {
    ...options,
    // Where nothing is drawn a JPEG turns black.
    backgroundColor: groundOf(part),
    timeout: PATIENCE,
    filter: (node) => !(node instanceof Element && node.hasAttribute('data-no-capture')),
    onCloneNode: async (copy) => {
      await takeInIcons(copy);
      // iPhones would draw them beside what they belong to.
      const noShadows = document.createElement('style');
      noShadows.textContent = '*, ::before, ::after { box-shadow: none !important }';
      (copy as Element).prepend(noShadows);
    },
  });
}

/** The colour that a part has, or stands on. */
function groundOf(part: Element | null): string {
  if (!part) return '#ffffff';
  const { backgroundColor } = getComputedStyle(part);
  return backgroundColor.startsWith('rgb(') ? backgroundColor : groundOf(part.parentElement);
}

/** The picture is drawn without the web: an icon that is only named there would be a black square. */
async function takeInIcons(copy: Node): Promise<void> {
  const icons = [...(copy as Element).querySelectorAll<HTMLElement>('asset-icon')];
  await Promise.all(
    icons.map(async ({ style }) => {
      const address = /^url\("(http.+)"\)$/.exec(style.maskImage)?.[1];
      if (!address) return;
      const drawing = await (await fetch(address)).text();
      style.maskImage = `url("data:image/svg+xml,${encodeURIComponent(drawing)}")`;
    }),
  );
}
