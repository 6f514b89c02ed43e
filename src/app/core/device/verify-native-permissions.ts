import { Injectable, inject } from '@angular/core';
import type { PermissionState } from '@capacitor/core';
import { DeviceInformation } from './device-information';

/** What the person allows the app. Only Android knows a storage permission. */
export interface PermissionFlags {
  camera: boolean;
  location: boolean;
  storage?: boolean;
}

/** Whether a photo can be taken, with the texts that ask for what is missing. */
export interface CameraStoragePermission {
  status: boolean;
  title: string;
  message: string;
  camera: boolean;
}

@Injectable({ providedIn: 'root' })
export class VerifyNativePermissions {
  private readonly device = inject(DeviceInformation);

  async verifyPermissionCamera(): Promise<boolean> {
    return (await this.cameraState()) === 'granted';
  }

  /** "prompt" while the person has not been asked for good. */
  async cameraState(): Promise<PermissionState> {
    if (!this.device.isPhone) return queryBrowser('camera');
    const { Camera } = await import('@capacitor/camera');
    const { camera } = await Camera.checkPermissions();
    return camera === 'limited' ? 'granted' : camera;
  }

  /** From Android 13 on there is nothing to allow, and the plugin says so. */
  async verifyPermissionStorage(): Promise<boolean> {
    if (!this.device.isPhone) return true;
    const { Filesystem } = await import('@capacitor/filesystem');
    return (await Filesystem.checkPermissions()).publicStorage === 'granted';
  }

  async verifyPermissionLocation(): Promise<boolean> {
    if (!this.device.isPhone) return (await queryBrowser('geolocation')) === 'granted';
    // The phone's web view knows nothing of the app's permissions. The plugin rejects while location is switched off.
    const { Geolocation } = await import('@capacitor/geolocation');
    return (await Geolocation.checkPermissions().catch(() => undefined))?.location === 'granted';
  }

  async getPermissions(): Promise<[PermissionFlags]> {
    const camera = await this.verifyPermissionCamera();
    const location = await this.verifyPermissionLocation();
    if (this.device.platform !== 'Android') return [{ camera, location }];
    return [{ camera, location, storage: await this.verifyPermissionStorage() }];
  }

  /** A refused storage does not stand in the way of a photo. */
  async getPermissionCameraStorage(): Promise<CameraStoragePermission> {
    const camera = await this.verifyPermissionCamera();
    return { status: camera, title: 'TEXT.ops', message: 'TEXT.permissions.txt3', camera };
  }

  /** The app's page in the phone's settings, where a refused permission can be given again. */
  async openNativeSettings(): Promise<void> {
    if (!this.device.isPhone) return;
    const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings');
    await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App });
  }
}

async function queryBrowser(name: 'camera' | 'geolocation'): Promise<PermissionState> {
  try {
    return (await navigator.permissions.query({ name: name as PermissionName })).state;
  } catch {
    // Not every browser answers; asking for the thing itself will tell.
    return 'prompt';
  }
}
