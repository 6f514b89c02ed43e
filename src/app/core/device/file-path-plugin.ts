import { Injectable, inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { environment } from '../../../environments/environment';
import { HttpFailure, PATIENCE, untilAborted } from '../http/http-interceptor';
import { DeviceInformation } from './device-information';
import { webAddress } from './web-address';

/**
 * For what an `<img>` may have shown before: servers give the leave to read a picture only to who asks for it, and the
 * copy that the browser kept lacks it.
 */
export const READABLE: RequestCache = 'reload';

/**
 * Files of the device. A path is whatever an `<img>` can show or `readFile` can read: a file of the phone, an object
 * address or data address of the browser.
 */
@Injectable({ providedIn: 'root' })
export class FilePathPlugin {
  private readonly device = inject(DeviceInformation);

  /** The form of a path that this app's own pages may load. */
  startUpload(path: string): string {
    return Capacitor.convertFileSrc(path);
  }

  /** The file's content, for uploads. */
  async readFile(path: string): Promise<Blob> {
    const response = await fetch(this.startUpload(path));
    if (!response.ok) throw new HttpFailure(response.status);
    return response.blob();
  }

  /** The file with its name, for those who hand it on. */
  async openFile(path: string): Promise<File> {
    const blob = await this.readFile(path);
    const ending = blob.type.split('/')[1]?.split(/[+;]/)[0] ?? 'bin';
    const name = path.startsWith('data:') ? '' : decodeURIComponent(path.split(/[/#]/).at(-1) ?? '');
    return new File([blob], name.includes('.') ? name : `tavrin.${ending === 'jpeg' ? 'jpg' : ending}`, {
      type: blob.type,
    });
  }

  /** Fetches a document that only the app may read, and keeps it as `name`.pdf. */
  async downloadArquivo(url: string, name: string): Promise<string> {
    const file = await this.download(url, name, { Authorization: environment.Token });
    if (this.device.isPhone) return this.write(file, 'Data');
    // The name rides along, as in a path of a phone.
    return `${URL.createObjectURL(file)}#${encodeURIComponent(file.name)}`;
  }

  /** A PDF document from the web. */
  async download(url: string, name: string, headers?: Record<string, string>): Promise<File> {
    // Whatever type the server names, this is shown as a document and never runs as a page of the app.
    return new File([await this.fetchContent(url, headers)], `${safeName(name)}.pdf`, { type: 'application/pdf' });
  }

  /** A picture from the web. It goes as a JPEG whatever it is: every app takes that, and tells the format by itself. */
  async downloadPicture(url: string, fileName: string): Promise<File> {
    return new File([await this.fetchContent(url)], safeName(fileName), { type: 'image/jpeg' });
  }

  private async fetchContent(url: string, headers?: Record<string, string>): Promise<Blob> {
    const address = webAddress(url);
    if (!address) throw new HttpFailure(0);
    let response: Response;
    let content: Blob;
    try {
      const signal = AbortSignal.timeout(PATIENCE);
      response = await untilAborted(fetch(address, { headers, signal, cache: READABLE }), signal);
      content = await response.blob();
    } catch {
      throw new HttpFailure(0);
    }
    if (!response.ok) throw new HttpFailure(response.status);
    return content;
  }

  /** Makes a file of a JPEG's data address for as long as `use` lasts, where no other app sees it. */
  async withPicture<T>(dataUrl: string, name: string, use: (path: string) => Promise<T>): Promise<T> {
    if (!this.device.isPhone) return use(dataUrl);
    const { Filesystem, Directory } = await import('@capacitor/filesystem');
    const place = { path: safeName(name), directory: Directory.Cache };
    const { uri } = await Filesystem.writeFile({ ...place, data: dataUrl.slice(dataUrl.indexOf(',') + 1) });
    try {
      return await use(uri);
    } finally {
      await Filesystem.deleteFile(place).catch(() => undefined);
    }
  }

  /** Puts a file on the phone and gives its address there. Only those in `Cache` can be handed to other apps. */
  async write(file: File, directory: 'Data' | 'Cache'): Promise<string> {
    const { Filesystem, Directory } = await import('@capacitor/filesystem');
    const data = await base64(file);
    const { uri } = await Filesystem.writeFile({ path: safeName(file.name), data, directory: Directory[directory] });
    return uri;
  }
}

/** Names come from orders and servers: none may lead into another folder. */
export function safeName(name: string): string {
  const safe = name.replace(/[\u0000-\u001f\\/:*?"<>|#%]+/g, '-').replace(/^[.\s]+/, '');
  return safe || 'arquivo';
}

function base64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}
