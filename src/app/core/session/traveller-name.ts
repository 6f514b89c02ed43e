import { nameText } from '../text/pipes';
import { SessionStore } from './session-store';

/** The name of who goes on the trip. */
export function travellerName(session: SessionStore): string {
  return nameText(session.getTraveller()?.nome);
}

/** Whether a message's parameters name him, or nobody. Of anybody else no name is known. */
export function isOfTraveller(session: SessionStore, params: unknown): boolean {
  const { checkinId, paxId } = Object(params) as { checkinId?: unknown; paxId?: unknown };
  const same = (named: unknown, own: unknown): boolean => named == null || String(named) === String(own);
  return same(checkinId, session.getMenuParams()?.checkinId) && same(paxId, session.getTraveller()?.paxId);
}
