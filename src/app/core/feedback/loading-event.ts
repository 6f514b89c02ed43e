import { Injectable, computed, inject, signal } from '@angular/core';
import { EVENTS } from '../app-constants';
import { EventBus } from './event-bus';

/** The overlay that says "wait". It shows while any work is under way, and while its topic has flipped it on. */
@Injectable({ providedIn: 'root' })
export class LoadingEvent {
  private readonly bus = inject(EventBus);
  private readonly flag = signal(false);
  private readonly underWay = signal(0);

  readonly loading = computed(() => this.flag() || this.underWay() > 0);

  constructor() {
    this.bus.subscribe(EVENTS.showLoading, () => this.flag.update((shown) => !shown));
  }

  eventShowLoading(): void {
    this.bus.publish(EVENTS.showLoading);
  }

  /** Shows the overlay while the work lasts, whatever becomes of it. */
  async during<T>(work: () => Promise<T>): Promise<T> {
    this.underWay.update((count) => count + 1);
    try {
      return await work();
    } finally {
      this.underWay.update((count) => count - 1);
    }
  }
}
