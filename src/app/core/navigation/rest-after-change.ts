import { DestroyRef, inject } from '@angular/core';
import { SuperTabMenuSettings } from './super-tab-menu-settings';

const CHANGES = [
  // What is wrong with a form pushes its button away, and the keyboard comes up.
  'submit',
  'ionViewWillEnter',
  'ionModalWillPresent',
  'ionModalWillDismiss',
  'ionAlertWillPresent',
  'ionAlertWillDismiss',
  'partWillMove',
];
const FIRST_OF_TAB = 'tab-stack > ion-nav > :only-child';

/** For a tap that brings another part of the same page under the finger: the next slide, question or section. */
export function restAsPartMoves(): void {
  document.dispatchEvent(new Event('partWillMove'));
}

/**
 * People tap twice. As a page, a sheet or a question comes, the second tap would choose something in it, or close it
 * unread; as it goes, it would send once more what lies below. So the screen takes no tap for half a second after each
 * such change. Keys and screen readers are not held up.
 */
export function restAfterChange(): void {
  const { classList } = document.body;
  const tabs = inject(SuperTabMenuSettings);
  let end: ReturnType<typeof setTimeout> | undefined;
  const rest = ({ target }: Event): void => {
    // A second tap on a tab meets the same tab. What leads home from another one closes that first, and rests.
    if (tabs.visited().size > 1 && target instanceof Element && target.matches(FIRST_OF_TAB)) return;
    classList.add('takes-no-tap');
    clearTimeout(end);
    end = setTimeout(() => classList.remove('takes-no-tap'), 500);
  };
  // Not all of them bubble.
  for (const change of CHANGES) document.addEventListener(change, rest, true);
  // Such a tap meets the body, and would take the keyboard from the field that was led to.
  const keepFocus = (event: Event): void => {
    if (event.target === document.body) event.preventDefault();
  };
  document.addEventListener('mousedown', keepFocus);
  inject(DestroyRef).onDestroy(() => {
    document.removeEventListener('mousedown', keepFocus);
    for (const change of CHANGES) document.removeEventListener(change, rest, true);
  });
}
