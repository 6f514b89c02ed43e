import { AppConstants } from '../../core/app-constants';
import { UserSteps } from '../../core/ids';
import { SessionUser } from '../../core/session/session-records';

const PASSENGER = AppConstants.PROFILE.passenger.type;
const TEACHER = AppConstants.PROFILE.teacher.type;

type User = Pick<SessionUser, 'id' | 'tipo' | 'etapaId'>;

/** Who moves to which step once the record is sent, in order. Who has begun to buy is not set back. */
export function stepWrites(
  user: User,
  passengerId: number,
  usuarioIdPax: number,
): [userId: number, etapaId: number, usuarioIdPax?: number][] {
  const writes: ReturnType<typeof stepWrites> = [];
  if (user.tipo !== PASSENGER && (user.etapaId ?? 0) <= UserSteps.STEP_2_RESP) {
    writes.push([user.id, UserSteps.STEP_2_RESP, usuarioIdPax]);
  }
  if (user.tipo !== TEACHER) writes.push([passengerId, UserSteps.STEP_4_PAX]);
  return writes;
}
