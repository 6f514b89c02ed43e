import { Injectable, inject } from '@angular/core';
import { DeviceStore } from '../device/device-store';
import { SessionStore } from '../session/session-store';
import { PaxDraft } from './pax-records';

const STORED_DRAFT = 'dadosPaxtemp';

/** The draft of a registration. Pages read the session's `paxTemp`; the device keeps a copy for the next start. */
@Injectable({ providedIn: 'root' })
export class PaxRegistrationModel {
  private readonly session = inject(SessionStore);
  private readonly store = inject(DeviceStore);

  /** Merges into the draft what the page `view` has learnt. */
  setPaxStorage(record: PaxDraft, view?: string): void {
    this.session.updateCustomSession('paxTemp', { ...record, view });
    // A device that can keep nothing still registers: it only cannot resume.
    this.store.set(STORED_DRAFT, this.session.getCustom('paxTemp')).catch(() => undefined);
  }

  /** The registration has ended: the next start has nothing to resume. */
  forgetPaxStorage(): Promise<void> {
    return this.store.set(STORED_DRAFT, null).catch(() => undefined);
  }

  /** Takes up the draft that the device has kept, or none. */
  async restorePaxStorage(): Promise<void> {
    this.session.setCustom('paxTemp', await this.store.get<PaxDraft>(STORED_DRAFT).catch(() => null));
  }
}
