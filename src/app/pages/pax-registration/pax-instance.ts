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

  getInstance(): PaxInProgress | null {
    return this.draft;
  }

  /** For a step that may have been opened by its name alone. */
  getOrStart(): PaxInProgress {
    return (this.draft ??= {});
  }

  clearInstance(): void {
    this.draft = null;
  }
}
