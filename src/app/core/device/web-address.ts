import { Capacitor } from '@capacitor/core';

/** The whole address when it leads to the web, else null. What servers and messages send may be anything. */
export function webAddress(address: unknown): string | null {
  if (typeof address !== 'string') return null;
  try {
    const url = new URL(address.trim());
    return url.protocol === 'https:' || url.protocol === 'http:' ? url.href : null;
  } catch {
    return null;
  }
}

/** Hands an address to the system: its browser, dialler or mail program. */
export function openOutside(address: string): void {
  // The phone's shell passes on every address that is not the app's own. A new window would need a tap of the person,
  // and none is near when a message opens its link.
  if (Capacitor.isNativePlatform()) window.location.assign(address);
  else window.open(address, '_blank', 'noopener');
}
