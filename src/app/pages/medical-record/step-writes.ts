import { UserSteps } from '../../core/ids';
import { isPassenger, isTeacher } from '../../core/session/profiles';
import { SessionUser } from '../../core/session/session-records';

type User = Pick<SessionUser, 'id' | 'tipo' | 'etapaId'>;

/** Who moves to which step once the record is sent, in order. Who has begun to buy is not set back. */
export function stepWrites(
  user: User,
  passengerId: number,
  usuarioIdPax: number,
): [userId: number, etapaId: number, usuarioIdPax?: number][] {
  const writes: ReturnType<typeof stepWrites> = [];
  if (!isPassenger(user) && (user.etapaId ?? 0) <= UserSteps.STEP_2_RESP) {
    writes.push([user.id, UserSteps.STEP_2_RESP, usuarioIdPax]);
  }
  if (!isTeacher(user)) writes.push([passengerId, UserSteps.STEP_4_PAX]);
  return writes;
}
