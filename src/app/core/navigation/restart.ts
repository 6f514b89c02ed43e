import { Injectable, signal } from '@angular/core';

/** Replaces the root component: the app starts again with what is stored. Services and their content live on. */
@Injectable({ providedIn: 'root' })
export class AppRestart {
  private readonly run = signal(0);

  /** One number per run; the host renders one root component for it. */
  readonly current = this.run.asReadonly();

  restart(): void {
    this.run.update((run) => run + 1);
  }
}
