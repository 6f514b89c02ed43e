import { SessionUser } from '../../../core/session/session-records';
import { CapitalizeNamePipe } from '../../../core/text/pipes';

/** The home keeps a passenger's own name in small letters. */
export function ownName(user: SessionUser | null): string {
  return new CapitalizeNamePipe().transform(user?.nome).trim();
}
