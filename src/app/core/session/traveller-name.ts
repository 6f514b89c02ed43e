import { CapitalizeNamePipe } from '../text/pipes';
import { SessionStore } from './session-store';

/** The name of who goes on the trip, fit for a sentence: the home keeps a person's own in small letters. */
export function travellerName(session: SessionStore): string {
  const traveller = session.getTraveller();
  const name = traveller?.nome ?? '';
  return traveller === session.getSessionUser() ? new CapitalizeNamePipe().transform(name).trim() : name;
}
