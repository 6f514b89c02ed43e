import { DestroyRef, Injectable, inject } from '@angular/core';
import { pagePresence } from '../navigation/page-hooks';

type Listener = () => unknown;

/** An app lies open in a pocket: it comes back from another app, and from one day to the next. */
@Injectable({ providedIn: 'root' })
export class AppInFront {
  private readonly listeners = new Set<Listener>();
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && this.tell());
    this.awaitMidnight();
  }

  /** The app is in front again, or it is another day: whoever comes back the next morning is told once. */
  onReturn(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private tell(): void {
    this.awaitMidnight();
    for (const listener of [...this.listeners]) listener();
  }

  /** Set anew at each return: a phone that sleeps holds timers back. */
  private awaitMidnight(): void {
    clearTimeout(this.timer);
    const now = new Date();
    const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
    this.timer = setTimeout(() => this.tell(), midnight.getTime() - now.getTime());
  }
}

/**
 * For what may have changed while nobody looked: runs when the app comes back or the day changes, if the page is the one
 * in front. To be called while the page, or a component in it, is constructed.
 */
export function onReturnToPage(renew: Listener): void {
  const page = pagePresence();
  inject(DestroyRef).onDestroy(inject(AppInFront).onReturn(() => page.shown && renew()));
}
