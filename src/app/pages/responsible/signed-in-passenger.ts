import { LoginResponse, Passenger } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { travellerName } from '../../core/session/traveller-name';

/** The passenger whom the signed-in responsible answers for. Throws for anybody who has none. */
export function passengerOf({ passageiro }: LoginResponse): Passenger {
  if (!passageiro) throw new Error('ERRORS.session');
  return passageiro;
}

/** For "Responsável Legal de …". A teacher is his own passenger; nobody else answers for himself. */
export function passengerName(session: SessionStore): string {
  return (session.getCustom('passenger') && travellerName(session)) || 'seu passageiro';
}
