import { Capacitor } from '@capacitor/core';

const GUARD = 'guard';

/**
 * Makes the browser's back key close what is in front, as the key of a phone does, instead of leaving the app. The
 * history holds one entry more than the app needs; going back uses it up, and it is put there again.
 */
export function listenToBackKey(): void {
  if (Capacitor.isNativePlatform()) return;
  guard();
  window.addEventListener('popstate', () => {
    guard();
    document.dispatchEvent(new Event('backbutton'));
  });
}

function guard(): void {
  if (history.state !== GUARD) history.pushState(GUARD, '');
}
