import { Injectable, inject } from '@angular/core';
import { RegisterDraft } from '../session/session-records';
import { SessionStore } from '../session/session-store';

/** The draft that signing in and signing up fill step by step. In memory only: it holds the password. */
@Injectable({ providedIn: 'root' })
export class RegisterModel {
  private readonly session = inject(SessionStore);

  getItens(): RegisterDraft | null {
    return this.session.getCustom('registerTemp') ?? null;
  }

  /** What a step does not know stays as an earlier step left it. */
  setItens(patch: RegisterDraft): void {
    const known = Object.entries(patch).filter(([, value]) => value !== undefined);
    this.session.updateCustomSession('registerTemp', Object.fromEntries(known));
  }

  removeItens(...keys: (keyof RegisterDraft)[]): void {
    const kept = Object.entries(this.getItens() ?? {}).filter(([key]) => !keys.includes(key as keyof RegisterDraft));
    this.session.setCustom('registerTemp', Object.fromEntries(kept));
  }

  clearSession(): void {
    this.session.setCustom('registerTemp', null);
  }
}
