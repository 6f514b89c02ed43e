import { DestroyRef, ElementRef, inject } from '@angular/core';

export interface PagePresence {
  /** Taken out of its stack, or closed. */
  readonly gone: boolean;
  /** In front: neither gone, nor on its way out, nor below another page or in a hidden tab. Modals don't count. */
  readonly shown: boolean;
}

/** Where the page stands, for the moment after a wait. To be called while it, or a component in it, is constructed. */
export function pagePresence(): PagePresence {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const life = inject(DestroyRef);
  const listening = new AbortController();
  let left = false;
  for (const hook of ['ionViewWillEnter', 'ionViewWillLeave']) {
    const note = ({ target }: Event): void => {
      if (target instanceof Node && target.contains(host)) left = hook === 'ionViewWillLeave';
    };
    // These events don't bubble, and are sent to the page around a component.
    document.addEventListener(hook, note, { capture: true, signal: listening.signal });
  }
  life.onDestroy(() => listening.abort());
  return {
    get gone() {
      return life.destroyed;
    },
    get shown() {
      return !life.destroyed && !left;
    },
  };
}
