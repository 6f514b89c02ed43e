import { AppConstants } from '../../core/app-constants';
import { SessionUser } from '../../core/session/session-records';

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
