import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../feedback/modal-injectable';
import { Cancelled, DeviceFailure } from './device-failure';
import { DeviceInformation } from './device-information';
import { FilePathPlugin } from './file-path-plugin';
import { removeFile } from './phone-files';
import { savePicture } from './picture';

/** Widest and highest that a photo leaves the camera or the gallery. */
const PHOTO_SIZE = 600;
/** The same for a photo of a document: a page's small print has to stay legible. */
export const DOCUMENT_SIZE = 1600;
const PHONE_OPTIONS = { quality: 100, correctOrientation: true };

/** What the phone's plugin answers when the person went back, and when the person keeps the camera from the app. */
const CANCELLED = ['OS-PLUG-CAMR-0006', 'OS-PLUG-CAMR-0013', 'OS-PLUG-CAMR-0020'];
const REFUSED = ['OS-PLUG-CAMR-0003', 'OS-PLUG-CAMR-0005'];

/**
 * Pictures from the camera and the gallery, as paths that an `<img>` shows and `readFile` reads. Rejects as cancelled
 * when the person goes back, and with `permission` set when the app may not use the camera.
 */
@Injectable({ providedIn: 'root' })
export class CameraPlugin {
  private readonly device = inject(DeviceInformation);
  private readonly files = inject(FilePathPlugin);
  private readonly modals = inject(ModalInjectable);

  /** Android's photos are used whole. */
  async openCamera(crop = false, size = PHOTO_SIZE): Promise<string> {
    const path = await this.openNativeCamera(size);
    return crop && this.device.platform !== 'Android' ? this.cropImage(path) : path;
  }

  async openGallery(crop = false): Promise<string> {
    const path = await this.openNativeGallery();
    return crop && this.device.platform !== 'Android' ? this.cropImage(path) : path;
  }

  async openNativeCamera(size = PHOTO_SIZE): Promise<string> {
    if (!this.device.isPhone) return redraw(await chooseFile(true), size);
    const { Camera, EncodingType } = await import('@capacitor/camera');
    const { uri, webPath } = await answerOf(
      Camera.takePhoto({
        ...PHONE_OPTIONS,
        targetWidth: size,
        targetHeight: size,
        encodingType: EncodingType.JPEG,
        saveToGallery: false,
      }),
    );
    try {
      return await this.redrawFile(webPath, size);
    } finally {
      if (uri) await removeFile(uri);
    }
  }

  async openNativeGallery(): Promise<string> {
    if (!this.device.isPhone) return redraw(await chooseFile(false), PHOTO_SIZE);
    const { Camera } = await import('@capacitor/camera');
    const { results } = await answerOf(
      Camera.chooseFromGallery({ ...PHONE_OPTIONS, targetWidth: PHOTO_SIZE, targetHeight: PHOTO_SIZE }),
    );
    return this.redrawFile(results[0]?.webPath, PHOTO_SIZE);
  }

  /** Lets the person choose a square of the picture. */
  async cropImage(path: string): Promise<string> {
    const { PictureCrop } = await import('./picture-crop');
    const data = await this.modals.presentComponent<string>(PictureCrop, { path });
    if (!data) throw new Cancelled();
    return data;
  }

  /** Android gives the file as the camera wrote it, whatever size was asked for, with the place where it was taken. */
  private async redrawFile(path: string | undefined, size: number): Promise<string> {
    if (!path) throw new Cancelled();
    let file: Blob;
    try {
      file = await this.files.readFile(path);
    } catch (failure) {
      throw new DeviceFailure(false, failure);
    }
    return redraw(file, size);
  }
}

async function answerOf<T>(asked: Promise<T>): Promise<T> {
  try {
    return await asked;
  } catch (failure) {
    const code = (failure as { code?: string }).code ?? '';
    throw CANCELLED.includes(code) ? new Cancelled() : new DeviceFailure(REFUSED.includes(code), failure);
  }
}

/** A browser's file chooser; on a phone's browser `capture` opens the camera at once. */
async function chooseFile(capture: boolean): Promise<Blob> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.hidden = true;
  if (capture) input.setAttribute('capture', 'environment');
  // Some browsers forget a chooser that is in no page.
  document.body.append(input);
  try {
    const file = await new Promise<File | undefined>((resolve) => {
      input.addEventListener('change', () => resolve(input.files?.[0]));
      input.addEventListener('cancel', () => resolve(undefined));
      input.click();
    });
    if (!file) throw new Cancelled();
    return file;
  } finally {
    input.remove();
  }
}

/** Makes a picture of at most this size, without what the file says beside it. */
async function redraw(file: Blob, size: number): Promise<string> {
  let picture: ImageBitmap;
  try {
    picture = await createImageBitmap(file);
  } catch (failure) {
    throw new DeviceFailure(false, failure);
  }
  const { width, height } = picture;
  const scale = Math.min(1, size / width, size / height);
  return savePicture(picture, { x: 0, y: 0, width, height }, { width: width * scale, height: height * scale });
}
