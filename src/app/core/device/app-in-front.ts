import { DestroyRef, Injectable, inject } from '@angular/core';
import { pagePresence } from '../navigation/page-hooks';

type Listener = () => unknown;

/** An app lies open in a pocket: it comes back from another app, and from one day to the next. */
@Injectable({ providedIn: 'root' })
export class AppInFront {
  private readonly returns = new Set<Listener>();
  private readonly days = new Set<Listener>();
  private day = new Date().toDateString();
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    document.addEventListener('visibilitychange', () => {
      if (document.visibilityState !== 'visible') return;
      tell(this.returns);
      this.watchDay();
    });
    this.watchDay();
  }

  /** The app is in front again. Ends by calling what this gives. */
  onReturn(listener: Listener): () => void {
    return listen(this.returns, listener);
  }

  /** It is another day. Ends by calling what this gives. */
  onNewDay(listener: Listener): () => void {
    return listen(this.days, listener);
  }

  /** A phone that sleeps holds timers back, so each return looks as well. */
  private watchDay(): void {
    clearTimeout(this.timer);
    const now = new Date();
    const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
    this.timer = setTimeout(() => this.watchDay(), midnight.getTime() - now.getTime());
    if (now.toDateString() === this.day) return;
    this.day = now.toDateString();
    tell(this.days);
  }
}

function listen(listeners: Set<Listener>, listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function tell(listeners: Set<Listener>): void {
  for (const listener of [...listeners]) listener();
}

/**
 * For what may have changed while nobody looked: runs when the app comes back or the day changes, if the page is the one
 * in front. To be called while the page, or a component in it, is constructed.
 */
export function onReturnToPage(renew: Listener): void {
  const inFront = inject(AppInFront);
  const page = pagePresence();
  const life = inject(DestroyRef);
  const look = (): unknown => page.shown && renew();
  for (const end of [inFront.onReturn(look), inFront.onNewDay(look)]) life.onDestroy(end);
}
