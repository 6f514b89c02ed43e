import { Injectable, inject } from '@angular/core';
import { DeviceInformation } from './device-information';

@Injectable({ providedIn: 'root' })
export class ClipboardPlugin {
  private readonly device = inject(DeviceInformation);

  async copy(text: string): Promise<void> {
    if (this.device.isPhone) {
      const { Clipboard } = await import('@capacitor/clipboard');
      await Clipboard.write({ string: text });
      return;
    }
    try {
      await navigator.clipboard.writeText(text);
    } catch {
      copySelected(text);
    }
  }
}

/** The older way, for browsers that keep the clipboard from pages without a certificate. */
function copySelected(text: string): void {
  const focused = document.activeElement as HTMLElement | null;
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  // An open modal takes the focus back from everything outside it, and nothing would be copied.
  (focused?.closest('ion-modal') ?? document.body).append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  focused?.focus();
  if (!copied) throw new Error('The clipboard is closed to this page');
}
