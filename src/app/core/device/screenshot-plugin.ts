import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class ScreenshotPlugin {
  /** The screen, or one part of it, as the data address of a picture. */
  async takeScreenshot(part: HTMLElement = document.body): Promise<string> {
    const { domToJpeg } = await import('modern-screenshot');
    // Where nothing is drawn a JPEG turns black.
    return domToJpeg(part, { quality: 0.8, backgroundColor: '#ffffff' });
  }
}
