import { Injectable, inject } from '@angular/core';
import { TRAVEL_ON_FOCUS } from '../app-constants';
import { DeviceStore } from '../device/device-store';
import { TRIP_DRAFTS, TRIP_OF_DRAFTS } from './belongings';
import { SessionStore } from './session-store';
import { turns } from './turns';

/** A trip's id, or the text that a person typed for it. */
export type TripId = number | string;

/** Kept apart, because the server may answer a choice with another id, and does so at every load. */
interface KnownTrip {
  chosen?: string;
  shown?: string;
}

/** The trip that the app is about. Notices when it becomes another, and forgets what belonged to the one before. */
@Injectable({ providedIn: 'root' })
export class TripOnFocus {
  private readonly session = inject(SessionStore);
  private readonly store = inject(DeviceStore);
  private readonly inTurn = turns();

  /** Makes a trip the one in focus. Await it before writing anything of that trip: the session is emptied here. */
  choose(trip: TripId): Promise<void> {
    return this.inTurn(async () => {
      const known = await this.known();
      await this.store.set(TRAVEL_ON_FOCUS, trip);
      await this.noticeChoice(known, String(trip));
    });
  }

  /** The trip to ask the server for; null leaves the choice to the server. */
  chosen(): Promise<TripId | null> {
    return this.inTurn(async () => {
      const known = await this.known();
      const trip = (await this.store.get<TripId>(TRAVEL_ON_FOCUS)) || null;
      if (trip === null) await this.remember({ shown: known.shown ?? known.chosen });
      else if (String(trip) !== known.chosen) await this.noticeChoice(known, String(trip));
      else await this.remember(known);
      return trip;
    });
  }

  /** Says which trip the server's menu is about: after an upgrade or a transfer it is another, and nobody chose. */
  shown(trip: TripId | undefined): Promise<void> {
    return this.inTurn(async () => {
      if (!trip) return;
      const known = await this.known();
      if (known.shown && known.shown !== String(trip)) await this.forget();
      await this.remember({ ...known, shown: String(trip) });
    });
  }

  private async noticeChoice({ chosen: before, shown }: KnownTrip, chosen: string): Promise<void> {
    const same = chosen === (shown ?? before);
    if (!same) await this.forget();
    await this.remember(same ? { chosen, shown } : { chosen });
  }

  private async forget(): Promise<void> {
    this.session.clearTrip();
    await Promise.all(TRIP_DRAFTS.map((key) => this.store.remove(key)));
  }

  /** Earlier versions kept no such record: their drafts are taken for those of the trip in focus. */
  private async known(): Promise<KnownTrip> {
    const known = await this.store.get<KnownTrip>(TRIP_OF_DRAFTS);
    return known ?? { chosen: (await this.store.get<TripId>(TRAVEL_ON_FOCUS))?.toString() };
  }

  /** A full device must not keep the home from loading. */
  private remember(known: KnownTrip): Promise<void> {
    return this.store.set(TRIP_OF_DRAFTS, known).catch(() => undefined);
  }
}
