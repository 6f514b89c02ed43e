import { AppConstants } from '../../core/app-constants';
import { SessionUser } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';

/** Whom the app is about: the passenger that somebody acts for, else the signed-in person. */
export function travellerOf(session: SessionStore): { id: number; paxId?: number } | null {
  return session.getCustom('passenger') ?? session.getSessionUser();
}

export function isPassenger(user: Pick<SessionUser, 'tipo'> | null): boolean {
  return user?.tipo === AppConstants.PROFILE.passenger.type;
}

export function isResponsible(user: Pick<SessionUser, 'tipo'> | null): boolean {
  return user?.tipo === AppConstants.PROFILE.responsible.type;
}

export function isTeacher(user: Pick<SessionUser, 'tipo'> | null): boolean {
  return user?.tipo === AppConstants.PROFILE.teacher.type;
}

/** For work that must not go on without somebody: a request about "undefined" names no record. */
export function known<T>(value: T | null | undefined): T {
  if (!value) throw new Error('The person is not known');
  return value;
}
