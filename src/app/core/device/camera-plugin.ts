import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../feedback/modal-injectable';
import { Cancelled, DeviceFailure } from './device-failure';
import { DeviceInformation } from './device-information';
import { savePicture } from './picture';

/** Widest and highest that a photo leaves the camera or the gallery. */
const PHOTO_SIZE = 600;
const PHONE_OPTIONS = { quality: 100, targetWidth: PHOTO_SIZE, targetHeight: PHOTO_SIZE, correctOrientation: true };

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
  private readonly modals = inject(ModalInjectable);

  /** Android's photos are used as they are taken. */
  async openCamera(crop = false): Promise<string> {
    const path = await this.openNativeCamera();
    return crop && this.device.platform !== 'Android' ? this.cropImage(path) : path;
  }

  async openGallery(crop = false): Promise<string> {
    const path = await this.openNativeGallery();
    return crop && this.device.platform !== 'Android' ? this.cropImage(path) : path;
  }

  async openNativeCamera(): Promise<string> {
    if (!this.device.isPhone) return chooseFile(true);
    const { Camera, EncodingType } = await import('@capacitor/camera');
    return phonePicture(async () => {
      const photo = await Camera.takePhoto({ ...PHONE_OPTIONS, encodingType: EncodingType.JPEG, saveToGallery: false });
      return photo.webPath;
    });
  }

  async openNativeGallery(): Promise<string> {
    if (!this.device.isPhone) return chooseFile(false);
    const { Camera } = await import('@capacitor/camera');
    return phonePicture(async () => (await Camera.chooseFromGallery(PHONE_OPTIONS)).results[0]?.webPath);
  }

  /** Lets the person choose a square of the picture. */
  async cropImage(path: string): Promise<string> {
    const { PictureCrop } = await import('./picture-crop');
    const data = await this.modals.presentComponent<string>(PictureCrop, { path });
    if (!data) throw new Cancelled();
    return data;
  }
}

async function phonePicture(take: () => Promise<string | undefined>): Promise<string> {
  let path: string | undefined;
  try {
    path = await take();
  } catch (failure) {
    const code = (failure as { code?: string }).code ?? '';
    throw CANCELLED.includes(code) ? new Cancelled() : new DeviceFailure(REFUSED.includes(code), failure);
  }
  if (!path) throw new Cancelled();
  return path;
}

/** A browser's file chooser; on a phone's browser `capture` opens the camera at once. */
async function chooseFile(capture: boolean): Promise<string> {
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
    return await shrink(file);
  } finally {
    input.remove();
  }
}

async function shrink(file: File): Promise<string> {
  let picture: ImageBitmap;
  try {
    picture = await createImageBitmap(file);
  } catch (failure) {
    throw new DeviceFailure(false, failure);
  }
  const { width, height } = picture;
  const scale = Math.min(1, PHOTO_SIZE / width, PHOTO_SIZE / height);
  return savePicture(picture, { x: 0, y: 0, width, height }, { width: width * scale, height: height * scale });
}
