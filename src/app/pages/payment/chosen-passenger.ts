import { Passenger } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';

/** The passenger whose trip is being bought; a teacher is his own. Throws where none was chosen. */
export function chosenPassenger(session: SessionStore): Passenger {
  const passenger = session.getCustom('passenger');
  if (!passenger) throw new Error('ERRORS.session');
  return passenger;
}
