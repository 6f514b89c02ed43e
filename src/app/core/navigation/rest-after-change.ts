import { DestroyRef, inject } from '@angular/core';

const CHANGES = [
  'ionViewWillEnter',
  'ionModalWillPresent',
  'ionModalWillDismiss',
  'ionAlertWillPresent',
  'ionAlertWillDismiss',
  'coverWillTurn',
];

/**
 * People tap twice. As a page, a sheet or a question comes, the second tap would choose something in it, or close it
 * unread; as it goes, it would send once more what lies below. So the screen takes no tap for half a second after each
 * such change. Keys and screen readers are not held up.
 */
export function restAfterChange(): void {
  const { classList } = document.body;
  let end: ReturnType<typeof setTimeout> | undefined;
  const rest = (): void => {
    classList.add('takes-no-tap');
    clearTimeout(end);
    end = setTimeout(() => classList.remove('takes-no-tap'), 500);
  };
  // Not all of them bubble.
  for (const change of CHANGES) document.addEventListener(change, rest, true);
  inject(DestroyRef).onDestroy(() => {
    for (const change of CHANGES) document.removeEventListener(change, rest, true);
  });
}
