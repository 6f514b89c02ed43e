import { UserSteps } from '../../core/ids';
import { isPassenger, isTeacher } from '../../core/session/profiles';
import { SessionUser } from '../../core/session/session-records';

type User = Pick<SessionUser, 'id' | 'tipo' | 'etapaId'>;

/**
 * Who moves to which step once the record is sent, in order. Nobody is set back, but each goes by his own step: a child
 * who has travelled before is ahead of a mother who has yet to buy the next trip.
 */
export function stepWrites(
  user: User,
  traveller: Pick<User, 'id' | 'etapaId'>,
  usuarioIdPax: number,
): [userId: number, etapaId: number, usuarioIdPax?: number][] {
  const writes: ReturnType<typeof stepWrites> = [];
  // Teachers travel themselves.
  const ownStep = (isTeacher(user) && traveller.etapaId) || user.etapaId;
  if (!isPassenger(user) && (ownStep ?? 0) <= UserSteps.STEP_2_RESP) {
    writes.push([user.id, UserSteps.STEP_2_RESP, usuarioIdPax]);
  }
  if (!isTeacher(user) && (traveller.etapaId ?? 0) <= UserSteps.STEP_4_PAX) {
    writes.push([traveller.id, UserSteps.STEP_4_PAX]);
  }
  return writes;
}
