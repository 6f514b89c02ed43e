import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class ScreenshotPlugin {
  /** The screen, or one part of it, as the data address of a picture. */
  async takeScreenshot(part: Element = document.querySelector('ion-app')!): Promise<string> {
    const { domToJpeg } = await import('modern-screenshot');
    // Where nothing is drawn a JPEG turns black.
    return domToJpeg(part, { quality: 0.8, backgroundColor: '#ffffff', onCloneNode: takeInIcons });
  }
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
