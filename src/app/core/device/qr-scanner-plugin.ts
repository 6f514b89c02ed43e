import { Injectable, inject } from '@angular/core';
import { Cancelled, DeviceFailure } from './device-failure';
import { VerifyNativePermissions } from './verify-native-permissions';

/** Enough to read a code held at arm's length; more only takes longer. */
const READ_WIDTH = 720;
const READ_EVERY = 100;

/** Reads one QR code through the camera; phones and browsers do it the same way. */
@Injectable({ providedIn: 'root' })
export class QrScannerPlugin {
  private readonly permissions = inject(VerifyNativePermissions);
  private scan?: AbortController;

  /**
   * The text of the first code that the camera sees. The picture fills `preview`, behind what lies in it. Rejects with
   * `permission` set when the person keeps the camera from the app, and as cancelled when the scanner is destroyed.
   */
  async openScanner(preview: HTMLElement): Promise<string> {
    this.destroyScanner();
    const { signal } = (this.scan = new AbortController());
    if ((await this.permissions.cameraState()) === 'denied') throw new DeviceFailure(true);
    return this.openNativeSacnner(preview, signal);
  }

  destroyScanner(): void {
    this.scan?.abort();
  }

  private async openNativeSacnner(preview: HTMLElement, signal: AbortSignal): Promise<string> {
    const { default: readCode } = await import('jsqr');
    if (signal.aborted) throw new Cancelled();
    const stream = await openCamera();
    const video = document.createElement('video');
    const stop = (): void => {
      for (const track of stream.getTracks()) track.stop();
      video.remove();
    };
    signal.addEventListener('abort', stop);
    try {
      video.muted = true;
      video.playsInline = true;
      video.srcObject = stream;
      video.ariaHidden = 'true';
      video.style.cssText = 'position:absolute;inset:0;width:100%;height:100%;object-fit:cover';
      preview.prepend(video);
      if (!signal.aborted) await video.play();

      const canvas = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
      while (!signal.aborted) {
        const scale = Math.min(1, READ_WIDTH / video.videoWidth);
        const width = (canvas.canvas.width = Math.round(video.videoWidth * scale));
        const height = (canvas.canvas.height = Math.round(video.videoHeight * scale));
        canvas.drawImage(video, 0, 0, width, height);
        const code = readCode(canvas.getImageData(0, 0, width, height).data, width, height);
        if (code?.data) return code.data;
        await new Promise((resolve) => setTimeout(resolve, READ_EVERY));
      }
      throw new Cancelled();
    } catch (failure) {
      throw signal.aborted ? new Cancelled() : failure;
    } finally {
      signal.removeEventListener('abort', stop);
      stop();
    }
  }
}

async function openCamera(): Promise<MediaStream> {
  try {
    return await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
  } catch (failure) {
    throw new DeviceFailure((failure as Error).name === 'NotAllowedError', failure);
  }
}
