import { Injectable } from '@angular/core';

/** In decimal degrees. */
export interface GeoPoint {
  latitude: number;
  longitude: number;
}

@Injectable({ providedIn: 'root' })
export class GeolocationPlugin {
  /** Asks for the permission where needed. Rejects when that is refused, or no position comes in time. */
  async currentPosition(): Promise<GeoPoint> {
    // The plugin answers in a browser too.
    const { Geolocation } = await import('@capacitor/geolocation');
    const { coords } = await Geolocation.getCurrentPosition({
      maximumAge: 3000,
      timeout: 5000,
      enableHighAccuracy: true,
    });
    return { latitude: coords.latitude, longitude: coords.longitude };
  }
}
