import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { AppConstants } from '../../core/app-constants';
import { recordOf } from '../../core/http/answers';
import { UserSteps } from '../../core/ids';
import { SessionStore } from '../../core/session/session-store';
import { isOrdered } from '../../core/trips/order-state';
import { TripsRoutes } from '../../core/trips/trips-routes';
import { RoutesProvider } from '../../core/users/routes-provider';
import { ServicesProvider } from '../../core/users/services-provider';
import { stepWrites } from './step-writes';

/** Whose record it is, for which trip, and who fills it in. All but `known` fail where the session lacks one of them. */
@Injectable({ providedIn: 'root' })
export class MedicalSubject {
  private readonly routes = inject(RoutesProvider);
  private readonly services = inject(ServicesProvider);
  private readonly session = inject(SessionStore);
  private readonly trips = inject(TripsRoutes);

  /** False for a student, whose session names no passenger. */
  get known(): boolean {
    return Boolean(this.session.getCustom('passenger'));
  }

  get ids(): { paxId: number; viagemId: number; usuarioId: number; travellerId: number } {
    const { passenger, user } = this.people();
    const viagemId = this.session.getTrip()?.id;
    if (!viagemId) throw new Error('No trip is chosen');
    const travellerId = this.session.getTraveller()!.id;
    return { paxId: passenger.paxId, viagemId, usuarioId: user.id, travellerId };
  }

  /** Both questionnaires have this address; the server tells them apart by who asks. */
  get address(): { url: string; params: Record<string, string | number> } {
    const { paxId, viagemId, usuarioId } = this.ids;
    return {
      url: `${environment.Tormi}/pax/${encodeURIComponent(paxId)}/saude`,
      params: { versao: AppConstants.VERSION_APP, viagemId, usuarioId },
    };
  }

  async putSteps(usuarioIdPax: number): Promise<void> {
    const { passenger, user } = this.people();
    const { viagemId, travellerId } = this.ids;
    // The session knows the steps as they were at the sign-in. The record is sent by now: not knowing must not hide that.
    // Whose step can't be had may be at the last one, and keeps it. No order changes that of who is past the record.
    const isPast = (user.etapaId ?? 0) > UserSteps.STEP_2_RESP;
    const [fresh, orders] = await Promise.all([
      recordOf(this.routes.getUser(travellerId)).catch(() => ({ etapaId: UserSteps.STEP_4_RESP })),
      isPast ? [] : this.trips.getStatusPayment(viagemId, travellerId).catch(() => undefined),
    ]);
    const traveller = { id: passenger.id, etapaId: fresh.etapaId };
    // The other parent may have ordered the trip since, which has moved this one on as well.
    const sender = !orders || isOrdered(orders) ? { ...user, etapaId: UserSteps.STEP_4_RESP } : user;
    for (const write of stepWrites(sender, traveller, usuarioIdPax)) await this.services.putStepPax(...write);
    // On file he keeps his step, but this phone has sent the record and must not ask for it again.
    if (!orders && user.etapaId === UserSteps.STEP_1_RESP) {
      await this.services.updateSession('user', { etapaId: UserSteps.STEP_2_RESP });
    }
  }

  private people() {
    const passenger = this.session.getCustom('passenger');
    const user = this.session.getSessionUser();
    if (!passenger || !user) throw new Error('No passenger is chosen');
    return { passenger, user };
  }
}
