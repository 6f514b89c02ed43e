import { SessionStore } from '../../core/session/session-store';
import { travellerName } from '../../core/session/traveller-name';
import { nameText } from '../../core/text/pipes';

/** The name in what a buyer accepts: his own, where the passenger has none on file. */
export function acceptingName(session: SessionStore): string {
  return travellerName(session) || nameText(session.getSessionUser()?.nome);
}
