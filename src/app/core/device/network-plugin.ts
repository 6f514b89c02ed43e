import { Injectable, inject, signal } from '@angular/core';
import { DeviceInformation } from './device-information';

export type NetworkStatus = 'online' | 'offline';

/** Whether the device has a network, as it last said. */
@Injectable({ providedIn: 'root' })
export class NetworkPlugin {
  private readonly device = inject(DeviceInformation);
  private readonly listeners = new Set<(status: NetworkStatus) => void>();
  private started = false;
  private readonly status = signal<NetworkStatus | undefined>(undefined);

  /** Follows the network from now on, for the rest of the run. */
  async startNetworkStatus(): Promise<void> {
    if (this.started) return;
    this.started = true;
    // Who starts without a network gets no event that tells of its loss.
    if (!navigator.onLine) this.status.set('offline');
    if (this.device.isPhone) {
      const { Network } = await import('@capacitor/network');
      await Network.addListener('networkStatusChange', ({ connected }) => this.changed(connected));
    } else {
      window.addEventListener('online', () => this.changed(true));
      window.addEventListener('offline', () => this.changed(false));
    }
  }

  /** Nothing as long as the device has reported nothing; a signal. */
  getStatusNetWork(): NetworkStatus | undefined {
    return this.status();
  }

  /** For screens that follow the network; ends by calling what this gives. */
  onChange(listener: (status: NetworkStatus) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Android tells that it is connected also at each resume and change of the signal, which is no news. */
  private changed(connected: boolean): void {
    const before = this.status() ?? 'online';
    const status = connected ? 'online' : 'offline';
    this.status.set(status);
    if (status === before) return;
    for (const listener of [...this.listeners]) listener(status);
  }
}
