import { Injectable, inject } from '@angular/core';
import type { PermissionState } from '@capacitor/core';
import { DeviceInformation } from './device-information';

/**
 * Asks the person. "denied" is a refusal for good, after which the system asks no more: only its settings help.
 * A refusal that can still change its mind is "prompt-with-rationale".
 */
@Injectable({ providedIn: 'root' })
export class RequestNativePermissions {
  private readonly device = inject(DeviceInformation);

  async requestCameraAutorization(): Promise<PermissionState> {
    if (!this.device.isPhone) return requestBrowserCamera();
    const { Camera } = await import('@capacitor/camera');
    const { camera } = await Camera.requestPermissions({ permissions: ['camera'] });
    return camera === 'limited' ? 'granted' : camera;
  }

  async requestExternalStorage(): Promise<PermissionState> {
    if (!this.device.isPhone) return 'granted';
    const { Filesystem } = await import('@capacitor/filesystem');
    return (await Filesystem.requestPermissions()).publicStorage;
  }

  async requestLocation(): Promise<PermissionState> {
    if (this.device.isPhone) {
      const { Geolocation } = await import('@capacitor/geolocation');
      return (await Geolocation.requestPermissions()).location;
    }
    return new Promise((resolve) =>
      navigator.geolocation.getCurrentPosition(
        () => resolve('granted'),
        // A position that cannot be found was allowed all the same.
        (failure) => resolve(failure.code === failure.PERMISSION_DENIED ? 'denied' : 'granted'),
        // Only the permission matters: indoors a position may never be found.
        { maximumAge: Infinity, timeout: 0 },
      ),
    );
  }

  async requestPermissions(): Promise<void> {
    await this.requestCameraAutorization();
  }
}

async function requestBrowserCamera(): Promise<PermissionState> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch (failure) {
    if ((failure as Error).name === 'NotAllowedError') return 'denied';
    throw failure;
  }
}
