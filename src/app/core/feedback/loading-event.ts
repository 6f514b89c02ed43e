import { Injectable, inject, signal } from '@angular/core';
import { EVENTS } from '../app-constants';
import { EventBus } from './event-bus';

/**
 * The overlay that says "wait". One flag for the whole run of the app: each publication flips it, so every piece of
 * work flips it exactly twice.
 */
@Injectable({ providedIn: 'root' })
export class LoadingEvent {
  private readonly bus = inject(EventBus);
  private readonly flag = signal(false);

  readonly loading = this.flag.asReadonly();

  constructor() {
    this.bus.subscribe(EVENTS.showLoading, () => this.flag.update((shown) => !shown));
  }

  eventShowLoading(): void {
    this.bus.publish(EVENTS.showLoading);
  }

  /** Shows the overlay while the work lasts, whatever becomes of it. */
  async during<T>(work: () => Promise<T>): Promise<T> {
    this.eventShowLoading();
    try {
      return await work();
    } finally {
      this.eventShowLoading();
    }
  }
}
