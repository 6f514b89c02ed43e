import { Injectable, inject } from '@angular/core';
import { SessionStore } from '../../core/session/session-store';
import { PaxInProgress } from './draft-rules';

/** Holds the one passenger whom all steps edit, in place. */
@Injectable({ providedIn: 'root' })
export class PaxInstance {
  private draft: PaxInProgress | null = null;

  constructor() {
    inject(SessionStore).onClear(() => this.clearInstance());
  }

  saveInstance(draft: PaxInProgress): void {
    this.draft = draft;
  }

  /** A step that was opened by its name alone starts an empty one. */
  getInstance(): PaxInProgress {
    return (this.draft ??= {});
  }

  clearInstance(): void {
    this.draft = null;
  }
}
