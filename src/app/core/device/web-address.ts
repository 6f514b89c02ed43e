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
  if (Capacitor.getPlatform() === 'ios') void untilActive().then(() => window.location.assign(address));
  else if (Capacitor.isNativePlatform()) window.location.assign(address);
  else window.open(address, '_blank', 'noopener');
}

/** iOS drops an address while the app is still on its way to the front, as it is after the tap on a notification. */
export async function untilActive(): Promise<void> {
  const { App } = await import('@capacitor/app');
  let end = (): void => undefined;
  await new Promise<void>((resolve) => {
    const look = ({ isActive }: { isActive: boolean }): void => void (isActive && resolve());
    const listening = App.addListener('appStateChange', look);
    end = () => void listening.then((handle) => handle.remove());
    void App.getState().then(look);
  });
  end();
}
