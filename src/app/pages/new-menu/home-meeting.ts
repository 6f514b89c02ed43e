/*
 * Holds the next meeting in one signal, fed from the device by the check and from a menu's
 * parameters by the persist step, which also rewrites or removes the stored record.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { DeviceStore } from '../../core/device/device-store';
import { MeetingInfo, MenuParams, SavedMeeting } from '../../core/menu/menu-records';
import { MEETING_BUTTON_KEY } from '../../core/session/belongings';
import { SessionStore } from '../../core/session/session-store';
import { Utils } from '../../core/text/utils';
import { keptMeeting } from './home-blocks';

/** The next meeting. The device keeps the last known one, which shows without a network too. */
@Injectable()
export class HomeMeeting {
  private readonly store = inject(DeviceStore);

  readonly info = signal<MeetingInfo | undefined>(undefined);

  constructor() {
    // A trip change empties the signal only; the stored record stays until the next persist.
    inject(DestroyRef).onDestroy(inject(SessionStore).onTripChange(() => this.info.set(undefined)));
  }

  async checkPersistedMeetingButtonState(): Promise<void> {
    const saved = await this.store.get<SavedMeeting>(MEETING_BUTTON_KEY);
    // With nothing saved, the signal keeps its value.
    if (saved?.reuniao) this.info.set(keptMeeting(saved));
  }

  async persistMeetingButtonState({ reuniao, informacoesReuniao }: MenuParams): Promise<void> {
    // Set before the store is awaited, so a failing write still leaves the meeting on screen.
    this.info.set(reuniao ? informacoesReuniao : undefined);
    if (reuniao) await this.store.set(MEETING_BUTTON_KEY, { reuniao, informacoesReuniao, dia: Utils.currentDate0() });
    else await this.store.remove(MEETING_BUTTON_KEY);
  }
}
