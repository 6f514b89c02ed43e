import { UserSteps } from '../../core/ids';
import { SessionStore } from '../../core/session/session-store';

/** Whether the passenger whom the app is about is past his own part of the registration. */
export function isRegistered(session: SessionStore): boolean {
  return Boolean(session.getTraveller()?.paxId) && session.getSessionUser()?.etapaId !== UserSteps.STEP_1_PAX;
}

/** For work that must not go on without somebody: a request about "undefined" names no record. */
export function known<T>(value: T | null | undefined): T {
  if (!value) throw new Error('The person is not known');
  return value;
}
