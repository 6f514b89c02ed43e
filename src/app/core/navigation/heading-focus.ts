import { DestroyRef, afterEveryRender, afterRenderEffect, inject, signal } from '@angular/core';
import { LoadingEvent } from '../feedback/loading-event';
import { ModalInjectable } from '../feedback/modal-injectable';
import { Sends } from '../feedback/page-requests';
import { FocusKeeper, startAt } from './focus-keeper';

/**
 * After a change of page or tab, and in a modal, screen reader and keyboard start at its heading. The framework's own
 * option for this acts as the page arrives, when most pages still lie under the overlay and can take no focus. After a
 * request or a message they go on where they were.
 */
export function focusHeadings(): void {
  const loading = inject(LoadingEvent);
  const modals = inject(ModalInjectable);
  const sends = inject(Sends);
  const keeper = new FocusKeeper();
  const arrived = signal<HTMLElement | null>(null);

  const onEnter = ({ target }: Event): void => {
    if (!(target instanceof HTMLElement)) return;
    if (target.matches('ion-nav > *')) arrived.set(target);
    else if (target.matches('ion-modal > *')) focusHeading(target);
  };
  // The event does not bubble.
  document.addEventListener('ionViewDidEnter', onEnter, true);
  inject(DestroyRef).onDestroy(() => {
    document.removeEventListener('ionViewDidEnter', onEnter, true);
    keeper.end();
  });

  afterRenderEffect(() => {
    const page = arrived();
    // A page that arrives under a modal has its turn when that has gone.
    if (!page || loading.loading() || modals.isOpen) return;
    arrived.set(null);
    focusHeading(page);
  });

  /** Whether there was a message since the last request. */
  let told = false;
  afterEveryRender(() => {
    if (loading.loading()) told = false;
    else if (modals.isOpen) told = true;
    if (!arrived() && !loading.loading()) keeper.giveBack(sends.underWay() > 0, told, focusHeading);
  });
}

/** Also for what takes the place of a part of a page, such as the next slide. */
export function focusHeading(page: HTMLElement): void {
  // A field that the page or the person has chosen already keeps the focus.
  if (page.contains(document.activeElement)) return;
  // A heading that is out of sight takes no focus; the next one does.
  for (const start of [...page.querySelectorAll('h1'), ...page.querySelectorAll('h2'), page]) {
    if (startAt(start)) return;
  }
}
