import { AppConstants } from '../../core/app-constants';
import { UserSteps } from '../../core/ids';
import { SessionUser } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';

export function isPassenger(user: Pick<SessionUser, 'tipo'> | null): boolean {
  return user?.tipo === AppConstants.PROFILE.passenger.type;
}

export function isResponsible(user: Pick<SessionUser, 'tipo'> | null): boolean {
  return user?.tipo === AppConstants.PROFILE.responsible.type;
}

export function isTeacher(user: Pick<SessionUser, 'tipo'> | null): boolean {
  return user?.tipo === AppConstants.PROFILE.teacher.type;
}

/** Whether the passenger whom the app is about is past his own part of the registration. */
export function isRegistered(session: SessionStore): boolean {
  return Boolean(session.getTraveller()?.paxId) && session.getSessionUser()?.etapaId !== UserSteps.STEP_1_PAX;
}

/** For work that must not go on without somebody: a request about "undefined" names no record. */
export function known<T>(value: T | null | undefined): T {
  if (!value) throw new Error('The person is not known');
  return value;
}
