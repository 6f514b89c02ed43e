import { Injectable, inject, signal } from '@angular/core';
import { DeviceStore } from '../../core/device/device-store';
import { SessionCustom } from '../../core/session/session-keys';
import { SessionStore } from '../../core/session/session-store';
import type { MedicalAnswerChange, MedicalAnswers, MedicalForm, MedicalInfos } from './current/medical-records';
import type { MedicalRecordOld } from './older/medical-record-old';

declare module '../../core/session/session-keys' {
  interface SessionCustom {
    medicalTemp: MedicalAnswers;
    medicalModel: MedicalForm;
    medicalInfos: MedicalInfos;
    /** What the last write sent, while it has no clear answer: the server may hold something else than the draft says. */
    medicalInDoubt: readonly MedicalAnswerChange[];
    medicalTempOld: MedicalRecordOld;
    /** The record may be read, but neither changed nor sent; the message says why. */
    disabledForm: boolean;
    disabledFormMessage: string;
  }
}

type Draft = 'medicalTemp' | 'medicalModel' | 'medicalTempOld';

/** The drafts lie in the session, and go with its trip. Pages read them here, and so see each other's changes at once. */
@Injectable({ providedIn: 'root' })
export class DraftStore {
  private readonly device = inject(DeviceStore);
  private readonly session = inject(SessionStore);
  private readonly changes = signal(0);

  constructor() {
    this.session.onTripChange(() => this.changed());
  }

  /** A signal. */
  get<K extends Draft>(key: K): SessionCustom[K] | null {
    this.changes();
    return this.session.getCustom(key) ?? null;
  }

  /** For this run of the app only. */
  hold<K extends Draft>(key: K, draft: SessionCustom[K] | null): void {
    this.session.setCustom(key, draft);
    this.changed();
  }

  /** On the device too, whole or in part. A full device must not keep anybody from going on. */
  keep<K extends Draft>(key: K, draft: SessionCustom[K] | null, onDevice = draft): void {
    this.hold(key, draft);
    this.device.set(key, onDevice).catch(() => undefined);
  }

  stored<K extends Draft>(key: K): Promise<SessionCustom[K] | null> {
    return this.device.get(key);
  }

  /** Ends a questionnaire's draft, and with it what the current one keeps beside its record. */
  clear(key: 'medicalTemp' | 'medicalTempOld'): void {
    this.keep(key, null);
    this.keep('medicalModel', null);
    this.session.setCustom('medicalInfos', null);
  }

  private changed(): void {
    this.changes.update((count) => count + 1);
  }
}
