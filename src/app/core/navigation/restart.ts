import { Injectable, Injector, afterNextRender, inject, signal } from '@angular/core';

/** Replaces the root component: the app starts again with what is stored. Services and their content live on. */
@Injectable({ providedIn: 'root' })
export class AppRestart {
  private readonly injector = inject(Injector);
  private readonly run = signal(0);

  /** One number per run; the host renders one root component for it. */
  readonly current = this.run.asReadonly();

  /** Modals and alerts close without an answer, and only when their pages are gone: nobody is left to go on. */
  restart(): void {
    const open = document.querySelectorAll<HTMLIonModalElement | HTMLIonAlertElement>('ion-modal, ion-alert');
    this.run.update((run) => run + 1);
    afterNextRender(() => open.forEach(close), { injector: this.injector });
  }
}

function close(overlay: HTMLIonModalElement | HTMLIonAlertElement): void {
  overlay.animated = false;
  // The framework's own role for a close that no modal may refuse.
  void overlay.dismiss(undefined, 'handler');
}
