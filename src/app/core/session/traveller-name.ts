import { nameText } from '../text/pipes';
import { SessionStore } from './session-store';

/** The name of who goes on the trip. */
export function travellerName(session: SessionStore): string {
  return nameText(session.getTraveller()?.nome);
}
