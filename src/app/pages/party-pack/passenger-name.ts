import { SessionStore } from '../../core/session/session-store';
import { Utils } from '../../core/text/utils';

/** In whose name the parties are bought. The home keeps the signed-in person's own in small letters. */
export function passengerName(session: SessionStore): string {
  const [traveller, user] = [session.getTraveller(), session.getSessionUser()];
  return (traveller !== user && traveller?.nome) || Utils.capitalizaeText(user?.nome ?? '');
}
