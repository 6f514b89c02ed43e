/*
 * Locks the screen upright or sideways through Capacitor's plugin, loaded when first needed. Both
 * methods resolve even when the lock fails; only the upright one logs a warning.
 */
import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class OrientationPlugin {
  async setToPortrait(): Promise<void> {
    try {
      await lock('portrait');
    } catch (failure) {
      console.warn('The screen cannot be held upright', failure);
    }
  }

  async setToLandscape(): Promise<void> {
    await lock('landscape').catch(() => undefined);
  }
}

async function lock(orientation: 'portrait' | 'landscape'): Promise<void> {
  const { ScreenOrientation } = await import('@capacitor/screen-orientation');
  await ScreenOrientation.lock({ orientation });
}
