import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { Alerts } from '../feedback/alerts';
import { Texts } from '../text/texts';
import { ClipboardPlugin } from './clipboard-plugin';
import { DeviceInformation } from './device-information';
import { FilePathPlugin } from './file-path-plugin';
import { removeFiles } from './phone-files';
import { openOutside } from './web-address';

/** The share sheet. A person who closes it has not caused a failure. */
@Injectable({ providedIn: 'root' })
export class SocialSharingPlugin {
  private readonly device = inject(DeviceInformation);
  private readonly files = inject(FilePathPlugin);
  private readonly clipboard = inject(ClipboardPlugin);
  private readonly alerts = inject(Alerts);
  private readonly texts = inject(Texts);

  /** Invites others to the app. */
  async showSharingOptions(): Promise<void> {
    const link = this.device.platform === 'iOS' ? environment.store.iOS : environment.store.Android;
    await this.shareText({ text: this.texts.of('TEXT.share.message', { link }) });
  }

  showSharingEmail(to: string): void {
    const address = encodeURIComponent(to).replaceAll('%40', '@');
    openOutside(`mailto:${address}?subject=${encodeURIComponent('Titulo padrão')}&body=Texto%20padr%C3%A3o`);
  }

  /** Shares a file (a path, or a picture as data address). */
  async share(file: string, text?: string): Promise<void> {
    await this.shareFile(await this.files.openFile(file), text);
  }

  async shareWithFileUrl(url: string, text?: string): Promise<void> {
    await this.shareText({ text, url });
  }

  async shareFile(file: File, text?: string): Promise<void> {
    if (this.device.isPhone) {
      // Android says that another app opens, not when that has read the file: what was shared last goes now.
      await removeFiles();
      try {
        await sharePhone({ text, files: [await this.files.write(file, 'Cache')] });
      } finally {
        if (this.device.platform === 'iOS') await removeFiles();
      }
    } else if (!(await shareBrowser({ text, files: [file] }))) {
      save(file);
    }
  }

  private async shareText(content: { text?: string; url?: string }): Promise<void> {
    if (this.device.isPhone) {
      await sharePhone(content);
    } else if (!(await shareBrowser(content))) {
      await this.clipboard.copy([content.text, content.url].filter(Boolean).join(' '));
      await this.alerts.toast('Copiado');
    }
  }
}

async function sharePhone(content: { text?: string; url?: string; files?: string[] }): Promise<void> {
  const { Share } = await import('@capacitor/share');
  try {
    await Share.share(content);
  } catch (failure) {
    if ((failure as Error).message !== 'Share canceled') throw failure;
  }
}

/** False when this browser cannot share such a thing. */
async function shareBrowser(content: ShareData): Promise<boolean> {
  if (!navigator.canShare?.(content)) return false;
  try {
    await navigator.share(content);
    return true;
  } catch (failure) {
    return (failure as Error).name === 'AbortError';
  }
}

function save(file: File): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  // The browser reads the file after the click has returned.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
